namespace GreyBastion.Ui;

/// <summary>A source of ads.</summary>
public interface IAdProvider
{
    /// <summary>Raised on the main thread as an ad plays.</summary>
    event Action<AdRequest, AdEvent>? Reported;

    /// <summary>Whether an ad of a kind can be shown now.</summary>
    bool IsReady(AdsType kind);

    /// <summary>Shows an ad, replacing one that is still playing.</summary>
    void Show(AdRequest request);

    /// <summary>Loads the next interstitial.</summary>
    void LoadInterstitial();

    /// <summary>Shows or hides the banner at the bottom of the screen.</summary>
    void SetBannerVisible(bool isVisible);
}
