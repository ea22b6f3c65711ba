using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Furnishes a plan: first what the mission needs, then what makes it a place, and never so that a way is blocked.</summary>
internal sealed class Furnisher
{
    private const float FromEntrance = 12, BetweenEnemies = 2.6f;
    private const int MostChests = 7, LeastChests = 4, TrapOdds = 60, TrapEnemies = 2;

    private static readonly Vector3 chestSize = new(1.3f, 0.8f, 0.8f);

    private readonly Programme programme;
    private readonly IChance chance;
    private readonly RoomPlan plan;
    private readonly Theme theme;
    private readonly RoomDraft draft;
    private readonly Site site;

    private Furnisher(RoomPlan plan, Programme programme, Theme theme, IChance chance)
    {
        (this.plan, this.programme, this.theme, this.chance) = (plan, programme, theme, chance);
        var (first, last) = (plan.Chambers[0], plan.Chambers.Last(static chamber => chamber.IsOnWay));
        draft = new() { Plan = plan, Theme = theme, Start = Behind(first), Exit = Behind(last) };
        site = new(plan, draft.Start.At);
    }

    public static RoomDraft Furnish(RoomPlan plan, Programme programme, Theme theme, IChance chance)
    {
        var furnisher = new Furnisher(plan, programme, theme, chance);
        furnisher.KeepWays();
        furnisher.PlacePortals();
        furnisher.PlaceChests();
        furnisher.PlaceEnemies();
        furnisher.PlaceTrap();
        foreach (var chamber in plan.Chambers)
            if (!chamber.IsNarrow)
                furnisher.Fill(chamber);
        furnisher.Light();
        furnisher.draft.Way.AddRange(furnisher.site.Way(furnisher.draft.Start.At, furnisher.draft.Exit.At));
        return furnisher.draft;
    }

    // The spot opposite a chamber's doorway on the way, three metres from the wall.
    private Spot Behind(Chamber chamber)
    {
        var doorway = plan.Doorways.First(doorway => doorway.Chamber == chamber && doorway.IsOnWay);
        var half = MathF.Abs(doorway.Inward.X) > 0.5f ? chamber.Size.X / 2 : chamber.Size.Y / 2;
        return new(chamber.Middle + doorway.Inward * (half - 3), doorway.Heading + 180);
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
        for (var t = 0f; t <= 1; t += 0.5f / Vector3.Distance(from, to))
            site.Keep(Vector3.Lerp(from, to, t), radius);
    }

    private void PlacePortals()
    {
        foreach (var spot in (ReadOnlySpan<Spot>)[draft.Start, draft.Exit])
        {
            var at = spot.At - Angles.Direction(spot.Heading) * (3 - theme.Portal.Size.Z / 2);
            site.Take(at, spot.Heading, theme.Portal.Size);
            draft.Things.Add(new(theme.Portal, at, spot.Heading));
        }
    }

    // One in each nook, where one sees it on entering; the rest along the walls of halls.
    private void PlaceChests()
    {
        foreach (var chamber in plan.Chambers.Where(static chamber => chamber.Role is ChamberRole.Nook or ChamberRole.Hall or ChamberRole.Arena or ChamberRole.Exit).OrderBy(static chamber => chamber.Role != ChamberRole.Nook))
        {
            var wanted = chamber.Role == ChamberRole.Arena ? 3 : 1;
            for (var tries = 0; tries < 60 && wanted > 0 && draft.Chests.Count < MostChests; tries++)
            {
                var walls = plan.Walls().Where(run => run.Chamber == chamber && run.Length >= 3).ToArray();
                var run = walls[chance.Range(0, walls.Length)];
                var at = run.From + run.Along * chance.Range(1.2f, run.Length - 1.2f) + run.Inward * 0.75f;
                if (tries < 30 && chamber.Role == ChamberRole.Nook && plan.Doorways.Any(doorway => doorway.Chamber == chamber && Vector3.Dot(doorway.Inward, run.Inward) > -0.5f) || !site.Take(at, run.Heading, chestSize))
                    continue;
                site.Keep(at + run.Inward, 1);
                draft.Chests.Add(new(at, run.Heading));
                wanted--;
            }
        }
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
            var count = chamber == chambers[^1] ? left : Math.Min(left, (int)MathF.Round(programme.Enemies * chamber.Width * chamber.Depth / (float)area));
            for (var (i, tries) = (0, 0); i < count && tries < 400; tries++)
            {
                var at = Somewhere(chamber, 1.5f);
                if (!site.IsOpen(at) || Vector3.Distance(at, draft.Start.At) < FromEntrance || draft.Enemies.Exists(other => Vector3.Distance(other.At, at) < BetweenEnemies))
                    continue;
                site.Keep(at, 0.9f);
                draft.Enemies.Add(new(at, chance.Range(0, 360)));
                i++;
            }
            left -= count;
        }
    }

    // Some hall in the middle of the way shuts behind whoever enters.
    private void PlaceTrap()
    {
        var halls = plan.Chambers.Where(static chamber => chamber is { IsOnWay: true, Role: ChamberRole.Hall }).Skip(1).ToArray();
        if (!programme.HasTrap || halls.Length == 0 || chance.Range(0, 100) >= TrapOdds)
            return;
        var (hall, spots) = (halls[chance.Range(0, halls.Length)], new List<Spot>());
        for (var tries = 0; tries < 200 && spots.Count < TrapEnemies; tries++)
            if (Somewhere(hall, 2) is var at && site.IsOpen(at) && !spots.Exists(other => Vector3.Distance(other.At, at) < BetweenEnemies))
            {
                site.Keep(at, 0.9f);
                spots.Add(new(at, chance.Range(0, 360)));
            }
        draft.Trap = (hall, spots);
    }

    private void Fill(Chamber chamber)
    {
        var things = theme.Fixtures.Where(fixture => fixture.Suits?.Invoke(chamber.Role) != false).ToArray();
        var area = chamber.Size.X * chamber.Size.Y;
        foreach (var run in plan.Walls().Where(run => run.Chamber == chamber))
            Line(run, [.. things.Where(static thing => thing.Stand == Stand.Wall)]);
        if (chamber.Role == ChamberRole.Hall && things.Where(static thing => thing.Stand == Stand.Middle).ToArray() is { Length: > 0 } centres && Math.Min(chamber.Width, chamber.Depth) >= 7)
            Put(Choose(centres), chamber.Middle, chance.Range(0, 4) * 90);
        Pile(chamber, (int)(area / 60));
        Scatter(chamber, [.. things.Where(static thing => thing.Stand == Stand.Free)], (int)(area / 34), 2.2f);
        Scatter(chamber, [.. things.Where(static thing => thing.Stand == Stand.Floor)], (int)(area / 22), 0.8f);
    }

    private void Line(WallRun run, Fixture[] things)
    {
        for (var along = chance.Range(0.5f, 2.5f); things.Length > 0 && along < run.Length;)
        {
            var thing = Choose(things);
            for (var i = chance.Range(1, thing.Row + 1); i > 0 && along + thing.Size.X + 0.5f < run.Length; i--, along += thing.Size.X + 0.04f)
                Put(thing, run.From + run.Along * (along + thing.Size.X / 2) + run.Inward * (thing.Size.Z / 2 + 0.25f), run.Heading);
            along += chance.Range(0.8f, 4.5f);
        }
    }

    // Crates stand together near a wall, one or two or three.
    private void Pile(Chamber chamber, int piles)
    {
        var walls = plan.Walls().Where(run => run.Chamber == chamber && run.Length >= 2).ToArray();
        for (var pile = 0; pile < piles; pile++)
        {
            var run = walls[chance.Range(0, walls.Length)];
            var first = run.From + run.Along * chance.Range(0.8f, run.Length - 0.8f) + run.Inward * chance.Range(0.8f, 2.2f);
            for (var i = chance.Range(1, 4); i > 0; i--)
            {
                var spot = new Spot(first + run.Along * ((i - 1) * 1.06f) + run.Inward * chance.Range(-0.15f, 0.15f), run.Heading + chance.Range(-12, 12));
                if (site.Take(spot.At, spot.Heading, new(Crates.Size)))
                    draft.Crates.Add(spot);
            }
        }
    }

    private void Scatter(Chamber chamber, Fixture[] things, int count, float fromWall)
    {
        for (var tries = things.Length == 0 ? 0 : count * 6; tries > 0 && count > 0; tries--)
        {
            var thing = Choose(things);
            if (Put(thing, Somewhere(chamber, fromWall), thing.IsSquare || chance.Range(0, 2) == 0 ? chance.Range(0, 4) * 90 : chance.Range(0, 360)))
                count--;
        }
    }

    private bool Put(Fixture thing, Vector3 at, float heading)
    {
        if (thing.IsSolid && !site.Take(at, heading, thing.Size) || plan.At(at) == null)
            return false;
        draft.Things.Add(new(thing, at, heading));
        return true;
    }

    private void Light()
    {
        foreach (var doorway in plan.Doorways.Where(static doorway => doorway.LeadsOn))
            draft.Things.Add(new(theme.GuideLamp, doorway.At, doorway.Heading));
        foreach (var run in plan.Walls())
            if (!run.Chamber.IsNarrow && run.Length >= 6)
                for (var i = 0; i < run.Length / 8; i++)
                    draft.Things.Add(new(theme.WallLamp, run.From + run.Along * (run.Length * (i + 0.5f) / MathF.Ceiling(run.Length / 8)) + run.Inward * 0.1f, run.Heading));
        foreach (var chamber in plan.Chambers)
            if (chamber.Role is ChamberRole.Hall or ChamberRole.Arena)
                draft.Things.Add(new(theme.HangingLamp, chamber.Middle + Vector3.UnitY * chamber.Height, 0));
    }

    private Fixture Choose(Fixture[] things)
    {
        var at = chance.Range(0, things.Sum(static thing => thing.Weight));
        foreach (var thing in things)
            if ((at -= thing.Weight) <= 0)
                return thing;
        return things[^1];
    }

    private Vector3 Somewhere(Chamber chamber, float fromWall)
    {
        var half = chamber.Size / 2 - new Vector2(fromWall);
        return chamber.Middle + new Vector3(chance.Range(-half.X, half.X), 0, chance.Range(-half.Y, half.Y));
    }
}
