namespace GreyBastion.Domain;

/// <summary>A gift in the mail.</summary>
public class MailingGift
{
    public int id;

    /// <summary>When it becomes claimable, in UTC ticks.</summary>
    public long ab;

    public GiftID gid;
    public GiftType t;

    /// <summary>For rewards that weren't claimed in time: the text id of what they are from. They don't expire.</summary>
    public int from;

    /// <summary>The rewards that weren't claimed in time.</summary>
    public List<GameItem> items = [];
}

/// <summary>A gift from a friend, with the friend's name and message.</summary>
public sealed class MailingFriendGift : MailingGift
{
    public string n = "";
    public string d = "";
}
