namespace GreyBastion.Domain;

/// <summary>Where the teleporter leads, and what that costs.</summary>
public static class Teleports
{
    private const int FirstDarkFloor = 100;

    private static IEnumerable<MapMission> FloorEntrances =>
        StaticMapMissionData.mapMission.Values.Where(static mission => mission is { floorId: < FirstDarkFloor, sessionId: 1 });

    /// <summary>Records every floor that the player has reached as open to the teleporter, once the story lets him in.</summary>
    public static void UnlockTeleport(UserProfile profile)
    {
        var latest = TowerProgress.LatestFloor(profile, isHard: false);
        foreach (var mission in FloorEntrances.Where(mission => mission.floorId <= latest && StoryLock.On(profile, mission) == null))
            profile.userOpenedFloor[mission.roomId] = 1;
    }

    /// <summary>The first missions of the open floors; the first floor is always open.</summary>
    public static IReadOnlyList<MapMission> Targets(UserProfile profile) =>
        [
            .. FloorEntrances
                .Where(mission => mission.floorId == 1 || profile.userOpenedFloor.ContainsKey(mission.roomId))
                .DistinctBy(static mission => mission.floorId),
        ];

    /// <summary>The price of a teleport to a mission.</summary>
    public static Cost CostOf(MapMission mission) => Cost.Coins(FormulaManager.getTeleportCoinCost(mission.floorId));
}
