namespace GreyBastion.Domain;

/// <summary>A player's standing in an event of goals.</summary>
/// <param name="special">The event's record.</param>
/// <param name="profile">The player.</param>
/// <param name="isSolo">Whether there is no server: goals that take other players are left out, and the progress gifts come sooner.</param>
public sealed class EventGoals(SpecialEvent special, UserProfile profile, bool isSolo)
{
    /// <summary>The last unlocked day, from 0.</summary>
    public int Today => (VL_TimeUtils.Now - new DateTime(special.ab + 1).AddDays(-special.c.Count)).Days;

    /// <summary>The points of all offered goals.</summary>
    public int MaxPoints => special.c.Keys.SelectMany(OfDay).Sum(static goal => goal.rwp);

    /// <summary>The offered goals of a day.</summary>
    public IEnumerable<EventGoal> OfDay(int day) =>
        special.c[day].evg.Where(goal => !(isSolo && goal.egt is >= EventGoalType.PVPLevel and <= EventGoalType.PVPRank));

    /// <summary>The player's count for a goal.</summary>
    public int Progress(EventGoal goal) =>
        goal.egt switch
        {
            EventGoalType.CharacterLevel => CommonUtil.HighestLevelOf(profile.userWarriorMap[1]),
            EventGoalType.WarriorPower => Rounding.Nearest(QP_WarriorHelper.SheetOf(profile.userWarriorMap[1]).power),
            EventGoalType.MainQuestFloor => profile.userReachFloor,
            EventGoalType.PVPLevel => profile.pvpTotalRecord.PvpLevel,
            EventGoalType.PVPRank => profile.pvpTotalRecord.HighestSegment,
            // The other goals are named after their counters.
            _ => Enum.TryParse<CounterType>($"{goal.egt}", out var counter)
                ? (int)Math.Min(int.MaxValue, profile.GetOverallCounter(counter))
                : 0,
        };

    /// <summary>A goal can be claimed from its day on.</summary>
    public RewardState State(int day, EventGoal goal) =>
        Rewards.StateOf(special.glcb.ContainBit(goal.egid), day <= Today && Progress(goal) >= goal.cta);

    /// <summary>The points that a progress gift takes, in fives.</summary>
    public int Required(int gift) =>
        special.pgg[gift].cta * MaxPoints / special.c.Values.Sum(static day => day.evg.Sum(static goal => goal.rwp)) / 5 * 5;

    /// <summary>Whether a progress gift is out of reach, reached or paid.</summary>
    public RewardState GiftState(int gift) => Rewards.StateOf(special.pcb.ContainBit(gift), special.p >= Required(gift));

    /// <summary>The number of a day's goals that wait.</summary>
    public int CountReady(int day) => OfDay(day).Count(goal => State(day, goal) == RewardState.Ready);

    /// <summary>The goals of all days that wait.</summary>
    public IEnumerable<EventGoal> Ready() =>
        special.c.Keys.SelectMany(day => OfDay(day).Where(goal => State(day, goal) == RewardState.Ready));

    /// <summary>The number of goals and progress gifts that wait.</summary>
    public int CountReady() => Ready().Count() + special.pgg.Keys.Count(gift => GiftState(gift) == RewardState.Ready);
}
