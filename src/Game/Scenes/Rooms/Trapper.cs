using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Puts traps in the way, each with room to walk around it, and barrels that explode where enemies wait.</summary>
internal sealed class Trapper(RoomDraft draft, Site site, IChance chance)
{
    private const int FirstSaws = 4, MostTraps = 3, TrapsOfChallenge = 4, MostBarrels = 3;
    private const float FromOthers = 2.4f, BetweenTraps = 5, Room = 1.3f, SawReach = Hazards.SawRun + 0.6f;

    private static readonly Vector3 barrelSize = new(1.2f, 1.4f, 1.2f);

    /// <summary>All that a room gets.</summary>
    public void Place(RoomOrder order)
    {
        PlaceTraps(order);
        PlaceBarrels(draft.Enemies.Count > 1 ? chance.Range(1, MostBarrels) : 0);
    }

    private void PlaceTraps(RoomOrder order)
    {
        var halls = draft.Plan.Chambers.Where(static chamber => chamber.Role is ChamberRole.Hall or ChamberRole.Corridor)
            .Select(chamber => draft.Plan.Doorways.Where(doorway => doorway.Chamber == chamber && doorway.IsOnWay).ToArray()).Where(static doorways => doorways.Length == 2).ToArray();
        var wanted = order.IsTrapped ? TrapsOfChallenge : order.Floor > 1 ? chance.Range(0, MostTraps) : 0;
        for (var tries = 0; tries < 80 && wanted > 0 && halls.Length > 0; tries++)
        {
            var doorways = halls[chance.Range(0, halls.Length)];
            var way = doorways[1].At - doorways[0].At;
            var across = Vector3.Normalize(new(way.Z, 0, -way.X));
            var at = doorways[0].At + way * chance.Range(0.25f, 0.75f) + across * chance.Range(-1.5f, 1.5f);
            var isSaw = draft.Theme.Vents == Breath.None || order.Floor >= FirstSaws && chance.Range(0, 3) == 0;
            var reach = across * (isSaw ? SawReach : Room);
            if (!IsFree(at) || !site.IsOpen(at + reach) || !site.IsOpen(at - reach))
                continue;
            for (var t = -1f; t <= 1; t += 0.5f)
                site.Keep(at + reach * t, Room);
            (isSaw ? draft.Saws : draft.Gratings).Add(new(at, Angles.Of(across)));
            wanted--;
        }
    }

    private void PlaceBarrels(int wanted)
    {
        for (var tries = 0; tries < 30 && wanted > 0; tries++)
        {
            var at = draft.Enemies[chance.Range(0, draft.Enemies.Count)].At + Angles.Direction(chance.Range(0, 360)) * chance.Range(1.6f, 2.6f);
            if (draft.Plan.At(at) == null || !site.Take(at, 0, barrelSize))
                continue;
            // What one runs into is square, and must stay on the floor that was taken for it.
            draft.Barrels.Add(new(at, chance.Range(0, 4) * 90));
            wanted--;
        }
    }

    private bool IsFree(Vector3 at) =>
        site.IsOpen(at) && !draft.Enemies.Concat(draft.Chests).Concat(draft.Targets).Any(other => Vector3.Distance(other.At, at) < FromOthers)
        && !draft.Gratings.Concat(draft.Saws).Any(other => Vector3.Distance(other.At, at) < BetweenTraps);
}
