namespace GreyBastion.Art;

/// <summary>
/// A throat, living or not: cords that clap together, breath that hisses between them, and the hollows of a mouth
/// that moves from vowel to vowel.
/// </summary>
internal sealed record Throat
{
    /// <summary>The two tones that make a vowel.</summary>
    public static readonly (float First, float Second) Ah = (760, 1250), Oh = (470, 820), Uh = (560, 1150), Eh = (540, 1800), Oo = (340, 700), Ih = (400, 2050);

    /// <summary>How long it sounds.</summary>
    public required float Seconds { get; init; }

    /// <summary>The pitch at each part of the time, from 0 to 1.</summary>
    public required Func<float, float> Pitch { get; init; }

    /// <summary>The vowels that it passes, at even steps of time.</summary>
    public required (float First, float Second)[] Vowels { get; init; }

    /// <summary>How small the head is, compared with a man's.</summary>
    public float Smallness { get; init; } = 1;

    /// <summary>How much breath is heard beside the voice; at 2 hardly anything else.</summary>
    public float Breath { get; init; } = 0.15f;

    /// <summary>How irregularly the cords move, from 0 for a singer to 1 for something that has rotted.</summary>
    public float Rot { get; init; } = 0.1f;

    /// <summary>How long it takes to open, and to fall silent, as parts of the time.</summary>
    public float Attack { get; init; } = 0.06f;

    /// <inheritdoc cref="Attack"/>
    public float Release { get; init; } = 0.5f;

    /// <summary>How much it is forced.</summary>
    public float Strain { get; init; } = 1.5f;

    /// <summary>Lets it sound.</summary>
    public Signal Voice(int seed)
    {
        var source = Cords(seed);
        var voice = Hollow(source, 0, 85, 1);
        voice.Add(Hollow(source, 1, 110, 0.75f));
        voice.Add(source.Copy().Band(2650 * Smallness, 14), 0, 0.4f);
        voice.Add(source.Band(3500 * Smallness, 12), 0, 0.28f);
        return voice.Shape(Open).High(110 * Smallness).Gain(0.6f).Drive(Strain);
    }

    private float Open(float time)
    {
        var part = time / Seconds;
        return MathF.Min(1, part / Attack) * MathF.Min(1, (1 - part) / Release);
    }

    private Signal Hollow(Signal source, int which, float width, float gain)
    {
        var start = Tone(0);
        return source.Copy().Band(time => Tone(time / Seconds), MathF.Max(2.5f, start / width)).Gain(gain);

        float Tone(float part)
        {
            var place = Math.Clamp(part, 0, 0.9999f) * (Vowels.Length - 1);
            var (from, to) = (Vowels[(int)place], Vowels[Math.Min((int)place + 1, Vowels.Length - 1)]);
            var (a, b) = which == 0 ? (from.First, to.First) : (from.Second, to.Second);
            return (a + (b - a) * (place - (int)place)) * Smallness;
        }
    }

    /// <summary>One clap of the cords after another, none quite like the last, with breath rushing through while they are open.</summary>
    private Signal Cords(int seed)
    {
        const float Peak = 0.42f, Shut = 0.6f;
        var chance = new Random(seed);
        var signal = new Signal(Seconds);
        var samples = signal.Samples;
        var (phase, stretch, force, isOdd, drift) = (0f, 1f, 1f, false, 0f);
        for (var i = 0; i < samples.Length; i++)
        {
            phase += Pitch((float)i / samples.Length) * stretch / SoundClip.Rate;
            if (phase >= 1)
            {
                phase -= 1;
                isOdd = !isOdd;
                drift = drift * 0.9f + (chance.NextSingle() - 0.5f) * MathF.Min(0.05f, Rot / 4);
                stretch = 1 + drift + (chance.NextSingle() - 0.5f) * 0.5f * Rot * Rot;
                force = 1 - (isOdd ? 0.6f * Rot : 0) - 0.5f * Rot * chance.NextSingle();
            }
            var flow = phase < Shut ? MathF.Exp(2 * (phase / Shut - 1)) * MathF.Sin(MathF.PI * phase / Peak) : -0.9f * MathF.Exp(-(phase - Shut) * 28);
            samples[i] = flow * force * (1 - 0.4f * MathF.Min(1, Breath)) + (chance.NextSingle() * 2 - 1) * Breath * (phase < Shut ? 0.8f : 0.3f);
        }
        return signal;
    }
}
