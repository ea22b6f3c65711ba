namespace GreyBastion.Domain;

/// <summary>The ids of friends and of pending friend requests.</summary>
public sealed class Friend : AbstractContent
{
    public List<long> friendList = [];
    public List<long> requestList = [];
    public List<long> pendingFriends = [];
}

/// <summary>A greeting to or from a friend.</summary>
public sealed class FriendSayHiClass
{
    public long long1;
    public bool replied;
}
