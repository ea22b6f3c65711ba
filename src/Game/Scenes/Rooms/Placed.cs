using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A thing and where it stands.</summary>
internal readonly record struct Placed(Fixture Fixture, Vector3 At, float Heading);
