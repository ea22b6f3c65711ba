using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// Remembers the control that had the focus. A page that shows its state anew destroys its buttons; the mark then leads to the one that was
/// made in place of the old.
/// </summary>
public sealed class FocusMark
{
    private readonly List<int> path = [];
    private bool wasUseful,
        wasCostly,
        wasAsking;

    /// <summary>The control, which may be gone; null before the first.</summary>
    public Element? Control { get; private set; }

    /// <summary>Whether the player hasn't chosen it himself; see <see cref="Interface.HasFocusMovedOn"/>.</summary>
    public bool HasMovedOn { get; set; }

    /// <summary>Where it was on the canvas.</summary>
    internal Vector2 Centre { get; private set; }

    /// <summary>What a press on it did.</summary>
    internal int Meaning { get; private set; }

    /// <summary>Notes a control, its state and its place on its page.</summary>
    /// <param name="control">The control.</param>
    /// <param name="hasMovedOn">Whether the player hasn't chosen it himself.</param>
    public void Set(Element control, bool hasMovedOn)
    {
        HasMovedOn = hasMovedOn;
        (Control, Centre, Meaning) = (control, control.Bounds.Centre, control.Meaning);
        (wasUseful, wasCostly, wasAsking) = (IsUseful(control), IsCostly(control), IsAsking(control));
        path.Clear();
        for (var element = control; element.Container is { } above; element = above)
            path.Add(PlaceOf(element, above));
    }

    /// <summary>The control, or the new one in its place that does the same; null when there is none.</summary>
    public Element? Find(Element page)
    {
        if (Control is not { IsDestroyed: true })
            return Control;
        var above = page;
        for (var depth = path.Count - 1; depth > 0 && above != null; depth--)
            above = At(above, path[depth]);
        if (above == null || path.Count == 0)
            return null;
        return At(above, path[0]) is { } same && IsSame(same)
            ? same
            : (Element?)above.ChildList.Find(child => child is Element next && IsSame(next));
    }

    /// <summary>Whether a control has nothing left to do since it was noted, such as a gift that was claimed.</summary>
    public bool IsUsedUp(Element control) => wasUseful && !IsUseful(control);

    /// <summary>Whether the control was free when it was noted, and now only asks to pay.</summary>
    public bool HasGotPrice(Element control) => !wasAsking && !wasCostly && IsAsking(control);

    /// <summary>Whether the control was harmless when it was noted, and now takes something at once.</summary>
    public bool HasBecomeCostly(Element control) => !wasCostly && IsCostly(control);

    /// <summary>Whether it does what the control did, or at least no harm. What has become costly would undo the last press.</summary>
    private bool IsSame(Element element) =>
        !element.IsDestroyed
        && element.GetType() == Control!.GetType()
        && (element.Meaning == Meaning || IsUsedUp(element) || element is Button { AsksFirst: true })
        && (wasCostly || !IsCostly(element));

    private static bool IsUseful(Element control) => control is not (Button { IsRefusing: true } or Button { IsAside: true });

    private static bool IsCostly(Element control) => control is Button { IsCostly: true };

    private static bool IsAsking(Element control) => control is Button { AsksFirst: true };

    private static int PlaceOf(Element element, Element above)
    {
        var place = 0;
        foreach (var sibling in above.ChildList)
            if (ReferenceEquals(sibling, element))
                break;
            else if (!sibling.IsDestroyed)
                place++;
        return place;
    }

    private static Element? At(Element above, int place)
    {
        foreach (var child in above.ChildList)
            if (!child.IsDestroyed && place-- == 0)
                return child as Element;
        return null;
    }
}
