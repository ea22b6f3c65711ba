namespace GreyBastion.Ui;

/// <summary>The built-in provider. Its rewarded ad is the <see cref="AdBreakCard"/>; it has no interstitials and no banner.</summary>
internal sealed class AdBreakProvider : IAdProvider
{
    public event Action<AdRequest, AdEvent>? Reported;

    public bool IsReady(AdsType kind) => kind == AdsType.RewardedAds;

    public void Show(AdRequest request) => new AdBreakCard(what => Reported?.Invoke(request, what)).Open();

    public void LoadInterstitial() { }

    public void SetBannerVisible(bool isVisible) { }
}
