using static GreyBastion.Domain.EffectType;

namespace GreyBastion.Domain;

/// <summary>The levels of weapon skills: how much experience they take, and what they grant.</summary>
public static class SkillPointFormula
{
    /// <summary>The highest level.</summary>
    public const int MAXLEVEL = 20;

    /// <summary>The gains of reaching levels 2 to 20, for the kinds of weapon that have any.</summary>
    private static readonly Dictionary<WeaponType, WeaponGainEffect[]> gains = new()
    {
        [WeaponType.Punch] =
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
        ],
        [WeaponType.Gun] =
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
        ],
        [WeaponType.DaggerWeapon] =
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
        ],
        [WeaponType.SingleHandWeapon] =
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
        ],
    };

    /// <summary>The experience that a level needs for the next one.</summary>
    public static float CalNextSkillPointLevel(int lv) => lv * 50 + 100;

    /// <summary>What the step from a level to the next one grants; nothing for most kinds of weapon.</summary>
    public static WeaponGainEffect GetNextEffect(int lv, WeaponType weaponType) =>
        gains.GetValueOrDefault(weaponType)?.ElementAtOrDefault(lv - 1) ?? default;
}
