using System.Runtime.CompilerServices;

namespace GreyBastion.Art;

/// <summary>
/// Sums up squared distances to planes. It reckons from the point that it belongs to, so that
/// harm of a hair's breadth isn't lost beside the height of a body.
/// </summary>
internal struct Quadric
{
    // The rows of a symmetric matrix; the last one has the slope at the point and, in W, the value there.
    private Vector4 x, y, z, here;

    /// <summary>One plane through the point itself.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Quadric Of(Vector3 normal, float weight)
    {
        var weighed = new Vector4(normal * weight, 0);
        return new() { x = weighed * normal.X, y = weighed * normal.Y, z = weighed * normal.Z };
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Add(in Quadric other) => (x, y, z, here) = (x + other.x, y + other.y, z + other.z, here + other.here);

    /// <summary>The sum at the end of a way from the point; its W is 0.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public readonly float At(Vector4 way) => MathF.Abs(Vector4.Sum((Bent(way) + here) * (way + Vector4.UnitW)));

    /// <summary>The same planes as the point at the end of a way reckons them.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public readonly Quadric From(Vector4 way) => this with { here = (here + Bent(way) * 2) with { W = At(way) } };

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private readonly Vector4 Bent(Vector4 way) => x * way.X + y * way.Y + z * way.Z;
}
