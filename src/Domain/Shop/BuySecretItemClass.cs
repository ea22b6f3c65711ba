namespace GreyBastion.Domain;

/// <summary>One slot of the secret shop.</summary>
/// <param name="Contents">The item and its count.</param>
/// <param name="Cost">The price after the discount.</param>
/// <param name="FullPrice">The price before it.</param>
/// <param name="discount">The share of the full price that is asked.</param>
public sealed record BuySecretItemClass(RewardsItemClass Contents, Cost Cost, int FullPrice, float discount);
