namespace GreyBastion.Domain;

/// <summary>Dates as the numbers that the profile stores, such as 20240307.</summary>
public static class DayStamp
{
    /// <summary>Today by the trusted clock.</summary>
    public static int Today => Of(VL_TimeUtils.Now);

    /// <summary>The number of a day.</summary>
    public static int Of(DateTime day) => day.Year * 10000 + day.Month * 100 + day.Day;

    /// <summary>Clears the counters of watched ads, once a day.</summary>
    public static void ResetAdViews(UserProfile profile)
    {
        if (profile.dailyViewDate >= Today)
            return;
        profile.dailyViewDate = Today;
        profile.dailyGemViewCount = profile.dailyCoinViewCount = profile.dailyGearViewCount = profile.dailyWeaponViewCount = 0;
    }
}
