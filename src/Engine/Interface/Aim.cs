namespace GreyBastion.Engine;

/// <summary>
/// What the next press of a pointer or a key goes to. After a press, and after the interface has put something else in its place,
/// further presses wait: the second half of a double click does nothing to what the player hasn't seen yet.
/// </summary>
internal sealed class Aim
{
    private int? meaning;
    private (Element Page, int Meaning)? spentOn;
    private double readyAt,
        missedAt = double.NegativeInfinity;
    private bool isChosen = true;

    public Element? Target { get; private set; }

    /// <summary>Whether keys press it. They hold what is costly, so that it needs no pause before.</summary>
    public bool IsOfKeys { get; init; }

    /// <summary>The player has chosen another target, which takes presses at once.</summary>
    public void Move(Element? to)
    {
        Note(to);
        (readyAt, missedAt, isChosen) = (0, double.NegativeInfinity, true);
    }

    /// <summary>Another target was chosen for the player.</summary>
    public void Put(Element? to)
    {
        Note(to);
        if (NeedsReading(to) && !IsKnown(to!))
            Wait();
    }

    /// <summary>Notes what the target has become by itself. A button that was only built anew is still the same.</summary>
    public void Follow(Element? to)
    {
        var last = meaning;
        Note(to);
        if (meaning == last || to != null && IsKnown(to))
            return;
        if (NeedsReading(to))
            Wait(Interface.ReadingTime);
        else if (last != null)
            Wait();
    }

    /// <summary>The pointer is hidden.</summary>
    public void Leave() => Note(null);

    /// <summary>Notes a press that hit nothing, perhaps because it came early. Another press on a chosen button doesn't count.</summary>
    public void Miss()
    {
        if (!isChosen || Target is not Button)
            missedAt = Clock.Now;
    }

    /// <summary>Makes further presses wait, as the player didn't choose what they would go to.</summary>
    public void Wait(float seconds = Interface.ReactionTime) => (readyAt, isChosen) = (Clock.Now + seconds, false);

    /// <summary>
    /// Whether a press on an element counts now. A player who presses quickly through several pages buys nothing by accident: a
    /// costly button that the player didn't choose first needs a pause.
    /// </summary>
    public bool Allows(Element element)
    {
        if (element is not Button || element.Root.Tier == Tier.Hud)
            return true;
        if (World.Current.Interface.IsHammering)
            return false;
        var needsReading = NeedsReading(element);
        var isHurried = needsReading && Clock.Now < missedAt + Interface.ReadingTime;
        if (Clock.Now >= readyAt && !isHurried)
            return true;
        if (needsReading && (isHurried || !isChosen))
            Wait(Interface.ReadingTime);
        return false;
    }

    /// <summary>Notes that an element was pressed.</summary>
    public void Use(Element element)
    {
        if (element is Button { TakesQuickPresses: false })
            (readyAt, isChosen) = (Clock.Now + Interface.ReactionTime, true);
        if (element is Button { MustHold: true })
            spentOn = (element.Root, element.Meaning);
    }

    /// <summary>Whether a press on it would be hard to take back, or would close a question before it was read.</summary>
    private bool NeedsReading(Element? element) => !IsOfKeys && element is Button { MustHold: true } or Backdrop;

    /// <summary>Whether the player comes back from a box to the costly button that he pressed last.</summary>
    private bool IsKnown(Element element) => spentOn == (element.Root, element.Meaning);

    private void Note(Element? to) => (Target, meaning) = (to, to?.Meaning);
}
