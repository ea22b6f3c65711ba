/*
 * Turns a handful of settings into cries, grunts, breaths and zombie sounds: each is a
 * FormantVoice rendered to a buffer, most of them then fluttered, filtered or mixed with noise.
 * The number n picks the variant, setting things such as length, vowels or pitch, and also feeds
 * the render seed, so nothing here depends on shared state or on the order of calls. The human
 * voices are given their formant scale by the caller, while the zombies and the giant carry their
 * own. Arch draws most of the pitch curves that rise and fall, and Breath supplies the airy parts
 * of Effort and Pant.
 */
using static GreyBastion.Art.FormantVoice;

namespace GreyBastion.Art;

/// <summary>Synthesises human and zombie voices.</summary>
internal static class VoiceSynth
{
    /// <summary>A death cry at a base pitch.</summary>
    public static AudioBuffer Cry(float pitch, float formantScale, int n) =>
        new FormantVoice
        {
            Seconds = 0.8f + 0.12f * (n % 4),
            Pitch = fraction => pitch * (1 + 0.75f * Arch(fraction, 0.16f + 0.04f * (n % 3)) - 0.35f * fraction) * (1 + 0.02f * MathF.Sin(fraction * 40)),
            Vowels = (n % 3) switch
            {
                0 => [Uh, Ah, Ah, Oh],
                1 => [Ah, Ah, Uh],
                _ => [Eh, Ah, Oh, Oo],
            },
            FormantScale = formantScale,
            Breath = 0.2f + 0.05f * (n % 3),
            Roughness = 0.35f + 0.08f * (n % 2),
            Strain = 2.6f,
            Release = 0.6f,
        }.Render(n * 31 + (int)pitch);

    /// <summary>A short grunt of pain or effort.</summary>
    public static AudioBuffer Grunt(float pitch, float formantScale, int n) =>
        new FormantVoice
        {
            Seconds = 0.2f + 0.05f * (n % 3),
            Pitch = fraction => pitch * (1.3f - 0.5f * fraction),
            Vowels = (n % 3) switch
            {
                0 => [Uh, Ah],
                1 => [Eh, Uh],
                _ => [Oh, Uh],
            },
            FormantScale = formantScale,
            Breath = 0.35f,
            Roughness = 0.3f,
            Strain = 2,
            Attack = 0.1f,
            Release = 0.7f,
        }.Render(n * 17 + (int)pitch);

    /// <summary>The hero's effort: a clear push from the chest that ends in a breath.</summary>
    public static AudioBuffer Effort(float pitch, float formantScale, int n) =>
        new FormantVoice
        {
            Seconds = 0.17f + 0.04f * (n % 3),
            Pitch = fraction => pitch * (1.05f + 0.35f * Arch(fraction, 0.25f) - 0.2f * fraction),
            Vowels = (n % 3) switch
            {
                0 => [Ah, Uh],
                1 => [Uh, Ah],
                _ => [Eh, Ah],
            },
            FormantScale = formantScale,
            Breath = 0.12f,
            Roughness = 0.12f,
            Strain = 2.8f,
            Attack = 0.05f,
            Release = 0.5f,
        }
            .Render(n * 11 + (int)pitch)
            .Add(Breath(0.2f, formantScale, [Ah, Uh], 0.15f, n), 0.13f, 0.3f);

    /// <summary>A raider's shout: hoarse, with a hard start, and muffled by a mask.</summary>
    public static AudioBuffer Bark(float pitch, float formantScale, int n) =>
        AudioBuffer
            .Noise(0.04f, n)
            .BandPass(1300 + 240 * n, 1.2f)
            .Fade(0.001f, 0.012f)
            .Gain(0.6f)
            .Add(
                new FormantVoice
                {
                    Seconds = 0.26f + 0.06f * (n % 3),
                    Pitch = fraction => pitch * (1.5f - 0.65f * fraction),
                    Vowels = (n % 3) switch
                    {
                        0 => [Oh, Ah, Uh],
                        1 => [Ah, Oh],
                        _ => [Uh, Eh, Uh],
                    },
                    FormantScale = formantScale,
                    Breath = 0.5f,
                    Roughness = 0.62f,
                    Strain = 4.5f,
                    Attack = 0.06f,
                    Release = 0.55f,
                }.Render(n * 37 + (int)pitch),
                0.02f
            )
            .LowPass(2600);

    /// <summary>One exhausted breath, in and out.</summary>
    public static AudioBuffer Pant(float formantScale, int n) =>
        Breath(0.32f, formantScale, [Eh, Ih], 0.5f, n).Gain(0.55f).Add(Breath(0.42f, formantScale, [Ah, Uh], 0.15f, n + 7), 0.4f + 0.03f * n);

    /// <summary>A zombie's idle sound, in seven variants: moans, gurgles, a hiss and a snarl.</summary>
    public static AudioBuffer Moan(int n)
    {
        // Numbers count from 1: 1 to 7 give variants 0 to 6, and 8 starts again at 0. Moans 1 and
        // 8 share pitch curve, vowels and length but still differ in detail, because the seeds
        // below take n and not the variant.
        var variant = (n - 1) % 7;
        // The remainder applies to 9 * variant before 58 is added, which keeps the base between 58
        // and 85 and out of step with the variant: 58, 67, 76, 85, 63, 72, 81. Variants 3 and 5
        // bring their own pitch curves and ignore it.
        var low = 58 + 9 * variant % 31;
        // The lengths are scattered in the same way: variant * 3 % 5 runs 0, 3, 1, 4, 2, 0, 3, so
        // a moan lasts from 1 to 1.68 seconds. Variant 3 leaps from 90 to 185 and back, and 5
        // climbs from 70 to 230 and stops at the top; both get the quick attack. Variant 4 is the
        // hiss, by its breath of 1.5 alone. The others swell by about a third and end 15% below
        // their base.
        var moan = new FormantVoice
        {
            Seconds = 1 + 0.17f * (variant * 3 % 5),
            Pitch = variant switch
            {
                3 => fraction => 90 + 95 * Arch(fraction, 0.35f),
                5 => fraction => 70 + 160 * fraction * fraction,
                _ => fraction => low * (1 + 0.35f * Arch(fraction, 0.3f + 0.1f * (variant % 3)) - 0.15f * fraction),
            },
            Vowels = variant switch
            {
                0 => [Oo, Uh, Oh],
                1 => [Uh, Oh, Oo],
                2 => [Ah, Uh, Uh, Oo],
                3 => [Eh, Ah, Uh],
                4 => [Oh, Eh, Oh],
                5 => [Oo, Ah, Eh],
                _ => [Uh, Oo, Uh, Oh],
            },
            FormantScale = 0.84f + 0.04f * (variant % 3),
            Breath = variant == 4 ? 1.5f : 0.4f,
            Roughness = 0.7f + 0.05f * (variant % 5),
            Strain = 3.2f,
            Attack = variant is 3 or 5 ? 0.1f : 0.25f,
            Release = 0.45f,
        }.Render(n * 13);
        // Variants 1 and 6 are the gurgles: a faster, deeper flutter with wet sounds over it.
        // Those run from 0.15 to 1.05 seconds and so end inside the moan, which lasts 1.51 seconds
        // in both variants; a shorter length there would leave them sounding on after the voice.
        return variant is 1 or 6
            ? moan.Flutter(17, 0.75f, n).Add(FleshSynth.Squelch(0.9f, n), 0.15f, 0.35f).Add(FleshSynth.Bubbles(0.9f, 40, n), 0.15f, 0.07f)
            : moan.Flutter(9, 0.3f, n);
    }

    /// <summary>A zombie's shriek on noticing the player.</summary>
    public static AudioBuffer Shriek(int n) =>
        new FormantVoice
        {
            Seconds = 0.9f + 0.1f * n,
            Pitch = fraction => (150 + 40 * n) * (1 + 1.4f * Arch(fraction, 0.3f)),
            Vowels = [Uh, Eh, Ah, Eh],
            FormantScale = 0.95f,
            Breath = 0.7f,
            Roughness = 0.85f,
            Strain = 5,
            Attack = 0.12f,
            Release = 0.4f,
        }
            .Render(n * 19)
            .Flutter(38, 0.5f, n);

    /// <summary>A zombie's short snarl when it is hit or bites.</summary>
    public static AudioBuffer Snarl(int n) =>
        new FormantVoice
        {
            Seconds = 0.4f + 0.07f * n,
            Pitch = fraction => (95 + 14 * n) * (1.2f - 0.4f * fraction),
            Vowels = [Eh, Uh, Oh],
            FormantScale = 0.86f,
            Breath = 0.6f,
            Roughness = 0.9f,
            Strain = 4,
            Attack = 0.08f,
            Release = 0.6f,
        }
            .Render(n * 23)
            .Flutter(31, 0.6f, n);

    /// <summary>A giant's roar.</summary>
    public static AudioBuffer Roar(int n) =>
        new FormantVoice
        {
            Seconds = 1.5f + 0.2f * n,
            Pitch = fraction => (62 + 9 * n) * (1 + 0.9f * Arch(fraction, 0.3f)),
            Vowels = [Oo, Ah, Ah, Oh],
            FormantScale = 0.68f,
            Breath = 0.5f,
            Roughness = 0.8f,
            Strain = 6,
            Attack = 0.14f,
            Release = 0.4f,
        }
            .Render(n * 29)
            .Flutter(26, 0.45f, n)
            .Add(AudioBuffer.Noise(1.5f, n).LowPass(300).Swell(0.2f, 0.9f), 0, 0.5f);

    /// <summary>A curve that rises to 1 at a given fraction and falls back to 0.</summary>
    private static float Arch(float fraction, float at) =>
        fraction < at ? MathF.Sin(MathF.PI / 2 * fraction / at) : MathF.Cos(MathF.PI / 2 * (fraction - at) / (1 - at));

    /// <summary>
    /// Air without a tune: the pitch stays flat at 90, and a Breath of 3 is twice the highest that
    /// any voice above uses. The caller shapes it through the vowels and the attack, as in Pant,
    /// where the breath in has an attack of 0.5 and the breath out 0.15. The seed comes from n
    /// alone, so two breaths in one sound need different numbers to get different seeds; Pant
    /// passes n + 7 for its second.
    /// </summary>
    private static AudioBuffer Breath(float seconds, float formantScale, (float, float)[] vowels, float attack, int n) =>
        new FormantVoice
        {
            Seconds = seconds,
            FormantScale = formantScale,
            Pitch = static _ => 90,
            Vowels = vowels,
            Breath = 3,
            Attack = attack,
            Release = 0.5f,
            Strain = 1,
        }.Render(n * 5 + 1);
}
