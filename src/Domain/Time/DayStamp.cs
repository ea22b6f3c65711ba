namespace GreyBastion.Domain;

/// <summary>Dates as the numbers that the profile stores, such as 20240307.</summary>
public static class DayStamp
{
    /// <summary>Today by the trusted clock.</summary>
    public static int Today => VL_TimeUtils.Now is var now ? now.Year * 10000 + now.Month * 100 + now.Day : 0;

    /// <summary>Clears the counters of watched ads, once a day.</summary>
    public static void ResetAdViews(UserProfile profile)
    {
        if (profile.dailyViewDate >= Today)
            return;
        profile.dailyViewDate = Today;
        profile.dailyGemViewCount = profile.dailyCoinViewCount = profile.dailyGearViewCount = profile.dailyWeaponViewCount = 0;
    }
}
