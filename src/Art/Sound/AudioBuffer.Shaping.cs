namespace GreyBastion.Art;

/// <content>Envelopes, filters and effects.</content>
public sealed partial class AudioBuffer
{
    /// <summary>Applies a linear attack and an exponential decay, both in seconds.</summary>
    public AudioBuffer Fade(float attack, float decay) =>
        Map((t, x) => x * MathF.Min(1, attack <= 0 ? 1 : t / attack) * MathF.Exp(-MathF.Max(0, t - attack) / decay));

    /// <summary>Applies a linear attack and a release that ends exactly with the signal.</summary>
    public AudioBuffer Swell(float attack, float release)
    {
        var length = Seconds;
        return Map((t, x) => x * MathF.Min(1, MathF.Min(t / attack, (length - t) / release)));
    }

    /// <summary>Applies a bell-shaped envelope that peaks at a time, like something passing by.</summary>
    public AudioBuffer Pass(float at, float before, float after) => Map((t, x) => x * MathF.Exp(-MathF.Pow((t - at) / (t < at ? before : after), 2)));

    /// <summary>Modulates the volume randomly, at a rate in hertz; depth 1 can reach silence.</summary>
    public AudioBuffer Flutter(float speed, float depth, int seed)
    {
        var random = new Random(seed);
        var (from, to, fraction) = (0.5f, 0.5f, 1f);
        return Map(
            (_, x) =>
            {
                fraction += speed / Rate;
                if (fraction >= 1)
                    (from, to, fraction) = (to, random.NextSingle(), 0);
                return x * (1 - depth + depth * (from + (to - from) * fraction));
            }
        );
    }

    /// <summary>Multiplies the signal by a function of time.</summary>
    public AudioBuffer Shape(Func<float, float> gain) => Map((t, x) => x * gain(t));

    /// <summary>Scales the volume.</summary>
    public AudioBuffer Gain(float by) => Map((_, x) => x * by);

    /// <summary>Distorts the signal: mild at 2, harsh at 10.</summary>
    public AudioBuffer Drive(float by) => Map((_, x) => MathF.Tanh(x * by));

    /// <summary>A low-pass filter with a moving cutoff.</summary>
    public AudioBuffer LowPass(Func<float, float> pitch) => Filter(pitch, 0.8f, low: 1);

    /// <summary>A low-pass filter.</summary>
    public AudioBuffer LowPass(float pitch) => LowPass(_ => pitch);

    /// <summary>A high-pass filter.</summary>
    public AudioBuffer HighPass(float pitch) => Filter(_ => pitch, 0.8f, high: 1);

    /// <summary>A band-pass filter with a moving centre; higher resonance is narrower.</summary>
    public AudioBuffer BandPass(Func<float, float> pitch, float resonance) => Filter(pitch, resonance, band: 1);

    /// <summary>A band-pass filter.</summary>
    public AudioBuffer BandPass(float pitch, float resonance) => BandPass(_ => pitch, resonance);

    /// <summary>Halves the sample rate, for music; the buffer can then only be mixed.</summary>
    public AudioBuffer Halve()
    {
        const int Reach = 15;
        var weights = new float[Reach + 1];
        for (var i = 1; i <= Reach; i += 2)
            weights[i] = MathF.Sin(MathF.PI * i / 2) / (MathF.PI * i) * MathF.Pow(MathF.Cos(MathF.PI / 2 * i / (Reach + 1)), 2);
        var (from, half) = (Samples, new float[Samples.Length / 2]);
        for (var at = 0; at < half.Length; at++)
        {
            var sum = 0.5f * from[2 * at];
            for (var i = 1; i <= Reach; i += 2)
                sum += weights[i] * ((2 * at - i >= 0 ? from[2 * at - i] : 0) + (2 * at + i < from.Length ? from[2 * at + i] : 0));
            half[at] = sum;
        }
        Samples = half;
        return this;
    }

    /// <summary>Bakes in reverb: its decay time in seconds, and the wet amount.</summary>
    public AudioBuffer Reverb(float size, float amount)
    {
        var dry = Samples.Length;
        Samples = [.. Samples, .. new float[(int)(size * Rate)]];
        var wet = new float[Samples.Length];
        foreach (var delay in (int[])[1557, 1617, 1491, 1422, 1277, 1356])
        {
            var feedback = MathF.Pow(0.001f, delay / (size * Rate));
            var line = new float[delay];
            var damped = 0f;
            for (int i = 0, at = 0; i < Samples.Length; i++, at = at + 1 == delay ? 0 : at + 1)
            {
                var delayed = line[at];
                damped += (delayed - damped) * 0.55f;
                line[at] = (i < dry ? Samples[i] : 0) + damped * feedback;
                wet[i] += delayed;
            }
        }
        for (var i = 0; i < wet.Length; i++)
            Samples[i] += wet[i] * amount / 6;
        return this;
    }

    /// <summary>Drops what comes after a time.</summary>
    public AudioBuffer Cut(float seconds)
    {
        Samples = Samples[..Math.Min(Samples.Length, (int)(seconds * Rate))];
        return this;
    }

    /// <summary>Crossfades the end into the start, so that the signal loops without a seam.</summary>
    public AudioBuffer Loop(float overlap)
    {
        var (over, length) = ((int)(overlap * Rate), Samples.Length - (int)(overlap * Rate));
        // Correlated ends (a hum) sum louder than uncorrelated ones (noise), so the crossfade compensates.
        var (shared, power) = (0f, 1e-9f);
        for (var i = 0; i < over; i++)
            (shared, power) = (shared + 2 * Samples[i] * Samples[length + i], power + Samples[i] * Samples[i] + Samples[length + i] * Samples[length + i]);
        var correlation = MathF.Max(-0.5f, shared / power);
        for (var i = 0; i < over; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI / 2 * i / over);
            Samples[i] = (Samples[i] * sin + Samples[length + i] * cos) / MathF.Sqrt(1 + 2 * correlation * sin * cos);
        }
        Samples = Samples[..length];
        isLoop = true;
        return this;
    }

    private AudioBuffer Map(Func<float, float, float> change)
    {
        var samples = Samples;
        for (var i = 0; i < samples.Length; i++)
            samples[i] = change(i / Rate, samples[i]);
        return this;
    }

    /// <summary>A state-variable filter; the last three arguments say how much of each of its outputs to keep.</summary>
    private AudioBuffer Filter(Func<float, float> pitch, float resonance, float low = 0, float band = 0, float high = 0)
    {
        float slow = 0,
            middle = 0,
            g = 0,
            scale = 0;
        var damping = 1 / resonance;
        band *= damping;
        var samples = Samples;
        for (var i = 0; i < samples.Length; i++)
        {
            if (i % 32 == 0)
            {
                g = MathF.Tan(MathF.PI * Math.Clamp(pitch(i / Rate), 15, 18_000) / Rate);
                scale = 1 / (1 + g * (g + damping));
            }
            var top = (samples[i] - (damping + g) * middle - slow) * scale;
            var centre = g * top + middle;
            middle = g * top + centre;
            var bottom = g * centre + slow;
            slow = g * centre + bottom;
            samples[i] = low * bottom + band * centre + high * top;
        }
        return this;
    }
}
