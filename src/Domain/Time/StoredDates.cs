using System.Runtime.InteropServices;

namespace GreyBastion.Domain;

/// <summary>
/// The dates that a profile stores. A clock that was once ahead leaves them in the future, where they would block rewards for as long,
/// so they are pulled back to the present. The days that it gave are remembered, and don't pay again when they really come.
/// </summary>
public static class StoredDates
{
    private const int DaysKept = 400;

    /// <summary>What a reward's date may be at most, which is also its value right after a claim.</summary>
    private static readonly (int Key, Func<long> Latest)[] countDowns =
    [
        ((int)VL_CountItem.LastLoginDay, static () => VL_TimeUtils.Now.Date.Ticks),
        ((int)VL_CountItem.LastWeekOpen, VL_DailyReset.GetLastMondayTick),
        ((int)VL_CountItem.Campaign_StartDay, VL_DailyReset.GetLastMondayTick),
        ((int)VL_CountItem.Offline_LastTakeTime, static () => VL_TimeUtils.Now.Ticks),
        ((int)VL_CountItem.DailyLogin_RefreshDay, static () => VL_TimeUtils.Now.Date.Ticks),
        (WeaponShopCenter.FreeDrawKey, static () => Clock.UtcNow.Ticks),
        (FreeCard, static () => (Clock.UtcNow + CardDraws.FreeInterval).Ticks),
    ];

    /// <summary>The free card's date has a field of its own; this key only marks its row.</summary>
    private const int FreeCard = -1;

    /// <summary>The keys of two dates that have fields of their own.</summary>
    private const int Created = -2,
        NewcomerEnd = -3;

    private static readonly TimeSpan newcomerTime = TimeSpan.FromDays(PlayerEvents.NewcomerDays) - TimeSpan.FromTicks(1);

    /// <summary>Pulls every date that lies in the future back to the present.</summary>
    public static void PullBack(UserProfile profile)
    {
        BattlePass.TakeOver(profile);
        foreach (var (key, latest) in countDowns)
        {
            ref var date = ref Find(profile, key);
            if (date >= 0 && date <= latest())
                continue;
            if (date > 0)
                profile.datesAhead[key] = Math.Max(date, profile.datesAhead.GetValueOrDefault(key));
            date = Math.Clamp(date, 0, latest());
            if (key == (int)VL_CountItem.Campaign_StartDay)
                BattlePass.ReturnTo(profile, date);
        }
        var (now, today) = (VL_TimeUtils.Now, DayStamp.Today);
        PullBack(ref profile.lastEnergyRechargeTime, Clock.UtcNow);
        PullBack(profile, Created, ref profile.userCreateAccountTime, now, TimeSpan.Zero);
        (profile.dailyViewDate, profile.lastServerDate) = (Math.Min(profile.dailyViewDate, today), Math.Min(profile.lastServerDate, today));
        foreach (var newcomer in profile.events.OfType<SpecialEvent>())
            PullBack(profile, NewcomerEnd, ref newcomer.ab, now.Date + newcomerTime, newcomerTime);
        foreach (var fuse in profile.saveUpgradeStarItem.Values.SelectMany(static queue => queue))
            PullBack(ref fuse.getTime, Clock.UtcNow.AddSeconds(StarFuse.LongestWait(fuse)));
        PaidDays.Follow(profile);
    }

    /// <summary>Notes that a day has begun; false when it had begun before, by a clock that was ahead.</summary>
    public static bool Begin(UserProfile profile, int day)
    {
        if (profile.begunDays.Contains(day))
        {
            TakeAgain(profile);
            return false;
        }
        profile.begunDays.Add(day);
        if (profile.begunDays.Count > DaysKept)
            profile.begunDays.RemoveAt(0);
        return true;
    }

    /// <summary>Whether a day of the week that began on a Monday has begun before.</summary>
    public static bool HadWeekOf(UserProfile profile, DateTime monday) =>
        Enumerable.Range(0, 7).Any(day => profile.begunDays.Contains(DayStamp.Of(monday.AddDays(day))));

    /// <summary>Counts what was taken on this day, by the clock that was ahead, as taken today.</summary>
    private static void TakeAgain(UserProfile profile)
    {
        profile.dailyViewDate = DayStamp.Today;
        foreach (var (key, latest) in countDowns)
            if (profile.datesAhead.GetValueOrDefault(key) >= VL_TimeUtils.Now.Date.Ticks)
                Find(profile, key) = latest();
    }

    private static void PullBack(ref long date, DateTime latest) => date = Math.Clamp(date, 0, latest.Ticks);

    /// <summary>
    /// Pulls back the date of something that comes only once. If it was the clock that was behind, the date returns as soon as that is right.
    /// </summary>
    /// <param name="length">The time from the player's first day to that date.</param>
    private static void PullBack(UserProfile profile, int key, ref long date, DateTime latest, TimeSpan length)
    {
        date = Math.Max(0, date);
        if (date > latest.Ticks)
        {
            profile.datesAhead[key] = Math.Max(date, profile.datesAhead.GetValueOrDefault(key));
            date = latest.Ticks;
        }
        else if (profile.datesAhead.TryGetValue(key, out var first) && first <= latest.Ticks)
        {
            profile.datesAhead.Remove(key);
            var (from, to) = (FirstDay(date), FirstDay(first));
            // If the player has also played on days in between since then, the clock was right, and the first date was wrong.
            if (!profile.begunDays.Skip(profile.begunDays.LastIndexOf(from) + 1).Any(day => day > from && day < to))
                date = first;
        }

        int FirstDay(long ticks) => DayStamp.Of(new(Math.Max(0, ticks - length.Ticks)));
    }

    private static ref long Find(UserProfile profile, int key) =>
        ref key == FreeCard
            ? ref profile.freeGetCardTime
            : ref CollectionsMarshal.GetValueRefOrAddDefault(profile.userCountDown, key, out _);
}
