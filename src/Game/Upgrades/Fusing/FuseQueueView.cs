namespace GreyBastion.Game;

/// <summary>The slots of a fuse queue in a row: the opened ones, and the next one to buy.</summary>
public sealed class FuseQueueView : Section
{
    private readonly Element boxes = new Row(Style.Space);

    /// <summary>A view without a queue.</summary>
    public FuseQueueView()
        : base(ForgeTexts.Queue)
    {
        (Padding, Layout) = (new(16, 12), Layout.Column(8));
        Add(boxes);
    }

    /// <summary>Shows one of the player's queues.</summary>
    public void Show(SavePreGameItemQueue kind)
    {
        var shown = Math.Min(FuseQueue.SHOPUPGRADEMAXQUEUE, new FuseQueue(SaveDataManager.GetProfile(), kind).Slots + 1);
        boxes.SetChildren(Enumerable.Range(0, shown).Select(index => new UI_UpgradeGearStarWaitingBox(kind, index)));
    }
}
