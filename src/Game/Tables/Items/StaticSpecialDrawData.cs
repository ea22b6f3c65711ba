using System.Globalization;

namespace GreyBastion.Game;

/// <summary>What ends on a date of its own.</summary>
public enum DrawRateUpEndDate
{
    SpecialPool = 0,
    PremiumWeaponX2 = 1,
    PremiumEquipmentX2 = 2,
    PremiumAccessoryX2 = 3,
    EventDrop = 101,
}

/// <summary>A time of better draws: until when, the factor that players are shown, and what can be drawn.</summary>
public sealed record RateUpClass(DateTime endDate, int rateUpScale, params int[] itemIdList);

/// <summary>
/// Until when special draws and event drops last. Other dates can be named in a file beside the player's own: on each line a
/// name from <see cref="DrawRateUpEndDate"/>, "#" and a date such as 2030-12-31.
/// </summary>
public static class StaticSpecialDrawData
{
    public const string DatesFile = "EventDates.txt";

    private static readonly Dictionary<DrawRateUpEndDate, RateUpClass> rows = new()
    {
        [DrawRateUpEndDate.SpecialPool] = new(new(2020, 3, 7), 2, [.. Enumerable.Range(11401, 18)]),
        [DrawRateUpEndDate.PremiumWeaponX2] = new(new(2020, 3, 10), 2),
        [DrawRateUpEndDate.PremiumEquipmentX2] = new(new(2019, 12, 10), 2),
        [DrawRateUpEndDate.PremiumAccessoryX2] = new(new(2019, 12, 10), 2),
        [DrawRateUpEndDate.EventDrop] = new(new(2020, 3, 31), 0),
    };

    private static readonly WorldLocal<IReadOnlyDictionary<DrawRateUpEndDate, RateUpClass>> withDates =
        new(() => rows.ToDictionary(row => row.Key, row => row.Value with { endDate = NamedDate(row.Key) ?? row.Value.endDate }));

    public static IReadOnlyDictionary<DrawRateUpEndDate, RateUpClass> RateUpMap => withDates.Value;

    private static DateTime? NamedDate(DrawRateUpEndDate key)
    {
        foreach (var line in (World.Current.Files.ReadText(DatesFile) ?? "").Split('\n'))
        {
            if (line.Split('#') is [var name, var text] && name.Trim() == $"{key}"
                && DateTime.TryParse(text, CultureInfo.InvariantCulture, out var date))
                return date;
        }
        return null;
    }
}
