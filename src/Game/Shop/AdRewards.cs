namespace GreyBastion.Game;

/// <summary>Gems and coins for rewarded ads. Each kind has one daily limit, wherever it is offered.</summary>
public static class AdRewards
{
    /// <summary>How many ads for a currency still pay today.</summary>
    public static int ViewsLeft(Currency currency) => Math.Max(0, FreeOffers.AdsPerDay - Views(currency));

    /// <summary>A number of ads that are left, in words.</summary>
    public static string Describe(int viewsLeft) => $"{(Text)ShopTexts.AdsLeft} {viewsLeft}/{FreeOffers.AdsPerDay}";

    /// <summary>Plays an ad and pays for it, or says that none is left.</summary>
    /// <param name="currency">Gems or coins.</param>
    /// <param name="amount">What the ad pays.</param>
    /// <param name="rewarded">Runs when it has paid, before the reward is shown.</param>
    public static void Watch(Currency currency, int amount, Action? rewarded = null)
    {
        if (ViewsLeft(currency) == 0)
        {
            UIMessageManager.StartMessage(ShopTexts.AdLimitReached);
            SoundHandler.instance?.PlayQuickCloseMenu();
            return;
        }
        OneAdsManager.PlayAds(() =>
        {
            Views(currency)++;
            InventoryDataManager.AddItemToInventory(currency.ItemId, amount);
            SaveDataManager.SaveUserProfile_Locally();
            rewarded?.Invoke();
            RewardDisplay.Show(Rewards.Of(currency.ItemId, amount));
        });
    }

    private static ref int Views(Currency currency)
    {
        var profile = SaveDataManager.GetProfile();
        return ref currency == Currency.Gems ? ref profile.dailyGemViewCount : ref profile.dailyCoinViewCount;
    }
}
