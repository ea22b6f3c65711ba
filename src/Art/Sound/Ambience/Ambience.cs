namespace GreyBastion.Art;

/// <summary>The background sound of a kind of room.</summary>
public sealed record Ambience
{
    private const float Seconds = 11,
        Overlap = 1.5f;

    /// <summary>The wind's volume, from 0 to 1, and its pitch in hertz.</summary>
    public float Wind { get; init; }

    /// <inheritdoc cref="Wind"/>
    public float WindPitch { get; init; } = 380;

    /// <summary>The volume and pitch of mains hum.</summary>
    public float Hum { get; init; }

    /// <inheritdoc cref="Hum"/>
    public float HumPitch { get; init; } = 50;

    /// <summary>The volume of a distant engine, and its strokes per second.</summary>
    public float Engine { get; init; }

    /// <inheritdoc cref="Engine"/>
    public float Strokes { get; init; } = 1;

    /// <summary>The volume of a distant fire.</summary>
    public float Fire { get; init; }

    /// <summary>The volume of rain on the ground.</summary>
    public float Rain { get; init; }

    /// <summary>The room's reverb.</summary>
    public ReverbSettings Reverb { get; init; } = new(1.1f, 0.2f, 0.5f);

    /// <summary>Occasional distant sounds: their names below "Sound/Far/" and how many variants each has.</summary>
    public (string Name, int Count)[] DistantSounds { get; init; } = [];

    /// <summary>Renders one stereo loop.</summary>
    internal short[] Render()
    {
        var (left, right) = (RenderChannel(1), RenderChannel(2));
        right.Gain(MathF.Sqrt(left.Samples.Sum(static x => x * x) / right.Samples.Sum(static x => x * x)));
        var samples = new short[left.Samples.Length * 2];
        for (var i = 0; i < left.Samples.Length; i++)
            (samples[2 * i], samples[2 * i + 1]) = (SoftClip(left.Samples[i]), SoftClip(right.Samples[i]));
        return samples;

        static short SoftClip(float sample) => (short)(MathF.Tanh(sample * 2) * short.MaxValue);
    }

    private AudioBuffer RenderChannel(int channel)
    {
        var signal = AudioBuffer.Noise(Seconds, channel).LowPass(190).Flutter(0.7f, 0.5f, channel).Gain(0.1f);
        if (Wind > 0)
            signal
                .Add(
                    AudioBuffer
                        .Noise(Seconds, channel + 2)
                        .BandPass(t => WindPitch * (1 + 0.35f * MathF.Sin(t * 0.9f + channel) + 0.15f * MathF.Sin(t * 2.3f)), 3)
                        .Flutter(0.8f, 0.8f, channel + 4),
                    0,
                    0.3f * Wind
                )
                .Add(AudioBuffer.Noise(Seconds, channel + 6).BandPass(WindPitch * 2.6f, 7).Flutter(0.5f, 1, channel + 8), 0, 0.2f * Wind);
        if (Hum > 0)
            signal.Add(
                AudioBuffer.Tone(Seconds, _ => HumPitch + 0.09f * channel, 0.3f, 1, 0.25f, 0.6f, 0.2f, 0.35f, 0.1f, 0.2f).Flutter(3, 0.15f, channel),
                0,
                0.022f * Hum
            );
        if (Fire > 0)
            signal.Add(DestructionSynth.Fire(Seconds, channel + 12).LowPass(1400), 0, 0.16f * Fire);
        if (Rain > 0)
            signal
                .Add(AudioBuffer.Noise(Seconds, channel + 14).HighPass(900).LowPass(5200).Flutter(0.6f, 0.25f, channel + 15), 0, 0.1f * Rain)
                .Add(AudioBuffer.Noise(Seconds, channel + 16).BandPass(420, 0.7f).Flutter(0.4f, 0.3f, channel + 17), 0, 0.08f * Rain)
                .Add(
                    AudioBuffer
                        .Scatter(Seconds, 420, channel + 18, static random => FleshSynth.Drop(900 + 1600 * random.NextSingle()), early: 1)
                        // The last drops ring on, for longer in one channel than in the other.
                        .Cut(Seconds)
                        .Shape(static t => 1 / (1 - 0.7f * t / Seconds)),
                    0,
                    0.05f * Rain
                );
        signal.Loop(Overlap);
        // A whole number of strokes must fit into the loop, or the engine would skip at the seam.
        var strokes = Engine > 0 ? (int)MathF.Round(signal.Seconds * Strokes) : 0;
        for (var i = 0; i < strokes; i++)
        {
            var at = i * signal.Seconds / strokes;
            signal
                .Add(AudioBuffer.Noise(0.4f, channel + 9).LowPass(330).Swell(0.05f, 0.3f), at, 0.22f * Engine)
                .Add(AudioBuffer.Steel(150, 0.05f, 3, 480), at + 0.03f, 0.03f * Engine);
        }
        return signal;
    }
}
