namespace GreyBastion.Art;

/// <summary>Smoothstep ramps between 0 and 1.</summary>
internal static class SmoothStep
{
    /// <summary>Rises smoothly from 0 to 1 between two times.</summary>
    public static float Up(float t, float from, float to)
    {
        t = Math.Clamp((t - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }

    /// <summary>Falls smoothly from 1 to 0 between two times.</summary>
    public static float Down(float t, float from, float to) => 1 - Up(t, from, to);
}
