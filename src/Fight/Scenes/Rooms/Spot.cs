namespace GreyBastion.Fight;

/// <summary>A position and heading in a room.</summary>
internal readonly record struct Spot(Vector3 Position, float Heading);
