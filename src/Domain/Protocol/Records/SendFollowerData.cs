namespace GreyBastion.Domain;

/// <summary>Everything that the player did during one visit to the follower page.</summary>
public sealed class SendFollowerData
{
    /// <summary>The follower chosen for each slot; 0 for a slot that stays as it is.</summary>
    public int[] usingFollower = new int[2];

    /// <summary>The changes by follower id.</summary>
    public Dictionary<int, SubFollowerUpgradeData> data = [];
}
