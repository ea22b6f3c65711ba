using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A long handle in the right hand that the left hand also holds.</summary>
/// <param name="From">Where it begins, in the right hand's space.</param>
/// <param name="To">Where it ends.</param>
/// <param name="Fist">The middle of a closed left fist, in that hand's space.</param>
public readonly record struct TwoHandGrip(Vector3 From, Vector3 To, Vector3 Fist);
