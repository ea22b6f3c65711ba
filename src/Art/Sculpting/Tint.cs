using System.Runtime.CompilerServices;

namespace GreyBastion.Art;

/// <summary>A colour that fades into one layer around a line.</summary>
internal readonly record struct Tint(Colour Colour, Vector3 A, Vector3 B, float Radius, float Strength, float Roughness, float Hard, int Layer, Grain? Only)
{
    /// <summary>How far a point is from its line.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public float DistanceTo(Vector3 point)
    {
        var (from, along) = (point - A, B - A);
        return Vector3.Distance(from, along * float.ClampNative(Vector3.Dot(from, along) / (along.LengthSquared() + 1e-9f), 0, 1));
    }
}
