namespace GreyBastion.Game;

/// <summary>Resolves what stores sell on this device.</summary>
public static partial class CommonStoreManager
{
    /// <summary>Buys coins with gems. Whoever asks has made sure that there are enough gems.</summary>
    public static void HandleBuyCoinsWithGem(IntD123 order)
    {
        ServerCommon.AddCoin(order.int1);
        ServerCommon.AddGem(-CommonUtil.CalculateGemForCoin(order.int1));
        var profile = SaveDataManager.GetProfile();
        UIMessageManager.instance?.SuccessfulBuyCoinWithGem(new() { int1 = (int)profile.userCoin, int2 = (int)profile.userGem }, order.int1);
    }
}
