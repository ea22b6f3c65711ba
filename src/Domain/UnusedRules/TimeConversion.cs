namespace GreyBastion.Domain;

/// <summary>Dates as milliseconds since 1970, which other systems count in. The game stores ticks.</summary>
public static class TimeConversion
{
    public static long ToMillis(DateTime date) => (date - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond;

    public static DateTime ToDateTime(long millis) => DateTime.UnixEpoch.AddMilliseconds(millis);
}
