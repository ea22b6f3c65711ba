namespace GreyBastion.Domain;

/// <summary>Combat and economy formulas.</summary>
public static partial class FormulaManager
{
    /// <summary>Whether a weapon type is melee.</summary>
    public static bool IsMeleeWeapon(WeaponType type) => WeaponTypeStats.Of(type).IsMelee;

    /// <summary>Whether a weapon type is heavy: two-handed, with a long wind-up.</summary>
    public static bool getIsWeaponHeavyWeapon(WeaponType type) => WeaponTypeStats.Of(type).IsHeavy;

    /// <summary>The knockback of a hit.</summary>
    public static float getWeaponKnockValue(WeaponType type) => WeaponTypeStats.Of(type).Knockback;

    /// <summary>How many knock-downs the weapon's skill is worth.</summary>
    public static float getWeaponSkillKnockDownCount(WeaponType type) => WeaponTypeStats.Of(type).SkillKnockDowns;

    /// <summary>Over how many hits the weapon's skill spreads its damage.</summary>
    public static float getWeaponSkillHitCount(WeaponType type) => WeaponTypeStats.Of(type).SkillHits;

    /// <summary>The run animation style for a weapon type.</summary>
    public static float getRunType(WeaponType type) => WeaponTypeStats.Of(type).RunStyle;

    /// <summary>The run speed factor for a carried weight and weight limit.</summary>
    public static float CalculateEquipmentWeightConvertRunSpeed(float weight, float limit) =>
        (weight / limit) switch
        {
            <= 0.3f => 1.1f,
            <= 0.7f => 0.9f,
            _ => 0.7f,
        };
}
