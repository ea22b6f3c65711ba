namespace GreyBastion.Ui;

/// <summary>Tells the player what was just received, one toast every 1.2 s: items in rows, and amounts that rise beside them. It doesn't change the profile.</summary>
public sealed class UIReceiveItemNotice : NoticeLayer
{
    private const float Interval = 1.2f,
        Gap = 4,
        MissionMargin = 30,
        AboveHubButtons = 128;
    private const int TicksBetweenLooks = 6;

    private static readonly Singleton<UIReceiveItemNotice> singleton = new();

    private readonly Queue<ReceiveNotice> messageQueue = new();
    private readonly Group rows = new() { Width = 0, Height = 0 };
    private bool isRunning;
    private Page? page;
    private (float Top, float Aside) place;

    private UIReceiveItemNotice() => Add(rows);

    /// <summary>The running game's receipt queue, created on first use.</summary>
    public static UIReceiveItemNotice instance => singleton.Value ??= World.Current.Add(new UIReceiveItemNotice());

    /// <summary>Whether a receipt stands in the title bar of a page now.</summary>
    internal static bool IsInTitleBar => singleton.Value is { rows.Children.Count: > 0 } && PageStack.HasTitleBar;

    /// <summary>What a receipt on a page covers now.</summary>
    internal static Box Covered =>
        singleton.Value is { page: not null } all && all.Toasts.LastOrDefault() is { } toast ? toast.Bounds : default;

    private IEnumerable<UIReceiveItem> Toasts => rows.Children.OfType<UIReceiveItem>().Where(static toast => !toast.IsDestroyed);

    /// <summary>Queues a receipt. The id is an item's or an emote's, and is ignored for amounts such as coins.</summary>
    public void AddNotice(GameValueType type, int itemId, int number, bool isLock = false) => Enqueue(new(type, itemId, number, 0, isLock));

    /// <summary>Queues a receipt with a level, which only weapons and gear show.</summary>
    public void AddNotice(GameValueType type, int itemId, int number, int level, ItemType itemType, bool isLock = false) =>
        Enqueue(new(type, itemId, number, itemType is ItemType.Equipment or ItemType.Weapon ? level : 0, isLock));

    /// <summary>Whether a page covers the mission by now; the bag and the victory screen show its loot themselves.</summary>
    internal static bool IsObsolete(in ReceiveNotice receipt) =>
        receipt.IsLoot && PageStack.Pages.Any(static page => page is not DialogPage);

    /// <inheritdoc/>
    protected override bool Step()
    {
        PlaceRows();
        return rows.Children.Count > 0;
    }

    private void Enqueue(ReceiveNotice receipt)
    {
        if (receipt is { valueType: GameValueType.GameItem, itemId: < 1 })
            return;
        messageQueue.Enqueue(receipt);
        if (isRunning)
            return;
        isRunning = true;
        ShowNext();
    }

    private void ShowNext()
    {
        if (UIPowerEffect.IsInTitleBar)
        {
            Tween.Delay(this, Interval / 4, ShowNext);
            return;
        }
        ReceiveNotice receipt;
        do isRunning = messageQueue.TryDequeue(out receipt);
        while (isRunning && IsObsolete(receipt));
        if (!isRunning)
            return;
        // A page has room for one.
        if (PageStack.Top is not (null or ScenePage))
            foreach (var old in Toasts.ToArray())
                old.Destroy();
        var (toast, row) = (new UIReceiveItem(), 0f);
        while (Toasts.Any(other => other.IsLong && other.Bottom == row))
            row += UIReceiveItem.RowHeight + Gap;
        rows.Add(toast).PlayItem(receipt);
        toast.Bottom = toast.IsLong ? row : 0;
        PlaceRows();
        Animate();
        Tween.Delay(this, Interval, ShowNext);
    }

    /// <summary>The rows stand at the right edge of the game, above the main menu's buttons, and where a page has room.</summary>
    private void PlaceRows()
    {
        var isOnPage = PageStack.Top != null;
        if (PageStack.Top is ScenePage)
            (page, place) = (null, default);
        else if (page != PageStack.Top || Clock.Ticks % TicksBetweenLooks == 0)
        {
            page = PageStack.Top;
            place = page == null ? default : ScreenPlaces.OnPage(page, new(UIReceiveItem.Breadth, UIReceiveItem.RowHeight));
        }
        rows.Offset = new(place.Aside, 0);
        (rows.Area, rows.Right, rows.Bottom) =
            page != null ? (new(0.5f, 0, 0, 0), null, -place.Top - UIReceiveItem.RowHeight)
            : isOnPage ? (new(0.5f, 1, 0, 0), null, AboveHubButtons)
            : World.Current.Input.UsesTouch ? (new(1, 0.43f, 0, 0), MissionMargin, 0)
            : (new Box(1, 0.6f, 0, 0), (float?)MissionMargin, 0f);
        foreach (var toast in Toasts)
            toast.Right =
                !toast.IsLong ? Gap + UIReceiveItem.Breadth / (isOnPage ? 2 : 1)
                : isOnPage ? null
                : 0;
    }
}
