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

    /// <summary>Seconds by which hips and feet are ahead of the hands; the chest lies between them.</summary>
    public float HipsLead { get; init; } = 0.02f;

    /// <summary>A change to each moment, such as a breath; it gets the time and the stance.</summary>
    public Func<float, Stance, Stance>? Also { get; init; }

    /// <summary>The finished clip.</summary>
    public static implicit operator Clip(Choreography written) => written.ToClip();

    private Clip ToClip() => Baking.Clip(name, length, Loops, Events, Right, Left, () =>
    {
        var curve = new Curve(Keys, Loops ? length : null);
        return time =>
        {
            var stance = curve.At(time);
            if (HipsLead != 0)
                Lead(ref stance, curve.At(Ahead(time, HipsLead)), curve.At(Ahead(time, HipsLead / 2)));
            return Also?.Invoke(time, stance) ?? stance;
        };
    });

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
