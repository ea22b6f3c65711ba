namespace GreyBastion.Art;

/// <summary>Synthesises melee weapons. Weight goes from 0 (a knife) to 1 (a sledgehammer).</summary>
internal static class MeleeSynth
{
    /// <summary>A swing: a low whoosh and the hiss of the edge, loudest as the weapon passes.</summary>
    public static AudioBuffer Swing(float weight, int n)
    {
        var length = 0.24f + 0.2f * weight;
        var at = length * (0.36f + 0.02f * (n % 3));
        var (before, after) = (at * 0.55f, (length - at) * 0.5f);
        var top = (2900 - 1900 * weight) * (0.9f + 0.06f * (n % 4));
        float Near(float t) => MathF.Exp(-MathF.Pow((t - at) / (t < at ? before : after), 2));
        return AudioBuffer
            .Noise(length, n)
            .BandPass(t => top * (0.3f + 0.7f * Near(t)), 1.5f)
            .Pass(at, before, after)
            .Add(AudioBuffer.Noise(length, n + 40).HighPass(4200 - 1200 * weight).Pass(at + 0.01f, before * 0.6f, after * 0.5f), 0, 0.22f - 0.14f * weight)
            .Add(AudioBuffer.Noise(length, n + 80).BandPass(t => 160 + 260 * Near(t), 1.2f).Pass(at, before, after), 0, 0.8f + 0.9f * weight)
            .LowPass(5000);
    }

    /// <summary>A punch or kick through the air, with the rustle of a sleeve.</summary>
    public static AudioBuffer Fist(int n) =>
        AudioBuffer
            .Noise(0.2f, n)
            .BandPass(t => 500 + 900 * MathF.Exp(-MathF.Pow((t - 0.07f) / 0.04f, 2)), 1)
            .Pass(0.07f, 0.035f, 0.05f)
            .Add(AudioBuffer.Noise(0.16f, n + 5).BandPass(1500, 0.8f).Flutter(70, 0.9f, n).Pass(0.06f, 0.03f, 0.06f), 0, 0.5f);

    /// <summary>Steel on steel: impact, scrape and ring.</summary>
    public static AudioBuffer Clash(float weight, int n) =>
        AudioBuffer
            .Steel(430 - 170 * weight + 23 * n, 0.13f + 0.04f * weight, n, 3400 - 900 * weight)
            .Add(AudioBuffer.Noise(0.05f, n).HighPass(1800).Fade(0, 0.007f), 0, 2.2f)
            .Add(AudioBuffer.Noise(0.16f, n + 3).BandPass(t => 5200 - 9000 * t, 2).Flutter(160, 0.8f, n).Fade(0.004f, 0.04f), 0.008f, 1.3f)
            .LowPass(7500)
            .Add(AudioBuffer.Thump(210 - 50 * weight, 92 - 16 * weight, 0.04f + 0.02f * weight), 0, 1.3f + weight)
            .Reverb(0.5f, 0.25f);

    /// <summary>A blade cutting into a body: the weight behind it, the chop, a short slice of steel, and the room.</summary>
    public static AudioBuffer Cut(float weight, int n) =>
        AudioBuffer
            .Noise(0.1f, n)
            .BandPass(t => 3400 - 900 * weight - 24_000 * t, 1.1f)
            .Fade(0.002f, 0.024f)
            .Gain(1.2f)
            .Add(AudioBuffer.Steel(560 - 200 * weight + 29 * n, 0.05f, n, 2400), 0, 0.3f)
            .Add(FleshSynth.Hit(0.35f + 0.6f * weight, n + 9), 0.006f, 0.9f + 0.3f * weight)
            .Add(weight > 0.5f ? FleshSynth.Bone(n) : new(0), 0.02f, 0.5f)
            .LowPass(5200)
            .Add(AudioBuffer.Thump(185 - 35 * weight, 84 - 18 * weight + 2 * (n % 4), 0.042f + 0.03f * weight), 0, 0.7f + 0.25f * weight)
            .Reverb(0.45f, 0.3f);

    /// <summary>A blade being drawn.</summary>
    public static AudioBuffer Draw(int n) =>
        AudioBuffer
            .Noise(0.3f, n)
            .BandPass(t => 2600 + 9000 * t, 3)
            .Flutter(220, 0.5f, n)
            .Swell(0.05f, 0.1f)
            .Add(AudioBuffer.Steel(900, 0.09f, n, 5200), 0.2f, 0.6f);
}
