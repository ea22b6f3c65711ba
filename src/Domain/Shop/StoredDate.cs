using System.Globalization;

namespace GreyBastion.Domain;

/// <summary>Dates in the device's preferences, stored as the decimal text of an OLE automation date.</summary>
public static class StoredDate
{
    private const double LastDay = 2_900_000;

    /// <summary>A stored date; a missing or unreadable one lies in 1899.</summary>
    public static DateTime Read(string key) =>
        DateTime.FromOADate(
            double.TryParse(World.Current.Preferences.GetText(key), NumberStyles.Float, CultureInfo.InvariantCulture, out var days)
            && days is > 0 and < LastDay
                ? days
                : 0
        );

    /// <summary>A stored date that can't be later than another one. If it is, a clock was ahead, and it is pulled back.</summary>
    public static DateTime Read(string key, DateTime latest)
    {
        if (Read(key) <= latest)
            return Read(key);
        Write(key, latest);
        return latest;
    }

    /// <summary>Stores a date at once.</summary>
    public static void Write(string key, DateTime date)
    {
        World.Current.Preferences.Set(key, date.ToOADate().ToString(CultureInfo.InvariantCulture));
        World.Current.Preferences.Flush();
    }
}
