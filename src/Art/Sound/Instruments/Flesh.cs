namespace GreyBastion.Art;

/// <summary>Bodies that are hit.</summary>
internal static class Flesh
{
    /// <summary>A blow that lands: a slap, the weight behind it, and something wet. Weight 0 is a tap, 1 breaks ribs.</summary>
    public static Signal Hit(float weight, int n) =>
        Signal.Noise(0.12f, n).Band(1600 - 600 * weight + 90 * (n % 5), 0.7f).Fade(0.001f, 0.012f + 0.01f * weight).Gain(2.6f)
            .Add(Signal.Noise(0.2f, n + 7).Band(330 - 110 * weight + 17 * (n % 6), 0.9f).Fade(0.002f, 0.026f + 0.02f * weight), 0, 2.6f + weight)
            .Add(Signal.Struck(0.1f, 330 + 31 * (n % 7), 0.014f, n, 1, 1.7f, 2.6f, 4.3f), 0.002f, 0.4f)
            .Add(Squelch(0.13f, n), 0.012f, 0.9f)
            .Drive(1.6f)
            .Add(Signal.Thump(230 - 60 * weight, 88 - 22 * weight, 0.024f + 0.02f * weight), 0, 0.4f + 0.4f * weight);

    /// <summary>Something breaks in there.</summary>
    public static Signal Bone(int n) =>
        Signal.Scatter(0.05f, 5, n, static chance => Signal.Struck(0.05f, 900 + chance.Next(1500), 0.006f, chance.Next(), 1, 1.6f, 2.9f).Add(Signal.Noise(0.01f, chance.Next()).High(1500).Fade(0, 0.002f)));

    /// <summary>A wound that opens: it tears, then it spills.</summary>
    public static Signal Wound(int n) =>
        Signal.Noise(0.2f, n).Band(t => 2600 - 7000 * t, 1.1f).Rough(120, 0.85f, n).Fade(0.01f, 0.045f).Gain(1.4f)
            .Add(Hit(0.5f, n + 20), 0, 0.6f)
            .Add(Squelch(0.34f, n + 2), 0.03f, 1.3f)
            .Add(Bubbles(0.4f, 40, n), 0.05f, 0.12f);

    /// <summary>Wet and thick: noise that is sucked through something narrow.</summary>
    public static Signal Squelch(float seconds, int n)
    {
        var (chance, from, to, part) = (new Random(n), 900f, 900f, 1f);
        return Signal.Noise(seconds, n).Band(_ =>
        {
            part += 0.09f;
            if (part >= 1)
                (from, to, part) = (to, 350 + 1900 * chance.NextSingle(), 0);
            return from + (to - from) * part;
        }, 3.5f).Rough(75, 0.9f, n).Fade(0.008f, seconds * 0.3f).Gain(1.6f);
    }

    /// <summary>Small bubbles that burst.</summary>
    public static Signal Bubbles(float seconds, int count, int n) => Signal.Scatter(seconds, count, n, static chance =>
    {
        var pitch = 420 + chance.Next(2600);
        return Signal.Tone(0.02f, t => pitch * (1 + 22 * t), 1).Fade(0.001f, 0.0035f);
    }, 1.3f);

    /// <summary>One drop that falls.</summary>
    public static Signal Drop(float pitch) => Signal.Tone(0.06f, t => pitch * (1 + 9 * t), 1).Fade(0.001f, 0.01f);

    /// <summary>Three gulps out of a bottle.</summary>
    public static Signal Gulps()
    {
        var signal = Works.Click(1500, 3).Gain(0.5f);
        for (var i = 0; i < 3; i++)
            signal.Add(Signal.Tone(0.13f, t => 210 + 50 * i + 2300 * t, 1, 0.3f).Swell(0.02f, 0.07f), 0.12f + i * 0.25f, 0.8f).Add(Signal.Noise(0.1f, i).Band(900, 1.2f).Swell(0.02f, 0.05f), 0.12f + i * 0.25f, 0.8f);
        return signal;
    }
}
