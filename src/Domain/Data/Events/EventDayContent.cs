namespace GreyBastion.Domain;

/// <summary>The goals of one day of an event.</summary>
public sealed class EventDayContent
{
    /// <summary>The day, counted from 0.</summary>
    public int edid;

    public List<EventGoal> evg = [];
}

/// <summary>One goal: a count to reach, and the points and gifts it pays.</summary>
public sealed class EventGoal
{
    public int egid;
    public int rwp;
    public EventGoalType egt;
    public int cta;
    public List<GiftID> rw = [];
}

/// <summary>A gift for reaching a total of event points.</summary>
public sealed class ProgressGift
{
    public int cta;
    public GiftID gid;
}
