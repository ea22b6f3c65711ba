namespace GreyBastion.Engine;

/// <summary>What a thing is made of at one spot: colour, roughness, metal from 0 to 1, how much it glows by itself, and what it is like close up.</summary>
public readonly record struct Surface(Colour Albedo, float Roughness = 0.7f, float Metal = 0, float Glow = 0, Grain Grain = Grain.Worn);
