namespace GreyBastion.Game;

/// <summary>An event's view on the events page.</summary>
internal abstract class EventContent : Column
{
    protected EventContent()
        : base(12) => Grow = 1;

    /// <summary>Shows the event's current state.</summary>
    public abstract void Refresh();
}
