using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The layout of a part of a room that gates shut off.</summary>
/// <param name="Kind">What shuts and opens it; null for a vault that a working switch simply opens.</param>
/// <param name="Chamber">The chamber that is shut, or that a vault's switch stands in.</param>
internal sealed record AreaPlan(TrapType? Kind, Chamber Chamber)
{
    /// <summary>Where the enemies of its ambush appear.</summary>
    public IReadOnlyList<Spot> Enemies { get; init; } = [];

    /// <summary>Where its switch stands.</summary>
    public Spot? Lever { get; init; }

    /// <summary>The side room that it uses.</summary>
    public Chamber? SideRoom { get; init; }

    /// <summary>The chest in that side room.</summary>
    public Spot? Chest { get; init; }
}
