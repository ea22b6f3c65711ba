namespace GreyBastion.Domain;

/// <summary>A mail to the friend with the game id in id.</summary>
public sealed class FriendPrivateMailClass
{
    public long id;
    public string msg = "";
    public long ticks;
}
