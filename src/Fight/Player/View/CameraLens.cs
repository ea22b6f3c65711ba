namespace GreyBastion.Fight;

/// <summary>The lens of the player's camera: the nearer it is to him, the wider it sees, so that his size changes less.</summary>
/// <param name="Aspect">The picture's width by its height.</param>
internal readonly record struct CameraLens(float Aspect)
{
    /// <summary>How much of the height around him it shows from 1 m away, and from where on it gets no wider.</summary>
    private const float Slope = 1.06f,
        Widest = 2.5f;

    /// <summary>Which part of a change each tick makes.</summary>
    private const float Widening = 0.25f,
        Narrowing = 0.005f;

    /// <summary>
    /// The next tick's height in degrees. It widens at once, so that he stays in the picture, but narrows slowly: a view that swings in and out
    /// makes people sick.
    /// </summary>
    public static float Follow(float height, float distance)
    {
        var change = HeightAt(distance) - height;
        return height + change * (change > 0 ? Widening : Narrowing);
    }

    /// <summary>Degrees from the top of the picture to its bottom.</summary>
    public static float HeightAt(float distance) => 2 * Degrees(SlopeAt(distance));

    /// <summary>Degrees from the middle of the picture to its side.</summary>
    public float HalfWidthAt(float distance) => Degrees(SlopeAt(distance) * Aspect);

    private static float SlopeAt(float distance) => Slope / MathF.Sqrt(MathF.Max(distance, Widest));

    private static float Degrees(float slope) => MathF.Atan(slope) * 180 / MathF.PI;
}
