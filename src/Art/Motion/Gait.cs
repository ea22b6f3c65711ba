namespace GreyBastion.Art;

/// <summary>
/// A way of going, from a shamble to a sprint, as numbers. A foot on the ground stays where it is while the body passes over it,
/// so nothing slides and the clip's travel is exact.
/// </summary>
public sealed record Gait
{
    /// <summary>The part of its way on the ground by which a foot stays behind the hips.</summary>
    private const float Behind = 0.12f;

    /// <summary>The most metres that a runner passes over one foot.</summary>
    private const float LongestPush = 0.95f;

    /// <summary>Metres a second.</summary>
    public required float Speed { get; init; }

    /// <summary>Seconds for a step of each foot.</summary>
    public required float Round { get; init; }

    /// <summary>Where the body goes, seen from where it looks.</summary>
    public float Direction { get; init; }

    /// <summary>The part of the round that a foot is on the ground: above a half somebody walks, below it somebody runs, and is off it again before his legs would split.</summary>
    public float Ground { get => field < 0.5f ? MathF.Min(field, LongestPush / (Speed * Round)) : field; init; } = 0.33f;

    /// <summary>How high a foot swings through, and how far its heel kicks up behind.</summary>
    public float Lift { get; init; } = 0.14f;

    /// <inheritdoc cref="Lift"/>
    public float Kick { get; init; } = 75;

    /// <summary>How far the feet are apart.</summary>
    public float Width { get; init; } = 0.07f;

    /// <summary>How far the hips hang below their rest, how much they bob, and how much they sway over the standing foot.</summary>
    public float Crouch { get; init; } = 0.06f;

    /// <inheritdoc cref="Crouch"/>
    public float Bob { get; init; } = 0.035f;

    /// <inheritdoc cref="Crouch"/>
    public float Sway { get; init; } = 0.012f;

    /// <summary>How far the trunk leans into the way.</summary>
    public float Lean { get; init; } = 12;

    /// <summary>How far hips and shoulders turn against each other.</summary>
    public float Twist { get; init; } = 12;

    /// <summary>How far the hands swing, from 0 to 1 and more.</summary>
    public float Arms { get; init; } = 1;

    /// <summary>How far the arms hang: 1 swings them like pendulums, 0 carries the fists at an elbow's right angle.</summary>
    public float Hang { get; init; }

    /// <summary>What the body carries, or how it holds itself: a change to each moment of the round.</summary>
    public Func<float, Stance, Stance>? Carry { get; init; }

    /// <summary>What each hand holds.</summary>
    public Held Right { get; init; }

    /// <inheritdoc cref="Right"/>
    public Held Left { get; init; }

    /// <summary>What touches the ground.</summary>
    public Soles Soles { get; init; }

    /// <summary>What it calls in a round: each foot as it lands.</summary>
    public ClipEvent[] Steps => Soles == Soles.DeadLeg
        ? [new(0.02f, "_FootStepRightSound", Sound), new(0.18f, "_FootStepLeftSound", Sound + 1), new(0.52f, "_FootStepLeftSound", Sound)]
        : [new(0.02f, "_FootStepRightSound", Sound), new(0.52f, "_FootStepLeftSound", Sound)];

    /// <summary>How its steps sound: 0 to 2 walked, run or sprinted, 3 to 5 the same with a weapon in hand; 6 a bare foot, 7 one that is dragged, 8 a giant's, 9 one of steel.</summary>
    private int Sound => Soles switch
    {
        Soles.Boots => (Speed < 2.5f ? 0 : Speed < 5.5f ? 1 : 2) + (Right == Held.Nothing ? 0 : 3),
        Soles.Skin or Soles.DeadLeg => 6,
        Soles.Giant => 8,
        _ => 9,
    };

    /// <summary>The clip of one round, beginning with the right foot's step.</summary>
    public Clip Clip(string name) => Baking.Clip(name, Round, true, Steps, Right, Left, () => time =>
    {
        var way = Angles.Direction(Direction) * (Speed * time);
        return At(time / Round).Moved(way.Z, way.X);
    });

    /// <summary>The stance at a part of the round, on the spot.</summary>
    public Stance At(float part)
    {
        var isBack = MathF.Abs(Direction) > 100;
        // Hips turn into the way as far as they can; who goes backward turns the other way round.
        var hips = isBack ? Angles.Wrap(Direction - 180) * 0.45f : Direction * 0.55f;
        var (sin, cos) = MathF.SinCos(MathF.Tau * part);
        // A runner is lowest over his standing foot, a walker highest.
        var beat = MathF.Cos(MathF.Tau * 2 * (part - Ground / 2)) * (Ground < 0.5f ? 1 : -1);
        var lean = Angles.Direction(Direction) * Lean;
        var turn = Twist * cos * (isBack ? -1 : 1) * MathF.Cos(hips * MathF.PI / 180);
        var swing = Arms * cos * (isBack ? -0.6f : 1);
        var stance = Stance.Standing with
        {
            Weight = new(Sway * MathF.Sin(MathF.Tau * (part + 0.25f - Ground / 2)), -Crouch - Bob * beat, 0),
            Hips = new(hips - turn * 0.6f, lean.Z * 0.5f, lean.X * 0.4f + 2.5f * MathF.Sin(MathF.Tau * (part + 0.25f - Ground / 2))),
            Chest = new(hips * 0.15f + turn, lean.Z, lean.X * 0.6f),
            Head = new(0, lean.Z * 0.25f),
            RightFoot = Step(part, Width, hips),
            LeftFoot = Step(part + 0.5f, -Width, hips),
            RightHand = Swing(-swing),
            LeftHand = Swing(swing).Mirrored,
            Fingers = 0.6f,
        };
        return Carry?.Invoke(part, stance) ?? stance;
    }

    /// <summary>The right hand, from -1 behind to 1 ahead.</summary>
    private Hand Swing(float ahead)
    {
        var up = MathF.Max(0, ahead);
        var (sin, cos) = MathF.SinCos(0.05f + 0.5f * ahead);
        var fist = Hand.At(0.27f - 0.12f * up, -0.33f + 0.13f * ahead + 0.07f * up * up, 0.1f + 0.25f * ahead, 8, 15);
        var loose = Hand.At(0.25f, -0.51f * cos + 0.04f * up, 0.51f * sin + 0.02f, 0, 10);
        return fist with { Round = fist.Round + (loose.Round - fist.Round) * Hang, Up = fist.Up + (loose.Up - fist.Up) * Hang, Out = fist.Out + (loose.Out - fist.Out) * Hang };
    }

    private Foot Step(float part, float x, float turn)
    {
        part -= MathF.Floor(part);
        var way = Angles.Direction(Direction);
        var onGround = Speed * Round * Ground;
        var (along, up, heel) = (0f, 0f, 0f);
        if (part < Ground)
        {
            var t = part / Ground;
            along = onGround * (0.5f - t);
            heel = -14 * Arc.Down(t, 0, 0.16f) + 48 * Arc.Up(t, 0.5f, 1);
        }
        else
        {
            var t = (part - Ground) / (1 - Ground);
            // The foot leaves and lands with the speed of the ground, and hurries in between.
            var pull = -Speed * Round * (1 - Ground) * 0.55f;
            var (t2, t3) = (t * t, t * t * t);
            along = -onGround / 2 * (2 * t3 - 3 * t2 + 1) + onGround / 2 * (3 * t2 - 2 * t3) + pull * (t3 - 2 * t2 + t) + pull * (t3 - t2);
            up = Lift * MathF.Sin(MathF.PI * MathF.Pow(t, 0.8f));
            heel = 48 * Arc.Down(t, 0.1f, 0.6f) + (Kick - 30) * MathF.Sin(MathF.PI * Math.Clamp(t / 0.7f, 0, 1)) - 14 * Arc.Up(t, 0.65f, 1);
        }
        var forward = MathF.Cos((Direction - turn) * MathF.PI / 180);
        // A leg reaches farther on the side of its raised heel.
        along -= onGround * Behind * forward;
        // Each foot keeps to its own track beside the way, so that the legs pass each other also when they go sideways.
        var place = way * along + Angles.Direction(Direction + (forward >= 0 ? 90 : -90)) * x;
        return new(place.X, place.Z, turn + MathF.Sign(x) * 6, up, forward >= 0 ? heel : MathF.Abs(heel) * 0.6f);
    }
}
