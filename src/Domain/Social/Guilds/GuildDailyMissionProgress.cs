namespace GreyBastion.Domain;

/// <summary>A member's progress in a daily mission.</summary>
public sealed class GuildDailyMissionProgress
{
    public int currentValue;
}
