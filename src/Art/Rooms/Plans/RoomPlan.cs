namespace GreyBastion.Art;

/// <summary>The floor plan of a room: chambers on a grid of tiles, with solid rock between them.</summary>
public sealed class RoomPlan
{
    /// <summary>The side of a tile in metres.</summary>
    public const float Tile = 2;

    /// <summary>Tiles along each side of the whole plan.</summary>
    public const int Side = 76;

    private const int Rock = -1,
        KeptRock = -2;
    private static readonly (int X, int Z, float Heading)[] directions = [(1, 0, 90), (-1, 0, -90), (0, 1, 0), (0, -1, 180)];

    private readonly int[] owners = new int[Side * Side];
    private readonly List<Chamber> chambers = [];
    private readonly List<Doorway> doorways = [];
    private readonly List<Terrace> terraces = [];

    public RoomPlan() => Array.Fill(owners, Rock);

    /// <summary>All chambers, passages included, in the order in which they were added.</summary>
    public IReadOnlyList<Chamber> Chambers => chambers;

    /// <summary>Where passages open into chambers.</summary>
    public IReadOnlyList<Doorway> Doorways => doorways;

    /// <summary>The raised parts of the floor.</summary>
    public IReadOnlyList<Terrace> Terraces => terraces;

    /// <summary>Raises a part of the floor.</summary>
    public void Add(Terrace terrace) => terraces.Add(terrace);

    /// <summary>The height of the floor at a point.</summary>
    public float FloorAt(Vector3 point)
    {
        var height = 0f;
        foreach (var terrace in terraces)
            height = MathF.Max(height, terrace.At(point));
        return height;
    }

    /// <summary>The chamber that owns a tile; null for rock.</summary>
    public Chamber? At(int x, int z) => x >= 0 && z >= 0 && x < Side && z < Side && owners[x + z * Side] is >= 0 and var owner ? chambers[owner] : null;

    /// <summary>The doorway through which a side room is entered from the main path.</summary>
    public Doorway WayInto(Chamber sideRoom)
    {
        var passage = Doorways.First(doorway => doorway.Chamber == sideRoom).Passage;
        return Doorways.First(doorway => doorway.Passage == passage && doorway.Chamber != sideRoom);
    }

    /// <summary>The chamber below a point of the floor; null in the rock.</summary>
    public Chamber? At(Vector3 point) => At((int)MathF.Floor(point.X / Tile), (int)MathF.Floor(point.Z / Tile));

    /// <summary>Whether a rectangle of tiles and a margin around it are still solid rock.</summary>
    public bool IsFree(int x, int z, int width, int depth, int margin)
    {
        if (x - margin < 1 || z - margin < 1 || x + width + margin >= Side || z + depth + margin >= Side)
            return false;
        for (var i = x - margin; i < x + width + margin; i++)
        for (var j = z - margin; j < z + depth + margin; j++)
            if (owners[i + j * Side] != Rock)
                return false;
        return true;
    }

    /// <summary>Whether a wall is an outer one: nothing of the room lies for a while behind it.</summary>
    public bool IsOuterWall(Vector3 foot, Vector3 inward)
    {
        const int Far = 6;
        var aside = new Vector3(inward.Z, 0, -inward.X);
        for (var away = 1; away <= Far; away++)
        for (var side = -1; side <= 1; side++)
            if (At(foot - inward * ((away - 0.5f) * Tile) + aside * (side * Tile)) != null)
                return false;
        return true;
    }

    /// <summary>Adds a chamber. The blocks of rock in its shape stay solid.</summary>
    public Chamber AddChamber(ChamberRole role, int x, int z, int width, int depth, float height, bool isOnMainPath, ChamberShape? shape = null)
    {
        var chamber = new Chamber(chambers.Count, role, x, z, width, depth, height) { IsOnMainPath = isOnMainPath, Shape = shape ?? ChamberShape.Rectangle };
        chambers.Add(chamber);
        for (var i = x; i < x + width; i++)
        for (var j = z; j < z + depth; j++)
            owners[i + j * Side] = chamber.Has(i, j) ? chamber.Index : KeptRock;
        return chamber;
    }

    /// <summary>Adds the doorway between an existing passage and the chamber that it touches.</summary>
    public Doorway Connect(Chamber passage, Chamber into)
    {
        foreach (var (x, z, heading) in directions)
        {
            // The side of the passage that faces this direction lies on the chamber's outline.
            var (fromX, fromZ) = (x > 0 ? passage.X + passage.Width : passage.X, z > 0 ? passage.Z + passage.Depth : passage.Z);
            var (width, depth) = (x == 0 ? passage.Width : 0, z == 0 ? passage.Depth : 0);
            if (At(x < 0 ? fromX - 1 : fromX, z < 0 ? fromZ - 1 : fromZ) != into)
                continue;
            var at = new Vector3(fromX + width / 2f, 0, fromZ + depth / 2f) * Tile;
            var doorway = new Doorway(at, heading, Math.Max(width, depth) * Tile, MathF.Min(passage.Height, into.Height), into, passage);
            doorways.Add(doorway);
            return doorway;
        }
        throw new InvalidOperationException("The passage doesn't touch the chamber");
    }

    /// <summary>All straight wall segments, chamber by chamber.</summary>
    public IEnumerable<WallRun> Walls()
    {
        foreach (var chamber in chambers)
        {
            foreach (var (x, z, _) in directions)
                // The rows of tiles that could have a wall on this side.
                for (var row = 0; row < (x == 0 ? chamber.Depth : chamber.Width); row++)
                {
                    var length = x == 0 ? chamber.Width : chamber.Depth;
                    var start = -1;
                    for (var i = 0; i <= length; i++)
                    {
                        var isWall = i < length && IsWall(chamber, x, z, row, i);
                        if (isWall && start < 0)
                            start = i;
                        if (isWall || start < 0)
                            continue;
                        yield return Run(chamber, x, z, row, start, i);
                        start = -1;
                    }
                }
            foreach (var run in CornerWalls(chamber))
                yield return run;
        }
    }

    private bool IsWall(Chamber chamber, int x, int z, int row, int i)
    {
        var (tileX, tileZ) = x == 0 ? (chamber.X + i, chamber.Z + row) : (chamber.X + row, chamber.Z + i);
        if (!chamber.Has(tileX, tileZ) || At(tileX + x, tileZ + z) != null)
            return false;
        // Cut corners take their part of the outline, but not of the rock inside.
        var isOutline = row == (x + z < 0 ? 0 : (x == 0 ? chamber.Depth : chamber.Width) - 1);
        var (cut, length) = (isOutline ? chamber.Shape.CornerCut : 0, x == 0 ? chamber.Width : chamber.Depth);
        return i >= cut && i < length - cut;
    }

    /// <summary>Where pillars stand, each with a wall that it belongs to: at both ends of every bay, but not in passages.</summary>
    public IEnumerable<(Vector3 At, WallRun Run)> Pillars(float bayWidth) =>
        Walls()
            .Where(static run => run.Chamber.Role != ChamberRole.Passage)
            .SelectMany(run => run.Bays(bayWidth).Select(bay => bay.Centre - run.Along * (bay.Width / 2)).Append(run.To).Select(at => (At: at, Run: run)))
            .DistinctBy(static pillar => ((int)MathF.Round(pillar.At.X * 4), (int)MathF.Round(pillar.At.Z * 4)));

    private static WallRun Run(Chamber chamber, int x, int z, int row, int from, int to)
    {
        var (a, b) = (Corner(from), Corner(to));
        // Seen from inside it runs from left to right: for a wall in the north towards the east, and so on round.
        return x < 0 || z > 0 ? new(a, b, chamber) : new(b, a, chamber);

        Vector3 Corner(int i) => new Vector3(chamber.X + (x == 0 ? i : row + Math.Max(x, 0)), 0, chamber.Z + (z == 0 ? i : row + Math.Max(z, 0))) * Tile;
    }

    private static IEnumerable<WallRun> CornerWalls(Chamber chamber)
    {
        var radius = chamber.Shape.CornerCut * Tile;
        var inner = chamber.Size / 2 - new Vector2(radius);
        for (var wall = 0; radius > 0 && wall < chamber.Shape.CornerWalls; wall++)
        {
            var (a, b) = (
                inner + radius * ChamberShape.Turn(wall / (float)chamber.Shape.CornerWalls),
                inner + radius * ChamberShape.Turn((wall + 1f) / chamber.Shape.CornerWalls)
            );
            yield return new(Point(b.X, b.Y), Point(a.X, a.Y), chamber);
            yield return new(Point(a.X, -a.Y), Point(b.X, -b.Y), chamber);
            yield return new(Point(-b.X, -b.Y), Point(-a.X, -a.Y), chamber);
            yield return new(Point(-a.X, a.Y), Point(-b.X, b.Y), chamber);
        }

        Vector3 Point(float x, float z) => chamber.Centre + new Vector3(x, 0, z);
    }
}
