/*
 * Blends joint weights for a point from the triangle of a mesh that lies closest among those
 * around its nearest vertex. The constructor sorts the vertices that triangles use into a uniform
 * grid and links each vertex to its triangles, all as linked lists inside flat arrays. Weigh asks
 * Nearest for a vertex, walks that vertex's triangles, and mixes the skinning of the best one's
 * corners. The given arrays are kept, not copied, so positions or indices that change afterwards
 * no longer match the lists.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace GreyBastion.Art;

/// <summary>Finds how the sculpted surface is skinned beside a point, so that straps, hems and buttons move exactly with what they lie on.</summary>
internal sealed class SurfaceSkin
{
    /// <summary>
    /// Edge length of a grid cell, and also the limit of the search: Nearest looks no further than
    /// the neighbouring cells, so a smaller value makes more points find nothing.
    /// </summary>
    private const float Cell = 0.03f;

    private readonly Vector3[] positions;
    /// <summary>
    /// firstInCell is indexed by cell, nextInCell and firstTriangle by vertex, and nextTriangle by
    /// place in indices.
    /// </summary>
    private readonly int[] indices,
        firstInCell,
        nextInCell,
        firstTriangle,
        nextTriangle;
    private readonly Skinning[] skin;
    private readonly Vector3 low;
    private readonly (int X, int Y, int Z) size;

    /// <param name="positions">The positions of the surface's vertices.</param>
    /// <param name="indices">Three vertices for each triangle.</param>
    /// <param name="skin">The skinning of each vertex.</param>
    [MethodImpl(HotPath.Loop)]
    public SurfaceSkin(Vector3[] positions, int[] indices, Skinning[] skin)
    {
        (this.positions, this.indices, this.skin) = (positions, indices, skin);
        (low, var high) = (new(1000), new Vector3(-1000));
        // Only vertices that a triangle uses count, so a stray one can't stretch the grid.
        foreach (var corner in indices)
            (low, high) = (Vector3.Min(low, positions[corner]), Vector3.Max(high, positions[corner]));
        var extent = (high - low) / Cell;
        // The extra cell keeps vertices on the upper border inside the grid.
        size = ((int)extent.X + 1, (int)extent.Y + 1, (int)extent.Z + 1);
        (firstInCell, nextInCell) = (new int[size.X * size.Y * size.Z], new int[positions.Length]);
        (firstTriangle, nextTriangle) = (new int[positions.Length], new int[indices.Length]);
        // All lists hold index + 1, so that 0 ends them.
        for (var i = 0; i < indices.Length; i++)
        {
            var corner = indices[i];
            // An empty triangle list means that the vertex is new, so it enters the grid once;
            // this must be tested before the triangle is linked below.
            if (firstTriangle[corner] == 0)
            {
                var from = (positions[corner] - low) / Cell;
                ref var first = ref firstInCell[((int)from.Y * size.Z + (int)from.Z) * size.X + (int)from.X];
                (nextInCell[corner], first) = (first, corner + 1);
            }
            (nextTriangle[i], firstTriangle[corner]) = (firstTriangle[corner], i + 1);
        }
    }

    /// <summary>Adds the weights of the surface beside a point, and tells whether there is any.</summary>
    [MethodImpl(HotPath.Loop)]
    public bool Weigh(Vector3 point, Span<float> weights)
    {
        var nearest = Nearest(point);
        if (nearest < 0)
            return false;
        var (best, shares, corners) = (float.MaxValue, new Vector3(), 0);
        for (var i = firstTriangle[nearest]; i > 0; i = nextTriangle[i - 1])
        {
            // Turns a list entry into its triangle's first place: entry 8 is place 7, in the
            // triangle that starts at 6.
            var start = (i - 1) / 3 * 3;
            var (a, b, c) = (positions[indices[start]], positions[indices[start + 1]], positions[indices[start + 2]]);
            var part = Shares(point, a, b, c);
            var distance = Vector3.DistanceSquared(point, a * part.X + b * part.Y + c * part.Z);
            if (distance < best)
                (best, shares, corners) = (distance, part, start);
        }
        // Weights are added to what the span already holds, so the caller decides when to clear
        // it.
        for (var i = 0; i < 3; i++)
        {
            ref readonly var own = ref skin[indices[corners + i]];
            weights[own.A] += own.Weights.X * shares[i];
            weights[own.B] += own.Weights.Y * shares[i];
            weights[own.C] += own.Weights.Z * shares[i];
            weights[own.D] += own.Weights.W * shares[i];
        }
        return true;
    }

    [MethodImpl(HotPath.Loop)]
    private int Nearest(Vector3 point)
    {
        var from = (point - low) / Cell;
        var (x, y, z) = ((int)MathF.Floor(from.X), (int)MathF.Floor(from.Y), (int)MathF.Floor(from.Z));
        var (nearest, best) = (-1, float.MaxValue);
        // The middle cell comes first: what it holds is often nearer than all of others.
        Search(x, y, z, point, ref nearest, ref best);
        // Counted in cells, at most 1. With the best vertex 0.006 away the reach is 0.2, so from
        // 4.9 the cells 4 and 5 are searched, but from 4.5 only 4.
        var reach = new Vector3(MathF.Min(MathF.Sqrt(best) / Cell, 1));
        var (first, last) = (from - reach, from + reach);
        for (var h = (int)MathF.Floor(first.Y); h <= last.Y; h++)
        for (var d = (int)MathF.Floor(first.Z); d <= last.Z; d++)
        for (var w = (int)MathF.Floor(first.X); w <= last.X; w++)
            if (w != x || h != y || d != z)
                Search(w, h, d, point, ref nearest, ref best);
        return nearest;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private void Search(int x, int y, int z, Vector3 point, ref int nearest, ref float best)
    {
        // As unsigned numbers, negative places become huge, so one comparison checks both ends.
        if ((uint)x >= size.X || (uint)y >= size.Y || (uint)z >= size.Z)
            return;
        for (var i = firstInCell[(y * size.Z + z) * size.X + x]; i > 0; i = nextInCell[i - 1])
        {
            var distance = Vector3.DistanceSquared(positions[i - 1], point);
            if (distance < best)
                (best, nearest) = (distance, i - 1);
        }
    }

    // How much each corner of a triangle counts at the place nearest to a point.
    private static Vector3 Shares(Vector3 point, Vector3 a, Vector3 b, Vector3 c)
    {
        var (ab, ac, from) = (b - a, c - a, point - a);
        var (bb, bc, cc, toB, toC) = (Vector3.Dot(ab, ab), Vector3.Dot(ab, ac), Vector3.Dot(ac, ac), Vector3.Dot(from, ab), Vector3.Dot(from, ac));
        var area = bb * cc - bc * bc;
        // This is the square of twice the triangle's area; a sliver near zero would spoil the
        // division, so its first corner counts alone.
        if (area < 1e-14f)
            return Vector3.UnitX;
        var (second, third) = ((cc * toB - bc * toC) / area, (bb * toC - bc * toB) / area);
        // Outside the triangle some shares are negative. They become 0 and the rest is scaled to
        // sum to 1: (0.7, -0.2, 0.5) gives about (0.58, 0, 0.42).
        var shares = Vector3.Max(new(1 - second - third, second, third), new());
        return shares / (shares.X + shares.Y + shares.Z);
    }
}
