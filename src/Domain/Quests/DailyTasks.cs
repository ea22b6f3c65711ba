namespace GreyBastion.Domain;

/// <summary>The daily tasks and today's progress on them, which the profile keeps among its settings.</summary>
public static class DailyTasks
{
    /// <summary>The setting that counts collected milestones; the progress of each task follows it.</summary>
    public const int COLLECTEDDAILYMILESTONEID = 2530;

    /// <summary>The progress of a task whose reward was claimed.</summary>
    public const int Collected = -1;

    private const string Rows = """
        kind               required  score  reward
        FinishMission      10        30     9091×2
        FinishZombie       2         35     9912×5
        WinPVP             1         40     7003×5
        SendFriendPoint    3         35     7003×5
        FinishCoopMission  1         40     7003×5
        FuseItem           2         30     8704×3
        RaidArea           5         30     9100×1
        SellItem           5         25     9097×1
        BuyWeapon          1         20     9091×2
        KillBoss           2         25     9922×5
        KillEnemy          50        25     7001×300
        """;

    private static readonly DailyTask[] tasks =
    [
        .. Sheet
            .Read(Rows)
            .Select(static row => new DailyTask(row.Named<DailyMission>("kind"), row["required"], row["score"], row.Rewards("reward")[0])),
    ];

    /// <summary>The tasks of a day; without a server, only those that can be done alone.</summary>
    public static IEnumerable<DailyTask> Offered(bool isSolo) => tasks.Where(task => !(isSolo && task.NeedsOthers));

    /// <summary>The setting that holds a task's progress.</summary>
    public static int SettingOf(DailyMission kind) => COLLECTEDDAILYMILESTONEID + (int)kind;

    /// <summary>The points of the tasks that are done, whether claimed or not.</summary>
    public static int Score(UserProfile profile) =>
        tasks.Where(task => task.State(profile) != RewardState.Locked).Sum(static task => task.Score);

    /// <summary>The points of all offered tasks.</summary>
    public static int MaxScore(bool isSolo) => Offered(isSolo).Sum(static task => task.Score);

    /// <summary>The number of task and milestone rewards that wait.</summary>
    public static int CountReady(UserProfile profile, bool isSolo) =>
        Offered(isSolo).Count(task => task.State(profile) == RewardState.Ready)
        + Enumerable.Range(0, DailyMilestones.Count).Count(index => DailyMilestones.State(profile, index, isSolo) == RewardState.Ready);

    /// <summary>Counts steps towards a daily task.</summary>
    public static void AddDailyMileStone(UserProfile profile, DailyMission kind, int amount)
    {
        var progress = profile.userSettingMap.GetValueOrDefault(SettingOf(kind));
        if (amount > 0 && progress != Collected)
            profile.userSettingMap[SettingOf(kind)] = progress + amount;
    }
}
