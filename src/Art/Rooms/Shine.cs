namespace GreyBastion.Art;

/// <summary>A light that belongs to a thing.</summary>
/// <param name="At">Where it shines from, in the thing's space.</param>
/// <param name="Colour">Its colour.</param>
/// <param name="Strength">How bright it is; 1 is a ceiling lamp.</param>
/// <param name="Reach">Metres after which nothing is left of it.</param>
/// <param name="Flicker">0 steady, 0.1 a flame, 1 a broken tube.</param>
public readonly record struct Shine(Vector3 At, Colour Colour, float Strength = 1, float Reach = 8, float Flicker = 0);
