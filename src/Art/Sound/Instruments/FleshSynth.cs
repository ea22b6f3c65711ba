/*
 * Builds wet and blunt body sounds by layering filtered noise, struck tones and thumps, each added
 * at its own start time and level. The methods nest: Hit contains a Squelch, and Wound contains a
 * Hit, a Squelch and Bubbles, so a change to Squelch is heard in each of them. The number n seeds
 * the noise and, in Hit, also shifts the pitches a little, so equal arguments ask for the same
 * variant.
 */
namespace GreyBastion.Art;

/// <summary>Synthesises impacts on bodies.</summary>
internal static class FleshSynth
{
    /// <summary>A blunt hit: a slap, a thump and a wet layer. Weight goes from 0 (a tap) to 1 (heavy).</summary>
    public static AudioBuffer Hit(float weight, int n) =>
        AudioBuffer
            .Noise(0.12f, n)
            .BandPass(1600 - 600 * weight + 90 * (n % 5), 0.7f)
            .Fade(0.001f, 0.012f + 0.01f * weight)
            .Gain(2.6f)
            .Add(AudioBuffer.Noise(0.2f, n + 7).BandPass(330 - 110 * weight + 17 * (n % 6), 0.9f).Fade(0.002f, 0.026f + 0.02f * weight), 0, 2.6f + weight)
            .Add(AudioBuffer.Struck(0.1f, 330 + 31 * (n % 7), 0.014f, n, 1, 1.7f, 2.6f, 4.3f), 0.002f, 0.4f)
            .Add(Squelch(0.13f, n), 0.012f, 0.9f)
            .Drive(1.6f)
            .Add(AudioBuffer.Thump(230 - 60 * weight, 88 - 22 * weight, 0.024f + 0.02f * weight), 0, 0.4f + 0.4f * weight);

    /// <summary>A bone cracking.</summary>
    public static AudioBuffer Bone(int n) =>
        AudioBuffer.Scatter(
            0.05f,
            5,
            n,
            static random =>
                AudioBuffer
                    .Struck(0.05f, 900 + random.Next(1500), 0.006f, random.Next(), 1, 1.6f, 2.9f)
                    .Add(AudioBuffer.Noise(0.01f, random.Next()).HighPass(1500).Fade(0, 0.002f))
        );

    /// <summary>A tearing wound with a splatter.</summary>
    public static AudioBuffer Wound(int n) =>
        AudioBuffer
            .Noise(0.2f, n)
            .BandPass(t => 2600 - 7000 * t, 1.1f)
            .Flutter(120, 0.85f, n)
            .Fade(0.01f, 0.045f)
            .Gain(1.4f)
            .Add(Hit(0.5f, n + 20), 0, 0.6f)
            .Add(Squelch(0.34f, n + 2), 0.03f, 1.3f)
            .Add(Bubbles(0.4f, 40, n), 0.05f, 0.12f);

    /// <summary>A wet squelch: noise through a randomly moving narrow band.</summary>
    public static AudioBuffer Squelch(float seconds, int n)
    {
        // Starting at a fraction of 1 makes the first callback pick a target at once, so the band
        // leaves 900 Hz from the start.
        var (random, from, to, fraction) = (new Random(n), 900f, 900f, 1f);
        return AudioBuffer
            .Noise(seconds, n)
            .BandPass(
                _ =>
                {
                    // The step counts callbacks, not seconds: a glide takes 12 calls, from 0 to
                    // 0.99, and the next step to 1.08 starts a new one.
                    fraction += 0.09f;
                    // The right side is read before anything is assigned, so the old target
                    // becomes the new start and the band moves on without a jump. Targets lie from
                    // 350 up to 2250 Hz.
                    if (fraction >= 1)
                        (from, to, fraction) = (to, 350 + 1900 * random.NextSingle(), 0);
                    return from + (to - from) * fraction;
                },
                3.5f
            )
            .Flutter(75, 0.9f, n)
            .Fade(0.008f, seconds * 0.3f)
            .Gain(1.6f);
    }

    /// <summary>Small bursting bubbles.</summary>
    public static AudioBuffer Bubbles(float seconds, int count, int n) =>
        AudioBuffer.Scatter(
            seconds,
            count,
            n,
            static random =>
            {
                var pitch = 420 + random.Next(2600);
                // The pitch climbs by 44 percent over the 0.02 seconds, for example from 1000 to
                // 1440 Hz.
                return AudioBuffer.Tone(0.02f, t => pitch * (1 + 22 * t), 1).Fade(0.001f, 0.0035f);
            },
            1.3f
        );

    /// <summary>A drop of water.</summary>
    public static AudioBuffer Drop(float pitch) => AudioBuffer.Tone(0.06f, t => pitch * (1 + 9 * t), 1).Fade(0.001f, 0.01f);

    /// <summary>Three gulps out of a bottle.</summary>
    public static AudioBuffer Gulps()
    {
        var signal = MachineSynth.Click(1500, 3).Gain(0.5f);
        // Gulps start at 0.12, 0.37 and 0.62 seconds, each 50 Hz higher than the last. The pitch
        // callback captures the shared loop variable, so Tone has to use it before i moves on.
        for (var i = 0; i < 3; i++)
            signal
                .Add(AudioBuffer.Tone(0.13f, t => 210 + 50 * i + 2300 * t, 1, 0.3f).Swell(0.02f, 0.07f), 0.12f + i * 0.25f, 0.8f)
                .Add(AudioBuffer.Noise(0.1f, i).BandPass(900, 1.2f).Swell(0.02f, 0.05f), 0.12f + i * 0.25f, 0.8f);
        return signal;
    }
}
