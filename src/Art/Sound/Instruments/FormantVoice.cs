namespace GreyBastion.Art;

/// <summary>A formant voice synthesiser: glottal pulses and breath noise, filtered by formants that glide from vowel to vowel.</summary>
internal sealed record FormantVoice
{
    /// <summary>The first and second formant of each vowel, in hertz.</summary>
    public static readonly (float First, float Second) Ah = (760, 1250),
        Oh = (470, 820),
        Uh = (560, 1150),
        Eh = (540, 1800),
        Oo = (340, 700),
        Ih = (400, 2050);

    /// <summary>The duration.</summary>
    public required float Seconds { get; init; }

    /// <summary>The pitch in hertz at a fraction of the duration, from 0 to 1.</summary>
    public required Func<float, float> Pitch { get; init; }

    /// <summary>The vowels to glide through, evenly spaced in time.</summary>
    public required (float First, float Second)[] Vowels { get; init; }

    /// <summary>Scales all formants; 1 is an adult man, higher is a smaller head.</summary>
    public float FormantScale { get; init; } = 1;

    /// <summary>The amount of breath noise; at 2 little else is heard.</summary>
    public float Breath { get; init; } = 0.15f;

    /// <summary>The irregularity of the pulses, from 0 (a singer) to 1 (a zombie).</summary>
    public float Roughness { get; init; } = 0.1f;

    /// <summary>The fade-in and fade-out times, as fractions of the duration.</summary>
    public float Attack { get; init; } = 0.06f;

    /// <inheritdoc cref="Attack"/>
    public float Release { get; init; } = 0.5f;

    /// <summary>The amount of distortion.</summary>
    public float Strain { get; init; } = 1.5f;

    /// <summary>Renders the voice.</summary>
    public AudioBuffer Render(int seed)
    {
        var source = GlottalSource(seed);
        var voice = Formant(source, 0, 85, 1);
        voice.Add(Formant(source, 1, 110, 0.75f));
        voice.Add(source.Copy().BandPass(2650 * FormantScale, 14), 0, 0.4f);
        voice.Add(source.BandPass(3500 * FormantScale, 12), 0, 0.28f);
        return voice.Shape(Envelope).HighPass(110 * FormantScale).Gain(0.6f).Drive(Strain);
    }

    private float Envelope(float time)
    {
        var fraction = time / Seconds;
        return MathF.Min(1, fraction / Attack) * MathF.Min(1, (1 - fraction) / Release);
    }

    private AudioBuffer Formant(AudioBuffer source, int formant, float width, float gain)
    {
        var start = Frequency(0);
        return source.Copy().BandPass(time => Frequency(time / Seconds), MathF.Max(2.5f, start / width)).Gain(gain);

        float Frequency(float fraction)
        {
            var position = Math.Clamp(fraction, 0, 0.9999f) * (Vowels.Length - 1);
            var (from, to) = (Vowels[(int)position], Vowels[Math.Min((int)position + 1, Vowels.Length - 1)]);
            var (a, b) = formant == 0 ? (from.First, to.First) : (from.Second, to.Second);
            return (a + (b - a) * (position - (int)position)) * FormantScale;
        }
    }

    /// <summary>Glottal pulses with jitter and shimmer, plus breath noise during the open phase.</summary>
    private AudioBuffer GlottalSource(int seed)
    {
        const float Peak = 0.42f,
            Shut = 0.6f;
        var random = new Random(seed);
        var signal = new AudioBuffer(Seconds);
        var samples = signal.Samples;
        var (phase, step, stretch, force, isOdd, drift) = (0f, 0f, 1f, 1f, false, 0f);
        for (var i = 0; i < samples.Length; i++)
        {
            if (i % AudioBuffer.PitchInterval == 0)
                step = Pitch((float)i / samples.Length) / SoundClip.Rate;
            phase += step * stretch;
            if (phase >= 1)
            {
                phase -= 1;
                isOdd = !isOdd;
                drift = drift * 0.9f + (random.NextSingle() - 0.5f) * MathF.Min(0.05f, Roughness / 4);
                stretch = 1 + drift + (random.NextSingle() - 0.5f) * 0.5f * Roughness * Roughness;
                force = 1 - (isOdd ? 0.6f * Roughness : 0) - 0.5f * Roughness * random.NextSingle();
            }
            var flow = phase < Shut ? MathF.Exp(2 * (phase / Shut - 1)) * MathF.Sin(MathF.PI * phase / Peak) : -0.9f * MathF.Exp(-(phase - Shut) * 28);
            samples[i] = flow * force * (1 - 0.4f * MathF.Min(1, Breath)) + (random.NextSingle() * 2 - 1) * Breath * (phase < Shut ? 0.8f : 0.3f);
        }
        return signal;
    }
}
