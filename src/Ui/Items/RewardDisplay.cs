using System.Runtime.CompilerServices;

namespace GreyBastion.Ui;

/// <summary>Shows rewards before and after they are claimed.</summary>
public static class RewardDisplay
{
    private const int MostNotices = 4;

    /// <summary>What a series of claims has paid so far; null outside of one.</summary>
    private static readonly WorldLocal<StrongBox<List<GameItem>?>> series = new(static () => new());

    /// <summary>The items of gifts.</summary>
    public static List<GameItem> ItemsOf(params IEnumerable<GiftID> gifts) => [.. gifts.SelectMany(Contents)];

    /// <summary>Tells of gains at the edge of the screen, where the player needn't close anything.</summary>
    public static void Announce(params IEnumerable<RewardsItemClass> rewards) => Announce(Merge(DisplayItems.Of(rewards)));

    /// <inheritdoc cref="Show(IEnumerable{GameItem})"/>
    public static void Show(params IEnumerable<RewardsItemClass> rewards) => Show(DisplayItems.Of(rewards));

    /// <summary>Tells what was gained: a few stacks at the edge of the screen; gear, cards and longer lists in the loot box.</summary>
    public static void Show(IEnumerable<GameItem> gained)
    {
        if (series.Value.Value is { } paid)
        {
            paid.AddRange(gained);
            return;
        }
        var items = Merge(gained);
        if (
            items.Count > MostNotices
            || items.Exists(static item => item.IsWearable || item.itemType == ItemType.Puzzle || CommonUtil.IsCheckCard(item))
        )
            UIItemInfoBox.ShowMultipleLootWithItem(items);
        else if (items.Count > 0)
            Announce(items);
    }

    /// <summary>Grants a reward and tells of it.</summary>
    public static void GrantAndShow(params RewardsItemClass[] rewards)
    {
        Rewards.Grant(rewards);
        Show(rewards);
    }

    /// <summary>Grants items and tells of them.</summary>
    public static void GrantAndShow(List<GameItem> items)
    {
        Rewards.Grant(items);
        Show(items);
    }

    /// <summary>
    /// Claims whatever is ready, one request after the other, and tells of all gains together. What is refused, such as gear for a full bag,
    /// is passed over.
    /// </summary>
    /// <param name="ready">What waits now; a claim may make others ready.</param>
    /// <param name="onEnd">Runs after the last one.</param>
    public static void ClaimAll(Func<IEnumerable<ReadyClaim>> ready, Action onEnd)
    {
        if (series.Value.Value != null)
            return;
        var (paid, sent) = (new List<GameItem>(), new HashSet<object>());
        series.Value.Value = paid;
        SendNext();

        void SendNext()
        {
            if (ready().FirstOrDefault(claim => sent.Add(claim.Id)) is { } next)
            {
                next.Send(SendNext);
                return;
            }
            series.Value.Value = null;
            Show(paid);
            onEnd();
        }
    }

    /// <summary>"Day 3" for the day with index 2.</summary>
    public static string DayName(int index) => GameLanguageManager.Format(QuestTexts.DayNumber, ("<VALUE>", index + 1));

    private static void Announce(List<GameItem> items)
    {
        foreach (var item in items)
            UIReceiveItemNotice.instance.AddNotice(GameValueType.GameItem, item.itemId, item.carryNumber);
        SoundHandler.instance?.PlaySuccessGain();
    }

    /// <summary>Adds up the stacks of the same item.</summary>
    private static List<GameItem> Merge(IEnumerable<GameItem> items)
    {
        var merged = new List<GameItem>();
        foreach (var item in items)
            if (!item.IsWearable && merged.Find(other => (other.itemId, other.itemType) == (item.itemId, item.itemType)) is { } stack)
                stack.carryNumber += item.carryNumber;
            else
                merged.Add(item.Copy());
        return merged;
    }

    private static IEnumerable<GameItem> Contents(GiftID gift)
    {
        if (GiftStaticData.RandomGiftRange(gift) is { } range)
            return [new RandomGear(gift, range)];
        return GiftStaticData.GetGiftById(gift) is { } pack && !pack.more.Contains(gift)
            ? [.. DisplayItems.Of([Rewards.Of(pack.itemId, pack.quantity)]), .. pack.more.SelectMany(Contents)]
            : [];
    }
}
