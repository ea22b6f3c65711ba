namespace GreyBastion.Art;

/// <summary>A clip written as timed key stances. The keys are interpolated smoothly, and the joints are solved when the clip is first played.</summary>
/// <param name="name">The clip's name.</param>
/// <param name="length">Its length in seconds.</param>
public sealed class KeyframedClip(string name, float length)
{
    /// <summary>The key stances with their times in seconds.</summary>
    public required IReadOnlyList<(float At, Stance Stance)> Keys { get; init; }

    /// <summary>Whether the clip loops.</summary>
    public bool Loops { get; init; }

    /// <summary>The clip's animation events.</summary>
    public ClipEvent[] Events { get; init; } = [];

    /// <summary>What each hand holds.</summary>
    public HeldItem Right { get; init; } = HeldItem.Blade;

    /// <inheritdoc cref="Right"/>
    public HeldItem Left { get; init; }

    /// <summary>The length of the blade, which is kept above the floor.</summary>
    public float Blade { get; init; } = 0.8f;

    /// <summary>Seconds by which hips and feet lead the hands; the chest leads by half of that.</summary>
    public float HipsLead { get; init; } = 0.02f;

    /// <summary>Whether the motion is robotic: fast moves between keys, each ending in a short vibration.</summary>
    public bool IsRobotic { get; init; }

    /// <summary>A time range in which a gait drives the legs, at the speed of the keys' root motion.</summary>
    public LegCycle? LegCycle { get; init; }

    /// <summary>Modifies the stance at each time, for example to add breathing.</summary>
    public Func<float, Stance, Stance>? Modifier { get; init; }

    /// <summary>A copy of the clip with walking legs.</summary>
    public Clip Walking(string otherName, float speed) =>
        new KeyframedClip(otherName, length)
        {
            Keys = [.. Keys.Select(key => (key.At, key.Stance.Moved(speed * key.At)))],
            Loops = Loops,
            Events = [.. Events, .. new LegCycle(0, length, Art.Locomotion.Walk).Steps(length)],
            Right = Right,
            Left = Left,
            Blade = Blade,
            HipsLead = HipsLead,
            LegCycle = new(0, length, Art.Locomotion.Walk),
            Modifier = Modifier,
        };

    /// <summary>Converts the keys to a clip.</summary>
    public static implicit operator Clip(KeyframedClip keyframed) => keyframed.ToClip();

    private Clip ToClip() =>
        ClipBaker.Bake(
            name,
            length,
            Loops,
            Events,
            Right,
            Left,
            () =>
            {
                var curve = new StanceCurve(Keys, Loops ? length : null);
                return time =>
                {
                    if (IsRobotic)
                        time = RoboticTime(time);
                    var stance = curve.At(time);
                    if (HipsLead != 0)
                        ApplyLead(ref stance, curve.At(ShiftTime(time, HipsLead)), curve.At(ShiftTime(time, HipsLead / 2)));
                    if (LegCycle is { } legs)
                        stance = BlendGait(time, stance, legs, curve.At(legs.From).Travel.Y, curve.At(legs.To).Travel.Y);
                    return Modifier?.Invoke(time, stance) ?? stance;
                };
            },
            Blade
        );

    private static Stance BlendGait(float time, in Stance keyed, in LegCycle legs, float from, float to)
    {
        const float BlendTime = 0.12f;
        var weight = SmoothStep.Up(time, legs.From - BlendTime, legs.From) * SmoothStep.Down(time, legs.To, legs.To + BlendTime);
        if (weight <= 0)
            return keyed;
        var speed = (to - from) / (legs.To - legs.From);
        // The steps follow the distance, so that feet stay planted when the clip speeds up or slows down.
        var seconds = speed > 0.1f ? (keyed.Travel.Y - from) / speed : time - legs.From;
        var walking = (legs.Gait with { Speed = speed }).At(seconds / legs.Gait.CycleTime).Moved(keyed.Travel.Y);
        if (!legs.SwingsArms)
            walking = keyed with { HipOffset = walking.HipOffset, Hips = walking.Hips, RightFoot = walking.RightFoot, LeftFoot = walking.LeftFoot };
        var stance = Stance.Lerp(keyed, walking, weight);
        stance.RightFoot = LiftOver(stance.RightFoot, keyed.RightFoot, walking.RightFoot, weight);
        stance.LeftFoot = LiftOver(stance.LeftFoot, keyed.LeftFoot, walking.LeftFoot, weight);
        return stance;
    }

    /// <summary>Lifts a foot on its way from one place to another, so that it doesn't slide there.</summary>
    private static Foot LiftOver(in Foot foot, in Foot from, in Foot to, float part)
    {
        var distance = new Vector2(to.X - from.X, to.Z - from.Z).Length();
        return foot with { Up = foot.Up + 4 * part * (1 - part) * MathF.Min(0.1f, distance * 0.4f) };
    }

    private float RoboticTime(float time)
    {
        const float MovingFraction = 0.62f;
        var next = 1;
        while (next < Keys.Count - 1 && Keys[next].At <= time)
            next++;
        var (from, to) = (Keys[next - 1].At, Keys[next].At);
        var part = (time - from) / (to - from) / MovingFraction;
        if (part < 1)
            return from + (to - from) * part * part * (3 - 2 * part);
        var since = (part - 1) * MovingFraction * (to - from);
        return to - (to - from) * 0.05f * MathF.Exp(-since * 22) * MathF.Abs(MathF.Sin(since * 55));
    }

    private float ShiftTime(float time, float by) => Loops ? (time + by + length) % length : Math.Clamp(time + by, 0, length);

    private static void ApplyLead(ref Stance stance, in Stance hips, in Stance chest)
    {
        stance.HipOffset = hips.HipOffset;
        stance.Hips = hips.Hips;
        stance.RightFoot = hips.RightFoot;
        stance.LeftFoot = hips.LeftFoot;
        stance.Travel = hips.Travel;
        stance.Pitch = hips.Pitch;
        stance.Roll = hips.Roll;
        stance.Chest = chest.Chest;
    }
}
