namespace GreyBastion.Domain;

public static partial class CommonUtil
{
    /// <summary>Attack from strength.</summary>
    public static float CalculateATK(UserWarrior warrior) => warrior.warriorStrength * StrengthToAtk;

    /// <summary>Defence from resistance.</summary>
    public static float CalculateDEF(UserWarrior warrior) => warrior.warriorResistance * ResistanceToDef;

    /// <summary>Health from vigor.</summary>
    public static float CalculateHP(float vigor) => Rounding.Up(ResistanceToDef * vigor * VIGOR_TO_HP_RATIO) + 50;

    /// <summary>Recomputes a warrior's base stats from the attribute points.</summary>
    public static void RefreshAllAttributeByAbility(UserWarrior warrior)
    {
        warrior.warriorAtk = CalculateATK(warrior);
        warrior.warriorDef = CalculateDEF(warrior);
        warrior.warriorMaxHp = CalculateHP(warrior.warriorVigor);
        warrior.warriorMaxFp = warrior.warriorStamina * StaminaToAP_ForPoint + 100;
        warrior.warriorCriticalChance = 5;
        warrior.warriorCriticalDamage = 30 + Math.Max(0, warrior.warriorAccuracy - BaseAttribute) * AccuracyToCritDamage;
    }

    /// <summary>What the gear of a profile's warrior adds to the experience of missions, as a share.</summary>
    public static float PlayerXPBonus(UserProfile profile) => SumOfAddOns(profile, EffectType.XPPlus);

    /// <summary>What the gear of a profile's warrior adds to the coins of missions, as a share.</summary>
    public static float PlayerCoinsBonus(UserProfile profile) => SumOfAddOns(profile, EffectType.PickCoinUp);

    private static float SumOfAddOns(UserProfile profile, EffectType effect)
    {
        var warrior = profile.userWarriorMap[1];
        float sum = 0;
        foreach (var addOn in GearSlot.Worn(warrior).SelectMany(AddOnsOf))
            if (addOn.effectType == effect)
                sum += addOn.effectValue * 0.01f;
        return sum;
    }

    private static List<AddonEffectClass> AddOnsOf(GameItem item) =>
        item switch
        {
            GameWeapon weapon => weapon.addOnEffect,
            GameEquip gear => gear.addOnEffect,
            _ => [],
        };
}
