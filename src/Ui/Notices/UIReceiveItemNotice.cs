namespace GreyBastion.Ui;

/// <summary>Tells the player what was just received, one toast every 1.2 s. It doesn't change the profile.</summary>
public sealed class UIReceiveItemNotice : NoticeLayer
{
    private const float Interval = 1.2f;

    private static readonly Singleton<UIReceiveItemNotice> singleton = new();

    private readonly Queue<ReceiveNotice> messageQueue = new();
    private bool isRunning;

    /// <summary>The running game's receipt queue, created on first use.</summary>
    public static UIReceiveItemNotice instance => singleton.Value ??= World.Current.Add(new UIReceiveItemNotice());

    /// <summary>Queues a receipt. The id is an item's or an emote's, and is ignored for amounts such as coins.</summary>
    public void AddNotice(GameValueType type, int itemId, int number, bool isLock = false) => Enqueue(new(type, itemId, number, 0, isLock));

    /// <summary>Queues a receipt with a level, which only weapons and gear show.</summary>
    public void AddNotice(GameValueType type, int itemId, int number, int level, ItemType itemType, bool isLock = false) =>
        Enqueue(new(type, itemId, number, itemType is ItemType.Equipment or ItemType.Weapon ? level : 0, isLock));

    /// <summary>Whether a page covers the mission by now; the bag and the victory screen show its loot themselves.</summary>
    internal static bool IsObsolete(in ReceiveNotice receipt) =>
        receipt.IsLoot && PageStack.Pages.Any(static page => page is not DialogPage);

    private void Enqueue(ReceiveNotice receipt)
    {
        if (receipt is { valueType: GameValueType.GameItem, itemId: < 1 })
            return;
        messageQueue.Enqueue(receipt);
        if (!isRunning)
            ShowNext();
    }

    private void ShowNext()
    {
        ReceiveNotice receipt;
        do isRunning = messageQueue.TryDequeue(out receipt);
        while (isRunning && IsObsolete(receipt));
        if (!isRunning)
            return;
        Add(new UIReceiveItem()).PlayItem(receipt);
        Tween.Delay(this, Interval, ShowNext);
    }
}
