namespace GreyBastion.Art;

/// <summary>A sound in the making. Every step changes it in place and hands it on.</summary>
public sealed class Signal(float seconds)
{
    private const float Rate = SoundClip.Rate;

    /// <summary>The samples so far.</summary>
    public float[] Samples { get; private set; } = new float[(int)(seconds * Rate)];

    /// <summary>White noise: breath, wind, debris, the crack of a shot.</summary>
    public static Signal Noise(float seconds, int seed)
    {
        var chance = new Random(seed);
        return new Signal(seconds).Each((_, _) => (float)chance.NextDouble() * 2 - 1);
    }

    /// <summary>A tone whose pitch may move. Harmonics above the first give it its colour.</summary>
    /// <param name="seconds">How long.</param>
    /// <param name="pitch">Hertz at a time in seconds.</param>
    /// <param name="harmonics">The strength of each overtone, the ground tone first.</param>
    public static Signal Tone(float seconds, Func<float, float> pitch, params float[] harmonics)
    {
        var phase = 0f;
        return new Signal(seconds).Each((t, _) =>
        {
            phase += pitch(t) / Rate;
            phase -= MathF.Floor(phase);
            var sum = 0f;
            for (var i = 0; i < harmonics.Length; i++)
                sum += harmonics[i] * MathF.Sin(MathF.Tau * phase * (i + 1));
            return sum;
        });
    }

    /// <summary>A body that was struck: each of its own tones rings out by itself. Odd ratios sound like metal, few short ones like wood.</summary>
    public static Signal Struck(float seconds, float ground, float decay, int seed, params float[] ratios)
    {
        var chance = new Random(seed);
        var signal = new Signal(seconds);
        for (var i = 0; i < ratios.Length; i++)
        {
            var step = MathF.Tau * ground * ratios[i] * (0.98f + 0.04f * (float)chance.NextDouble()) / Rate;
            var fall = MathF.Exp(-1 / (decay / (1 + i * 0.35f) * Rate));
            var strength = (0.5f + 0.5f * (float)chance.NextDouble()) / (1 + i * 0.5f);
            for (var n = 0; n < signal.Samples.Length; n++, strength *= fall)
                signal.Samples[n] += strength * MathF.Sin(step * n);
        }
        return signal;
    }

    /// <summary>A throat: a rough buzz through the hollows of a mouth that moves from one vowel to another.</summary>
    public static Signal Throat(float seconds, Func<float, float> pitch, (float First, float Second) from, (float First, float Second) to, float breath, float roughness, int seed)
    {
        var chance = new Random(seed);
        var wobble = 0f;
        var buzz = Tone(seconds, t =>
        {
            wobble += ((float)chance.NextDouble() * 2 - 1 - wobble) * 0.02f;
            return pitch(t) * (1 + wobble * roughness * 3);
        }, 1, 0.8f, 0.7f, 0.6f, 0.5f, 0.42f, 0.36f, 0.3f, 0.26f, 0.22f, 0.18f, 0.15f, 0.12f, 0.1f, 0.08f, 0.07f);
        var air = Noise(seconds, seed + 1).Gain(breath);
        buzz.Add(air);
        var first = buzz.Copy().Band(t => from.First + (to.First - from.First) * t / seconds, 5);
        var second = buzz.Copy().Band(t => from.Second + (to.Second - from.Second) * t / seconds, 7);
        var third = buzz.Band(_ => 2700, 6);
        return first.Add(second, 0, 0.7f).Add(third, 0, 0.25f);
    }

    /// <summary>Another one with the same samples.</summary>
    public Signal Copy() => new(0) { Samples = [.. Samples] };

    /// <summary>Rises, then dies away: the time to full strength, and the time in which it loses most of it.</summary>
    public Signal Fade(float attack, float decay) =>
        Each((t, x) => x * MathF.Min(1, attack <= 0 ? 1 : t / attack) * MathF.Exp(-MathF.Max(0, t - attack) / decay));

    /// <summary>Rises, holds and falls to silence exactly at its end.</summary>
    public Signal Swell(float attack, float release)
    {
        var length = Samples.Length / Rate;
        return Each((t, x) => x * MathF.Min(1, MathF.Min(t / attack, (length - t) / release)));
    }

    /// <summary>Takes away what lies above a pitch that may move.</summary>
    public Signal Low(Func<float, float> pitch) => Filter(pitch, 0.8f, static (low, _, _) => low);

    /// <summary>Takes away what lies above a pitch.</summary>
    public Signal Low(float pitch) => Low(_ => pitch);

    /// <summary>Takes away what lies below a pitch.</summary>
    public Signal High(float pitch) => Filter(_ => pitch, 0.8f, static (_, _, high) => high);

    /// <summary>Keeps what lies around a pitch that may move; the sharper, the more it whistles.</summary>
    public Signal Band(Func<float, float> pitch, float sharpness) => Filter(pitch, sharpness, static (_, band, _) => band);

    /// <summary>Louder or softer.</summary>
    public Signal Gain(float by) => Each((_, x) => x * by);

    /// <summary>Overloads it: warm at 2, torn at 10.</summary>
    public Signal Drive(float by) => Each((_, x) => MathF.Tanh(x * by));

    /// <summary>Lays another one over it, from a moment on; it grows when that one ends later.</summary>
    public Signal Add(Signal other, float at = 0, float gain = 1)
    {
        var offset = (int)(at * Rate);
        if (offset + other.Samples.Length > Samples.Length)
            Samples = [.. Samples, .. new float[offset + other.Samples.Length - Samples.Length]];
        for (var i = 0; i < other.Samples.Length; i++)
            Samples[offset + i] += other.Samples[i] * gain;
        return this;
    }

    /// <summary>Puts it into a room: the size in seconds that it rings, and how much of the room is heard.</summary>
    public Signal Room(float size, float amount)
    {
        var dry = Samples.Length;
        Samples = [.. Samples, .. new float[(int)(size * Rate)]];
        var wet = new float[Samples.Length];
        foreach (var delay in (int[])[1557, 1617, 1491, 1422, 1277, 1356])
        {
            var back = MathF.Pow(0.001f, delay / (size * Rate));
            var line = new float[delay];
            var soft = 0f;
            for (var i = 0; i < Samples.Length; i++)
            {
                var heard = line[i % delay];
                soft += (heard - soft) * 0.55f;
                line[i % delay] = (i < dry ? Samples[i] : 0) + soft * back;
                wet[i] += heard;
            }
        }
        return Each((t, x) => x + wet[(int)MathF.Round(t * Rate)] * amount / 6);
    }

    /// <summary>The finished samples: no louder than a peak, nor on the whole than its brothers, and without clicks at either end.</summary>
    public float[] Finish(float peak = 0.9f, float loudness = 0.21f)
    {
        var length = Samples.Length;
        var (loudest, power) = (1e-6f, 0f);
        foreach (var sample in Samples)
            (loudest, power) = (MathF.Max(loudest, MathF.Abs(sample)), power + sample * sample);
        var gain = MathF.Min(peak / loudest, loudness / MathF.Sqrt(power / length + 1e-9f));
        for (var i = 0; i < length; i++)
            Samples[i] *= gain * MathF.Min(1, MathF.Min((i + 1) / 32f, (length - i) / 400f));
        return Samples;
    }

    private Signal Each(Func<float, float, float> change)
    {
        for (var i = 0; i < Samples.Length; i++)
            Samples[i] = change(i / Rate, Samples[i]);
        return this;
    }

    private Signal Filter(Func<float, float> pitch, float sharpness, Func<float, float, float, float> choose)
    {
        float low = 0, band = 0, g = 0;
        var damping = 1 / sharpness;
        for (var i = 0; i < Samples.Length; i++)
        {
            if (i % 32 == 0)
                g = MathF.Tan(MathF.PI * Math.Clamp(pitch(i / Rate), 15, 18_000) / Rate);
            var high = (Samples[i] - (damping + g) * band - low) / (1 + g * (g + damping));
            var middle = g * high + band;
            band = g * high + middle;
            var bottom = g * middle + low;
            low = g * middle + bottom;
            Samples[i] = choose(bottom, middle * damping, high);
        }
        return this;
    }
}
