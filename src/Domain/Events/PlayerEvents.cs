namespace GreyBastion.Domain;

/// <summary>The login events and goal events that a player takes part in.</summary>
public static class PlayerEvents
{
    /// <summary>The length of the gift calendar that never ends.</summary>
    public const int GiftCalendarDays = 28;

    private const long LongestMonth = 31 * TimeSpan.TicksPerDay;

    /// <summary>The length of the newcomer event.</summary>
    public const int NewcomerDays = 7;

    /// <summary>The profile's first record of an event.</summary>
    public static MyEvent? GetTargetEvent(UserProfile profile, EventId id) => profile.events.Find(entry => entry.evid == id);

    /// <summary>What a day of the gift calendar pays, from 0.</summary>
    public static RewardsItemClass CalendarGift(int day)
    {
        var gift = GiftStaticData.GetGiftById(GiftID.DAILY_GIFT_1 + day)!;
        return Rewards.Of(gift.itemId, gift.quantity);
    }

    /// <summary>The events of the events page; the gift calendar is in the store.</summary>
    public static IEnumerable<MyEvent> Running(UserProfile profile) =>
        profile.events.Where(static entry =>
            entry is LoginEvent or SpecialEvent
            && entry.evid != EventId.MonthlyLogin28Gift
            && entry.ab >= VL_TimeUtils.Now.Ticks
            // A clock that was ahead may have opened a later month's calendar.
            && entry.ab < VL_TimeUtils.Now.Ticks + LongestMonth
        );

    /// <summary>Fills in the goals and gifts of events that came without them.</summary>
    public static void SetBackEventContent(IEnumerable<MyEvent> events)
    {
        foreach (var entry in events)
        {
            if (entry is SpecialEvent { evid: EventId.NewComer7Days, c.Count: 0 } special)
            {
                var content = InitEvents.Create_NewComer7Days();
                (special.pgg, special.c) = (content.pgg, content.c);
            }
            else if (entry is LoginEvent { evid: >= EventId.MonthlyLogin1 and <= EventId.MonthlyLogin12, eventGiftList: [] } login)
            {
                login.eventGiftList = InitEvents.Create_MonthlyLogin(VL_TimeUtils.Now.Year, login.evid - EventId.MonthlyLogin1 + 1).c;
            }
        }
    }

    /// <summary>The number of an event's gifts that wait.</summary>
    public static int CountReady(MyEvent entry, UserProfile profile, bool isSolo) =>
        entry switch
        {
            LoginEvent login => !login.tc && login.NextDay < login.eventGiftList.Length ? 1 : 0,
            SpecialEvent special => new EventGoals(special, profile, isSolo).CountReady(),
            _ => 0,
        };

    extension(LoginEvent calendar)
    {
        /// <summary>The first unclaimed day, from 0.</summary>
        public int NextDay => int.TrailingZeroCount(~calendar.cb);

        /// <summary>Days are claimed in order, one a day.</summary>
        public RewardState State(int day) => Rewards.StateOf(calendar.cb.ContainBit(day), !calendar.tc && day == calendar.NextDay);
    }
}
