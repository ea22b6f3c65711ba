namespace GreyBastion.Domain;

/// <summary>The progress of a timed guild mission, by member.</summary>
public sealed class GuildLimitTimeMissionProgress
{
    public long openTime;
    public int value1;
    public Dictionary<long, IntD123> member = [];
}
