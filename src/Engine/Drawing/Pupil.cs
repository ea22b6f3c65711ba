namespace GreyBastion.Engine;

/// <summary>How an eye gets used to light: dark corners can be read after a moment, and bright ones don't dazzle for long.</summary>
internal struct Pupil
{
    private const float Usual = 0.8f, Least = 0.85f, Most = 2.1f, Seconds = 0.8f;

    private double last;
    private float open;

    /// <summary>How much light it lets in at a moment, when so much is there.</summary>
    public float Open(float brightness, double now)
    {
        var wanted = Math.Clamp(MathF.Pow(Usual / MathF.Max(0.01f, brightness), 0.5f), Least, Most);
        open = open == 0 ? wanted : open + (wanted - open) * (1 - MathF.Exp(-(float)Math.Clamp(now - last, 0, 1) / Seconds));
        last = now;
        return open;
    }
}
