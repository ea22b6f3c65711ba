namespace GreyBastion.Domain;

/// <summary>An invitation of friends to a co-op room.</summary>
public sealed class InviteFriendData
{
    public int coopMode;
    public long friendId;
    public List<long> gameIds = [];
}
