/*
 * Builds gun and explosion sounds from noise whose low-pass filter closes quickly, as in Shot and
 * Blast, and from timed metal clicks, as in Reload and Empty. Shot and Blast drive the noise first
 * and add the thump afterwards, which keeps the low push out of the distortion. A larger size
 * lengthens the noise and lowers the thump.
 */
namespace GreyBastion.Art;

/// <summary>Synthesises firearms and explosions.</summary>
internal static class GunSynth
{
    /// <summary>A shot: crack, muzzle blast, the push in the chest, bolt action and the room. Size goes from 0 (a pistol) to 1 (a cannon).</summary>
    public static AudioBuffer Shot(float size, int n)
    {
        // The filter starts at 6650 Hz and falls towards 450, more slowly for big guns: after 0.1
        // seconds it is near 660 Hz at size 0 and near 1290 at size 1.
        var gas = AudioBuffer
            .Noise(0.3f + 0.2f * size, n)
            .LowPass(t => 6200 * MathF.Exp(-t * (34 - 14 * size)) + 450)
            .Fade(0.0005f, 0.03f + 0.035f * size)
            .Gain(1.6f)
            .Add(AudioBuffer.Noise(0.02f, n + 2).BandPass(2600, 0.7f).Fade(0, 0.003f), 0, 2)
            .Add(AudioBuffer.Noise(0.25f, n + 3).BandPass(360 - 150 * size, 0.8f).Fade(0.001f, 0.035f + 0.035f * size), 0, 2.6f)
            .Drive(2.2f)
            .LowPass(7000)
            .Add(AudioBuffer.Thump(230 - 70 * size, 88 - 30 * size, 0.05f + 0.035f * size), 0, 0.85f);
        // The room's answer starts duller than the shot, at 1320 Hz, and lasts longer, from 0.7 to
        // 1.2 seconds.
        var echo = AudioBuffer.Noise(0.7f + 0.5f * size, n + 4).BandPass(t => 1100 * MathF.Exp(-t * 4) + 220, 0.6f).Fade(0.01f, 0.13f + 0.1f * size);
        // One echo buffer is mixed in three times, each later and quieter, like reflections from
        // walls at different distances. This relies on Add leaving its argument unchanged. The two
        // clicks of the action fall between the echoes.
        return gas.Add(echo, 0.03f, 0.5f)
            .Add(echo, 0.071f, 0.32f)
            .Add(echo, 0.113f, 0.24f)
            .Add(MachineSynth.Click(2300 - 700 * size + 60 * n, n), 0.05f, 0.16f)
            .Add(MachineSynth.Click(1700 - 500 * size, n + 1), 0.095f, 0.2f);
    }

    /// <summary>A reload: magazine out, magazine in, slide.</summary>
    public static AudioBuffer Reload(float size, int n) =>
        MachineSynth
            .Click(1500 - 500 * size, n)
            .Add(Slide(0.09f, n), 0.03f, 0.5f)
            .Add(MachineSynth.Click(1000 - 300 * size, n + 2), 0.42f, 1.1f)
            .Add(AudioBuffer.Thump(300, 160, 0.015f), 0.42f, 0.5f)
            .Add(Slide(0.1f, n + 3), 0.7f, 0.7f)
            .Add(MachineSynth.Click(1900 - 600 * size, n + 4), 0.8f, 1.3f);

    /// <summary>The dry click of an empty gun.</summary>
    public static AudioBuffer Empty(int n) => MachineSynth.Click(2100, n).Add(MachineSynth.Click(1300, n + 1), 0.035f, 0.5f);

    /// <summary>A shell casing hitting the floor.</summary>
    public static AudioBuffer Casing(int n) =>
        AudioBuffer
            .Steel(2300 + 130 * n, 0.04f, n, 6500)
            .Add(AudioBuffer.Steel(2500 + 90 * n, 0.03f, n, 6500), 0.13f, 0.6f)
            .Add(AudioBuffer.Steel(2400, 0.02f, n, 6500), 0.21f, 0.35f);

    /// <summary>An explosion. Size goes from 0 (small) to 1 (large).</summary>
    public static AudioBuffer Blast(float size, int n) =>
        AudioBuffer
            .Noise(1.1f + 0.9f * size, n)
            .LowPass(t => 7500 * MathF.Exp(-t * (9 - 4 * size)) + 260)
            .Fade(0.001f, 0.16f + 0.2f * size)
            .Gain(1.5f)
            .Add(AudioBuffer.Noise(0.03f, n + 2).HighPass(1800).Fade(0, 0.004f), 0, 2)
            .Add(AudioBuffer.Noise(1 + size, n + 5).BandPass(190, 0.8f).Flutter(14, 0.8f, n).Fade(0.05f, 0.3f + 0.3f * size), 0.05f, 1.6f)
            .Drive(2.2f)
            .Add(AudioBuffer.Thump(170, 42, 0.11f + 0.1f * size), 0, 0.9f)
            .Add(DestructionSynth.Rubble(0.9f + 0.5f * size, 26 + (int)(20 * size), n), 0.16f, 0.5f);

    /// <summary>
    /// Metal sliding on metal: the band rises by 9000 Hz per second, so a longer slide ends higher,
    /// at 3210 Hz after 0.09 seconds and 3300 after 0.1.
    /// </summary>
    private static AudioBuffer Slide(float seconds, int n) =>
        AudioBuffer.Noise(seconds, n).BandPass(t => 2400 + 9000 * t, 1.6f).Flutter(300, 0.6f, n).Swell(0.01f, 0.03f);
}
