using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A furnished plan: everything about a room before it is built.</summary>
internal sealed class RoomDraft
{
    public required RoomPlan Plan { get; init; }

    public required Theme Theme { get; init; }

    /// <summary>Whether the lights went out.</summary>
    public required bool IsDark { get; init; }

    /// <summary>All walls by the chamber that they enclose.</summary>
    public required ILookup<Chamber, WallRun> Walls { get; init; }

    /// <summary>Where the player comes in and looks, and the lift or gate behind him.</summary>
    public required Spot Start { get; init; }

    /// <inheritdoc cref="Start"/>
    public required Spot Entrance { get; init; }

    /// <summary>Where the way ends, and the lift or gate that leads on.</summary>
    public required Spot Exit { get; init; }

    /// <inheritdoc cref="Exit"/>
    public required Spot WayOut { get; init; }

    /// <summary>Where enemies wait, from the entrance on.</summary>
    public List<Spot> Enemies { get; } = [];

    /// <summary>Where the strongest one steps in: deep in the last chamber where there is a fight.</summary>
    public Spot Boss { get; set; }

    /// <summary>Where somebody or something has to be defended.</summary>
    public Spot? Guarded { get; set; }

    /// <summary>Where things stand that must be destroyed.</summary>
    public List<Spot> Targets { get; } = [];

    /// <summary>Against walls and in corners, those beside the way first.</summary>
    public List<Spot> Chests { get; } = [];

    /// <summary>Where the red chest may stand.</summary>
    public Spot? PaidChest { get; set; }

    /// <summary>Crates on the floor.</summary>
    public List<Spot> Crates { get; } = [];

    /// <summary>Barrels that explode.</summary>
    public List<Spot> Barrels { get; } = [];

    /// <summary>Gratings that breathe.</summary>
    public List<Spot> Gratings { get; } = [];

    /// <summary>Saws in the floor, which run along their heading.</summary>
    public List<Spot> Saws { get; } = [];

    /// <summary>The chamber whose gates fall behind the player, and where its enemies come in; null for none.</summary>
    public (Chamber Chamber, List<Spot> Enemies)? Trap { get; set; }

    /// <summary>What stands around.</summary>
    public List<Placed> Things { get; } = [];

    /// <summary>The corners of the way from start to exit.</summary>
    public List<Vector3> Way { get; } = [];
}
