namespace GreyBastion.Domain;

/// <summary>A follower who joined the player.</summary>
public sealed class FollowerSaveData
{
    public int lv = 1;
    public int exp;

    /// <summary>Loyalty.</summary>
    public int loy = 50;

    public Dictionary<int, int> styleUsing = [];
}
