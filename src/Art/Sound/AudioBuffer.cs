namespace GreyBastion.Art;

/// <summary>A mono sample buffer for synthesis. Every operation changes it in place and returns it.</summary>
public sealed partial class AudioBuffer(float seconds)
{
    private const float Rate = SoundClip.Rate;

    /// <summary>Frequencies below this are inaudible; they only waste headroom and build up in reverb.</summary>
    private const float LowestFrequency = 30;

    /// <summary>Samples between two looks at a moving pitch: a third of a millisecond.</summary>
    internal const int PitchInterval = 16;

    private float level = 1;
    private bool isLoop;

    public float[] Samples { get; private set; } = new float[(int)(seconds * Rate)];

    /// <summary>The current duration.</summary>
    public float Seconds => Samples.Length / Rate;

    /// <summary>White noise: breath, wind, debris, the crack of a shot.</summary>
    public static AudioBuffer Noise(float seconds, int seed)
    {
        var random = new Random(seed);
        return new AudioBuffer(seconds).Map((_, _) => random.NextSingle() * 2 - 1);
    }

    /// <summary>A tone with a moving pitch and a set of harmonics.</summary>
    /// <param name="seconds">The duration.</param>
    /// <param name="pitch">Hertz at a time in seconds.</param>
    /// <param name="harmonics">The amplitude of each harmonic, the fundamental first.</param>
    public static AudioBuffer Tone(float seconds, Func<float, float> pitch, params float[] harmonics)
    {
        const int Points = 2048;
        var wave = new float[Points + 1];
        for (var i = 0; i <= Points; i++)
        {
            // Each overtone's sine follows from the two before it, which is faster than computing it.
            var (sin, cos) = Math.SinCos(Math.Tau * i / Points);
            var (last, next) = (0.0, sin);
            foreach (var strength in harmonics)
            {
                wave[i] += strength * (float)next;
                (last, next) = (next, 2 * cos * next - last);
            }
        }
        var tone = new AudioBuffer(seconds);
        var (samples, phase, step) = (tone.Samples, 0f, 0f);
        for (var i = 0; i < samples.Length; i++)
        {
            if (i % PitchInterval == 0)
                step = MathF.Max(0, pitch(i / Rate)) / Rate * Points;
            phase += step;
            if (phase >= Points)
                phase %= Points;
            var at = (int)phase;
            samples[i] = wave[at] + (wave[at + 1] - wave[at]) * (phase - at);
        }
        return tone;
    }

    /// <summary>A tone that drops quickly in pitch: the thump of a soft impact.</summary>
    public static AudioBuffer Thump(float from, float to, float decay) =>
        Tone(decay * 6, t => to + (from - to) * MathF.Exp(-t * 2.5f / decay), 1, 0.25f).Fade(0.001f, decay);

    /// <summary>A struck object as decaying partials. Inharmonic ratios sound like metal, a few short ones like wood.</summary>
    public static AudioBuffer Struck(float seconds, float fundamental, float decay, int seed, params ReadOnlySpan<float> ratios)
    {
        var random = new Random(seed);
        var signal = new AudioBuffer(seconds);
        for (var i = 0; i < ratios.Length; i++)
            signal.AddPartial(
                fundamental * ratios[i] * (0.98f + 0.04f * random.NextSingle()),
                (0.5f + 0.5f * random.NextSingle()) / (1 + i * 0.5f),
                decay / (1 + i * 0.35f)
            );
        return signal;
    }

    /// <summary>A struck string whose partials are exactly in tune, for music.</summary>
    public static AudioBuffer Tuned(float seconds, float fundamental, float decay, params ReadOnlySpan<float> ratios)
    {
        var signal = new AudioBuffer(seconds);
        for (var i = 0; i < ratios.Length; i++)
            signal.AddPartial(fundamental * ratios[i], 0.8f / (1 + i * 0.5f), decay / (1 + i * 0.35f));
        return signal;
    }

    /// <summary>Struck steel: many inharmonic partials, mostly high, in detuned pairs that beat.</summary>
    public static AudioBuffer Steel(float fundamental, float decay, int seed, float brightness = 3000)
    {
        var random = new Random(seed);
        var signal = new AudioBuffer(decay * 6);
        for (var i = 1; i < 26; i++)
        {
            var pitch = fundamental * MathF.Pow(i, 1.22f) * (0.94f + 0.12f * random.NextSingle());
            if (pitch > 15_000)
                break;
            var distance = MathF.Log(pitch / brightness);
            var strength = (0.4f + 0.6f * random.NextSingle()) * MathF.Exp(-distance * distance / 1.3f);
            var duration = decay / (1 + 0.07f * i) * (0.7f + 0.6f * random.NextSingle());
            signal.AddPartial(pitch, strength, duration);
            signal.AddPartial(pitch * (1.002f + 0.006f * random.NextSingle()), strength * 0.6f, duration * 0.8f);
        }
        return signal;
    }

    /// <summary>Scatters short grains at random times, more densely at the start: debris, bubbles, splinters.</summary>
    public static AudioBuffer Scatter(float seconds, int count, int seed, Func<Random, AudioBuffer> grain, float early = 2)
    {
        var random = new Random(seed);
        var signal = new AudioBuffer(seconds);
        for (var i = 0; i < count; i++)
        {
            var at = MathF.Pow(random.NextSingle(), early);
            signal.Add(grain(random), at * seconds, (0.3f + 0.7f * random.NextSingle()) * (1 - 0.7f * at));
        }
        return signal;
    }

    /// <summary>A copy of the samples.</summary>
    public AudioBuffer Copy() => new(0) { Samples = [.. Samples] };

    /// <summary>Mixes another signal in from a start time, growing the buffer if needed.</summary>
    public AudioBuffer Add(AudioBuffer other, float at = 0, float gain = 1)
    {
        var offset = (int)(at * Rate);
        if (offset + other.Samples.Length > Samples.Length)
            Samples = [.. Samples, .. new float[offset + other.Samples.Length - Samples.Length]];
        var (from, into) = (other.Samples, Samples);
        for (var i = 0; i < from.Length; i++)
            into[offset + i] += from[i] * gain;
        return this;
    }

    /// <summary>Sets the final loudness relative to other sounds; 1 is a melee hit.</summary>
    public AudioBuffer Level(float loudness)
    {
        level = loudness;
        return this;
    }

    /// <summary>Returns the final samples: normalised to the level, soft-clipped, with trailing silence trimmed and both ends faded.</summary>
    public short[] Finish()
    {
        const float Loudness = 0.17f,
            Crest = 1.8f,
            Silence = 0.0012f;
        if (!isLoop)
            HighPass(LowestFrequency);
        var peak = 1e-6f;
        foreach (var sample in Samples)
            peak = MathF.Max(peak, MathF.Abs(sample));
        var gain = level * MathF.Min(Loudness / Loudest(), Crest / peak);
        var length = Samples.Length;
        while (!isLoop && length > 400 && MathF.Abs(Samples[length - 1]) * gain < Silence)
            length--;
        var output = new short[length];
        for (var i = 0; i < length; i++)
        {
            var sample = Samples[i] * gain;
            var size = MathF.Abs(sample);
            sample = size < 0.6f ? sample : MathF.CopySign(0.6f + 0.38f * MathF.Tanh((size - 0.6f) / 0.38f), sample);
            output[i] = (short)(sample * (isLoop ? 1 : MathF.Min(1, MathF.Min((i + 1) / 24f, (length - i) / 600f))) * short.MaxValue);
        }
        return output;
    }

    /// <summary>The RMS level of the loudest tenth of a second, weighted so that bass counts less.</summary>
    private float Loudest()
    {
        const int Window = (int)(Rate / 10);
        var (weighted, last, sum, max) = (0f, 0f, 0.0, 1e-9);
        var powers = new float[Window];
        for (var i = 0; i < Samples.Length; i++)
        {
            weighted = 0.965f * (weighted + Samples[i] - last);
            last = Samples[i];
            sum += weighted * weighted - powers[i % Window];
            powers[i % Window] = weighted * weighted;
            max = Math.Max(max, sum);
        }
        return (float)Math.Sqrt(max / Window);
    }

    /// <summary>Adds one decaying sine partial.</summary>
    private void AddPartial(float pitch, float strength, float decay)
    {
        // Rotating a phasor is faster than computing each sine.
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
