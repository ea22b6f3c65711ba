namespace GreyBastion.Domain;

/// <summary>The gifts of the running holiday or of the newcomer's weeks, which unlock day by day and are taken in order.</summary>
/// <param name="Week">The event.</param>
/// <param name="Start">When its first day began.</param>
/// <param name="End">Its last day.</param>
public sealed record EventWeekGifts(EventWeekType Week, DateTime Start, DateTime End)
{
    private const int NewcomerDays = 14;

    /// <summary>Plus the event: the setting that tells the year to which its count of taken days belongs.</summary>
    private const int FirstYearSetting = 5021000;

    /// <summary>The gifts of each of its days.</summary>
    public IReadOnlyList<IReadOnlyList<RewardsItemClass>> Days =>
        [.. StaticEventWeekData.EventWeekReward(Week).Take((End - Start).Days + 1)];

    /// <summary>The last unlocked day, counted from 0.</summary>
    public int Today => (VL_TimeUtils.Now - Start).Days;

    /// <summary>When the next day unlocks.</summary>
    public DateTime NextUnlock => Start.AddDays(Today + 1);

    /// <summary>The number of days taken: in this year's run of a holiday, or at all of the newcomer's weeks, which come only once.</summary>
    public int Taken =>
        Profile.userSettingMap.GetValueOrDefault(YearSetting, Start.Year) switch
        {
            _ when Week == EventWeekType.NewHandDay => Profile.eventWeekGotReward.GetValueOrDefault(Week),
            var year when year < Start.Year => 0,
            var year when year > Start.Year => Days.Count,
            _ => Profile.eventWeekGotReward.GetValueOrDefault(Week),
        };

    /// <summary>Whether a day waits to be taken.</summary>
    public bool HasReward => State(Taken) == RewardState.Ready;

    /// <summary>Whether it still runs, or has gifts left. Between holidays, only the newcomer's weeks are left to show.</summary>
    public bool IsOn => HasReward || VL_TimeUtils.Now < End.AddDays(1);

    private static UserProfile Profile => SaveDataManager.GetProfile();

    private int YearSetting => FirstYearSetting + (int)Week;

    /// <summary>The player's event now.</summary>
    public static EventWeekGifts Current()
    {
        var (week, created) = (StaticEventWeekData.GetCurrentEventWeek(), new DateTime(Profile.userCreateAccountTime));
        return week == EventWeekType.NewHandDay
            ? new(week, created, created.AddDays(NewcomerDays))
            : new(week, StaticEventWeekData.GetEventWeekStartDate(week), StaticEventWeekData.GetEventWeekEndDate(week));
    }

    /// <summary>Only the first untaken day can be ready.</summary>
    public RewardState State(int day) => Rewards.StateOf(day < Taken, day == Taken && day <= Today && day < Days.Count);

    /// <summary>Pays a day's gifts; nothing when it isn't that day's turn.</summary>
    public IReadOnlyList<RewardsItemClass> Claim(int day)
    {
        if (State(day) != RewardState.Ready)
            return [];
        (Profile.eventWeekGotReward[Week], Profile.userSettingMap[YearSetting]) = (day + 1, Start.Year);
        Rewards.Grant(Days[day]);
        return Days[day];
    }
}
