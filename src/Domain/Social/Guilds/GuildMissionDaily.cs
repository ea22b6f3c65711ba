namespace GreyBastion.Domain;

/// <summary>The guild's progress in a daily mission.</summary>
public sealed class GuildMissionDaily
{
    public int currentValue;
}
