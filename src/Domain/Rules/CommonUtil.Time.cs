using System.Globalization;

namespace GreyBastion.Domain;

public static partial class CommonUtil
{
    /// <summary>Formats a duration as minutes and seconds, with hours and days when needed.</summary>
    public static string ConvertSecToTimeString(double seconds) => GetStringFromTimeSpan(TimeSpan.FromSeconds(seconds));

    /// <inheritdoc cref="ConvertSecToTimeString"/>
    public static string GetStringFromTimeSpan(TimeSpan span) =>
        span switch
        {
            { Days: > 0 } =>
                $"{span.Days}{GameLanguageManager.GetStringById(CommonTexts.DaysUnit)}, {span.Hours:00}:{span.Minutes:00}:{span.Seconds:00}",
            { Hours: > 0 } => $"{span.Hours:00}:{span.Minutes:00}:{span.Seconds:00}",
            _ => $"{span.Minutes:00}:{span.Seconds:00}",
        };

    /// <summary>Formats the last seconds of a countdown as seconds and tenths.</summary>
    public static string ConvertSecToTimeStringNervous(double seconds) => GetStringFromTimeSpanNervous(TimeSpan.FromSeconds(seconds));

    /// <inheritdoc cref="ConvertSecToTimeStringNervous"/>
    public static string GetStringFromTimeSpanNervous(TimeSpan span) =>
        string.Create(CultureInfo.InvariantCulture, $"{span.Seconds}.{span.Milliseconds / 100}");

    /// <summary>A height in feet and inches.</summary>
    public static string GenerateFeetInch(float centimetres)
    {
        var inches = centimetres * 0.393701f;
        var rest = inches % 12;
        return string.Create(CultureInfo.InvariantCulture, $"{(inches - rest) / 12:0}'{Rounding.Down(rest)}\"");
    }
}
