/*
 * Lists the current warrior's gear, runes or other items and compares the selected one with the
 * item in a single slot card. ShowTab fills the grid, selects its first entry and calls Refresh,
 * which redraws the details from grid.Selected and slot.cacheItem. Equip, reached by button,
 * double click or drop, puts the selection into the slot card and refreshes again, so the slot
 * becomes the new basis of comparison. The warrior's own collections are only read.
 */
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>The gallery's example of a full page: the shared widgets around the player's items. It changes nothing in the profile.</summary>
internal sealed class GalleryBag : FullPage
{
    private readonly ItemGrid grid = new();
    /// <summary>
    /// preview follows the selection, while slot changes only in Equip and supplies the item that
    /// Refresh compares against.
    /// </summary>
    private readonly UICardUpgrade preview = new(null, 150),
        slot = new(null, 84);
    private readonly Heading name = new(size: 24) { Wraps = false };
    private readonly Note grade = new();
    private readonly StatRow mainValue = new("Main value") { BarColour = Palette.Fire },
        level = new("Level");
    private readonly PriceButton upgrade = new("Upgrade") { Grow = 1.2f };
    private readonly UICountingLabel power = new("Power ")
    {
        TextSize = 26,
        IsBold = true,
        Align = Align.Centre,
    };
    private readonly UIDrawPath path = new();
    private readonly QP_CountDownLabel timer = new()
    {
        preFix = "Next gift in",
        TextSize = Style.Small,
        Colour = Style.Dim,
    };

    public GalleryBag()
        : base("Gear")
    {
        (Subtitle, Help) = ("Sample page", "Select an item to compare it with the one in the slot. Shoulder buttons switch tabs.");
        Currencies = [Currency.Energy, Currency.Coins, Currency.Gems];
        var tabs = new QP_TapManager(ShowTab, (BagTab.Gear, "Gear"), (BagTab.Runes, "Runes"), (BagTab.Items, "Items"));
        // The badge's condition is constant, so it does not depend on the items.
        tabs.ButtonOf(BagTab.Items).Add(new Badge(static () => true) { Right = -10, Top = 6 });
        (grid.Clicked, grid.DoubleClicked) = (_ => Refresh(), _ => Equip());
        Content =
        [
            Warrior(),
            new Column(Style.Gap)
            {
                Width = 712,
                Children =
                [
                    new Section
                    {
                        Grow = 1,
                        Padding = new(18, 8, 8, 12),
                        Children = [tabs, grid],
                    },
                    Details(),
                ],
            },
        ];
        // The path runs from the preview card to the slot, which sit in different columns, so it
        // belongs to the page and not to either column.
        Add(path);
    }

    /// <summary>
    /// Copes with an empty selection: each value then falls back to a placeholder, zero or no
    /// difference.
    /// </summary>
    public override void Refresh()
    {
        var item = grid.Selected;
        preview.FillInCard(item);
        (name.Text, grade.Text) = item == null ? ("Nothing selected", "") : ((string)ItemLabels.Name(item), ItemLabels.Grade(item));
        name.Colour = item == null ? Style.Dim : RarityColor.ConvertRarityToColor(item.itemRarity).Mix(Colour.White, 0.2f);
        var value = item?.getEquipFinalValue() ?? 0;
        // With an empty slot the difference is null, not zero. The scale is at least 1500 and
        // grows with the item: 1200 is measured against 1500, 1800 against 1800.
        mainValue.Show(value, value - slot.cacheItem?.getEquipFinalValue(), Math.Max(value, 1500));
        // Here the difference is null if either item is missing.
        level.Show(item?.itemMainLevel ?? 0, item?.itemMainLevel - slot.cacheItem?.itemMainLevel, 40);
        // A level 12 item costs 250 * 12 = 3000 coins; without a selection the level counts as 1.
        upgrade.Cost = Cost.Coins(250 * (item?.itemMainLevel ?? 1));
    }

    protected override void OnOpen()
    {
        ShowTab(BagTab.Gear);
        timer.InitTimer(null, 600, 600);
    }

    private Column Warrior() =>
        new(10, across: Align.Centre)
        {
            Grow = 1,
            Children =
            [
                new Group
                {
                    Children =
                    [
                        new WarriorView(500),
                        new Column(4, across: Align.Centre)
                        {
                            Right = 8,
                            Top = 30,
                            Children = [slot, new JumpableText("Slot", Style.Small, Style.Dim)],
                        },
                    ],
                },
                power,
                new RewardRow(
                    DisplayItems.Of([new() { ID = 7001, Value = 1200 }, new() { ID = 7003, Value = 30 }, new() { ID = 8101, Value = 4 }])
                ),
                timer,
            ],
        };

    /// <summary>
    /// Builds the details and connects their actions. It runs once, from the constructor.
    /// </summary>
    private Section Details()
    {
        var equip = new TextButton("Equip")
        {
            Grow = 1,
            IsMain = true,
            Clicked = Equip,
            Children = [new UIButtonLighting()],
        };
        var fuse = new LockedButton("Fuse", LockedButtonType.Level, 99) { Grow = 1 };
        // The ! checks nothing at run time; the click relies on DisabledReason below to rule out
        // an empty selection.
        upgrade.Clicked = () => UIItemInfoBox.ShowInfo(grid.Selected!);
        // One function serves both buttons and is evaluated when asked, so it follows the current
        // selection. Null means there is no reason to disable.
        equip.DisabledReason = upgrade.DisabledReason = () => grid.Selected == null ? "Select an item first" : null;
        preview.Clicked = () => UIMasterMenu.ShowTitleWithNameWithSubTitle(name.Text, grade.Text);
        (preview.DragStarted, preview.Dropped) = (() => path.EnablePath(preview, slot), _ => Equip());
        var facts = new Column(10) { Grow = 1, Children = [new Column(2) { Children = [name, grade] }, mainValue, level] };
        return new() { Children = [new Row(22) { Children = [preview, facts] }, new Row(12) { Children = [upgrade, fuse, equip] }] };
    }

    private void ShowTab(BagTab tab)
    {
        var warrior = StaticHelper.GetCurrentWarrior();
        // Reads as (item is a rune) == (tab is Runes): the Runes tab keeps runes, and Items keeps
        // the rest. The query is lazy and is not run for the Gear tab.
        var stacks = warrior.warriorItemSlot.Values.Where(item => item.itemType == ItemType.EquipRune == (tab == BagTab.Runes));
        grid.Items =
        [
            .. (tab == BagTab.Gear ? warrior.warriorGearSlot.Values : stacks).OrderByDescending(static item => item.getEquipFinalValue()),
        ];
        // Yields the item with the highest value, or null for an empty tab. Refresh must come
        // after this, as it reads the selection.
        grid.Selected = grid.Items.ElementAtOrDefault(0);
        grid.ScrollToTop();
        Refresh();
    }

    private void Equip()
    {
        // Must precede Refresh, which compares against the slot's item. An empty selection is
        // passed on as null and brings the power to 0; a value of 320 gives 3200.
        slot.FillInCard(grid.Selected);
        path.DisablePath();
        power.InputValue(10 * (grid.Selected?.getEquipFinalValue() ?? 0));
        power.FlashToColor(Style.Gain, 0.8f);
        Refresh();
    }
}
