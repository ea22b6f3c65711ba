using System.Runtime.CompilerServices;

namespace GreyBastion.Art;

/// <summary>Estimates the gradient of a distance field from four tetrahedron samples.</summary>
internal static class FieldGradient
{
    /// <summary>The number of samples.</summary>
    public const int Corners = 4;

    /// <summary>Writes the sample positions around a point.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static void Around(Vector3 point, float step, Span<Vector3> corners)
    {
        corners[3] = point + new Vector3(1, 1, 1) * step;
        corners[2] = point + new Vector3(-1, 1, -1) * step;
        corners[1] = point + new Vector3(-1, -1, 1) * step;
        corners[0] = point + new Vector3(1, -1, -1) * step;
    }

    /// <summary>The gradient and the mean distance.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static (Vector3 Growth, float Distance) From(ReadOnlySpan<float> distances, float step)
    {
        var (d, c, b, a) = (distances[3], distances[2], distances[1], distances[0]);
        return (new Vector3(a - b - c + d, c - a - b + d, b - a - c + d) * (0.25f / step), (a + b + c + d) * 0.25f);
    }
}
