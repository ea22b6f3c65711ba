namespace GreyBastion.Domain;

/// <summary>The rewards for PvP victories.</summary>
public static class StaticPvpRewardsData
{
    /// <summary>The steps of each mode, in order.</summary>
    public static IReadOnlyDictionary<MultiPlayMode, List<RewardDetail>> WinReward { get; } =
        Sheet
            .Load("WinRewards")
            .GroupBy(row => row.Named<MultiPlayMode>("mode"), row => new RewardDetail(row["victories"], row.Rewards("rewards")))
            .ToOrdered(mode => mode.Key, mode => mode.ToList());
}

/// <summary>A number of victories and its reward.</summary>
public sealed record RewardDetail(int GainRequirement, IReadOnlyList<RewardsItemClass> Reward);
