namespace GreyBastion.Domain;

/// <summary>A daily task: the count that it asks for, the points that it adds to the day's score, and what it pays.</summary>
public sealed record DailyTask(DailyMission Kind, int Required, int Score, RewardsItemClass Reward)
{
    /// <summary>Whether it takes other players.</summary>
    public bool NeedsOthers => Kind is DailyMission.WinPVP or DailyMission.SendFriendPoint or DailyMission.FinishCoopMission;

    /// <summary>Today's count, up to what is required.</summary>
    public int Progress(UserProfile profile) => Stored(profile) == DailyTasks.Collected ? Required : Math.Min(Required, Stored(profile));

    /// <summary>Whether it is open, done or paid.</summary>
    public RewardState State(UserProfile profile) => Rewards.StateOf(Stored(profile) == DailyTasks.Collected, Stored(profile) >= Required);

    private int Stored(UserProfile profile) => profile.userSettingMap.GetValueOrDefault(DailyTasks.SettingOf(Kind));
}
