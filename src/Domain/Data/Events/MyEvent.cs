namespace GreyBastion.Domain;

/// <summary>An event that the player takes part in. The id determines its kind.</summary>
public class MyEvent
{
    public EventId evid;

    /// <summary>The last tick (UTC) that belongs to the event.</summary>
    public long ab;
}

/// <summary>A calendar with one gift a day.</summary>
public sealed class LoginEvent : MyEvent
{
    /// <summary>One bit for each claimed day.</summary>
    public int cb;

    /// <summary>Whether today's gift was claimed.</summary>
    public bool tc;

    public GiftID[] eventGiftList = [];
}

/// <summary>An event of goals that give points, with gifts at certain totals.</summary>
public sealed class SpecialEvent : MyEvent
{
    /// <summary>Points gathered.</summary>
    public int p;

    /// <summary>One bit for each claimed progress gift.</summary>
    public int pcb;

    /// <summary>One bit for each claimed goal.</summary>
    public long glcb;

    public Dictionary<int, ProgressGift> pgg = [];
    public Dictionary<int, EventDayContent> c = [];

    /// <summary>What was counted since the event began.</summary>
    public Dictionary<CounterType, uint> rd = [];
}
