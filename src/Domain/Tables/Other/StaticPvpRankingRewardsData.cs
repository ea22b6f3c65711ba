namespace GreyBastion.Domain;

/// <summary>The PvP season rewards by rank band.</summary>
public static class StaticPvpRankingRewardsData
{
    /// <summary>The rewards of each band, lowest first.</summary>
    public static IReadOnlyList<IReadOnlyList<RewardsItemClass>> SeasonRankReward { get; } =
    [.. Sheet.Load("SeasonRewards").Select(row => row.Rewards("rewards"))];
}
