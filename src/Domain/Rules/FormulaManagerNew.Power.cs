/*
 * Turns a stat sheet whose base stats are already filled in into four ratings, overwriting
 * damageDPS, toughness, skillPower and power. The shorter overload takes the skill tree from the
 * saved profile and passes it to the longer one, which does the work. Gear enters directly only
 * through the resistance add-ons on worn pieces.
 */
namespace GreyBastion.Domain;

public static partial class FormulaManagerNew
{
    /// <summary>
    /// A slot left out adds no resistance worth; one listed twice would count twice.
    /// </summary>
    private static readonly EquipmentType[] toughnessSlots =
    [
        EquipmentType.Helmet,
        EquipmentType.Chest,
        EquipmentType.Cloak,
        EquipmentType.Gloves,
        EquipmentType.Legs,
        EquipmentType.Necklace,
        EquipmentType.Ring,
        EquipmentType.Shoes,
        EquipmentType.Glasses,
    ];

    /// <summary>Rates a warrior's stat sheet: damage, toughness and skill, and power as their sum.</summary>
    public static void CalculateTotalPower(ref WarriorInfo sheet, UserWarrior warrior) =>
        CalculateTotalPower(ref sheet, warrior, SaveDataManager.GetProfile().userSkillTree);

    /// <inheritdoc cref="CalculateTotalPower(ref WarriorInfo, UserWarrior)"/>
    public static void CalculateTotalPower(ref WarriorInfo sheet, UserWarrior warrior, Dictionary<SkillTreeType, SkillTreeData> skills)
    {
        var attack = sheet.attack;
        sheet.damageDPS =
            attack * 3
            + (sheet.fireDamage + sheet.iceDamage + sheet.thunderDamage) * 3
            + attack * sheet.criticalChangeRate / 100 * (sheet.criticalDamageRate + 1) / 100 * 5
            + (sheet.attackSpeed - 5) / 100 * attack * 10
            + attack * (sheet.sprintAttackDamage - 1);
        // Pace scales the whole damage sum, so any new damage term belongs above this line.
        sheet.damageDPS *= sheet.weaponPace;

        // Starting from zero keeps a repeated call on the same sheet from piling up toughness.
        sheet.toughness = 0;
        foreach (var slot in toughnessSlots)
            sheet.toughness += GetDefPowerFromEquip(warrior, slot);
        sheet.toughness += sheet.hp;
        sheet.toughness += sheet.defense;

        // Terms with "- 1" are worth nothing at 1: a runSpeed of 1.1 adds about 20.
        sheet.skillPower =
            sheet.coinBonus * 1000
            + sheet.skillDamage
            + (sheet.spSpeed - 1) * 100
            + (sheet.runSpeed - 1) * 200
            + sheet.rareItemBonus * 100
            + (sheet.rageDamage - 1) * 3 * attack
            + (sheet.hpPotionLimit - 1) * 100
            + sheet.hpPotionEffectBonus * 10
            + 2 * (sheet.fpSpeed - 1) * 100
            + sheet.dodgeChangeRate * 50
            + sheet.dodgeEffectiveTime / 100 * 50
            + sheet.fp;
        // Worth grows faster than level: level 4 adds 400 at exponent 1.5, but about 264 at 1.2.
        foreach (var (node, data) in skills)
            sheet.skillPower += Rounding.Power(data.level, (int)node > 100 ? 1.2f : 1.5f) * 50;

        sheet.power = sheet.damageDPS + sheet.toughness + sheet.skillPower;
    }

    /// <summary>How much the resistances on a worn piece are worth.</summary>
    private static float GetDefPowerFromEquip(UserWarrior warrior, EquipmentType slot)
    {
        // An unfilled slot, an unknown bag id or an item that isn't a GameEquip counts as 0.
        if (
            !warrior.warriorEquipSlot.TryGetValue(slot, out var bagId)
            || warrior.warriorGearSlot.GetValueOrDefault(bagId) is not GameEquip gear
        )
            return 0;
        float sum = 0;
        // Matching add-ons stack, each scaled by the piece's defense: equipDef 40 with values 2
        // and 3 gives 200.
        foreach (var addOn in gear.addOnEffect)
            if (addOn.effectType is EffectType.AddFireDef or EffectType.AddIceDef or EffectType.AddLightDef or EffectType.CritDef)
                sum += gear.equipDef * addOn.effectValue;
        return sum;
    }
}
