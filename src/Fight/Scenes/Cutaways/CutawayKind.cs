namespace GreyBastion.Fight;

/// <summary>How a kind of scenery makes way for the camera.</summary>
internal sealed record CutawayKind
{
    /// <summary>A wall. The player's camera sees only its back, which isn't drawn, so that it comes and goes at once.</summary>
    public static readonly CutawayKind Wall = new() { Patience = 2 };

    /// <summary>A window, or a lamp on a wall.</summary>
    public static readonly CutawayKind WallPart = new()
    {
        Patience = 1.2f,
        Closest = 0.9f,
        IsPartOfWall = true,
    };

    /// <summary>A pillar, pipes, or a whole building.</summary>
    public static readonly CutawayKind Pillar = new()
    {
        Patience = 2,
        Remains = 0.25f,
        Closest = 1.2f,
        ClosestAbove = 1.8f,
        ClosestInScene = 0.5f,
        Clearance = 0.7f,
        GoesWithHolders = true,
    };

    /// <summary>A ceiling, or pipes below it.</summary>
    public static readonly CutawayKind Overhead = Pillar with { Remains = 0 };

    /// <summary>A doorway. Nothing of it stays, or its lintel would seem to bar the way.</summary>
    public static readonly CutawayKind Doorway = new()
    {
        Patience = 2,
        Closest = 1.5f,
        ClosestInScene = 0.5f,
        Clearance = 0.7f,
        GoesWithHolders = true,
        MayFillView = true,
    };

    /// <summary>A door or gate, or something else as high that moves. If it stayed away, it would seem to be open.</summary>
    public static readonly CutawayKind Door = new()
    {
        Patience = 0.3f,
        Remains = 0.25f,
        Closest = 0.5f,
        ClosestInScene = 0.5f,
        MayFillView = true,
        IsTarget = true,
    };

    /// <summary>A thing in the room.</summary>
    public static readonly CutawayKind Thing = new()
    {
        Patience = 1.2f,
        Remains = 0.25f,
        Closest = 0.5f,
        Clearance = 0.4f,
        Ahead = 0.5f,
        IsThing = true,
    };

    /// <summary>A stall, or another thing with its back to a wall.</summary>
    public static readonly CutawayKind Stall = Thing with { IsShelter = true };

    /// <summary>A lamp or something else that hangs in the room.</summary>
    public static readonly CutawayKind Hanging = Thing with { Remains = 0, GoesWithHolders = true };

    /// <summary>A thing that can be hit or pushed, or moves by itself. The player has to see what he fights or dodges.</summary>
    public static readonly CutawayKind Loose = Thing with
    {
        Patience = 0.3f,
        Remains = 0.35f,
        FadesWithin = (0, 1),
        Clearance = 0,
        Inside = 0.8f,
        IsTarget = true,
    };

    /// <summary>Seconds that it stays away after it last hid somebody, so that a moving camera doesn't make it flicker.</summary>
    public required float Patience { get; init; }

    /// <summary>How much of it the player still sees then, so that he doesn't walk into something invisible. In cut-scenes it goes entirely.</summary>
    public float Remains { get; init; }

    /// <summary>From where to where even that fades towards the camera, as it would tint half the picture.</summary>
    public (float Gone, float Whole) FadesWithin { get; init; } = (1, 3);

    /// <summary>How close the player's camera may come before it fills the picture.</summary>
    public float Closest { get; init; }

    /// <summary>The same for a camera that looks over it.</summary>
    public float ClosestAbove
    {
        get => field > 0 ? field : Closest;
        init;
    }

    /// <summary>The same for the camera of a cut-scene; 0 if that may touch it.</summary>
    public float ClosestInScene { get; init; }

    /// <summary>How far from the camera and its line to the player it must be to return, or it would soon go again.</summary>
    public float Clearance { get; init; }

    /// <summary>How far ahead it is tested, as a share of the time that it takes to fade. With 1, things would go whenever the player steps towards them.</summary>
    public float Ahead { get; init; } = 1;

    /// <summary>How far into its box the player counts as seen: a boulder doesn't fill its own.</summary>
    public float Inside { get; init; } = float.MaxValue;

    /// <summary>Whether it is never seen without the wall that holds it.</summary>
    public bool IsPartOfWall { get; init; }

    /// <summary>Whether it is a thing in the room, which may cover the player's sides, and into which he can run.</summary>
    public bool IsThing { get; init; }

    /// <summary>Whether who stands in it is seen, as below an awning.</summary>
    public bool IsShelter { get; init; }

    /// <summary>Whether the player can lock on to it. It doesn't hide itself then.</summary>
    public bool IsTarget { get; init; }

    /// <summary>Whether it goes with what it stands at or hangs on. In cut-scenes everything does.</summary>
    public bool GoesWithHolders { get; init; }

    /// <summary>Whether it may cover much of the picture.</summary>
    public bool MayFillView { get; init; }
}
