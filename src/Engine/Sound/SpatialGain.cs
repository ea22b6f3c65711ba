namespace GreyBastion.Engine;

/// <summary>A source's left and right gain at the listener, and its brightness after distance filtering.</summary>
internal readonly record struct SpatialGain(float Left, float Right, float Brightness)
{
    public float Loudness => Left + Right;
}
