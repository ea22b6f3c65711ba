namespace GreyBastion.Art;

/// <summary>
/// Writes a clip down as key stances with their moments. What lies between them is drawn smoothly, and the joints are solved
/// when the clip is first played.
/// </summary>
/// <param name="name">The clip's name.</param>
/// <param name="length">Its length in seconds.</param>
public sealed class Choreography(string name, float length)
{
    /// <summary>The stances with their moments in seconds.</summary>
    public required IReadOnlyList<(float At, Stance Stance)> Keys { get; init; }

    /// <summary>Whether it goes round.</summary>
    public bool Loops { get; init; }

    /// <summary>What it calls.</summary>
    public ClipEvent[] Events { get; init; } = [];

    /// <summary>What each hand holds.</summary>
    public Held Right { get; init; } = Held.Blade;

    /// <inheritdoc cref="Right"/>
    public Held Left { get; init; }

    /// <summary>How long the blade is that must not go through the floor.</summary>
    public float Blade { get; init; } = 0.8f;

    /// <summary>Seconds by which hips and feet are ahead of the hands; the chest lies between them.</summary>
    public float HipsLead { get; init; } = 0.02f;

    /// <summary>Whether it moves like a machine: quickly from stance to stance, with a hard stop that rings for a moment.</summary>
    public bool IsJerky { get; init; }

    /// <summary>A stretch in which the legs walk or run instead of standing as drawn: they keep pace with the way that the keys make.</summary>
    public Legs? Legs { get; init; }

    /// <summary>A change to each moment, such as a breath; it gets the time and the stance.</summary>
    public Func<float, Stance, Stance>? Also { get; init; }

    /// <summary>The same while walking.</summary>
    public Clip Walking(string otherName, float speed) => new Choreography(otherName, length)
    {
        Keys = [.. Keys.Select(key => (key.At, key.Stance.Moved(speed * key.At)))],
        Loops = Loops,
        Events = [.. Events, .. new Legs(0, length, Art.Going.Walk).Steps(length)],
        Right = Right,
        Left = Left,
        Blade = Blade,
        HipsLead = HipsLead,
        Legs = new(0, length, Art.Going.Walk),
        Also = Also,
    };

    /// <summary>The finished clip.</summary>
    public static implicit operator Clip(Choreography written) => written.ToClip();

    private Clip ToClip() => Baking.Clip(name, length, Loops, Events, Right, Left, () =>
    {
        var curve = new Curve(Keys, Loops ? length : null);
        return time =>
        {
            if (IsJerky)
                time = Jerk(time);
            var stance = curve.At(time);
            if (HipsLead != 0)
                Lead(ref stance, curve.At(Ahead(time, HipsLead)), curve.At(Ahead(time, HipsLead / 2)));
            if (Legs is { } legs)
                stance = Going(time, stance, legs, (curve.At(legs.To).Travel.Y - curve.At(legs.From).Travel.Y) / (legs.To - legs.From));
            return Also?.Invoke(time, stance) ?? stance;
        };
    }, Blade);

    private static Stance Going(float time, in Stance drawn, in Legs legs, float speed)
    {
        const float Change = 0.12f;
        var share = Arc.Up(time, legs.From - Change, legs.From) * Arc.Down(time, legs.To, legs.To + Change);
        if (share <= 0)
            return drawn;
        var going = (legs.Gait with { Speed = speed }).At((time - legs.From) / legs.Gait.Round).Moved(drawn.Travel.Y);
        if (!legs.SwingsArms)
            going = drawn with { Weight = going.Weight, Hips = going.Hips, RightFoot = going.RightFoot, LeftFoot = going.LeftFoot };
        return Stance.Mix(drawn, going, share);
    }

    private float Jerk(float time)
    {
        const float Moving = 0.62f;
        var next = 1;
        while (next < Keys.Count - 1 && Keys[next].At <= time)
            next++;
        var (from, to) = (Keys[next - 1].At, Keys[next].At);
        var part = (time - from) / (to - from) / Moving;
        if (part < 1)
            return from + (to - from) * part * part * (3 - 2 * part);
        var since = (part - 1) * Moving * (to - from);
        return to - (to - from) * 0.05f * MathF.Exp(-since * 22) * MathF.Abs(MathF.Sin(since * 55));
    }

    private float Ahead(float time, float by) => Loops ? (time + by + length) % length : Math.Clamp(time + by, 0, length);

    private static void Lead(ref Stance stance, in Stance hips, in Stance chest)
    {
        stance.Weight = hips.Weight;
        stance.Hips = hips.Hips;
        stance.RightFoot = hips.RightFoot;
        stance.LeftFoot = hips.LeftFoot;
        stance.Travel = hips.Travel;
        stance.Pitch = hips.Pitch;
        stance.Roll = hips.Roll;
        stance.Chest = chest.Chest;
    }
}
