namespace GreyBastion.Ui;

/// <summary>The ticker: short messages at the top of the screen, one after another.</summary>
public sealed class VL_TopNoticeManager : NoticeLayer
{
    private static readonly Singleton<VL_TopNoticeManager> singleton = new();

    private readonly VL_TopNotice[] topNotices = [new(), new()];
    private readonly Queue<string> noticeMessage = new();
    private bool isCurrentHaveNotice;

    private VL_TopNoticeManager() => Children = [.. topNotices];

    /// <summary>The running game's ticker, created on first use.</summary>
    public static VL_TopNoticeManager instance => singleton.Value ??= World.Current.Add(new VL_TopNoticeManager());

    /// <summary>Queues a message, unless the same one already waits.</summary>
    public void AddNotice(string text)
    {
        if (!noticeMessage.Contains(text))
            noticeMessage.Enqueue(text);
        PopNext();
    }

    /// <summary>Lets the next message start before the current one leaves.</summary>
    public void ResetLock() => isCurrentHaveNotice = false;

    /// <summary>Starts the next message; while another holds the lock or all slots are busy, it stays queued.</summary>
    public void PopNext()
    {
        if (isCurrentHaveNotice || noticeMessage.Count == 0 || Array.Find(topNotices, static slot => !slot.IsActive) is not { } free)
            return;
        isCurrentHaveNotice = true;
        free.ShowNow(noticeMessage.Dequeue(), TriggerPopNext, PopNext);
    }

    private void TriggerPopNext()
    {
        ResetLock();
        PopNext();
    }
}
