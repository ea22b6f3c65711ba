namespace GreyBastion.Ui;

/// <summary>How features show ads. Only the latest request's callbacks are kept.</summary>
public static class OneAdsManager
{
    private const string NotReadyNotice = "Ad is not Ready";

    /// <summary>Whether the ad skip card gives the rewards of ads without them.</summary>
    public static bool SkipsRewardedAds => SaveDataManager.HasProfile && SaveDataManager.GetProfile().SkippedAdTime > Clock.UtcNow.Ticks;

    private static bool HasAdPass => SaveDataManager.HasProfile && SaveDataManager.GetProfile().adPassPurchased == 1;

    /// <summary>Plays a rewarded ad, or pays at once with the ad skip card. Neither callback runs when the player skips it or none is ready.</summary>
    /// <param name="success">Runs when the reward was earned.</param>
    /// <param name="failure">Runs when the ad failed to show.</param>
    public static void PlayAds(Action? success, Action? failure = null)
    {
        if (SkipsRewardedAds)
            success?.Invoke();
        else if (!MyAdsMediation.Current.TryShow(AdsType.RewardedAds, success, failure))
            VL_TopNoticeManager.instance.AddNotice(NotReadyNotice);
    }

    /// <summary>Shows an interstitial before a step. The step runs exactly once; at once with the ad pass, or when no ad can be shown.</summary>
    public static void Play5SecVideo(Action step)
    {
        var hasRun = false;
        var isShowing = false;
        if (!HasAdPass)
            Guarded(() => isShowing = MyAdsMediation.Current.TryShow(AdsType.Interstitial, RunStep, null));
        if (!isShowing)
            RunStep();

        void RunStep()
        {
            if (hasRun)
                return;
            hasRun = true;
            Guarded(step);
        }
    }

    /// <summary>Shows the banner, unless the player owns the ad pass.</summary>
    public static void ShowBanner() => Guarded(static () => MyAdsMediation.Current.Provider.SetBannerVisible(!HasAdPass));

    /// <summary>Hides the banner.</summary>
    public static void HideBanner() => Guarded(static () => MyAdsMediation.Current.Provider.SetBannerVisible(false));

    private static void Guarded(Action action)
    {
        try
        {
            action();
        }
        catch (Exception error)
        {
            Debug.LogException("Ads", error);
        }
    }
}
