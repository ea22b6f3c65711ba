namespace GreyBastion.Domain;

/// <summary>What a hit of a combat skill does.</summary>
public sealed record SkillHit(DamageType Type)
{
    /// <summary>The element that the target's resistance is measured in.</summary>
    public ElementType Element { get; init; } = ElementType.None;

    /// <summary>The share of the skill's damage that one hit deals.</summary>
    public float Share { get; init; } = 1;

    /// <summary>Whether it also reaches fighters on the ground, and wears down when it is repeated.</summary>
    public bool IsBlast { get; init; }

    /// <summary>Whether it hurts even an invincible fighter.</summary>
    public bool IgnoresInvincibility { get; init; }

    /// <summary>Whether it passes a raised shield.</summary>
    public bool IgnoresShields { get; init; }

    /// <summary>How many hits in a row knock a fighter down; 0 when that depends on the weapon.</summary>
    public int KnocksDownAfter { get; init; }

    /// <summary>Whether one hit is enough to stagger.</summary>
    public bool AlwaysStaggers { get; init; }
}
