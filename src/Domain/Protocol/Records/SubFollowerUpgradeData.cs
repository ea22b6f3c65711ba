namespace GreyBastion.Domain;

/// <summary>What one follower was given.</summary>
public sealed class SubFollowerUpgradeData
{
    /// <summary>Item ids in the first number, their counts in the second.</summary>
    public List<IntD123> upgradeData = [];

    /// <summary>The new style item by style slot, and a 0 under the follower's own id.</summary>
    public Dictionary<int, int> changeStyle = [];
}
