namespace GreyBastion.Game;

/// <summary>What the shops share after a purchase: the new totals and the toast.</summary>
public static class Purchase_FulFillment
{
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
        UIMessageManager.StartMessage(
            GameLanguageManager.Format(
                isPuzzle ? DialogTexts.PurchasedPuzzles : DialogTexts.Purchased,
                ("<ITEM>", itemName),
                ("<VALUE>", quantity)
            ),
            2
        );
}
