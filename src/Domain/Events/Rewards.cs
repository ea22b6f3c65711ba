namespace GreyBastion.Domain;

/// <summary>Hands out the rewards of quests and events.</summary>
public static class Rewards
{
    public static RewardsItemClass Of(int itemId, int amount) => new() { ID = itemId, Value = amount };

    /// <summary>The state of a reward that has a condition and is paid once.</summary>
    public static RewardState StateOf(bool isClaimed, bool isEarned) =>
        isClaimed ? RewardState.Claimed
        : isEarned ? RewardState.Ready
        : RewardState.Locked;

    /// <summary>Puts rewards into the purse and the bags, and asks for a save.</summary>
    public static void Grant(params IEnumerable<RewardsItemClass> rewards)
    {
        foreach (var reward in rewards.Where(static reward => reward.Value > 0))
            InventoryDataManager.AddItemToInventory(reward.ID, reward.Value);
        SaveDataManager.SaveUserProfile_Locally();
    }

    /// <summary>Grants finished items; gear keeps its level and add-ons.</summary>
    public static void Grant(IEnumerable<GameItem> items)
    {
        foreach (var item in items)
            InventoryDataManager.AddCompleteItemToInventory(item);
        SaveDataManager.SaveUserProfile_Locally();
    }
}
