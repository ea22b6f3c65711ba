namespace GreyBastion.Domain;

/// <content>Dates as counted days, and days of the week. The game stores ticks, or a <see cref="DayStamp"/>.</content>
public static partial class CommonUtil
{
    /// <summary>The trusted time in days since the end of 1899, with the time of day as a fraction.</summary>
    public static double getTimeNowInJavaLong() => getTimeInJavaLong(VL_TimeUtils.Now);

    /// <summary>A date in such days.</summary>
    public static double getTimeInJavaLong(DateTime date) => date.ToOADate();

    /// <summary>The midnight after some of these days.</summary>
    public static DateTime getTimeFromJavaLong(long days) => DateTime.FromOADate(days);

    /// <summary>The next date on a day of the week; the same date if it is one.</summary>
    public static DateTime GetNextWeekday(DateTime start, DayOfWeek day) => start.AddDays((day - start.DayOfWeek + 7) % 7);
}
