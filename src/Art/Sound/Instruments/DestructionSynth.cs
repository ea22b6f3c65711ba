namespace GreyBastion.Art;

/// <summary>Synthesises breaking wood, stone, glass and ice, and fire and electricity.</summary>
internal static class DestructionSynth
{
    /// <summary>Breaking wood: the crack, then the falling pieces.</summary>
    public static AudioBuffer Splinter(int n) =>
        Wood(150 + 17 * n, 0.04f, n)
            .Gain(1.3f)
            .Add(AudioBuffer.Noise(0.08f, n).BandPass(1900, 0.7f).Fade(0, 0.012f), 0, 2)
            .Add(
                AudioBuffer.Scatter(
                    0.32f,
                    34,
                    n,
                    static random => AudioBuffer.Noise(0.02f, random.Next()).BandPass(900 + random.Next(2400), 1.2f).Fade(0, 0.005f)
                ),
                0.008f,
                1.7f
            )
            .Add(AudioBuffer.Scatter(0.65f, 24, n + 1, static random => Wood(280 + random.Next(500), 0.016f, random.Next())), 0.1f, 0.6f);

    /// <summary>A knock on wood.</summary>
    public static AudioBuffer Wood(float pitch, float decay, int n) => AudioBuffer.Struck(decay * 6, pitch, decay, n, 1, 1.72f, 2.5f, 3.6f, 5.2f);

    /// <summary>Stones that fall and scatter.</summary>
    public static AudioBuffer Rubble(float seconds, int pieces, int n) =>
        AudioBuffer.Scatter(
            seconds,
            pieces,
            n,
            static random =>
                AudioBuffer
                    .Struck(0.04f, 500 + random.Next(1500), 0.006f, random.Next(), 1, 1.8f, 3.1f)
                    .Add(AudioBuffer.Noise(0.02f, random.Next()).BandPass(2200, 0.8f).Fade(0, 0.004f)),
            1.4f
        );

    /// <summary>A blade or bullet hitting a wall.</summary>
    public static AudioBuffer Stone(int n) =>
        AudioBuffer
            .Noise(0.06f, n)
            .BandPass(2600, 0.7f)
            .Fade(0, 0.008f)
            .Gain(2)
            .Add(AudioBuffer.Struck(0.08f, 700 + 60 * n, 0.012f, n, 1, 1.8f, 3.1f), 0, 0.8f)
            .Add(Rubble(0.3f, 9, n), 0.03f, 0.5f);

    /// <summary>Ice or glass that shatters.</summary>
    public static AudioBuffer Shatter(int n) =>
        AudioBuffer
            .Noise(0.1f, n)
            .HighPass(2600)
            .LowPass(10_000)
            .Fade(0, 0.016f)
            .Gain(2)
            .Add(AudioBuffer.Thump(420, 190, 0.02f), 0, 0.7f)
            .Add(
                AudioBuffer.Scatter(0.5f, 30, n, static random => AudioBuffer.Struck(0.22f, 1900 + random.Next(4600), 0.03f, random.Next(), 1, 1.53f, 2.2f)),
                0,
                0.32f
            );

    /// <summary>A fire that ignites and burns for a while.</summary>
    public static AudioBuffer Fire(float seconds, int n) =>
        AudioBuffer
            .Noise(seconds, n)
            .BandPass(t => 420 + 1500 * MathF.Exp(-t * 6), 0.6f)
            .Flutter(11, 0.7f, n)
            .Swell(0.05f, seconds * 0.4f)
            .Add(AudioBuffer.Noise(seconds, n + 1).LowPass(220).Flutter(7, 0.6f, n).Swell(0.05f, seconds * 0.4f), 0, 0.8f)
            .Add(
                AudioBuffer.Scatter(
                    seconds,
                    (int)(seconds * 22),
                    n,
                    static random => AudioBuffer.Noise(0.012f, random.Next()).BandPass(2000 + random.Next(3500), 1.5f).Fade(0, 0.0025f),
                    1
                ),
                0,
                1.1f
            );

    /// <summary>An electric arc: crackle over a hum.</summary>
    public static AudioBuffer Spark(float seconds, int n) =>
        AudioBuffer
            .Tone(seconds, static _ => 100, 0.2f, 0.7f, 0.3f, 0.8f, 0.5f, 0.7f, 0.3f, 0.6f)
            .Drive(3)
            .Flutter(45, 0.9f, n)
            .Fade(0.002f, seconds * 0.35f)
            .Gain(0.5f)
            .Add(
                AudioBuffer
                    .Scatter(
                        seconds,
                        (int)(seconds * 55),
                        n,
                        static random => AudioBuffer.Noise(0.016f, random.Next()).HighPass(1800 + random.Next(2000)).Fade(0, 0.003f),
                        1.5f
                    )
                    .LowPass(8000),
                0,
                2.4f
            );

    /// <summary>A laser shot.</summary>
    public static AudioBuffer Beam(int n) =>
        AudioBuffer
            .Tone(0.35f, t => (420 + 60 * n) + 3200 * MathF.Exp(-t * 22), 1, 0.5f, 0.4f, 0.2f)
            .Fade(0.001f, 0.07f)
            .Drive(2)
            .Add(AudioBuffer.Noise(0.2f, n).HighPass(2500).Fade(0, 0.03f), 0, 0.5f)
            .Add(AudioBuffer.Thump(300, 90, 0.03f), 0, 0.5f);
}
