namespace GreyBastion.Art;

/// <summary>The voice of the interface: an old terminal with good manners.</summary>
internal static class Signs
{
    /// <summary>Notes one after another: clean, short, a little glassy.</summary>
    public static Signal Notes(float length, float gap, params ReadOnlySpan<float> pitches)
    {
        var signal = new Signal(0);
        for (var i = 0; i < pitches.Length; i++)
            signal.Add(Note(length, pitches[i]), i * gap);
        return signal;
    }

    /// <summary>A bell no larger than a thumb.</summary>
    public static Signal Note(float length, float pitch) =>
        Signal.Struck(length, pitch, length * 0.24f, 1, 1, 2.005f, 3.01f, 5.4f).Add(Signal.Tone(length * 0.6f, _ => pitch / 2, 1).Fade(0.004f, length * 0.15f), 0, 0.35f);

    /// <summary>A soft tap, the base of everything that can be pressed.</summary>
    public static Signal Tap(float pitch) =>
        Signal.Tone(0.08f, t => pitch * (1 + 0.5f * MathF.Exp(-t * 160)), 1, 0.2f).Fade(0.001f, 0.013f).Add(Signal.Noise(0.02f, (int)pitch).Band(pitch * 4, 1).Fade(0, 0.003f), 0, 0.7f);

    /// <summary>A page that comes or goes: air that rises or falls, with a tone inside.</summary>
    public static Signal Sweep(float seconds, float from, float to, float air = 0.8f) =>
        Signal.Tone(seconds, t => from + (to - from) * MathF.Sqrt(t / seconds), 1, 0.2f, 0.08f).Swell(0.015f, seconds * 0.75f).Gain(0.5f)
            .Add(Signal.Noise(seconds, (int)from).Band(t => 4 * (from + (to - from) * t / seconds), 1.4f).Swell(0.02f, seconds * 0.7f), 0, air);

    /// <summary>A coin that lands and spins out.</summary>
    public static Signal Coin(int n)
    {
        var signal = Signal.Struck(0.35f, 3900 + 170 * n, 0.06f, n, 1, 1.53f, 2.3f);
        for (var i = 1; i < 5; i++)
            signal.Add(Signal.Struck(0.1f, 4300 + 110 * n, 0.02f, n + i, 1, 1.5f), 0.11f * MathF.Sqrt(i), 0.5f / i);
        return signal;
    }

    /// <summary>Paper that is turned.</summary>
    public static Signal Paper(int n) => Signal.Noise(0.11f, n).Band(t => 2400 + 12_000 * t, 1).Rough(150, 0.7f, n).Swell(0.02f, 0.07f);
}
