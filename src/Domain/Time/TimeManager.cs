namespace GreyBastion.Domain;

/// <summary>Formats durations.</summary>
public static partial class TimeManager
{
    /// <summary>Such as 02:05, or 01:02:05 from an hour on.</summary>
    public static string SecToStringTime(int seconds) =>
        seconds < 3600 ? $"{seconds / 60:00}:{seconds % 60:00}" : $"{seconds / 3600:00}:{seconds / 60 % 60:00}:{seconds % 60:00}";
}
