namespace GreyBastion.Engine;

/// <summary>
/// How much is left of something that stands before the camera. Its renderers are pressed down to one height, where they get a plain top.
/// </summary>
public sealed class Cutaway
{
    /// <summary>The top of what is whole.</summary>
    public const float Whole = 1000;

    /// <summary>The top of what is gone entirely.</summary>
    public const float Gone = -1000;

    /// <summary>How high it still reaches, in the world.</summary>
    public float Top { get; set; } = Whole;

    internal bool IsWhole => Top >= Whole;
}
