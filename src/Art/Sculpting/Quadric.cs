using System.Runtime.CompilerServices;

namespace GreyBastion.Art;

/// <summary>An error quadric: the sum of squared distances to planes. It is stored relative to its own point to keep float precision.</summary>
internal struct Quadric
{
    // The rows of a symmetric matrix; the last one has the slope at the point and, in W, the value there.
    private Vector4 x,
        y,
        z,
        here;

    /// <summary>One plane through the point itself.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Quadric Of(Vector3 normal, float weight)
    {
        var weighed = new Vector4(normal * weight, 0);
        return new()
        {
            x = weighed * normal.X,
            y = weighed * normal.Y,
            z = weighed * normal.Z,
        };
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Add(in Quadric other) => (x, y, z, here) = (x + other.x, y + other.y, z + other.z, here + other.here);

    /// <summary>The error at an offset from the point; the offset's W is 0.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public readonly float At(Vector4 direction) => MathF.Abs(Vector4.Sum((Multiply(direction) + here) * (direction + Vector4.UnitW)));

    /// <summary>The same planes, relative to the point at an offset.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public readonly Quadric From(Vector4 direction) => this with { here = (here + Multiply(direction) * 2) with { W = At(direction) } };

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private readonly Vector4 Multiply(Vector4 direction) => x * direction.X + y * direction.Y + z * direction.Z;
}
