using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A furnished plan: everything about a room before it is built.</summary>
internal sealed class RoomDraft
{
    public required RoomPlan Plan { get; init; }

    public required Theme Theme { get; init; }

    public required Spot Start { get; init; }

    public required Spot Exit { get; init; }

    /// <summary>Where enemies wait, from the entrance on.</summary>
    public List<Spot> Enemies { get; } = [];

    /// <summary>Against walls and in corners, those beside the way first.</summary>
    public List<Spot> Chests { get; } = [];

    /// <summary>Where the red chest may stand.</summary>
    public Spot? PaidChest { get; set; }

    /// <summary>Crates on the floor, and on one another.</summary>
    public List<Spot> Crates { get; } = [];

    /// <summary>The chamber whose gates fall behind the player, and where its enemies come in; null for none.</summary>
    public (Chamber Chamber, List<Spot> Enemies)? Trap { get; set; }

    /// <summary>What stands around.</summary>
    public List<Placed> Things { get; } = [];

    /// <summary>The corners of the way from start to exit.</summary>
    public List<Vector3> Way { get; } = [];
}
