/*
 * Carves a sculpture into a mesh and its coarser versions, all from the points of a single surface
 * net. Levels keeps a fixed order: points settle on the surface, get a material and a joint, form
 * triangles and snap to the lines between materials. Then, for each level, the triangles are
 * thinned, split into corners by material and joined with the hard parts. The steps pass results
 * on through arrays with one entry for each net point, and the corner lists keep filling, so each
 * Carve makes its own Sculptor.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace GreyBastion.Art;

/// <summary>How fine a mesh is: the size of its largest triangles in metres, and how many times strokes may halve it.</summary>
public readonly record struct Fineness(float Cell, int Detail);

/// <summary>Turns a <see cref="Sculpture"/> into a mesh.</summary>
public sealed class Sculptor
{
    private readonly Sculpture sculpture;
    private readonly Field field;
    private readonly SurfaceNet net;
    private readonly Finisher finisher;
    private readonly Skinner skinner;
    /// <summary>
    /// The buffer for questions to the field is shared: Settle, Touch and FindSeam overwrite it
    /// with each batch, and a batch that needs more than Field.Most entries throws.
    /// </summary>
    private readonly Vector3[] places, asked = new Vector3[Field.Most];
    private readonly int[] bricks, stuffs, joints;

    // The corners of the finest version, among which the coarser ones choose. Both lists of numbers count from 1, so that 0 is none.
    private readonly List<Corner> corners = [];
    /// <summary>
    /// Runs beside the corners: for each one, the number of the next corner at the same point, so
    /// that Split can walk from firstOfPoint through all materials of a point.
    /// </summary>
    private readonly List<int> nextOfPoint = [];
    private readonly int[] firstOfPoint;

    private Sculptor(Sculpture sculpture, Skeleton skeleton, Fineness fineness)
    {
        (this.sculpture, field, skinner) = (sculpture, new(sculpture), new(skeleton));
        net = new(field, fineness.Cell, fineness.Detail);
        finisher = new(sculpture, field, net);
        (places, bricks, stuffs, joints, firstOfPoint) = (new Vector3[net.Count], new int[net.Count], new int[net.Count], new int[net.Count], new int[net.Count]);
        for (var i = 0; i < places.Length; i++)
            (places[i], bricks[i]) = net.Point(i);
    }

    /// <summary>The mesh of a sculpture, and its coarser versions inside.</summary>
    /// <param name="sculpture">What to carve.</param>
    /// <param name="skeleton">What it hangs on.</param>
    /// <param name="fineness">How fine the first net is.</param>
    /// <param name="parts">The level of detail with which its hard parts begin.</param>
    /// <param name="counts">About how many vertices each version has, finest first.</param>
    public static MeshData Carve(Sculpture sculpture, Skeleton skeleton, Fineness fineness, int parts, params ReadOnlySpan<int> counts)
    {
        // At least one count is needed, since the first level becomes the mesh itself and only the
        // rest go into Coarser.
        var levels = new Sculptor(sculpture, skeleton, fineness).Levels(parts, counts);
        return new() { Vertices = levels[0].Vertices, Indices = levels[0].Indices, Skin = levels[0].Skin, Coarser = levels[1..] };
    }

    private MeshData[] Levels(int from, ReadOnlySpan<int> counts)
    {
        var points = new Batches(bricks, net);
        // Starting at level 0 settles the points twice; the second round measures again from where
        // the first has left them.
        for (var round = from == 0 ? 2 : 1; round > 0; round--)
            points.Each(Slope.Corners, Settle);
        points.Each(1, Touch);
        var triangles = Triangulate();
        // SnapToSeams is an argument and so runs before Materials, which needs its marks; the
        // thinner, too, must see the moved places.
        var materials = Materials(triangles, SnapToSeams(triangles));
        var thinner = new Thinner(places, Care(), triangles, materials);

        var made = new MeshData[counts.Length];
        var welder = sculpture.Parts.Weld(isSoftAfar: true);
        Piece soft = default, hard = default;
        for (var level = 0; level < made.Length; level++)
        {
            // Past the welder's coarsest level, the hard piece of the level before is used again.
            if (level == 0 || level + from <= Welder.Coarsest)
                hard = Hard(welder, level + from);
            var seams = level == 0 ? 1.06f : 1.1f;
            // Hard vertices are paid for first, but the soft shape keeps at least half the count.
            // With 4000 at level 0, 1000 hard ones leave 3000 / 1.06 = 2830 points, while 3000
            // hard ones still leave 2000 / 1.06 = 1886. The divisor makes room for points that
            // Split turns into several corners.
            thinner.To((int)(MathF.Max(counts[level] - hard.Vertices.Length, counts[level] * 0.5f) / seams));
            var indices = Split(thinner, triangles, materials);
            // Split has to fill the corners before they are finished. Vertices and skin are made
            // only at level 0; later levels bring just new indices and rely on finding their
            // corners among these.
            soft = level == 0 ? new(finisher.Finish(corners, places, bricks), indices, skinner.Weigh(corners, indices, places, joints)) : soft with { Indices = indices };
            made[level] = Join(soft, hard);
        }
        return made;
    }

    // Moves points, which lie near the surface, onto it.
    [MethodImpl(Hot.Loop)]
    private void Settle(ReadOnlySpan<int> points, int brick)
    {
        var cell = net.CellOf(brick);
        // Cells below 0.0075 shrink the step, so that the slope is measured well within a cell.
        var step = MathF.Min(0.0015f, cell * 0.2f);
        for (var i = 0; i < points.Length; i++)
            Slope.Around(places[points[i]], step, asked.AsSpan(i * Slope.Corners));
        var distances = field.Distances(asked.AsSpan(0, points.Length * Slope.Corners), net.Near(brick));
        for (var i = 0; i < points.Length; i++)
        {
            var (growth, distance) = Slope.From(distances[(i * Slope.Corners)..], step);
            // A step down the slope by distance over squared slope. With a slope of length 1 and a
            // cell of 0.01, a distance of 0.001 is covered whole, but 0.02 is cut to 0.004, so a
            // point can't run far from its cell. The floor of 0.3 keeps a nearly flat slope from
            // causing a huge step.
            places[points[i]] -= growth * float.ClampNative(distance / float.MaxNative(growth.LengthSquared(), 0.3f), -cell * 0.4f, cell * 0.4f);
        }
    }

    /// <summary>
    /// Needs settled places. The answers are kept as they are when SnapToSeams moves points later,
    /// which is why Materials distrusts those on a seam.
    /// </summary>
    [MethodImpl(Hot.Loop)]
    private void Touch(ReadOnlySpan<int> points, int brick)
    {
        for (var i = 0; i < points.Length; i++)
            asked[i] = places[points[i]];
        var touches = field.Touches(asked.AsSpan(0, points.Length), net.Near(brick));
        for (var i = 0; i < points.Length; i++)
            (stuffs[points[i]], joints[points[i]]) = (Corner.StuffOf(touches[i]), touches[i].Joint);
    }

    // Three points for each triangle; faces are cut along their shorter diagonal.
    [MethodImpl(Hot.Loop)]
    private int[] Triangulate()
    {
        var count = 0;
        foreach (var face in net.Faces)
            count += face.C == face.D ? 1 : 2;
        var points = new int[count * 3];
        // Both names share one memory, so writing a triangle fills three of the numbers that are
        // returned.
        var triangles = MemoryMarshal.Cast<int, Triangle>(points.AsSpan());
        count = 0;
        foreach (var (a, b, c, d) in net.Faces)
            if (c == d)
                triangles[count++] = new(a, b, c);
            else if (Vector3.DistanceSquared(places[a], places[c]) <= Vector3.DistanceSquared(places[b], places[d]))
                (triangles[count++], triangles[count++]) = (new(a, b, c), new(a, c, d));
            else
                (triangles[count++], triangles[count++]) = (new(a, b, d), new(b, c, d));
        return points;
    }

    // Where two materials meet, the nearest points move onto the line between them, so that it runs clean.
    [MethodImpl(Hot.Loop)]
    private bool[] SnapToSeams(int[] triangles)
    {
        // Neighbouring triangles that are wound alike run along their common edge in opposite
        // directions, so asking for the lower number first lists it once: 3 to 7 counts, 7 to 3
        // doesn't.
        var edges = new List<(int A, int B)>();
        foreach (var (a, b, c) in MemoryMarshal.Cast<int, Triangle>(triangles))
        {
            if (stuffs[a] != stuffs[b] && a < b)
                edges.Add((a, b));
            if (stuffs[b] != stuffs[c] && b < c)
                edges.Add((b, c));
            if (stuffs[c] != stuffs[a] && c < a)
                edges.Add((c, a));
        }

        var parts = new float[edges.Count];
        // Here the batches hold numbers of edges, not of points, and each edge is asked about in
        // the brick with the larger cell of its two ends.
        new Batches([.. edges.Select(edge => net.CellOf(bricks[edge.A]) >= net.CellOf(bricks[edge.B]) ? bricks[edge.A] : bricks[edge.B])], net)
            .Each(1, (batch, brick) => FindSeam(batch, brick, edges, parts));

        var moved = new Vector4[places.Length];
        // Only the nearer end is pulled, and W counts the pulls. Places change in a later loop, so
        // that every edge still measures between unmoved ends; a point pulled by several edges
        // goes to their mean.
        for (var i = 0; i < edges.Count; i++)
            moved[parts[i] < 0.5f ? edges[i].A : edges[i].B] += new Vector4(Vector3.Lerp(places[edges[i].A], places[edges[i].B], parts[i]), 1);
        var seam = new bool[places.Length];
        for (var i = 0; i < places.Length; i++)
            if (moved[i].W > 0)
                (places[i], seam[i]) = (moved[i].AsVector3() / moved[i].W, true);
        return seam;
    }

    // How far along each edge its first material ends, by halving.
    [MethodImpl(Hot.Loop)]
    private void FindSeam(ReadOnlySpan<int> batch, int brick, List<(int A, int B)> edges, float[] parts)
    {
        foreach (var edge in batch)
            parts[edge] = 0.5f;
        // Four steps leave an error of at most 1/32 if the material changes once. With the change
        // at 0.3, the part goes from 0.5 to 0.25, 0.375, 0.3125 and 0.28125. It never ends at
        // exactly 0.5, so one end is clearly nearer.
        for (var step = 1 / 4f; step >= 1 / 32f; step /= 2)
        {
            for (var i = 0; i < batch.Length; i++)
                asked[i] = Vector3.Lerp(places[edges[batch[i]].A], places[edges[batch[i]].B], parts[batch[i]]);
            var touches = field.Touches(asked.AsSpan(0, batch.Length), net.Near(brick));
            for (var i = 0; i < batch.Length; i++)
                parts[batch[i]] += Corner.StuffOf(touches[i]) == stuffs[edges[batch[i]].A] ? step : -step;
        }
    }

    // Each triangle is of one material.
    [MethodImpl(Hot.Loop)]
    private int[] Materials(int[] triangles, bool[] seam)
    {
        var (materials, count) = (new int[triangles.Length / 3], 0);
        // A listed edge between two materials has had one end moved, so the corners that stayed
        // agree and the first of them decides. When all three lie on seams, the field is asked at
        // the triangle's middle.
        foreach (var (a, b, c) in MemoryMarshal.Cast<int, Triangle>(triangles))
            materials[count++] = !seam[a] ? stuffs[a] : !seam[b] ? stuffs[b] : !seam[c] ? stuffs[c]
                : Corner.StuffOf(field.Touches([(places[a] + places[b] + places[c]) / 3], net.Near(bricks[a]))[0]);
        return materials;
    }

    // Where strokes asked for detail, it is given up last.
    private float[] Care()
    {
        var care = new float[places.Length];
        // Halving the cell multiplies the care by about 3.7. Points of one brick in a row reuse
        // the power.
        for (var i = 0; i < care.Length; i++)
            care[i] = i > 0 && bricks[i] == bricks[i - 1] ? care[i - 1] : MathF.Pow(1 / net.CellOf(bricks[i]), 1.9f);
        return care;
    }

    // Three corners for each triangle that is left.
    [MethodImpl(Hot.Loop)]
    private int[] Split(Thinner thinner, int[] triangles, int[] materials)
    {
        var (indices, count) = (new int[thinner.Triangles * 3], 0);
        for (var triangle = 0; triangle < materials.Length; triangle++)
            if (thinner.Has(triangle * 3))
                foreach (var point in triangles.AsSpan(triangle * 3, 3))
                {
                    // Walks the point's chain until the material fits; 0 means that it has no such
                    // corner yet.
                    var corner = firstOfPoint[point];
                    while (corner > 0 && corners[corner - 1].Stuff != materials[triangle])
                        corner = nextOfPoint[corner - 1];
                    if (corner == 0)
                    {
                        corners.Add(new(point, materials[triangle]));
                        // The new corner goes in front, so the old first must be stored before it
                        // is overwritten. If point 5 began with corner 8 and the new one is number
                        // 12, 12 leads on to 8, and the index is 11.
                        nextOfPoint.Add(firstOfPoint[point]);
                        corner = firstOfPoint[point] = corners.Count;
                    }
                    indices[count++] = corner - 1;
                }
        return indices;
    }

    private Piece Hard(Welder welder, int level)
    {
        var (vertices, indices, carriers) = welder.Level(level);
        finisher.Shade(vertices);
        var skin = new Skinning[vertices.Length];
        // Carriers run beside the vertices, one for each.
        for (var i = 0; i < skin.Length; i++)
            skin[i] = skinner.Hang(carriers[i], vertices[i].Position);
        return new(vertices, indices, skin);
    }

    // One mesh, with only those vertices of the soft shape that its triangles still have.
    [MethodImpl(Hot.Loop)]
    private static MeshData Join(Piece soft, Piece hard)
    {
        var (numbers, count) = (new int[soft.Vertices.Length], 0);
        var indices = new ushort[soft.Indices.Length + hard.Indices.Length];
        for (var i = 0; i < soft.Indices.Length; i++)
        {
            // Vertices are numbered from 1 in order of first use, with 0 for those not met:
            // indices 7, 2, 7 become 0, 1, 0. As indices have 16 bits, soft and hard vertices
            // together must not exceed 65536.
            ref var number = ref numbers[soft.Indices[i]];
            number = number == 0 ? ++count : number;
            indices[i] = (ushort)(number - 1);
        }
        // Hard vertices follow the soft ones that are left, so their indices shift by that count.
        for (var i = 0; i < hard.Indices.Length; i++)
            indices[soft.Indices.Length + i] = (ushort)(count + hard.Indices[i]);

        var (vertices, skin) = (new Vertex[count + hard.Vertices.Length], new Skinning[count + hard.Vertices.Length]);
        for (var i = 0; i < numbers.Length; i++)
            if (numbers[i] > 0)
                (vertices[numbers[i] - 1], skin[numbers[i] - 1]) = (soft.Vertices[i], soft.Skin[i]);
        // Copying leaves the hard piece untouched for levels that use it again.
        hard.Vertices.CopyTo(vertices, count);
        hard.Skin.CopyTo(skin, count);
        return new() { Vertices = vertices, Indices = indices, Skin = skin };
    }

    /// <summary>
    /// Laid over plain arrays of numbers by casts, so it must stay exactly three ints in this
    /// order.
    /// </summary>
    private readonly record struct Triangle(int A, int B, int C);

    /// <summary>
    /// Vertices and skin share their indices, which stay ints until Join narrows them.
    /// </summary>
    private readonly record struct Piece(Vertex[] Vertices, int[] Indices, Skinning[] Skin);
}
