/*
 * Turns the tiles of a room plan into flat meshes, one for each block of 4 by 4 tiles that has any
 * floor. Build gathers a block's tiles and meshes them at three grid widths, and Corner shares
 * vertices within a mesh and asks the baker for their occlusion. The work is done lazily, while
 * the result is enumerated.
 */
namespace GreyBastion.Art;

/// <summary>Builds the floor meshes of a plan, with ambient occlusion along walls and around props.</summary>
internal sealed class FloorBuilder(RoomPlan plan, Surface surface, OcclusionBaker occlusion)
{
    private const int TilesPerChunk = 4;
    /// <summary>
    /// Ordered from coarse to fine, with 1, 4 and 9 squares to a tile. Build relies on this order
    /// when it picks index 2 as the main mesh.
    /// </summary>
    private static readonly float[] steps = [RoomPlan.Tile, RoomPlan.Tile / 2, RoomPlan.Tile / 3];

    public IEnumerable<MeshData> Build()
    {
        for (var x = 0; x < RoomPlan.Side; x += TilesPerChunk)
        for (var z = 0; z < RoomPlan.Side; z += TilesPerChunk)
            if (Tiles(x, z).ToArray() is { Length: > 0 } tiles)
            {
                var levels = steps.Select(step => Build(tiles, step)).ToArray();
                yield return new()
                {
                    Vertices = levels[2].Vertices,
                    Indices = levels[2].Indices,
                    Lods = [levels[1], levels[0]],
                };
            }
    }

    private IEnumerable<(int X, int Z)> Tiles(int x, int z)
    {
        // Where the plan has nothing, the comparison with null is false and the tile is skipped.
        for (var i = x; i < x + TilesPerChunk; i++)
        for (var j = z; j < z + TilesPerChunk; j++)
            if (plan.At(i, j)?.DistanceToCorner(new Vector3(i + 0.5f, 0, j + 0.5f) * RoomPlan.Tile) > -RoomPlan.Tile / 2)
                yield return (i, j);
    }

    private MeshData Build((int X, int Z)[] tiles, float step)
    {
        var known = new Dictionary<(int, int), int>();
        var vertices = new List<Vertex>();
        var indices = new List<ushort>();
        // Rounded, since a quotient slightly below 3 would be cut to 2.
        var across = (int)MathF.Round(RoomPlan.Tile / step);
        foreach (var (x, z) in tiles)
            for (var i = 0; i < across; i++)
            for (var j = 0; j < across; j++)
            {
                var (a, b, c, d) = (
                    Corner(x * across + i, z * across + j),
                    Corner(x * across + i, z * across + j + 1),
                    Corner(x * across + i + 1, z * across + j + 1),
                    Corner(x * across + i + 1, z * across + j)
                );
                // Both triangles are wound so that their cross product points up, like the
                // normals.
                indices.AddRange([a, b, c, a, c, d]);
            }
        return new() { Vertices = [.. vertices], Indices = [.. indices] };

        ushort Corner(int i, int j)
        {
            if (!known.TryGetValue((i, j), out var index))
            {
                known[(i, j)] = index = vertices.Count;
                var at = new Vector3(i * step, 0, j * step);
                vertices.Add(new(at, Vector3.UnitY, surface, occlusion.At(at, Vector3.UnitY)));
            }
            return (ushort)index;
        }
    }
}
