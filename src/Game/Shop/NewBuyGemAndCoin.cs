using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Offers gems or coins for watching an ad, five times a day each.</summary>
public sealed class NewBuyGemAndCoin : Panel
{
    private const int ViewsPerDay = 5;
    private const int GemsPerView = 30;
    private const int CoinsPerView = 2000;

    private readonly bool isGems;
    private readonly Note dailyLimit = new() { Grow = 1, Align = Align.End };

    /// <summary>The offer for gems or for coins.</summary>
    public NewBuyGemAndCoin(Currency currency)
    {
        isGems = currency == Currency.Gems;
        (Colour, Line, Padding, Layout) = (Style.Sunk, Colour.Clear, new(16, 10, 10, 10), Layout.Row(10, across: Align.Centre));
        Children =
        [
            new CurrencyIcon(currency, 22),
            new Label($"+{Reward:n0}", 18)
            {
                IsBold = true,
                Wraps = false,
                Colour = Style.Gain,
            },
            dailyLimit,
            new TextButton(ShopTexts.WatchAd, Icons.Play) { Clicked = WatchAd },
        ];
        ShowRefresh();
    }

    /// <summary>Runs when an ad has paid, before the reward is shown.</summary>
    public Action? Rewarded { get; init; }

    private int Reward => isGems ? GemsPerView : CoinsPerView;

    private ref int Views =>
        ref isGems ? ref SaveDataManager.GetProfile().dailyGemViewCount : ref SaveDataManager.GetProfile().dailyCoinViewCount;

    /// <summary>Shows how many ads are left today.</summary>
    public void ShowRefresh() =>
        dailyLimit.Text = $"{GameLanguageManager.GetStringById(ShopTexts.AdsLeft)} {Math.Max(0, ViewsPerDay - Views)}/{ViewsPerDay}";

    private void WatchAd()
    {
        if (Views < ViewsPerDay)
        {
            OneAdsManager.PlayAds(Pay);
            return;
        }
        UIMessageManager.instance?.StartMessage(GameLanguageManager.GetStringById(ShopTexts.AdLimitReached), 2);
        SoundHandler.instance?.PlayQuickCloseMenu();
    }

    private void Pay()
    {
        Views++;
        if (isGems)
            ServerCommon.AddGem(Reward);
        else
            ServerCommon.AddCoin(Reward);
        SaveDataManager.SaveUserProfile_Locally();
        ShowRefresh();
        Rewarded?.Invoke();
        UIItemInfoBox.ShowMultipleLoot((isGems ? Currency.Gems : Currency.Coins).ItemId, Reward);
    }
}
