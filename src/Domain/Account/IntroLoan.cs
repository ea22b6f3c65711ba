namespace GreyBastion.Domain;

/// <summary>The weapons, skills and clothes that a new warrior is lent in the street before the tower.</summary>
public static class IntroLoan
{
    private const int FirstWeapon = 11120,
        WeaponLevel = 12,
        OutfitLevel = 30;

    /// <summary>Bag ids, item ids, and the hand slot or body slot that they go into.</summary>
    private static readonly (int BagId, int ItemId, int Hand)[] weapons =
    [
        (900001, FirstWeapon, 0),
        (900002, 11565, 1),
        (900003, 11352, 2),
    ];

    private static readonly (int BagId, int ItemId, EquipmentType Slot)[] outfit =
    [
        (900012, 14024, EquipmentType.Chest),
        (900013, 19033, EquipmentType.Legs),
    ];

    private static readonly (SkillTreeType Skill, int Level)[] skills =
    [
        (SkillTreeType.Skill_Grenade, 5),
        (SkillTreeType.Skill_Molotov, 5),
        (SkillTreeType.Skill_SuperShotGun, 5),
        (SkillTreeType.Skill_Combo4, 1),
    ];

    private static UserWarrior Warrior => StaticHelper.GetCurrentWarrior();

    /// <summary>The weapon that stands for all three while it lies on the ground.</summary>
    public static GameItem NewWeapon()
    {
        var weapon = StaticWeaponData.instance.CloneItem(FirstWeapon)!;
        weapon.itemMainLevel = WeaponLevel;
        return weapon;
    }

    /// <summary>Lends three weapons with their skills, and takes the first one in hand.</summary>
    /// <returns>The other two.</returns>
    public static IEnumerable<GameItem> LendWeapons()
    {
        foreach (var (bagId, itemId, hand) in weapons)
        {
            Lend(bagId, itemId, WeaponLevel);
            Warrior.warriorWeaponSlot[hand] = bagId;
            Warrior.combatSlot[hand] = (int)skills[hand].Skill;
        }
        Warrior.warriorCurrentWeapon = 0;
        foreach (var (skill, level) in skills)
            SaveDataManager.GetProfile().userSkillTree[skill] = new SkillTreeData { level = level };
        return weapons.Skip(1).Select(static weapon => Warrior.warriorGearSlot[weapon.BagId]);
    }

    /// <summary>Lends a coat and trousers, and puts them on.</summary>
    public static IEnumerable<GameItem> LendOutfit()
    {
        foreach (var (bagId, itemId, slot) in outfit)
        {
            Lend(bagId, itemId, OutfitLevel);
            Warrior.warriorEquipSlot[slot] = bagId;
        }
        return outfit.Select(static piece => Warrior.warriorGearSlot[piece.BagId]);
    }

    /// <summary>Takes everything back, and dresses the warrior in his own things again. It changes nothing for a warrior without a loan.</summary>
    public static void TakeBack()
    {
        var profile = SaveDataManager.GetProfile();
        foreach (var skill in (ReadOnlySpan<SkillTreeType>)[.. skills.Select(static lent => lent.Skill), SkillTreeType.Skill_Combo5])
            profile.userSkillTree.Remove(skill);
        for (var slot = 0; slot < weapons.Length; slot++)
            Warrior.combatSlot[slot] = -1;
        foreach (var bagId in weapons.Select(static weapon => weapon.BagId).Concat(outfit.Select(static piece => piece.BagId)))
            Warrior.warriorGearSlot.Remove(bagId);
        Warrior.warriorCurrentWeapon = 0;
        (Warrior.warriorWeaponSlot[1], Warrior.warriorWeaponSlot[2]) = (0, 0);
        UserIntroManager.EquipStartingGear(Warrior);
    }

    private static void Lend(int bagId, int itemId, int level)
    {
        var item = StaticWeaponData.instance.CloneItem(itemId)!;
        (item.itemMainLevel, item.bagId) = (level, bagId);
        Warrior.warriorGearSlot[bagId] = MissionItemGenerator.InitBasicValueForIntro(item);
    }
}
