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
}
