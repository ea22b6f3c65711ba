/*
 * Furnishes a generated layout with windows, lamps, furniture, crates and litter. Decorate makes
 * three passes: windows, then lights, then each chamber that isn't a passage. Fill sorts the
 * theme's props by placement and hands them to the methods that compose patterns, rows, groups and
 * litter; these mostly go through TryPlace, which asks the grid for floor and records the prop.
 * Results collect in layout.Props and layout.Crates, while the grid remembers what is occupied, so
 * earlier steps get the better floor and later ones fit in around them. A refused placement is
 * simply skipped. All passes draw from one random source, so an added or reordered draw changes
 * everything placed after it.
 */
using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Fills chambers with props: a central arrangement, then props along the walls, litter and lights.</summary>
internal sealed class RoomDecorator(RoomLayout layout, PlacementGrid grid, IRandom random)
{
    /// <summary>
    /// LampSpacing is the length of floor per hanging lamp, NarrowestWindow the width that a bay
    /// must exceed to get a window, and ClearOfFrame the distance beyond the portal's side in which
    /// wall lamps are left out.
    /// </summary>
    private const float LampSpacing = 13,
        NarrowestWindow = 3.3f,
        ClearOfFrame = 3;

    private readonly Theme theme = layout.Theme;
    /// <summary>
    /// Centres of the bays that got a window. PlaceLights looks them up by exact value, so both
    /// methods must divide the walls by the same bay width.
    /// </summary>
    private readonly HashSet<Vector3> windows = [];

    /// <summary>Decorates all chambers.</summary>
    public void Decorate()
    {
        // Windows have to come before lights: a lamp already hanging in a bay would lie within 4
        // of its centre and rule the bay out, and PlaceLights needs to know which bays are taken.
        PlaceWindows();
        PlaceLights();
        foreach (var chamber in layout.Plan.Chambers)
            if (chamber.Role != ChamberRole.Passage)
                Fill(chamber);
    }

    /// <summary>Opens some outer walls, in place of a lamp, and keeps the view free.</summary>
    private void PlaceWindows()
    {
        const int EveryNth = 3;
        if (!theme.HasCeiling)
            return;
        // Candidates are wide lamp bays in outer walls at floor height 0, outside side rooms, with
        // no prop within 4 of their centre.
        var bays = layout
            .Walls.SelectMany(static walls => walls)
            .Where(static run => run.Chamber.Role != ChamberRole.SideRoom)
            .SelectMany(run => run.Bays(theme.BayWidth).Select(bay => (Bay: bay, Run: run)))
            .Where(wall => wall.Bay.HasLamp && wall.Bay.Width > NarrowestWindow)
            .Where(wall => layout.Plan.IsOuterWall(wall.Bay.Centre, wall.Run.Inward) && layout.Plan.FloorAt(wall.Bay.Centre) == 0)
            .Where(wall => !layout.Props.Exists(prop => Vector3.Distance(prop.Position, wall.Bay.Centre) < 4));
        // The array fixes the candidates before the loop adds windows to layout.Props; a lazy
        // query would drop the neighbours of each new window and shift the count. The index counts
        // candidates, not successes: of seven, numbers 0, 3 and 6 are tried, and a refused one
        // isn't replaced by the next.
        foreach (var (i, (bay, run)) in bays.ToArray().Index())
            if (i % EveryNth == 0 && grid.TryAddToWall(new(bay.Centre, run.Heading), Windows.Of(theme)))
            {
                layout.Props.Add(new(Windows.Of(theme), bay.Centre, run.Heading));
                windows.Add(bay.Centre);
                // The circle reaches into the room, so solid props stay out of the view. Flat
                // props don't look at reservations and may still lie there.
                grid.Reserve(bay.Centre + run.Inward * 0.6f, 1.5f);
            }
    }

    private void Fill(Chamber chamber)
    {
        // A prop without a Suits rule fits every role, because null differs from false.
        var props = theme.Props.Where(prop => prop.Suits?.Invoke(chamber.Role) != false).ToLookup(static prop => prop.Placement);
        var area = chamber.Size.X * chamber.Size.Y;
        var isOpen = chamber.Role is ChamberRole.Hall or ChamberRole.Arena;
        // The sight chooses from what suits a hall, not an entrance, and goes first while the
        // floor in view is still free.
        if (chamber.Role == ChamberRole.Entrance && layout.Opening.Sight is { } sight)
            PlaceSight(sight, chamber, [.. theme.Props.Where(prop => prop.Suits?.Invoke(ChamberRole.Hall) != false)]);
        if (chamber.Role == ChamberRole.Entrance)
            PlaceWings(chamber, [.. props[PropPlacement.Centre]], [.. props[PropPlacement.Free]]);
        if (isOpen)
            PlacePattern(chamber, [.. props[PropPlacement.Centre]], [.. props[PropPlacement.Free]]);
        // Corridors need more than 2 in both directions before anything stands along their walls.
        if (chamber.Role != ChamberRole.Corridor || Math.Min(chamber.Width, chamber.Depth) > 2)
            foreach (var run in layout.Walls[chamber])
                PlaceAlongWall(run, [.. props[PropPlacement.Wall]]);
        if (chamber.Role != ChamberRole.Corridor)
        {
            // Numbers follow the floor area, rounded down. A side room of 12 by 10 has 120: two
            // piles of crates, one group and five pieces of litter. Below 60 there are no crates,
            // but one group is still tried.
            PlaceCrates(chamber, (int)(area / 60));
            PlaceGroups(chamber, [.. props[PropPlacement.Free]], Math.Max(1, (int)(area / (isOpen ? 220 : 110))));
        }
        // Litter goes last: it keeps clear of solid props through the grid, whereas TryPlace
        // doesn't check a solid prop against litter that already lies there.
        Scatter(chamber, [.. props[PropPlacement.Floor]], (int)(area / 22), 0.8f);
    }

    // Large chambers get a pattern: a centrepiece, two rows, or a ring.
    private void PlacePattern(Chamber chamber, RoomProp[] centres, RoomProp[] covers)
    {
        var (middle, half) = (chamber.Centre, chamber.Size / 2);
        var isDeep = half.Y >= half.X;
        // The last condition does the placing, so this is true only if the centrepiece really
        // stands. A small chamber, one roll in three or a refusal by the grid leads to the layout
        // without a centre.
        var hasCentre =
            centres.Length > 0
            && Math.Min(chamber.Width, chamber.Depth) >= 7
            && random.Range(0, 3) > 0
            && TryPlace(Choose(centres), middle, isDeep ? random.Range(0, 2) * 180 : 90);
        if (covers.Length == 0)
            return;
        var cover = Choose(covers);
        // An arena gets its ring with or without a centrepiece. The offset of 22.5 degrees puts
        // the eight covers between the main directions, which stay open. With half sizes of 10 and
        // 8 the radius is 4.96.
        if (chamber.Role == ChamberRole.Arena)
            for (var i = 0; i < 8; i++)
                TryPlace(cover, middle + Angles.Direction(i * 45 + 22.5f) * (MathF.Min(half.X, half.Y) * 0.62f), i * 45 + 22.5f);
        else if (!hasCentre)
            for (var i = -1; i <= 1; i++)
            for (var side = -1; side <= 1; side += 2)
                TryPlace(
                    cover,
                    middle
                        + (
                            isDeep
                                ? new Vector3(side * half.X * 0.45f, 0, i * half.Y * 0.55f)
                                : new(i * half.X * 0.55f, 0, side * half.Y * 0.45f)
                        ),
                    isDeep ? side * 90 : 90 - side * 90
                );
        else
            for (var x = -1; x <= 1; x += 2)
            for (var z = -1; z <= 1; z += 2)
                TryPlace(cover, middle + new Vector3(x * half.X * 0.6f, 0, z * half.Y * 0.6f), Angles.Of(new(x, 0, z)));
    }

    /// <summary>Places what the player sees first, on the other side of the view than the way on, with a light on it.</summary>
    private void PlaceSight(OpeningSight sight, Chamber chamber, RoomProp[] props)
    {
        var (start, side) = (layout.Start, layout.Opening.Turn < 0 ? -1 : 1);
        // Tries the farthest distance first, and at each distance the smallest angle from the
        // view. Every try chooses a prop anew, so a smaller one may fit where a large one was
        // refused. The first success ends the search; if none fits, there is neither a sight nor
        // its lamp.
        for (var metres = 7f; metres > 3.5f; metres -= 0.7f)
        for (var degrees = 8; degrees <= 32; degrees += 6)
        {
            var at = start.Position + Angles.Direction(start.Heading + side * degrees) * metres;
            if (!chamber.Contains(at, 1) || !TryPlaceSight(sight, props, at, start.Heading))
                continue;
            if (theme.HasCeiling)
                layout.Props.Add(new(theme.HangingLamp, at with { Y = chamber.Height }, 0));
            return;
        }
    }

    private bool TryPlaceSight(OpeningSight sight, RoomProp[] props, Vector3 at, float heading)
    {
        const float Gap = 0.15f,
            SeatDistance = 1.7f;
        var covers = props.Where(static prop => prop.Placement == PropPlacement.Free).ToArray();
        // Barricade and Store use the free-standing props directly; the other sights fall back on
        // them when the theme has nothing suitable.
        var chosen = sight switch
        {
            OpeningSight.Camp => [.. covers.Where(static prop => prop.Lights.Count > 0)],
            OpeningSight.Bodies => [.. props.Where(static prop => prop.Placement == PropPlacement.Floor && prop.Size.Y > 0.25f)],
            OpeningSight.Centrepiece => [.. props.Where(static prop => prop.Placement == PropPlacement.Centre)],
            _ => covers,
        };
        if (chosen.Length == 0)
            chosen = covers;
        if (chosen.Length == 0)
            return false;
        var prop = Choose(chosen);
        // Adding 180 turns the prop towards the player; a centrepiece is turned 35 degrees
        // further, so it is seen at an angle. Only this first prop decides the result: the
        // companions below may be refused without undoing the sight.
        if (!TryPlace(prop, at, heading + (sight == OpeningSight.Centrepiece ? 215 : 180)))
            return false;
        // One step sideways from middle to middle. A prop 1.2 wide gives 1.35, which leaves the
        // gap of 0.15 between neighbours.
        var aside = Angles.Direction(heading + 90) * (prop.Size.X + Gap);
        for (var i = -1; i <= 1; i += 2)
            switch (sight)
            {
                case OpeningSight.Camp:
                    // The seats stand a little beyond the light, left and right of it, and face
                    // it, so the side towards the player stays open.
                    TryPlace(Choose(covers), at + Angles.Direction(heading + i * 70) * SeatDistance, heading + i * 70 + 180);
                    break;
                case OpeningSight.Bodies or OpeningSight.Barricade:
                    TryPlace(prop, at + aside * i, heading + 180 + i * 8);
                    break;
                case OpeningSight.Store:
                    TryPlace(Choose(covers), at + aside * i, heading + 180);
                    // The back row is shifted by half a step: its two props stand behind the
                    // joints of the three in front, one full step apart.
                    TryPlace(prop, at + Angles.Direction(heading) * (prop.Size.Z + Gap) + aside * (i * 0.5f), heading + 180);
                    break;
            }
        return true;
    }

    /// <summary>An entrance hall has a large prop in each wing when it is wide, and pairs of small ones along the way when it is long.</summary>
    private void PlaceWings(Chamber chamber, RoomProp[] centres, RoomProp[] covers)
    {
        const float Longish = 1.4f;
        var (middle, half) = (chamber.Centre, chamber.Size / 2);
        var isAcross = half.X > half.Y;
        // Only clearly elongated halls go on. Half sizes of 7 and 4 pass, since 7 is at least 5.6;
        // 5 and 4 don't.
        if (MathF.Max(half.X, half.Y) < Longish * MathF.Min(half.X, half.Y) || covers.Length == 0)
            return;
        var (along, aside) = isAcross ? (Vector3.UnitX * half.X, Vector3.UnitZ * half.Y) : (Vector3.UnitZ * half.Y, Vector3.UnitX * half.X);
        var (large, small) = (centres.Length > 0 ? Choose(centres) : Choose(covers), Choose(covers));
        // Each end is decided separately: the pair of small props is tried only where the large
        // one is refused.
        for (var end = -1; end <= 1; end += 2)
            if (!TryPlace(large, middle + along * (end * 0.62f), isAcross ? 0 : 90))
                for (var side = -1; side <= 1; side += 2)
                    TryPlace(small, middle + along * (end * 0.45f) + aside * (side * 0.62f), isAcross ? 90 - side * 90 : side * 90);
    }

    private void PlaceAlongWall(WallRun run, RoomProp[] props)
    {
        // Here along is where the next prop begins. It advances even when a placement is refused,
        // so a blocked spot becomes a gap and the loop always reaches the end of the wall.
        for (var along = random.Range(0.5f, 2.5f); props.Length > 0 && along < run.Length; )
        {
            var prop = Choose(props);
            // A row of equal props, cut short 0.5 before the wall ends. With along at 1, a prop
            // 1.2 wide and 0.6 deep has its middle 1.6 along the wall and 0.55 away from it, so
            // its back is 0.25 from the wall.
            for (
                var i = random.Range(1, prop.MaxInRow + 1);
                i > 0 && along + prop.Size.X + 0.5f < run.Length;
                i--, along += prop.Size.X + 0.04f
            )
                TryPlace(prop, run.From + run.Along * (along + prop.Size.X / 2) + run.Inward * (prop.Size.Z / 2 + 0.25f), run.Heading);
            along += random.Range(0.8f, 4.5f);
        }
    }

    // Crates stand together near a wall, one or two or three.
    private void PlaceCrates(Chamber chamber, int piles)
    {
        // Shorter walls would leave too little between the margins of 0.8 at both ends; a wall of
        // exactly 2 still offers 0.8 to 1.2.
        var walls = layout.Walls[chamber].Where(static run => run.Length >= 2).ToArray();
        for (var pile = 0; pile < piles && walls.Length > 0; pile++)
        {
            var run = walls[random.Range(0, walls.Length)];
            var first = run.From + run.Along * random.Range(0.8f, run.Length - 0.8f) + run.Inward * random.Range(0.8f, 2.2f);
            for (var i = random.Range(1, 4); i > 0; i--)
            {
                var spot = new Spot(
                    first + run.Along * ((i - 1) * 1.06f) + run.Inward * random.Range(-0.15f, 0.15f),
                    run.Heading + random.Range(-12, 12)
                );
                // The grid may shift a crate to avoid a narrow gap, so the place it returns is
                // recorded, not the spot asked for.
                if (grid.TryPlace(spot, new(Crates.Size)) is { } place)
                    layout.Crates.Add(place);
            }
        }
    }

    /// <summary>What people left together: a barricade across the way, a store in a corner, or seats round a fire.</summary>
    private void PlaceGroups(Chamber chamber, RoomProp[] props, int groups)
    {
        const float FromWall = 2.4f,
            Gap = 0.12f,
            CampRadius = 2;
        var half = chamber.Size / 2 - new Vector2(FromWall);
        // Five tries per group bound the loop, so a crowded chamber just ends up with fewer
        // groups.
        for (var tries = props.Length == 0 ? 0 : groups * 5; tries > 0 && groups > 0; tries--)
        {
            var (at, heading) = (
                chamber.Centre + new Vector3(random.Range(-half.X, half.X), 0, random.Range(-half.Y, half.Y)),
                random.Range(0, 4) * 90f
            );
            var (prop, placed) = (Choose(props), 0);
            switch (random.Range(0, 3))
            {
                case 0:
                    for (var i = -1; i <= 1; i++)
                        if (TryPlace(prop, at + Angles.Direction(heading + 90) * (i * (prop.Size.X + Gap)), heading))
                            placed++;
                    break;
                case 1:
                    for (var i = 0; i < 3; i++)
                        if (TryPlace(Choose(props), at + Angles.Direction(heading + i * 120) * CampRadius, heading + i * 120 + 180))
                            placed++;
                    break;
                default:
                    // Two rows of two, turned as a block. For a prop of 1 by 1 the middles lie
                    // 0.56 from the block's centre on both axes. The first row repeats one prop,
                    // the second is mixed.
                    for (var i = 0; i < 4; i++)
                        if (
                            TryPlace(
                                i < 2 ? prop : Choose(props),
                                at
                                    + Vector3.Transform(
                                        new((i % 2 - 0.5f) * (prop.Size.X + Gap), 0, (i / 2 - 0.5f) * (prop.Size.Z + Gap)),
                                        Angles.Rotation(heading)
                                    ),
                                heading
                            )
                        )
                            placed++;
                    break;
            }
            // A prop that ended up alone stays, but doesn't count as a group.
            if (placed > 1)
                groups--;
        }
    }

    private void Scatter(Chamber chamber, RoomProp[] props, int count, float fromWall)
    {
        var half = chamber.Size / 2 - new Vector2(fromWall);
        for (var tries = props.Length == 0 ? 0 : count * 6; tries > 0 && count > 0; tries--)
        {
            var (prop, at) = (Choose(props), chamber.Centre + new Vector3(random.Range(-half.X, half.X), 0, random.Range(-half.Y, half.Y)));
            // Aligned props, and about half of the others, get quarter turns; the rest lie at any
            // angle.
            if (TryPlace(prop, at, prop.IsAligned || random.Range(0, 2) == 0 ? random.Range(0, 4) * 90 : random.Range(0, 360)))
                count--;
        }
    }

    /// <summary>
    /// Checks a spot and records the prop there. Solid props go through the grid, which occupies
    /// the floor and may move them; others stay exactly where asked and leave the grid unchanged.
    /// False means that nothing was added.
    /// </summary>
    private bool TryPlace(RoomProp prop, Vector3 at, float heading)
    {
        if (
            layout.Plan.At(at) is not { } chamber
            || chamber.DistanceToCorner(at) < 0
            || prop.Placement == PropPlacement.Floor && !IsFloorFree(prop, at, heading)
            || (prop.IsSolid ? grid.TryPlace(new(at, heading), prop.Size, prop.Colliders) : new Spot(at, heading)) is not { } place
        )
            return false;
        layout.Props.Add(new(prop, place.Position, place.Heading));
        return true;
    }

    // Flat props overlap neither each other nor solid ones, and no step cuts them.
    private bool IsFloorFree(RoomProp prop, Vector3 at, float heading)
    {
        // The middle and both ends must be walkable, which also keeps the clearance from solid
        // props. Overlap is judged by circles over the longer sides: pieces 1 and 0.6 long need
        // 0.8 between their middles.
        var (end, side) = (Angles.Direction(heading) * (prop.Size.Z / 2), Angles.Direction(heading + 90) * (prop.Size.X / 2));
        return grid.IsWalkable(at)
            && grid.IsWalkable(at + end)
            && grid.IsWalkable(at - end)
            && grid.IsLevel(at - end, at + end)
            && grid.IsLevel(at - side, at + side)
            && !layout.Props.Exists(other =>
                other.Prop.Placement == PropPlacement.Floor
                && Vector3.Distance(other.Position, at)
                    < (Math.Max(prop.Size.X, prop.Size.Z) + Math.Max(other.Prop.Size.X, other.Prop.Size.Z)) / 2
            );
    }

    private void PlaceLights()
    {
        foreach (var doorway in layout.Plan.Doorways.Where(static doorway => doorway.LeadsToExit))
        {
            layout.Props.Add(new(theme.GuideLamp, doorway.Position, doorway.Heading));
            // There is only one way out of an entrance.
            if (doorway.Chamber.Role != ChamberRole.Entrance || layout.Opening.Sight == null)
                layout.Props.Add(new(theme.GuideMarks, doorway.Position + doorway.Inward * 1.9f, doorway.Heading + 180));
        }
        // Without a ceiling there is no lamp over what is seen first.
        var isEntranceDim = layout.Opening.IsDim && theme.HasCeiling;
        // The order of conditions matters. RollLamp uses up a random number on dark floors, so it
        // is asked only for bays that are still possible. TryAddToWall comes last because it
        // registers the lamp's colliders; a later refusal would leave them behind without a lamp.
        foreach (var run in layout.Walls.SelectMany(static walls => walls))
        foreach (var bay in run.Bays(theme.BayWidth).Where(static bay => bay.HasLamp))
            if (
                !windows.Contains(bay.Centre)
                && !(isEntranceDim && run.Chamber.Role == ChamberRole.Entrance)
                && RollLamp()
                && new Spot(bay.Centre + run.Inward * 0.1f, run.Heading) is var spot
                && !IsBesideEntrance(run, bay)
                && grid.TryAddToWall(spot, theme.WallLamp)
            )
                layout.Props.Add(new(theme.WallLamp, spot.Position, spot.Heading));
        foreach (var chamber in layout.Plan.Chambers)
            if (chamber.Role is ChamberRole.Hall or ChamberRole.Arena)
            {
                // Divides the ceiling into equal fields with a lamp in the middle of each, at
                // least one per direction. A hall of 30 by 14 gets two by one, 7.5 to either side
                // of its centre.
                var (across, along) = (Math.Max(1, (int)(chamber.Size.X / LampSpacing)), Math.Max(1, (int)(chamber.Size.Y / LampSpacing)));
                for (var i = 0; i < across * along; i++)
                {
                    var at =
                        chamber.Centre
                        + new Vector3(
                            chamber.Size.X * ((i % across + 0.5f) / across - 0.5f),
                            chamber.Height,
                            chamber.Size.Y * ((i / across + 0.5f) / along - 0.5f)
                        );
                    if (chamber.Contains(at, 1) && RollLamp())
                        layout.Props.Add(new(theme.HangingLamp, at, 0));
                }
            }
    }

    /// <summary>Whether a bay is beside the portal that the player has come through. Its frame stands out from the wall, and would glare.</summary>
    private bool IsBesideEntrance(WallRun run, WallBay bay)
    {
        var apart = bay.Centre - layout.Entrance.Position;
        // The first test finds walls in nearly the same plane as the portal, the second bays near
        // it along that wall. A portal 4 wide excludes bay centres less than 5 from its middle.
        return MathF.Abs(Vector3.Dot(apart, run.Inward)) < theme.Portal.Size.Z
            && MathF.Abs(Vector3.Dot(apart, run.Along)) < theme.Portal.Size.X / 2 + ClearOfFrame;
    }

    // On the dark floors every other lamp is left.
    private bool RollLamp() => !layout.IsDark || random.Range(0, 2) == 0;

    /// <summary>
    /// Picks a prop by weight: the draw is reduced by each weight in turn until nothing is left.
    /// With weights 2 and 3, a draw of 3 leaves 1 after the first prop and so picks the second. The
    /// array must not be empty, which callers make sure of.
    /// </summary>
    private RoomProp Choose(RoomProp[] props)
    {
        var at = random.Range(0, props.Sum(static prop => prop.Weight));
        foreach (var prop in props)
            if ((at -= prop.Weight) <= 0)
                return prop;
        return props[^1];
    }
}
