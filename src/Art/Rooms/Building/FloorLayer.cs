namespace GreyBastion.Art;

/// <summary>Lays the floors of a plan, darker along walls and around what stands on them.</summary>
internal sealed class FloorLayer(RoomPlan plan, Surface surface, Shading shading)
{
    private const int TilesTogether = 4;
    private static readonly float[] steps = [RoomPlan.Tile, RoomPlan.Tile / 2, RoomPlan.Tile / 3];

    public IEnumerable<MeshData> Lay()
    {
        for (var x = 0; x < RoomPlan.Side; x += TilesTogether)
            for (var z = 0; z < RoomPlan.Side; z += TilesTogether)
                if (Tiles(x, z).ToArray() is { Length: > 0 } tiles)
                {
                    var levels = steps.Select(step => Lay(tiles, step)).ToArray();
                    yield return new() { Vertices = levels[2].Vertices, Indices = levels[2].Indices, Coarser = [levels[1], levels[0]] };
                }
    }

    private IEnumerable<(int X, int Z)> Tiles(int x, int z)
    {
        // A tile counts if the plan has something there and its middle lies no more than half a
        // tile beyond the slant.
        for (var i = x; i < x + TilesTogether; i++)
            for (var j = z; j < z + TilesTogether; j++)
                if (plan.At(i, j)?.FromSlant(new Vector3(i + 0.5f, 0, j + 0.5f) * RoomPlan.Tile) > -RoomPlan.Tile / 2)
                    yield return (i, j);
    }

    private MeshData Lay((int X, int Z)[] tiles, float step)
    {
        // Corners are keyed by their place in the grid of the whole room, so neighbouring tiles
        // find the same vertex.
        var known = new Dictionary<(int, int), int>();
        var vertices = new List<Vertex>();
        var indices = new List<ushort>();
        var across = (int)MathF.Round(RoomPlan.Tile / step);
        foreach (var (x, z) in tiles)
            for (var i = 0; i < across; i++)
                for (var j = 0; j < across; j++)
                {
                    var (a, b, c, d) = (Corner(x * across + i, z * across + j), Corner(x * across + i, z * across + j + 1), Corner(x * across + i + 1, z * across + j + 1), Corner(x * across + i + 1, z * across + j));
                    indices.AddRange([a, b, c, a, c, d]);
                }
        return new() { Vertices = [.. vertices], Indices = [.. indices] };

        ushort Corner(int i, int j)
        {
            if (!known.TryGetValue((i, j), out var place))
            {
                // The count before adding is the index of the new vertex. A piece has at most 16 *
                // 9 * 4 = 576 corners, which fits a ushort.
                known[(i, j)] = place = vertices.Count;
                var at = new Vector3(i * step, 0, j * step);
                vertices.Add(new(at, Vector3.UnitY, surface, shading.At(at, Vector3.UnitY)));
            }
            return (ushort)place;
        }
    }
}
