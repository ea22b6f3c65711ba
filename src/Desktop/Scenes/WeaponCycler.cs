/*
 * Stocks a warrior with one weapon per type under predictable bag numbers, then lets keys switch
 * between them during play. Fill has to run first, because Equip only points the active slot at
 * 7000 plus the weapon type and expects the gear to be there. Both battle scenes call Fill before
 * the player enters; OnFrame then reads the keys.
 */
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>Debug keys that cycle through all weapon types, bare hands included, and trigger skills that are not learned yet.</summary>
internal sealed class WeaponCycler : Behaviour
{
    private const Key Next = Key.G,
        Back = Key.H,
        Skill = Key.T;
    private const int Kinds = 13,
        FirstBagId = 7000,
        BrownHair = 50;

    /// <summary>
    /// Passive skills are left out, as they cannot be triggered by a key.
    /// </summary>
    private static readonly SkillTreeType[] skills =
    [
        .. CombatItemHelper.combatItemMap.Where(static row => row.Value.Kind != SkillTreeEffectType.Passive).Select(static row => row.Key),
    ];

    private int nextSkill;

    /// <summary>Equips armour and three weapons, and puts a good weapon of each type into the bag.</summary>
    public static void Fill(UserWarrior warrior)
    {
        // The first Superior weapon of each type is taken, so a type without one gets no bag
        // entry.
        foreach (
            var kind in StaticWeaponData
                .weaponMap.Values.Where(static weapon => weapon.itemRarity == RarityType.Superior)
                .GroupBy(static weapon => weapon.weaponType)
        )
        {
            var weapon = StaticWeaponData.instance.CloneItem(kind.First().itemId)!;
            weapon.bagId = FirstBagId + (int)kind.Key;
            weapon.SetBackStaticContent();
            warrior.warriorGearSlot[weapon.bagId] = weapon;
        }
        // Armour uses its item id as its bag id, well away from the weapons' numbers from 7000 up.
        foreach (var (slot, armour) in new[] { (EquipmentType.Chest, 14014), (EquipmentType.Legs, 19009) })
        {
            var worn = StaticWeaponData.instance.CloneItem(armour)!;
            warrior.warriorEquipSlot[slot] = worn.bagId = armour;
            warrior.warriorGearSlot[armour] = worn;
        }
        warrior.warriorMorph[CharacterDNAType.Hair_Color] = BrownHair;
        foreach (
            var (slot, kind) in new[] { (0, WeaponType.SingleHandWeapon), (1, WeaponType.TwoHandHammer), (2, WeaponType.TwoHandRifle) }
        )
            warrior.warriorWeaponSlot[slot] = FirstBagId + (int)kind;
    }

    /// <summary>Equips a weapon type in the active slot.</summary>
    public static void Equip(DetectorHandler player, WeaponType kind)
    {
        // The order matters: the model is chosen from weaponList, so the stats must have equipped
        // the slot before its item id is read.
        var slot = player.warrior!.warriorCurrentWeapon;
        player.warrior.warriorWeaponSlot[slot] = FirstBagId + (int)kind;
        player.Stats.EquipmentWeapon(slot, FirstBagId + (int)kind);
        player.bodyNode!.ChangeWeaponVisual(player.Stats.weaponList[slot].itemId);
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        var input = World.Current.Input;
        // Going back adds 12, which modulo 13 is one step down without a negative remainder: type
        // 0 becomes 12. Next wins if both keys are pressed.
        var step =
            input.WasPressed(Next) ? 1
            : input.WasPressed(Back) ? Kinds - 1
            : 0;
        if (step != 0 && BattleManager.instance?.player is { } player)
            Equip(player, (WeaponType)(((int)player.currentWeaponType + step) % Kinds));
        // Without a player or caster the argument is not evaluated, so nextSkill stays where it
        // is; otherwise the remainder wraps it round.
        if (input.WasPressed(Skill))
            BattleManager.instance?.player?.Get<CombatSkillCaster>()?.Start(skills[nextSkill++ % skills.Length]);
    }
}
