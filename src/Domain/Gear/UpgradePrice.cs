namespace GreyBastion.Domain;

/// <summary>The two ways to pay for an upgrade: coins with materials, or gems alone.</summary>
public sealed record UpgradePrice(Cost Coins, IReadOnlyList<Cost> Materials, Cost Gems)
{
    /// <summary>What one of the two ways takes.</summary>
    public IReadOnlyList<Cost> Costs(bool withGems) => withGems ? [Gems] : [Coins, .. Materials];
}
