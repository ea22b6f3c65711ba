namespace GreyBastion.Art;

/// <summary>
/// Takes points out of a closed net, those first whose loss shows least. The others stay where they are,
/// so everything known about them stays true. Points on a seam only go along the seam.
/// </summary>
internal sealed class Thinner
{
    private readonly Vector3[] places;
    private readonly float[] care;
    private readonly int[] corners, stuffs, next, first, stamps;
    private readonly bool[] gone, mixed;
    private readonly Quadric[] planes;
    private readonly PriorityQueue<int, float> queue;
    private int stamp;

    /// <param name="places">All points.</param>
    /// <param name="care">For each point, how much more its surroundings matter than others.</param>
    /// <param name="corners">Three points for each triangle.</param>
    /// <param name="stuffs">The material of each triangle.</param>
    public Thinner(Vector3[] places, float[] care, int[] corners, int[] stuffs)
    {
        (this.places, this.care, this.corners, this.stuffs) = (places, care, corners, stuffs);
        (next, first, stamps, gone, mixed) = (new int[corners.Length], new int[places.Length], new int[places.Length], new bool[places.Length], new bool[places.Length]);
        planes = new Quadric[places.Length];
        Array.Fill(first, -1);
        for (var i = 0; i < corners.Length; i++)
        {
            ref var begin = ref first[corners[i]];
            Count += begin < 0 ? 1 : 0;
            mixed[corners[i]] |= begin >= 0 && stuffs[begin / 3] != stuffs[i / 3];
            (next[i], begin) = (begin, i);
        }
        for (var i = 0; i < corners.Length; i += 3)
            AddPlanes(i);
        var costs = new List<(int, float)>(Count);
        for (var i = 0; i < places.Length; i++)
            if (first[i] >= 0 && Cheapest(i, out var cost) >= 0)
                costs.Add((i, cost));
        queue = new(costs);
    }

    /// <summary>How many points are left.</summary>
    public int Count { get; private set; }

    /// <summary>Whether a triangle, by its first corner, is still there.</summary>
    public bool Has(int triangle) => corners[triangle] >= 0;

    /// <summary>Goes on until no more than so many points are left.</summary>
    public void To(int count)
    {
        while (Count > count && queue.TryDequeue(out var point, out var expected))
        {
            if (gone[point])
                continue;
            var target = Cheapest(point, out var cost);
            if (target < 0)
                continue;
            // What happened around it may have made it dearer meanwhile.
            if (cost > expected * 1.05f + 1e-12f)
                queue.Enqueue(point, cost);
            else
                Merge(point, target);
        }
    }

    private void AddPlanes(int triangle)
    {
        var (a, b, c) = (corners[triangle], corners[triangle + 1], corners[triangle + 2]);
        var normal = Vector3.Cross(places[b] - places[a], places[c] - places[a]);
        var area = normal.Length();
        if (area < 1e-12f)
            return;
        normal /= area;
        var plane = Quadric.Of(normal, places[a], area);
        planes[a].Add(plane);
        planes[b].Add(plane);
        planes[c].Add(plane);
        for (var i = 0; i < 3; i++)
        {
            // A wall along the seam keeps its line.
            var (from, to) = (corners[triangle + i], corners[triangle + (i + 1) % 3]);
            if (!mixed[from] || !mixed[to] || Across(from, to, triangle) is not { } other || stuffs[other / 3] == stuffs[triangle / 3])
                continue;
            var edge = places[to] - places[from];
            var wall = Quadric.Of(Vector3.Normalize(Vector3.Cross(edge, normal)), places[from], edge.LengthSquared() * 2);
            planes[from].Add(wall);
            planes[to].Add(wall);
        }
    }

    // The other triangle at an edge.
    private int? Across(int from, int to, int triangle)
    {
        for (var i = first[from]; i >= 0; i = next[i])
        {
            var other = i / 3 * 3;
            if (other != triangle && Has(other) && (corners[other] == to || corners[other + 1] == to || corners[other + 2] == to))
                return other;
        }
        return null;
    }

    // The neighbour that a point can be moved onto with the least harm; -1 when there is none.
    private int Cheapest(int point, out float cost)
    {
        const int most = 40;
        Span<int> targets = stackalloc int[most];
        Span<float> prices = stackalloc float[most];
        var count = 0;
        stamp++;
        ref readonly var plane = ref planes[point];
        var from = places[point];
        for (var i = first[point]; i >= 0 && count < most - 1; i = next[i])
        {
            if (corners[i] < 0)
                continue;
            var place = i % 3;
            for (var k = 0; k < 2; k++)
            {
                var target = corners[i - place + (place + 1 + k) % 3];
                if (stamps[target] == stamp)
                    continue;
                stamps[target] = stamp;
                var distance = Vector3.DistanceSquared(from, places[target]);
                (targets[count], prices[count++]) = (target, ((float)plane.At(places[target]) + distance * distance * 0.002f) * care[point]);
            }
        }
        while (count > 0)
        {
            var best = 0;
            for (var i = 1; i < count; i++)
                best = prices[i] < prices[best] ? i : best;
            if ((!mixed[point] || IsSeam(point, targets[best])) && Fits(point, targets[best]))
            {
                cost = prices[best];
                return targets[best];
            }
            count--;
            (targets[best], prices[best]) = (targets[count], prices[count]);
        }
        cost = float.MaxValue;
        return -1;
    }

    private bool IsSeam(int from, int to)
    {
        var stuff = -1;
        for (var i = first[from]; i >= 0; i = next[i])
        {
            var triangle = i / 3 * 3;
            if (!Has(triangle) || (corners[triangle] != to && corners[triangle + 1] != to && corners[triangle + 2] != to))
                continue;
            if (stuff >= 0 && stuff != stuffs[triangle / 3])
                return Materials(from) == 2;
            stuff = stuffs[triangle / 3];
        }
        return false;
    }

    private int Materials(int point)
    {
        var (a, b) = (-1, -1);
        for (var i = first[point]; i >= 0; i = next[i])
        {
            var stuff = stuffs[i / 3];
            if (!Has(i / 3 * 3) || stuff == a || stuff == b)
                continue;
            if (a < 0)
                a = stuff;
            else if (b < 0)
                b = stuff;
            else
                return 3;
        }
        return b < 0 ? 1 : 2;
    }

    // Nothing may fold over, and the net must stay a simple surface.
    private bool Fits(int point, int target)
    {
        var (shared, from, to) = (0, places[point], places[target]);
        for (var i = first[point]; i >= 0; i = next[i])
        {
            if (corners[i] < 0)
                continue;
            var place = i % 3;
            var (b, c) = (corners[i - place + (place + 1) % 3], corners[i - place + (place + 2) % 3]);
            if (b == target || c == target)
            {
                shared++;
                continue;
            }
            var along = places[c] - places[b];
            var (before, after) = (Vector3.Cross(along, from - places[b]), Vector3.Cross(along, to - places[b]));
            var (dot, size) = (Vector3.Dot(before, after), after.LengthSquared());
            var length = along.LengthSquared();
            if (dot <= 0 || dot * dot < 0.1225f * before.LengthSquared() * size || size < 1e-4f * length * length)
                return false;
        }
        return shared == 2 && Common(point, target) == 2;
    }

    // How many neighbours two neighbours share.
    private int Common(int point, int target)
    {
        stamp++;
        for (var i = first[point]; i >= 0; i = next[i])
            if (corners[i] >= 0)
                stamps[corners[i / 3 * 3 + (i % 3 + 1) % 3]] = stamp;
        var common = 0;
        for (var i = first[target]; i >= 0; i = next[i])
            if (corners[i] >= 0 && stamps[corners[i / 3 * 3 + (i % 3 + 1) % 3]] == stamp)
                common++;
        return common;
    }

    private void Merge(int point, int target)
    {
        for (var i = first[point]; i >= 0;)
        {
            var (following, triangle) = (next[i], i / 3 * 3);
            if (Has(triangle))
            {
                if (corners[triangle] == target || corners[triangle + 1] == target || corners[triangle + 2] == target)
                    Remove(triangle);
                else
                    (corners[i], next[i], first[target]) = (target, first[target], i);
            }
            i = following;
        }
        planes[target].Add(planes[point]);
        care[target] = MathF.Max(care[target], care[point]);
        mixed[target] |= mixed[point];
        gone[point] = true;
        Count--;
    }

    private void Remove(int triangle)
    {
        for (var k = 0; k < 3; k++)
        {
            ref var link = ref first[corners[triangle + k]];
            while (link >= 0 && link != triangle + k)
                link = ref next[link];
            if (link >= 0)
                link = next[link];
        }
        corners[triangle] = corners[triangle + 1] = corners[triangle + 2] = -1;
    }

    /// <summary>Sums up squared distances to planes.</summary>
    private struct Quadric
    {
        private double xx, xy, xz, xw, yy, yz, yw, zz, zw, ww;

        public static Quadric Of(Vector3 normal, Vector3 point, double weight)
        {
            var (x, y, z) = ((double)normal.X, (double)normal.Y, (double)normal.Z);
            var w = -(x * point.X + y * point.Y + z * point.Z);
            return new()
            {
                xx = x * x * weight,
                xy = x * y * weight,
                xz = x * z * weight,
                xw = x * w * weight,
                yy = y * y * weight,
                yz = y * z * weight,
                yw = y * w * weight,
                zz = z * z * weight,
                zw = z * w * weight,
                ww = w * w * weight,
            };
        }

        public void Add(in Quadric other)
        {
            xx += other.xx;
            xy += other.xy;
            xz += other.xz;
            xw += other.xw;
            yy += other.yy;
            yz += other.yz;
            yw += other.yw;
            zz += other.zz;
            zw += other.zw;
            ww += other.ww;
        }

        public readonly double At(Vector3 p)
        {
            var (x, y, z) = ((double)p.X, (double)p.Y, (double)p.Z);
            return Math.Max(0, xx * x * x + yy * y * y + zz * z * z + ww + 2 * (xy * x * y + xz * x * z + yz * y * z + xw * x + yw * y + zw * z));
        }
    }
}
