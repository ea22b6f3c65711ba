namespace GreyBastion.Game;

/// <summary>Asks the server for shop packs and for the limited shop's stock.</summary>
public static class InGameShopPurchase
{
    /// <summary>Buys a shop pack, or says what is missing.</summary>
    public static void SendRequest_PurchaseByPackID(int packID)
    {
        if (!Shortage.Report(ShopPacks.GetTargetShopInfo(packID)!.Cost))
            MessageManager.GetData(ActionType.PurchaseByPackID, packID);
    }

    /// <summary>Draws a new stock, for gems or for nothing.</summary>
    public static void SendRequest_RefreshLimitPurchaseList(bool isFree) =>
        MessageManager.GetData(isFree ? ActionType.RefreshLimitPurchasing_Free : ActionType.RefreshLimitPurchasing);

    /// <summary>Buys one of the boxes 1 to 5.</summary>
    public static void SendRequest_GemPurchaseLimitBonusItem(int box) => MessageManager.GetData(ActionType.IapLimitItemPurchase, box);

    /// <summary>Claims the free box.</summary>
    public static void SendRequest_FreeClaimLimitBonusItem() => MessageManager.GetData(ActionType.IapLimitItemFreeClaim, 0);
}
