namespace GreyBastion.Ui;

/// <summary>Makes items that are only shown, from ids and amounts.</summary>
public static class DisplayItems
{
    /// <summary>A copy of a catalogue item with a count; null for an unknown id.</summary>
    public static GameItem? Of(int itemId, int count = 1)
    {
        var item = itemId is >= 20000 and <= 21999 ? StaticRuneData.CloneItem(itemId) : StaticWeaponData.instance.CloneItem(itemId);
        item?.carryNumber = count;
        return item;
    }

    /// <summary>An item for each reward; unknown ids are left out.</summary>
    public static List<GameItem> Of(IEnumerable<RewardsItemClass> rewards) =>
        [.. rewards.Select(static reward => Of(reward.ID, reward.Value)).OfType<GameItem>()];
}
