namespace GreyBastion.Fight;

/// <summary>A position and heading in a room.</summary>
public readonly record struct Spot(Vector3 Position, float Heading);
