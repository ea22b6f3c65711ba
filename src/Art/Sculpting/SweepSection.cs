namespace GreyBastion.Art;

/// <summary>A cross-section of a sweep with two radii, and optionally the joint it is skinned to from here on.</summary>
public readonly record struct SweepSection(Vector3 Position, float Across, float Deep, int Joint = -1)
{
    /// <summary>A round section.</summary>
    public SweepSection(Vector3 place, float radius)
        : this(place, radius, radius) { }

    /// <summary>A point on the smooth curve from b to c, with a before and d after them.</summary>
    internal static SweepSection Between(SweepSection a, SweepSection b, SweepSection c, SweepSection d, float t)
    {
        // Radii are clamped, or the spline would overshoot at steep changes.
        return new(
            Vector3.Lerp(Curve(a.Position, b.Position, c.Position, d.Position), Vector3.Lerp(b.Position, c.Position, t), 0.25f),
            Radius(a.Across, b.Across, c.Across, d.Across),
            Radius(a.Deep, b.Deep, c.Deep, d.Deep)
        );

        Vector3 Curve(Vector3 a, Vector3 b, Vector3 c, Vector3 d) =>
            0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);

        float Radius(float a, float b, float c, float d)
        {
            var smooth = 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
            return MathF.Max(smooth, MathF.Min(b, c) * 0.9f);
        }
    }
}
