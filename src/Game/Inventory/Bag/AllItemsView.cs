namespace GreyBastion.Game;

/// <summary>Tabs of items at the left, and the details of the selected one at the right.</summary>
public sealed class AllItemsView : Row
{
    private readonly QP_AllInventory items;
    private readonly ItemDetailPanel detail = new(isTall: true) { Width = 390 };

    /// <param name="tabs">The tabs.</param>
    /// <param name="tools">Buttons under the grid.</param>
    /// <param name="header">What stands above the grid.</param>
    public AllItemsView(IReadOnlyList<ItemTab> tabs, IReadOnlyList<TextButton> tools, Element? header = null)
        : base(Style.Gap)
    {
        items = new QP_AllInventory(tabs)
        {
            Tools = tools,
            Changed = Refresh,
            Clicked = item =>
            {
                detail.FillInData(item);
                detail.TakeFocus();
            },
        };
        Grow = 1;
        AddRange([new Column(Style.Gap) { Grow = 1, Children = header == null ? [items] : [header, items] }, detail]);
    }

    /// <summary>Shows the details of an item that need not be on the current tab.</summary>
    public void Select(GameItem item) => detail.FillInData(items.Grid.Selected = item);

    /// <summary>Lists the items again; the first is selected when the selected one is gone.</summary>
    public void Refresh()
    {
        items.RefreshCurrentPage();
        detail.FillInData(items.Grid.Selected ??= items.Grid.Items.ElementAtOrDefault(0));
    }
}
