namespace GreyBastion.Domain;

/// <summary>Formats remaining time.</summary>
public static partial class GetTextUtils
{
    /// <summary>Time left in days, hours and minutes, such as "1d 2h 5m ".</summary>
    public static string ToTimeLeft(TimeSpan left) =>
        (left.Days > 0 ? $"{left.Days}d " : "") + (left.Hours > 0 ? $"{left.Hours}h " : "") + $"{left.Minutes}m ";

    /// <summary>Time left in hours, minutes and seconds, such as "1h 5s ".</summary>
    public static string ToTimeLeft_1H(TimeSpan left) =>
        (left.Hours > 0 ? $"{left.Hours}h " : "") + (left.Minutes > 0 ? $"{left.Minutes}m " : "") + $"{left.Seconds}s ";
}
