namespace GreyBastion.Domain;

/// <summary>What a member has done and claimed today.</summary>
public sealed class GuildMemberDaily
{
    public int dailyContribution;
    public int getContributionRewardLevel = -1;
    public int moneyDonateTimes;
    public int stoneDonateTimes;
    public int itemDonateTimes;
    public int gotDailyMission;
    public int gotGuildMission;
    public int gotLimitTimeMission;
    public Dictionary<int, GuildDailyMissionProgress> dailyMissionProgress = [];

    /// <summary>The progress of a daily mission; an empty one, which is not stored, when there is none.</summary>
    public GuildDailyMissionProgress GetDailyMissionProgress(GuildDailyMissionEnum kind) =>
        dailyMissionProgress.GetValueOrDefault((int)kind) ?? new();
}
