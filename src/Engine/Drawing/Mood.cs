using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A room's lighting: the key light, ambient light, fog and colour grading.</summary>
public sealed record Mood
{
    /// <summary>A cool, dim hall.</summary>
    public static readonly Mood Plain = new();

    /// <summary>The direction towards the key light.</summary>
    public Vector3 KeyFrom { get; init; } = new(0.45f, 1, -0.5f);

    /// <summary>The key light's colour.</summary>
    public Colour Key { get; init; } = Colour.Hex(0xC9D6F2);

    /// <summary>The key light's intensity.</summary>
    public float KeyStrength { get; init; } = 1;

    /// <summary>How far the key light reaches around faces and hands, from 0 for a lamp to 1 for a wide, white wall.</summary>
    public float KeySoftness { get; init; }

    /// <summary>The ambient light from above.</summary>
    public Colour Sky { get; init; } = Colour.Hex(0x5C6B85);

    /// <summary>The ambient light from below.</summary>
    public Colour Ground { get; init; } = Colour.Hex(0x3F3B40);

    /// <summary>The ambient light's intensity.</summary>
    public float FillStrength { get; init; } = 1;

    /// <summary>The fog's colour.</summary>
    public Colour Fog { get; init; } = Colour.Hex(0x2A3242);

    /// <summary>The fog's density: at 1, most is hidden after 16 m.</summary>
    public float FogDensity { get; init; } = 1;

    /// <summary>The ambient particles; null for none.</summary>
    public AmbientParticles? AmbientParticles { get; init; } = AmbientParticles.Dust;

    /// <summary>The rim light on characters.</summary>
    public Colour Rim { get; init; } = Colour.Hex(0x6F8FBF);

    /// <summary>Whether shadows are fine enough for a face. They then reach only around the largest body.</summary>
    public bool HasFineShadows { get; init; }

    /// <summary>How much of the key light shadows take away, from 0 to 1.</summary>
    public float ShadowStrength { get; init; } = 1;

    /// <summary>Brightens or darkens the whole picture.</summary>
    public float Exposure { get; init; } = 1;

    /// <summary>The colour grading of shadows and highlights.</summary>
    public Colour ShadowTint { get; init; } = Colour.Hex(0x76808C);

    /// <inheritdoc cref="ShadowTint"/>
    public Colour HighlightTint { get; init; } = Colour.Hex(0x888078);
}
