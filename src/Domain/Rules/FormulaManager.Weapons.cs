namespace GreyBastion.Domain;

/// <summary>Combat and economy formulas.</summary>
public static partial class FormulaManager
{
    public static bool IsMeleeWeapon(WeaponType type) => WeaponTypeStats.Of(type).IsMelee;

    /// <summary>The knockback of a hit.</summary>
    public static float getWeaponKnockValue(WeaponType type) => WeaponTypeStats.Of(type).Knockback;

    /// <summary>How many knock-downs the weapon's skill is worth.</summary>
    public static float getWeaponSkillKnockDownCount(WeaponType type) => WeaponTypeStats.Of(type).SkillKnockDowns;

    /// <summary>Over how many hits the weapon's skill spreads its damage.</summary>
    public static float getWeaponSkillHitCount(WeaponType type) => WeaponTypeStats.Of(type).SkillHits;

    /// <summary>The run animation style for a weapon type.</summary>
    public static float getRunType(WeaponType type) => WeaponTypeStats.Of(type).RunStyle;
}
