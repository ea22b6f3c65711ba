namespace GreyBastion.Engine;

/// <summary>How much is seen of something that stands before the camera. All renderers, lamps and effects that belong to it share one.</summary>
public sealed class Cutaway
{
    /// <summary>How much of it is seen. See-through things keep their shadow until nothing is left of them.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Whether it is so near to the camera that its nearest parts fade: it would come and go at once with a step of the camera.</summary>
    public bool IsNear { get; set; }

    /// <summary>Whether nothing is left of it, not even its shadow.</summary>
    public bool IsGone => Opacity <= 0;

    internal bool IsWhole => Opacity >= 1;
}
