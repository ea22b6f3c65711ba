namespace GreyBastion.Domain;

/// <summary>Shortcuts to profile values that many pages show.</summary>
public static class GameData
{
    /// <summary>The player's coins.</summary>
    public static double coin
    {
        get => SaveDataManager.GetProfile().userCoin;
        set => SaveDataManager.GetProfile().userCoin = value;
    }

    /// <summary>Coins picked up in the running mission.</summary>
    public static double curryCoin
    {
        get => StaticHelper.GetCurrentWarrior().warriorCarryCoin;
        set => StaticHelper.GetCurrentWarrior().warriorCarryCoin = value;
    }

    /// <summary>The language of this device; all texts change with it.</summary>
    public static LanguageType localGameLanguage
    {
        get => UserBasicDataHelper.GetUserLanguage();
        set
        {
            UserBasicDataHelper.SetUserLanguage(value);
            GameLanguageManager.ChangeLanguage();
        }
    }
}
