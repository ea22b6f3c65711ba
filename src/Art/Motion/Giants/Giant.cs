namespace GreyBastion.Art;

/// <summary>
/// How something moves that weighs more than three men, in flesh or in steel. It needs long to begin, and longer to stop:
/// that is the player's chance.
/// </summary>
/// <param name="Name">What its clips' names begin with.</param>
/// <param name="Stance">How it stands.</param>
internal sealed record Giant(string Name, Stance Stance)
{
    /// <summary>Dead flesh grown too large: it hangs forward over its own fists.</summary>
    public static readonly Giant Tank = new("Tank", Stance.Standing with
    {
        Weight = new(0, -0.12f, 0),
        Hips = new(0, 10),
        Chest = new(4, 32, 5),
        Head = new(0, 2, -8),
        RightFoot = new(0.2f, -0.04f, 18),
        LeftFoot = new(-0.21f, 0.08f, -16),
        RightHand = Hand.At(0.4f, -0.44f, 0.2f, 30, 30),
        LeftHand = Hand.At(-0.36f, -0.4f, 0.26f, 30, 30),
        Fingers = 0.7f,
    });

    /// <summary>Alive, scarred, and sure of itself.</summary>
    public static readonly Giant Brute = new("Brute", Stance.Standing with
    {
        Weight = new(0, -0.09f, 0),
        Hips = new(16, 4),
        Chest = new(20, 12),
        Head = new(0, 2),
        RightFoot = new(0.19f, -0.14f, 34),
        LeftFoot = new(-0.17f, 0.16f, -4),
        RightHand = Hand.At(0.36f, -0.28f, 0.24f, 35, 40),
        LeftHand = Hand.At(-0.26f, -0.22f, 0.36f, 30, 40),
        Fingers = 0.9f,
    })
    { Pace = 0.9f, Walk = 1.5f, Run = 4 };

    /// <summary>Motors have no muscles to warm up: they go, and stand still, and go.</summary>
    public static readonly Giant Robot = new("Robot", Stance.Standing with
    {
        Weight = new(0, -0.07f, 0),
        Hips = new(0, 0),
        Chest = new(0, 4),
        Head = new(0, 2),
        RightFoot = new(0.17f, -0.03f, 8),
        LeftFoot = new(-0.17f, 0.03f, -8),
        RightHand = Hand.At(0.33f, -0.28f, 0.24f, 40, 20),
        LeftHand = Hand.At(-0.33f, -0.28f, 0.24f, 40, 20),
        Fingers = 0.8f,
    })
    { IsMachine = true, Pace = 0.9f, Walk = 1.2f, Run = 3.4f };

    /// <summary>A human among giants: quick, upright, and with a blade in the right hand.</summary>
    public static readonly Giant Champion = new("Champion", Styles.Sword.Guard) { Right = Held.Blade, Pace = 0.8f, Walk = 1.7f, Run = 4.4f };

    /// <summary>What the right hand holds.</summary>
    public Held Right { get; init; }

    /// <summary>How much longer than usual its blows take.</summary>
    public float Pace { get; init; } = 1;

    /// <summary>Metres a second, slow and fast.</summary>
    public float Walk { get; init; } = 1.1f;

    /// <inheritdoc cref="Walk"/>
    public float Run { get; init; } = 3.6f;

    /// <summary>Whether motors move it: between two stances it goes quickly, stops hard, and trembles.</summary>
    public bool IsMachine { get; init; }

    /// <summary>What it walks on.</summary>
    public Soles Soles => IsMachine ? Soles.Steel : Right == Held.Nothing ? Soles.Giant : Soles.Boots;

    /// <summary>Waiting: a mountain that breathes, or hums.</summary>
    public Clip Idle() => Idles.Breathe($"{Name}_Idle", Stance, Right, depth: IsMachine ? 0.35f : 2.2f, length: IsMachine ? 3 : 4.4f);

    /// <summary>Each step sets the ground shaking.</summary>
    public Clip Stride() => Going(Walk, 1.25f, 0.64f).Clip($"{Name}_Walk");

    /// <inheritdoc cref="Stride"/>
    public Clip Charge() => Going(Run, 0.78f, 0.42f).Clip($"{Name}_Run");

    /// <summary>Round on the spot.</summary>
    public Clip Trample() => Going(0, 1.1f, 0.64f).Clip($"{Name}_Turn");

    /// <summary>Round its prey, sideways or back.</summary>
    public Clip Circle(int way, float direction) => (Going(Walk, 1.2f, 0.64f) with { Direction = direction, Lean = Stance.Chest.Lean * 0.7f }).Clip($"{Name}_Around_{way}");

    /// <summary>Key stances with their moments as parts of the whole, made into a clip.</summary>
    public Clip Write(string name, float length, ClipEvent[] events, params (float At, Stance Stance)[] keys) => Write(name, length, events, null, keys);

    /// <summary>The same with a stretch in which the legs run.</summary>
    public Clip Write(string name, float length, ClipEvent[] events, Legs? legs, params (float At, Stance Stance)[] keys)
    {
        length *= Pace;
        return new Choreography($"{Name}_{name}", length)
        {
            Right = Right,
            Events = events,
            HipsLead = IsMachine ? 0 : 0.04f,
            IsJerky = IsMachine && legs == null,
            Legs = legs is { } going ? going with { From = going.From * length, To = going.To * length } : null,
            Keys = [.. keys.Select(key => (key.At * length, key.Stance))],
        };
    }

    private Gait Going(float speed, float round, float ground) => new()
    {
        Speed = speed,
        Round = round,
        Ground = ground,
        Lift = speed > 2 ? 0.16f : 0.09f,
        Kick = speed > 2 ? 60 : 34,
        Width = Stance.RightFoot.X - 0.03f,
        Crouch = -Stance.Weight.Y,
        Bob = IsMachine ? 0.022f : 0.035f,
        Sway = IsMachine ? 0.03f : 0.06f,
        Lean = Stance.Chest.Lean + (speed > 2 ? 12 : 3),
        Twist = IsMachine ? 5 : 13,
        Arms = 0,
        Right = Right,
        Soles = Soles,
        Carry = Swing,
    };

    /// <summary>The arms are so heavy that they follow the shoulders late.</summary>
    private Stance Swing(float part, Stance stance)
    {
        var swing = MathF.Cos(MathF.Tau * part - (IsMachine ? 0 : 0.6f));
        var wide = IsMachine ? 0.5f : 1;
        return stance with
        {
            Chest = stance.Chest with { Side = stance.Chest.Side + 5 * wide * MathF.Sin(MathF.Tau * (part - 0.1f)) },
            Head = Stance.Head with { Lean = Stance.Head.Lean + 3 },
            RightHand = Stance.RightHand with { Round = Stance.RightHand.Round + 14 * swing * wide, Up = Stance.RightHand.Up - 0.03f * swing },
            LeftHand = Stance.LeftHand with { Round = Stance.LeftHand.Round + 14 * swing * wide, Up = Stance.LeftHand.Up + 0.03f * swing },
            Fingers = Stance.Fingers,
        };
    }
}
