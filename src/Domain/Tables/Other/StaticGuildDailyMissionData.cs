namespace GreyBastion.Domain;

/// <summary>What members do for their guild each day.</summary>
public static class StaticGuildDailyMissionData
{
    private const string Missions = """
        mission  does                       target  rewards
        0        SignIn                     1       7001×100,7006×1,7011×5
        1        Donate                     5       7001×200,7006×5,7011×25
        2        JoinGuildLimitTimeMission  1       7001×100,7006×10,7011×50
        3        PlayPvp                    1       7001×100,7006×5,7011×25
        """;

    /// <summary>The missions by number.</summary>
    public static IReadOnlyDictionary<int, GuildDailyMissionClass> dailyMissionData { get; } =
        Sheet
            .Read(Missions)
            .ToOrdered(
                row => row.Key,
                row => new GuildDailyMissionClass(row.Key, row.Named<GuildDailyMissionEnum>("does"), row["target"], row.Rewards("rewards"))
            );
}

/// <summary>A daily mission: what to do, how often, and what it gives.</summary>
public sealed record GuildDailyMissionClass(
    int missionID,
    GuildDailyMissionEnum missionType,
    int TargetValue,
    IReadOnlyList<RewardsItemClass> rewards
);

/// <summary>Kinds of daily mission.</summary>
public enum GuildDailyMissionEnum
{
    SignIn = 0,
    Donate = 1,
    JoinGuildLimitTimeMission = 2,
    PlayPvp = 3,
}
