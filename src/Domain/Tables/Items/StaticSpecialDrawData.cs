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
/// The windows of special draws and event drops, which return every year. A file in the save folder can fix their ends instead: on each
/// line a name from <see cref="DrawRateUpEndDate"/>, "#" and a date such as 2030-12-31.
/// </summary>
public static class StaticSpecialDrawData
{
    public const string DatesFile = "EventDates.txt";

    private static readonly (DrawRateUpEndDate Key, int EndMonth, int EndDay, int Days, int Scale, int[] Pool)[] windows =
    [
        (DrawRateUpEndDate.SpecialPool, 3, 7, 90, 2, [.. Enumerable.Range(11401, 18)]),
        (DrawRateUpEndDate.PremiumWeaponX2, 3, 10, 90, 2, []),
        (DrawRateUpEndDate.PremiumEquipmentX2, 12, 10, 90, 2, []),
        (DrawRateUpEndDate.PremiumAccessoryX2, 12, 10, 90, 2, []),
        (DrawRateUpEndDate.EventDrop, 3, 31, 120, 0, []),
    ];

    private static readonly WorldLocal<string[]> overrides = new(static () => (World.Current.Files.ReadText(DatesFile) ?? "").Split('\n'));

    /// <summary>Each offer with the end of its running window, or of its last one.</summary>
    public static IReadOnlyDictionary<DrawRateUpEndDate, RateUpClass> RateUpMap =>
        windows.ToDictionary(
            static window => window.Key,
            static window => new RateUpClass(
                Override(window.Key) ?? LatestEnd(window.EndMonth, window.EndDay, window.Days),
                window.Scale,
                window.Pool
            )
        );

    /// <summary>How long an offer still runs; negative outside its window.</summary>
    public static TimeSpan TimeLeft(DrawRateUpEndDate key) => RateUpMap[key].endDate - Clock.UtcNow;

    /// <summary>The end of the latest window that has begun.</summary>
    private static DateTime LatestEnd(int month, int day, int days)
    {
        var end = new DateTime(Clock.UtcNow.Year + 1, month, day);
        while (end.AddDays(-days) > Clock.UtcNow)
            end = end.AddYears(-1);
        return end;
    }

    private static DateTime? Override(DrawRateUpEndDate key)
    {
        foreach (var line in overrides.Value)
        {
            if (
                line.Split('#') is [var name, var text]
                && name.Trim() == $"{key}"
                && DateTime.TryParse(text, CultureInfo.InvariantCulture, out var date)
            )
                return date;
        }
        return null;
    }
}
