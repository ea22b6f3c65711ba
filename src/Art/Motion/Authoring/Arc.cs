namespace GreyBastion.Art;

/// <summary>Soft steps between 0 and 1.</summary>
internal static class Arc
{
    /// <summary>0 before a moment, 1 after another, soft between them.</summary>
    public static float Up(float t, float from, float to)
    {
        t = Math.Clamp((t - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }

    /// <summary>1 before a moment, 0 after another, soft between them.</summary>
    public static float Down(float t, float from, float to) => 1 - Up(t, from, to);
}
