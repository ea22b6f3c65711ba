namespace GreyBastion.Domain;

/// <content>Whole seconds between dates, and as a shorter text.</content>
public static partial class TimeManager
{
    /// <summary>The seconds from one date to another, rounded to the nearest.</summary>
    public static int CalculateTravelTimeToSecond(DateTime in_preDateTime, DateTime in_currentDataTime) =>
        (int)Math.Round((in_currentDataTime - in_preDateTime).TotalSeconds);

    /// <summary>A duration without empty minutes, such as 45 or 02:05; the game uses <see cref="SecToStringTime"/>.</summary>
    public static string SecToStringShortTime(int seconds) => seconds < 60 ? $"{seconds:00}" : SecToStringTime(seconds);
}
