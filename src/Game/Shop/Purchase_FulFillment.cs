using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>What the shops share after a purchase: the currency display, the new totals and the purchase toast.</summary>
public static class Purchase_FulFillment
{
    /// <summary>The shops' currency display: gems, coins, emote tickets and PvP cash cards. It follows the profile by itself.</summary>
    public static Purse CreateDisplay()
    {
        var purse = new Purse(Currency.Gems, Currency.Coins);
        purse.AddCounter(new Image(Icons.Ticket, Style.Accent, 21), DialogTexts.EmoteTickets, static profile => profile.skinTicket);
        purse.AddCounter(new Image(Icons.Ticket, Palette.Fire, 21), DialogTexts.PvpCashCards, static profile => profile.pvpCashCard);
        return purse;
    }

    /// <summary>Takes over a reply's totals. A total whose whole part is already right keeps its fraction.</summary>
    public static void UpdateUIDisplay_Currency(int gem, int coin)
    {
        var profile = SaveDataManager.GetProfile();
        if ((long)profile.userGem != gem)
            profile.userGem = gem;
        if ((long)profile.userCoin != coin)
            profile.userCoin = coin;
    }

    /// <summary>Confirms a purchase with a toast.</summary>
    public static void SuccessfulPurchaseMessage(string itemName, int quantity, bool isPuzzle) =>
        UIMessageManager.instance?.StartMessage(
            GameLanguageManager.Format(
                isPuzzle ? DialogTexts.PurchasedPuzzles : DialogTexts.Purchased,
                ("<ITEM>", itemName),
                ("<VALUE>", quantity)
            ),
            2
        );
}
