using System.Runtime.CompilerServices;

namespace GreyBastion.Art;

internal enum StrokeKind : byte
{
    Round,
    Oval,
    Ball,
    Box,
    Relief,
}

/// <summary>One stroke of a distance field. The meaning of the radii depends on its kind.</summary>
internal struct Stroke
{
    public StrokeKind Kind;
    public StrokeMode Mode;
    public int Layer,
        Chain,
        Surface,
        Joint,
        Detail;

    /// <summary>Start, vector to the end, and 1 / its squared length.</summary>
    public Vector3 A,
        Along;
    public float PerLength;

    /// <summary>Axes of the cross-section, ball or box, and its radii there; each changes by its step towards the end.</summary>
    public Vector3 U,
        V,
        W;
    public float Ru,
        Rv,
        Rw,
        StepU,
        StepV;

    public Relief? Relief;

    public float Blend;

    /// <summary>The radius of its bounding capsule, and its range of influence beyond that.</summary>
    public float Bound,
        Reach;

    /// <summary>Its range of influence, in field distance.</summary>
    public float Influence;

    /// <summary>The factor by which an ellipsoid's distance may be underestimated.</summary>
    public readonly float Stretch =>
        Kind is not (StrokeKind.Oval or StrokeKind.Ball) ? 1 : Math.Clamp(MathF.Max(Ru, MathF.Max(Rv, Rw)) / MathF.Min(Ru, MathF.Min(Rv, Rw)), 1, 3);

    /// <summary>How far a point is from the capsule around the stroke.</summary>
    public readonly float Clearance(Vector3 point)
    {
        var from = point - A;
        var t = Math.Clamp(Vector3.Dot(from, Along) * PerLength, 0, 1);
        return Vector3.Distance(from, Along * t) - Bound;
    }

    /// <summary>Whether the bounding capsule is within a distance of a point.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public readonly bool IsWithin(Vector3 point, float reach)
    {
        var from = point - A;
        reach += Bound;
        return Vector3.DistanceSquared(from, Along * float.ClampNative(Vector3.Dot(from, Along) * PerLength, 0, 1)) < reach * reach;
    }
}
