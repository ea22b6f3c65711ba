/*
 * Parses a text table into reward lists keyed by rank, each list keeping the order of its cell.
 */
namespace GreyBastion.Domain;

/// <summary>What a group ranking over three days pays.</summary>
public static class StaticThreeDayGroupRankingData
{
    /// <summary>
    /// Entries are split at commas, then at ×; one without × would be left out silently.
    /// </summary>
    private const string Ranks = """
        rank  rewards
        1     7531×1,9911×40,9921×40
        2     7540×1,9911×30,9921×30
        3     9911×20,9921×20
        4     9911×15,9921×15
        5     9911×10,9921×10
        6     9911×5,9921×5
        """;

    /// <summary>The rewards by rank.</summary>
    public static IReadOnlyDictionary<int, IReadOnlyList<RewardsItemClass>> threeDayReward { get; } =
        Sheet.Read(Ranks).ToOrdered(row => row.Key, IReadOnlyList<RewardsItemClass> (row) => row.Rewards("rewards"));
}
