namespace GreyBastion.Domain;

/// <summary>The rewards for PvP victories.</summary>
public static class StaticPvpRewardsData
{
    private const string Steps = """
        victories  rewards
        1          7004×100,8704×2
        3          7004×200,9100×1
        3          7004×300,9100×1,8704×3
        """;

    /// <summary>The reward tiers; all modes pay the same.</summary>
    public static IReadOnlyList<RewardDetail> WinReward { get; } =
    [.. Sheet.Read(Steps).Select(row => new RewardDetail(row["victories"], row.Rewards("rewards")))];
}

/// <summary>A number of victories and its reward.</summary>
public sealed record RewardDetail(int GainRequirement, IReadOnlyList<RewardsItemClass> Reward);
