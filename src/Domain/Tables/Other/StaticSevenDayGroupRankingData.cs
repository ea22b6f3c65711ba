/*
 * Parses a text table into reward lists keyed by rank, using Sheet for the rows and Rewards for
 * the items.
 */
namespace GreyBastion.Domain;

/// <summary>What a group ranking over seven days pays.</summary>
public static class StaticSevenDayGroupRankingData
{
    /// <summary>
    /// Rank 5 gives 8500 and 8506, two of each. A rank past 6 has no key.
    /// </summary>
    private const string Ranks = """
        rank  rewards
        1     7530×1,8502×2,8508×2,8514×1
        2     7527×1,8502×2,8508×1,8513×1
        3     8502×2,8508×2,8512×1
        4     8501×2,8507×2
        5     8500×2,8506×2
        6     8500×1
        """;

    /// <summary>The rewards by rank.</summary>
    public static IReadOnlyDictionary<int, IReadOnlyList<RewardsItemClass>> sevenDayReward { get; } =
        Sheet.Read(Ranks).ToOrdered(row => row.Key, IReadOnlyList<RewardsItemClass> (row) => row.Rewards("rewards"));
}
