namespace GreyBastion.Game;

/// <summary>The road of a real-money purchase: cover, payment, receipt and grant. Each transaction grants once.</summary>
public static class ZN_PurchaseCenter
{
    private static readonly WorldLocal<IStoreProvider> provider = new(static () => new DemoStore());
    private static readonly WorldLocal<HashSet<string>> reported = new(static () => []);

    /// <summary>Whether anything can be bought for money. Without a store, no such offer opens by itself.</summary>
    public static bool IsOpen => provider.Value.IsInitialized;

    /// <summary>Starts the purchase of a product, unless something is in the way, which the player is told before he pays.</summary>
    /// <param name="productID">The store's product id.</param>
    /// <param name="granted">Runs after the grant.</param>
    public static void BuyProductID(string productID, Action? granted = null)
    {
        if (CorvinOverLay.instance != null)
            return;
        if (!IsOpen)
            Drop("BuyProductID FAIL. Not initialized.");
        else if (RealMoneyPacks.getPackageByProductID(productID) is not { } pack)
            Drop("BuyProductID: FAIL. Not purchasing product, either is not found or is not available for purchase");
        else if (CanBuy(pack))
        {
            Debug.Log($"Purchasing product asychronously: '{pack.StoreId}'");
            CorvinOverLay.OpenLoading();
            provider.Value.Buy(pack, transaction => ProcessPurchase(productID, transaction, granted));
        }

        static void Drop(string reason)
        {
            Debug.Log(reason);
            UIMessageManager.StartMessage(DialogTexts.StoreUnavailable);
        }
    }

    /// <summary>Whether the player can have a pack now; tells him why when he can't.</summary>
    public static bool CanBuy(PurchasePackByRealMoneyInformation pack)
    {
        if (pack.WhyNot(SaveDataManager.GetProfile()) is not { } refusal)
            return true;
        UIMessageManager.StartMessage(
            refusal.TextId == ShopTexts.StackFull && Goods.FirstOverflowing(pack.items, spare: 1) is { } line
                ? GameLanguageManager.Format(ShopTexts.TooMany, ("<ITEM>", (Text)line.ID))
                : (Text)refusal.TextId
        );
        return false;
    }

    /// <summary>Takes the store's report. A cancelled purchase, an unknown product and a known transaction grant nothing.</summary>
    public static void ProcessPurchase(string productID, string? transaction, Action? granted = null)
    {
        if (
            transaction == null
            || RealMoneyPacks.getPackageByProductID(productID) is not { } pack
            || SaveDataManager.GetProfile().grantedTransactions.Contains(transaction)
            || !reported.Value.Add(transaction)
        )
        {
            CorvinOverLay.CloseLoading();
            return;
        }
        if (pack.IsLocal)
        {
            RealMoneyPurchaseHandler.treatPurchase(pack);
            Finish(true);
            return;
        }
        var receipt = new MessagePurchase
        {
            actionType = ActionType.BuyDiamond,
            money = Math.Round(pack.prices, 2),
            diamond = pack.AmountOf(StaticWeaponData.GEM_ITEMID),
            result = [pack.packID],
        };
        MessageManager.inst.Send(ServerEvents.Purchase, receipt, autoRetry: true, mustSend: true, Finish);

        void Finish(bool isGranted)
        {
            CorvinOverLay.CloseLoading();
            reported.Value.Remove(transaction);
            if (!isGranted)
                return;
            SaveDataManager.GetProfile().grantedTransactions.Add(transaction);
            SaveDataManager.SaveUserProfile_Locally();
            granted?.Invoke();
        }
    }
}
