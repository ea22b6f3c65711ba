namespace GreyBastion.Art;

/// <summary>The tower's own machinery: catches, gates, lids, lifts, valves and lamps.</summary>
internal static class Works
{
    /// <summary>Any small catch of metal.</summary>
    public static Signal Click(float pitch, int n) =>
        Signal.Struck(0.07f, pitch, 0.007f, n, 1, 2.3f, 3.9f, 5.2f).Add(Signal.Noise(0.01f, n).High(3500).Fade(0, 0.0015f), 0, 0.9f);

    /// <summary>A heavy gate on its rail: the bolt, the chain, the stop.</summary>
    public static Signal Gate(float seconds, float weight, int n)
    {
        var chain = new Signal(seconds);
        for (var (at, i) = (0.05f, 0); at < seconds; at += 0.075f + 0.02f * weight + 0.012f * (i % 3), i++)
            chain.Add(Signal.Steel(300 - 90 * weight + 40 * (i % 4), 0.018f, n + i, 2300), at, 0.7f + 0.3f * (i % 2));
        return Bolt(weight, n)
            .Add(chain, 0.12f, 0.55f)
            .Add(Signal.Noise(seconds, n).Band(t => 420 + 160 * MathF.Sin(t * 9), 0.9f).Rough(33, 0.7f, n).Swell(0.08f, 0.08f), 0.12f, 0.8f)
            .Add(Signal.Tone(seconds, t => 62 + 24 * MathF.Min(1, t * 3), 0.4f, 1, 0.4f, 0.7f, 0.3f, 0.4f).Swell(0.1f, 0.1f), 0.12f, 0.16f)
            .Add(Slam(weight, n), 0.12f + seconds);
    }

    /// <summary>A bolt that is drawn.</summary>
    public static Signal Bolt(float weight, int n) =>
        Click(900 - 400 * weight, n).Gain(1.2f).Add(Signal.Steel(260, 0.03f, n, 1800), 0.02f, 0.8f).Add(Signal.Thump(200, 90, 0.03f), 0.02f, 0.7f);

    /// <summary>Iron that falls shut.</summary>
    public static Signal Slam(float weight, int n) =>
        Signal.Steel(190 - 80 * weight, 0.09f + 0.07f * weight, n, 1100).Add(Signal.Noise(0.2f, n).Band(900 - 400 * weight, 0.6f).Fade(0, 0.02f + 0.02f * weight), 0, 3).Drive(1.4f).Add(Signal.Thump(190, 55, 0.035f + 0.04f * weight), 0, 0.7f);

    /// <summary>A hinge that nobody oiled: it sticks and slips.</summary>
    public static Signal Creak(float seconds, float pitch, int n)
    {
        var (chance, signal) = (new Random(n), new Signal(seconds + 0.1f));
        for (var at = 0f; at < seconds; at += (0.6f + 0.8f * chance.NextSingle()) / (40 + 75 * MathF.Sin(MathF.PI * at / seconds)))
            signal.Add(Signal.Struck(0.05f, pitch * (1 + 0.35f * at / seconds), 0.009f, n, 1, 1.62f, 2.9f, 4.6f), at, 0.5f + 0.5f * chance.NextSingle());
        return signal.Shape(t => MathF.Min(1, MathF.Min(t / 0.05f, MathF.Max(0, seconds + 0.1f - t) / 0.2f)));
    }

    /// <summary>A chest: the catch springs, the lid goes up and falls back.</summary>
    public static Signal Lid(int n) =>
        Click(1700, n).Add(Click(1100, n + 1), 0.05f, 0.9f).Add(Creak(0.42f, 430 + 40 * n, n), 0.1f, 0.7f).Add(Wreckage.Wood(170, 0.03f, n), 0.55f, 1.3f).Add(Signal.Steel(420, 0.04f, n, 2600), 0.55f, 0.4f);

    /// <summary>A machine that gives way to air: doors that slide, shields that open.</summary>
    public static Signal Hiss(float seconds, int n) =>
        Signal.Thump(260, 110, 0.02f).Add(Signal.Noise(seconds, n).Band(t => 5600 - 3400 * t / seconds, 0.9f).Swell(0.012f, seconds * 0.75f), 0.01f, 1.3f);

    /// <summary>Two leaves that slide: pressure, rollers, and a soft seal.</summary>
    public static Signal Slide(float seconds, int n) =>
        Hiss(seconds * 0.6f, n)
            .Add(Signal.Noise(seconds, n + 1).Band(t => 650 + 500 * t / seconds, 1).Rough(55, 0.6f, n).Swell(0.05f, 0.06f), 0.04f, 1)
            .Add(Signal.Tone(seconds, t => 130 + 170 * MathF.Sin(MathF.PI * t / seconds), 1, 0.5f, 0.4f, 0.2f).Swell(0.05f, 0.1f), 0.04f, 0.2f)
            .Add(Slam(0.1f, n), seconds, 0.4f);

    /// <summary>A motor that lifts a heavy arm, and holds it.</summary>
    public static Signal Servo(float seconds, int n) =>
        Signal.Tone(seconds, t => 190 + 30 * n + 420 * MathF.Sin(MathF.PI * 0.6f * t / seconds), 0.7f, 1, 0.5f, 0.6f, 0.3f, 0.4f).Drive(1.6f).Rough(70, 0.3f, n).Swell(0.03f, 0.07f).Gain(0.5f)
            .Add(Signal.Noise(seconds, n).Band(t => 1500 + 1600 * t / seconds, 2).Rough(130, 0.5f, n).Swell(0.03f, 0.07f), 0, 0.7f)
            .Add(Bolt(0.6f, n), seconds - 0.02f, 0.7f);

    /// <summary>A lift: the brake lets go, the motor takes the load, the cables sing.</summary>
    public static Signal Lift(float seconds, int n) =>
        Bolt(0.7f, n)
            .Add(Signal.Tone(seconds, t => 46 + 58 * MathF.Min(1, t * 0.9f), 0.6f, 1, 0.7f, 0.8f, 0.5f, 0.4f, 0.3f, 0.3f).Drive(1.5f).Rough(12, 0.25f, n).Swell(0.25f, seconds * 0.4f), 0.1f, 0.5f)
            .Add(Signal.Noise(seconds, n).Band(t => 700 + 400 * MathF.Min(1, t), 1.2f).Rough(23, 0.8f, n).Swell(0.3f, seconds * 0.4f), 0.1f, 0.7f)
            .Add(Signal.Scatter(seconds, 12, n, static chance => Signal.Steel(300 + chance.Next(200), 0.03f, chance.Next(), 2500), 1), 0.2f, 0.3f);
}
