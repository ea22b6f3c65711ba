using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A hollow between obstacles that a body can be squeezed into, but doesn't get out of by itself.</summary>
/// <param name="Position">Where the body is held.</param>
/// <param name="WayIn">The middle of the widest gap that leads there.</param>
/// <param name="Gap">How wide that gap is, in metres.</param>
public readonly record struct Pocket(Vector3 Position, Vector3 WayIn, float Gap);
