namespace GreyBastion.Domain;

/// <summary>Today's progress on the daily tasks, which the profile keeps among its settings.</summary>
public static class DailyTasks
{
    /// <summary>The setting that counts collected milestones; the progress of each task follows it.</summary>
    public const int COLLECTEDDAILYMILESTONEID = 2530;

    /// <summary>The progress of a task whose reward was claimed.</summary>
    public const int Collected = -1;

    /// <summary>Counts steps towards a daily task.</summary>
    public static void AddDailyMileStone(UserProfile profile, DailyMission kind, int amount)
    {
        var key = COLLECTEDDAILYMILESTONEID + (int)kind;
        var progress = profile.userSettingMap.GetValueOrDefault(key);
        if (amount > 0 && progress != Collected)
            profile.userSettingMap[key] = progress + amount;
    }
}
