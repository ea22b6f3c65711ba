namespace GreyBastion.Art;

/// <summary>Builds what shows where walls are cut away: a sill along each wall. Behind it there is only the fog.</summary>
public static class RockTops
{
    /// <summary>How high walls stay when they are cut away.</summary>
    public const float SillHeight = 0.4f;

    private const int TilesPerChunk = 4;
    private const float SillWidth = 0.11f,
        AboveWall = 0.02f;

    /// <summary>As light as a drawn line.</summary>
    private static readonly Surface sill = new(Colour.Hex(0x7F8B9C), 0.95f, Glow: 0.1f);

    /// <summary>The tops, in pieces of a few metres.</summary>
    public static IEnumerable<Model> Build(RoomPlan plan)
    {
        var sills = plan.Walls()
            .SelectMany(static run => run.Bays(RoomPlan.Tile * 2).Select(bay => (Run: run, Bay: bay)))
            .ToLookup(static sill => ChunkOf(sill.Bay.Centre));
        var doorways = plan.Doorways.ToLookup(static doorway => ChunkOf(doorway.Position));
        for (var x = 0; x < RoomPlan.Side; x += TilesPerChunk)
        for (var z = 0; z < RoomPlan.Side; z += TilesPerChunk)
        {
            var model = Model.Of(builder =>
            {
                builder.Occludes = false;
                builder.Surface = sill;
                foreach (var doorway in doorways[(x / TilesPerChunk, z / TilesPerChunk)])
                    builder.At(doorway.Position, doorway.Heading, () => AddPosts(builder, doorway));
                foreach (var (run, bay) in sills[(x / TilesPerChunk, z / TilesPerChunk)])
                    builder.At(
                        bay.Centre,
                        run.Heading,
                        () => AddTop(builder, new(0, SillHeight + AboveWall, 0.05f - SillWidth / 2), new(bay.Width, SillWidth))
                    );
            });
            yield return model;
        }
    }

    /// <summary>Marks the posts of a doorway.</summary>
    private static void AddPosts(ModelBuilder builder, Doorway doorway)
    {
        const float Width = 0.3f;
        for (var side = -1; side <= 1; side += 2)
            AddTop(builder, new(side * doorway.Width / 2, SillHeight + AboveWall, 0), new(Width, Width));
    }

    private static (int X, int Z) ChunkOf(Vector3 at) => ((int)(at.X / RoomPlan.Tile / TilesPerChunk), (int)(at.Z / RoomPlan.Tile / TilesPerChunk));

    private static void AddTop(ModelBuilder builder, Vector3 centre, Vector2 size) =>
        builder.Box(centre - Vector3.UnitY * 0.05f, new(size.X, 0.1f, size.Y), 0, Sides.All & ~Sides.Top);
}
