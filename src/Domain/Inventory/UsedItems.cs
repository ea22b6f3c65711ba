namespace GreyBastion.Domain;

/// <summary>What came of using items.</summary>
/// <param name="Item">The stack that they were taken from.</param>
/// <param name="Gain">The coins, experience, energy or attribute points gained.</param>
/// <param name="Gear">The pieces drawn from boxes; they are in the bag already.</param>
/// <param name="Loot">The materials or cards gained.</param>
public sealed record UsedItems(GameItem Item, int Gain, IReadOnlyList<GameItem> Gear, IReadOnlyList<RewardsItemClass> Loot);
