namespace GreyBastion.Domain;

/// <summary>What members do for their guild each day.</summary>
public static class StaticGuildDailyMissionData
{
    /// <summary>The missions by number.</summary>
    public static IReadOnlyDictionary<int, GuildDailyMissionClass> dailyMissionData { get; } =
        Sheet
            .Load("GuildDailyMissions")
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
