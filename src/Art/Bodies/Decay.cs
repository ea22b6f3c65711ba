namespace GreyBastion.Art;

/// <summary>Describes the wounds and rot of a zombie.</summary>
/// <param name="Eyes">The glow colour of the eyes.</param>
/// <param name="Seed">Seeds the placement of wounds.</param>
/// <param name="Wounds">The number of wounds.</param>
/// <param name="Ribs">Whether ribs are exposed on one side.</param>
/// <param name="Hunch">How far the head hangs forward, 0 to 1.</param>
internal sealed record Decay(Colour Eyes, int Seed, int Wounds = 3, bool Ribs = false, float Hunch = 0.4f)
{
    /// <summary>The number of boils, which glow in the eye colour.</summary>
    public int Boils { get; init; }

    /// <summary>The size of the hump on back and shoulders.</summary>
    public float Hump { get; init; }

    /// <summary>How far zombie clothes are tinted towards <see cref="Filth"/>.</summary>
    public const float Filthiness = 0.42f;

    public static readonly Surface Filth = new(Colour.Hex(0x4A463C), 0.92f);

    public static readonly Surface Flesh = new(Colour.Hex(0x541A16), 0.42f),
        Bone = new(Colour.Hex(0xB8AA86), 0.6f),
        Blood = new(Colour.Hex(0x340B0A), 0.36f);
}
