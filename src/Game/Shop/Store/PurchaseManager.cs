namespace GreyBastion.Game;

/// <summary>Sells the store's offers for gems and coins, on the device.</summary>
public static class PurchaseManager
{
    /// <summary>Whether <see cref="Ask"/> asks first. The free cloak and materials need no question.</summary>
    public static bool NeedsQuestion(GemShopItem item) =>
        item.Cost.Amount > 0 && item.Type is not (GemShopItem.Kind.Stones or GemShopItem.Kind.Books);

    /// <summary>Asks whether to buy an offer, or helps to get what is missing.</summary>
    public static void Ask(GemShopItem item, Text name, Action? bought = null)
    {
        if (Shortage.Report(item.Cost, () => Ask(item, name, bought)))
            return;
        if (!NeedsQuestion(item))
            Buy();
        else
            UIActionMessageManager.ActionMessage(
                GameLanguageManager.Format(
                    ShopTexts.BuyQuestion,
                    ("<ITEM>", name),
                    ("<COST>", ShopNotices.Describe(Goods.Of(item.Cost.Currency.ItemId, item.Cost.Amount)))
                ),
                item.Cost,
                Buy
            );

        void Buy()
        {
            if (BuyNonGemItemInShop(item))
                bought?.Invoke();
        }
    }

    /// <summary>Buys an offer and shows the goods; false when it was refused, which the player is told.</summary>
    public static bool BuyNonGemItemInShop(GemShopItem item)
    {
        if (item.Sell(SaveDataManager.GetProfile()) is { } refusal)
        {
            refusal.Show();
            return false;
        }
        SaveDataManager.SaveUserProfile_Locally();
        RewardDisplay.Show(item.Contents);
        return true;
    }
}
