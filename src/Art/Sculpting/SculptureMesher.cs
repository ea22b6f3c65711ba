/*
 * Meshes a sculpture by sampling its distance field: the points of a surface net are moved onto
 * the surface, given materials, joined into triangles and moved onto the seams between materials.
 * Levels then runs one decimator from the finest level to the coarsest, so each level starts from
 * what the last one left. Vertices and skin weights of the sculpted surface are computed at level
 * 0 only; later levels choose other indices into them. Hard-surface parts and hair are welded on a
 * worker meanwhile and joined to each level at the end. Positions must be final before triangles
 * are decimated, baked or skinned.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace GreyBastion.Art;

/// <summary>The size of a mesh's largest triangles in metres, and how many times strokes may halve it.</summary>
public readonly record struct MeshResolution(float Cell, int Detail);

/// <summary>Turns a <see cref="Sculpture"/> into a mesh.</summary>
public sealed class SculptureMesher
{
    private readonly Sculpture sculpture;
    private readonly Scratch scratch;
    private readonly DistanceField field;
    private readonly SurfaceNet net;
    private readonly VertexBaker baker;
    private readonly Skinner skinner;
    private readonly PatternFitter pattern;
    /// <summary>
    /// positions is indexed by net point and changes in place until the seams are snapped.
    /// queryPoints is a shared buffer that each batch overwrites, so a batch must fit in MaxPoints
    /// samples.
    /// </summary>
    private readonly Vector3[] positions,
        queryPoints = new Vector3[DistanceField.MaxPoints];
    /// <summary>
    /// These run parallel to positions: the brick each point came from, then the material and joint
    /// read from the field there.
    /// </summary>
    private readonly int[] bricks,
        materialIds,
        joints;

    // The corners of the finest level, of which lower levels use a subset. Both index lists store index + 1, so that 0 means none.
    private readonly List<MeshCorner> corners = [];
    /// <summary>
    /// With firstOfPoint this forms a linked list of corners for each net point. If firstOfPoint[p]
    /// is 5, the newest corner of p is corners[4], and nextOfPoint[4] leads to the one before it.
    /// It must grow in step with corners.
    /// </summary>
    private readonly List<int> nextOfPoint = [];
    private readonly int[] firstOfPoint;

    private SculptureMesher(Sculpture sculpture, Skeleton skeleton, MeshResolution resolution, Scratch scratch)
    {
        (this.sculpture, this.scratch, field, skinner, pattern) = (sculpture, scratch, new(sculpture), new(skeleton), new(skeleton, sculpture.Seed));
        // The net samples the field and the baker takes both, which fixes the order here. The
        // net's count then sizes all arrays that are indexed by point.
        net = new(field, resolution.Cell, resolution.Detail, scratch);
        baker = new(sculpture, field, net, scratch);
        positions = new Vector3[net.Count];
        bricks = new int[net.Count];
        materialIds = new int[net.Count];
        joints = new int[net.Count];
        firstOfPoint = new int[net.Count];
        for (var i = 0; i < positions.Length; i++)
            (positions[i], bricks[i]) = net.Point(i);
    }

    /// <summary>Builds the mesh of a sculpture with its levels of detail.</summary>
    /// <param name="sculpture">The sculpture.</param>
    /// <param name="skeleton">The skeleton it is skinned to.</param>
    /// <param name="resolution">The resolution of the initial net.</param>
    /// <param name="parts">The first level of detail used for hard-surface parts; -1 repeats the finest one.</param>
    /// <param name="counts">The approximate vertex count of each level, finest first.</param>
    public static MeshData Build(Sculpture sculpture, Skeleton skeleton, MeshResolution resolution, int parts, params ReadOnlySpan<int> counts)
    {
        // Welding is queued first so that it can run while this thread builds the net.
        var welded = Weld(sculpture.Parts, parts, counts.Length);
        using var scratch = new Scratch();
        var levels = new SculptureMesher(sculpture, skeleton, resolution, scratch).Levels(welded, parts, counts);
        return new()
        {
            Vertices = levels[0].Vertices,
            Indices = levels[0].Indices,
            HairIndices = levels[0].HairIndices,
            SoftIndices = levels[0].SoftIndices,
            Skin = levels[0].Skin,
            Pattern = SewingPattern.Picture,
            Lods = levels[1..],
        };
    }

    // Begins to weld all levels; each can be used as soon as it is ready, in their order.
    private static Lazy<WeldedParts>[] Weld(HardSurfaceBuilder parts, int from, int count)
    {
        // All levels share one welder, which is created by whichever thread asks first; the others
        // wait for it.
        var welder = new Lazy<VertexWelder>(() => parts.Weld(smoothLowestLod: true));
        var levels = new Lazy<WeldedParts>[count];
        for (var level = 0; level < count; level++)
        {
            // With from at -1, levels 0, 1 and 2 use part levels 0, 0 and 1.
            var at = Math.Max(0, level + from);
            levels[level] = new(() => welder.Value.Level(at));
        }
        // This is only a head start. If Levels needs a level that the worker has not reached,
        // reading its Value builds it there and then.
        WorkerPool.Enqueue(
            () =>
            {
                for (var level = 0; level < count; level++)
                    if (HasNewParts(level, from))
                        _ = levels[level].Value;
            },
            isUrgent: true
        );
        return levels;
    }

    /// <summary>
    /// Level 0 must have parts, since later levels reuse the last ones. With from at -1, level 1
    /// gives 0 and keeps the parts of level 0, while level 2 gives 1 and gets new ones. Beyond the
    /// coarsest welded level the last parts stay in use.
    /// </summary>
    private static bool HasNewParts(int level, int from) => level == 0 || level + from is > 0 and <= VertexWelder.Coarsest;

    private MeshData[] Levels(Lazy<WeldedParts>[] welded, int from, ReadOnlySpan<int> counts)
    {
        var points = new BrickBatches(bricks, net, scratch);
        // One round moves a point by no more than 0.4 of a cell where the gradient has length 1,
        // so a second round brings in points that start farther away and corrects the first on
        // curved surfaces.
        for (var round = from == 0 ? 2 : 1; round > 0; round--)
            points.ForEach(FieldGradient.Corners, Project);
        points.ForEach(1, ReadMaterials);
        var triangles = HoleFiller.Fill(Triangulate(), positions.Length);
        // SnapToSeams is an argument and so runs first: it moves positions and reports which
        // points now lie on a seam, which Materials needs.
        var materials = Materials(triangles, SnapToSeams(triangles));
        var decimator = new MeshDecimator(positions, Importance(), triangles, materials, scratch);

        var made = new MeshData[counts.Length];
        // Both pieces outlive a round of the loop, so a level without new parts joins the previous
        // hard piece again.
        Piece soft = default,
            hard = default;
        // Made once, from the level 0 surface, so that the parts of every level take their
        // movement from the same skin.
        SurfaceSkin? below = null;
        for (var level = 0; level < made.Length; level++)
        {
            var hasNewParts = HasNewParts(level, from);
            var carriers = Array.Empty<int>();
            if (hasNewParts)
                (hard, carriers) = Hard(welded[level].Value, Math.Max(0, level + from));
            // A point on a seam becomes several vertices, so the decimator is given a lower target
            // than the vertex count asked for.
            var seams = level == 0 ? 1.06f : 1.1f;
            // Parts use up the budget, but the sculpted surface keeps at least half of it. For
            // 10,000 vertices at level 0, parts of 2,000 leave 8,000 / 1.06 = 7,547 points; parts
            // of 7,000 leave 5,000 / 1.06 = 4,716, and the total then exceeds the count.
            decimator.ReduceTo((int)(MathF.Max(counts[level] - hard.Vertices.Length, counts[level] * 0.5f) / seams));
            var indices = Split(decimator, triangles, materials);
            if (level == 0)
            {
                // Weighing runs on a worker while this thread bakes. Both read corners and
                // positions, so neither may change until skin.Value returns.
                var skin = WorkerPool.Begin(() => skinner.Weigh(corners, indices, positions, joints));
                soft = new(baker.Bake(corners, positions, bricks), indices, skin.Value);
            }
            else
                soft = soft with { Indices = indices };
            // Must come after soft has its skin and before Join copies the skin of the hard piece.
            if (hasNewParts)
                Fasten(hard, carriers, below ??= new([.. soft.Vertices.Select(static vertex => vertex.Position)], indices, soft.Skin));
            made[level] = Join(soft, hard);
        }
        return made;
    }

    // Projects points onto the surface.
    [MethodImpl(HotPath.Loop)]
    private void Project(ReadOnlySpan<int> points, int brick)
    {
        var cell = net.CellOf(brick);
        // The sampling distance shrinks with the cell: a cell of 0.005 samples 0.001 away, and
        // from 0.0075 upwards it stays at 0.0015.
        var step = MathF.Min(0.0015f, cell * 0.2f);
        for (var i = 0; i < points.Length; i++)
            FieldGradient.Around(positions[points[i]], step, queryPoints.AsSpan(i * FieldGradient.Corners));
        var distances = field.Distances(queryPoints.AsSpan(0, points.Length * FieldGradient.Corners), net.Near(brick));
        for (var i = 0; i < points.Length; i++)
        {
            var (growth, distance) = FieldGradient.From(distances[(i * FieldGradient.Corners)..], step);
            // A Newton step along the gradient. For a gradient of length 1 and a cell of 0.01, a
            // distance of 0.003 moves the point by 0.003, but 0.009 only by 0.004, so that it
            // can't jump past its neighbours. The floor of 0.3 prevents huge steps, or a division
            // by zero, where the field is nearly flat.
            positions[points[i]] -= growth * float.ClampNative(distance / float.MaxNative(growth.LengthSquared(), 0.3f), -cell * 0.4f, cell * 0.4f);
        }
    }

    [MethodImpl(HotPath.Loop)]
    private void ReadMaterials(ReadOnlySpan<int> points, int brick)
    {
        for (var i = 0; i < points.Length; i++)
            queryPoints[i] = positions[points[i]];
        // Called after the last projection, so the hits describe the places where the points end
        // up, until seams move some of them.
        var hits = field.Hits(queryPoints.AsSpan(0, points.Length), net.Near(brick));
        for (var i = 0; i < points.Length; i++)
            (materialIds[points[i]], joints[points[i]]) = (MeshCorner.MaterialOf(hits[i]), hits[i].Joint);
    }

    // Three points for each triangle; faces are cut along their shorter diagonal.
    [MethodImpl(HotPath.Loop)]
    private int[] Triangulate()
    {
        // A net face with C equal to D is already a triangle. Counting first gives the array its
        // exact size.
        var count = 0;
        foreach (var face in net.Faces)
            count += face.C == face.D ? 1 : 2;
        var points = new int[count * 3];
        // The same memory seen as triangles, so writing a triangle fills three indices in points.
        var triangles = MemoryMarshal.Cast<int, Triangle>(points.AsSpan());
        count = 0;
        foreach (var (a, b, c, d) in net.Faces)
            if (c == d)
                triangles[count++] = new(a, b, c);
            else if (Vector3.DistanceSquared(positions[a], positions[c]) <= Vector3.DistanceSquared(positions[b], positions[d]))
                (triangles[count++], triangles[count++]) = (new(a, b, c), new(a, c, d));
            else
                (triangles[count++], triangles[count++]) = (new(a, b, d), new(b, c, d));
        return points;
    }

    // Where two materials meet, the nearest points move onto the line between them, so that it runs clean.
    [MethodImpl(HotPath.Loop)]
    private bool[] SnapToSeams(int[] triangles)
    {
        var edges = new List<(int A, int B)>();
        foreach (var (a, b, c) in MemoryMarshal.Cast<int, Triangle>(triangles))
        {
            // Neighbouring triangles of the same winding run along a shared edge in opposite
            // directions, as (3, 7) and (7, 3). Taking only the ascending one lists the edge once.
            if (materialIds[a] != materialIds[b] && a < b)
                edges.Add((a, b));
            if (materialIds[b] != materialIds[c] && b < c)
                edges.Add((b, c));
            if (materialIds[c] != materialIds[a] && c < a)
                edges.Add((c, a));
        }

        var parts = new float[edges.Count];
        // The batches hold edge numbers here, not points. An edge is queried in the brick of its
        // end with the larger cell, or that of A when they are equal.
        new BrickBatches(
            [.. edges.Select(edge => net.CellOf(bricks[edge.A]) >= net.CellOf(bricks[edge.B]) ? bricks[edge.A] : bricks[edge.B])],
            net,
            scratch
        ).ForEach(1, (batch, brick) => FindSeam(batch, brick, edges, parts));

        // XYZ sums the crossings that a point is drawn to and W counts them, which relies on the
        // array starting at zero. Positions are written only after all sums are done, so the
        // result doesn't depend on the order of edges.
        var moved = scratch.Take<Vector4>(positions.Length);
        for (var i = 0; i < edges.Count; i++)
            moved[parts[i] < 0.5f ? edges[i].A : edges[i].B] += new Vector4(Vector3.Lerp(positions[edges[i].A], positions[edges[i].B], parts[i]), 1);
        var seam = scratch.Take<bool>(positions.Length);
        for (var i = 0; i < positions.Length; i++)
            if (moved[i].W > 0)
                (positions[i], seam[i]) = (moved[i].AsVector3() / moved[i].W, true);
        return seam;
    }

    // Bisects each edge to find where its first material ends.
    [MethodImpl(HotPath.Loop)]
    private void FindSeam(ReadOnlySpan<int> batch, int brick, List<(int A, int B)> edges, float[] parts)
    {
        foreach (var edge in batch)
            parts[edge] = 0.5f;
        // Anything but the material of A counts as beyond the seam. If it lies at 0.3, the part
        // goes 0.5, 0.25, 0.375, 0.3125, 0.28125. The result stays between 1/32 and 31/32, so it
        // never reaches either end.
        for (var step = 1 / 4f; step >= 1 / 32f; step /= 2)
        {
            for (var i = 0; i < batch.Length; i++)
                queryPoints[i] = Vector3.Lerp(positions[edges[batch[i]].A], positions[edges[batch[i]].B], parts[batch[i]]);
            var hits = field.Hits(queryPoints.AsSpan(0, batch.Length), net.Near(brick));
            for (var i = 0; i < batch.Length; i++)
                parts[batch[i]] += MeshCorner.MaterialOf(hits[i]) == materialIds[edges[batch[i]].A] ? step : -step;
        }
    }

    // Each triangle is of one material.
    [MethodImpl(HotPath.Loop)]
    private int[] Materials(int[] triangles, bool[] seam)
    {
        // A point on a seam sits between materials, so its own reading can't decide. The first
        // corner off the seam does; if there is none, the field is read at the triangle's centre.
        var (materials, count) = (new int[triangles.Length / 3], 0);
        foreach (var (a, b, c) in MemoryMarshal.Cast<int, Triangle>(triangles))
            materials[count++] =
                !seam[a] ? materialIds[a]
                : !seam[b] ? materialIds[b]
                : !seam[c] ? materialIds[c]
                : MeshCorner.MaterialOf(field.Hits([(positions[a] + positions[b] + positions[c]) / 3], net.Near(bricks[a]))[0]);
        return materials;
    }

    // Areas where strokes asked for detail are decimated last.
    private float[] Importance()
    {
        var importance = new float[positions.Length];
        // Halving the cell makes a point about 3.7 times as important. Neighbours in the list from
        // the same brick reuse the value, which saves the power function.
        for (var i = 0; i < importance.Length; i++)
            importance[i] = i > 0 && bricks[i] == bricks[i - 1] ? importance[i - 1] : MathF.Pow(1 / net.CellOf(bricks[i]), 1.9f);
        return importance;
    }

    // Larger triangles reach across other edges of the sewing pattern, so some points get further corners, which look like their first.
    private int OldestLike(int newer)
    {
        // Corners are only ever appended, so the lowest index is the oldest. Join needs it to be
        // one from level 0, because only those were baked and skinned.
        var oldest = newer;
        for (var corner = firstOfPoint[corners[newer].Point]; corner > 0; corner = nextOfPoint[corner - 1])
            if (corners[corner - 1].Material == corners[newer].Material)
                oldest = Math.Min(oldest, corner - 1);
        return oldest;
    }

    // Three corners for each triangle that is left.
    [MethodImpl(HotPath.Loop)]
    private int[] Split(MeshDecimator decimator, int[] triangles, int[] materials)
    {
        var (indices, count) = (new int[decimator.Triangles * 3], 0);
        Span<PatternPlace> places = stackalloc PatternPlace[3];
        for (var triangle = 0; triangle < materials.Length; triangle++)
        {
            // materials keeps one entry for each initial triangle, so triangle numbers stay valid
            // while the decimator removes some.
            if (!decimator.Has(triangle * 3))
                continue;
            var three = triangles.AsSpan(triangle * 3, 3);
            // The material id also encodes the layer, which a temporary corner unpacks; its point
            // of 0 plays no part.
            var garment = sculpture.Layers[new MeshCorner(0, materials[triangle]).Layer].Garment;
            if (garment == Garment.None)
                places.Clear();
            else
                pattern.Fit(garment, positions, three, places);
            for (var i = 0; i < 3; i++)
                indices[count++] = CornerOf(new(three[i], materials[triangle], places[i]));
        }
        return indices;
    }

    [MethodImpl(HotPath.Loop)]
    private int CornerOf(MeshCorner wanted)
    {
        // Looks for a corner of this point with the same material and pattern place, and adds one
        // at the head of the list if there is none. With 7 corners stored, a new one gets index 7,
        // the head becomes 8 and the method returns 7.
        var corner = firstOfPoint[wanted.Point];
        while (corner > 0 && !corners[corner - 1].IsSame(wanted.Material, wanted.Place))
            corner = nextOfPoint[corner - 1];
        if (corner == 0)
        {
            corners.Add(wanted);
            nextOfPoint.Add(firstOfPoint[wanted.Point]);
            corner = firstOfPoint[wanted.Point] = corners.Count;
        }
        return corner - 1;
    }

    // Whatever lies on the sculpted surface moves with it.
    private void Fasten(Piece hard, int[] carriers, SurfaceSkin below)
    {
        // Negative carriers are left as they are. The others get new weights but keep the pattern
        // place that Hard chose.
        for (var i = 0; i < carriers.Length; i++)
            if (carriers[i] >= 0)
                hard.Skin[i] = skinner.SkinPart(carriers[i], hard.Vertices[i].Position, below) with { Place = hard.Skin[i].Place };
    }

    // The parts' skinning follows when that of the surface is known.
    private (Piece, int[] Carriers) Hard(WeldedParts welded, int level)
    {
        var (vertices, indices, carriers, hairs) = welded;
        var (strands, locks, strandCarriers) = sculpture.Strands.At(Math.Min(level, VertexWelder.Coarsest));
        // Shading comes before the strands are appended, so it covers only the welded parts.
        baker.Shade(vertices);
        var hard = vertices.Length;
        vertices = [.. vertices, .. strands];
        var skin = new Skinning[vertices.Length];
        // A sewn place is found by exact position and wins over the general rule for sheets and
        // steel. Other parts keep the default place. Weights are not set here; Fasten adds them.
        for (var i = 0; i < hard; i++)
            if (sculpture.Sewn.TryGetValue(vertices[i].Position, out var sewn))
                skin[i] = skin[i] with { Place = sewn };
            else if (vertices[i].Surface is { IsSheet: true } or { Grain: Grain.Steel })
                skin[i] = skin[i] with { Place = vertices[i].Surface.Grain == Grain.Steel ? PatternPiece.Armour : pattern.Hang(vertices[i].Position) };
        for (var i = hard; i < skin.Length; i++)
            skin[i] = skinner.SkinPart(strandCarriers[i - hard].Carrier, vertices[i].Position) with { Place = strandCarriers[i - hard].Place };
        // Hair must stay at the end, because it is marked only by a count. With 900 part indices,
        // 300 of them hair, and 120 for locks, the order is 600, 120, 300; HairIndices is 300 and
        // SoftIndices 420 at level 0. Indices of locks shift by the number of part vertices before
        // them.
        var parts = indices.Length - hairs;
        return (
            new(
                vertices,
                [.. indices[..parts], .. locks.Select(index => hard + index), .. indices[parts..]],
                skin,
                hairs,
                level == 0 && locks.Count > 0 ? locks.Count + hairs : 0
            ),
            [.. carriers, .. strandCarriers.Select(static strand => IsPainted(strand.Carrier) ? strand.Carrier : -1)]
        );

        // A carrier packs its skinning mode above the stride, so dividing gives the mode. Strands
        // of other modes become -1, which Fasten skips, and keep the weights set above.
        static bool IsPainted(int carrier) => carrier / HardSurfaceBuilder.SkinningStride == (int)SkinningMode.Painted;
    }

    // Merges both pieces, dropping unused vertices.
    [MethodImpl(HotPath.Loop)]
    private MeshData Join(Piece soft, Piece hard)
    {
        // Holds the new number of each corner plus 1, in order of first use, with 0 for unused:
        // indices 9, 4, 9 become 0, 1, 0.
        var (numbers, count) = (new int[corners.Count], 0);
        // Indices have 16 bits, so the vertices of both pieces together must not exceed 65,536.
        var indices = new ushort[soft.Indices.Length + hard.Indices.Length];
        for (var i = 0; i < soft.Indices.Length; i++)
        {
            ref var number = ref numbers[soft.Indices[i]];
            number = number == 0 ? ++count : number;
            indices[i] = (ushort)(number - 1);
        }
        // The hard piece goes last, so its hair and lock counts still describe the end of the
        // joined list.
        for (var i = 0; i < hard.Indices.Length; i++)
            indices[soft.Indices.Length + i] = (ushort)(count + hard.Indices[i]);

        var (vertices, skin) = (new Vertex[count + hard.Vertices.Length], new Skinning[count + hard.Vertices.Length]);
        for (var i = 0; i < numbers.Length; i++)
        {
            if (numbers[i] == 0)
                continue;
            // Corners added after level 0 have no baked vertex. They borrow that of the oldest
            // corner with the same point and material, and differ only in their pattern place.
            var known = i < soft.Vertices.Length ? i : OldestLike(i);
            vertices[numbers[i] - 1] = soft.Vertices[known];
            skin[numbers[i] - 1] = soft.Skin[known] with { Place = corners[i].Place };
        }
        hard.Vertices.CopyTo(vertices, count);
        hard.Skin.CopyTo(skin, count);
        return new()
        {
            Vertices = vertices,
            Indices = indices,
            HairIndices = hard.HairIndices,
            SoftIndices = hard.SoftIndices,
            Skin = skin,
        };
    }

    /// <summary>
    /// Index arrays are reinterpreted as this type, so it must remain exactly three ints in this
    /// order.
    /// </summary>
    private readonly record struct Triangle(int A, int B, int C);

    /// <summary>
    /// Vertices and Skin run parallel. In the soft piece they are indexed by corner and stay those
    /// of level 0 while Indices changes.
    /// </summary>
    private readonly record struct Piece(Vertex[] Vertices, int[] Indices, Skinning[] Skin, int HairIndices = 0, int SoftIndices = 0);
}
