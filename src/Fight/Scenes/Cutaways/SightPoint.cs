namespace GreyBastion.Fight;

/// <summary>A point that the camera has to show.</summary>
internal readonly record struct SightPoint(Vector3 At, SightPointKind Kind = SightPointKind.Body);
