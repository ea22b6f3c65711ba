namespace GreyBastion.Domain;

/// <summary>Battles used and resets bought for one mission.</summary>
public sealed class MissionBattleTimes
{
    public int battleTimes;
    public int resetTimes;
}
