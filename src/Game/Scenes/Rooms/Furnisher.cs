/*
 * Turns a bare plan into a RoomDraft, with one Site keeping account of the ground. The constructor
 * fixes both portals and the start, because the site is made from the start; Furnish then runs the
 * steps in a set order. Ways are kept before anything is placed, goals and chests come before
 * enemies, and Trapper and Decorator get what ground is left. Places are found by drawing points
 * and testing them a limited number of times, so a cramped plan yields fewer instead of looping
 * on.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Puts into a plan what its mission needs, and keeps the ways free that lead there.</summary>
internal sealed class Furnisher
{
    /// <summary>
    /// Least distances between middles, in the same units as positions; FromPortal is how far
    /// before a portal the start and the exit lie.
    /// </summary>
    private const float FromEntrance = 12, BetweenEnemies = 2.6f, FromPortal = 3, BetweenTargets = 5;
    private const int MostChests = 7, LeastChests = 4, TrapOdds = 60, TrapEnemies = 2;

    private static readonly Vector3 chestSize = new(1.3f, 0.8f, 0.8f), targetSize = new(1.6f, 2, 1.6f);

    private readonly Programme programme;
    private readonly IChance chance;
    private readonly RoomPlan plan;
    private readonly RoomDraft draft;
    private readonly Site site;

    private Furnisher(RoomPlan plan, Programme programme, RoomOrder order, IChance chance)
    {
        (this.plan, this.programme, this.chance) = (plan, programme, chance);
        var theme = order.Theme;
        var walls = plan.Walls().ToLookup(static run => run.Chamber);
        var (first, last) = (plan.Chambers[0], plan.Chambers.Last(static chamber => chamber.IsOnWay));
        var (entrance, wayOut) = (Portal(first, walls, theme), Portal(last, walls, theme));
        // Start and exit stand clear of the portals, so that nobody appears inside one. The start
        // looks towards the door through which the way goes on, not along the portal's heading.
        var start = entrance.At + Angles.Direction(entrance.Heading) * FromPortal;
        draft = new()
        {
            Plan = plan,
            Theme = theme,
            IsDark = order.IsDark,
            Walls = walls,
            Entrance = entrance,
            WayOut = wayOut,
            Start = new(start, Angles.Of(WayDoor(first).At - start)),
            Exit = wayOut with { At = wayOut.At + Angles.Direction(wayOut.Heading) * FromPortal },
        };
        site = new(plan, start);
    }

    /// <summary>A plan with everything in it.</summary>
    public static RoomDraft Furnish(RoomPlan plan, Programme programme, RoomOrder order, IChance chance)
    {
        var furnisher = new Furnisher(plan, programme, order, chance);
        furnisher.KeepWays();
        furnisher.PlacePortals();
        furnisher.PlaceGoals();
        furnisher.PlaceChests();
        furnisher.PlaceEnemies();
        furnisher.PlaceTrap();
        new Trapper(furnisher.draft, furnisher.site, chance).Place(order);
        new Decorator(furnisher.draft, furnisher.site, chance).Decorate();
        // The way is asked for last, when all ground has been taken.
        furnisher.draft.Way.AddRange(furnisher.site.Way(furnisher.draft.Start.At, furnisher.draft.Exit.At));
        return furnisher.draft;
    }

    /// <summary>
    /// The chamber must have a doorway on the way, or First throws.
    /// </summary>
    private Doorway WayDoor(Chamber chamber) => plan.Doorways.First(doorway => doorway.Chamber == chamber && doorway.IsOnWay);

    // On the wall that one faces on entering, if it is long enough; the player comes and goes there.
    private Spot Portal(Chamber chamber, ILookup<Chamber, WallRun> walls, Theme theme)
    {
        var door = WayDoor(chamber);
        // Facing the door weighs most: a facing wall 8 long and 10 away scores 8 + 12 + 3 = 23, a
        // side wall 12 long and 6 away only 10 + 0 + 1.8 = 11.8. The chamber needs a wall at least
        // as long as the portal is wide.
        var wall = walls[chamber].Where(run => run.Length >= theme.Portal.Size.X).MaxBy(run => MathF.Min(10, run.Length) - 12 * Vector3.Dot(run.Inward, door.Inward) + Vector3.Distance((run.From + run.To) / 2, door.At) * 0.3f);
        return new((wall.From + wall.To) / 2 + wall.Inward * (theme.Portal.Size.Z / 2), wall.Heading);
    }

    private void KeepWays()
    {
        site.Keep(draft.Start.At, 1.8f);
        site.Keep(draft.Exit.At, 1.8f);
        foreach (var doorway in plan.Doorways)
        {
            site.Keep(doorway.At + doorway.Inward * 0.8f, 2.2f);
            // Who comes in, or is about to leave, sees his way free before him.
            if (doorway.IsOnWay && doorway.Chamber.Role is ChamberRole.Entrance or ChamberRole.Exit)
                Keep(doorway.Chamber.Role == ChamberRole.Entrance ? draft.Start.At : draft.Exit.At, doorway.At, 1.2f);
        }
    }

    private void Keep(Vector3 from, Vector3 to, float radius)
    {
        // Sets circles half a unit apart: over a distance of 10, t grows by 0.05. If both ends
        // coincide the step is infinite, and one circle is kept.
        for (var t = 0f; t <= 1; t += 0.5f / Vector3.Distance(from, to))
            site.Keep(Vector3.Lerp(from, to, t), radius);
    }

    private void PlacePortals()
    {
        foreach (var spot in (ReadOnlySpan<Spot>)[draft.Entrance, draft.WayOut])
        {
            // The answer is not used: the portals' places are already settled, and they are added
            // in any case.
            site.Take(spot.At, spot.Heading, draft.Theme.Portal.Size);
            draft.Things.Add(new(draft.Theme.Portal, spot.At, spot.Heading));
        }
    }

    private void PlaceGoals()
    {
        var last = plan.Chambers.Last(static chamber => chamber is { IsOnWay: true, Role: ChamberRole.Hall or ChamberRole.Arena });
        var door = WayDoor(last);
        // The chamber's extent in the direction in which one enters. With a depth of 20 the boss
        // stands 5.5 beyond the middle, 4.5 before the far wall.
        var depth = MathF.Abs(Vector3.Dot(new(last.Size.X, 0, last.Size.Y), door.Inward));
        draft.Boss = new(last.Middle + door.Inward * (depth / 2 - 4.5f), door.Heading + 180);
        site.Keep(draft.Boss.At, 1.6f);
        if (programme.IsGuarded)
        {
            draft.Guarded = new(last.Middle, door.Heading + 180);
            site.Keep(last.Middle, 2.2f);
        }
        var halls = plan.Chambers.Where(static chamber => chamber is { IsOnWay: true, Role: ChamberRole.Hall or ChamberRole.Arena }).ToArray();
        // Halls take turns, and the turn passes only when a target is placed: four targets in
        // three halls give the first hall two. Take comes last in the test because it claims the
        // ground.
        for (var tries = 0; tries < 900 && draft.Targets.Count < programme.Targets; tries++)
            if (Somewhere(halls[draft.Targets.Count % halls.Length], 2.5f) is var at && !draft.Targets.Exists(other => Vector3.Distance(other.At, at) < BetweenTargets) && site.Take(at, 0, targetSize))
                draft.Targets.Add(new(at, 0));
    }

    // One in each nook, where one sees it on entering; the rest along the walls of halls.
    private void PlaceChests()
    {
        // False sorts before true, so nooks come first and get their chests before MostChests is
        // reached; the others keep the plan's order.
        foreach (var chamber in plan.Chambers.Where(static chamber => chamber.Role is ChamberRole.Nook or ChamberRole.Hall or ChamberRole.Arena or ChamberRole.Exit).OrderBy(static chamber => chamber.Role != ChamberRole.Nook))
        {
            var walls = draft.Walls[chamber].Where(static run => run.Length >= 3).ToArray();
            var wanted = chamber.Role == ChamberRole.Arena ? 3 : 1;
            for (var tries = 0; tries < 60 && wanted > 0 && draft.Chests.Count < MostChests; tries++)
            {
                var run = walls[chance.Range(0, walls.Length)];
                var at = run.From + run.Along * chance.Range(1.2f, run.Length - 1.2f) + run.Inward * 0.75f;
                // For its first 30 tries a nook accepts only a wall that faces all its doorways,
                // afterwards any wall. Take is asked only once the wall is accepted, so a rejected
                // wall claims no ground.
                if (tries < 30 && chamber.Role == ChamberRole.Nook && plan.Doorways.Any(doorway => doorway.Chamber == chamber && Vector3.Dot(doorway.Inward, run.Inward) > -0.5f) || !site.Take(at, run.Heading, chestSize))
                    continue;
                // Keeps the floor before the chest free, so that one can reach it.
                site.Keep(at + run.Inward, 1);
                draft.Chests.Add(new(at, run.Heading));
                wanted--;
            }
        }
        // The paid chest is given only if LeastChests remain: of five, the first becomes the paid
        // one and four stay. Otherwise PaidChest stays null, and RoomFactory makes no red chest.
        if (draft.Chests.Count <= LeastChests)
            return;
        draft.PaidChest = draft.Chests[0];
        draft.Chests.RemoveAt(0);
    }

    private void PlaceEnemies()
    {
        var chambers = plan.Chambers.Where(static chamber => chamber is { IsOnWay: true, Role: ChamberRole.Hall or ChamberRole.Arena or ChamberRole.Corridor }).ToArray();
        var area = chambers.Sum(static chamber => chamber.Width * chamber.Depth);
        var left = programme.Enemies;
        foreach (var chamber in chambers)
        {
            // Shares by area, and the last chamber takes the remainder: 8 enemies over 64, 36 and
            // 100 tiles give 3, 1 and 4. Min stops rounding from handing out more than are left.
            var count = chamber == chambers[^1] ? left : Math.Min(left, (int)MathF.Round(programme.Enemies * chamber.Width * chamber.Depth / (float)area));
            draft.Enemies.AddRange(Stand(chamber, count, draft.Enemies));
            left -= count;
        }
    }

    // Some hall in the middle of the way shuts behind whoever enters.
    private void PlaceTrap()
    {
        var halls = plan.Chambers.Where(static chamber => chamber is { IsOnWay: true, Role: ChamberRole.Hall }).Skip(1).ToArray();
        // The first hall on the way is skipped and never shuts. The trap's enemies stay out of
        // draft.Enemies but keep their distance from them.
        if (programme.HasTrap && halls.Length > 0 && chance.Range(0, 100) < TrapOdds && halls[chance.Range(0, halls.Length)] is var hall)
            draft.Trap = (hall, Stand(hall, TrapEnemies, draft.Enemies));
    }

    /// <summary>
    /// Returns up to count places, fewer if 400 tries do not suffice. The caller adds them to the
    /// draft; others is only read, for the distances.
    /// </summary>
    private List<Spot> Stand(Chamber chamber, int count, List<Spot> others)
    {
        var spots = new List<Spot>();
        for (var tries = 0; tries < 400 && spots.Count < count; tries++)
        {
            var at = Somewhere(chamber, 1.5f);
            if (!site.IsOpen(at) || Vector3.Distance(at, draft.Start.At) < FromEntrance || others.Concat(spots).Any(other => Vector3.Distance(other.At, at) < BetweenEnemies))
                continue;
            site.Keep(at, 0.9f);
            spots.Add(new(at, chance.Range(0, 360)));
        }
        return spots;
    }

    /// <summary>
    /// Knows nothing of cut corners or of what stands there, so callers must ask the site about the
    /// point.
    /// </summary>
    private Vector3 Somewhere(Chamber chamber, float fromWall)
    {
        var half = chamber.Size / 2 - new Vector2(fromWall);
        return chamber.Middle + new Vector3(chance.Range(-half.X, half.X), 0, chance.Range(-half.Y, half.Y));
    }
}
