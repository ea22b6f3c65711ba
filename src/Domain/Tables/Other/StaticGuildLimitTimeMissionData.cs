/*
 * Builds the lookup of guild missions from a text table when the class is initialised. Sheet turns
 * each line into a row, and each row becomes a record keyed by its mission number. The king cell
 * is parsed as an enum name, so a name without a member in the enum below makes the build throw.
 */
namespace GreyBastion.Domain;

/// <summary>The guild's one-hour zombie king missions.</summary>
public static class StaticGuildLimitTimeMissionData
{
    /// <summary>
    /// In seconds. It goes to each mission alike, so the table has no column for it.
    /// </summary>
    private const int OneHour = 3600;

    /// <summary>
    /// Cells are found by column name, but the first column must stay the key. In rewards,
    /// 7006×1000 becomes ID 7006 with Value 1000.
    /// </summary>
    private const string Missions = """
        mission  king              level  points  assets  rewards
        0        ZombieKing900001  1      25      5000    7006×1000,7007×2000,7003×5,7011×500,8506×1
        1        ZombieKing900002  3      50      10000   7006×2000,7007×4000,7003×10,7011×750,8507×1
        2        ZombieKing900003  5      100     20000   7006×3000,7007×6000,7003×20,7011×1000,8507×2
        3        ZombieKing900004  7      150     30000   7006×4000,7007×8000,7003×30,7011×1250,8508×1
        4        ZombieKing900005  10     200     40000   7006×5000,7007×10000,7003×50,7011×1500,8508×2
        """;

    /// <summary>The missions by number.</summary>
    public static IReadOnlyDictionary<int, GuildLimitTimeMissionClass> limitTimeMission { get; } =
        Sheet
            .Read(Missions)
            .ToOrdered(
                row => row.Key,
                row => new GuildLimitTimeMissionClass(
                    row.Key,
                    row.Named<GuilLimitTimeMissionEnum>("king"),
                    OneHour,
                    row["level"],
                    row["points"],
                    row["assets"],
                    row.Rewards("rewards")
                )
            );
}

/// <summary>A mission for a limited time: its king, its length, what the guild needs for it, and what it gives.</summary>
public sealed record GuildLimitTimeMissionClass(
    int missionID,
    GuilLimitTimeMissionEnum missionType,
    int limitTimeBySec,
    int require_GuildLv,
    int require_GuildPoint,
    int require_GuildAssets,
    IReadOnlyList<RewardsItemClass> rewards
);

/// <summary>The zombie kings.</summary>
public enum GuilLimitTimeMissionEnum
{
    /// <summary>
    /// An empty king cell would read as this member, because Named returns the default value, 0.
    /// </summary>
    ZombieKing900001 = 0,
    ZombieKing900002 = 1,
    ZombieKing900003 = 2,
    ZombieKing900004 = 3,
    ZombieKing900005 = 4,
}
