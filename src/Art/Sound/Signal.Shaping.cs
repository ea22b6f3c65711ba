namespace GreyBastion.Art;

/// <content>What can be done to a sound.</content>
public sealed partial class Signal
{
    /// <summary>Rises, then dies away: the time to full strength, and the time in which it loses most of it.</summary>
    public Signal Fade(float attack, float decay) =>
        Each((t, x) => x * MathF.Min(1, attack <= 0 ? 1 : t / attack) * MathF.Exp(-MathF.Max(0, t - attack) / decay));

    /// <summary>Rises, holds and falls to silence exactly at its end.</summary>
    public Signal Swell(float attack, float release)
    {
        var length = Seconds;
        return Each((t, x) => x * MathF.Min(1, MathF.Min(t / attack, (length - t) / release)));
    }

    /// <summary>Comes near and goes by: loudest at a moment, softer the further from it.</summary>
    public Signal Pass(float at, float before, float after) => Each((t, x) => x * MathF.Exp(-MathF.Pow((t - at) / (t < at ? before : after), 2)));

    /// <summary>Trembles without any order, so many times a second; depth 1 reaches silence.</summary>
    public Signal Rough(float speed, float depth, int seed)
    {
        var chance = new Random(seed);
        var (from, to, part) = (0.5f, 0.5f, 1f);
        return Each((_, x) =>
        {
            part += speed / Rate;
            if (part >= 1)
                (from, to, part) = (to, chance.NextSingle(), 0);
            return x * (1 - depth + depth * (from + (to - from) * part));
        });
    }

    /// <summary>Multiplies it by something that changes with time.</summary>
    public Signal Shape(Func<float, float> gain) => Each((t, x) => x * gain(t));

    /// <summary>Louder or softer.</summary>
    public Signal Gain(float by) => Each((_, x) => x * by);

    /// <summary>Overloads it: warm at 2, torn at 10.</summary>
    public Signal Drive(float by) => Each((_, x) => MathF.Tanh(x * by));

    /// <summary>Takes away what lies above a pitch that may move.</summary>
    public Signal Low(Func<float, float> pitch) => Filter(pitch, 0.8f, static (low, _, _) => low);

    /// <summary>Takes away what lies above a pitch.</summary>
    public Signal Low(float pitch) => Low(_ => pitch);

    /// <summary>Takes away what lies below a pitch.</summary>
    public Signal High(float pitch) => Filter(_ => pitch, 0.8f, static (_, _, high) => high);

    /// <summary>Keeps what lies around a pitch that may move; the sharper, the more it whistles.</summary>
    public Signal Band(Func<float, float> pitch, float sharpness) => Filter(pitch, sharpness, static (_, band, _) => band);

    /// <summary>Keeps what lies around a pitch.</summary>
    public Signal Band(float pitch, float sharpness) => Band(_ => pitch, sharpness);

    /// <summary>Puts it into a room of its own: the seconds that it rings, and how much of the room is heard.</summary>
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
            for (int i = 0, at = 0; i < Samples.Length; i++, at = at + 1 == delay ? 0 : at + 1)
            {
                var heard = line[at];
                soft += (heard - soft) * 0.55f;
                line[at] = (i < dry ? Samples[i] : 0) + soft * back;
                wet[i] += heard;
            }
        }
        for (var i = 0; i < wet.Length; i++)
            Samples[i] += wet[i] * amount / 6;
        return this;
    }

    /// <summary>Lays its end over its beginning, so that it can go round without a seam.</summary>
    public Signal Loop(float overlap)
    {
        var (over, length) = ((int)(overlap * Rate), Samples.Length - (int)(overlap * Rate));
        // Two ends of one hum add up to more than two ends of a noise.
        var (shared, power) = (0f, 1e-9f);
        for (var i = 0; i < over; i++)
            (shared, power) = (shared + 2 * Samples[i] * Samples[length + i], power + Samples[i] * Samples[i] + Samples[length + i] * Samples[length + i]);
        var likeness = MathF.Max(-0.5f, shared / power);
        for (var i = 0; i < over; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI / 2 * i / over);
            Samples[i] = (Samples[i] * sin + Samples[length + i] * cos) / MathF.Sqrt(1 + 2 * likeness * sin * cos);
        }
        Samples = Samples[..length];
        isRound = true;
        return this;
    }

    private Signal Each(Func<float, float, float> change)
    {
        var samples = Samples;
        for (var i = 0; i < samples.Length; i++)
            samples[i] = change(i / Rate, samples[i]);
        return this;
    }

    private Signal Filter(Func<float, float> pitch, float sharpness, Func<float, float, float, float> choose)
    {
        float low = 0, band = 0, g = 0;
        var damping = 1 / sharpness;
        var samples = Samples;
        for (var i = 0; i < samples.Length; i++)
        {
            if (i % 32 == 0)
                g = MathF.Tan(MathF.PI * Math.Clamp(pitch(i / Rate), 15, 18_000) / Rate);
            var high = (samples[i] - (damping + g) * band - low) / (1 + g * (g + damping));
            var middle = g * high + band;
            band = g * high + middle;
            var bottom = g * middle + low;
            low = g * middle + bottom;
            samples[i] = choose(bottom, middle * damping, high);
        }
        return this;
    }
}
