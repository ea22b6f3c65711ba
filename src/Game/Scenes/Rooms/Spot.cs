namespace GreyBastion.Game;

/// <summary>A place of a room that the game uses, and where one looks who stands there.</summary>
internal readonly record struct Spot(Vector3 At, float Heading);
