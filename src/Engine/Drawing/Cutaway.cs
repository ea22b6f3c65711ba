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

    /// <summary>How high it still reaches, in the world.</summary>
    public float Top { get; set; } = Whole;

    /// <summary>How much of it is seen: below 1 it is see-through, but keeps its shadow.</summary>
    public float Opacity { get; set; } = 1;

    internal bool IsWhole => Top >= Whole;

    internal bool IsSeeThrough => Opacity < 1;
}
