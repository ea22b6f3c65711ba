namespace GreyBastion.LocalServer;

/// <summary>The server's side of a new day. It runs at midnight UTC on the trusted clock, or once after any absence.</summary>
internal static class DayChange
{
    private static readonly Action<UserProfile>[] resets =
    [
        .. AttributedMethods.With<OnNewDayAttribute>().Select(reset => reset.Method.CreateDelegate<Action<UserProfile>>()),
    ];

    /// <summary>Runs every <see cref="OnNewDayAttribute"/> method if the date has moved on since the last time.</summary>
    public static void RunIfDue()
    {
        if (!SaveDataManager.HasProfile || VL_TimeUtils.IsSyncing)
            return;
        PaidDays.Follow(SaveDataManager.GetProfile());
        var last = CorvinUtils.GetCountDownValue(VL_CountItem.ServerDay);
        var today = VL_TimeUtils.Now.Date.Ticks;
        // The weekly resets come right after midnight, and must find a day that hasn't begun.
        if (last == today || VL_TimeUtils.Now.Ticks == today)
            return;

        // A first day, or a date that was ahead, only moves the date.
        CorvinUtils.SetCountDownValue(VL_CountItem.ServerDay, today);
        var profile = SaveDataManager.GetProfile();
        // The device clock may have been wrong when the player was created.
        if (last == 0)
            profile.userCreateAccountTime = VL_TimeUtils.Now.Ticks;
        VL_DailyReset.CheckAllReset();
        LoginCalendar.EnsureExists(profile);
        EventRules.Enrol(profile);
        // A clock that was set back opens no calendar of an earlier month for another gift.
        if (last > today)
            foreach (var calendar in profile.events.OfType<LoginEvent>())
                calendar.tc = true;
        if (StoredDates.Begin(profile, DayStamp.Today) && last != 0 && last < today)
        {
            UnclaimedRewards.SendDaily(profile);
            foreach (var reset in resets)
                reset(profile);
        }
        SaveDataManager.SaveUserProfile_Locally();
    }
}
