namespace GreyBastion.Engine;

/// <summary>The material at a vertex: colour, roughness, metalness from 0 to 1, emission and the kind of surface detail.</summary>
public readonly record struct Surface(Colour Albedo, float Roughness = 0.7f, float Metal = 0, float Glow = 0, Grain Grain = Grain.Worn);
