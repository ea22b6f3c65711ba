namespace GreyBastion.Domain;

/// <summary>The definition of an event, before a player takes part in it.</summary>
public class ServerEvent : MyEvent
{
    public bool ta;
    public int durationDays;
}

/// <summary>The definition of a login calendar.</summary>
public sealed class ServerLoginEvent : ServerEvent
{
    /// <summary>The gift of each day.</summary>
    public GiftID[] c = [];
}

/// <summary>The definition of an event of goals.</summary>
public sealed class ServerSpecialEvent : ServerEvent
{
    public Dictionary<int, ProgressGift> pgg = [];
    public Dictionary<int, EventDayContent> c = [];
}
