namespace GreyBastion.Ui;

/// <summary>Rewarded ads for pages that ask whether one is ready before they offer it.</summary>
public static class AdsManager
{
    /// <summary>Whether a rewarded ad can be shown now.</summary>
    public static bool isAdsReady() => MyAdsMediation.Current.Provider.IsReady(AdsType.RewardedAds);
}
