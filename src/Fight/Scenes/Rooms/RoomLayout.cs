using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The layout of a room: its plan and the positions of everything in it.</summary>
internal sealed class RoomLayout
{
    public required RoomPlan Plan { get; init; }

    public required Theme Theme { get; init; }

    /// <summary>Whether the lights went out.</summary>
    public required bool IsDark { get; init; }

    /// <summary>All walls by the chamber that they enclose.</summary>
    public required ILookup<Chamber, WallRun> Walls { get; init; }

    /// <summary>What the player sees first.</summary>
    public required RoomOpening Opening { get; init; }

    /// <summary>The player's start, and the lift or gate behind it.</summary>
    public required Spot Start { get; init; }

    /// <inheritdoc cref="Start"/>
    public required Spot Entrance { get; init; }

    /// <summary>The end of the main path, and the lift or gate there.</summary>
    public required Spot Exit { get; init; }

    /// <inheritdoc cref="Exit"/>
    public required Spot ExitPortal { get; init; }

    /// <summary>Enemy spawn points, from the entrance on.</summary>
    public List<Spot> Enemies { get; } = [];

    /// <summary>The boss's spawn point, deep in the last combat chamber.</summary>
    public Spot Boss { get; set; }

    /// <summary>Where the defended NPC or object stands.</summary>
    public Spot? Guarded { get; set; }

    /// <summary>Where the objects to destroy stand.</summary>
    public List<Spot> Targets { get; } = [];

    /// <summary>Chest positions, those in side rooms first.</summary>
    public List<Spot> Chests { get; } = [];

    /// <summary>Where the red chest may stand.</summary>
    public Spot? PaidChest { get; set; }

    /// <summary>Crates on the floor.</summary>
    public List<Spot> Crates { get; } = [];

    /// <summary>Barrels that explode.</summary>
    public List<Spot> Barrels { get; } = [];

    /// <summary>The path of each boulder.</summary>
    public List<Vector3[]> BoulderPaths { get; } = [];

    /// <summary>Floor vents.</summary>
    public List<Spot> Vents { get; } = [];

    /// <summary>Saws in the floor, which run along their heading.</summary>
    public List<Spot> Saws { get; } = [];

    /// <summary>Swinging blades, which swing along their heading.</summary>
    public List<Spot> Blades { get; } = [];

    /// <summary>Falling stones.</summary>
    public List<Spot> Stones { get; } = [];

    /// <summary>The parts that gates shut off.</summary>
    public List<AreaPlan> Areas { get; } = [];

    public List<PlacedProp> Props { get; } = [];

    /// <summary>The corners of the main path from start to exit.</summary>
    public List<Vector3> Path { get; } = [];

    /// <summary>The way into the boss arena; null in rooms without one.</summary>
    public Doorway? BossDoorway { get; set; }

    /// <summary>Lifts everything that stands on terraces. Until then all is laid out on flat ground.</summary>
    public void LiftOntoTerraces()
    {
        if (Plan.Terraces.Count == 0)
            return;
        Boss = Lift(Boss);
        Guarded = Lift(Guarded);
        PaidChest = Lift(PaidChest);
        foreach (var spots in new[] { Enemies, Targets, Chests, Crates, Barrels, Vents, Saws, Blades, Stones })
            for (var i = 0; i < spots.Count; i++)
                spots[i] = Lift(spots[i]);
        for (var i = 0; i < Areas.Count; i++)
            Areas[i] = Areas[i] with
            {
                Enemies = [.. Areas[i].Enemies.Select(Lift)],
                Lever = Lift(Areas[i].Lever),
                Chest = Lift(Areas[i].Chest),
            };
        for (var i = 0; i < Props.Count; i++)
            if (Props[i].Prop.Placement != PropPlacement.Ceiling)
                Props[i] = Props[i] with { Position = Lift(Props[i].Position) };
        for (var i = 0; i < Path.Count; i++)
            Path[i] = Lift(Path[i]);
    }

    private Vector3 Lift(Vector3 at) => at + Vector3.UnitY * Plan.FloorAt(at);

    private Spot Lift(Spot spot) => spot with { Position = Lift(spot.Position) };

    private Spot? Lift(Spot? spot) => spot is { } known ? Lift(known) : null;
}
