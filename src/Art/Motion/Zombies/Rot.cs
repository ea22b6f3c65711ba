namespace GreyBastion.Art;

/// <summary>What is wrong with one sort of zombie, and how it therefore stands and goes.</summary>
/// <param name="Number">The value of the parameter "ZombieType".</param>
internal sealed record Rot(int Number)
{
    /// <summary>How far it stoops, and to which side it hangs.</summary>
    public float Stoop { get; init; } = 24;

    /// <inheritdoc cref="Stoop"/>
    public float Hang { get; init; } = 7;

    /// <summary>How the head lies on the neck.</summary>
    public Trunk Head { get; init; } = new(-8, 6, 16);

    /// <summary>Where the hands are.</summary>
    public Hand Right { get; init; } = Hand.At(0.2f, -0.2f, 0.4f, 12, 50);

    /// <inheritdoc cref="Right"/>
    public Hand Left { get; init; } = Hand.At(-0.22f, -0.32f, 0.28f, 5, 40);

    /// <summary>How much the left leg is dragged along, from 0 to 1.</summary>
    public float Drag { get; init; } = 0.8f;

    /// <summary>How fast it shambles, and how fast it comes when it has smelled somebody.</summary>
    public float Walk { get; init; } = 0.85f;

    /// <inheritdoc cref="Walk"/>
    public float Run { get; init; } = 3.2f;

    /// <summary>The four sorts: arms out, one shoulder gone, on the scent, and stiff as a board.</summary>
    public static readonly Rot[] All =
    [
        new(0) { Stoop = 34, Hang = 9, Head = new(-10, 16, 24), Right = Hand.At(0.14f, -0.16f, 0.42f, 15, 70), Left = Hand.At(-0.26f, -0.4f, 0.2f, 10, 30) },
        new(1) { Stoop = 26, Hang = 20, Head = new(16, 14, -30), Right = Hand.At(0.24f, -0.52f, 0.1f, 0, 10), Left = Hand.At(-0.16f, -0.2f, 0.36f, 25, 50), Drag = 1, Walk = 0.7f, Run = 2.7f },
        new(2) { Stoop = 58, Hang = -5, Head = new(8, 2, 10), Right = Hand.At(0.22f, -0.42f, 0.34f, 15, 60), Left = Hand.At(-0.24f, -0.46f, 0.28f, 15, 60), Drag = 0.2f, Walk = 1.1f, Run = 4 },
        new(3) { Stoop = 4, Hang = 6, Head = new(-6, -20, -22), Right = Hand.At(0.16f, -0.04f, 0.46f, 5, 80), Left = Hand.At(-0.18f, -0.2f, 0.42f, 5, 80), Drag = 0.5f, Walk = 0.75f, Run = 2.5f },
    ];

    /// <summary>Blown up like a ball: the belly leads, the arms can't come down, and it waddles.</summary>
    public static readonly Rot Boomer = new(4) { Stoop = -8, Hang = 3, Head = new(0, 6, 6), Right = Hand.At(0.42f, -0.28f, 0.14f, 30, 40), Left = Hand.At(-0.42f, -0.32f, 0.12f, 30, 40), Drag = 0, Walk = 1, Run = 3.8f };

    /// <summary>Standing, more or less.</summary>
    public Stance Stance => Art.Stance.Standing with
    {
        Weight = new(0.035f, -0.075f, 0.02f),
        Hips = new(-6, Stoop * 0.12f, Hang * 0.5f),
        Chest = new(8, Stoop, Hang),
        Head = Head,
        RightFoot = new(0.13f, 0.06f, -6),
        LeftFoot = new(-0.15f, -0.08f, -30, 0, 6),
        RightHand = Sink(Right, 0.65f),
        LeftHand = Sink(Left, 0.65f),
        Fingers = 0.45f,
        Mouth = 0.35f,
    };

    /// <summary>Swaying on the spot, with a twitch now and then.</summary>
    public Clip Idle() => Baking.Clip($"Zombie_Idle_{Number}", 4.8f, true, [], Held.Nothing, Held.Nothing, () => time =>
    {
        var part = time / 4.8f;
        var stance = Idles.Alive(Stance, part, 2.6f);
        var twitch = Jolt(part, 0.31f) - 0.7f * Jolt(part, 0.38f) + 0.6f * Jolt(part, 0.8f);
        return stance with
        {
            Head = new(stance.Head.Turn + 26 * twitch, stance.Head.Lean - 6 * twitch, stance.Head.Side + 12 * twitch),
            Chest = stance.Chest with { Turn = stance.Chest.Turn + 7 * twitch },
            RightHand = stance.RightHand with { Up = stance.RightHand.Up + 0.05f * twitch },
        };
    });

    /// <summary>One leg steps, the other is fetched.</summary>
    public Clip Shamble() => Dragging(Walk).Clip($"Zombie_Walk_{Number}");

    /// <summary>The same on the spot, to turn round.</summary>
    public Clip Shuffle() => Dragging(0).Clip($"Zombie_Turn_{Number}");

    private Gait Dragging(float speed) => new()
    {
        Speed = speed,
        Round = 1.5f - 0.25f * (Walk - 0.7f),
        Ground = 0.66f,
        Lift = 0.05f,
        Kick = 30,
        Width = 0.11f,
        Crouch = 0.07f,
        Bob = 0.02f,
        Sway = 0.05f,
        Lean = Stoop,
        Twist = 7,
        Arms = 0,
        Soles = Drag > 0.3f ? Soles.DeadLeg : Soles.Skin,
        Carry = (part, stance) => Fetch(part, Hold(part, stance, 1)),
    };

    /// <summary>Falling forward, and never quite falling.</summary>
    public Clip Chase() => new Gait
    {
        Speed = Run,
        Round = 0.74f,
        Ground = 0.42f,
        Lift = 0.12f,
        Kick = 60,
        Width = 0.1f,
        Crouch = 0.1f,
        Bob = 0.035f,
        Sway = 0.04f,
        Lean = Stoop + 14,
        Twist = 16,
        Arms = 0,
        Soles = Soles.Skin,
        Carry = (part, stance) => Hold(part, stance, 1.6f) with { RightHand = Reach(Right, 0.5f + 0.3f * Wave(part)), LeftHand = Reach(Left, 0.5f - 0.3f * Wave(part)) },
    }.Clip($"Zombie_Run_{Number}");

    /// <summary>Sideways or round a prey, without taking the eyes off it.</summary>
    public Clip Circle(int way, float direction) => new Gait
    {
        Speed = Walk * 1.1f,
        Round = 1.3f,
        Ground = 0.62f,
        Lift = 0.05f,
        Kick = 25,
        Width = 0.12f,
        Crouch = 0.1f,
        Sway = 0.04f,
        Lean = Stoop * 0.8f,
        Twist = 5,
        Arms = 0,
        Direction = direction,
        Soles = Drag > 0.3f ? Soles.DeadLeg : Soles.Skin,
        Carry = (part, stance) => Hold(part, stance, 1),
    }.Clip($"Zombie_Circle_{way}_{Number}");

    private static float Wave(float part) => MathF.Sin(MathF.Tau * part);

    private static float Jolt(float part, float at) => MathF.Exp(-MathF.Pow((part - at) / 0.018f, 2));

    private static Hand Reach(Hand hand, float far) => hand with { Up = hand.Up + (-0.04f - hand.Up) * far, Out = hand.Out + (0.5f - hand.Out) * far, Round = hand.Round * (1 - 0.5f * far) };

    /// <summary>An arm that nobody holds up.</summary>
    private static Hand Sink(Hand hand, float share) => hand with { Up = hand.Up + (-0.5f - hand.Up) * share, Out = hand.Out + (0.26f - hand.Out) * share, Palm = hand.Palm * (1 - 0.5f * share) };

    private static Hand Dangle(Hand hand, float up, float round)
    {
        hand = Sink(hand, 0.25f);
        return hand with { Up = hand.Up + up, Round = hand.Round + round };
    }

    private Stance Hold(float part, Stance stance, float life) => stance with
    {
        Hips = stance.Hips with { Side = stance.Hips.Side + Hang * 0.4f },
        Chest = new(stance.Chest.Turn + 9 * Wave(part + 0.1f), stance.Chest.Lean + 3 * Wave(part * 2), Hang + 5 * Wave(part) * life),
        Head = new(Head.Turn + 7 * Wave(part - 0.12f) * life, Head.Lean + 5 * Wave(part * 2 + 0.2f), Head.Side + 7 * Wave(part - 0.1f)),
        RightHand = Dangle(Right, 0.03f * Wave(part + 0.3f) * life, 7 * Wave(part)),
        LeftHand = Dangle(Left, 0.035f * Wave(part * 2 + 0.4f) * life, 10 * Wave(part - 0.1f)),
        Fingers = 0.45f,
        Mouth = 0.35f + 0.25f * Wave(part) * MathF.Min(1, life - 0.6f),
    };

    /// <summary>The dragged foot stays low, turned out, toes along the ground.</summary>
    private Stance Fetch(float part, Stance stance)
    {
        var foot = stance.LeftFoot;
        return stance with
        {
            LeftFoot = foot with { Turn = foot.Turn - 24 * Drag, Up = foot.Up * (1 - 0.8f * Drag), Heel = MathF.Max(foot.Heel, 0) * (1 - 0.3f * Drag) + 14 * Drag * MathF.Min(1, foot.Up * 40) },
            Weight = stance.Weight + new Vector3(0.025f * Drag, -0.02f * Drag * Wave(part + 0.2f), 0),
        };
    }
}
