namespace GreyBastion.Domain;

/// <summary>What the members of a guild do together.</summary>
public static class StaticGuildTeamMissionData
{
    /// <summary>The missions by number.</summary>
    public static IReadOnlyDictionary<int, GuildTeamMissionClass> teamMissionData { get; } =
        Sheet
            .Load("GuildTeamMissions")
            .ToOrdered(
                row => row.Key,
                row => new GuildTeamMissionClass(row.Key, row.Named<GuildTeamMissionEnum>("does"), row["target"], row.Rewards("rewards"))
            );
}

/// <summary>A team mission: what to do, how often, and what it gives.</summary>
public sealed record GuildTeamMissionClass(
    int missionID,
    GuildTeamMissionEnum missionType,
    int TargetValue,
    IReadOnlyList<RewardsItemClass> rewards
);

/// <summary>Kinds of team mission.</summary>
public enum GuildTeamMissionEnum
{
    KillEnemy = 0,
    KillBoss = 1,
    CollectGuildAssets = 2,
    Donate = 3,
    SignIn = 4,
}
