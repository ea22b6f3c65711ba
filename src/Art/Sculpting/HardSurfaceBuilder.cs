namespace GreyBastion.Art;

/// <summary>
/// Builds hard-surface meshes (weapons, plates, robots) from bevelled boxes, lathes and lofts. Each part is closed. Edges sharper than <see cref="Crease"/>
/// stay hard.
/// </summary>
public sealed class HardSurfaceBuilder
{
    private readonly List<Vector3> corners = new(6000);
    private readonly List<PartFace> faces = new(2000);
    private readonly List<PartMaterial> materialIds = [];
    private int last;

    /// <summary>Packs a joint index and a <see cref="Skinning"/> into one number.</summary>
    internal const int SkinningStride = 256;

    /// <summary>The level of parts that every lower level of detail keeps unchanged.</summary>
    internal const int Coarse = 100;

    /// <summary>The level of single hairs and threads, which are seen only where they are wider than a pixel.</summary>
    internal const int Hair = 101;

    /// <summary>What the next parts are made of.</summary>
    public Surface Surface { get; set; } = new(Colour.White);

    /// <summary>The joint that the next parts are attached to.</summary>
    public int Joint { get; set; }

    /// <summary>How the next parts are skinned.</summary>
    public SkinningMode Skinning { get; set; }

    /// <summary>The only level of detail that contains the next parts, 0 being the finest; -1 for all.</summary>
    public int Level { get; set; } = -1;

    /// <summary>Leaves out what only the finest level contains, for meshes that begin with a coarser one.</summary>
    internal bool SkipsFinest { get; init; }

    /// <summary>The transform applied to the next parts.</summary>
    public Matrix4x4 Transform { get; set; } = Matrix4x4.Identity;

    /// <summary>The cosine of the angle from which an edge is hard.</summary>
    public float Crease { get; set; } = 0.72f;

    /// <summary>A bevelled box; lower levels of detail have no bevel.</summary>
    public void Box(Vector3 centre, Vector3 size, float bevel = 0.004f)
    {
        var half = size / 2;
        bevel = MathF.Min(bevel, MathF.Min(half.X, MathF.Min(half.Y, half.Z)) * 0.8f);
        if (Level >= 0)
        {
            Box(centre, half, Level == 0 ? bevel : 0, Level);
            return;
        }
        Box(centre, half, bevel, 0);
        Box(centre, half, 0, Coarse);
        Level = -1;
    }

    private void Box(Vector3 centre, Vector3 half, float bevel, int level)
    {
        Level = level;
        var start = faces.Count;
        for (var axis = 0; axis < 3; axis++)
        for (var side = -1; side <= 1; side += 2)
        {
            var (b, c) = ((axis + 1) % 3, (axis + 2) % 3);
            Quad(Corner(axis, side, b, -1, c, -1), Corner(axis, side, b, 1, c, -1), Corner(axis, side, b, 1, c, 1), Corner(axis, side, b, -1, c, 1));
            for (var u = -1; u <= 1; u += 2)
                Quad(Corner(axis, side, b, u, c, -1), Corner(axis, side, b, u, c, 1), Corner(b, u, axis, side, c, 1), Corner(b, u, axis, side, c, -1));
        }
        for (var corner = 0; corner < 8; corner++)
        {
            var (x, y, z) = ((corner & 1) * 2 - 1, (corner >> 1 & 1) * 2 - 1, (corner >> 2) * 2 - 1);
            Triangle(Corner(0, x, 1, y, 2, z), Corner(1, y, 0, x, 2, z), Corner(2, z, 0, x, 1, y));
        }
        FaceAwayFrom(start, Vector3.Transform(centre, Transform));

        // On the face of one axis, set in by the bevel along the other two.
        Vector3 Corner(int face, int side, int b, int u, int c, int w)
        {
            var at = new Vector3();
            at[face] = side * half[face];
            at[b] = u * (half[b] - bevel);
            at[c] = w * (half[c] - bevel);
            return centre + at;
        }
    }

    /// <summary>A surface of revolution: pairs of height along y and radius. One that ends where it began is a hoop.</summary>
    /// <param name="profile">From one end to the other.</param>
    /// <param name="sides">Number of segments around.</param>
    /// <param name="flatten">The x radius as a part of the z radius.</param>
    /// <param name="surfaces">What the strip behind each pair is made of; the current surface when left out.</param>
    public void Lathe(ReadOnlySpan<(float Y, float Radius)> profile, int sides = 12, float flatten = 1, Func<int, Surface>? surfaces = null)
    {
        var rings = new Vector3[profile.Length][];
        for (var i = 0; i < profile.Length; i++)
        {
            rings[i] = new Vector3[sides];
            for (var s = 0; s < sides; s++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * (s + 0.5f) / sides);
                rings[i][s] = new(profile[i].Radius * cos * flatten, profile[i].Y, profile[i].Radius * sin);
            }
        }
        Loft(rings, surfaces == null ? null : (ring, _) => surfaces(ring));
    }

    /// <summary>A round bar from one point to another, with rounded ends.</summary>
    public void Bar(Vector3 from, Vector3 to, float startRadius, float endRadius, int sides = 10)
    {
        var length = Vector3.Distance(from, to);
        var (place, along) = (Transform, length > 1e-5f ? (to - from) / length : Vector3.UnitY);
        Transform = Matrix4x4.CreateFromQuaternion(RotationBetween(Vector3.UnitY, along)) * Matrix4x4.CreateTranslation(from) * place;
        Lathe(
            [
                (-startRadius, 0),
                (-0.7f * startRadius, 0.7f * startRadius),
                (0, startRadius),
                (length, endRadius),
                (length + 0.7f * endRadius, 0.7f * endRadius),
                (length + endRadius, 0),
            ],
            sides
        );
        Transform = place;
    }

    /// <summary>A surface over rings of equally many points, capped at both ends unless they meet.</summary>
    /// <param name="rings">From one end to the other.</param>
    /// <param name="surfaces">What the strip behind each point of the rings is made of; the current surface when left out.</param>
    public void Loft(IReadOnlyList<Vector3[]> rings, Func<int, int, Surface>? surfaces = null)
    {
        var (start, sides, plain) = (faces.Count, rings[0].Length, Surface);
        for (var i = 0; i + 1 < rings.Count; i++)
        for (var s = 0; s < sides; s++)
        {
            var next = (s + 1) % sides;
            Surface = surfaces?.Invoke(i, s) ?? plain;
            Quad(rings[i][s], rings[i][next], rings[i + 1][next], rings[i + 1][s]);
        }
        Surface = plain;
        if (!rings[0].AsSpan().SequenceEqual(rings[^1]))
        {
            Cap(rings[0], true);
            Cap(rings[^1], false);
        }
        FixWinding(start);
    }

    /// <summary>An open sheet over rows of equally many points, facing away from a point.</summary>
    /// <param name="rows">From one edge to the other.</param>
    /// <param name="behind">A point on its inner side.</param>
    /// <param name="surfaces">What the strip behind each point of the rows is made of; the current surface when left out.</param>
    /// <param name="isRing">Whether the last row meets the first.</param>
    /// <param name="isFine">Whether only the finest level of detail has the strip behind a point.</param>
    public void Sheet(
        IReadOnlyList<Vector3[]> rows,
        Vector3 behind,
        Func<int, int, Surface>? surfaces = null,
        bool isRing = false,
        Func<int, int, bool>? isFine = null
    )
    {
        var (start, plain, level) = (faces.Count, Surface, Level);
        for (var i = 0; i + (isRing ? 0 : 1) < rows.Count; i++)
        for (var s = 0; s + 1 < rows[0].Length; s++)
        {
            var next = rows[(i + 1) % rows.Count];
            Surface = surfaces?.Invoke(i, s) ?? plain;
            Level = isFine?.Invoke(i, s) == true ? 0 : level;
            Quad(rows[i][s], rows[i][s + 1], next[s + 1], next[s]);
        }
        (Surface, Level) = (plain, level);
        behind = Vector3.Transform(behind, Transform);
        var outward = 0f;
        for (var f = start; f < faces.Count; f++)
            outward += Vector3.Dot(
                corners[faces[f].A] - behind,
                Vector3.Cross(corners[faces[f].B] - corners[faces[f].A], corners[faces[f].C] - corners[faces[f].A])
            );
        if (outward < 0)
            Flip(start);
    }

    /// <summary>A plate cut out along an outline in the y-z plane, its faces set in by a bevel. x is its thickness.</summary>
    public void Plate(ReadOnlySpan<Vector2> outline, float thickness, float bevel = 0.003f, Surface? rim = null)
    {
        var points = outline.ToArray();
        var inner = Inset(points, bevel);
        var half = thickness / 2;
        var edge = rim ?? Surface;
        Loft([Ring(inner, -half), Ring(points, -half + bevel * 0.8f), Ring(points, half - bevel * 0.8f), Ring(inner, half)], (_, _) => edge);

        static Vector3[] Ring(Vector2[] points, float x) => [.. points.Select(p => new Vector3(x, p.Y, p.X))];
    }

    /// <summary>The different corners of all parts so far that lie between two heights.</summary>
    internal Vector3[] CornersBetween(float low, float high) => [.. corners.Where(corner => corner.Y > low && corner.Y < high).Distinct()];

    /// <summary>Removes the triangles that have only such corners.</summary>
    internal void Remove(HashSet<Vector3> places) =>
        faces.RemoveAll(face => places.Contains(corners[face.A]) && places.Contains(corners[face.B]) && places.Contains(corners[face.C]));

    /// <summary>The finished mesh, with two coarser versions of it.</summary>
    /// <param name="isSign">Whether its outline is what matters, so that it is drawn in full everywhere.</param>
    public MeshData Build(bool isSign = false)
    {
        var welder = Weld();
        var levels = new MeshData[isSign ? 1 : 3];
        for (var i = 0; i < levels.Length; i++)
        {
            var (vertices, indices, _, _) = welder.Level(i);
            levels[i] = new() { Vertices = vertices, Indices = [.. indices.Select(static place => (ushort)place)] };
        }
        return new()
        {
            Vertices = levels[0].Vertices,
            Indices = levels[0].Indices,
            Lods = levels[1..],
        };
    }

    /// <summary>Welds the parts into meshes.</summary>
    /// <param name="smoothLowestLod">Whether hard edges may be smoothed at the lowest level of detail.</param>
    internal VertexWelder Weld(bool smoothLowestLod = false) => new(corners, faces, materialIds) { SmoothLowestLod = smoothLowestLod };

    /// <summary>The shortest rotation from one direction to another.</summary>
    internal static Quaternion RotationBetween(Vector3 from, Vector3 to)
    {
        var dot = Vector3.Dot(from, to);
        if (dot < -0.9999f)
            return Quaternion.CreateFromAxisAngle(MathF.Abs(from.X) < 0.9f ? Vector3.Normalize(Vector3.Cross(from, Vector3.UnitX)) : Vector3.UnitZ, MathF.PI);
        var cross = Vector3.Cross(from, to);
        return Quaternion.Normalize(new(cross, 1 + dot));
    }

    private void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    private void Triangle(Vector3 a, Vector3 b, Vector3 c)
    {
        if (a == b || b == c || c == a || SkipsFinest && Level is 0 or Hair)
            return;
        var first = corners.Count;
        corners.Add(Vector3.Transform(a, Transform));
        corners.Add(Vector3.Transform(b, Transform));
        corners.Add(Vector3.Transform(c, Transform));
        var material = new PartMaterial(Surface, Joint + (int)Skinning * SkinningStride, Crease);
        if (materialIds.Count == 0 || materialIds[last] != material)
        {
            last = materialIds.IndexOf(material);
            if (last < 0)
                materialIds.Add(material);
            last = last < 0 ? materialIds.Count - 1 : last;
        }
        faces.Add(new(first, first + 1, first + 2, last, Level));
    }

    private void Cap(Vector3[] ring, bool reverse)
    {
        var axis = new Vector3();
        for (var i = 0; i < ring.Length; i++)
            axis += Vector3.Cross(ring[i] - ring[0], ring[(i + 1) % ring.Length] - ring[0]);
        if (axis.LengthSquared() < 1e-18f)
            return;
        axis = Vector3.Normalize(axis);
        var left = Enumerable.Range(0, ring.Length).ToList();
        while (left.Count > 2)
        {
            var ear = Enumerable.Range(0, left.Count).FirstOrDefault(IsEar, 0);
            var (a, b, c) = Ear(ear);
            if (reverse)
                Triangle(a, c, b);
            else
                Triangle(a, b, c);
            left.RemoveAt(ear);
        }

        (Vector3, Vector3, Vector3) Ear(int i) => (ring[left[(i + left.Count - 1) % left.Count]], ring[left[i]], ring[left[(i + 1) % left.Count]]);

        bool IsEar(int i)
        {
            var (a, b, c) = Ear(i);
            if (Side(a, b, c) <= 1e-12f)
                return false;
            foreach (var other in left)
            {
                var p = ring[other];
                if (p != a && p != b && p != c && Side(a, b, p) >= 0 && Side(b, c, p) >= 0 && Side(c, a, p) >= 0)
                    return false;
            }
            return true;
        }

        float Side(Vector3 a, Vector3 b, Vector3 p) => Vector3.Dot(axis, Vector3.Cross(b - a, p - a));
    }

    // The sign of a closed part's volume gives its winding.
    private void FixWinding(int start)
    {
        var volume = 0f;
        var origin = corners.Count > 0 && start < faces.Count ? corners[faces[start].A] : default;
        for (var f = start; f < faces.Count; f++)
            volume += Vector3.Dot(corners[faces[f].A] - origin, Vector3.Cross(corners[faces[f].B] - origin, corners[faces[f].C] - origin));
        if (volume < 0)
            Flip(start);
    }

    private void Flip(int start)
    {
        for (var f = start; f < faces.Count; f++)
            faces[f] = faces[f] with { B = faces[f].C, C = faces[f].B };
    }

    private void FaceAwayFrom(int start, Vector3 centre)
    {
        for (var f = start; f < faces.Count; f++)
        {
            var (a, b, c) = (corners[faces[f].A], corners[faces[f].B], corners[faces[f].C]);
            if (Vector3.Dot(a - centre, Vector3.Cross(b - a, c - a)) < 0)
                faces[f] = faces[f] with { B = faces[f].C, C = faces[f].B };
        }
    }

    private static Vector2[] Inset(Vector2[] outline, float by)
    {
        var area = 0f;
        for (var i = 0; i < outline.Length; i++)
        {
            var (a, b) = (outline[i], outline[(i + 1) % outline.Length]);
            area += a.X * b.Y - b.X * a.Y;
        }
        var inward = MathF.Sign(area) * by;
        var inset = new Vector2[outline.Length];
        for (var i = 0; i < outline.Length; i++)
        {
            var before = Vector2.Normalize(outline[i] - outline[(i + outline.Length - 1) % outline.Length]);
            var after = Vector2.Normalize(outline[(i + 1) % outline.Length] - outline[i]);
            var middle = new Vector2(-before.Y - after.Y, before.X + after.X);
            inset[i] = outline[i] + middle * inward / MathF.Max(0.6f, middle.LengthSquared() / 2);
        }
        return inset;
    }
}
