namespace GreyBastion.Art;

/// <summary>A place on a sweep with its radius across and deep; from here on it hangs on another joint, if told.</summary>
public readonly record struct Station(Vector3 Place, float Across, float Deep, int Joint = -1)
{
    /// <summary>A round one.</summary>
    public Station(Vector3 place, float radius) : this(place, radius, radius) { }

    /// <summary>A point on the smooth curve from b to c, with a before and d after them.</summary>
    internal static Station Between(Station a, Station b, Station c, Station d, float t)
    {
        // Radii stay between their neighbours, or a steep change would swing beyond them.
        return new(Vector3.Lerp(Curve(a.Place, b.Place, c.Place, d.Place), Vector3.Lerp(b.Place, c.Place, t), 0.25f), Radius(a.Across, b.Across, c.Across, d.Across), Radius(a.Deep, b.Deep, c.Deep, d.Deep));

        Vector3 Curve(Vector3 a, Vector3 b, Vector3 c, Vector3 d) =>
            0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);

        float Radius(float a, float b, float c, float d)
        {
            var smooth = 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
            return MathF.Max(smooth, MathF.Min(b, c) * 0.9f);
        }
    }
}
