namespace GreyBastion.Fight;

/// <summary>The lens of the player's camera: the nearer it is to him, the wider it sees, so that his size changes less.</summary>
/// <param name="Aspect">The picture's width by its height.</param>
internal readonly record struct CameraLens(float Aspect)
{
    /// <summary>How much of the height around him it shows from 1 m away, and from where on it gets no wider.</summary>
    private const float Slope = 1.06f,
        Widest = 1.6f;

    /// <summary>Degrees from the top of the picture to its bottom.</summary>
    public static float HeightAt(float distance) => 2 * Degrees(SlopeAt(distance));

    /// <summary>Degrees from the middle of the picture to its side.</summary>
    public float HalfWidthAt(float distance) => Degrees(SlopeAt(distance) * Aspect);

    private static float SlopeAt(float distance) => Slope / MathF.Sqrt(MathF.Max(distance, Widest));

    private static float Degrees(float slope) => MathF.Atan(slope) * 180 / MathF.PI;
}
