namespace GreyBastion.Ui;

/// <summary>One queued receipt: an amount, an item or an emote.</summary>
internal readonly record struct ReceiveNotice(GameValueType valueType, int itemId, int number, int level, bool isLock)
{
    /// <summary>Whether it was found in a mission, and not bought or given on a page.</summary>
    public bool IsLoot { get; } = PageStack.Fight is { IsRunning: true } && PageStack.Top == null;
}
