namespace GreyBastion.Art;

/// <summary>A light on a prop.</summary>
/// <param name="Position">Its position in the prop's space.</param>
/// <param name="Colour">Its colour.</param>
/// <param name="Strength">How bright it is; 1 is a ceiling lamp.</param>
/// <param name="Range">Its range in metres.</param>
/// <param name="Flicker">0 steady, 0.1 a flame, 1 a broken tube.</param>
public readonly record struct PropLight(Vector3 Position, Colour Colour, float Strength = 1, float Range = 8, float Flicker = 0);
