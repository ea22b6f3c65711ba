namespace GreyBastion.Domain;

/// <summary>The request that resumes a session: its key in d and the game id in gid.</summary>
public sealed class ReconnectData
{
    public string d = "";
    public string gid = "";
}
