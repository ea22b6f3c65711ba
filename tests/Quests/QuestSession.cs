namespace GreyBastion.Tests;

/// <summary>A new player in the hub, with a save folder and ads that end at once.</summary>
public abstract class QuestSession : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("GreyBastion").FullName;

    protected QuestSession() => Start();

    protected static UserProfile Profile => Session.Profile;

    private protected Session Game { get; private set; } = null!;

    public void Dispose()
    {
        Game.Dispose();
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    protected static int Owned(int itemId) => InventoryDataManager.GetNumberOfCarry(itemId);

    protected static bool IsMarked(HubSlot slot) => NewItemChecker.IsMarked(slot);

    /// <summary>Quits, lets time pass, and starts again from the save.</summary>
    protected void Restart(TimeSpan away = default)
    {
        Game.Run(1);
        Game.Dispose();
        TestClock.Advance(away);
        Start();
    }

    protected void Skip(TimeSpan time)
    {
        TestClock.Advance(time);
        Game.Run(0.1f);
    }

    /// <summary>Opens a page, double-clicks its first button with one of some labels, and closes everything.</summary>
    protected void Press(Page page, params string[] words)
    {
        if (!page.IsOpen)
            page.Open();
        Game.Run(0.5f);
        var button = page.VisibleElements().OfType<TextButton>().First(button => words.Contains(button.Label.Shown));
        button.Click();
        if (!button.IsDestroyed && page.IsOpen)
            button.Click();
        CloseAll();
    }

    protected void CloseAll()
    {
        Game.Run(0.2f);
        while (PageStack.Top is { } top and not ScenePage)
            top.Close();
        Game.Run(0.3f);
    }

    private void Start()
    {
        Game = new Session(folder, MapManager.Hub);
        MyAdsMediation.Setup(new InstantAds());
        Game.Run(0.5f);
    }

    private sealed class InstantAds : IAdProvider
    {
        public event Action<AdRequest, AdEvent>? Reported;

        public bool IsReady(AdsType kind) => true;

        public void Show(AdRequest request)
        {
            foreach (var what in (AdEvent[])[AdEvent.Shown, AdEvent.Rewarded, AdEvent.Closed])
                Reported?.Invoke(request, what);
        }

        public void LoadInterstitial() { }

        public void SetBannerVisible(bool isVisible) { }
    }
}
