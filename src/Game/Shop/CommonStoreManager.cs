namespace GreyBastion.Game;

/// <summary>Store purchases that are resolved on the device.</summary>
public static partial class CommonStoreManager
{
    /// <summary>Buys coins with gems. The caller has checked the gem balance.</summary>
    public static void HandleBuyCoinsWithGem(IntD123 order)
    {
        ServerCommon.AddCoin(order.int1);
        ServerCommon.AddGem(-CommonUtil.CalculateGemForCoin(order.int1));
        var profile = SaveDataManager.GetProfile();
        UIMessageManager.instance?.SuccessfulBuyCoinWithGem(
            new() { int1 = (int)profile.userCoin, int2 = (int)profile.userGem },
            order.int1
        );
    }
}
