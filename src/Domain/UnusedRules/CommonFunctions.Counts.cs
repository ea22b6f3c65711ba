using System.Globalization;

namespace GreyBastion.Domain;

/// <content>Short counts. The game writes every digit.</content>
public static partial class CommonFunctions
{
    /// <summary>A count, above 1000 in thousands: 2K or 1.50K.</summary>
    public static string NumberToStringPresentation(int number) =>
        number <= 1000 ? $"{number}"
        : number % 1000 == 0 ? $"{number / 1000}K"
        : string.Create(CultureInfo.InvariantCulture, $"{number / 1000m:0.00}K");
}
