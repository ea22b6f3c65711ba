/*
 * Builds machine sounds as small timelines, in which each layer is added at the second where that
 * part of the mechanism acts. Click is the smallest piece and Bolt is made from it; Gate and Lift
 * open with a Bolt, Servo ends with one, and Gate and Slide close with a Slam. Weight lowers
 * pitches and, in Slam, lengthens the ring. The argument seconds is the time of the movement, and
 * the closing sounds ring on after it.
 */
namespace GreyBastion.Art;

/// <summary>Synthesises machinery: latches, gates, lids, lifts and valves.</summary>
internal static class MachineSynth
{
    /// <summary>A small metal latch.</summary>
    public static AudioBuffer Click(float pitch, int n) =>
        AudioBuffer.Struck(0.07f, pitch, 0.007f, n, 1, 2.3f, 3.9f, 5.2f).Add(AudioBuffer.Noise(0.01f, n).HighPass(3500).Fade(0, 0.0015f), 0, 0.9f);

    /// <summary>A heavy sliding gate: bolt, chain and end stop.</summary>
    public static AudioBuffer Gate(float seconds, float weight, int n)
    {
        // The chain is built in its own buffer so that all its links can be placed and levelled as
        // one layer.
        var chain = new AudioBuffer(seconds);
        // Link gaps cycle through three lengths, pitches through four and levels through two, so
        // the pattern repeats only after 12 links. At weight 0 the links fall at 0.05, 0.125,
        // 0.212 and 0.311 seconds. The gap is computed before i is raised, so it belongs to the
        // link just placed.
        for (var (at, i) = (0.05f, 0); at < seconds; at += 0.075f + 0.02f * weight + 0.012f * (i % 3), i++)
            chain.Add(AudioBuffer.Steel(300 - 90 * weight + 40 * (i % 4), 0.018f, n + i, 2300), at, 0.7f + 0.3f * (i % 2));
        // Chain, rumble and motor all start at 0.12 seconds, after the bolt, and the slam comes
        // when they end. Anything timed to the end stop must therefore count 0.12 plus seconds.
        // The motor climbs from 62 to 86 Hz in the first third of a second.
        return Bolt(weight, n)
            .Add(chain, 0.12f, 0.55f)
            .Add(AudioBuffer.Noise(seconds, n).BandPass(t => 420 + 160 * MathF.Sin(t * 9), 0.9f).Flutter(33, 0.7f, n).Swell(0.08f, 0.08f), 0.12f, 0.8f)
            .Add(AudioBuffer.Tone(seconds, t => 62 + 24 * MathF.Min(1, t * 3), 0.4f, 1, 0.4f, 0.7f, 0.3f, 0.4f).Swell(0.1f, 0.1f), 0.12f, 0.16f)
            .Add(Slam(weight, n), 0.12f + seconds);
    }

    /// <summary>A bolt being drawn.</summary>
    public static AudioBuffer Bolt(float weight, int n) =>
        Click(900 - 400 * weight, n).Gain(1.2f).Add(AudioBuffer.Steel(260, 0.03f, n, 1800), 0.02f, 0.8f).Add(AudioBuffer.Thump(200, 90, 0.03f), 0.02f, 0.7f);

    /// <summary>An iron door slamming.</summary>
    public static AudioBuffer Slam(float weight, int n) =>
        AudioBuffer
            .Steel(190 - 80 * weight, 0.09f + 0.07f * weight, n, 1100)
            .Add(AudioBuffer.Noise(0.2f, n).BandPass(900 - 400 * weight, 0.6f).Fade(0, 0.02f + 0.02f * weight), 0, 3)
            .Drive(1.4f)
            .Add(AudioBuffer.Thump(190, 55, 0.035f + 0.04f * weight), 0, 0.7f);

    /// <summary>A creaking hinge.</summary>
    public static AudioBuffer Creak(float seconds, float pitch, int n)
    {
        // The extra 0.1 seconds leave room for the last click, which may start just before the end
        // and lasts 0.05.
        var (random, signal) = (new Random(n), new AudioBuffer(seconds + 0.1f));
        // A creak is a row of clicks whose rate follows half a sine: about 40 per second at both
        // ends and 115 in the middle, with each gap varied by up to 40 percent. The rate cannot
        // fall below 40 while at is within the range, so the loop keeps advancing. Pitch climbs by
        // up to 35 percent along the way.
        for (var at = 0f; at < seconds; at += (0.6f + 0.8f * random.NextSingle()) / (40 + 75 * MathF.Sin(MathF.PI * at / seconds)))
            signal.Add(AudioBuffer.Struck(0.05f, pitch * (1 + 0.35f * at / seconds), 0.009f, n, 1, 1.62f, 2.9f, 4.6f), at, 0.5f + 0.5f * random.NextSingle());
        // Fades in over 0.05 seconds and out over the last 0.2, which begin 0.1 before the
        // movement ends. For the 0.42 seconds of Lid the level is full until 0.32, half at 0.42
        // and zero at 0.52.
        return signal.Shape(t => MathF.Min(1, MathF.Min(t / 0.05f, MathF.Max(0, seconds + 0.1f - t) / 0.2f)));
    }

    /// <summary>A chest opening: latch, hinge and the lid falling back.</summary>
    public static AudioBuffer Lid(int n) =>
        Click(1700, n)
            .Add(Click(1100, n + 1), 0.05f, 0.9f)
            .Add(Creak(0.42f, 430 + 40 * n, n), 0.1f, 0.7f)
            .Add(DestructionSynth.Wood(170, 0.03f, n), 0.55f, 1.3f)
            .Add(AudioBuffer.Steel(420, 0.04f, n, 2600), 0.55f, 0.4f);

    /// <summary>A pneumatic hiss, for doors and shields.</summary>
    public static AudioBuffer Hiss(float seconds, int n) =>
        AudioBuffer
            .Thump(260, 110, 0.02f)
            .Add(AudioBuffer.Noise(seconds, n).BandPass(t => 5600 - 3400 * t / seconds, 0.9f).Swell(0.012f, seconds * 0.75f), 0.01f, 1.3f);

    /// <summary>A sliding door: hiss, rollers and seal.</summary>
    public static AudioBuffer Slide(float seconds, int n) =>
        Hiss(seconds * 0.6f, n)
            .Add(AudioBuffer.Noise(seconds, n + 1).BandPass(t => 650 + 500 * t / seconds, 1).Flutter(55, 0.6f, n).Swell(0.05f, 0.06f), 0.04f, 1)
            .Add(AudioBuffer.Tone(seconds, t => 130 + 170 * MathF.Sin(MathF.PI * t / seconds), 1, 0.5f, 0.4f, 0.2f).Swell(0.05f, 0.1f), 0.04f, 0.2f)
            .Add(Slam(0.1f, n), seconds, 0.4f);

    /// <summary>A servo motor that moves and locks.</summary>
    public static AudioBuffer Servo(float seconds, int n) =>
        AudioBuffer
            .Tone(seconds, t => 190 + 30 * n + 420 * MathF.Sin(MathF.PI * 0.6f * t / seconds), 0.7f, 1, 0.5f, 0.6f, 0.3f, 0.4f)
            .Drive(1.6f)
            .Flutter(70, 0.3f, n)
            .Swell(0.03f, 0.07f)
            .Gain(0.5f)
            .Add(AudioBuffer.Noise(seconds, n).BandPass(t => 1500 + 1600 * t / seconds, 2).Flutter(130, 0.5f, n).Swell(0.03f, 0.07f), 0, 0.7f)
            .Add(Bolt(0.6f, n), seconds - 0.02f, 0.7f);

    /// <summary>A lift: brake release, motor and cables.</summary>
    public static AudioBuffer Lift(float seconds, int n) =>
        Bolt(0.7f, n)
            .Add(
                AudioBuffer
                    .Tone(seconds, t => 46 + 58 * MathF.Min(1, t * 0.9f), 0.6f, 1, 0.7f, 0.8f, 0.5f, 0.4f, 0.3f, 0.3f)
                    .Drive(1.5f)
                    .Flutter(12, 0.25f, n)
                    .Swell(0.25f, seconds * 0.4f),
                0.1f,
                0.5f
            )
            .Add(AudioBuffer.Noise(seconds, n).BandPass(t => 700 + 400 * MathF.Min(1, t), 1.2f).Flutter(23, 0.8f, n).Swell(0.3f, seconds * 0.4f), 0.1f, 0.7f)
            .Add(AudioBuffer.Scatter(seconds, 12, n, static random => AudioBuffer.Steel(300 + random.Next(200), 0.03f, random.Next(), 2500), 1), 0.2f, 0.3f);
}
