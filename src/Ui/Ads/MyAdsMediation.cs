namespace GreyBastion.Ui;

/// <summary>Connects an ad provider to the game: keeps the latest request's callbacks and runs them on the provider's events.</summary>
public sealed class MyAdsMediation
{
    private static readonly WorldLocal<MyAdsMediation> current = new(static () => new MyAdsMediation(new AdBreakProvider()));

    private AdRequest request;
    private Action? onSuccess;
    private Action? onFailure;

    private MyAdsMediation(IAdProvider provider)
    {
        Provider = provider;
        provider.Reported += OnReported;
    }

    internal static MyAdsMediation Current => current.Value;

    internal IAdProvider Provider { get; }

    /// <summary>Replaces the built-in ad break with another provider.</summary>
    public static void Setup(IAdProvider provider) => current.Value = new MyAdsMediation(provider);

    /// <summary>Replaces the pending callbacks and shows an ad; false when none is ready.</summary>
    internal bool TryShow(AdsType kind, Action? success, Action? failure)
    {
        request = new(kind, request.Number + 1);
        (onSuccess, onFailure) = (success, failure);
        if (!Provider.IsReady(kind))
            return false;
        Provider.Show(request);
        return true;
    }

    private void OnReported(AdRequest reported, AdEvent what)
    {
        if (reported.Kind == AdsType.Interstitial && what == AdEvent.Closed)
            Provider.LoadInterstitial();
        if (reported != request)
            return;
        if (reported.Kind == AdsType.Interstitial || what == AdEvent.Rewarded)
            RunOnce(ref onSuccess);
        else if (what == AdEvent.ShowFailed)
            RunOnce(ref onFailure);
    }

    private static void RunOnce(ref Action? pending)
    {
        var callback = pending;
        pending = null;
        callback?.Invoke();
    }
}
