namespace GreyBastion.Game;

/// <summary>Offers a reward for watching an ad.</summary>
public sealed class UIPayWatchVideo : PromptDialog
{
    private UIPayWatchVideo(Text title, Text content, Action rewarded)
        : base(title, content) =>
        Buttons = [CancelButton(ShopTexts.NotNow), ConfirmButton(ShopTexts.WatchAd, () => AdsManager.ShowAds_Reward_Video(rewarded))];

    /// <summary>Shows the offer; the action runs once the ad was watched.</summary>
    public static void AskToWatchVideo(Text title, Text content, Action rewarded) => new UIPayWatchVideo(title, content, rewarded).Open();

    [PageSample]
    private static void Sample() =>
        AskToWatchVideo(ShopTexts.WatchAd, ShopTexts.WatchAdQuestion, static () => ShopNotices.Toast(ShopTexts.Claimed));
}
