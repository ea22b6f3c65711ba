namespace GreyBastion.Domain;

/// <summary>The rewards of a ranking's top nine.</summary>
public static class StaticRankingRewardData
{
    /// <summary>The rewards of each place, best first.</summary>
    public static IReadOnlyList<IReadOnlyList<RewardsItemClass>> RankingReward { get; } =
    [.. Sheet.Load("RankingRewards").Select(row => row.Rewards("rewards"))];
}
