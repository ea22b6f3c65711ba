using System.Runtime.Intrinsics;
using Lanes = System.Runtime.Intrinsics.Vector256<float>;

namespace GreyBastion.Art;

/// <summary>How fine a mesh is: the size of its largest triangles in metres, and how many times strokes may halve it.</summary>
public readonly record struct Fineness(float Cell, int Detail);

/// <summary>Turns a <see cref="Sculpture"/> into a mesh.</summary>
internal sealed class Sculptor
{
    private readonly Sculpture sculpture;
    private readonly Field field;
    private readonly SurfaceNet net;
    private readonly Rig? rig;
    private readonly Vector3[] places;
    private readonly int[] bricks, order, stuffs, joints;
    private readonly List<(int A, int B, int C)> triangles = [];

    private Sculptor(Sculpture sculpture, Rig? rig, Fineness fineness)
    {
        (this.sculpture, this.rig, field) = (sculpture, rig, new(sculpture));
        net = new(field, fineness.Cell, fineness.Detail);
        var points = net.Points;
        (places, bricks) = ([.. points.Select(point => point.Position)], [.. points.Select(point => point.Brick)]);
        (stuffs, joints, order) = (new int[points.Length], new int[points.Length], [.. Enumerable.Range(0, points.Length)]);
        Array.Sort((int[])bricks.Clone(), order);
    }

    /// <summary>The mesh of a sculpture, and its coarser versions inside.</summary>
    /// <param name="sculpture">What to carve.</param>
    /// <param name="skeleton">What it hangs on; none for a thing.</param>
    /// <param name="fineness">How fine the first net is.</param>
    /// <param name="parts">The level of detail with which its hard parts begin.</param>
    /// <param name="counts">About how many vertices each version has, finest first.</param>
    public static MeshData Carve(Sculpture sculpture, Skeleton? skeleton, Fineness fineness, int parts, params ReadOnlySpan<int> counts)
    {
        var levels = new Sculptor(sculpture, skeleton == null ? null : new Rig(skeleton), fineness).Levels(parts, counts);
        return new() { Vertices = levels[0].Vertices, Indices = levels[0].Indices, Skin = levels[0].Skin, Coarser = levels[1..] };
    }

    private MeshData[] Levels(int from, ReadOnlySpan<int> counts)
    {
        Settle(from == 0 ? 2 : 1);
        Touch();
        Triangulate();
        var sides = Sort(SnapToSeams());
        var care = new float[places.Length];
        for (var i = 0; i < care.Length; i++)
            care[i] = MathF.Pow(1 / net.CellOf(bricks[i]), 1.9f);
        var thinner = new Thinner(places, care, sides.Points, sides.Stuffs);

        var made = new MeshData[counts.Length];
        var welder = sculpture.Parts.IsEmpty ? null : sculpture.Parts.Weld(isSoftAfar: true);
        var known = new Dictionary<(int Point, int Stuff), int>();
        Vertex[] finest = [];
        Skinning[]? skins = null;
        for (var level = 0; level < made.Length; level++)
        {
            var parts = welder?.Level(level + from) ?? default;
            var seams = level == 0 ? 1.06f : 1.1f;
            thinner.To((int)(MathF.Max(counts[level] - (parts.Vertices?.Length ?? 0), counts[level] * 0.5f) / seams));
            var (corners, indices) = Split(thinner, sides.Points, sides.Stuffs);
            if (level == 0)
            {
                finest = new Vertex[corners.Count];
                Finish(corners, finest);
                skins = rig == null ? null : Weigh(corners, indices);
                for (var i = 0; i < corners.Count; i++)
                    known[corners[i]] = i;
            }
            var vertices = corners.Select(corner => finest[known[corner]]);
            var skin = skins == null ? null : corners.Select(corner => skins[known[corner]]);
            if (parts.Vertices != null)
            {
                indices.AddRange(parts.Indices.Select(i => i + corners.Count));
                vertices = vertices.Concat(Shaded(parts.Vertices));
                skin = skin?.Concat(parts.Joints.Select((joint, i) => Hang(joint, parts.Vertices[i].Position)));
            }
            made[level] = new() { Vertices = [.. vertices], Indices = [.. indices.Select(i => (ushort)i)], Skin = skin?.ToArray() };
        }
        return made;
    }

    // Eight points of one brick at a time, since they share their strokes.
    private delegate void Batch(ReadOnlySpan<int> points, Lanes x, Lanes y, Lanes z, int brick);

    private static void Each(ReadOnlySpan<int> order, Func<int, int> brickOf, Func<int, Vector3> placeOf, Batch work)
    {
        Span<float> xs = stackalloc float[8], ys = stackalloc float[8], zs = stackalloc float[8];
        for (var i = 0; i < order.Length;)
        {
            var (brick, count) = (brickOf(order[i]), 1);
            while (count < 8 && i + count < order.Length && brickOf(order[i + count]) == brick)
                count++;
            for (var lane = 0; lane < 8; lane++)
            {
                var place = placeOf(order[i + Math.Min(lane, count - 1)]);
                (xs[lane], ys[lane], zs[lane]) = (place.X, place.Y, place.Z);
            }
            work(order.Slice(i, count), Vector256.Create<float>(xs), Vector256.Create<float>(ys), Vector256.Create<float>(zs), brick);
            i += count;
        }
    }

    // Moves the points, which lie near the surface, onto it.
    private void Settle(int rounds)
    {
        for (var round = 0; round < rounds; round++)
            Each(order, i => bricks[i], i => places[i], (points, x, y, z, brick) =>
            {
                var cell = net.CellOf(brick);
                var (gx, gy, gz, distance) = Slope(x, y, z, net.Near(brick), null, MathF.Min(0.0015f, cell * 0.2f));
                var by = distance / Vector256.Max(gx * gx + gy * gy + gz * gz, Vector256.Create(0.3f));
                by = Vector256.Min(Vector256.Max(by, Vector256.Create(-cell * 0.4f)), Vector256.Create(cell * 0.4f));
                for (var lane = 0; lane < points.Length; lane++)
                    places[points[lane]] -= new Vector3(gx[lane], gy[lane], gz[lane]) * by[lane];
            });
    }

    // How the distance grows along each axis, from the corners of a small tetrahedron; and the distance itself.
    private (Lanes X, Lanes Y, Lanes Z, Lanes Distance) Slope(Lanes x, Lanes y, Lanes z, ReadOnlySpan<ushort> near, Lanes? layer, float step)
    {
        var e = Vector256.Create(step);
        var a = Distance(x + e, y - e, z - e, near);
        var b = Distance(x - e, y - e, z + e, near);
        var c = Distance(x - e, y + e, z - e, near);
        var d = Distance(x + e, y + e, z + e, near);
        var per = 0.25f / step;
        return ((a - b - c + d) * per, (c - a - b + d) * per, (b - a - c + d) * per, (a + b + c + d) * 0.25f);

        Lanes Distance(Lanes x, Lanes y, Lanes z, ReadOnlySpan<ushort> near) =>
            layer is { } one ? field.Distance(x, y, z, near, one) : field.Distance(x, y, z, near);
    }

    private void Touch() => Each(order, i => bricks[i], i => places[i], (points, x, y, z, brick) =>
    {
        var touch = field.Probe(x, y, z, net.Near(brick));
        for (var lane = 0; lane < points.Length; lane++)
            (stuffs[points[lane]], joints[points[lane]]) = (Stuff(touch, lane), (int)touch.Joint[lane]);
    });

    // Layer and material in one number.
    private static int Stuff(in Field.Touch touch, int lane) => (int)touch.Layer[lane] << 12 | (int)touch.Surface[lane];

    private void Triangulate()
    {
        var faces = net.Faces;
        for (var i = 0; i < faces.Count; i += 4)
        {
            var (a, b, c, d) = (faces[i], faces[i + 1], faces[i + 2], faces[i + 3]);
            if (c == d)
                triangles.Add((a, b, c));
            else if (Vector3.DistanceSquared(places[a], places[c]) <= Vector3.DistanceSquared(places[b], places[d]))
            {
                triangles.Add((a, b, c));
                triangles.Add((a, c, d));
            }
            else
            {
                triangles.Add((a, b, d));
                triangles.Add((b, c, d));
            }
        }
    }

    // Where two materials meet, the nearest points move onto the line between them, so that it runs clean.
    private bool[] SnapToSeams()
    {
        var edges = new List<(int A, int B)>();
        foreach (var (a, b, c) in triangles)
        {
            if (a < b && stuffs[a] != stuffs[b])
                edges.Add((a, b));
            if (b < c && stuffs[b] != stuffs[c])
                edges.Add((b, c));
            if (c < a && stuffs[c] != stuffs[a])
                edges.Add((c, a));
        }

        var seam = new bool[places.Length];
        if (edges.Count == 0)
            return seam;
        var owner = edges.Select(edge => net.CellOf(bricks[edge.A]) >= net.CellOf(bricks[edge.B]) ? bricks[edge.A] : bricks[edge.B]).ToArray();
        var sorted = Enumerable.Range(0, edges.Count).ToArray();
        Array.Sort((int[])owner.Clone(), sorted);
        var (low, high) = (new float[edges.Count], new float[edges.Count]);
        Array.Fill(high, 1);
        for (var round = 0; round < 4; round++)
            Each(sorted, i => owner[i], i => Vector3.Lerp(places[edges[i].A], places[edges[i].B], (low[i] + high[i]) / 2), (points, x, y, z, brick) =>
            {
                var touch = field.Probe(x, y, z, net.Near(brick));
                for (var lane = 0; lane < points.Length; lane++)
                {
                    var edge = points[lane];
                    (Stuff(touch, lane) == stuffs[edges[edge].A] ? ref low[edge] : ref high[edge]) = (low[edge] + high[edge]) / 2;
                }
            });

        var moved = new (Vector3 Sum, int Count)[places.Length];
        for (var i = 0; i < edges.Count; i++)
        {
            var t = (low[i] + high[i]) / 2;
            ref var target = ref moved[t < 0.5f ? edges[i].A : edges[i].B];
            target = (target.Sum + Vector3.Lerp(places[edges[i].A], places[edges[i].B], t), target.Count + 1);
        }
        for (var i = 0; i < places.Length; i++)
            if (moved[i].Count > 0)
                (places[i], seam[i]) = (moved[i].Sum / moved[i].Count, true);
        return seam;
    }

    // Each triangle is of one material.
    private (int[] Points, int[] Stuffs) Sort(bool[] seam)
    {
        var (points, materials) = (new int[triangles.Count * 3], new int[triangles.Count]);
        for (var i = 0; i < triangles.Count; i++)
        {
            var (a, b, c) = triangles[i];
            (points[i * 3], points[i * 3 + 1], points[i * 3 + 2]) = (a, b, c);
            materials[i] = !seam[a] ? stuffs[a] : !seam[b] ? stuffs[b] : !seam[c] ? stuffs[c] : StuffAt((places[a] + places[b] + places[c]) / 3, bricks[a]);
        }
        return (points, materials);
    }

    // Points on a seam are there once for each material.
    private (List<(int Point, int Stuff)> Corners, List<int> Indices) Split(Thinner thinner, int[] points, int[] materials)
    {
        var corners = new List<(int Point, int Stuff)>(thinner.Count + 500);
        var first = new int[places.Length];
        var more = new Dictionary<(int, int), int>();
        var indices = new List<int>(thinner.Count * 6);
        for (var i = 0; i < points.Length; i++)
            if (thinner.Has(i / 3 * 3))
                indices.Add(Corner(points[i], materials[i / 3]));
        return (corners, indices);

        int Corner(int point, int stuff)
        {
            if (first[point] == 0)
            {
                corners.Add((point, stuff));
                return (first[point] = corners.Count) - 1;
            }
            if (corners[first[point] - 1].Stuff == stuff)
                return first[point] - 1;
            if (!more.TryGetValue((point, stuff), out var place))
            {
                more[(point, stuff)] = place = corners.Count;
                corners.Add((point, stuff));
            }
            return place;
        }
    }

    private int StuffAt(Vector3 place, int brick) =>
        Stuff(field.Probe(Vector256.Create(place.X), Vector256.Create(place.Y), Vector256.Create(place.Z), net.Near(brick)), 0);

    private void Finish(List<(int Point, int Stuff)> corners, Vertex[] vertices)
    {
        var sorted = Enumerable.Range(0, corners.Count).ToArray();
        Array.Sort(corners.Select(corner => bricks[corner.Point]).ToArray(), sorted);
        Each(sorted, i => bricks[corners[i].Point], i => places[corners[i].Point], (points, x, y, z, brick) =>
        {
            Span<float> layers = stackalloc float[8];
            for (var lane = 0; lane < 8; lane++)
                layers[lane] = corners[points[Math.Min(lane, points.Length - 1)]].Stuff >> 12;
            var (nx, ny, nz, depth) = Slope(x, y, z, net.Near(brick), Vector256.Create<float>(layers), 0.0012f);
            var per = Lanes.One / Vector256.Sqrt(nx * nx + ny * ny + nz * nz + Vector256.Create(1e-12f));
            (nx, ny, nz) = (nx * per, ny * per, nz * per);
            // What lies at a hem is shaded as the cloth's own face is.
            depth = Vector256.Max(-depth, Lanes.Zero);
            var open = Openness(x + nx * depth, y + ny * depth, z + nz * depth, nx, ny, nz, net.Around(brick));
            for (var lane = 0; lane < points.Length; lane++)
            {
                var (point, stuff) = corners[points[lane]];
                vertices[points[lane]] = new(places[point], new(nx[lane], ny[lane], nz[lane]), Tinted(sculpture.Surfaces[stuff & 4095], stuff >> 12, places[point]), open[lane]);
            }
        });
    }

    // Steps away from the surface: the nearer something else is than the step is long, the darker.
    private Lanes Openness(Lanes x, Lanes y, Lanes z, Lanes nx, Lanes ny, Lanes nz, ReadOnlySpan<ushort> around)
    {
        var shade = Lanes.Zero;
        foreach (var (step, weight) in (ReadOnlySpan<(float, float)>)[(0.008f, 0.3f), (0.022f, 0.34f), (0.05f, 0.34f), (0.085f, 0.3f)])
        {
            var distance = field.Distance(x + nx * step, y + ny * step, z + nz * step, around);
            shade += Vector256.Max(Vector256.Create(step * 0.92f) - distance, Lanes.Zero) * (weight / step);
        }
        return Vector256.Min(Vector256.Max(Lanes.One - shade, Vector256.Create(0.12f)), Lanes.One);
    }

    // Hard parts are shaded by the soft shape that they sit on: how near it is at two distances, for four of their corners at a time.
    private Vertex[] Shaded(Vertex[] vertices)
    {
        var reach = Vector256.Create(0.018f, 0.06f, 0.018f, 0.06f, 0.018f, 0.06f, 0.018f, 0.06f);
        Span<float> xs = stackalloc float[8], ys = stackalloc float[8], zs = stackalloc float[8], nx = stackalloc float[8], ny = stackalloc float[8], nz = stackalloc float[8];
        for (var i = 0; i < vertices.Length;)
        {
            var around = net.Around(vertices[i].Position);
            var count = 1;
            while (count < 4 && i + count < vertices.Length && net.Around(vertices[i + count].Position) == around)
                count++;
            if (around.Length > 0)
            {
                for (var lane = 0; lane < 8; lane++)
                {
                    ref readonly var vertex = ref vertices[i + Math.Min(lane / 2, count - 1)];
                    (xs[lane], ys[lane], zs[lane]) = (vertex.Position.X, vertex.Position.Y, vertex.Position.Z);
                    (nx[lane], ny[lane], nz[lane]) = (vertex.Normal.X, vertex.Normal.Y, vertex.Normal.Z);
                }
                var distance = field.Distance(
                    Vector256.Create<float>(xs) + Vector256.Create<float>(nx) * reach,
                    Vector256.Create<float>(ys) + Vector256.Create<float>(ny) * reach,
                    Vector256.Create<float>(zs) + Vector256.Create<float>(nz) * reach, around);
                var shade = Vector256.Max(reach * 0.9f - distance, Lanes.Zero) / reach * 0.55f;
                for (var k = 0; k < count; k++)
                    vertices[i + k] = vertices[i + k] with { Occlusion = vertices[i + k].Occlusion * Math.Clamp(1 - shade[k * 2] - shade[k * 2 + 1], 0.2f, 1) };
            }
            i += count;
        }
        return vertices;
    }

    private Surface Tinted(Surface surface, int layer, Vector3 place)
    {
        foreach (var tint in sculpture.Tints)
        {
            if (tint.Layer != layer || (tint.Only is { } only && surface.Grain != only))
                continue;
            var (from, along) = (place - tint.A, tint.B - tint.A);
            var t = Math.Clamp(Vector3.Dot(from, along) / MathF.Max(along.LengthSquared(), 1e-9f), 0, 1);
            var near = 1 - Vector3.Distance(from, along * t) / tint.Radius;
            if (near <= 0)
                continue;
            near = MathF.Min(near * tint.Hard, 1);
            near = near * near * (3 - 2 * near) * tint.Strength;
            surface = surface with { Albedo = surface.Albedo.Mix(tint.Colour, near), Roughness = tint.Roughness < 0 ? surface.Roughness : float.Lerp(surface.Roughness, tint.Roughness, near) };
        }
        return surface;
    }

    private Skinning[] Weigh(List<(int Point, int Stuff)> corners, List<int> indices)
    {
        // One row for each point, whatever number of corners it has.
        var (rows, row) = (new int[places.Length], 0);
        Array.Fill(rows, -1);
        var count = Humanoid.Count;
        var weights = new float[corners.Count * count];
        foreach (var (point, _) in corners)
            if (rows[point] < 0)
            {
                rows[point] = row;
                rig!.Weigh(joints[point], places[point], weights.AsSpan(row++ * count, count));
            }

        // Neighbours share, so that no step remains where strokes of different joints meet.
        var shared = new float[weights.Length];
        for (var round = 0; round < 3; round++)
        {
            weights.CopyTo(shared, 0);
            for (var i = 0; i < indices.Count; i += 3)
            {
                var (a, b, c) = (rows[corners[indices[i]].Point], rows[corners[indices[i + 1]].Point], rows[corners[indices[i + 2]].Point]);
                Add(a, b);
                Add(b, c);
                Add(c, a);
            }
            for (var i = 0; i < row; i++)
            {
                var own = shared.AsSpan(i * count, count);
                var sum = 0f;
                foreach (var weight in own)
                    sum += weight;
                for (var j = 0; j < count; j++)
                    own[j] /= sum;
            }
            (weights, shared) = (shared, weights);
        }
        return [.. corners.Select(corner => Strongest(weights.AsSpan(rows[corner.Point] * count, count)))];

        void Add(int to, int from)
        {
            var target = shared.AsSpan(to * count, count);
            var source = weights.AsSpan(from * count, count);
            for (var j = 0; j < target.Length; j++)
                target[j] += source[j];
        }
    }

    private Skinning Hang(int joint, Vector3 place)
    {
        (joint, var drape) = (joint % Forge.DrapeStep, (Drape)(joint / Forge.DrapeStep));
        if (drape == Drape.Stiff)
            return new((byte)joint, 0, 0, 0, Vector4.UnitX);
        Span<float> weights = stackalloc float[Humanoid.Count];
        weights.Clear();
        if (drape == Drape.Bending)
            rig!.Weigh(joint, place, weights);
        else
            rig!.Hang(place, weights);
        return Strongest(weights);
    }

    private static Skinning Strongest(ReadOnlySpan<float> weights)
    {
        Span<(float Weight, int Joint)> best = stackalloc (float, int)[4];
        for (var joint = 0; joint < weights.Length; joint++)
        {
            if (weights[joint] <= best[3].Weight)
                continue;
            var place = 3;
            for (; place > 0 && best[place - 1].Weight < weights[joint]; place--)
                best[place] = best[place - 1];
            best[place] = (weights[joint], joint);
        }
        var four = new Vector4(best[0].Weight, best[1].Weight, best[2].Weight, best[3].Weight);
        return new((byte)best[0].Joint, (byte)best[1].Joint, (byte)best[2].Joint, (byte)best[3].Joint, four / (four.X + four.Y + four.Z + four.W));
    }
}
