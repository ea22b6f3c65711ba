using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The bag with the accessory slots, which the warrior's rank unlocks, and with the puzzle pieces.</summary>
public sealed class UIBagItemMenu_NEW : FullPage
{
    private const int AccessorySlots = 7;
    private readonly Row slots = new(10) { Grow = 1 };
    private readonly Heading power = new(size: 26) { Align = Align.End };
    private readonly AllItemsView items;

    /// <summary>The page, on its accessory tab.</summary>
    public UIBagItemMenu_NEW()
        : base(BagTexts.Accessories)
    {
        var header = new Section
        {
            Layout = Layout.Row(12, Align.Start, Align.Centre),
            Padding = 16,
            Children =
            [
                slots,
                new IconButton(Icons.Person, UpgradeTexts.Stats, static () => new PlayerDetailPage().Open()),
                new Column(2) { Children = [new Note(BagTexts.TotalPower) { Align = Align.End }, power] },
            ],
        };
        Content =
        [
            items = new AllItemsView(
                [ItemTab.Accessories, ItemTab.Puzzles, ItemTab.Weapons, ItemTab.Equipment, ItemTab.Materials, ItemTab.Items],
                [],
                header
            ),
        ];
    }

    /// <inheritdoc/>
    public override void Refresh()
    {
        var warrior = StaticHelper.GetCurrentWarrior();
        Subtitle = $"{warrior.warriorName} · {(Text)CommonTexts.Level} {warrior.warriorLv}";
        power.Text = $"{QP_WarriorHelper.SheetOf(warrior).power:n0}";
        var unlocked = CommonUtil.MapWarriorRankToAccessoryLimit(warrior.warriorRank);
        slots.SetChildren(Enumerable.Range(0, AccessorySlots).Select(slot => SlotCell(slot, slot < unlocked)));
        items.Refresh();
    }

    private UICardUpgrade SlotCell(int slot, bool isUnlocked)
    {
        if (InventoryDataManager.CheckAccessoryBySlot(slot) is { } item)
            return new(item, 76) { MarksEquipped = false, Clicked = () => items.Select(item) };
        return new(null, 76)
        {
            IsFocusable = false,
            Tooltip = isUnlocked ? BagTexts.Accessories : BagTexts.SlotNeedsRank,
            Children = [new Image(isUnlocked ? Icons.Necklace : Icons.Lock, Style.Faint.Fade(isUnlocked ? 0.9f : 0.4f), 30)],
        };
    }
}
