namespace GreyBastion.Art;

/// <summary>How somebody stands and strikes with one kind of weapon.</summary>
/// <param name="Kind">The weapon.</param>
/// <param name="Guard">The stance between blows.</param>
internal sealed record FightingStyle(WeaponKind Kind, Stance Guard)
{
    /// <summary>What each hand holds.</summary>
    public Held Right { get; init; } = Held.Blade;

    /// <inheritdoc cref="Right"/>
    public Held Left { get; init; }

    /// <summary>Where on the shaft the left hand is when a blow lands; long shafts slide through it.</summary>
    public float SlidesTo { get; init; } = Guard.GripAt;

    /// <summary>How far the weapon reaches beyond the right hand.</summary>
    public float Blade { get; init; } = 0.85f;

    /// <summary>Seconds that an ordinary blow takes.</summary>
    public float Length { get; init; } = 0.6f;

    /// <summary>The blows of the combo, in order.</summary>
    public IBlow[] Combo { get; init; } = [];

    /// <summary>The combo as clips, shared by all who fight in this style.</summary>
    public IReadOnlyList<Clip> Attacks => field ??= [.. Blows.Combo(this)];

    /// <summary>The slow blow that breaks a guard, and those out of a sprint.</summary>
    public IBlow? Heavy { get; init; }

    /// <inheritdoc cref="Heavy"/>
    public IBlow[] Sprint { get; init; } = [];

    /// <summary>The blow that the weapon is famous for.</summary>
    public Func<FightingStyle, string, Clip>? Skill { get; init; }
}
