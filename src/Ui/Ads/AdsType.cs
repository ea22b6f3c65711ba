namespace GreyBastion.Ui;

/// <summary>The kinds of full-screen ad.</summary>
public enum AdsType
{
    /// <summary>A video that pays a reward when it is watched to its end.</summary>
    RewardedAds = 0,

    /// <summary>A short ad before a step, which goes on whatever happens.</summary>
    Interstitial = 1,
}
