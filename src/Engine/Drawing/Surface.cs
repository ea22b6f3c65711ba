namespace GreyBastion.Engine;

/// <summary>The material at a vertex: colour, roughness, metalness from 0 to 1, emission and the kind of surface detail.</summary>
public readonly record struct Surface(Colour Albedo, float Roughness = 0.7f, float Metal = 0, float Glow = 0, Grain Grain = Grain.Worn)
{
    /// <summary>Whether it is hanging cloth, or the rim of a plate. Seen edge-on, it would catch the rim light that is meant for outlines.</summary>
    public bool IsSheet { get; init; }
}
