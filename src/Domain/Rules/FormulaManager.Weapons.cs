namespace GreyBastion.Domain;

/// <summary>The numbers of battle, and what floor, weapon or chance makes of them.</summary>
public static partial class FormulaManager
{
    /// <summary>Whether a weapon of this kind strikes by itself; guns and rifles don't.</summary>
    public static bool IsMeleeWeapon(WeaponType type) => WeaponKind.Of(type).IsMelee;

    /// <summary>Whether it takes two hands and a long way back.</summary>
    public static bool getIsWeaponHeavyWeapon(WeaponType type) => WeaponKind.Of(type).IsHeavy;

    /// <summary>How far a hit throws its target off balance.</summary>
    public static float getWeaponKnockValue(WeaponType type) => WeaponKind.Of(type).Knock;

    /// <summary>How many knock-downs the weapon's skill is worth.</summary>
    public static float getWeaponSkillKnockDownCount(WeaponType type) => WeaponKind.Of(type).SkillKnockDowns;

    /// <summary>Over how many hits the weapon's skill spreads its damage.</summary>
    public static float getWeaponSkillHitCount(WeaponType type) => WeaponKind.Of(type).SkillHits;

    /// <summary>The run style of whoever carries it.</summary>
    public static float getRunType(WeaponType type) => WeaponKind.Of(type).RunStyle;

    /// <summary>How fast somebody runs under a load, of the most he can carry.</summary>
    public static float CalculateEquipmentWeightConvertRunSpeed(float weight, float most) => (weight / most) switch
    {
        <= 0.3f => 1.1f,
        <= 0.7f => 0.9f,
        _ => 0.7f,
    };
}
