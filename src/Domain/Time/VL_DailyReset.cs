namespace GreyBastion.Domain;

/// <summary>
/// The daily, weekly and battle pass resets. Each stores the midnight of its last run, so it runs once after any absence, not once per
/// missed day.
/// </summary>
public static partial class VL_DailyReset
{
    private static readonly TimeSpan day = TimeSpan.FromDays(1),
        week = TimeSpan.FromDays(7);

    /// <summary>Runs the resets that are due, and saves if any ran.</summary>
    public static void CheckAllReset()
    {
        var now = VL_TimeUtils.Now;
        StoredDates.PullBack(SaveDataManager.GetProfile());
        var isNewDay = now > LastReset(VL_CountItem.LastLoginDay) + day;
        var isNewWeek = now > LastReset(VL_CountItem.LastWeekOpen) + week;
        var isCampaignOver = now >= LastReset(VL_CountItem.Campaign_StartDay) + week;
        if ((isNewWeek || isCampaignOver) && StoredDates.HadWeekOf(SaveDataManager.GetProfile(), new(GetLastMondayTick())))
        {
            // The week has begun before, by a clock that was ahead, and doesn't pay again.
            CorvinUtils.SetCountDownValue(VL_CountItem.LastWeekOpen, GetLastMondayTick());
            CorvinUtils.SetCountDownValue(VL_CountItem.Campaign_StartDay, GetLastMondayTick());
            BattlePass.StartWeek(SaveDataManager.GetProfile(), GetLastMondayTick());
            isNewWeek = isCampaignOver = false;
        }
        if (isNewDay)
            DailyReset();
        if (isNewWeek)
            WeeklyResetReset();
        if (isCampaignOver)
            CampaignReset();
        if (isNewDay || isNewWeek || isCampaignOver)
            SaveDataManager.SaveUserProfile_Locally();
    }

    /// <summary>Midnight of the latest Monday, today's if it is one.</summary>
    public static long GetLastMondayTick()
    {
        var today = VL_TimeUtils.Now.Date;
        return today.AddDays(-(((int)today.DayOfWeek + 6) % 7)).Ticks;
    }

    /// <summary>Runs the daily reset.</summary>
    public static void DailyReset() => CorvinUtils.SetCountDownValue(VL_CountItem.LastLoginDay, VL_TimeUtils.Now.Date.Ticks);

    /// <summary>Runs the weekly reset, which restarts the lucky walk.</summary>
    public static void WeeklyResetReset()
    {
        CorvinUtils.SetCountDownValue(VL_CountItem.LastWeekOpen, GetLastMondayTick());
        var profile = SaveDataManager.GetProfile();
        profile.currentLuckyWalkRoundGameItem.Clear();
        profile.currentLuckyWalkRound = 1;
        profile.currentLuckyWalkStep = 1;
        profile.luckyWalkDrawTimes = 0;
    }

    /// <summary>Starts a new battle pass, clearing the old one and its kills.</summary>
    public static void CampaignReset()
    {
        if (CorvinUtils.GetCountDownValue(VL_CountItem.Campaign_StartDay) > 0)
            BattlePass.MailFreeRewards();
        CorvinUtils.SetCountDownValue(VL_CountItem.Campaign_StartDay, GetLastMondayTick());
        BattlePass.StartWeek(SaveDataManager.GetProfile(), GetLastMondayTick());
    }

    private static DateTime LastReset(VL_CountItem key) => new(CorvinUtils.GetCountDownValue(key));
}
