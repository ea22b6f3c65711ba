namespace GreyBastion.Art;

/// <summary>How a character's speech sounds.</summary>
/// <param name="Pitch">The middle of the voice in hertz: about 110 for a man, 200 for a woman.</param>
/// <param name="Size">Scales the formants; 1 is an adult man, higher is a smaller head.</param>
internal sealed record Speaker(float Pitch, float Size)
{
    private static readonly Dictionary<string, Speaker> all = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Ysolde"] = new(196, 1.15f) { Melody = 0.22f, Breath = 0.16f },
        ["UpgradeCenter"] = new(228, 1.2f)
        {
            Melody = 0.3f,
            Pace = 7.2f,
            Strain = 1.9f,
        },
        ["Brennick"] = new(84, 0.9f)
        {
            Pace = 4.9f,
            Roughness = 0.34f,
            Strain = 2.4f,
        },
        ["SkyHacker"] = new(146, 1.07f)
        {
            Pace = 8.2f,
            Melody = 0.16f,
            Breath = 0.1f,
        },
        ["DarkWalker"] = new(70, 0.84f)
        {
            Pace = 4.3f,
            Melody = 0.08f,
            Breath = 0.5f,
            Roughness = 0.42f,
        },
        ["Queen"] = new(172, 1.1f)
        {
            Pace = 4.6f,
            Melody = 0.26f,
            Breath = 0.3f,
        },
        ["Fisher"] = new(118, 0.97f) { Roughness = 0.3f, Melody = 0.24f },
        ["EnergyDrink"] = new(98, 0.93f)
        {
            Pace = 5,
            Melody = 0.3f,
            Roughness = 0.2f,
        },
        ["Fishing"] = new(104, 1)
        {
            Pace = 4,
            Roughness = 0.5f,
            Breath = 0.35f,
        },
        ["SecretShop"] = new(182, 1.12f)
        {
            Pace = 6,
            Melody = 0.1f,
            Breath = 0.9f,
        },
        ["Story"] = new(208, 1.17f) { Breath = 0.34f },
        ["NPC"] = new(124, 1.02f) { Breath = 0.3f },
        ["45001"] = new(220, 1.18f) { Melody = 0.3f, Pace = 6.8f },
        ["45002"] = new(112, 0.98f) { Strain = 2 },
        ["45003"] = new(186, 1.1f) { Strain = 2.2f, Pace = 5.2f },
        ["45004"] = new(132, 1.04f) { Breath = 0.4f },
        ["45005"] = new(204, 1.14f) { Melody = 0.1f, Pace = 7 },
        ["45006"] = new(80, 0.88f) { Pace = 4.4f, Roughness = 0.3f },
        ["500021"] = new(116, 1) { Pace = 5.2f, Breath = 0.45f },
        ["500022"] = new(176, 1.1f)
        {
            Pace = 5.4f,
            Melody = 0.12f,
            Roughness = 0.22f,
        },
        // The Butcher's last words, and the voice in the vent.
        ["83601"] = new(178, 1.08f)
        {
            Pace = 4.2f,
            Breath = 0.6f,
            Roughness = 0.3f,
        },
        ["73111"] = new(150, 1.04f)
        {
            Pace = 6.4f,
            Melody = 0.12f,
            Breath = 0.95f,
        },
        ["ExploreOutside"] = new(126, 1) { Melody = 0.02f, IsMachine = true },
        ["Network"] = new(180, 1.1f)
        {
            Melody = 0.04f,
            Pace = 8,
            IsMachine = true,
        },
    };

    /// <summary>How far the pitch moves from syllable to syllable, from 0.</summary>
    public float Melody { get; private init; } = 0.18f;

    /// <summary>Syllables a second.</summary>
    public float Pace { get; private init; } = 6;

    /// <summary>The amount of breath in the voice; at 1 it whispers.</summary>
    public float Breath { get; private init; } = 0.2f;

    /// <inheritdoc cref="FormantVoice.Roughness"/>
    public float Roughness { get; private init; } = 0.12f;

    /// <inheritdoc cref="FormantVoice.Strain"/>
    public float Strain { get; private init; } = 1.6f;

    /// <summary>Whether the voice comes out of a loudspeaker.</summary>
    public bool IsMachine { get; private init; }

    /// <summary>The voice of a name. Raiders have names that aren't listed; theirs are deep, rough and muffled, and each has his own.</summary>
    public static Speaker Of(string name)
    {
        if (all.TryGetValue(name, out var known))
            return known;
        var random = new Random(SeedOf(name));
        return new Speaker(74 + 44 * random.NextSingle(), 0.82f + 0.14f * random.NextSingle())
        {
            Pace = 4.2f + 2 * random.NextSingle(),
            Melody = 0.1f + 0.14f * random.NextSingle(),
            Breath = 0.25f + 0.3f * random.NextSingle(),
            Roughness = 0.45f + 0.3f * random.NextSingle(),
            Strain = 3.4f,
        };
    }

    /// <summary>A seed that is the same in every run.</summary>
    public static int SeedOf(string text) => text.Aggregate(17, static (seed, letter) => unchecked(seed * 31 + char.ToLowerInvariant(letter)));
}
