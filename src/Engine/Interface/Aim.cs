namespace GreyBastion.Engine;

/// <summary>
/// What the next press of a pointer or a key goes to. After a press, and after the interface has put something else in its place,
/// further presses wait: the second half of a double click does nothing to what the player hasn't seen yet.
/// </summary>
internal sealed class Aim
{
    private int? meaning;
    private double readyAt;

    public Element? Target { get; private set; }

    /// <summary>The player has chosen another target, which takes presses at once.</summary>
    public void Move(Element? to)
    {
        Put(to);
        readyAt = 0;
    }

    /// <summary>Another target was chosen for the player.</summary>
    public void Put(Element? to) => (Target, meaning) = (to, to?.Meaning);

    /// <summary>Notes what the target has become by itself. A button that was only built anew is still the same.</summary>
    public void Follow(Element? to)
    {
        var last = meaning;
        Put(to);
        if (last != null && meaning != last)
            Wait();
    }

    /// <summary>The pointer is away; where it comes back, the player has aimed it.</summary>
    public void Leave() => (Target, meaning) = (null, null);

    /// <summary>Makes further presses wait.</summary>
    public void Wait() => readyAt = Clock.Now + Interface.ReactionTime;

    /// <summary>Whether a press on an element counts now.</summary>
    public bool Allows(Element element) => Clock.Now >= readyAt || element is not Button || element.Root.Tier == Tier.Hud;

    /// <summary>Notes that an element was pressed.</summary>
    public void Use(Element element)
    {
        if (element is Button { TakesQuickPresses: false })
            Wait();
    }
}
