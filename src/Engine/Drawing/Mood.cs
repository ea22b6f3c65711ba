using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>How a room feels: the one strong light that throws shadows, what fills them, and the air.</summary>
public sealed record Mood
{
    /// <summary>A cool, dim hall.</summary>
    public static readonly Mood Plain = new();

    /// <summary>Towards the strong light.</summary>
    public Vector3 KeyFrom { get; init; } = new(0.45f, 1, -0.5f);

    /// <summary>The strong light.</summary>
    public Colour Key { get; init; } = Colour.Hex(0xC9D6F2);

    /// <summary>How bright the strong light is.</summary>
    public float KeyStrength { get; init; } = 1;

    /// <summary>What comes from above where no lamp shines.</summary>
    public Colour Sky { get; init; } = Colour.Hex(0x5C6B85);

    /// <summary>What comes from below.</summary>
    public Colour Ground { get; init; } = Colour.Hex(0x3F3B40);

    /// <summary>How bright what comes from above and below is.</summary>
    public float FillStrength { get; init; } = 1;

    /// <summary>The air, and how soon things drown in it: at 1, most is gone after 16 m.</summary>
    public Colour Fog { get; init; } = Colour.Hex(0x2A3242);

    /// <summary>How thick the air is.</summary>
    public float FogDensity { get; init; } = 1;

    /// <summary>What floats in the air; null for nothing.</summary>
    public Motes? Motes { get; init; } = Motes.Dust;

    /// <summary>The bright edge around fighters.</summary>
    public Colour Rim { get; init; } = Colour.Hex(0x6F8FBF);

    /// <summary>Brightens or darkens the whole picture.</summary>
    public float Exposure { get; init; } = 1;

    /// <summary>What the dark and the bright parts of the finished picture lean towards.</summary>
    public Colour Darks { get; init; } = Colour.Hex(0x76808C);

    /// <inheritdoc cref="Darks"/>
    public Colour Lights { get; init; } = Colour.Hex(0x888078);
}
