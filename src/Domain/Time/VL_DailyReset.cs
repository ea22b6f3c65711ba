namespace GreyBastion.Domain;

/// <summary>
/// What starts afresh each day, each week and each battle pass. Each keeps the midnight it last began at, so that after any
/// absence it starts afresh once and not once for every day missed.
/// </summary>
public static class VL_DailyReset
{
    private static readonly TimeSpan day = TimeSpan.FromDays(1), week = TimeSpan.FromDays(7);

    /// <summary>Starts afresh whatever is due, and saves if anything was.</summary>
    public static void CheckAllReset()
    {
        var now = VL_TimeUtils.Now;
        var isNewDay = now > Anchor(VL_CountItem.LastLoginDay) + day;
        var isNewWeek = now > Anchor(VL_CountItem.LastWeekOpen) + week;
        var isCampaignOver = now >= Anchor(VL_CountItem.Campaign_StartDay) + week;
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

    /// <summary>Begins a new day.</summary>
    public static void DailyReset() => CorvinUtils.SetCountDownValue(VL_CountItem.LastLoginDay, VL_TimeUtils.Now.Date.Ticks);

    /// <summary>Begins a new week, and with it a new lucky walk.</summary>
    public static void WeeklyResetReset()
    {
        CorvinUtils.SetCountDownValue(VL_CountItem.LastWeekOpen, GetLastMondayTick());
        var profile = SaveDataManager.GetProfile();
        profile.currentLuckyWalkRoundGameItem.Clear();
        profile.currentLuckyWalkRound = 1;
        profile.currentLuckyWalkStep = 1;
        profile.luckyWalkDrawTimes = 0;
    }

    /// <summary>Begins a new battle pass; the old one and its kills are over.</summary>
    public static void CampaignReset()
    {
        CorvinUtils.SetCountDownValue(VL_CountItem.Campaign_StartDay, GetLastMondayTick());
        var profile = SaveDataManager.GetProfile();
        profile.battlePassKill = 0;
        profile.haveBattlePass = false;
    }

    private static DateTime Anchor(VL_CountItem key) => new(CorvinUtils.GetCountDownValue(key));
}
