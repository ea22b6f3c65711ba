namespace GreyBastion.Domain;

/// <summary>What a login brings: the profile, online friends, recent chat, and the session key in keyStr.</summary>
public sealed class LoginReturnData
{
    public int i;
    public UserProfile profile = new();
    public List<long> onlineFdGids = [];
    public List<ClientBroadcastMessage> chat = [];
    public List<ClientBroadcastMessage> guildChat = [];
    public int IBT;
    public string keyStr = "";
}
