namespace GreyBastion.Domain;

/// <summary>What a guild gives members for what they contributed.</summary>
public static class StaticGuildContributionRewardsData
{
    /// <summary>The tiers, the lowest first.</summary>
    public static IReadOnlyList<GuildContributionRewardsDataClass> contributionRewards { get; } =
    [.. Sheet.Load("GuildContribution").Select(row => new GuildContributionRewardsDataClass(row["contribution"], row.Rewards("rewards")))];
}

/// <summary>A tier: the contribution it takes, and what it gives.</summary>
public sealed record GuildContributionRewardsDataClass(int requirement, IReadOnlyList<RewardsItemClass> rewards);
