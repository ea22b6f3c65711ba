using System.Runtime.CompilerServices;

namespace GreyBastion.Art;

/// <summary>Closes the small holes that open in a net where neighbouring bricks disagree about which side of the surface a corner lies on.</summary>
internal static class HoleFiller
{
    /// <summary>The triangles, three indices each, with a fan added over every hole.</summary>
    [MethodImpl(HotPath.Loop)]
    public static int[] Fill(int[] triangles, int vertexCount)
    {
        // Around an inner vertex, every neighbour comes once before it and once after it.
        var balance = new int[vertexCount];
        for (var i = 0; i < triangles.Length; i += 3)
        {
            var (a, b, c) = (triangles[i], triangles[i + 1], triangles[i + 2]);
            balance[a] += b - c;
            balance[b] += c - a;
            balance[c] += a - b;
        }
        var open = new List<(int From, int To)>();
        for (var i = 0; i < triangles.Length; i++)
        {
            var (from, to) = (triangles[i], triangles[i % 3 == 2 ? i - 2 : i + 1]);
            if (balance[from] != 0 && balance[to] != 0 && !open.Remove((to, from)))
                open.Add((from, to));
        }
        var fans = new List<int>();
        while (open.Count > 0)
        {
            var (first, last) = open[0];
            open.RemoveAt(0);
            while (last != first && open.FindIndex(edge => edge.From == last) is >= 0 and var found)
            {
                var next = open[found].To;
                open.RemoveAt(found);
                if (next != first)
                    fans.AddRange([first, next, last]);
                last = next;
            }
        }
        return fans.Count == 0 ? triangles : [.. triangles, .. fans];
    }
}
