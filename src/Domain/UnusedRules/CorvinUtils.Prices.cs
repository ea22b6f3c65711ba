using System.Globalization;

namespace GreyBastion.Domain;

/// <content>Prices in another currency. The game shows those of the shop's packs as they are: <see cref="RealMoneyPacks"/>.</content>
public static partial class CorvinUtils
{
    private const int RialPerDollar = 60000;

    /// <summary>A price in US dollars, such as $4.99, in Iranian rial. Full dollars are converted.</summary>
    public static string changeMenaPrize(string price)
    {
        var dollars = double.Parse(price.Replace("USD", "").Replace("$", "").Replace(" ", ""), CultureInfo.InvariantCulture);
        return string.Create(CultureInfo.InvariantCulture, $"{(long)(dollars + 0.5) * RialPerDollar:#,0} ریال");
    }
}
