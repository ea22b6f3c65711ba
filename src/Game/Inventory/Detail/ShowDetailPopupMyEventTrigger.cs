namespace GreyBastion.Game;

/// <summary>Shows the details of an item cell's item once the cell has been held for a moment. A shorter press stays a click.</summary>
public sealed class ShowDetailPopupMyEventTrigger : Behaviour
{
    /// <inheritdoc/>
    protected override void OnCreate()
    {
        var cell = (UICardUpgrade)Owner;
        cell.Held = () =>
        {
            if (cell.cacheItem is { } item)
                QP_PopUpDetail.ShowLite(item);
        };
    }
}
