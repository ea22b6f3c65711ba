namespace GreyBastion.Engine;

/// <summary>
/// An animation clip: joint rotations and root motion over time. Immutable and shared; its frames are built on first use.
/// </summary>
public sealed class Clip(string name, float length, Func<ClipFrames> make) : Motion
{
    private readonly Lazy<ClipFrames> frames = new(make);

    /// <summary>The clip's name.</summary>
    public string Name => name;

    /// <summary>Its length in seconds.</summary>
    public float Length => length;

    /// <summary>Whether it loops; otherwise its last pose holds.</summary>
    public bool Loops { get; init; }

    /// <summary>Its events, sorted by time.</summary>
    public ClipEvent[] Events
    {
        get;
        init => field = [.. value.OrderBy(static e => e.At)];
    } = [];

    /// <summary>The hands that lie on the body while it plays.</summary>
    public HandRest[] Rests { get; init; } = [];

    /// <summary>Its frames, built on first use.</summary>
    public ClipFrames Frames => frames.Value;

    /// <summary>Its root motion speed, in metres a second.</summary>
    public float Speed => Frames.RootMotionAt(1).Translation.Length() / length;

    /// <summary>The same motion with another name and other events.</summary>
    public Clip With(string otherName, ClipEvent[] events, bool? loops = null) =>
        new(otherName, length, () => Frames)
        {
            Loops = loops ?? Loops,
            Events = events,
            Rests = Rests,
        };

    /// <summary>The same motion with hands that lie on the body.</summary>
    public Clip Resting(params HandRest[] rests) =>
        new(name, length, () => Frames)
        {
            Loops = Loops,
            Events = Events,
            Rests = rests,
        };

    /// <inheritdoc/>
    public override IEnumerable<Clip> Clips => [this];

    internal override void Mix(AnimatorParameters parameters, float weight, ref ClipMix mix) => mix.Add(this, weight);
}
