namespace GreyBastion.Ui;

/// <summary>
/// The box that tells the player what was gained or what an item is. A new one replaces the open one, whose close action is
/// dropped: boxes that follow each other are chained through that action.
/// </summary>
public sealed partial class UIItemInfoBox
{
    /// <summary>Shows one item as just gained.</summary>
    public static void ShowInfo(GameItem item) => ShowInfo(item, null, isAcquireEffect: true);

    /// <summary>Tells what a catalogue item is.</summary>
    public static void ShowInfo(int itemId, int carryNumber = 0)
    {
        if (DisplayItems.Of(itemId, carryNumber) is { } item)
            ShowInfo(item, null, isAcquireEffect: false);
    }

    /// <summary>Shows one item.</summary>
    /// <param name="item">The item.</param>
    /// <param name="action">Runs when the box is closed.</param>
    /// <param name="isAcquireEffect">Whether it is celebrated as a gain.</param>
    public static void ShowInfo(GameItem item, Action? action, bool isAcquireEffect)
    {
        item.SetBackStaticContent();
        var title =
            !isAcquireEffect ? 0
            : item.itemType == ItemType.SkillTree ? PageTexts.Learned
            : PageTexts.Gained;
        new UIItemInfoBox(title, SingleItem(item, isAcquireEffect)) { Closed = action }.Open();
    }

    /// <summary>Tells what a gift of several items holds.</summary>
    public static void ShowContents(Text gift, List<GameItem> items) =>
        new UIItemInfoBox(
            default,
            new Column(14, across: Align.Centre) { Children = [new Heading(gift) { Align = Align.Centre }, ItemList(items)] }
        ).Open();

    /// <summary>Shows gained items by id; an id that repeats is counted.</summary>
    public static void ShowMultipleLoot(IEnumerable<int> itemIds, Action? action = null) =>
        ShowMultipleLoot(
            itemIds.CountBy(static id => id).Select(static pair => new RewardsItemClass { ID = pair.Key, Value = pair.Value }),
            action
        );

    /// <summary>Shows gained rewards.</summary>
    public static void ShowMultipleLoot(IEnumerable<RewardsItemClass> rewards, Action? action = null) =>
        ShowMultipleLootWithItem(DisplayItems.Of(rewards), action);

    /// <summary>Shows one gained reward.</summary>
    public static void ShowMultipleLoot(int itemId, int count) => ShowMultipleLoot([new RewardsItemClass { ID = itemId, Value = count }]);

    /// <summary>Shows gained items.</summary>
    /// <param name="items">The items.</param>
    /// <param name="action">Runs when the box is closed.</param>
    public static void ShowMultipleLootWithItem(IEnumerable<GameItem> items, Action? action = null) =>
        new UIItemInfoBox(PageTexts.Gained, ItemList([.. items])) { Closed = action }.Open();

    /// <summary>Shows all that a raid has paid.</summary>
    /// <param name="coin">The coins.</param>
    /// <param name="xp">The experience.</param>
    /// <param name="loot">The items.</param>
    /// <param name="cards">The cards that grew by it, or were found.</param>
    /// <param name="action">Runs when the box is closed.</param>
    public static void ShowCoinAndXP(int coin, int xp, List<GameItem> loot, IReadOnlyList<CardGainColumn> cards, Action? action = null)
    {
        var form = new Column(14, across: Align.Centre) { Children = [CoinsAndExperience(coin, xp)] };
        if (loot.Count > 0)
            form.Add(ItemList(loot));
        if (cards.Count > 0)
            form.Add(new Row(12, Align.Centre) { Children = [.. cards] });
        form.Width = MathF.Max(
            cards.Count * (CardGainColumn.SmallWidth + 12),
            MathF.Max(384, Math.Min(loot.Count, Columns) * (CellWidth + CellSpacing))
        );
        new UIItemInfoBox(PageTexts.RaidComplete, form) { Closed = action }.Open();
        SoundHandler.Play("IvoSound/UpgradeHammer");
    }

    [PageSample]
    private static void Gain() => ShowInfo(DisplayItems.Of(11352)!);

    [PageSample]
    private static void Info() => ShowInfo(24001);

    [PageSample]
    private static void List() => ShowMultipleLoot([7001, 7001, 11105, 14005, 8101, 8101, 20101, 24001, 10001, 8201, 9911, 29001]);

    [PageSample]
    private static void Raid() =>
        ShowCoinAndXP(
            12400,
            860,
            DisplayItems.Of([Rewards.Of(8101, 2), Rewards.Of(11105, 1), Rewards.Of(14005, 1)]),
            QP_CardStarUp.Columns(((int[])[24003, 24087, 24012, 24019, 24063, 24100]).Select(static id => KeyValuePair.Create(id, 3)))
        );
}
