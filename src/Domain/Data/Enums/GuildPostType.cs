namespace GreyBastion.Domain;

/// <summary>Posts in a guild.</summary>
public enum GuildPostType
{
    Leader = 1,
    SubLeader = 2,
    Normal = 3,
}
