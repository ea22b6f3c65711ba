namespace GreyBastion.Desktop;

/// <summary>
/// A player as he stands before a mission. He has won every one before it twice, as its stars ask for, and has what the game
/// gives for that: levels, points, the best of the gear that he found, and coins to improve it.
/// </summary>
public sealed class Veteran
{
    private const int Wins = 2, Kills = 9, StarsOfAMission = 2;

    /// <summary>What he buys with his stars, one after the other.</summary>
    private static readonly (SkillTreeType Skill, int ExtraStars)[] lessons = [(SkillTreeType.HpPotionLimit, 6), (SkillTreeType.ExtraHP, 0), (SkillTreeType.ExtraATK, 3)];

    private readonly UserProfile profile = UserIntroManager.InitilizeNewPlayer(1);
    private readonly Chance chance = new(1);
    private UserWarrior Warrior => profile.userWarriorMap[1];

    private Veteran(MapMission mission)
    {
        profile.userIntroStep = 20;
        Warrior.SetBackStaticContent();
        var won = StaticMapMissionData.mapMission.Values.TakeWhile(other => other != mission).ToArray();
        foreach (var other in won)
            for (var win = 0; win < Wins; win++)
                Win(other);
        Learn(won.Length * StarsOfAMission);
        Improve();
    }

    /// <summary>His save.</summary>
    public static UserProfile Before(int missionId) => new Veteran(StaticMapMissionData.GetMissionById(missionId)!).profile;

    private void Win(MapMission mission)
    {
        var (coins, experience) = RaidMissionHelper.GetMissionCoinAndXP(mission);
        profile.userCoin += coins + Kills * FormulaManagerNew.CalculateDropCoinByMissionEnemy(mission) / 2;
        profile.userExp += experience + Kills * FormulaManagerNew.CalculateExperienceByKilledEnemy(mission.missionId, profile);
        GameUpgradeCenter.TakeLevels(profile, Warrior, null);
        var loot = StaticMissionLoot.missionLootMap[mission.missionId];
        foreach (var itemId in (ReadOnlySpan<int>)[loot.dropLoot1, loot.dropLoot2, StaticMissionLoot.Draw3on1(0, mission.missionId, chance.Range(10000, 99999)).itemId])
            if (StaticWeaponData.instance.CloneItem(itemId) is { itemType: ItemType.Weapon or ItemType.Equipment } item)
            {
                item.setItemMainLevel(MissionLoot.ReturnDropItemLevel(mission.missionId));
                Wear(MissionItemGenerator.InitBasicAndAddOn(item, chance, isLock: true));
            }
    }

    /// <summary>Puts a find on if it is better than what he wears.</summary>
    private void Wear(GameItem find)
    {
        if (find is GameWeapon weapon && FormulaManager.IsMeleeWeapon(weapon.weaponType))
            Change(Warrior.warriorWeaponSlot, 0);
        else if (find is GameEquip gear)
            Change(Warrior.warriorEquipSlot, gear.equipType);

        void Change<T>(Dictionary<T, int> slots, T slot) where T : notnull
        {
            if (Warrior.warriorGearSlot.GetValueOrDefault(slots.GetValueOrDefault(slot))?.getEquipFinalValue() >= find.getEquipFinalValue())
                return;
            profile.AddThisGameItem(find);
            slots[slot] = find.bagId;
        }
    }

    private void Learn(int stars)
    {
        for (var (i, level) = (0, 1); i < lessons.Length; (i, level) = level < 5 ? (i, level + 1) : (i + 1, 1))
            if ((stars -= 3 * level + lessons[i].ExtraStars) >= 0)
                profile.userSkillTree[lessons[i].Skill].level = level;
        for (var point = 0; point < profile.userSoul; point++)
            _ = (point % 4) switch { 0 => Warrior.warriorVigor++, 1 => Warrior.warriorStrength++, 2 => Warrior.warriorStamina++, _ => Warrior.warriorResistance++ };
        CommonUtil.RefreshAllAttributeByAbility(Warrior);
    }

    /// <summary>Spends half of his coins on the gear that he wears, the plainest piece first, as far as it goes.</summary>
    private void Improve()
    {
        var worn = Warrior.warriorEquipSlot.Values.Append(Warrior.warriorWeaponSlot[0]).Select(Warrior.warriorGearSlot.GetValueOrDefault).OfType<GameItem>().ToArray();
        for (var coins = profile.userCoin / 2; worn.Where(static item => item.itemMainLevel < item.maxLevelCap).MinBy(static item => item.itemMainLevel) is { } item;)
        {
            if ((coins -= 5 * item.itemMainLevel * ((int)item.itemRarity + 3)) < 0)
                break;
            item.setItemMainLevel(item.itemMainLevel + 1);
            item.SetBackStaticContent();
        }
    }
}
