namespace GreyBastion.Domain;

/// <summary>Runs a simulation in a world of its own, so that the player's profile and a running mission's drops stay as they are.</summary>
public static class Sandbox
{
    private const int Floors = 15,
        Sessions = 5;

    /// <summary>The missions of the normal tower, in order.</summary>
    public static IEnumerable<MapMission> Missions =>
        from floor in Enumerable.Range(1, Floors)
        from session in Enumerable.Range(1, Sessions)
        select StaticMapMissionData.mapMission[MissionIds.MakeMissionId(1, floor, session)];

    /// <summary>Runs with a new profile, which knows the missions that the player has cleared.</summary>
    public static T Run<T>(Func<UserProfile, T> simulation)
    {
        var cleared = SaveDataManager.HasProfile ? new Dictionary<int, int>(SaveDataManager.GetProfile().userMissionData) : [];
        return Task
            .Factory.StartNew(Simulate, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default)
            .GetAwaiter()
            .GetResult();

        T Simulate()
        {
            using var world = new World();
            var profile = new UserProfile { userLv = 1, userMissionData = cleared };
            profile.userWarriorMap[1] = new UserWarrior { warriorCharacterType = CharacterType.Hunter, warriorLv = 1 };
            SaveDataManager.SetProfile(profile);
            return simulation(profile);
        }
    }

    /// <summary>What some kills drop in one run of a mission.</summary>
    public static List<GameItem> Drops(MapMission mission, RoleType role, int kills)
    {
        MissionItemGenerator.InitCountMap();
        StaticMissionLoot.PrepareMissionLoot(mission.missionId);
        var drops = new List<GameItem>();
        for (var kill = 0; kill < kills; kill++)
            if (
                MissionItemGenerator.DetermineHasDropItem(role, mission)
                && MissionItemGenerator.GenerateGear(role, mission.missionId) is { } item
            )
                drops.Add(item);
        return drops;
    }

    internal static string Row(params object[] values) => string.Join(',', values);
}
