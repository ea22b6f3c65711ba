namespace GreyBastion.Engine;

/// <summary>Easing curves: they map a time from 0 to 1 to a progress from 0 to 1.</summary>
public static class Ease
{
    /// <summary>Constant speed.</summary>
    public static float Linear(float t) => t;

    /// <summary>Decelerates; the usual choice for pages.</summary>
    public static float OutQuad(float t) => t * (2 - t);

    /// <summary>Accelerates.</summary>
    public static float InQuad(float t) => t * t;

    /// <summary>Accelerates, then decelerates.</summary>
    public static float InOutQuad(float t) => t < 0.5f ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t);

    /// <summary>Like InOutQuad, but steeper in the middle.</summary>
    public static float InOutQuart(float t) => t < 0.5f ? 8 * t * t * t * t : 1 - 8 * MathF.Pow(1 - t, 4);

    /// <summary>Like InOutQuart, but steeper still.</summary>
    public static float InOutQuint(float t) => t < 0.5f ? 16 * MathF.Pow(t, 5) : 1 - 16 * MathF.Pow(1 - t, 5);

    /// <summary>Along a quarter of a sine.</summary>
    public static float OutSine(float t) => MathF.Sin(t * MathF.PI / 2);

    /// <summary>Decelerates exponentially.</summary>
    public static float OutExpo(float t) => t >= 1 ? 1 : 1 - MathF.Pow(2, -10 * t);

    /// <summary>Overshoots and settles.</summary>
    public static float OutBack(float t) => 1 + 2.70158f * MathF.Pow(t - 1, 3) + 1.70158f * MathF.Pow(t - 1, 2);

    /// <summary>Swings towards the end value and settles at the start value.</summary>
    public static float Punch(float t) => t is <= 0 or >= 1 ? 0 : MathF.Pow(2, -10 * t) * MathF.Sin(t * 2 * MathF.PI / 0.3f);
}
