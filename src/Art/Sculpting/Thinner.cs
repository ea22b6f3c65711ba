using System.Runtime.CompilerServices;

namespace GreyBastion.Art;

/// <summary>
/// Takes points out of a closed net, those first whose loss shows least. The others stay where they are,
/// so everything known about them stays true. Points on a seam only go along the seam.
/// </summary>
internal sealed class Thinner
{
    /// <summary>A point with more triangles than this stays.</summary>
    private const int Widest = 40;

    private readonly Vector3[] places;
    private readonly float[] care;
    private readonly int[] corners, stuffs, next, first, stamps;
    private readonly bool[] mixed;
    private readonly Quadric[] planes;
    private readonly PriceQueue queue;
    private readonly Spoke[] spokes = new Spoke[Widest];
    private int stamp;

    /// <param name="places">All points.</param>
    /// <param name="care">For each point, how much more its surroundings matter than others.</param>
    /// <param name="corners">Three points for each triangle.</param>
    /// <param name="stuffs">The material of each triangle.</param>
    [MethodImpl(Hot.Loop)]
    public Thinner(Vector3[] places, float[] care, int[] corners, int[] stuffs)
    {
        (this.places, this.care, this.corners, this.stuffs) = (places, care, corners, stuffs);
        (next, first, stamps, mixed) = (new int[corners.Length], new int[places.Length], new int[places.Length], new bool[places.Length]);
        (planes, queue) = (new Quadric[places.Length], new(places.Length));
        Triangles = stuffs.Length;
        Array.Fill(first, -1);
        for (var i = 0; i < corners.Length; i++)
        {
            ref var begin = ref first[corners[i]];
            if (begin < 0)
                Count++;
            else if (stuffs[begin / 3] != stuffs[i / 3])
                mixed[corners[i]] = true;
            (next[i], begin) = (begin, i);
        }
        for (var i = 0; i < corners.Length; i += 3)
            AddPlanes(i);
        var prices = new float[places.Length];
        Array.Fill(prices, float.MaxValue);
        for (var i = 0; i < corners.Length; i++)
            prices[corners[i]] = float.MinNative(prices[corners[i]], Harm(planes[corners[i]], (places[corners[After(i)]] - places[corners[i]]).AsVector4()));
        for (var point = 0; point < places.Length; point++)
            if (first[point] >= 0)
                queue.Add(point, prices[point] * care[point]);
    }

    /// <summary>How many points are left.</summary>
    public int Count { get; private set; }

    /// <summary>How many triangles are left.</summary>
    public int Triangles { get; private set; }

    /// <summary>Whether a triangle, by its first corner, is still there.</summary>
    public bool Has(int triangle) => corners[triangle] >= 0;

    /// <summary>Goes on until no more than so many points are left.</summary>
    [MethodImpl(Hot.Loop)]
    public void To(int count)
    {
        while (Count > count && queue.TryTake(out var point))
        {
            var fan = Fan(point);
            for (var tries = fan.Length; tries > 0; tries--)
            {
                ref var spoke = ref Cheapest(fan);
                // What happened around it may have made it dearer meanwhile.
                if (!queue.IsDue(spoke.Price))
                {
                    queue.Add(point, spoke.Price);
                    break;
                }
                if ((!mixed[point] || IsSeam(fan, spoke)) && Fits(fan, spoke))
                {
                    Merge(point, fan, spoke);
                    break;
                }
                spoke.Price = float.MaxValue;
            }
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static int After(int corner) => corner + 1 - (int)((uint)corner % 3 >> 1) * 3;

    // Long edges cost a little even on a plain.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static float Harm(in Quadric planes, Vector4 way)
    {
        var length = Vector4.Sum(way * way);
        return planes.At(way) + length * length * 0.002f;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static ref Spoke Cheapest(Span<Spoke> fan)
    {
        // Prices are never negative, so their bits have their order; each carries its place along, and nothing needs to be guessed.
        var least = long.MaxValue;
        for (var i = 0; i < fan.Length; i++)
        {
            var less = ((long)BitConverter.SingleToInt32Bits(fan[i].Price) << 8 | (uint)i) - least;
            least += less & less >> 63;
        }
        return ref fan[(int)least & 255];
    }

    [MethodImpl(Hot.Loop)]
    private void AddPlanes(int triangle)
    {
        var (a, b, c) = (corners[triangle], corners[triangle + 1], corners[triangle + 2]);
        var normal = Vector3.Cross(places[b] - places[a], places[c] - places[a]);
        var area = normal.Length();
        if (area < 1e-12f)
            return;
        normal /= area;
        var plane = Quadric.Of(normal, area);
        planes[a].Add(plane);
        planes[b].Add(plane);
        planes[c].Add(plane);
        for (var i = triangle; i < triangle + 3; i++)
        {
            // A wall along the seam keeps its line.
            var (from, to) = (corners[i], corners[After(i)]);
            if (!mixed[from] || !mixed[to] || Across(from, to) is not { } other || stuffs[other] == stuffs[triangle / 3])
                continue;
            var edge = places[to] - places[from];
            var wall = Quadric.Of(Vector3.Normalize(Vector3.Cross(edge, normal)), edge.LengthSquared() * 2);
            planes[from].Add(wall);
            planes[to].Add(wall);
        }
    }

    // The triangle in which an edge runs the other way.
    private int? Across(int from, int to)
    {
        for (var i = first[to]; i >= 0; i = next[i])
            if (corners[After(i)] == from)
                return i / 3;
        return null;
    }

    // The triangles around a point, each with the harm of moving the point along its first edge.
    [MethodImpl(Hot.Loop)]
    private Span<Spoke> Fan(int point)
    {
        var (from, weight, count) = (places[point], care[point], 0);
        ref readonly var plane = ref planes[point];
        for (ref var link = ref first[point]; link >= 0;)
        {
            var corner = link;
            if (corners[corner] < 0)
            {
                link = next[corner];
                continue;
            }
            if (count == Widest)
                return [];
            var after = After(corner);
            ref var spoke = ref spokes[count++];
            (spoke.Corner, spoke.Target, spoke.Last) = (corner, corners[after], corners[After(after)]);
            spoke.Way = (places[spoke.Target] - from).AsVector4();
            spoke.Price = Harm(plane, spoke.Way) * weight;
            link = ref next[corner];
        }
        return spokes.AsSpan(0, count);
    }

    // Whether exactly two materials meet at the point, and they meet along this edge.
    private bool IsSeam(ReadOnlySpan<Spoke> fan, in Spoke edge)
    {
        var own = stuffs[edge.Corner / 3];
        var other = own;
        foreach (ref readonly var spoke in fan)
            if (spoke.Last == edge.Target)
                other = stuffs[spoke.Corner / 3];
        foreach (ref readonly var spoke in fan)
            if (stuffs[spoke.Corner / 3] != own && stuffs[spoke.Corner / 3] != other)
                return false;
        return other != own;
    }

    // Nothing may fold over, and the net must stay a simple surface.
    [MethodImpl(Hot.Loop)]
    private bool Fits(ReadOnlySpan<Spoke> fan, in Spoke edge)
    {
        var (target, shared) = (edge.Target, 0);
        stamp++;
        foreach (ref readonly var spoke in fan)
        {
            stamps[spoke.Target] = stamp;
            if (spoke.Target == target || spoke.Last == target)
            {
                shared++;
                continue;
            }
            var along = places[spoke.Last] - places[spoke.Target];
            var (before, after) = (Vector3.Cross(along, spoke.Way.AsVector3()), Vector3.Cross(along, (spoke.Way - edge.Way).AsVector3()));
            var (dot, size, length) = (Vector3.Dot(before, after), after.LengthSquared(), along.LengthSquared());
            if (dot <= 0 || dot * dot < 0.1225f * before.LengthSquared() * size || size < 1e-4f * length * length)
                return false;
        }
        var common = 0;
        for (var i = first[target]; i >= 0; i = next[i])
            if (corners[i] >= 0)
                common += stamps[corners[After(i)]] == stamp ? 1 : 0;
        return shared == 2 && common == 2;
    }

    [MethodImpl(Hot.Loop)]
    private void Merge(int point, ReadOnlySpan<Spoke> fan, in Spoke edge)
    {
        var target = edge.Target;
        foreach (ref readonly var spoke in fan)
            if (spoke.Target == target || spoke.Last == target)
                corners[spoke.Corner] = corners[After(spoke.Corner)] = corners[After(After(spoke.Corner))] = -1;
            else
                (corners[spoke.Corner], next[spoke.Corner], first[target]) = (target, first[target], spoke.Corner);
        planes[target].Add(planes[point].From(edge.Way));
        care[target] = float.MaxNative(care[target], care[point]);
        mixed[target] |= mixed[point];
        (Count, Triangles) = (Count - 1, Triangles - 2);
    }

    /// <summary>A triangle as one of its corners sees it: the two other points in their order, the way to the first, and the harm of going there.</summary>
    private struct Spoke
    {
        public Vector4 Way;
        public int Corner, Target, Last;
        public float Price;
    }
}
