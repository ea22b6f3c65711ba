namespace GreyBastion.Game;

/// <summary>The slots of a fuse queue in a row: the opened ones, and the next one to buy.</summary>
public sealed class FuseQueueView : Section
{
    private readonly Element boxes = new Row(Style.Space);
    private readonly Note waiting = new(ForgeTexts.AboutQueue);

    /// <summary>A view without a queue.</summary>
    public FuseQueueView()
        : base(ForgeTexts.Queue)
    {
        (Padding, Layout) = (new(16, 12), Layout.Column(8));
        AddRange([boxes, waiting]);
    }

    /// <summary>Shows one of the player's queues.</summary>
    public void Show(SavePreGameItemQueue kind)
    {
        var queue = new FuseQueue(SaveDataManager.GetProfile(), kind);
        var shown = Math.Min(FuseQueue.SHOPUPGRADEMAXQUEUE, queue.Slots + 1);
        waiting.IsActive = queue.Ready < queue.Entries.Count;
        boxes.SetChildren(Enumerable.Range(0, shown).Select(index => new UI_UpgradeGearStarWaitingBox(kind, index)));
    }
}
