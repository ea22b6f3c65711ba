namespace GreyBastion.Art;

/// <summary>Steel, and whatever else is swung. Weight 0 is a knife, 1 a sledgehammer.</summary>
internal static class Swords
{
    /// <summary>It cuts the air: the mass pushes, the edge hisses, both loudest as it goes by.</summary>
    public static Signal Swing(float weight, int n)
    {
        var length = 0.24f + 0.2f * weight;
        var at = length * (0.36f + 0.02f * (n % 3));
        var (before, after) = (at * 0.55f, (length - at) * 0.5f);
        var top = (2900 - 1900 * weight) * (0.9f + 0.06f * (n % 4));
        float Near(float t) => MathF.Exp(-MathF.Pow((t - at) / (t < at ? before : after), 2));
        return Signal.Noise(length, n).Band(t => top * (0.3f + 0.7f * Near(t)), 1.5f).Pass(at, before, after)
            .Add(Signal.Noise(length, n + 40).High(4200 - 1200 * weight).Pass(at + 0.01f, before * 0.6f, after * 0.5f), 0, 0.22f - 0.14f * weight)
            .Add(Signal.Noise(length, n + 80).Band(t => 160 + 260 * Near(t), 1.2f).Pass(at, before, after), 0, 0.5f + 0.9f * weight);
    }

    /// <summary>A fist or a boot, and the sleeve around it.</summary>
    public static Signal Fist(int n) =>
        Signal.Noise(0.2f, n).Band(t => 500 + 900 * MathF.Exp(-MathF.Pow((t - 0.07f) / 0.04f, 2)), 1).Pass(0.07f, 0.035f, 0.05f)
            .Add(Signal.Noise(0.16f, n + 5).Band(1500, 0.8f).Rough(70, 0.9f, n).Pass(0.06f, 0.03f, 0.06f), 0, 0.5f);

    /// <summary>Steel on steel: the knock, the scrape, and what rings on.</summary>
    public static Signal Clash(float weight, int n) =>
        Signal.Steel(430 - 170 * weight + 23 * n, 0.13f + 0.04f * weight, n, 3400 - 900 * weight)
            .Add(Signal.Noise(0.05f, n).High(1800).Fade(0, 0.007f), 0, 2.2f)
            .Add(Signal.Noise(0.16f, n + 3).Band(t => 5200 - 9000 * t, 2).Rough(160, 0.8f, n).Fade(0.004f, 0.04f), 0.008f, 1.3f)
            .Add(Signal.Thump(260 - 80 * weight, 110, 0.03f), 0, 0.8f + weight);

    /// <summary>Steel that bites into a body: the edge, then what it met.</summary>
    public static Signal Cut(float weight, int n) =>
        Signal.Noise(0.09f, n).Band(t => 5600 - 42_000 * t, 1.4f).Fade(0.002f, 0.03f).Gain(2.2f)
            .Add(Signal.Steel(700 - 260 * weight + 31 * n, 0.045f, n, 4200), 0, 0.6f)
            .Add(Flesh.Hit(0.25f + 0.6f * weight, n + 9), 0.012f, 0.9f + 0.3f * weight)
            .Add(weight > 0.5f ? Flesh.Bone(n) : new(0), 0.02f, 0.8f);

    /// <summary>A blade that is drawn.</summary>
    public static Signal Draw(int n) =>
        Signal.Noise(0.3f, n).Band(t => 2600 + 9000 * t, 3).Rough(220, 0.5f, n).Swell(0.05f, 0.1f).Add(Signal.Steel(900, 0.09f, n, 5200), 0.2f, 0.6f);
}
