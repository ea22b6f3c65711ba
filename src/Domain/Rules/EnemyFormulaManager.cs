namespace GreyBastion.Domain;

/// <summary>The stat sheets of enemies and followers.</summary>
public static class EnemyFormulaManager
{
    private static readonly EquipmentType[] armourSlots =
    [
        EquipmentType.Helmet,
        EquipmentType.Chest,
        EquipmentType.Legs,
        EquipmentType.Cloak,
        EquipmentType.Gloves,
        EquipmentType.Necklace,
        EquipmentType.Ring,
        EquipmentType.Shoes,
        EquipmentType.Glasses,
    ];

    /// <summary>The stat sheet of a unit with given stats; a warrior adds weapon attack and gear defence.</summary>
    public static WarriorInfo CalculateEnemyAbilitiesValue(ExtraAbilitiesData abilities, UserWarrior? warrior = null)
    {
        var sheet = new WarriorInfo
        {
            hp = abilities.hp,
            fp = 100,
            attack = abilities.attack,
            defense = abilities.defense,
            criticalChangeRate = abilities.criticalChangeRate,
            criticalDamageRate = abilities.criticalDamageRate,
            fireDamage = abilities.fireDamage,
            iceDamage = abilities.iceDamage,
            thunderDamage = abilities.lightDamage,
            fireResist = abilities.fireDef,
            iceResist = abilities.iceDef,
            thunderResist = abilities.lightDef,
            skillDamage = 0,
            fasterReloadSpeed = 10,
            dodgeEffectiveTime = 0.62f,
        };
        if (warrior == null)
            return sheet;

        for (var slot = 0; slot < 3; slot++)
            if (
                warrior.warriorWeaponSlot.TryGetValue(slot, out var bagId)
                && warrior.warriorGearSlot.GetValueOrDefault(bagId) is GameWeapon weapon
            )
                AddWeapon(ref sheet, slot, weapon, isInHand: slot == warrior.warriorCurrentWeapon);
        foreach (var slot in armourSlots)
            if (
                warrior.warriorEquipSlot.TryGetValue(slot, out var bagId)
                && warrior.warriorGearSlot.GetValueOrDefault(bagId) is GameEquip gear
            )
                sheet.defense += (int)gear.equipDef;
        return sheet;
    }

    private static void AddWeapon(ref WarriorInfo sheet, int slot, GameWeapon weapon, bool isInHand)
    {
        switch (slot)
        {
            case 0:
                sheet.weapon_1_Atk = weapon.weaponAttack;
                break;
            case 1:
                sheet.weapon_2_Atk = weapon.weaponAttack;
                break;
            case 2:
                sheet.weapon_3_Atk = weapon.weaponAttack;
                break;
        }
        if (!isInHand)
            return;
        sheet.attack += weapon.weaponAttack;
        sheet.currentWeaponVarience = FormulaManagerNew.CalValanceByWeaponType(weapon.weaponType);
    }
}
