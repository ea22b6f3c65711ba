namespace GreyBastion.Art;

/// <summary>Wood, stone, glass and ice that break, fire that eats, and current that jumps.</summary>
internal static class Wreckage
{
    /// <summary>Wood that breaks: the crack of the boards, then the pieces.</summary>
    public static Signal Splinter(int n) =>
        Wood(150 + 17 * n, 0.04f, n).Gain(1.3f)
            .Add(Signal.Noise(0.08f, n).Band(1900, 0.7f).Fade(0, 0.012f), 0, 2)
            .Add(Signal.Scatter(0.32f, 34, n, static chance => Signal.Noise(0.02f, chance.Next()).Band(900 + chance.Next(2400), 1.2f).Fade(0, 0.005f)), 0.008f, 1.7f)
            .Add(Signal.Scatter(0.65f, 24, n + 1, static chance => Wood(280 + chance.Next(500), 0.016f, chance.Next())), 0.1f, 0.6f);

    /// <summary>A board that is knocked.</summary>
    public static Signal Wood(float pitch, float decay, int n) => Signal.Struck(decay * 6, pitch, decay, n, 1, 1.72f, 2.5f, 3.6f, 5.2f);

    /// <summary>Stones that fall and scatter.</summary>
    public static Signal Rubble(float seconds, int pieces, int n) => Signal.Scatter(seconds, pieces, n, static chance =>
        Signal.Struck(0.04f, 500 + chance.Next(1500), 0.006f, chance.Next(), 1, 1.8f, 3.1f).Add(Signal.Noise(0.02f, chance.Next()).Band(2200, 0.8f).Fade(0, 0.004f)), 1.4f);

    /// <summary>A blade or a bullet that meets the wall.</summary>
    public static Signal Stone(int n) =>
        Signal.Noise(0.06f, n).Band(2600, 0.7f).Fade(0, 0.008f).Gain(2).Add(Signal.Struck(0.08f, 700 + 60 * n, 0.012f, n, 1, 1.8f, 3.1f), 0, 0.8f).Add(Rubble(0.3f, 9, n), 0.03f, 0.5f);

    /// <summary>Ice or glass that shatters.</summary>
    public static Signal Shatter(int n) =>
        Signal.Noise(0.1f, n).High(2600).Low(10_000).Fade(0, 0.016f).Gain(2).Add(Signal.Thump(420, 190, 0.02f), 0, 0.7f)
            .Add(Signal.Scatter(0.5f, 30, n, static chance => Signal.Struck(0.22f, 1900 + chance.Next(4600), 0.03f, chance.Next(), 1, 1.53f, 2.2f)), 0, 0.32f);

    /// <summary>A flame that takes, and burns for a while.</summary>
    public static Signal Fire(float seconds, int n) =>
        Signal.Noise(seconds, n).Band(t => 420 + 1500 * MathF.Exp(-t * 6), 0.6f).Rough(11, 0.7f, n).Swell(0.05f, seconds * 0.4f)
            .Add(Signal.Noise(seconds, n + 1).Low(220).Rough(7, 0.6f, n).Swell(0.05f, seconds * 0.4f), 0, 0.8f)
            .Add(Signal.Scatter(seconds, (int)(seconds * 22), n, static chance => Signal.Noise(0.012f, chance.Next()).Band(2000 + chance.Next(3500), 1.5f).Fade(0, 0.0025f), 1), 0, 1.1f);

    /// <summary>Current that jumps: a crackle over a hum.</summary>
    public static Signal Spark(float seconds, int n) =>
        Signal.Tone(seconds, static _ => 100, 0.2f, 0.7f, 0.3f, 0.8f, 0.5f, 0.7f, 0.3f, 0.6f).Drive(3).Rough(45, 0.9f, n).Fade(0.002f, seconds * 0.35f).Gain(0.5f)
            .Add(Signal.Scatter(seconds, (int)(seconds * 55), n, static chance => Signal.Noise(0.016f, chance.Next()).High(1800 + chance.Next(2000)).Fade(0, 0.003f), 1.5f).Low(8000), 0, 2.4f);

    /// <summary>A beam of light that burns its way.</summary>
    public static Signal Beam(int n) =>
        Signal.Tone(0.35f, t => (420 + 60 * n) + 3200 * MathF.Exp(-t * 22), 1, 0.5f, 0.4f, 0.2f).Fade(0.001f, 0.07f).Drive(2).Add(Signal.Noise(0.2f, n).High(2500).Fade(0, 0.03f), 0, 0.5f).Add(Signal.Thump(300, 90, 0.03f), 0, 0.5f);
}
