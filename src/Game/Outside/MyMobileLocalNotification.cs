namespace GreyBastion.Game;

/// <summary>Schedules the reminders that call the player back: after time away, and when a holiday event begins.</summary>
public static class MyMobileLocalNotification
{
    private const string Channel = "channel_id";
    private const int EventWeekKeys = 1007,
        EventTitles = 210000,
        EventTexts = 211000;

    /// <summary>Each reminder's preference key, delay and title; its text is the id after the title.</summary>
    private static readonly (string Key, int Hours, int TitleId)[] comeBack =
    [
        ("BackGame_18h", 18, LinkTexts.StillThere),
        ("BackGame_Day1", 24, LinkTexts.EnergyRestored),
        ("BackGame_Day3", 3 * 24, LinkTexts.SomethingMoved),
        ("BackGame_Day7", 7 * 24, LinkTexts.StillThere),
        ("BackGame_Day14", 14 * 24, LinkTexts.EnergyRestored),
        ("BackGame_Day28", 28 * 24, LinkTexts.SomethingMoved),
    ];

    /// <summary>Replaces every pending reminder, measured from now; with the setting off it only cancels them.</summary>
    public static void Renew()
    {
        if (OutsideServices.Current.Notifications is not { } service)
            return;
        service.RegisterChannel(Channel, "Default Channel", "Generic notifications");
        foreach (var (key, hours, titleId) in comeBack)
            SendNotification(service, key, TimeSpan.FromHours(hours), titleId, titleId + 1, "icon_0");

        var now = VL_TimeUtils.Now;
        foreach (
            var week in Enum.GetValues<EventWeekType>()
                .Where(static week => week != EventWeekType.NewHandDay && StaticEventWeekData.EventWeekReward(week).Count > 0)
        )
        {
            var (start, number) = (StaticEventWeekData.GetEventWeekStartDate(week, now), (int)week);
            SendNotification(
                service,
                $"{EventWeekKeys + number}",
                (start > now ? start : start.AddYears(1)) - now,
                EventTitles + number,
                EventTexts + number,
                "icon_1"
            );
        }
        World.Current.Preferences.Flush();
    }

    private static void SendNotification(INotificationService service, string key, TimeSpan delay, Text title, Text text, string icon)
    {
        var preferences = World.Current.Preferences;
        if (preferences.Has(key))
            service.Cancel(preferences.GetInt(key));
        preferences.Delete(key);
        if (LocalSaveManager.GetInt(LocalSaveKey.GameSetting_NotificationValue) == 0)
            preferences.Set(
                key,
                service.Schedule(new(Channel, title, text, icon, "iconsmall_0", World.Current.Time.GetLocalNow() + delay))
            );
    }
}
