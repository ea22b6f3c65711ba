namespace GreyBastion.Domain;

/// <summary>The marks that hold when each training pack was last bought.</summary>
public static class CorvinPrefName
{
    private const int FirstTrainingPack = 13021;

    private static readonly string[] keys = ["TPBuyTime_Survival", "TPBuyTime_Warrior", "TPBuyTime_Heroicl"];

    /// <summary>The key of a training pack.</summary>
    public static string Of(int packID) => keys[packID - FirstTrainingPack];
}
