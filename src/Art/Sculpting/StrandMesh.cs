namespace GreyBastion.Art;

/// <summary>A corner of a sheet of hair.</summary>
/// <param name="Position">Where it is.</param>
/// <param name="Normal">How it is lit; it may differ from the sheet's own direction.</param>
/// <param name="Surface">What it is made of.</param>
/// <param name="Open">How open it is: 0 lies deep in a crease.</param>
/// <param name="Place">Across and along the strands, in metres.</param>
/// <param name="Cover">How much it covers of what is behind it, on the finest level.</param>
internal readonly record struct StrandPoint(Vector3 Position, Vector3 Normal, Surface Surface, float Open, Vector2 Place, float Cover = 1);

/// <summary>Open sheets of hair, whose colours and normals vary from point to point, for each level of detail.</summary>
internal sealed class StrandMesh
{
    private readonly Level[] levels = [new(), new(), new()];

    /// <summary>Adds a sheet to one level of detail, 0 being the finest.</summary>
    /// <param name="level">The level of detail.</param>
    /// <param name="points">Its points, row by row.</param>
    /// <param name="columns">The number of points in a row.</param>
    /// <param name="skinning">How it is skinned.</param>
    /// <param name="hangsFrom">The first row that is also seen from behind.</param>
    /// <param name="joint">The joint that carries it.</param>
    public void Add(int level, ReadOnlySpan<StrandPoint> points, int columns, SkinningMode skinning, int hangsFrom = int.MaxValue, int joint = Humanoid.Head)
    {
        var into = levels[level];
        var isFlipped = IsFlipped(points, columns);
        var carrier = joint + (int)skinning * HardSurfaceBuilder.SkinningStride;
        Sheet(into, points, columns, carrier, isFlipped);
        if (hangsFrom >= points.Length / columns - 1)
            return;
        // Its inner side is dark, and a little apart, or both would flicker.
        Span<StrandPoint> inner = stackalloc StrandPoint[points.Length - hangsFrom * columns];
        for (var i = 0; i < inner.Length; i++)
        {
            var point = points[hangsFrom * columns + i];
            inner[i] = point with
            {
                Position = point.Position - point.Normal * 0.0006f,
                Normal = Vector3.Normalize(new Vector3(0, 0.1f, 0) - point.Normal),
                Surface = point.Surface.Tone(0.85f) with { Roughness = 1 },
                Open = point.Open * 0.65f,
            };
        }
        Sheet(into, inner, columns, carrier, !isFlipped);
    }

    /// <summary>Adds a sheet to the finest level that all others lie on.</summary>
    public void AddBelow(ReadOnlySpan<StrandPoint> points, int columns, SkinningMode skinning)
    {
        var (all, below) = (levels[0], new Level());
        Sheet(below, points, columns, Humanoid.Head + (int)skinning * HardSurfaceBuilder.SkinningStride, IsFlipped(points, columns));
        var count = below.Vertices.Count;
        below.Vertices.AddRange(all.Vertices);
        below.Indices.AddRange(all.Indices.Select(index => index + count));
        below.Carriers.AddRange(all.Carriers);
        levels[0] = below;
    }

    /// <summary>The corners of a level of detail, three indices for each triangle, and how each corner is skinned.</summary>
    public (List<Vertex> Vertices, List<int> Indices, List<(int Carrier, PatternPlace Place)> Carriers) At(int level) =>
        (levels[level].Vertices, levels[level].Indices, levels[level].Carriers);

    private static void Sheet(Level into, ReadOnlySpan<StrandPoint> points, int columns, int carrier, bool isFlipped)
    {
        var first = into.Vertices.Count;
        foreach (var point in points)
        {
            into.Vertices.Add(new(point.Position, point.Normal, point.Surface with { Metal = 1 - point.Cover }, point.Open));
            into.Carriers.Add((carrier, PlaceOf(point.Place)));
        }
        for (var i = 0; i + columns < points.Length; i++)
        {
            if (i % columns == columns - 1)
                continue;
            var (a, b, c, d) = (first + i, first + i + 1, first + i + columns + 1, first + i + columns);
            // Both triangles end with the same corner, which tells what they are made of.
            into.Indices.AddRange(isFlipped ? [c, b, a, d, c, a] : [b, c, a, c, d, a]);
        }
    }

    private static bool IsFlipped(ReadOnlySpan<StrandPoint> points, int columns)
    {
        var outward = 0f;
        for (var i = 0; i + columns < points.Length; i++)
            if (i % columns < columns - 1)
                outward += Vector3.Dot(
                    points[i].Normal,
                    Vector3.Cross(points[i + 1].Position - points[i].Position, points[i + columns + 1].Position - points[i].Position)
                );
        return outward < 0;
    }

    // Both coordinates start at 1, because 0 means that a vertex has no place.
    private static PatternPlace PlaceOf(Vector2 place) =>
        new((ushort)(1 + Math.Clamp(place.X, 0, 1) * 65_534), (ushort)(1 + Math.Clamp(place.Y, 0, 1) * 65_534));

    private sealed class Level
    {
        public readonly List<Vertex> Vertices = [];
        public readonly List<int> Indices = [];
        public readonly List<(int Carrier, PatternPlace Place)> Carriers = [];
    }
}
