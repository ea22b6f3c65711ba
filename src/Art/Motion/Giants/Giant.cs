namespace GreyBastion.Art;

/// <summary>The animation style of a large enemy or robot. Its long wind-ups and recoveries are the player's openings.</summary>
/// <param name="Name">The prefix of its clip names.</param>
/// <param name="Stance">Its idle stance.</param>
internal sealed record Giant(string Name, Stance Stance)
{
    /// <summary>The tank zombie, hunched over its fists.</summary>
    public static readonly Giant Tank = new(
        "Tank",
        Stance.Standing with
        {
            HipOffset = new(0, -0.12f, 0),
            Hips = new(0, 10),
            Chest = new(4, 32, 5),
            Head = new(0, 2, -8),
            RightFoot = new(0.2f, -0.04f, 18),
            LeftFoot = new(-0.21f, 0.08f, -16),
            RightHand = Hand.At(0.4f, -0.44f, 0.2f, 30, 30),
            LeftHand = Hand.At(-0.36f, -0.4f, 0.26f, 30, 30),
            Fingers = 0.7f,
        }
    );

    /// <summary>A large human brawler.</summary>
    public static readonly Giant Brute = new(
        "Brute",
        Stance.Standing with
        {
            HipOffset = new(0, -0.09f, 0),
            Hips = new(16, 4),
            Chest = new(20, 12),
            Head = new(0, 2),
            RightFoot = new(0.19f, -0.14f, 34),
            LeftFoot = new(-0.17f, 0.16f, -4),
            RightHand = Hand.At(0.36f, -0.28f, 0.24f, 35, 40),
            LeftHand = Hand.At(-0.26f, -0.22f, 0.36f, 30, 40),
            Fingers = 0.9f,
        }
    )
    {
        DurationScale = 0.9f,
        WalkSpeed = 1.5f,
        RunSpeed = 4,
    };

    /// <summary>A robot, which moves in stiff, abrupt steps.</summary>
    public static readonly Giant Robot = new(
        "Robot",
        Stance.Standing with
        {
            HipOffset = new(0, -0.07f, 0),
            Hips = new(0, 0),
            Chest = new(0, 4),
            Head = new(0, 2),
            RightFoot = new(0.17f, -0.03f, 8),
            LeftFoot = new(-0.17f, 0.03f, -8),
            RightHand = Hand.At(0.33f, -0.28f, 0.24f, 40, 20),
            LeftHand = Hand.At(-0.33f, -0.28f, 0.24f, 40, 20),
            Fingers = 0.8f,
        }
    )
    {
        IsMachine = true,
        DurationScale = 0.9f,
        WalkSpeed = 1.2f,
        RunSpeed = 3.4f,
    };

    /// <summary>A human-sized boss with a blade in the right hand.</summary>
    public static readonly Giant Champion = new("Champion", FightingStyles.Sword.Guard)
    {
        Right = HeldItem.Blade,
        DurationScale = 0.8f,
        WalkSpeed = 1.7f,
        RunSpeed = 4.4f,
    };

    /// <summary>What the right hand holds.</summary>
    public HeldItem Right { get; init; }

    /// <summary>What the left hand holds.</summary>
    public HeldItem Left { get; init; }

    /// <summary>How far the weapon reaches beyond the hand, in metres.</summary>
    public float Blade { get; init; } = 0.8f;

    /// <summary>Multiplies the length of its attack clips.</summary>
    public float DurationScale { get; init; } = 1;

    /// <summary>Walking and running speed in metres a second.</summary>
    public float WalkSpeed { get; init; } = 1.1f;

    /// <inheritdoc cref="WalkSpeed"/>
    public float RunSpeed { get; init; } = 3.6f;

    /// <summary>Whether it moves like a robot: fast between poses, with hard stops and a tremble.</summary>
    public bool IsMachine { get; init; }

    /// <summary>Selects its footstep sounds.</summary>
    public FootstepKind Soles =>
        IsMachine ? FootstepKind.Steel
        : Right == HeldItem.Nothing ? FootstepKind.Giant
        : FootstepKind.Boots;

    public Clip Idle() => IdleClips.Breathe($"{Name}_Idle", Stance, Right, Left, depth: IsMachine ? 0.35f : 2.2f, length: IsMachine ? 3 : 4.4f);

    /// <summary>The walk and run clips.</summary>
    public Clip Walk() => MakeGait(WalkSpeed, 1.25f, 0.64f).Clip($"{Name}_Walk");

    /// <inheritdoc cref="Walk"/>
    public Clip Run() => MakeGait(RunSpeed, 0.78f, 0.42f).Clip($"{Name}_Run");

    /// <summary>Turns on the spot.</summary>
    public Clip Turn() => MakeGait(0, 1.1f, 0.64f).Clip($"{Name}_Turn");

    /// <summary>Strafes around its target, sideways or backwards.</summary>
    public Clip Circle(int index, float direction) =>
        (MakeGait(WalkSpeed, 1.2f, 0.64f) with { Direction = direction, Lean = Stance.Chest.Lean * 0.7f }).Clip($"{Name}_Around_{index}");

    /// <summary>Builds a clip from key poses whose times are normalised from 0 to 1.</summary>
    public Clip MakeClip(string name, float length, ClipEvent[] events, params (float At, Stance Stance)[] keys) => MakeClip(name, length, events, null, keys);

    /// <summary>Builds a clip with a section in which the legs run.</summary>
    public Clip MakeClip(string name, float length, ClipEvent[] events, LegCycle? legs, params (float At, Stance Stance)[] keys)
    {
        length *= DurationScale;
        return new KeyframedClip($"{Name}_{name}", length)
        {
            Right = Right,
            Left = Left,
            Blade = Blade,
            Events = events,
            HipsLead = IsMachine ? 0 : 0.04f,
            IsRobotic = IsMachine && legs == null,
            LegCycle = legs is { } going ? going with { From = going.From * length, To = going.To * length } : null,
            Keys = [.. keys.Select(key => (key.At * length, key.Stance))],
        };
    }

    /// <summary>Its gait at a speed, with a cycle time and the fraction of it that a foot is on the ground.</summary>
    public Gait MakeGait(float speed, float round, float ground) =>
        new()
        {
            Speed = speed,
            CycleTime = round,
            ContactFraction = ground,
            Lift = speed > 2 ? 0.16f : 0.09f,
            Kick = speed > 2 ? 60 : 34,
            Width = Stance.RightFoot.X - 0.03f,
            Crouch = -Stance.HipOffset.Y,
            Bob = IsMachine ? 0.03f : 0.035f,
            Sway = IsMachine ? 0.045f : 0.06f,
            Lean = Stance.Chest.Lean + (speed > 2 ? 12 : 3),
            Twist = IsMachine ? 15 : 13,
            Arms = 0,
            Right = Right,
            Left = Left,
            Footsteps = Soles,
            Modifier = SwingArms,
        };

    /// <summary>Swings the heavy arms, which lag behind the shoulders.</summary>
    private Stance SwingArms(float progress, Stance stance)
    {
        var swing = MathF.Cos(MathF.Tau * progress - (IsMachine ? 0 : 0.6f));
        var wide = IsMachine ? 1.3f : 1;
        return stance with
        {
            Chest = stance.Chest with { Side = stance.Chest.Side + 5 * wide * MathF.Sin(MathF.Tau * (progress - 0.1f)) },
            Head = Stance.Head with { Lean = Stance.Head.Lean + 3 },
            RightHand = Stance.RightHand with { Yaw = Stance.RightHand.Yaw + 14 * swing * wide, Up = Stance.RightHand.Up - 0.03f * swing },
            LeftHand = Stance.LeftHand with { Yaw = Stance.LeftHand.Yaw + 14 * swing * wide, Up = Stance.LeftHand.Up + 0.03f * swing },
            Fingers = Stance.Fingers,
            RightBlade = Stance.RightBlade,
            LeftBlade = Stance.LeftBlade,
            Grip = Stance.Grip,
            GripOffset = Stance.GripOffset,
        };
    }
}
