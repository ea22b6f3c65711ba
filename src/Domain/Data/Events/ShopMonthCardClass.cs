namespace GreyBastion.Domain;

/// <summary>A month card that was bought.</summary>
public sealed class ShopMonthCardClass
{
    public int listID;
    public long purchaseTime;

    /// <summary>One bit for each claimed day.</summary>
    public int claimDays;

    /// <summary>Day of the year of the last claim; 0 for none.</summary>
    public int lastClaimedTime;

    /// <summary>Whether it is still within a period of some days.</summary>
    public bool monthCardIsValid(int days) => VL_TimeUtils.Now.Ticks - purchaseTime < days * TimeSpan.TicksPerDay - TimeSpan.TicksPerSecond;
}
