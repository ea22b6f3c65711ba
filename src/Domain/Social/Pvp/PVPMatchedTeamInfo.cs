namespace GreyBastion.Domain;

/// <summary>The team that the player was matched into.</summary>
public sealed class PVPMatchedTeamInfo
{
    public int t;
    public int t_p;
    public string? id;
    public int i;
}
