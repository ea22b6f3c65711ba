using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The bag with the main gear slots, the accessory slots that the warrior's rank unlocks, and the puzzle pieces.</summary>
public sealed class UIBagItemMenu_NEW : FullPage
{
    private const int AccessorySlots = 7,
        ArmourSlots = 3;
    private readonly Row gear = new(10),
        slots = new(10);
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
                new Column(10) { Grow = 1, Children = [gear, slots] },
                new IconButton(Icons.Person, UpgradeTexts.Stats, static () => new PlayerDetailPage().Open()),
                new Column(2) { Children = [new Note(BagTexts.TotalPower) { Align = Align.End }, power] },
            ],
        };
        Content =
        [
            items = new AllItemsView(
                [ItemTab.Accessories, ItemTab.Puzzles, ItemTab.Weapons, ItemTab.Equipment, ItemTab.AllMaterials, ItemTab.Supplies],
                [],
                header
            ),
        ];
    }

    /// <inheritdoc/>
    public override void Refresh()
    {
        var warrior = StaticHelper.GetCurrentWarrior();
        Subtitle =
            $"{warrior.warriorName} · {(Text)CommonTexts.Level} {warrior.warriorLv} · {(Text)UpgradeTexts.Rank} {warrior.warriorRank}";
        power.Text = $"{QP_WarriorHelper.SheetOf(warrior).power:n0}";
        var unlocked = CommonUtil.MapWarriorRankToAccessoryLimit(warrior.warriorRank);
        gear.SetChildren(GearSlot.Weapons.Concat(GearSlot.Armour.Take(ArmourSlots)).Select(slot => GearCell(slot, warrior)));
        slots.SetChildren(Enumerable.Range(0, AccessorySlots).Select(slot => SlotCell(slot, slot < unlocked)));
        items.Refresh();
    }

    private QP_StatusIcon GearCell(GearSlot slot, UserWarrior warrior)
    {
        var cell = new QP_StatusIcon(slot, 76);
        cell.FillInData(warrior);
        if (cell.cacheItem is { } item)
            cell.Clicked = () => items.Select(item);
        else
            cell.IsFocusable = false;
        return cell;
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
