using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A place on the hips, and how a hand lies there.</summary>
/// <param name="Around">Degrees from the front of the body to the side that the hand belongs to.</param>
/// <param name="Up">Metres above the hips' joint, on a body of standard size.</param>
/// <param name="Fingers">Degrees that the fingers point forward from straight down.</param>
/// <param name="Thumb">Where the thumb points: along the fingers, away from them, and into the body.</param>
public readonly record struct HipSpot(float Around, float Up, float Fingers, Vector3 Thumb);
