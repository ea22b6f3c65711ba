namespace GreyBastion.Domain;

/// <summary>A friend, or a player who asks to be one.</summary>
public sealed class FriendClass
{
    public long gameId;
    public string name = "";
    public int level;
    public int power;
    public int segment;
    public Country country;
    public int serverIndex = -1;
    public long lastLogoutTime;
    public long meSayHiTimeLeft = -1;
    public long hiToMeTimeLeft = -1;
    public int hiingNum;
}
