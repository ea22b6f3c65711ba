namespace GreyBastion.Art;

/// <summary>The poses and moves from which a boss's clips are made.</summary>
/// <param name="Guard">Its stance between attacks.</param>
/// <param name="Signature">The pose that it strikes in its entrance, its taunt, its rage and its death.</param>
internal sealed record BossStyle(Stance Guard, Stance Signature)
{
    /// <summary>Upright, with the feet apart.</summary>
    public static readonly Stance Upright = Stance.Standing with
    {
        HipOffset = new(0, -0.04f, 0),
        RightFoot = new(0.17f, -0.06f, 16),
        LeftFoot = new(-0.17f, 0.06f, -12),
        Fingers = 0.8f,
    };

    /// <summary>Side-on with bent knees, the left foot ahead.</summary>
    public static readonly Stance Ready = Upright with
    {
        HipOffset = new(0, -0.11f, 0),
        Hips = new(22, 5),
        Chest = new(22, 10),
        Head = new(0, 4),
        RightFoot = new(0.2f, -0.22f, 40),
        LeftFoot = new(-0.18f, 0.22f, -4),
    };

    /// <summary>Low and wide, leaning far forward.</summary>
    public static readonly Stance Crouched = Upright with
    {
        HipOffset = new(0, -0.24f, -0.04f),
        Hips = new(6, 18),
        Chest = new(6, 36),
        Head = new(0, 0),
        RightFoot = new(0.28f, -0.1f, 28),
        LeftFoot = new(-0.28f, 0.12f, -22),
    };

    /// <summary>The quick attack, and the strikes of the combo.</summary>
    public required IAttackMove[] Combo { get; init; }

    /// <summary>The slow attack, which also ends its leaps.</summary>
    public required IAttackMove Heavy { get; init; }

    /// <summary>The strike at the end of a charge.</summary>
    public required IAttackMove Charge { get; init; }

    /// <summary>The pose of each of its three ranged attacks.</summary>
    public required BossShotPose[] Shots { get; init; }

    /// <summary>Its stance while it fires; by default it levels its left arm.</summary>
    public Stance Aim { get; init; } =
        Guard with
        {
            Hips = new(24, 3),
            Chest = new(36, 4),
            Grip = 0,
            LeftHand = Hand.At(-0.06f, -0.06f, 0.6f, 10, 60),
            RightHand = Hand.At(0.34f, -0.36f, -0.06f, 20),
            RightBlade = new(70, 20),
        };

    public required BossEntrance Entrance { get; init; }

    public required BossDeath Death { get; init; }

    /// <summary>When its blows come. Each boss has one attack with a rhythm of its own.</summary>
    public BossRhythm Rhythm { get; init; } = new();

    /// <summary>Seconds that an ordinary strike takes, without its held wind-up.</summary>
    public float StrikeTime { get; init; } = 1;
}
