namespace GreyBastion.LocalServer;

/// <summary>What the player may do or claim once a day.</summary>
internal static class DailyLimits
{
    /// <summary>The setting that counts collected milestones; the progress of each daily task follows it.</summary>
    public const int FirstDailyTaskSetting = 2530;

    private const int LastDailyTaskSetting = 2541;

    [OnNewDay]
    private static void Reset(UserProfile profile)
    {
        for (var setting = FirstDailyTaskSetting; setting <= LastDailyTaskSetting; setting++)
            profile.userSettingMap.Remove(setting);
        profile.dailyCounter.Clear();
        profile.commonBits = profile.commonBits.RemoveBit(FreeOffers.SupplyClaimedBit);
        profile.userMissionBattleTimes.Clear();
    }
}
