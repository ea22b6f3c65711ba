namespace GreyBastion.Domain;

/// <summary>The holiday events and their daily gifts. Days begin at midnight UTC.</summary>
public static class StaticEventWeekData
{
    /// <summary>The length of the new-player event in whole days.</summary>
    private const int NewcomerDays = 14;

    private static readonly EventWeek[] weeks = [.. Sheet.Read(EventWeekRows.Sheet).Select(Week).OrderBy(week => (int)week.Event)];

    /// <summary>The two gifts of each day of an event, the first day first; nothing where there is no event.</summary>
    public static IReadOnlyList<IReadOnlyList<RewardsItemClass>> EventWeekReward(EventWeekType eventWeek) => Find(eventWeek)?.Days ?? [];

    /// <summary>The player's current event.</summary>
    public static EventWeekType GetCurrentEventWeek() =>
        GetCurrentEventWeek(VL_TimeUtils.Now, new DateTime(SaveDataManager.GetProfile().userCreateAccountTime));

    /// <summary>A player's event: the new-player event for young accounts and whenever there is no holiday.</summary>
    /// <param name="created">When the account was made.</param>
    public static EventWeekType GetCurrentEventWeek(DateTime now, DateTime created)
    {
        if ((now - created).Days <= NewcomerDays)
            return EventWeekType.NewHandDay;
        return Array.Find(weeks, week => week.IsHoliday && week.Start(now) <= now && now <= week.End(now).AddDays(1))?.Event
            ?? EventWeekType.NewHandDay;
    }

    /// <summary>The first day of a holiday; the given time for any other event.</summary>
    /// <param name="now">The time that selects the year; the present by default.</param>
    public static DateTime GetEventWeekStartDate(EventWeekType eventWeek, DateTime? now = null)
    {
        var moment = now ?? VL_TimeUtils.Now;
        return Find(eventWeek) is { IsHoliday: true } holiday ? holiday.Start(moment) : moment;
    }

    /// <summary>The last day of a holiday; the given time for any other event.</summary>
    /// <inheritdoc cref="GetEventWeekStartDate"/>
    public static DateTime GetEventWeekEndDate(EventWeekType eventWeek, DateTime? now = null)
    {
        var moment = now ?? VL_TimeUtils.Now;
        return Find(eventWeek) is { IsHoliday: true } holiday ? holiday.End(moment) : moment;
    }

    private static EventWeek? Find(EventWeekType eventWeek) => Array.Find(weeks, week => week.Event == eventWeek);

    private static EventWeek Week(SheetRow row) =>
        new(row.Named<EventWeekType>("event"), row.Text("first"), row.Text("last"), [.. row.Text("days").Split(',').Select(Day)]);

    private static IReadOnlyList<RewardsItemClass> Day(string gifts) =>
        gifts switch
        {
            "C" => SheetRow.ReadRewards("7001×1000,7802×5"),
            ['W', var rarity] => SheetRow.ReadRewards($"991{rarity}×5,9100×2"),
            ['A', var rarity] => SheetRow.ReadRewards($"992{rarity}×5,9100×2"),
            ['G', .. var gemsAndBox] => SheetRow.ReadRewards($"7003×{gemsAndBox.Replace("/", ",")}×1"),
            _ => SheetRow.ReadRewards(gifts.Replace('+', ',')),
        };

    /// <summary>
    /// An event and its gifts. A holiday lies between two days, written as 12-23; one that ends before it begins runs into the next year.
    /// </summary>
    private sealed record EventWeek(EventWeekType Event, string First, string Last, IReadOnlyList<IReadOnlyList<RewardsItemClass>> Days)
    {
        public bool IsHoliday => First.Length > 0;

        private bool SpansNewYear => string.CompareOrdinal(Last, First) < 0;

        public DateTime Start(DateTime now) => Of(First, now.Year - (SpansNewYear && IsInNewYear(now) ? 1 : 0));

        public DateTime End(DateTime now) => Of(Last, now.Year + (SpansNewYear && !IsInNewYear(now) ? 1 : 0));

        private bool IsInNewYear(DateTime now) => now.Date <= Of(Last, now.Year);

        private static DateTime Of(string day, int year) => new(year, int.Parse(day.AsSpan(0, 2)), int.Parse(day.AsSpan(3)));
    }
}
