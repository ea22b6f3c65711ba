using static GreyBastion.Domain.EffectType;

namespace GreyBastion.Domain;

/// <summary>Weapon mastery: the experience per level and the bonus of each level.</summary>
public static class SkillPointFormula
{
    /// <summary>The highest level of skill with a weapon kind.</summary>
    public const int MAXLEVEL = 20;

    // Each line starts with the gain of the step from level 1 to 2.
    private static readonly WeaponGainEffect[] attack =
    [
        new(AttackUp, 1),
        new(ApUp, 1),
        new(AttackUp, 1),
        new(ApUp, 1),
        new(AttackUp, 1),
        new(ApUp, 1),
        new(CriticalDamage, 2),
        new(ApUp, 1),
        new(AttackUp, 1),
        new(ApUp, 1),
        new(AttackUp, 1),
        new(ApUp, 1),
        new(CriticalDamage, 2),
        new(AttackUp, 1),
        new(ApUp, 1),
        new(AttackUp, 2),
        new(CriticalDamage, 3),
        new(ApUp, 1),
        new(AttackUp, 3),
    ];

    private static readonly WeaponGainEffect[] defence =
    [
        new(DefUp, 1),
        new(ApUp, 1),
        new(DefUp, 1),
        new(ApUp, 1),
        new(AttackUp, 1),
        new(ApUp, 1),
        new(CriticalDamage, 2),
        new(ApUp, 1),
        new(DefUp, 1),
        new(ApUp, 1),
        new(DefUp, 1),
        new(ApUp, 1),
        new(CriticalDamage, 2),
        new(AttackUp, 1),
        new(ApUp, 1),
        new(DefUp, 2),
        new(AttackUp, 1),
        new(ApUp, 1),
        new(DefUp, 3),
    ];

    private static readonly WeaponGainEffect[] criticalChance =
    [
        new(CriticalChance, 1),
        new(ApUp, 1),
        new(CriticalChance, 1),
        new(ApUp, 1),
        new(AttackUp, 1),
        new(ApUp, 1),
        new(CriticalChance, 1),
        new(ApUp, 1),
        new(CriticalDamage, 3),
        new(ApUp, 1),
        new(CriticalChance, 1),
        new(ApUp, 1),
        new(CriticalDamage, 3),
        new(AttackUp, 1),
        new(ApUp, 1),
        new(CriticalChance, 1),
        new(AttackUp, 1),
        new(ApUp, 1),
        new(CriticalChance, 2),
    ];

    private static readonly WeaponGainEffect[] criticalDamage =
    [
        new(CriticalDamage, 2),
        new(ApUp, 1),
        new(CriticalDamage, 2),
        new(ApUp, 1),
        new(CriticalChance, 1),
        new(ApUp, 1),
        new(CriticalDamage, 3),
        new(ApUp, 1),
        new(CriticalChance, 1),
        new(ApUp, 1),
        new(CriticalDamage, 3),
        new(ApUp, 1),
        new(CriticalDamage, 2),
        new(AttackUp, 1),
        new(ApUp, 1),
        new(CriticalChance, 3),
        new(AttackUp, 1),
        new(ApUp, 1),
        new(CriticalDamage, 5),
    ];

    /// <summary>The experience that a skill level needs for the next.</summary>
    public static float CalNextSkillPointLevel(int level) => level * 50 + 100;

    /// <summary>The bonus for levelling up from a level; none at the cap or for weapon types without bonuses.</summary>
    public static WeaponGainEffect GetNextEffect(int level, WeaponType type)
    {
        var gains = type switch
        {
            WeaponType.Punch => defence,
            WeaponType.Gun => criticalChance,
            WeaponType.DaggerWeapon => attack,
            WeaponType.SingleHandWeapon => criticalDamage,
            _ => [],
        };
        return level >= 1 && level <= gains.Length ? gains[level - 1] : default;
    }
}
