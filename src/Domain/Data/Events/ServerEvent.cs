namespace GreyBastion.Domain;

/// <summary>The definition of a login calendar.</summary>
public sealed class ServerLoginEvent : MyEvent
{
    /// <summary>The gift of each day.</summary>
    public GiftID[] c = [];
}

/// <summary>The definition of an event of goals.</summary>
public sealed class ServerSpecialEvent : MyEvent
{
    public Dictionary<int, ProgressGift> pgg = [];
    public Dictionary<int, EventDayContent> c = [];
}
