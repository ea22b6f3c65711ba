namespace GreyBastion.Domain;

/// <summary>The stats that depend only on the weapon type.</summary>
/// <param name="Knockback">The knockback of a hit.</param>
/// <param name="SkillKnockDowns">How many knock-downs the weapon's skill is worth.</param>
/// <param name="SkillHits">Over how many hits the skill spreads its damage.</param>
/// <param name="RunStyle">The run animation style.</param>
/// <param name="Energy">The energy cost of one attack.</param>
/// <param name="DamageVariance">The damage variance, in percent.</param>
/// <param name="Attack">The base attack.</param>
public sealed record WeaponTypeStats(
    float Knockback,
    float SkillKnockDowns,
    float SkillHits,
    float RunStyle,
    int Energy,
    float DamageVariance,
    float Attack
)
{
    /// <summary>False for guns and rifles.</summary>
    public bool IsMelee { get; private init; } = true;

    /// <summary>
    /// How often the weapon strikes, against a one-handed sword: kinds that win as fast get the same damage rating. A gun counts by what it
    /// does to a boss.
    /// </summary>
    public float RatedPace { get; private init; } = 1;

    private static readonly WeaponTypeStats defaults = new(10, 1, 1, 0, 10, 10, 10);

    private static readonly Dictionary<WeaponType, WeaponTypeStats> kinds = new()
    {
        [WeaponType.Punch] = new(20, 2, 1.6f, 0, 5, 10, 10),
        [WeaponType.Gun] = new(40, 1, 4, 7, 0, 12, 13) { IsMelee = false, RatedPace = 0.5f },
        [WeaponType.DaggerWeapon] = new(15, 1, 2.8f, 1, 5, 4, 10) { RatedPace = 1.12f },
        [WeaponType.SingleHandWeapon] = new(25, 1, 2.2f, 1, 8, 5, 16),
        [WeaponType.TwoHandSword] = new(40, 2, 1.6f, 3, 12, 8, 28) { RatedPace = 0.8f },
        [WeaponType.SingleHandAxe] = new(25, 1, 1.6f, 1, 8, 6, 18) { RatedPace = 0.95f },
        [WeaponType.KatarWeapon] = new(15, 2, 1.6f, 0, 5, 4, 12) { RatedPace = 1.1f },
        [WeaponType.HeavyToolWeapon] = new(40, 3, 1.6f, 5, 15, 9, 30) { RatedPace = 0.77f },
        [WeaponType.SamuraiSword] = new(25, 4, 3.4f, 1, 8, 5, 18) { RatedPace = 0.95f },
        [WeaponType.SpearWeapon] = new(30, 2, 2.2f, 4, 9, 6, 26) { RatedPace = 0.83f },
        [WeaponType.TwoHandHammer] = new(40, 2, 1.6f, 2, 12, 8, 28) { RatedPace = 0.8f },
        [WeaponType.TwoHandAxe] = new(40, 2, 1.6f, 3, 12, 8, 28) { RatedPace = 0.8f },
        [WeaponType.TwoHandRifle] = new(20, 16, 8, 6, 0, 12, 7) { IsMelee = false, RatedPace = 0.5f },
    };

    /// <summary>The stats of a weapon type; defaults for an unknown one.</summary>
    public static WeaponTypeStats Of(WeaponType type) => kinds.GetValueOrDefault(type, defaults);
}
