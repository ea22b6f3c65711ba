/*
 * Fills the chambers of a furnished draft by adding to its Things and Crates. Decorate sends every
 * chamber but the passages through Fill, where Order, Line, Pile and Scatter ask one shared site
 * for ground, so what comes first gets its place and what comes later has to fit around it.
 * Fixtures go through Put, which may refuse them; crates ask the site themselves, and lamps are
 * added without asking. All draws come from one chance, so one draw more or less shifts those that
 * follow.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Makes a place of each chamber: an order that one sees at a glance, then what piled up along the walls, then litter and light.</summary>
internal sealed class Decorator(RoomDraft draft, Site site, IChance chance)
{
    private const float LampReach = 13;

    private readonly Theme theme = draft.Theme;

    /// <summary>All chambers.</summary>
    public void Decorate()
    {
        foreach (var chamber in draft.Plan.Chambers)
            if (chamber.Role != ChamberRole.Passage)
                Fill(chamber);
        Light();
    }

    private void Fill(Chamber chamber)
    {
        // A fixture without a Suits test fits any role. A Stand that no fixture has yields an
        // empty group, which the methods below take as nothing to place.
        var things = theme.Fixtures.Where(fixture => fixture.Suits?.Invoke(chamber.Role) != false).ToLookup(static fixture => fixture.Stand);
        var area = chamber.Size.X * chamber.Size.Y;
        var isOpen = chamber.Role is ChamberRole.Hall or ChamberRole.Arena;
        if (isOpen)
            Order(chamber, [.. things[Stand.Middle]], [.. things[Stand.Free]]);
        // A corridor whose narrower side is 2 or less keeps its walls bare, so that nothing
        // narrows it further.
        if (chamber.Role != ChamberRole.Corridor || Math.Min(chamber.Width, chamber.Depth) > 2)
            foreach (var run in draft.Walls[chamber])
                Line(run, [.. things[Stand.Wall]]);
        if (chamber.Role != ChamberRole.Corridor)
        {
            // Counts follow the floor area, rounded down: a hall of 400 asks for 6 piles, 5 free
            // things and 18 on the floor. They are upper limits, since the site may refuse.
            Pile(chamber, (int)(area / 60));
            Scatter(chamber, [.. things[Stand.Free]], (int)(area / (isOpen ? 75 : 40)), 2.2f);
        }
        Scatter(chamber, [.. things[Stand.Floor]], (int)(area / 22), 0.8f);
    }

    // Large chambers follow a plan: something great in the middle, two rows, or a ring.
    private void Order(Chamber chamber, Fixture[] centres, Fixture[] covers)
    {
        var (middle, half) = (chamber.Middle, chamber.Size / 2);
        var isDeep = half.Y >= half.X;
        // Put runs only after the size and the draw have passed, and its answer counts: a hall
        // whose centre found no room still gets the two rows below.
        var hasCentre = centres.Length > 0 && Math.Min(chamber.Width, chamber.Depth) >= 7 && chance.Range(0, 3) > 0 && Put(Choose(centres), middle, isDeep ? chance.Range(0, 2) * 180 : 90);
        if (covers.Length == 0)
            return;
        // One cover is repeated throughout, which makes the order visible. An arena with halves of
        // 10 and 12 gets its ring of eight at 6.2 from the middle; a hall without a centre gets
        // two rows of three along its longer side, one with a centre a cover towards each corner.
        var cover = Choose(covers);
        if (chamber.Role == ChamberRole.Arena)
            for (var i = 0; i < 8; i++)
                Put(cover, middle + Angles.Direction(i * 45 + 22.5f) * (MathF.Min(half.X, half.Y) * 0.62f), i * 45 + 22.5f);
        else if (!hasCentre)
            for (var i = -1; i <= 1; i++)
                for (var side = -1; side <= 1; side += 2)
                    Put(cover, middle + (isDeep ? new Vector3(side * half.X * 0.45f, 0, i * half.Y * 0.55f) : new(i * half.X * 0.55f, 0, side * half.Y * 0.45f)), isDeep ? side * 90 : 90 - side * 90);
        else
            for (var x = -1; x <= 1; x += 2)
                for (var z = -1; z <= 1; z += 2)
                    Put(cover, middle + new Vector3(x * half.X * 0.6f, 0, z * half.Y * 0.6f), Angles.Of(new(x, 0, z)));
    }

    private void Line(WallRun run, Fixture[] things)
    {
        // Walks along the wall in groups of one to Row equal things. The position moves on even
        // where Put refuses, and the gap after each group keeps the loop advancing when nothing
        // fits. A thing 1.2 wide that starts at 2 has its middle at 2.6, and the next starts at
        // 3.24.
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
        var walls = draft.Walls[chamber].Where(static run => run.Length >= 2).ToArray();
        for (var pile = 0; pile < piles; pile++)
        {
            var run = walls[chance.Range(0, walls.Length)];
            // Stays 0.8 from both ends of the wall, which is why shorter walls than 2 are left out
            // above.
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
        // The margin keeps middles away from the walls. Six tries for each wanted thing bound the
        // loop, so a crowded chamber ends up with fewer.
        var half = chamber.Size / 2 - new Vector2(fromWall);
        for (var tries = things.Length == 0 ? 0 : count * 6; tries > 0 && count > 0; tries--)
        {
            var (thing, at) = (Choose(things), chamber.Middle + new Vector3(chance.Range(-half.X, half.X), 0, chance.Range(-half.Y, half.Y)));
            if (Put(thing, at, thing.IsSquare || chance.Range(0, 2) == 0 ? chance.Range(0, 4) * 90 : chance.Range(0, 360)))
                count--;
        }
    }

    private bool Put(Fixture thing, Vector3 at, float heading)
    {
        // Only solid things claim ground; the others may share it. Whatever passes must also lie
        // inside a chamber and not beyond its cut corners.
        if (thing.IsSolid && !site.Take(at, heading, thing.Size) || draft.Plan.At(at) is not { } chamber || chamber.FromSlant(at) < 0 || thing.Stand == Stand.Floor && !LiesFree(thing, at, heading))
            return false;
        draft.Things.Add(new(thing, at, heading));
        return true;
    }

    // What lies flat on the floor lies neither on its like nor under anything.
    private bool LiesFree(Fixture thing, Vector3 at, float heading)
    {
        // Tests the middle and both ends along the heading. Two things on the floor measuring 1.2
        // and 2 on their longer sides must be at least 1.6 apart.
        var end = Angles.Direction(heading) * (thing.Size.Z / 2);
        return site.IsOpen(at) && site.IsOpen(at + end) && site.IsOpen(at - end)
            && !draft.Things.Exists(other => other.Fixture.Stand == Stand.Floor && Vector3.Distance(other.At, at) < (Math.Max(thing.Size.X, thing.Size.Z) + Math.Max(other.Fixture.Size.X, other.Fixture.Size.Z)) / 2);
    }

    private void Light()
    {
        // Guide lamps do not ask Burns, so the way stays marked on dark floors too.
        foreach (var doorway in draft.Plan.Doorways.Where(static doorway => doorway.LeadsOn))
            draft.Things.Add(new(theme.GuideLamp, doorway.At, doorway.Heading));
        foreach (var run in draft.Walls.SelectMany(static walls => walls))
            foreach (var bay in run.Bays(theme.BayWidth))
                if (bay.HasLamp && Burns())
                    draft.Things.Add(new(theme.WallLamp, bay.Middle + run.Inward * 0.1f, run.Heading));
        foreach (var chamber in draft.Plan.Chambers)
            if (chamber.Role is ChamberRole.Hall or ChamberRole.Arena)
            {
                // Divides the ceiling into equal cells with a lamp in the middle of each: 27 by 13
                // gives two cells, with lamps 6.75 to either side of the middle.
                var (across, along) = (Math.Max(1, (int)(chamber.Size.X / LampReach)), Math.Max(1, (int)(chamber.Size.Y / LampReach)));
                for (var i = 0; i < across * along; i++)
                    if (Burns())
                        draft.Things.Add(new(theme.HangingLamp, chamber.Middle + new Vector3(chamber.Size.X * ((i % across + 0.5f) / across - 0.5f), chamber.Height, chamber.Size.Y * ((i / across + 0.5f) / along - 0.5f)), 0));
            }
    }

    // On the dark floors one lamp in four is left.
    private bool Burns() => !draft.IsDark || chance.Range(0, 4) == 0;

    /// <summary>
    /// Needs at least one thing, because the last one is the fallback; callers check for an empty
    /// array first.
    /// </summary>
    private Fixture Choose(Fixture[] things)
    {
        var at = chance.Range(0, things.Sum(static thing => thing.Weight));
        foreach (var thing in things)
            if ((at -= thing.Weight) <= 0)
                return thing;
        return things[^1];
    }
}
