namespace GreyBastion.Domain;

/// <content>A cap for PvP points. In the game nothing limits them.</content>
public sealed partial class UserProfile
{
    /// <summary>The most PvP points that the player should hold; it grows with the PvP level.</summary>
    public int getPvpCashLimit() => pvpTotalRecord.PvpLevel * 500 + 9500 + AddPvpPointLimit;
}
