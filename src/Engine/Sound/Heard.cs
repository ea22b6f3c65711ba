namespace GreyBastion.Engine;

/// <summary>What arrives at an ear.</summary>
internal readonly record struct Heard(float Left, float Right, float Clearness)
{
    public float Loudness => Left + Right;
}
