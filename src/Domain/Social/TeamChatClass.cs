namespace GreyBastion.Domain;

/// <summary>A line of team chat.</summary>
public sealed class TeamChatClass
{
    public long gid;
    public List<long> teamLong = [];
    public string msg = "";
}
