using System.Globalization;

namespace GreyBastion.Domain;

/// <summary>Dates among the <see cref="OfferMarks"/>, stored as the decimal text of an OLE automation date.</summary>
public static class StoredDate
{
    private const double LastDay = 2_900_000;

    /// <summary>A stored date; a missing or unreadable one lies in 1899.</summary>
    public static DateTime Read(string key) =>
        DateTime.FromOADate(
            double.TryParse(OfferMarks.GetText(key), NumberStyles.Float, CultureInfo.InvariantCulture, out var days)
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

    /// <summary>Stores a date.</summary>
    public static void Write(string key, DateTime date) => OfferMarks.Set(key, date.ToOADate().ToString(CultureInfo.InvariantCulture));
}
