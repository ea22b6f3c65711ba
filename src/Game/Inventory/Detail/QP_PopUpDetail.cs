namespace GreyBastion.Game;

/// <summary>The details of one item in a dialog. It closes by itself when its item leaves the bag.</summary>
public sealed class QP_PopUpDetail : DialogPage
{
    private readonly ItemDetailPanel panel;
    private readonly GameItem item;
    private readonly bool wasOwned;

    private QP_PopUpDetail(GameItem item, bool isReadOnly)
        : base(width: 440)
    {
        (this.item, wasOwned, ReplacesOpenPage) = (item, InventoryDataManager.Holds(item), true);
        (TitleLabel.Parent!.IsActive, ButtonRow.IsActive, Window.Padding) = (false, false, new(6, 34, 6, 6));
        Content =
        [
            panel = new ItemDetailPanel(isTall: true)
            {
                IsReadOnly = isReadOnly,
                Colour = Colour.Clear,
                Line = Colour.Clear,
            },
        ];
    }

    /// <summary>Shows an item and compares it with what is equipped. An item of the bag also gets its buttons.</summary>
    public static void Show(GameItem item) => new QP_PopUpDetail(item, isReadOnly: false).Open();

    /// <summary>Shows only what an item is and does.</summary>
    public static void ShowLite(GameItem item) => new QP_PopUpDetail(item, isReadOnly: true).Open();

    /// <inheritdoc/>
    public override void Refresh()
    {
        if (wasOwned && !InventoryDataManager.Holds(item))
        {
            Close();
            return;
        }
        panel.FillInData(item);
        panel.FitHeight(limit: 660);
    }

    [PageSample]
    private static void Owned() => Show(SampleGear.Add(11352));

    [PageSample]
    private static void Lite() => ShowLite(DisplayItems.Of(14005)!);
}
