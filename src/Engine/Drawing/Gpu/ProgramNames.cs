namespace GreyBastion.Engine;

/// <summary>The shader programs that the passes use, by graphics level.</summary>
internal static class ProgramNames
{
    /// <summary>Items and people on pages are drawn at this level or a higher one.</summary>
    private const int LowestPageLevel = 1;

    private static readonly string[] room = ["shadow.room", "world.room", "world.room.stain", "world.room.cut.faded"],
        models = ["world.body", "world.thing", "quads", "antialias", "world.body.locks", "world.body.locks.edge"],
        fadedModels =

        [
            "shadow.body",
            "shadow.thing",
            "outline.body",
            "outline.thing",
            "world.body.faded",
            "world.thing.faded",
            "world.thing.cut",
            "world.thing.cut.faded",
        ],
        shadows = ["shadow.body.hairless", "fog", "compose"],
        reflections = ["occlusion", "reflections", "reflection-blur"];

    /// <summary>All programs that the game may need at a graphics level, the most urgent ones first.</summary>
    public static IEnumerable<(string Name, int Level)> For(int level, bool hasGpu)
    {
        IEnumerable<string> needed = [.. room, hasGpu ? "world.room.cut" : "shadow.room.cut", .. models, .. fadedModels];
        if (level >= 2)
            needed = needed.Concat(shadows);
        if (level >= 3)
            needed = needed.Concat(reflections);
        var ofPages = models.Append("tonemap").Select(static name => (name, LowestPageLevel));
        return needed
            .Append(level == 0 ? "upscale" : "tonemap")
            .Select(name => (name, level))
            .Concat(ofPages)
            .Concat([("bloom-down", 1), ("bloom-up", 1)]);
    }
}
