namespace GreyBastion.Domain;

/// <summary>The reply to a follower upgrade: all followers, and the two in use.</summary>
public sealed class ReturnFollowerData
{
    public Dictionary<int, FollowerSaveData> followerData = [];
    public int[] usingFollower = new int[2];
}
