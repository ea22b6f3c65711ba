namespace GreyBastion.Domain;

/// <summary>The battle pass of a week that a wrong clock may have left. It goes on if that week comes back.</summary>
public sealed class WeekPass : AbstractContent
{
    /// <summary>The Monday on which it began.</summary>
    public long start;
    public int kills;
    public int claimed;
    public int claimedVip;
    public bool isOwned;
}
