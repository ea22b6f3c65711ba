namespace GreyBastion.Engine;

/// <summary>
/// How much is left of something that stands before the camera. Its renderers are pressed down to one height, where they get a plain top,
/// or turn see-through.
/// </summary>
public sealed class Cutaway
{
    /// <summary>The top of what is whole.</summary>
    public const float Whole = 1000;

    /// <summary>The top of what is gone entirely.</summary>
    public const float Gone = -1000;

    /// <summary>The top of what is whole, but fades towards the camera.</summary>
    private const float Fading = 500;

    /// <summary>How high it still reaches, in the world.</summary>
    public float Top { get; set; } = Whole;

    /// <summary>How much of it is seen: below 1 it is see-through, but keeps its shadow.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Whether it is so near to the camera that its nearest parts fade: it would come and go at once with a step of the camera.</summary>
    public bool IsNear { get; set; }

    /// <summary>The top that tells the GPU how to draw it.</summary>
    internal float DrawnTop =>
        IsSeeThrough ? Gone
        : IsNear ? MathF.Min(Top, Fading)
        : Top;

    /// <summary>How much the GPU blends in of it after the room: 0 for nothing, and 2 more for what fades towards the camera.</summary>
    internal float DrawnOpacity =>
        IsNear && IsWhole ? Opacity + 2
        : IsSeeThrough ? Opacity
        : 0;

    internal bool IsWhole => Top >= Whole;

    internal bool IsSeeThrough => Opacity < 1;
}
