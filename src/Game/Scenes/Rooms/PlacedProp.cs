using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A prop with its position.</summary>
public readonly record struct PlacedProp(RoomProp Prop, Vector3 Position, float Heading);
