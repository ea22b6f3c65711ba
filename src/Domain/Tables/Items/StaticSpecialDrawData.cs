using System.Globalization;

namespace GreyBastion.Domain;

/// <summary>The timed offers, each with its own end date.</summary>
public enum DrawRateUpEndDate
{
    SpecialPool = 0,
    PremiumWeaponX2 = 1,
    PremiumEquipmentX2 = 2,
    PremiumAccessoryX2 = 3,
    EventDrop = 101,
}

/// <summary>A rate-up period: its end, the factor shown to players, and the items that can be drawn.</summary>
public sealed record RateUpClass(DateTime endDate, int rateUpScale, params int[] itemIdList);

/// <summary>
/// The end dates of special draws and event drops. A file in the save folder can override them: on each line a name from
/// <see cref="DrawRateUpEndDate"/>, "#" and a date such as 2030-12-31.
/// </summary>
public static class StaticSpecialDrawData
{
    public const string DatesFile = "EventDates.txt";

    private static readonly WorldLocal<IReadOnlyDictionary<DrawRateUpEndDate, RateUpClass>> rateUps = new(() =>
        new Dictionary<DrawRateUpEndDate, RateUpClass>
        {
            [DrawRateUpEndDate.SpecialPool] = new(
                EndOf(DrawRateUpEndDate.SpecialPool, new(2020, 3, 7)),
                2,
                [.. Enumerable.Range(11401, 18)]
            ),
            [DrawRateUpEndDate.PremiumWeaponX2] = new(EndOf(DrawRateUpEndDate.PremiumWeaponX2, new(2020, 3, 10)), 2),
            [DrawRateUpEndDate.PremiumEquipmentX2] = new(EndOf(DrawRateUpEndDate.PremiumEquipmentX2, new(2019, 12, 10)), 2),
            [DrawRateUpEndDate.PremiumAccessoryX2] = new(EndOf(DrawRateUpEndDate.PremiumAccessoryX2, new(2019, 12, 10)), 2),
            [DrawRateUpEndDate.EventDrop] = new(EndOf(DrawRateUpEndDate.EventDrop, new(2020, 3, 31)), 0),
        }
    );

    public static IReadOnlyDictionary<DrawRateUpEndDate, RateUpClass> RateUpMap => rateUps.Value;

    /// <summary>The date from the file, or the default.</summary>
    private static DateTime EndOf(DrawRateUpEndDate key, DateTime fallback)
    {
        foreach (var line in (World.Current.Files.ReadText(DatesFile) ?? "").Split('\n'))
        {
            if (
                line.Split('#') is [var name, var text]
                && name.Trim() == $"{key}"
                && DateTime.TryParse(text, CultureInfo.InvariantCulture, out var date)
            )
                return date;
        }
        return fallback;
    }
}
