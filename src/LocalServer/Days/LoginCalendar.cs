namespace GreyBastion.LocalServer;

/// <summary>The 28-day gift event, which every player has and which never ends.</summary>
internal static class LoginCalendar
{
    /// <summary>The player's calendar, created when it is missing.</summary>
    public static LoginEvent EnsureExists(UserProfile profile)
    {
        if (profile.events.Find(entry => entry.evid == EventId.MonthlyLogin28Gift) is LoginEvent existing)
            return existing;
        var calendar = new LoginEvent
        {
            evid = EventId.MonthlyLogin28Gift,
            ab = DateTime.MaxValue.Ticks,
            eventGiftList = [.. Enumerable.Range(0, PlayerEvents.GiftCalendarDays).Select(day => GiftID.DAILY_GIFT_1 + day)],
        };
        profile.events.Add(calendar);
        return calendar;
    }

    [OnNewDay]
    private static void StartOverWhenFull(UserProfile profile)
    {
        var calendar = EnsureExists(profile);
        if (calendar.cb.ContainAllBits(PlayerEvents.GiftCalendarDays))
            calendar.cb = 0;
    }
}
