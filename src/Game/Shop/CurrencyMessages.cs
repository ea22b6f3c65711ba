namespace GreyBastion.Game;

/// <summary>What the player is told about missing and bought currency.</summary>
public static class CurrencyMessages
{
    extension(UIMessageManager)
    {
        /// <summary>Tells how many gems are missing; <paramref name="then"/> runs on the way to the store.</summary>
        public static void MissingGemPage(int missing, Action? then = null) => new MissingCurrencyDialog(Cost.Gems(missing), then).Open();

        /// <summary>Tells how many PvP points are missing; <paramref name="then"/> runs on the way to the store.</summary>
        public static void MissingPvpCashPage(int missing, Action? then = null) =>
            new MissingCurrencyDialog(Cost.PvpPoints(missing), then).Open();

        /// <summary>Offers missing coins for gems; <paramref name="then"/> runs once they are bought.</summary>
        public static void BuyCoinsWithGem(int coins, Action? then) => new MissingCurrencyDialog(Cost.Coins(coins), then).Open();

        /// <summary>Takes over the totals after a coin purchase, and continues with what the coins were needed for.</summary>
        public static void SuccessfulBuyCoinWithGem(IntD123 totals, int coins)
        {
            Purchase_FulFillment.UpdateUIDisplay_Currency(gem: totals.int2, coin: totals.int1);
            SaveDataManager.SaveUserProfile_Locally();
            var name = GameLanguageManager.GetStringById(CommonTexts.Coins);
            UIMessageManager.StartMessage(GameLanguageManager.Format(GearTexts.Received, ("<ITEM>", name), ("<NUMBER>", $"{coins:n0}")));
            MissingCurrencyDialog.instance?.WaitBuyCoinActionAndDoOtherAction();
            SoundHandler.instance?.PlaySuccessGain();
        }
    }

    [OffersCurrency(StaticWeaponData.GEM_ITEMID)]
    [OffersCurrency(StaticWeaponData.PVPPOINT_ITEMID)]
    private static void Offer(Cost price, Action? retry) => new MissingCurrencyDialog(Missing(price), null).Open();

    [OffersCurrency(StaticWeaponData.COIN_ITEMID)]
    private static void OfferCoins(Cost price, Action? retry) => new MissingCurrencyDialog(Missing(price), retry).Open();

    private static Cost Missing(Cost price) => price with { Amount = Shortage.Of(price) };
}
