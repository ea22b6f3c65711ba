/*
 * Plans the gated areas of a room: at most one in a main hall and at most one vault, a side room
 * with a chest. PlaceAreas runs after chests and enemies are placed, as a vault takes over a chest
 * and ambushes keep their distance from existing spawn points. PlanHall goes first, so that
 * PlanVault can avoid gates that the hall already uses. Both draw from the shared random source
 * and find levers with PlaceLever.
 */
using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <content>Gates: one hall that has to be fought through, and one side room with a switch or a trapped chest.</content>
internal sealed partial class RoomPopulator
{
    private const int AmbushEnemies = 2;
    private const float LeverFromWall = 0.9f;

    private static readonly Vector3 leverSize = new(0.7f, 1.2f, 0.6f);

    private static readonly (Vector3 Middle, Vector3 Size) leverSolid = (default, SwitchController.Size);

    /// <summary>
    /// Drawn with equal chance per entry, so null, a vault that has only a lever and no trap type,
    /// comes up two times in five.
    /// </summary>
    private static readonly TrapType?[] vaultKinds =
    [
        null,
        null,
        TrapType.TriggerSwitchTrap,
        TrapType.OpenTreasureTrap,
        TrapType.BrokenSwitch,
    ];

    private void PlaceAreas()
    {
        if (!recipe.HasAreas)
            return;
        var halls = plan.Chambers.Where(static chamber => chamber is { IsOnMainPath: true, Role: ChamberRole.Hall }).ToArray();
        if (PlanHall(halls) is { } hall)
            layout.Areas.Add(hall);
        // The hall stays even if no vault can be planned.
        if (PlanVault(vaultKinds[random.Range(0, vaultKinds.Length)]) is not { Chest: { } chest } vault)
            return;
        layout.Areas.Add(vault);
        // The vault's plan now owns this chest. Left in the list, it would be made a second time
        // as an ordinary one.
        layout.Chests.Remove(chest);
    }

    /// <summary>
    /// Needs two or more halls, since the ambush is drawn from the second on; the first is used
    /// only for KillEnemyByDefault. One draw in four gives no area. If no place for the lever is
    /// found, case 2 ends up like case 1.
    /// </summary>
    private AreaPlan? PlanHall(Chamber[] halls)
    {
        var hall = halls[random.Range(1, halls.Length)];
        return random.Range(0, 4) switch
        {
            0 => new(TrapType.KillEnemyByDefault, halls[0]),
            1 => Ambush(null),
            2 => Ambush(PlaceLever(plan.Doorways.First(doorway => doorway.Chamber == hall && doorway.LeadsToExit), 3, 7)),
            _ => null,
        };

        AreaPlan Ambush(Spot? lever) =>
            new(TrapType.PassThroughAreaTrap, hall) { Enemies = PickSpawnPoints(hall, AmbushEnemies, layout.Enemies), Lever = lever };
    }

    /// <summary>
    /// Tries the chests in order and returns the first vault that works out, or null.
    /// </summary>
    private AreaPlan? PlanVault(TrapType? kind)
    {
        foreach (var chest in layout.Chests)
        {
            // The chest must lie in a side room entered from a hall, and that hall must not hold
            // an area with conflicting gates.
            if (
                plan.At(chest.Position) is not { Role: ChamberRole.SideRoom } room
                || plan.WayInto(room) is not { Chamber.Role: ChamberRole.Hall } way
                || layout.Areas.Exists(area => area.Chamber == way.Chamber && WouldShareGates(area.Kind, kind))
            )
                continue;
            var vault = new AreaPlan(kind, way.Chamber) { SideRoom = room, Chest = chest };
            if (kind is TrapType.OpenTreasureTrap or TrapType.TriggerSwitchTrap)
                vault = vault with { Enemies = PickSpawnPoints(room, AmbushEnemies, [chest]) };
            // This kind shuts the side room itself, not the hall before it, and needs no lever.
            if (kind == TrapType.OpenTreasureTrap)
                return vault with { Chamber = room };
            // Without a trap the lever is 7 to 16 away from the doorway, otherwise 3 to 7. If none
            // fits, the next chest is tried.
            if ((kind == null ? PlaceLever(way, 7, 16) : PlaceLever(way, 3, 7)) is { } lever)
                return vault with { Lever = lever };
        }
        return null;
    }

    /// <summary>
    /// TriggerSwitchTrap clashes with any area in the same hall, OpenTreasureTrap with none, and
    /// the other kinds only with PassThroughAreaTrap.
    /// </summary>
    private static bool WouldShareGates(TrapType? hall, TrapType? vault) =>
        vault == TrapType.TriggerSwitchTrap || hall == TrapType.PassThroughAreaTrap && vault != TrapType.OpenTreasureTrap;

    /// <summary>Finds a place by a wall at some distance from a doorway.</summary>
    private Spot? PlaceLever(Doorway doorway, float nearest, float farthest)
    {
        // The spot keeps 0.9 from both ends of the wall, so a run must be longer than 1.8.
        var walls = layout.Walls[doorway.Chamber].Where(static run => run.Length >= 2).ToArray();
        for (var tries = 0; tries < 120; tries++)
        {
            var run = walls[random.Range(0, walls.Length)];
            var spot = new Spot(run.From + run.Along * random.Range(0.9f, run.Length - 0.9f) + run.Inward * LeverFromWall, run.Heading);
            var distance = Vector3.Distance(spot.Position, doorway.Position);
            if (distance >= nearest && distance <= farthest && grid.TryPlaceReachable(spot, leverSize, leverSolid) is { } place)
                return place;
        }
        return null;
    }
}
