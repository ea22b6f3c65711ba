namespace GreyBastion.Domain;

/// <summary>The reward of a PvP mission.</summary>
public sealed class PvpMissionGetRewardData
{
    public int saveChapter;
    public double soul;
    public List<RewardsItemClass> rewards = [];
    public Dictionary<PvpMissionType, int> missionProcess = [];
}
