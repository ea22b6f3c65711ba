using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A thing and where it stands.</summary>
public readonly record struct Placed(Fixture Fixture, Vector3 At, float Heading);
