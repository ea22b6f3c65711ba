namespace GreyBastion.Game;

/// <summary>Store purchases that are resolved on the device.</summary>
public static partial class CommonStoreManager
{
    /// <summary>Buys coins with gems, or says that the gems are short.</summary>
    public static void HandleBuyCoinsWithGem(IntD123 order)
    {
        var profile = SaveDataManager.GetProfile();
        if (Payment.Take(profile, Cost.Gems(CommonUtil.CalculateGemForCoin(order.int1))) is { } refusal)
        {
            refusal.Show();
            return;
        }
        ServerCommon.AddCoin(order.int1);
        SaveDataManager.SaveUserProfile_Locally();
        UIMessageManager.SuccessfulBuyCoinWithGem(new() { int1 = (int)profile.userCoin, int2 = (int)profile.userGem }, order.int1);
    }
}
