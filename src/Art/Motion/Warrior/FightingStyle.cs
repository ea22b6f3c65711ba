namespace GreyBastion.Art;

/// <summary>The guard stance and attacks of one kind of weapon.</summary>
/// <param name="Kind">The weapon.</param>
/// <param name="Guard">The stance between attacks.</param>
internal sealed record FightingStyle(WeaponModelKind Kind, Stance Guard)
{
    /// <summary>What each hand holds.</summary>
    public HeldItem Right { get; init; } = HeldItem.Blade;

    /// <inheritdoc cref="Right"/>
    public HeldItem Left { get; init; }

    /// <summary>The left hand's offset on the shaft at the hit; it slides along long shafts.</summary>
    public float HitGripOffset { get; init; } = Guard.GripOffset;

    /// <summary>How far the weapon reaches beyond the right hand.</summary>
    public float Blade { get; init; } = 0.85f;

    /// <summary>Seconds that a normal attack takes.</summary>
    public float Length { get; init; } = 0.6f;

    /// <summary>How much faster the player strikes than an armed enemy, whose blows must be seen coming.</summary>
    public float Pace { get; init; } = 1;

    /// <summary>The attacks of the combo, in order.</summary>
    public IAttackMove[] Combo { get; init; } = [];

    /// <summary>The combo's clips, shared by all units with this style.</summary>
    public IReadOnlyList<Clip> Attacks => field ??= [.. AttackClips.Combo(this)];

    /// <summary>The heavy attack and the sprint attacks.</summary>
    public IAttackMove? Heavy { get; init; }

    /// <inheritdoc cref="Heavy"/>
    public IAttackMove[] Sprint { get; init; } = [];
}
