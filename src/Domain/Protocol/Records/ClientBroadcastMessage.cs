namespace GreyBastion.Domain;

/// <summary>A chat message: the sender's name in n, the sender's game id in gid and the text in d.</summary>
public sealed class ClientBroadcastMessage
{
    public string n = "";
    public long gid;
    public string d = "";
    public long sendTime;
    public int iconId;
    public string rm = "";
    public int rmMissionID;
    public int rmLv;
    public float h;
}
