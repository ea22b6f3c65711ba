namespace GreyBastion.Art;

/// <summary>Describes a robot as plain data: size, colours and parts.</summary>
internal sealed record RobotLook(float Size, int Hull, int Accent, int Light, RobotChassis Chassis, RobotHead Head, RobotTool Right, RobotTool Left)
{
    /// <summary>Shoulder width relative to a man's.</summary>
    public float Shoulders { get; init; } = 1.55f;

    public float Arms { get; init; } = 1.12f;

    public float Legs { get; init; } = 0.86f;

    /// <summary>How thick its limbs are.</summary>
    public float Bulk { get; init; } = 1;

    /// <summary>How rusty it is, 0 to 1.</summary>
    public float Wear { get; init; } = 0.3f;

    public RobotExtras Extras { get; init; }

    /// <summary>The boss whose own parts it carries.</summary>
    public BossDesign? Boss { get; init; }

    /// <inheritdoc cref="PartBuilder.IsCorrupted"/>
    public bool IsCorrupted { get; init; }
}

/// <summary>The torso of a robot.</summary>
internal enum RobotChassis
{
    Loader,
    Barrel,
    Bunker,
    Core,
    Tower,
}

/// <summary>The head of a robot.</summary>
internal enum RobotHead
{
    None,
    Cab,
    Eye,
    Slit,
    Lamp,
    Twin,
    Dome,
}

/// <summary>The tool that a robot has as a hand.</summary>
internal enum RobotTool
{
    Claw,
    Fist,
    Cannon,
    Beam,
    Bolter,
    Launcher,
    Torch,
    Hammer,
    Brush,
    Drill,
}

/// <summary>Optional parts of a robot.</summary>
[Flags]
internal enum RobotExtras
{
    None = 0,
    Crown = 1,
    Pods = 2,
    Chimneys = 4,
    Lamps = 8,
    Stripes = 16,
    Spikes = 32,
    Ice = 64,
    Coils = 128,
    Skirt = 256,
    Wings = 512,
}
