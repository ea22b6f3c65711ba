namespace GreyBastion.Domain;

/// <content>Dates in words. The game shows how much time is left.</content>
public static partial class GetTextUtils
{
    /// <summary>A date and its time, such as 2024-3-5 (UTC+0)7:5.</summary>
    public static string ToDateForm(DateTime date) => $"{date.Year}-{date.Month}-{date.Day} (UTC+0){date.Hour}:{date.Minute}";
}
