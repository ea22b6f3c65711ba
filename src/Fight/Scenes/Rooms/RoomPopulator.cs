/*
 * Turns a floor plan into a full room layout. Populate is the way in: the constructor fixes the
 * portals, start, exit and terraces, then each step places one kind of object and marks its ground
 * in the shared grid, so earlier steps have first choice of space. Steps also read what earlier
 * ones left in the layout, such as BossDoorway and Chests. All is laid out on flat ground and
 * lifted onto the terraces at the very end. The steps share one random source, so an added or
 * removed draw changes everything placed after it for the same seed.
 */
using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Places the gameplay objects of a mission in a plan, and keeps the paths to them free.</summary>
internal sealed partial class RoomPopulator
{
    private const float FromEntrance = 12,
        BetweenEnemies = 2.6f,
        FromPortal = 3,
        BetweenTargets = 5;
    /// <summary>
    /// MaxChests caps the whole room, not one chamber. MinChests is how many ordinary chests must
    /// remain before one is turned into the paid chest.
    /// </summary>
    private const int MaxChests = 7,
        MinChests = 4;

    private static readonly Vector3 chestSize = new(1.3f, 0.8f, 0.8f),
        targetSize = new(1.6f, 2, 1.6f);

    private static readonly (Vector3 Middle, Vector3 Size) chestSolid = (default, TreasureBoxHandler.Size);

    private readonly RoomRecipe recipe;
    private readonly IRandom random;
    private readonly RoomPlan plan;
    private readonly RoomLayout layout;
    private readonly PlacementGrid grid;
    /// <summary>
    /// Null in flat rooms, or when the terrace planner offers no spot; then PlaceLandmark adds
    /// nothing.
    /// </summary>
    private readonly Spot? landmark;

    private RoomPopulator(RoomPlan plan, RoomRecipe recipe, RoomRequest request, IRandom random)
    {
        (this.plan, this.recipe, this.random) = (plan, recipe, random);
        var theme = request.Theme;
        var walls = plan.Walls().ToLookup(static run => run.Chamber);
        var (first, last) = (plan.Chambers[0], plan.Chambers.Last(static chamber => chamber.IsOnMainPath));
        var opening = RoomOpening.Of(request, isLesson: recipe.IsFlat);
        // Only the entrance can be sideways. The exit portal goes by the usual rule.
        var (entrance, wayOut) = (Portal(first, walls, theme, opening.IsSideways), Portal(last, walls, theme));
        var start = entrance.Position + Angles.Direction(entrance.Heading) * FromPortal;
        layout = new()
        {
            Plan = plan,
            Theme = theme,
            IsDark = request.IsDark,
            Opening = opening,
            Walls = walls,
            Entrance = entrance,
            ExitPortal = wayOut,
            Start = new(start, Angles.Of(MainDoorway(first).Position - start) + opening.Turn),
            Exit = wayOut with { Position = wayOut.Position + Angles.Direction(wayOut.Heading) * FromPortal },
        };
        // Rooms of the tower leave the seed out, so their terraces stay the same on each visit,
        // like their walls. Elsewhere the seed changes both.
        var fixedRandom = new SeededRandom(request.Floor > 0 ? request.RoomId : request.RoomId + request.Seed);
        landmark = recipe.IsFlat ? null : new TerracePlanner(plan, walls, theme, fixedRandom).Raise();
        // Made last, from the plan as the terrace planner leaves it.
        grid = new(plan, theme, start);
    }

    /// <summary>Lays out a whole room.</summary>
    public static RoomLayout Populate(RoomPlan plan, RoomRecipe recipe, RoomRequest request, IRandom random)
    {
        var populator = new RoomPopulator(plan, recipe, request, random);
        // Comes before anything is placed, or objects could block doorways and the ways to them.
        populator.ReservePaths();
        populator.PlacePortals();
        populator.PlaceLandmark();
        populator.PlaceGoals();
        if (recipe.HasBoulders)
            BoulderPlacer.Place(populator.layout, populator.grid);
        populator.PlaceChests(request);
        populator.PlaceEnemies();
        populator.PlaceAreas();
        new TrapPlacer(populator.layout, populator.grid, random).Place(request);
        new RoomDecorator(populator.layout, populator.grid, random).Decorate();
        // Searched once everything stands, so that the path leads around it, and before the lift,
        // which raises the corners too.
        populator.layout.Path.AddRange(populator.grid.FindPath(populator.layout.Start.Position, populator.layout.Exit.Position));
        populator.layout.LiftOntoTerraces();
        return populator.layout;
    }

    /// <summary>
    /// Throws if the chamber has no doorway on the main path, so call it only for chambers on that
    /// path.
    /// </summary>
    private Doorway MainDoorway(Chamber chamber) => plan.Doorways.First(doorway => doorway.Chamber == chamber && doorway.IsOnMainPath);

    // The portal goes on the wall opposite the doorway or, sideways, on one beside it, if that is long enough.
    private Spot Portal(Chamber chamber, ILookup<Chamber, WallRun> walls, Theme theme, bool isSideways = false)
    {
        var door = MainDoorway(chamber);
        // Scores each wall that is wide enough; there must be at least one. Length counts up to
        // 10, and distance from the door adds 0.3 per unit. The opposite wall has a dot product of
        // -1 and gains 12, while the door's own wall loses 12. Sideways, both lose 12 and walls at
        // right angles lose nothing. For example, an opposite wall 12 long and 20 away scores 10 +
        // 12 + 6 = 28, or 4 if sideways.
        var wall = walls[chamber]
            .Where(run => run.Length >= theme.Portal.Size.X)
            .MaxBy(run =>
                MathF.Min(10, run.Length)
                - 12 * (Vector3.Dot(run.Inward, door.Inward) is var facing && isSideways ? MathF.Abs(facing) : facing)
                + Vector3.Distance((run.From + run.To) / 2, door.Position) * 0.3f
            );
        // Moves in by half the portal's depth, so that its back touches the wall.
        return new((wall.From + wall.To) / 2 + wall.Inward * (theme.Portal.Size.Z / 2), wall.Heading);
    }

    /// <summary>
    /// Finds outer corners by probing half a unit past each end of a wall and half a unit inwards.
    /// If that point is still in the same chamber, the wall ends there and the room goes on around
    /// it.
    /// </summary>
    private void ReservePaths()
    {
        // Corners that stand out into a room have a pillar, so props there would leave too narrow a gap.
        foreach (var run in layout.Walls.SelectMany(static walls => walls))
        foreach (var (end, on) in new[] { (run.From, -run.Along), (run.To, run.Along) })
            if (plan.At(end + on * 0.5f + run.Inward * 0.5f) == run.Chamber)
                grid.Reserve(end, 2);
        grid.Reserve(layout.Start.Position, 1.8f);
        grid.Reserve(layout.Exit.Position, 1.8f);
        foreach (var doorway in plan.Doorways)
        {
            // The circle lies just inside the chamber and is a little wider than the opening: a
            // doorway 2 wide gets a radius of 1.2.
            grid.Reserve(doorway.Position + doorway.Inward * 0.8f, doorway.Width / 2 + 0.2f);
            // Keep the line from the start or exit to its doorway clear.
            if (doorway.IsOnMainPath && doorway.Chamber.Role is ChamberRole.Entrance or ChamberRole.Exit)
                grid.ReserveLine(
                    doorway.Chamber.Role == ChamberRole.Entrance ? layout.Start.Position : layout.Exit.Position,
                    doorway.Position,
                    1.7f
                );
        }
    }

    private void PlacePortals()
    {
        foreach (var spot in (ReadOnlySpan<Spot>)[layout.Entrance, layout.ExitPortal])
        {
            // The result is ignored on purpose of no later step: the portal is added either way,
            // at its exact spot.
            grid.TryOccupy(spot, layout.Theme.Portal.Size);
            layout.Props.Add(new(layout.Theme.Portal, spot.Position, spot.Heading));
        }
    }

    private void PlaceLandmark()
    {
        var prop = Landmarks.Of(layout.Theme);
        if (landmark is not { } spot)
            return;
        // TryPlace may answer with another place than the one asked for. If it finds none, the
        // landmark takes its exact spot, provided that the grid lets it be occupied.
        if (grid.TryPlace(spot, prop.Size, prop.Colliders) is { } place)
            layout.Props.Add(new(prop, place.Position, place.Heading));
        else if (grid.TryOccupy(spot, prop.Size, prop.Colliders))
            layout.Props.Add(new(prop, spot.Position, spot.Heading));
    }

    private void PlaceGoals()
    {
        var last = plan.Chambers.Last(static chamber => chamber is { IsOnMainPath: true, Role: ChamberRole.Hall or ChamberRole.Arena });
        var door = MainDoorway(last);
        // The chamber's extent along the door's axis. In a chamber of 12 x 20 whose door faces
        // along Z, depth is 20, so the boss is aimed 5.5 past the centre, 4.5 short of the far
        // wall.
        var depth = MathF.Abs(Vector3.Dot(new(last.Size.X, 0, last.Size.Y), door.Inward));
        layout.Boss = new(grid.Nearest(last.Centre + door.Inward * (depth / 2 - 4.5f)), door.Heading + 180);
        grid.Reserve(layout.Boss.Position, 1.6f);
        // The argument also sets BossDoorway, by which PlaceChests and PlaceEnemies later leave
        // out the arena.
        if (recipe.HasBossArena)
            BossArenaPlacer.Place(layout, grid, layout.BossDoorway = door);
        if (recipe.IsGuarded)
        {
            // The landmark may stand in the centre.
            var guarded = grid.Nearest(last.Centre - door.Inward * 2);
            layout.Guarded = new(guarded, door.Heading + 90);
            grid.Reserve(guarded, 2.2f);
        }
        var halls = plan
            .Chambers.Where(static chamber => chamber is { IsOnMainPath: true, Role: ChamberRole.Hall or ChamberRole.Arena })
            .ToArray();
        // Goes round the halls, moving on only when a target is placed: three targets in two halls
        // go to the first, second and first. After 900 tries the room makes do with fewer.
        for (var tries = 0; tries < 900 && layout.Targets.Count < recipe.Targets; tries++)
            if (
                RandomPoint(halls[layout.Targets.Count % halls.Length], 2.5f) is var at
                && !layout.Targets.Exists(other => Vector3.Distance(other.Position, at) < BetweenTargets)
                && grid.TryPlace(new(at, 0), targetSize) is { } place
            )
                layout.Targets.Add(place);
    }

    // One in each side room, visible from its door; the rest along the walls of halls.
    private void PlaceChests(RoomRequest request)
    {
        if (request.IsFirstMission)
            PlaceChests(plan.Chambers[0], 1);
        // False sorts before true, so side rooms come first and get their chests before MaxChests
        // is reached.
        foreach (
            var chamber in plan
                .Chambers.Where(static chamber =>
                    chamber.Role is ChamberRole.SideRoom or ChamberRole.Hall or ChamberRole.Arena or ChamberRole.Exit
                )
                .OrderBy(static chamber => chamber.Role != ChamberRole.SideRoom)
        )
        {
            if (chamber != layout.BossDoorway?.Chamber)
                PlaceChests(chamber, chamber.Role == ChamberRole.Arena ? 3 : 1);
        }
        // Five chests become four ordinary ones and a paid one; with four or fewer there is no
        // paid chest.
        if (layout.Chests.Count <= MinChests)
            return;
        layout.PaidChest = layout.Chests[0];
        layout.Chests.RemoveAt(0);
    }

    private void PlaceChests(Chamber chamber, int wanted)
    {
        // Chests keep 1.2 from both ends of a wall, which takes more than 2.4 of length.
        var walls = layout.Walls[chamber].Where(static run => run.Length >= 3).ToArray();
        if (walls.Length == 0)
            return;
        for (var tries = 0; tries < 60 && wanted > 0 && layout.Chests.Count < MaxChests; tries++)
        {
            var run = walls[random.Range(0, walls.Length)];
            var spot = new Spot(run.From + run.Along * random.Range(1.2f, run.Length - 1.2f) + run.Inward * 0.75f, run.Heading);
            // The first 30 tries accept only walls in view. After that any wall will do, so a
            // hidden chest is preferred to none.
            if (tries < 30 && !IsInView(run) || grid.TryPlaceReachable(spot, chestSize, chestSolid) is not { } place)
                continue;
            layout.Chests.Add(place);
            wanted--;
        }

        // A dot product below -0.5 means that the wall faces the viewer to within 60 degrees. In a
        // side room this must hold for all its doorways, in the entrance for the player's first
        // look. Other chambers accept any wall.
        bool IsInView(WallRun run) =>
            chamber.Role switch
            {
                ChamberRole.SideRoom => !plan.Doorways.Any(doorway =>
                    doorway.Chamber == chamber && Vector3.Dot(doorway.Inward, run.Inward) > -0.5f
                ),
                ChamberRole.Entrance => Vector3.Dot(Angles.Direction(layout.Start.Heading), run.Inward) < -0.5f,
                _ => true,
            };
    }

    private void PlaceEnemies()
    {
        var chambers = plan
            .Chambers.Where(static chamber =>
                chamber is { IsOnMainPath: true, Role: ChamberRole.Hall or ChamberRole.Arena or ChamberRole.Corridor }
            )
            .Where(chamber => chamber != layout.BossDoorway?.Chamber)
            .ToArray();
        var area = chambers.Sum(static chamber => chamber.Width * chamber.Depth);
        var left = recipe.Enemies;
        foreach (var chamber in chambers)
        {
            // Shares enemies out by floor area, and the last chamber takes the remainder, so
            // rounding loses none. Ten enemies over areas of 100, 200 and 100 give 2, 5 and 3, as
            // 2.5 rounds to the even 2.
            var count =
                chamber == chambers[^1]
                    ? left
                    : Math.Min(left, (int)MathF.Round(recipe.Enemies * chamber.Width * chamber.Depth / (float)area));
            layout.Enemies.AddRange(PickSpawnPoints(chamber, count, layout.Enemies));
            // Subtracts the number asked for, not the number found, so a crowded chamber doesn't
            // pass its shortfall on.
            left -= count;
        }
    }

    /// <summary>
    /// Returns up to count spots, fewer if 400 tries don't suffice. New spots keep their distance
    /// from the others given and from each other, but the caller has to add them to the layout.
    /// </summary>
    private List<Spot> PickSpawnPoints(Chamber chamber, int count, List<Spot> others)
    {
        var spots = new List<Spot>();
        for (var tries = 0; tries < 400 && spots.Count < count; tries++)
        {
            var at = RandomPoint(chamber, 1.5f);
            if (
                !grid.IsWalkable(at)
                || Vector3.Distance(at, layout.Start.Position) < FromEntrance
                || others.Concat(spots).Any(other => Vector3.Distance(other.Position, at) < BetweenEnemies)
            )
                continue;
            grid.Reserve(at, 0.9f);
            spots.Add(new(at, random.Range(0, 360)));
        }
        return spots;
    }

    /// <summary>
    /// The margin comes off each side: a chamber of 10 x 8 with 1.5 gives offsets up to 3.5 and 2.5
    /// from the centre. The chamber must be wider than twice the margin. The point isn't checked
    /// against the grid; callers do that.
    /// </summary>
    private Vector3 RandomPoint(Chamber chamber, float fromWall)
    {
        var half = chamber.Size / 2 - new Vector2(fromWall);
        return chamber.Centre + new Vector3(random.Range(-half.X, half.X), 0, random.Range(-half.Y, half.Y));
    }
}
