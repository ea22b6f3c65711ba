namespace GreyBastion.Fight;

/// <summary>The defeats since the last mission that was won. After several, the defeat screen gives advice.</summary>
public static class LossStreak
{
    /// <summary>The defeats in a row from which on the defeat screen gives advice.</summary>
    public const int NeedsAdvice = 2;

    private const int Setting = 5046000;

    public static int Count
    {
        get => ServerCommon.GetUserSetting(SaveDataManager.GetProfile(), Setting);
        set => ServerCommon.SetUserSetting(SaveDataManager.GetProfile(), Setting, value);
    }
}
