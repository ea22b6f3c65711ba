namespace GreyBastion.Engine;

/// <summary>
/// One piece of motion: how a body's joints turn and how far it travels over a time. Shared by everybody and never changed.
/// Its frames are made when somebody first plays it.
/// </summary>
public sealed class Clip(string name, float length, Func<ClipFrames> make) : Motion
{
    private readonly Lazy<ClipFrames> frames = new(make);

    /// <summary>Its name, by which its length can be asked.</summary>
    public string Name => name;

    /// <summary>Its length in seconds.</summary>
    public float Length => length;

    /// <summary>Whether it begins anew at its end; otherwise its last pose holds.</summary>
    public bool Loops { get; init; }

    /// <summary>What it calls, in the order of time.</summary>
    public ClipEvent[] Events { get; init => field = [.. value.OrderBy(static e => e.At)]; } = [];

    /// <summary>Its poses; the first call makes them.</summary>
    public ClipFrames Frames => frames.Value;

    /// <summary>Metres a second that it carries a body.</summary>
    public float Pace => Frames.TravelAt(1).Way.Length() / length;

    /// <summary>The same motion under another name, calling something else.</summary>
    public Clip With(string otherName, ClipEvent[] events, bool? loops = null) => new(otherName, length, () => Frames) { Loops = loops ?? Loops, Events = events };

    /// <inheritdoc/>
    public override IEnumerable<Clip> Clips => [this];

    internal override void Mix(Parameters parameters, float weight, ref ClipMix mix) => mix.Add(this, weight);
}
