namespace GreyBastion.Game;

/// <summary>The way to the store from pages and dialogs that lack gems or coins.</summary>
public static class GemShop
{
    /// <summary>Opens the store's coin page.</summary>
    [CurrencyStore(StaticWeaponData.COIN_ITEMID)]
    public static void GoShopBuyCoinPage() => GoShopPage(StorePage.Coins);

    /// <summary>Opens the store's gem page.</summary>
    [CurrencyStore(StaticWeaponData.GEM_ITEMID)]
    public static void GoShopBuyGemPage() => GoShopPage(StorePage.Gems);

    /// <summary>Opens a store page. Dialogs that would cover it are hidden until it closes, so the player returns to them.</summary>
    public static void Show(Page store)
    {
        var covering = PageStack.Pages.Where(page => page.Tier > store.Tier && page.IsActive).ToList();
        covering.ForEach(static page => page.IsActive = false);
        store.Open().Closed += () => covering.FindAll(static page => page.IsOpen).ForEach(static page => page.IsActive = true);
    }

    /// <summary>Coins and gems take each other's place, so that going to and fro between them piles up no pages.</summary>
    private static void GoShopPage(StorePage page)
    {
        if (PageStack.Top is not QP_MasterStore { Section: null or StorePage.Coins or StorePage.Gems } store)
            QP_MasterStore.Show(page);
        else if (store.Section != page)
            store.OnClickPage(page);
    }
}
