using System.Runtime.CompilerServices;

namespace GreyBastion.Art;

/// <summary>
/// Simplifies a closed mesh by collapsing the edges with the least error first. Remaining vertices don't move, so their attributes stay valid. Seam vertices
/// collapse only along the seam.
/// </summary>
internal sealed class MeshDecimator
{
    /// <summary>A vertex with more triangles than this is never removed.</summary>
    private const int MaxValence = 40;

    private readonly Vector3[] positions;
    private readonly float[] importance;
    private readonly int[] corners,
        materialIds,
        next,
        first,
        stamps;
    private readonly bool[] mixed;
    private readonly Quadric[] planes;
    private readonly BucketQueue queue;
    private readonly Spoke[] spokes = new Spoke[MaxValence];
    private int stamp;

    /// <param name="positions">All points.</param>
    /// <param name="importance">The error weight of each vertex.</param>
    /// <param name="corners">Three points for each triangle.</param>
    /// <param name="materialIds">The material of each triangle.</param>
    /// <param name="scratch">Lends all other arrays.</param>
    [MethodImpl(HotPath.Loop)]
    public MeshDecimator(Vector3[] positions, float[] importance, int[] corners, int[] materialIds, Scratch scratch)
    {
        this.positions = positions;
        this.importance = importance;
        this.corners = corners;
        this.materialIds = materialIds;
        next = scratch.Take<int>(corners.Length);
        first = scratch.Take<int>(positions.Length);
        stamps = scratch.Take<int>(positions.Length);
        mixed = scratch.Take<bool>(positions.Length);
        (planes, queue) = (scratch.Take<Quadric>(positions.Length), new(positions.Length, scratch));
        Triangles = materialIds.Length;
        first.AsSpan(0, positions.Length).Fill(-1);
        for (var i = 0; i < corners.Length; i++)
        {
            ref var begin = ref first[corners[i]];
            if (begin < 0)
                Count++;
            else if (materialIds[begin / 3] != materialIds[i / 3])
                mixed[corners[i]] = true;
            (next[i], begin) = (begin, i);
        }
        for (var i = 0; i < corners.Length; i += 3)
            AddPlanes(i);
        var costs = scratch.Take<float>(positions.Length);
        costs.AsSpan(0, positions.Length).Fill(float.MaxValue);
        for (var i = 0; i < corners.Length; i++)
            costs[corners[i]] = float.MinNative(
                costs[corners[i]],
                Error(planes[corners[i]], (positions[corners[NextCorner(i)]] - positions[corners[i]]).AsVector4())
            );
        for (var point = 0; point < positions.Length; point++)
            if (first[point] >= 0)
                queue.Add(point, costs[point] * importance[point]);
    }

    /// <summary>Points whose loss would change the shape by more than this stay, however few are asked for.</summary>
    public float MaxError { get; init; } = float.MaxValue;

    /// <summary>How many points are left.</summary>
    public int Count { get; private set; }

    /// <summary>How many triangles are left.</summary>
    public int Triangles { get; private set; }

    /// <summary>Whether a triangle, by its first corner, is still there.</summary>
    public bool Has(int triangle) => corners[triangle] >= 0;

    /// <summary>Decimates until at most this many vertices are left.</summary>
    [MethodImpl(HotPath.Loop)]
    public void ReduceTo(int count)
    {
        while (Count > count && queue.TryTake(out var point))
        {
            var fan = Fan(point);
            for (var tries = fan.Length; tries > 0; tries--)
            {
                ref var spoke = ref Cheapest(fan);
                if (spoke.Cost > MaxError)
                    break;
                // Collapses nearby may have raised its cost since it was queued.
                if (!queue.IsDue(spoke.Cost))
                {
                    queue.Add(point, spoke.Cost);
                    break;
                }
                if ((!mixed[point] || IsSeam(fan, spoke)) && CanCollapse(fan, spoke))
                {
                    Collapse(point, fan, spoke);
                    break;
                }
                spoke.Cost = float.MaxValue;
            }
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static int NextCorner(int corner) => corner + 1 - (int)((uint)corner % 3 >> 1) * 3;

    // Long edges cost a little even on a flat surface.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static float Error(in Quadric planes, Vector4 direction)
    {
        var length = Vector4.Sum(direction * direction);
        return planes.At(direction) + length * length * 0.002f;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static ref Spoke Cheapest(Span<Spoke> fan)
    {
        // Costs are never negative, so their bits sort like integers; packing the index in avoids branches.
        var least = long.MaxValue;
        for (var i = 0; i < fan.Length; i++)
        {
            var less = ((long)BitConverter.SingleToInt32Bits(fan[i].Cost) << 8 | (uint)i) - least;
            least += less & less >> 63;
        }
        return ref fan[(int)least & 255];
    }

    [MethodImpl(HotPath.Loop)]
    private void AddPlanes(int triangle)
    {
        var (a, b, c) = (corners[triangle], corners[triangle + 1], corners[triangle + 2]);
        var normal = Vector3.Cross(positions[b] - positions[a], positions[c] - positions[a]);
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
            // A plane perpendicular to the surface keeps the seam in place.
            var (from, to) = (corners[i], corners[NextCorner(i)]);
            if (!mixed[from] || !mixed[to] || Across(from, to) is not { } other || materialIds[other] == materialIds[triangle / 3])
                continue;
            var edge = positions[to] - positions[from];
            var wall = Quadric.Of(Vector3.Normalize(Vector3.Cross(edge, normal)), edge.LengthSquared() * 2);
            planes[from].Add(wall);
            planes[to].Add(wall);
        }
    }

    // The triangle in which an edge runs the other way.
    private int? Across(int from, int to)
    {
        for (var i = first[to]; i >= 0; i = next[i])
            if (corners[NextCorner(i)] == from)
                return i / 3;
        return null;
    }

    // The triangles around a vertex, each with the cost of collapsing along its first edge.
    [MethodImpl(HotPath.Loop)]
    private Span<Spoke> Fan(int point)
    {
        var (from, weight, count) = (positions[point], importance[point], 0);
        ref readonly var plane = ref planes[point];
        for (ref var link = ref first[point]; link >= 0; )
        {
            var corner = link;
            if (corners[corner] < 0)
            {
                link = next[corner];
                continue;
            }
            if (count == MaxValence)
                return [];
            var after = NextCorner(corner);
            ref var spoke = ref spokes[count++];
            (spoke.Corner, spoke.Target, spoke.Last) = (corner, corners[after], corners[NextCorner(after)]);
            spoke.Edge = (positions[spoke.Target] - from).AsVector4();
            spoke.Cost = Error(plane, spoke.Edge) * weight;
            link = ref next[corner];
        }
        return spokes.AsSpan(0, count);
    }

    // Whether exactly two materials meet at the point, and they meet along this edge.
    private bool IsSeam(ReadOnlySpan<Spoke> fan, in Spoke edge)
    {
        var own = materialIds[edge.Corner / 3];
        var other = own;
        foreach (ref readonly var spoke in fan)
            if (spoke.Last == edge.Target)
                other = materialIds[spoke.Corner / 3];
        foreach (ref readonly var spoke in fan)
            if (materialIds[spoke.Corner / 3] != own && materialIds[spoke.Corner / 3] != other)
                return false;
        return other != own;
    }

    // No triangle may flip, and the mesh must stay manifold.
    [MethodImpl(HotPath.Loop)]
    private bool CanCollapse(ReadOnlySpan<Spoke> fan, in Spoke edge)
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
            var along = positions[spoke.Last] - positions[spoke.Target];
            var (before, after) = (Vector3.Cross(along, spoke.Edge.AsVector3()), Vector3.Cross(along, (spoke.Edge - edge.Edge).AsVector3()));
            var (dot, size, length) = (Vector3.Dot(before, after), after.LengthSquared(), along.LengthSquared());
            if (dot <= 0 || dot * dot < 0.1225f * before.LengthSquared() * size || size < 1e-4f * length * length)
                return false;
        }
        var common = 0;
        for (var i = first[target]; i >= 0; i = next[i])
            if (corners[i] >= 0)
                common += stamps[corners[NextCorner(i)]] == stamp ? 1 : 0;
        return shared == 2 && common == 2;
    }

    [MethodImpl(HotPath.Loop)]
    private void Collapse(int point, ReadOnlySpan<Spoke> fan, in Spoke edge)
    {
        var target = edge.Target;
        foreach (ref readonly var spoke in fan)
            if (spoke.Target == target || spoke.Last == target)
                corners[spoke.Corner] = corners[NextCorner(spoke.Corner)] = corners[NextCorner(NextCorner(spoke.Corner))] = -1;
            else
                (corners[spoke.Corner], next[spoke.Corner], first[target]) = (target, first[target], spoke.Corner);
        planes[target].Add(planes[point].From(edge.Edge));
        importance[target] = float.MaxNative(importance[target], importance[point]);
        mixed[target] |= mixed[point];
        (Count, Triangles) = (Count - 1, Triangles - 2);
    }

    /// <summary>A triangle seen from one corner: its two other vertices, the edge to the first, and the cost of collapsing that edge.</summary>
    private struct Spoke
    {
        public Vector4 Edge;
        public int Corner,
            Target,
            Last;
        public float Cost;
    }
}
