namespace GreyBastion.Domain;

/// <summary>The goals of one floor and their reward.</summary>
public sealed class FloorPlanData : AbstractContent
{
    public int lordOfFloorStatus;
    public GameValueType rewardType;
    public int rewardValue;
    public List<int> availableResources = [];
    public List<int> collectedResources = [];
    public int requiredEnemyNumber;
    public int defeatedEnemyNumber;

    /// <summary>From 1 on, the reward was collected.</summary>
    public int isCollectedReward;
}
