namespace GreyBastion.Domain;

/// <summary>The rewards of a co-op match.</summary>
public sealed class CoopGameEndUpdateData
{
    public List<RewardsItemClass> RewardList = [];
    public int IntroStep;
    public int saveProcess;
    public double coins;
    public int battleTime;
    public List<GameItem> itemList = [];
}
