using static GreyBastion.Art.Throat;

namespace GreyBastion.Art;

/// <summary>What people cry, and what is left of them afterwards.</summary>
internal static class Voices
{
    /// <summary>The last cry of somebody whose voice lies at a pitch.</summary>
    public static Signal Cry(float pitch, float smallness, int n) => new Throat
    {
        Seconds = 0.8f + 0.12f * (n % 4),
        Pitch = part => pitch * (1 + 0.75f * Bow(part, 0.16f + 0.04f * (n % 3)) - 0.35f * part) * (1 + 0.02f * MathF.Sin(part * 40)),
        Vowels = (n % 3) switch { 0 => [Uh, Ah, Ah, Oh], 1 => [Ah, Ah, Uh], _ => [Eh, Ah, Oh, Oo] },
        Smallness = smallness,
        Breath = 0.2f + 0.05f * (n % 3),
        Rot = 0.35f + 0.08f * (n % 2),
        Strain = 2.6f,
        Release = 0.6f,
    }.Voice(n * 31 + (int)pitch);

    /// <summary>Short and hard: somebody was hit, or puts all his weight into a blow.</summary>
    public static Signal Grunt(float pitch, float smallness, int n) => new Throat
    {
        Seconds = 0.2f + 0.05f * (n % 3),
        Pitch = part => pitch * (1.3f - 0.5f * part),
        Vowels = (n % 3) switch { 0 => [Uh, Ah], 1 => [Eh, Uh], _ => [Oh, Uh] },
        Smallness = smallness,
        Breath = 0.35f,
        Rot = 0.3f,
        Strain = 2,
        Attack = 0.1f,
        Release = 0.7f,
    }.Voice(n * 17 + (int)pitch);

    /// <summary>One breath of somebody who has run too far: in, and out.</summary>
    public static Signal Pant(float smallness, int n) =>
        Breath(0.32f, smallness, [Eh, Ih], 0.5f, n).Gain(0.55f).Add(Breath(0.42f, smallness, [Ah, Uh], 0.15f, n + 7), 0.4f + 0.03f * n);

    /// <summary>The common dead, in seven moods: moans, gurgles, a hiss, a snarl.</summary>
    public static Signal Moan(int n)
    {
        var mood = (n - 1) % 7;
        var low = 58 + 9 * mood % 31;
        var moan = new Throat
        {
            Seconds = 1 + 0.17f * (mood * 3 % 5),
            Pitch = mood switch
            {
                3 => part => 90 + 95 * Bow(part, 0.35f),
                5 => part => 70 + 160 * part * part,
                _ => part => low * (1 + 0.35f * Bow(part, 0.3f + 0.1f * (mood % 3)) - 0.15f * part),
            },
            Vowels = mood switch { 0 => [Oo, Uh, Oh], 1 => [Uh, Oh, Oo], 2 => [Ah, Uh, Uh, Oo], 3 => [Eh, Ah, Uh], 4 => [Oh, Eh, Oh], 5 => [Oo, Ah, Eh], _ => [Uh, Oo, Uh, Oh] },
            Smallness = 0.84f + 0.04f * (mood % 3),
            Breath = mood == 4 ? 1.5f : 0.4f,
            Rot = 0.7f + 0.05f * (mood % 5),
            Strain = 3.2f,
            Attack = mood is 3 or 5 ? 0.1f : 0.25f,
            Release = 0.45f,
        }.Voice(n * 13);
        return mood is 1 or 6 ? moan.Rough(17, 0.75f, n).Add(Flesh.Squelch(0.9f, n), 0.15f, 0.35f).Add(Flesh.Bubbles(0.9f, 40, n), 0.15f, 0.07f) : moan.Rough(9, 0.3f, n);
    }

    /// <summary>It has smelled somebody.</summary>
    public static Signal Shriek(int n) => new Throat
    {
        Seconds = 0.9f + 0.1f * n,
        Pitch = part => (150 + 40 * n) * (1 + 1.4f * Bow(part, 0.3f)),
        Vowels = [Uh, Eh, Ah, Eh],
        Smallness = 0.95f,
        Breath = 0.7f,
        Rot = 0.85f,
        Strain = 5,
        Attack = 0.12f,
        Release = 0.4f,
    }.Voice(n * 19).Rough(38, 0.5f, n);

    /// <summary>Short and wet, out of a throat that was just hit, or that bites.</summary>
    public static Signal Snarl(int n) => new Throat
    {
        Seconds = 0.4f + 0.07f * n,
        Pitch = part => (95 + 14 * n) * (1.2f - 0.4f * part),
        Vowels = [Eh, Uh, Oh],
        Smallness = 0.86f,
        Breath = 0.6f,
        Rot = 0.9f,
        Strain = 4,
        Attack = 0.08f,
        Release = 0.6f,
    }.Voice(n * 23).Rough(31, 0.6f, n);

    /// <summary>Something with lungs like a boiler.</summary>
    public static Signal Roar(int n) => new Throat
    {
        Seconds = 1.5f + 0.2f * n,
        Pitch = part => (62 + 9 * n) * (1 + 0.9f * Bow(part, 0.3f)),
        Vowels = [Oo, Ah, Ah, Oh],
        Smallness = 0.68f,
        Breath = 0.5f,
        Rot = 0.8f,
        Strain = 6,
        Attack = 0.14f,
        Release = 0.4f,
    }.Voice(n * 29).Rough(26, 0.45f, n).Add(Signal.Noise(1.5f, n).Low(300).Swell(0.2f, 0.9f), 0, 0.5f);

    /// <summary>Up to 1 at a moment, and down again.</summary>
    private static float Bow(float part, float at) => part < at ? MathF.Sin(MathF.PI / 2 * part / at) : MathF.Cos(MathF.PI / 2 * (part - at) / (1 - at));

    private static Signal Breath(float seconds, float smallness, (float, float)[] mouth, float attack, int n) =>
        new Throat { Seconds = seconds, Smallness = smallness, Pitch = static _ => 90, Vowels = mouth, Breath = 3, Attack = attack, Release = 0.5f, Strain = 1 }.Voice(n * 5 + 1);
}
