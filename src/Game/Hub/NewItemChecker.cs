namespace GreyBastion.Game;

/// <summary>Decides which of the hub's buttons carry a mark.</summary>
public static class NewItemChecker
{
    private static readonly PlayerLocal<HashSet<HubSlot>> visited = new(static () => []);

    /// <summary>Whether something new waits behind a button.</summary>
    public static bool IsMarked(HubSlot slot) =>
        HubButtons.Find(slot)?.Badge?.Invoke() > 0
        || slot switch
        {
            HubSlot.Shop or HubSlot.Supplies => !visited.Value.Contains(slot),
            HubSlot.Basement => SpotLink.IsStoryWaiting,
            HubSlot.Bag => SaveDataManager.GetProfile().hasNewItemNotShow,
            _ => false,
        };

    /// <summary>Notes that a button was pressed in this run.</summary>
    public static void Visit(HubSlot slot) => visited.Value.Add(slot);
}
