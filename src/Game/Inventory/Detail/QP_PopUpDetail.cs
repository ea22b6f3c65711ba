namespace GreyBastion.Game;

/// <summary>Tells what an item is and does, in a dialog without buttons.</summary>
public sealed class QP_PopUpDetail : DialogPage
{
    private readonly ItemDetailPanel panel;
    private readonly GameItem item;

    private QP_PopUpDetail(GameItem item)
        : base(width: 440)
    {
        (this.item, ReplacesOpenPage) = (item, true);
        (TitleLabel.Parent!.IsActive, ButtonRow.IsActive, Window.Padding) = (false, false, new(6, 34, 6, 6));
        Content =
        [
            panel = new ItemDetailPanel(isTall: true)
            {
                IsReadOnly = true,
                Colour = Colour.Clear,
                Line = Colour.Clear,
            },
        ];
    }

    public static void ShowLite(GameItem item) => new QP_PopUpDetail(item).Open();

    /// <inheritdoc/>
    public override void Refresh()
    {
        panel.FillInData(item);
        panel.FitHeight(limit: 660);
    }

    [PageSample]
    private static void Sample() => ShowLite(SampleGear.Add(11352));
}
