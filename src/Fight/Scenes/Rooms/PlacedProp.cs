using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A prop with its position.</summary>
public readonly record struct PlacedProp(RoomProp Prop, Vector3 Position, float Heading);
