namespace GreyBastion.Domain;

/// <summary>Asks for a gift of an event.</summary>
public sealed class ClaimEventGift
{
    public EventId eid;
    public EventClaimType t;

    /// <summary>The day, the progress gift or the goal.</summary>
    public int goid;
}
