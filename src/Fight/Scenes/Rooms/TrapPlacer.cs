using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Places traps on the main path, each with room to walk around it, and explosive barrels near enemies.</summary>
internal sealed class TrapPlacer(RoomLayout layout, PlacementGrid grid, IRandom random)
{
    private const int FirstBlades = 3,
        FirstSaws = 4,
        FirstStones = 6,
        MaxTraps = 3,
        TrapsOfChallenge = 4,
        MaxBarrels = 3;
    private const float FromOthers = 2.4f,
        BetweenTraps = 5,
        Clearance = 1.3f,
        SawReach = Hazards.SawTravel + 0.6f;

    private static readonly Vector3 barrelSize = new(1.2f, 1.4f, 1.2f);

    /// <summary>Places all traps and barrels of a room.</summary>
    public void Place(RoomRequest request)
    {
        PlaceTraps(request);
        PlaceBarrels(layout.Enemies.Count > 1 ? random.Range(1, MaxBarrels) : 0);
    }

    private void PlaceTraps(RoomRequest request)
    {
        var halls = layout
            .Plan.Chambers.Where(static chamber => chamber.Role is ChamberRole.Hall or ChamberRole.Corridor)
            .Select(chamber => layout.Plan.Doorways.Where(doorway => doorway.Chamber == chamber && doorway.IsOnMainPath).ToArray())
            .Where(static doorways => doorways.Length == 2)
            .ToArray();
        var kinds = KindsOn(request.Floor);
        var wanted =
            request.IsTrapped ? TrapsOfChallenge
            : request.Floor > 1 ? random.Range(1, MaxTraps)
            : 0;
        for (var tries = 0; tries < 80 && wanted > 0 && halls.Length > 0; tries++)
        {
            var doorways = halls[random.Range(0, halls.Length)];
            var direction = doorways[1].Position - doorways[0].Position;
            var across = Vector3.Normalize(new(direction.Z, 0, -direction.X));
            var at = doorways[0].Position + direction * random.Range(0.25f, 0.75f) + across * random.Range(-1.5f, 1.5f);
            var (spots, halfWidth) = kinds[random.Range(0, kinds.Count)];
            var reach = across * halfWidth;
            if (!IsFree(at) || !grid.IsWalkable(at + reach) || !grid.IsWalkable(at - reach) || !grid.IsLevel(at - reach, at + reach))
                continue;
            for (var t = -1f; t <= 1; t += 0.5f)
                grid.Reserve(at + reach * t, Clearance);
            spots.Add(new(at, Angles.Of(across)));
            wanted--;
        }
    }

    /// <summary>The kinds of trap that a floor has: where each is listed, and how much room it needs to each side.</summary>
    private List<(List<Spot> Spots, float HalfWidth)> KindsOn(int floor)
    {
        var (kinds, hasVents) = (new List<(List<Spot>, float)>(), layout.Theme.Vents != VentKind.None);
        if (hasVents)
            kinds.Add((layout.Vents, Clearance));
        if (!hasVents || floor >= FirstSaws)
            kinds.Add((layout.Saws, SawReach));
        if (layout.Theme.HasCeiling && floor >= FirstBlades)
            kinds.Add((layout.Blades, HangingHazards.BladeReach + 0.6f));
        if (layout.Theme.HasCeiling && floor >= FirstStones)
            kinds.Add((layout.Stones, Clearance + 0.3f));
        return kinds;
    }

    private void PlaceBarrels(int wanted)
    {
        for (var tries = 0; tries < 30 && wanted > 0; tries++)
        {
            var at =
                layout.Enemies[random.Range(0, layout.Enemies.Count)].Position
                + Angles.Direction(random.Range(0, 360)) * random.Range(1.6f, 2.6f);
            if (layout.Plan.At(at) == null || grid.TryPlace(new(at, 0), barrelSize) is not { } place)
                continue;
            // Its collider is square, and must stay within the cells that were occupied for it.
            layout.Barrels.Add(place with { Heading = random.Range(0, 4) * 90 });
            wanted--;
        }
    }

    private bool IsFree(Vector3 at) =>
        grid.IsWalkable(at)
        && !layout.Enemies.Concat(layout.Chests).Concat(layout.Targets).Any(other => Vector3.Distance(other.Position, at) < FromOthers)
        && !layout
            .Vents.Concat(layout.Saws)
            .Concat(layout.Blades)
            .Concat(layout.Stones)
            .Any(other => Vector3.Distance(other.Position, at) < BetweenTraps);
}
