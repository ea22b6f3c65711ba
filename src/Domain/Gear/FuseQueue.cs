namespace GreyBastion.Domain;

/// <summary>One of a player's queues of timed fuses. A queue that the profile doesn't have yet is empty, with one open slot.</summary>
public sealed class FuseQueue(UserProfile profile, SavePreGameItemQueue kind)
{
    /// <summary>The most slots that a queue can have.</summary>
    public const int SHOPUPGRADEMAXQUEUE = 5;

    /// <summary>The waiting and finished fuses, oldest first.</summary>
    public IReadOnlyList<SimpleGameItemClass> Entries => profile.saveUpgradeStarItem.GetValueOrDefault(kind) ?? [];

    /// <summary>The opened slots.</summary>
    public int Slots => profile.saveUpgradeItemOpenedQueue.GetValueOrDefault(kind, 1);

    /// <summary>Whether every opened slot is taken.</summary>
    public bool IsFull => Entries.Count >= Slots;

    /// <summary>How many fuses are finished.</summary>
    public int Ready => Entries.Count(static entry => SecondsLeft(entry) == 0);

    /// <summary>The price of the next slot.</summary>
    public Cost SlotPrice =>
        Cost.Gems(
            Slots switch
            {
                1 => 200,
                2 => 300,
                3 => 500,
                4 => 800,
                _ => 100,
            }
        );

    /// <summary>The rest of an entry's wait.</summary>
    public static int SecondsLeft(SimpleGameItemClass entry) =>
        (int)Math.Max(0, Math.Ceiling(TimeSpan.FromTicks(entry.getTime - Clock.UtcNow.Ticks).TotalSeconds));

    /// <summary>The price of collecting an entry now; the last five minutes are free.</summary>
    public static Cost CollectPrice(SimpleGameItemClass entry) => Cost.Gems(CommonUtil.CalculateGemForTime(SecondsLeft(entry)));

    /// <summary>Appends an entry, even to a full queue, since its pieces are already gone.</summary>
    public void Add(SimpleGameItemClass entry) => profile.saveUpgradeStarItem[kind] = [.. Entries, entry];

    /// <summary>Removes an entry; the later ones move up.</summary>
    public void RemoveAt(int index) => profile.saveUpgradeStarItem[kind].RemoveAt(index);

    /// <summary>Opens one more slot.</summary>
    public void OpenSlot() => profile.saveUpgradeItemOpenedQueue[kind] = Slots + 1;
}
