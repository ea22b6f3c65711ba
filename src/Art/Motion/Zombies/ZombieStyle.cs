/*
 * Holds the numbers that set one type of zombie apart and turns them into its idle stance and its
 * looping clips. The idle clip is baked from a function of time, while walking, turning, chasing
 * and circling each fill in a `Gait` whose `Modifier` lays the zombie's posture over the plain
 * steps. That posture comes from `ApplyPosture`, and the walk and the turn then also pass through
 * `DragFoot`. `Number` ends the clip names, so it has to be unique among the styles.
 */
namespace GreyBastion.Art;

/// <summary>The posture and gait of one type of zombie.</summary>
/// <param name="Number">The value of the parameter "ZombieType".</param>
internal sealed record ZombieStyle(int Number)
{
    /// <summary>Its forward and sideways lean in degrees.</summary>
    public float Stoop { get; init; } = 24;

    /// <inheritdoc cref="Stoop"/>
    public float SideLean { get; init; } = 7;

    /// <summary>The rotation of the head.</summary>
    public BodyAngles Head { get; init; } = new(-8, 6, 16);

    /// <summary>Where the hands are.</summary>
    public Hand Right { get; init; } = Hand.At(0.2f, -0.2f, 0.4f, 12, 50);

    /// <inheritdoc cref="Right"/>
    public Hand Left { get; init; } = Hand.At(-0.22f, -0.32f, 0.28f, 5, 40);

    /// <summary>How much the left leg is dragged along, from 0 to 1.</summary>
    public float Drag { get; init; } = 0.8f;

    /// <summary>Its walking and chasing speed in metres a second.</summary>
    public float WalkSpeed { get; init; } = 0.85f;

    /// <inheritdoc cref="WalkSpeed"/>
    public float RunSpeed { get; init; } = 3.2f;

    /// <summary>The four types: arms out, drooping shoulder, hunched and stiff.</summary>
    public static readonly ZombieStyle[] All =
    [
        new(0)
        {
            // The stance of this first type is also the base pose of the shared action clips, so
            // changes here reach further than its own gait. Drag and both speeds keep their
            // defaults of 0.8, 0.85 and 3.2.
            Stoop = 34,
            SideLean = 9,
            Head = new(-10, 16, 24),
            Right = Hand.At(0.14f, -0.16f, 0.42f, 15, 70),
            Left = Hand.At(-0.26f, -0.4f, 0.2f, 10, 30),
        },
        new(1)
        {
            Stoop = 26,
            SideLean = 20,
            Head = new(16, 14, -30),
            Right = Hand.At(0.24f, -0.52f, 0.1f, 0, 10),
            Left = Hand.At(-0.16f, -0.2f, 0.36f, 25, 50),
            Drag = 1,
            WalkSpeed = 0.7f,
            RunSpeed = 2.7f,
        },
        new(2)
        {
            Stoop = 58,
            SideLean = -5,
            Head = new(8, 2, 10),
            Right = Hand.At(0.22f, -0.42f, 0.34f, 15, 60),
            Left = Hand.At(-0.24f, -0.46f, 0.28f, 15, 60),
            Drag = 0.2f,
            WalkSpeed = 1.1f,
            RunSpeed = 4,
        },
        new(3)
        {
            Stoop = 4,
            SideLean = 6,
            Head = new(-6, -20, -22),
            Right = Hand.At(0.16f, -0.04f, 0.46f, 5, 80),
            Left = Hand.At(-0.18f, -0.2f, 0.42f, 5, 80),
            Drag = 0.5f,
            WalkSpeed = 0.75f,
            RunSpeed = 2.5f,
        },
    ];

    /// <summary>The boomer: bloated, arms spread, waddling.</summary>
    public static readonly ZombieStyle Boomer = new(4)
    {
        Stoop = -8,
        SideLean = 3,
        Head = new(0, 6, 6),
        Right = Hand.At(0.42f, -0.28f, 0.14f, 30, 40),
        Left = Hand.At(-0.42f, -0.32f, 0.12f, 30, 40),
        Drag = 0,
        WalkSpeed = 1,
        RunSpeed = 3.8f,
    };

    /// <summary>Its idle stance.</summary>
    public Stance Stance =>
        Art.Stance.Standing with
        {
            HipOffset = new(0.035f, -0.075f, 0.02f),
            Hips = new(-6, Stoop * 0.12f, SideLean * 0.5f),
            Chest = new(8, Stoop, SideLean),
            Head = Head,
            RightFoot = new(0.13f, 0.06f, -6),
            LeftFoot = new(-0.15f, -0.08f, -30, 0, 6),
            RightHand = Sink(Right, 0.65f),
            LeftHand = Sink(Left, 0.65f),
            Fingers = 0.45f,
            Mouth = 0.35f,
        };

    /// <summary>Swaying on the spot, with a twitch now and then.</summary>
    public Clip Idle() =>
        ClipBaker.Bake(
            $"Zombie_Idle_{Number}",
            4.8f,
            true,
            [],
            HeldItem.Nothing,
            HeldItem.Nothing,
            () =>
                time =>
                {
                    // Runs from 0 to 1 over the clip; the 4.8 has to equal the length passed to
                    // `Bake`, or the loop would not close.
                    var progress = time / 4.8f;
                    // The breathing goes first, because the twitch below is added to the pose that
                    // it returns.
                    var stance = IdleClips.AddBreathing(Stance, progress, 2.6f);
                    // A jerk at about 1.5 s, a weaker one the opposite way at 1.8 s and a last one
                    // at 3.8 s. All three have faded to practically nothing at both ends of the
                    // clip, so the loop has no visible seam.
                    var twitch = Jolt(progress, 0.31f) - 0.7f * Jolt(progress, 0.38f) + 0.6f * Jolt(progress, 0.8f);
                    // At the first peak the twitch is about 1 and the head turns by 26 degrees; at
                    // the second it is about -0.7, which gives -18. The chest follows with only 7,
                    // so the jerk seems to start in the head.
                    return stance with
                    {
                        Head = new(stance.Head.Turn + 26 * twitch, stance.Head.Lean - 6 * twitch, stance.Head.Side + 12 * twitch),
                        Chest = stance.Chest with { Turn = stance.Chest.Turn + 7 * twitch },
                        RightHand = stance.RightHand with { Up = stance.RightHand.Up + 0.05f * twitch },
                    };
                }
        );

    /// <summary>The walk clip, dragging one leg.</summary>
    public Clip Shamble() => Dragging(WalkSpeed).Clip($"Zombie_Walk_{Number}");

    /// <summary>Turns on the spot.</summary>
    public Clip Turn() => Dragging(0).Clip($"Zombie_Turn_{Number}");

    /// <summary>
    /// The cycle depends on `WalkSpeed` and not on `speed`, so turning on the spot at speed 0 keeps
    /// the rhythm of the walk: 1.5 s at a walking speed of 0.7 and 1.4 s at 1.1. A drag above 0.3
    /// also makes the footsteps limp. The posture is applied before the dragged foot, which adjusts
    /// its result.
    /// </summary>
    private Gait Dragging(float speed) =>
        new()
        {
            Speed = speed,
            CycleTime = 1.5f - 0.25f * (WalkSpeed - 0.7f),
            ContactFraction = 0.66f,
            Lift = 0.05f,
            Kick = 30,
            Width = 0.11f,
            Crouch = 0.07f,
            Bob = 0.02f,
            Sway = 0.05f,
            Lean = Stoop,
            Twist = 7,
            Arms = 0,
            Footsteps = Drag > 0.3f ? FootstepKind.Limp : FootstepKind.Skin,
            Modifier = (progress, stance) => DragFoot(progress, ApplyPosture(progress, stance, 1)),
        };

    /// <summary>The run clip, stumbling forward.</summary>
    public Clip Chase() =>
        new Gait
        {
            Speed = RunSpeed,
            CycleTime = 0.74f,
            ContactFraction = 0.42f,
            Lift = 0.12f,
            Kick = 60,
            Width = 0.1f,
            Crouch = 0.1f,
            Bob = 0.035f,
            Sway = 0.04f,
            Lean = Stoop + 14,
            Twist = 16,
            Arms = 0,
            Footsteps = FootstepKind.Skin,
            Modifier = (progress, stance) =>
                ApplyPosture(progress, stance, 1.6f) with
                {
                    RightHand = Reach(Right, 0.5f + 0.3f * Wave(progress)),
                    LeftHand = Reach(Left, 0.5f - 0.3f * Wave(progress)),
                },
        }.Clip($"Zombie_Run_{Number}");

    /// <summary>Strafes around its target while facing it.</summary>
    public Clip Circle(int index, float direction) =>
        new Gait
        {
            Speed = WalkSpeed * 1.1f,
            CycleTime = 1.3f,
            ContactFraction = 0.62f,
            Lift = 0.05f,
            Kick = 25,
            Width = 0.12f,
            Crouch = 0.1f,
            Sway = 0.04f,
            Lean = Stoop * 0.8f,
            Twist = 5,
            Arms = 0,
            Direction = direction,
            Footsteps = Drag > 0.3f ? FootstepKind.Limp : FootstepKind.Skin,
            Modifier = (progress, stance) => ApplyPosture(progress, stance, 1),
        }.Clip($"Zombie_Circle_{index}_{Number}");

    /// <summary>
    /// One full swing per cycle. Callers may shift the progress or multiply it by a whole number,
    /// and the loop still closes; a fraction such as 1.5 would make it jump.
    /// </summary>
    private static float Wave(float progress) => MathF.Sin(MathF.Tau * progress);

    /// <summary>
    /// A bell curve that is 1 at `at` and falls to 0.37 at a distance of 0.018, which is under 0.09
    /// s in the idle clip.
    /// </summary>
    private static float Jolt(float progress, float at) => MathF.Exp(-MathF.Pow((progress - at) / 0.018f, 2));

    /// <summary>
    /// Moves a hand towards a point stretched out in front: 0 leaves it as it is, 1 puts it at
    /// height -0.04 and reach 0.5 and halves its yaw. With 0.5, a height of -0.16 becomes -0.10.
    /// The chase swings the share between 0.2 and 0.8, in opposite directions for the two arms.
    /// </summary>
    private static Hand Reach(Hand hand, float far) =>
        hand with
        {
            Up = hand.Up + (-0.04f - hand.Up) * far,
            Out = hand.Out + (0.5f - hand.Out) * far,
            Yaw = hand.Yaw * (1 - 0.5f * far),
        };

    /// <summary>Lowers a hand so that the arm hangs limp.</summary>
    private static Hand Sink(Hand hand, float share) =>
        hand with
        {
            Up = hand.Up + (-0.5f - hand.Up) * share,
            Out = hand.Out + (0.26f - hand.Out) * share,
            Palm = hand.Palm * (1 - 0.5f * share),
        };

    /// <summary>
    /// Places a hand for the gaits: slightly limp, then swung by `up` in height and `round` in yaw.
    /// </summary>
    private static Hand Dangle(Hand hand, float up, float round)
    {
        // Only a quarter of the way down, against 0.65 in the idle stance, so the arms are held
        // higher while moving. A height of -0.2 becomes -0.275.
        hand = Sink(hand, 0.25f);
        // The swing is added after the sinking, so it keeps its full size.
        return hand with { Up = hand.Up + up, Yaw = hand.Yaw + round };
    }

    /// <summary>
    /// Adds to the gait's own motion in some places and replaces it in others: the chest's turn and
    /// lean and the hips build on the gait, while the head, the hands and the chest's side lean
    /// come from this style. `intensity` is 1 for walking and 1.6 for chasing. It widens the
    /// mouth's movement as well, from 0.25 to 0.45 when walking and from 0.1 to 0.6 when chasing.
    /// </summary>
    private Stance ApplyPosture(float progress, Stance stance, float intensity) =>
        stance with
        {
            Hips = stance.Hips with { Side = stance.Hips.Side + SideLean * 0.4f },
            Chest = new(stance.Chest.Turn + 9 * Wave(progress + 0.1f), stance.Chest.Lean + 3 * Wave(progress * 2), SideLean + 5 * Wave(progress) * intensity),
            Head = new(Head.Turn + 7 * Wave(progress - 0.12f) * intensity, Head.Lean + 5 * Wave(progress * 2 + 0.2f), Head.Side + 7 * Wave(progress - 0.1f)),
            RightHand = Dangle(Right, 0.03f * Wave(progress + 0.3f) * intensity, 7 * Wave(progress)),
            LeftHand = Dangle(Left, 0.035f * Wave(progress * 2 + 0.4f) * intensity, 10 * Wave(progress - 0.1f)),
            Fingers = 0.45f,
            Mouth = 0.35f + 0.25f * Wave(progress) * MathF.Min(1, intensity - 0.6f),
        };

    /// <summary>The dragged foot stays low, turned out, toes along the ground.</summary>
    private Stance DragFoot(float progress, Stance stance)
    {
        // The foot as the gait placed it; `ApplyPosture` does not touch the feet. The heel term
        // below uses this height, not the lowered one.
        var foot = stance.LeftFoot;
        // With a drag of 0.8 the foot turns out by 19 degrees and keeps 36% of its lift, so 0.05
        // becomes 0.018. The extra heel angle grows with the height and is complete at 0.025, so
        // it does not snap on when the foot leaves the ground. With a drag of 0 only a negative
        // heel angle changes, to 0.
        return stance with
        {
            LeftFoot = foot with
            {
                Turn = foot.Turn - 24 * Drag,
                Up = foot.Up * (1 - 0.8f * Drag),
                Heel = MathF.Max(foot.Heel, 0) * (1 - 0.3f * Drag) + 14 * Drag * MathF.Min(1, foot.Up * 40),
            },
            HipOffset = stance.HipOffset + new Vector3(0.025f * Drag, -0.02f * Drag * Wave(progress + 0.2f), 0),
        };
    }
}
