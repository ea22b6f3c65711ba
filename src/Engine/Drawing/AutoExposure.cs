namespace GreyBastion.Engine;

/// <summary>Eye adaptation: raises the exposure in the dark and lowers it in bright light.</summary>
internal struct AutoExposure
{
    private const float TargetLuminance = 0.8f,
        MinExposure = 0.85f,
        MaxExposure = 2.1f,
        AdaptationTime = 0.8f;

    private double lastTime;
    private float exposure;

    /// <summary>Adapts to the scene's brightness and returns the exposure.</summary>
    public float Adapt(float brightness, double now)
    {
        var wanted = Math.Clamp(MathF.Pow(TargetLuminance / MathF.Max(0.01f, brightness), 0.5f), MinExposure, MaxExposure);
        exposure =
            exposure == 0
                ? wanted
                : exposure + (wanted - exposure) * (1 - MathF.Exp(-(float)Math.Clamp(now - lastTime, 0, 1) / AdaptationTime));
        lastTime = now;
        return exposure;
    }
}
