namespace GreyBastion.Domain;

/// <summary>The rewards for the day's score, which are claimed in order.</summary>
public static class DailyMilestones
{
    /// <summary>How many there are.</summary>
    public const int Count = 6;

    private const int Stone = 7802;

    private const string Sets = """
        set  rewards
        0    7004×100,9011×1,9097×1,7802×1,7003×20,8104×1
        1    7004×100,9011×1,8101×1,8703×1,7003×20,8104×1
        2    8704×2,9011×1,9097×1,7801×1,7003×20,8103×1
        3    7004×100,9011×1,8102×1,7802×1,7003×20,8104×1
        4    8704×2,9011×1,8101×1,8703×1,7003×20,8103×1
        5    7004×100,9011×1,7001×500,7801×1,7003×20,8104×1
        6    7004×100,9011×1,7001×500,8703×1,7003×40,8104×1
        """;

    private static readonly List<RewardsItemClass>[] sets = [.. Sheet.Read(Sets).Select(static row => row.Rewards("rewards"))];

    /// <summary>How many were claimed today.</summary>
    public static int Collected(UserProfile profile) => profile.userSettingMap.GetValueOrDefault(DailyTasks.COLLECTEDDAILYMILESTONEID);

    /// <summary>
    /// The score that a milestone takes, in fives. The last one takes all offered tasks but that of the dark zone, which opens late.
    /// </summary>
    public static int GetMileStoneRequireScore(int index, bool isSolo)
    {
        var last = DailyTasks.Offered(isSolo).Where(static task => task.Kind != DailyMission.FinishZombie).Sum(static task => task.Score);
        return 5 * (int)Math.Round(last * (index + 1) / 5.0 / Count);
    }

    /// <summary>
    /// Today's reward of a milestone; the sets take turns by login day. Without other players a ticket for their shop becomes a stone.
    /// </summary>
    public static RewardsItemClass GetRewardForMileStone(UserProfile profile, int index, bool isSolo)
    {
        var reward = (profile.userLoginDays % sets.Length is >= 0 and var set ? sets[set] : sets[^1])[index];
        return isSolo && Goods.IsMatchTicket(reward.ID) ? Goods.Of(Stone) : reward;
    }

    /// <summary>Whether a milestone is out of reach, reached or paid.</summary>
    public static RewardState State(UserProfile profile, int index, bool isSolo) =>
        Rewards.StateOf(index < Collected(profile), index < Count && DailyTasks.Score(profile) >= GetMileStoneRequireScore(index, isSolo));
}
