namespace GreyBastion.Domain;

/// <summary>A member of a guild.</summary>
public sealed class GuildMember
{
    public long gameId;
    public string name = "";
    public int level;
    public int power;
    public int totalScore;
    public int contribution;
    public GuildPostType position;
    public int signInRecord;
    public bool isOnline;
    public long lastOnlineTime;
    public int iconId;
}
