namespace GreyBastion.Art;

/// <summary>What death did to a body.</summary>
/// <param name="Eyes">What glimmers in its eyes.</param>
/// <param name="Seed">Where its wounds are.</param>
/// <param name="Wounds">How many there are.</param>
/// <param name="Ribs">Whether a flank lies open to the bone.</param>
/// <param name="Hunch">How far the head hangs forward, 0 to 1.</param>
internal sealed record Decay(Colour Eyes, int Seed, int Wounds = 3, bool Ribs = false, float Hunch = 0.4f)
{
    /// <summary>How many boils swell on it, full of what shines in its eyes.</summary>
    public int Boils { get; init; }

    /// <summary>How much flesh grew on its back and shoulders.</summary>
    public float Hump { get; init; }

    /// <summary>How far the clothes of the dead have turned into the colour of <see cref="Filth"/>.</summary>
    public const float Filthiness = 0.42f;

    public static readonly Surface Filth = new(Colour.Hex(0x4A463C), 0.92f);

    public static readonly Surface Flesh = new(Colour.Hex(0x541A16), 0.42f), Bone = new(Colour.Hex(0xB8AA86), 0.6f), Blood = new(Colour.Hex(0x340B0A), 0.36f);
}
