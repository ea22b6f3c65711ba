/*
 * Builds footsteps and body movement from short contacts, grit, thumps and cloth. Boot is the one
 * step that depends on the floor: it takes two strikes from Contact and a scrape from Grit, and
 * both of these use Crunch for loose ground. Roll and Land reuse Boot with a stone floor and put
 * Rattle and Cloth on top, while Bare, Thud and Stomp have a fixed recipe. The number n seeds the
 * noise and in several methods also shifts the pitch; in Bare it adds 60 Hz per step without
 * wrapping.
 */
namespace GreyBastion.Art;

/// <summary>Synthesises footsteps. Force 0 is walking, 0.5 running, 1 sprinting.</summary>
internal static class FootstepSynth
{
    /// <summary>A boot step: heel, then sole. The gap between them shrinks with speed.</summary>
    public static AudioBuffer Boot(FloorMaterial ground, float force, int n)
    {
        // Heel and sole need their own buffers, because the sole is mixed into the heel. The
        // offset of 11 gives the sole another seed and another pitch step: with n at 0 the factors
        // are 0.92 and 1.07.
        var (heel, sole) = (Contact(ground, n), Contact(ground, n + 11));
        // The sole follows after 0.085 seconds at force 0, 0.05 at 0.5 and 0.015 at 1. Force
        // should stay within 0 to 1, since the sole's start time turns negative above about 1.21.
        // The grit moves forward more slowly, from 0.06 to 0.02 seconds, so it leads the sole when
        // walking and trails it just slightly in a sprint.
        return heel.Gain(0.8f + 0.6f * force)
            .Add(sole, 0.085f - 0.07f * force, 0.55f)
            .Add(Grit(ground, 0.05f + 0.02f * force, n), 0.06f - 0.04f * force, 0.3f + 0.35f * force)
            .Add(AudioBuffer.Thump(170, 75, 0.014f + 0.012f * force), 0, 0.25f + 0.25f * force);
    }

    /// <summary>The rattle of armour on each step.</summary>
    public static AudioBuffer Rattle(int n) =>
        AudioBuffer
            .Scatter(0.1f, 5, n, static random => AudioBuffer.Steel(900 + random.Next(900), 0.012f, random.Next(), 4600), 1)
            .Add(Cloth(0.12f, n), 0, 0.8f);

    /// <summary>The rustle of cloth and leather.</summary>
    public static AudioBuffer Cloth(float seconds, int n) =>
        AudioBuffer.Noise(seconds, n).BandPass(1500 + 140 * (n % 4), 0.7f).Flutter(60, 0.7f, n).Swell(seconds * 0.3f, seconds * 0.5f);

    /// <summary>A dragged foot.</summary>
    public static AudioBuffer Drag(int n) =>
        AudioBuffer
            .Noise(0.5f, n)
            .BandPass(t => 750 + 300 * MathF.Sin(t * 11 + n), 0.8f)
            .Flutter(48, 0.85f, n)
            .Swell(0.1f, 0.2f)
            .Add(
                AudioBuffer.Scatter(
                    0.45f,
                    16,
                    n,
                    static random => AudioBuffer.Noise(0.01f, random.Next()).BandPass(2600 + random.Next(2000), 1).Fade(0, 0.003f),
                    1
                ),
                0,
                0.6f
            );

    /// <summary>A zombie's bare foot.</summary>
    public static AudioBuffer Bare(int n) =>
        AudioBuffer
            .Noise(0.1f, n)
            .BandPass(620 + 60 * n, 0.7f)
            .Fade(0.002f, 0.016f)
            .Gain(2)
            .Add(AudioBuffer.Thump(150, 75, 0.014f), 0, 0.35f)
            .Add(FleshSynth.Squelch(0.07f, n), 0.01f, 0.4f);

    /// <summary>A giant's step, with falling debris.</summary>
    public static AudioBuffer Thud(int n) =>
        AudioBuffer
            .Noise(0.25f, n)
            .LowPass(t => 2600 * MathF.Exp(-t * 22) + 260)
            .Fade(0.001f, 0.045f)
            .Gain(2.2f)
            .Drive(1.4f)
            .Add(AudioBuffer.Thump(140, 50, 0.05f), 0, 0.6f)
            .Add(DestructionSynth.Rubble(0.35f, 8, n), 0.04f, 0.22f);

    /// <summary>A robot's step: steel plates and hydraulics.</summary>
    public static AudioBuffer Stomp(int n) =>
        MachineSynth
            .Slam(0.5f, n)
            .Gain(0.7f)
            .Add(AudioBuffer.Tone(0.22f, t => 260 - 500 * t, 0.7f, 1, 0.6f, 0.4f).Swell(0.03f, 0.12f), 0.03f, 0.1f)
            .Add(MachineSynth.Hiss(0.2f, n), 0.05f, 0.12f);

    /// <summary>A dodge roll: cloth, the back hitting the floor, then the feet.</summary>
    public static AudioBuffer Roll(int n) =>
        Cloth(0.42f, n)
            .Shape(static t => 0.5f + 0.5f * MathF.Sin(t * 18))
            .Add(AudioBuffer.Thump(150, 70, 0.03f), 0.13f, 0.4f)
            .Add(AudioBuffer.Noise(0.15f, n).BandPass(420, 0.7f).Fade(0.002f, 0.03f), 0.13f, 2)
            .Add(Rattle(n), 0.16f, 0.5f)
            .Add(Boot(FloorMaterial.Stone, 0.6f, n), 0.46f, 0.7f);

    /// <summary>A landing after a jump.</summary>
    public static AudioBuffer Land(int n) =>
        Boot(FloorMaterial.Stone, 1, n).Add(AudioBuffer.Thump(150, 60, 0.035f), 0, 0.5f).Add(Rattle(n), 0.02f, 0.5f).Add(Cloth(0.2f, n), 0.02f, 0.5f);

    /// <summary>
    /// One strike of a boot part on the floor, without weight or speed; Boot adds those through
    /// gain, timing and the thump. Most floors pair a body sound with a very short burst of noise
    /// for the attack.
    /// </summary>
    private static AudioBuffer Contact(FloorMaterial ground, int n)
    {
        // Four pitch steps, 0.92, 0.97, 1.02 and 1.07, keep successive steps from sounding alike
        // as n counts up. Snow does not use the factor and varies through its seed alone.
        var variation = 0.92f + 0.05f * (n % 4);
        // Stone has no arm of its own and takes the last one, as does any floor added to the enum
        // without an arm here.
        return ground switch
        {
            FloorMaterial.Steel => AudioBuffer
                .Steel(165 * variation, 0.045f, n, 900)
                .Gain(0.8f)
                .Add(AudioBuffer.Noise(0.03f, n).BandPass(2200, 0.8f).Fade(0, 0.004f), 0, 1.2f),
            FloorMaterial.Wood => DestructionSynth
                .Wood(210 * variation, 0.016f, n)
                .Gain(1.3f)
                .Add(AudioBuffer.Noise(0.03f, n).BandPass(1100, 0.8f).Fade(0, 0.005f), 0, 1),
            FloorMaterial.Tile => AudioBuffer
                .Struck(0.06f, 1450 * variation, 0.008f, n, 1, 1.6f, 2.7f)
                .Gain(1.7f)
                .Add(AudioBuffer.Noise(0.03f, n).BandPass(3600, 0.8f).Fade(0, 0.0035f), 0, 2.2f),
            FloorMaterial.Snow => Crunch(0.1f, 26, 1900, n).Gain(1.4f).Add(AudioBuffer.Noise(0.1f, n).BandPass(700, 0.7f).Swell(0.012f, 0.07f), 0, 0.8f),
            FloorMaterial.Earth => AudioBuffer
                .Noise(0.07f, n)
                .BandPass(620 * variation, 0.6f)
                .Fade(0.002f, 0.013f)
                .Gain(1.5f)
                .Add(Crunch(0.07f, 9, 1300, n), 0, 0.7f),
            _ => AudioBuffer
                .Noise(0.06f, n)
                .BandPass(1250 * variation, 0.7f)
                .Fade(0.0005f, 0.009f)
                .Gain(2.2f)
                .Add(AudioBuffer.Struck(0.05f, 520 * variation, 0.008f, n, 1, 1.9f, 3.2f), 0, 0.4f),
        };
    }

    /// <summary>
    /// The scrape under the sole. Loose ground stretches the given time, so 0.05 seconds become 0.1
    /// on snow and 0.075 on earth, because its separate grains need room to be heard. Stone, steel
    /// and tile share the bright noise of the last arm.
    /// </summary>
    private static AudioBuffer Grit(FloorMaterial ground, float seconds, int n) =>
        ground switch
        {
            FloorMaterial.Snow => Crunch(seconds * 2, 14, 2600, n),
            FloorMaterial.Earth => Crunch(seconds * 1.5f, 10, 1700, n),
            FloorMaterial.Wood => AudioBuffer.Noise(seconds, n).BandPass(1300, 0.8f).Flutter(120, 0.8f, n).Swell(0.01f, seconds * 0.7f).Gain(0.6f),
            _ => AudioBuffer.Noise(seconds, n).BandPass(4300, 0.8f).Flutter(150, 0.8f, n).Swell(0.008f, seconds * 0.7f),
        };

    /// <summary>
    /// Scatters 12 millisecond grains of noise over the given time. Each grain's band lies between
    /// pitch and just under three times pitch, so 1900 gives 1900 to 5699 Hz. The grain's seed is
    /// drawn before its band, and swapping the two draws would change the sound for every n.
    /// </summary>
    private static AudioBuffer Crunch(float seconds, int count, int pitch, int n) =>
        AudioBuffer.Scatter(
            seconds,
            count,
            n,
            random => AudioBuffer.Noise(0.012f, random.Next()).BandPass(pitch + random.Next(pitch * 2), 1.2f).Fade(0.0005f, 0.0025f),
            1
        );
}
