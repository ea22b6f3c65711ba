namespace GreyBastion.Art;

/// <summary>Synthesises interface sounds.</summary>
internal static class InterfaceSynth
{
    /// <summary>A sequence of short chimes.</summary>
    public static AudioBuffer Notes(float length, float gap, params ReadOnlySpan<float> pitches)
    {
        var signal = new AudioBuffer(0);
        for (var i = 0; i < pitches.Length; i++)
            signal.Add(Note(length, pitches[i]), i * gap);
        return signal;
    }

    /// <summary>One small chime.</summary>
    public static AudioBuffer Note(float length, float pitch) =>
        AudioBuffer
            .Struck(length, pitch, length * 0.24f, 1, 1, 2.005f, 3.01f, 5.4f)
            .Add(AudioBuffer.Tone(length * 0.6f, _ => pitch / 2, 1).Fade(0.004f, length * 0.15f), 0, 0.35f);

    /// <summary>A soft tap, the base of every button sound.</summary>
    public static AudioBuffer Tap(float pitch) =>
        AudioBuffer
            .Tone(0.08f, t => pitch * (1 + 0.5f * MathF.Exp(-t * 160)), 1, 0.2f)
            .Fade(0.001f, 0.013f)
            .Add(AudioBuffer.Noise(0.02f, (int)pitch).BandPass(pitch * 4, 1).Fade(0, 0.003f), 0, 0.7f);

    /// <summary>A rising or falling whoosh with a tone in it, for pages that open or close.</summary>
    public static AudioBuffer Sweep(float seconds, float from, float to, float noise = 0.8f) =>
        AudioBuffer
            .Tone(seconds, t => from + (to - from) * MathF.Sqrt(t / seconds), 1, 0.2f, 0.08f)
            .Swell(0.015f, seconds * 0.75f)
            .Gain(0.5f)
            .Add(AudioBuffer.Noise(seconds, (int)from).BandPass(t => 4 * (from + (to - from) * t / seconds), 1.4f).Swell(0.02f, seconds * 0.7f), 0, noise);

    /// <summary>A coin that lands and spins out.</summary>
    public static AudioBuffer Coin(int n)
    {
        var signal = AudioBuffer.Struck(0.35f, 3900 + 170 * n, 0.06f, n, 1, 1.53f, 2.3f);
        for (var i = 1; i < 5; i++)
            signal.Add(AudioBuffer.Struck(0.1f, 4300 + 110 * n, 0.02f, n + i, 1, 1.5f), 0.11f * MathF.Sqrt(i), 0.5f / i);
        return signal;
    }

    /// <summary>A page being turned.</summary>
    public static AudioBuffer Paper(int n) => AudioBuffer.Noise(0.11f, n).BandPass(t => 2400 + 12_000 * t, 1).Flutter(150, 0.7f, n).Swell(0.02f, 0.07f);
}
