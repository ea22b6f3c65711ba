namespace GreyBastion.Ui;

/// <summary>The ticker: short messages that pass one after another.</summary>
public sealed class VL_TopNoticeManager : NoticeLayer
{
    private static readonly Singleton<VL_TopNoticeManager> singleton = new();

    private readonly VL_TopNotice slot = new();

    private VL_TopNoticeManager() => Children = [slot];

    /// <summary>The running game's ticker, created on first use.</summary>
    public static VL_TopNoticeManager instance => singleton.Value ??= World.Current.Add(new VL_TopNoticeManager());

    /// <summary>Queues a message, unless the same one already waits.</summary>
    public void AddNotice(string text) =>
        Headlines.Say(
            new(() => slot.ShowNow(text), slot.Leave, ReadingTime.Of(text, VL_TopNotice.Time))
            {
                Subject = text,
                IsLatest = true,
                IsOverPages = true,
                When = static () => !UIReceiveItemNotice.IsInTitleBar,
            }
        );
}
