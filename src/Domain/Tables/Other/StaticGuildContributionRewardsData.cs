namespace GreyBastion.Domain;

/// <summary>What a guild gives members for what they contributed.</summary>
public static class StaticGuildContributionRewardsData
{
    private const string Tiers = """
        contribution  rewards
        1             7001×50
        25            7001×75
        50            7001×100,7003×1
        100           7001×150,7003×2
        150           7001×300,7003×3,8006×1
        180           7001×400,7003×4,8006×2
        200           7001×500,7003×5,8006×3,8007×1
        """;

    /// <summary>The tiers, the lowest first.</summary>
    public static IReadOnlyList<GuildContributionRewardsDataClass> contributionRewards { get; } =
    [.. Sheet.Read(Tiers).Select(row => new GuildContributionRewardsDataClass(row["contribution"], row.Rewards("rewards")))];
}

/// <summary>A tier: the contribution it takes, and what it gives.</summary>
public sealed record GuildContributionRewardsDataClass(int requirement, IReadOnlyList<RewardsItemClass> rewards);
