namespace GreyBastion.Domain;

/// <summary>What the members of a guild do together.</summary>
public static class StaticGuildTeamMissionData
{
    private const string Missions = """
        mission  does                target  rewards
        0        KillEnemy           50      7001×100,7011×20
        1        KillBoss            10      7001×100,7011×20
        2        CollectGuildAssets  3000    7001×100,7011×20
        3        Donate              70      7001×100,7011×20
        4        SignIn              10      7001×100,7011×20,7003×5
        """;

    /// <summary>The missions by number.</summary>
    public static IReadOnlyDictionary<int, GuildTeamMissionClass> teamMissionData { get; } =
        Sheet
            .Read(Missions)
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
