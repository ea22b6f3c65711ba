namespace GreyBastion.Art;

/// <summary>A sound in the making. Every step changes it in place and hands it on.</summary>
public sealed partial class Signal(float seconds)
{
    private const float Rate = SoundClip.Rate;

    /// <summary>Below this pitch nothing is heard; it only pushes loudspeakers aside and piles up in halls.</summary>
    private const float Deepest = 30;

    private float level = 1;
    private bool isRound;

    /// <summary>The samples so far.</summary>
    public float[] Samples { get; private set; } = new float[(int)(seconds * Rate)];

    /// <summary>How long it is so far.</summary>
    public float Seconds => Samples.Length / Rate;

    /// <summary>White noise: breath, wind, debris, the crack of a shot.</summary>
    public static Signal Noise(float seconds, int seed)
    {
        var chance = new Random(seed);
        return new Signal(seconds).Each((_, _) => chance.NextSingle() * 2 - 1);
    }

    /// <summary>A tone whose pitch may move. Harmonics above the first give it its colour.</summary>
    /// <param name="seconds">How long.</param>
    /// <param name="pitch">Hertz at a time in seconds.</param>
    /// <param name="harmonics">The strength of each overtone, the ground tone first.</param>
    public static Signal Tone(float seconds, Func<float, float> pitch, params float[] harmonics)
    {
        const int Points = 2048;
        var wave = new float[Points + 1];
        for (var i = 0; i <= Points; i++)
            for (var overtone = 0; overtone < harmonics.Length; overtone++)
                wave[i] += harmonics[overtone] * MathF.Sin(MathF.Tau * i / Points * (overtone + 1));
        var phase = 0f;
        return new Signal(seconds).Each((t, _) =>
        {
            phase += pitch(t) / Rate;
            phase -= MathF.Floor(phase);
            var at = (int)(phase * Points);
            return wave[at] + (wave[at + 1] - wave[at]) * (phase * Points - at);
        });
    }

    /// <summary>A tone that falls quickly from one pitch to another: the thump of anything that hits something soft.</summary>
    public static Signal Thump(float from, float to, float decay) =>
        Tone(decay * 6, t => to + (from - to) * MathF.Exp(-t * 2.5f / decay), 1, 0.25f).Fade(0.001f, decay);

    /// <summary>A body that was struck: each of its own tones rings out by itself. Odd ratios sound like metal, few short ones like wood.</summary>
    public static Signal Struck(float seconds, float ground, float decay, int seed, params ReadOnlySpan<float> ratios)
    {
        var chance = new Random(seed);
        var signal = new Signal(seconds);
        for (var i = 0; i < ratios.Length; i++)
            signal.Ring(ground * ratios[i] * (0.98f + 0.04f * chance.NextSingle()), (0.5f + 0.5f * chance.NextSingle()) / (1 + i * 0.5f), decay / (1 + i * 0.35f));
        return signal;
    }

    /// <summary>A taut string that was struck: its tones stand exactly where they are told to, so that it can play with others.</summary>
    public static Signal Tuned(float seconds, float ground, float decay, params ReadOnlySpan<float> ratios)
    {
        var signal = new Signal(seconds);
        for (var i = 0; i < ratios.Length; i++)
            signal.Ring(ground * ratios[i], 0.8f / (1 + i * 0.5f), decay / (1 + i * 0.35f));
        return signal;
    }

    /// <summary>Steel that was struck: many tones in no order, most of them high, in pairs that beat against each other.</summary>
    public static Signal Steel(float ground, float decay, int seed, float brightness = 3000)
    {
        var chance = new Random(seed);
        var signal = new Signal(decay * 6);
        for (var i = 1; i < 26; i++)
        {
            var pitch = ground * MathF.Pow(i, 1.22f) * (0.94f + 0.12f * chance.NextSingle());
            if (pitch > 15_000)
                break;
            var far = MathF.Log(pitch / brightness);
            var strength = (0.4f + 0.6f * chance.NextSingle()) * MathF.Exp(-far * far / 1.3f);
            var lasts = decay / (1 + 0.07f * i) * (0.7f + 0.6f * chance.NextSingle());
            signal.Ring(pitch, strength, lasts);
            signal.Ring(pitch * (1.002f + 0.006f * chance.NextSingle()), strength * 0.6f, lasts * 0.8f);
        }
        return signal;
    }

    /// <summary>Many short things at random moments: crumbs, bubbles, splinters, drops. More come early than late.</summary>
    public static Signal Scatter(float seconds, int count, int seed, Func<Random, Signal> grain, float early = 2)
    {
        var chance = new Random(seed);
        var signal = new Signal(seconds);
        for (var i = 0; i < count; i++)
        {
            var at = MathF.Pow(chance.NextSingle(), early);
            signal.Add(grain(chance), at * seconds, (0.3f + 0.7f * chance.NextSingle()) * (1 - 0.7f * at));
        }
        return signal;
    }

    /// <summary>Another one with the same samples.</summary>
    public Signal Copy() => new(0) { Samples = [.. Samples] };

    /// <summary>Lays another one over it, from a moment on; it grows when that one ends later.</summary>
    public Signal Add(Signal other, float at = 0, float gain = 1)
    {
        var offset = (int)(at * Rate);
        if (offset + other.Samples.Length > Samples.Length)
            Samples = [.. Samples, .. new float[offset + other.Samples.Length - Samples.Length]];
        var (from, into) = (other.Samples, Samples);
        for (var i = 0; i < from.Length; i++)
            into[offset + i] += from[i] * gain;
        return this;
    }

    /// <summary>How loud it will be compared with other sounds; 1 is a blow.</summary>
    public Signal Level(float loudness)
    {
        level = loudness;
        return this;
    }

    /// <summary>
    /// The finished samples: as loud to the ear as their level says, peaks bent where they would go too far,
    /// without silence at the end and without clicks at either.
    /// </summary>
    public short[] Finish()
    {
        const float Loudness = 0.17f, Crest = 1.8f, Silence = 0.0012f;
        if (!isRound)
            High(Deepest);
        var peak = 1e-6f;
        foreach (var sample in Samples)
            peak = MathF.Max(peak, MathF.Abs(sample));
        var gain = level * MathF.Min(Loudness / Loudest(), Crest / peak);
        var length = Samples.Length;
        while (!isRound && length > 400 && MathF.Abs(Samples[length - 1]) * gain < Silence)
            length--;
        var made = new short[length];
        for (var i = 0; i < length; i++)
        {
            var sample = Samples[i] * gain;
            var size = MathF.Abs(sample);
            sample = size < 0.6f ? sample : MathF.CopySign(0.6f + 0.38f * MathF.Tanh((size - 0.6f) / 0.38f), sample);
            made[i] = (short)(sample * (isRound ? 1 : MathF.Min(1, MathF.Min((i + 1) / 24f, (length - i) / 600f))) * short.MaxValue);
        }
        return made;
    }

    /// <summary>The strength of its loudest tenth of a second, as ears weigh it: deep tones count little.</summary>
    private float Loudest()
    {
        const int Window = (int)(Rate / 10);
        var (heard, last, sum, most) = (0f, 0f, 0.0, 1e-9);
        var powers = new float[Window];
        for (var i = 0; i < Samples.Length; i++)
        {
            heard = 0.965f * (heard + Samples[i] - last);
            last = Samples[i];
            sum += heard * heard - powers[i % Window];
            powers[i % Window] = heard * heard;
            most = Math.Max(most, sum);
        }
        return (float)Math.Sqrt(most / Window);
    }

    /// <summary>One tone that dies away.</summary>
    private void Ring(float pitch, float strength, float decay)
    {
        // Turning a pointer is quicker than asking for each sine.
        var (sin, cos) = MathF.SinCos(MathF.Tau * pitch / Rate);
        var fall = MathF.Exp(-1 / (decay * Rate));
        var (x, y) = (0f, strength);
        for (var i = 0; i < Samples.Length && strength > 1e-5f; i++, strength *= fall)
        {
            (x, y) = ((x * cos + y * sin) * fall, (y * cos - x * sin) * fall);
            Samples[i] += x;
        }
    }
}
