namespace GreyBastion.Art;

/// <summary>
/// The parameters of a walk or run cycle. A planted foot stays fixed while the body passes over it, so feet never slide and root motion is exact.
/// </summary>
public sealed record Gait
{
    /// <summary>The fraction of its ground distance by which a foot trails the hips.</summary>
    private const float TrailFraction = 0.12f;

    /// <summary>The longest distance in metres that a runner covers on one foot.</summary>
    private const float MaxContactDistance = 0.95f;

    /// <summary>Metres a second.</summary>
    public required float Speed { get; init; }

    /// <summary>Seconds for one cycle of two steps.</summary>
    public required float CycleTime { get; init; }

    /// <summary>The direction of travel relative to the facing, in degrees.</summary>
    public float Direction { get; init; }

    /// <summary>
    /// The fraction of the cycle in which a foot is planted: above a half walks, below it runs. A run's value is capped so the legs do not overstretch.
    /// </summary>
    public float ContactFraction
    {
        get => field < 0.5f ? MathF.Min(field, MaxContactDistance / (Speed * CycleTime)) : field;
        init;
    } = 0.33f;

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

    /// <summary>How far the torso leans in the direction of travel.</summary>
    public float Lean { get; init; } = 12;

    /// <summary>How far hips and shoulders turn against each other.</summary>
    public float Twist { get; init; } = 12;

    /// <summary>How far the hands swing, from 0 to 1 and more.</summary>
    public float Arms { get; init; } = 1;

    /// <summary>How far the arms hang: 1 swings them like pendulums, 0 carries the fists at an elbow's right angle.</summary>
    public float Hang { get; init; }

    /// <summary>Modifies the stance at each phase, for posture or a carried weapon.</summary>
    public Func<float, Stance, Stance>? Modifier { get; init; }

    /// <summary>What each hand holds.</summary>
    public HeldItem Right { get; init; }

    /// <inheritdoc cref="Right"/>
    public HeldItem Left { get; init; }

    /// <summary>The kind of footstep sound.</summary>
    public FootstepKind Footsteps { get; init; }

    /// <summary>The footstep events of one cycle.</summary>
    public ClipEvent[] Steps =>
        Footsteps == FootstepKind.Limp
            ?
            [
                new(0.02f, AnimationEvent.RightFootstep, Sound),
                new(0.18f, AnimationEvent.LeftFootstep, Sound + 1),
                new(0.52f, AnimationEvent.LeftFootstep, Sound),
            ]
            : [new(0.02f, AnimationEvent.RightFootstep, Sound), new(0.52f, AnimationEvent.LeftFootstep, Sound)];

    /// <summary>The footstep sound: 0 to 2 walk, run or sprint, 3 to 5 the same when armed; 6 bare foot, 7 dragged foot, 8 giant, 9 steel.</summary>
    private int Sound =>
        Footsteps switch
        {
            FootstepKind.Boots => (
                Speed < 2.5f ? 0
                : Speed < 5.5f ? 1
                : 2
            ) + (Right == HeldItem.Nothing ? 0 : 3),
            FootstepKind.Skin or FootstepKind.Limp => 6,
            FootstepKind.Giant => 8,
            _ => 9,
        };

    /// <summary>The clip of one cycle, starting with the right foot.</summary>
    public Clip Clip(string name) =>
        ClipBaker.Bake(
            name,
            CycleTime,
            true,
            Steps,
            Right,
            Left,
            () =>
                time =>
                {
                    var direction = Angles.Direction(Direction) * (Speed * time);
                    return At(time / CycleTime).Moved(direction.Z, direction.X);
                }
        );

    /// <summary>The stance at a phase of the cycle, without root motion.</summary>
    public Stance At(float phase)
    {
        var isBack = MathF.Abs(Direction) > 100;
        // The hips turn partly into the direction of travel, and away from it when moving backward.
        var hips = isBack ? Angles.Wrap(Direction - 180) * 0.45f : Direction * 0.55f;
        var (sin, cos) = MathF.SinCos(MathF.Tau * phase);
        // A runner is lowest over the planted foot, a walker highest.
        var beat = MathF.Cos(MathF.Tau * 2 * (phase - ContactFraction / 2)) * (ContactFraction < 0.5f ? 1 : -1);
        var lean = Angles.Direction(Direction) * Lean;
        var turn = Twist * cos * (isBack ? -1 : 1) * MathF.Cos(hips * MathF.PI / 180);
        var swing = Arms * cos * (isBack ? -0.6f : 1);
        var stance = Stance.Standing with
        {
            HipOffset = new(Sway * MathF.Sin(MathF.Tau * (phase + 0.25f - ContactFraction / 2)), -Crouch - Bob * beat, 0),
            Hips = new(hips - turn * 0.6f, lean.Z * 0.6f, lean.X * 0.4f + 2.5f * MathF.Sin(MathF.Tau * (phase + 0.25f - ContactFraction / 2))),
            Chest = new(hips * 0.15f + turn, lean.Z, lean.X * 0.6f),
            Head = new(0, lean.Z * 0.25f),
            RightFoot = Step(phase, Width, hips),
            LeftFoot = Step(phase + 0.5f, -Width, hips),
            RightHand = Swing(-swing),
            LeftHand = Swing(swing).Mirrored,
            Fingers = 0.9f - 0.4f * Hang,
        };
        return Modifier?.Invoke(phase, stance) ?? stance;
    }

    /// <summary>The right hand, from -1 behind to 1 ahead.</summary>
    private Hand Swing(float ahead)
    {
        var up = MathF.Max(0, ahead);
        var (sin, cos) = MathF.SinCos(0.05f + 0.5f * ahead);
        var fist = Hand.At(0.27f - 0.13f * up, -0.34f + 0.13f * ahead + 0.1f * up * up, 0.08f + 0.3f * ahead, 10, -30);
        var loose = Hand.At(0.25f, -0.51f * cos + 0.04f * up, 0.51f * sin + 0.02f, 0, 10);
        return fist with
        {
            Yaw = fist.Yaw + (loose.Yaw - fist.Yaw) * Hang,
            Up = fist.Up + (loose.Up - fist.Up) * Hang,
            Out = fist.Out + (loose.Out - fist.Out) * Hang,
        };
    }

    private Foot Step(float phase, float x, float turn)
    {
        phase -= MathF.Floor(phase);
        var direction = Angles.Direction(Direction);
        var onGround = Speed * CycleTime * ContactFraction;
        var (along, up, heel) = (0f, 0f, 0f);
        if (phase < ContactFraction)
        {
            var t = phase / ContactFraction;
            along = onGround * (0.5f - t);
            heel = -14 * SmoothStep.Down(t, 0, 0.16f) + 48 * SmoothStep.Up(t, 0.5f, 1);
        }
        else
        {
            var t = (phase - ContactFraction) / (1 - ContactFraction);
            // The foot leaves and lands at ground speed and moves faster in between.
            var pull = -Speed * CycleTime * (1 - ContactFraction) * 0.55f;
            var (t2, t3) = (t * t, t * t * t);
            along = -onGround / 2 * (2 * t3 - 3 * t2 + 1) + onGround / 2 * (3 * t2 - 2 * t3) + pull * (t3 - 2 * t2 + t) + pull * (t3 - t2);
            up = Lift * MathF.Sin(MathF.PI * MathF.Pow(t, 0.8f));
            heel = 48 * SmoothStep.Down(t, 0.1f, 0.6f) + (Kick - 30) * MathF.Sin(MathF.PI * Math.Clamp(t / 0.7f, 0, 1)) - 14 * SmoothStep.Up(t, 0.65f, 1);
        }
        var forward = MathF.Cos((Direction - turn) * MathF.PI / 180);
        // A leg reaches farther on the side where its heel is raised.
        along -= onGround * TrailFraction * forward;
        // Each foot keeps its own track, so the legs do not cross when strafing.
        var position = direction * along + Angles.Direction(Direction + (forward >= 0 ? 90 : -90)) * x;
        return new(position.X, position.Z, turn + MathF.Sign(x) * 6, up, forward >= 0 ? heel : MathF.Abs(heel) * 0.6f);
    }
}
