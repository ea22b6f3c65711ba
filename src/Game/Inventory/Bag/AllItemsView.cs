namespace GreyBastion.Game;

/// <summary>Tabs of items at the left, and the details of the selected one at the right.</summary>
public sealed class AllItemsView : Row
{
    private readonly QP_AllInventory items;
    private readonly ItemDetailPanel detail = new(isTall: true) { Width = 390 };
    private GameItem? replaced;
    private bool showsReplaced,
        picksFirst = true;

    /// <param name="tabs">The tabs.</param>
    /// <param name="tools">Buttons under the grid.</param>
    /// <param name="header">What stands above the grid.</param>
    public AllItemsView(IReadOnlyList<ItemTab> tabs, IReadOnlyList<TextButton> tools, Element? header = null)
        : base(Style.Gap)
    {
        items = new QP_AllInventory(tabs)
        {
            Tools = tools,
            Changed = () =>
            {
                (showsReplaced, picksFirst) = (false, true);
                Refresh();
            },
            Clicked = item =>
            {
                showsReplaced = false;
                // Whoever has no slot left and selects a worn accessory wants to change that one.
                if (Loadout.AccessorySlotOf(item) != null && Loadout.AccessorySlotOf(null) == null)
                    replaced = item;
                detail.FillInData(item, SlotOf(item), replaced);
                detail.TakeFocus();
            },
        };
        Grow = 1;
        AddRange([new Column(Style.Gap) { Grow = 1, Children = header == null ? [items] : [header, items] }, detail]);
    }

    /// <summary>Shows the details of a worn item, which need not be on the current tab. The next one of its kind takes its place.</summary>
    public void Select(GameItem item)
    {
        var isAgain = showsReplaced && replaced == item;
        showsReplaced = true;
        detail.FillInData(items.Grid.Selected = replaced = item);
        if (isAgain)
            detail.TakeFocus();
    }

    /// <summary>
    /// Lists the items again. A tab opens with its first item selected; when the selected one is used up, none takes its place, or the next
    /// press of the same button would use that one.
    /// </summary>
    public void Refresh()
    {
        items.RefreshCurrentPage();
        if (showsReplaced && InventoryDataManager.Holds(replaced!))
            items.Grid.Selected = replaced;
        if (picksFirst)
            items.Grid.Selected ??= items.Grid.Items.ElementAtOrDefault(0);
        picksFirst = false;
        var selected = items.Grid.Selected;
        detail.FillInData(selected, SlotOf(selected), replaced);
    }

    /// <summary>The slot of the worn item that was looked at last, if this one fits there; null leaves the choice to the panel.</summary>
    private GearSlot? SlotOf(GameItem? item)
    {
        var warrior = StaticHelper.GetCurrentWarrior();
        return
            item != null
            && replaced != null
            && InventoryDataManager.CheckIfEquip(replaced, warrior)
            && !InventoryDataManager.CheckIfEquip(item, warrior)
            && GearSlot.For(replaced, warrior) is { } slot
            && slot.Fits(item)
            ? slot
            : null;
    }
}
