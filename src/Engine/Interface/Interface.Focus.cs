using System.Numerics;

namespace GreyBastion.Engine;

public sealed partial class Interface
{
    private const float StickThreshold = 0.6f,
        FirstRepeat = 0.4f,
        NextRepeat = 0.12f,
        DetourCost = 100_000,
        OtherRowCost = 10_000,
        AsideCost = 20,
        SteepestWay = 3;

    private readonly List<(Element Element, float Score)> candidates = [];
    private Vector2 heldDirection;
    private double repeatsAt;
    private bool isFocusClicked;

    /// <summary>The element that keyboard and gamepad act on; null for none.</summary>
    public Element? Focused
    {
        get => field is { IsInteractable: true } ? field : null;
        private set;
    }

    /// <summary>The focus, unless the mouse or a finger has left it there, where nobody saw it.</summary>
    public Element? SeenFocus => isFocusClicked && Focused is Button ? null : Focused;

    /// <summary>Whether a text field has the focus.</summary>
    public bool IsTyping => Focused is TextField;

    /// <summary>Whether Escape or the gamepad's right face button asks to go back in this tick, and no element used it.</summary>
    public bool IsBackPressed { get; internal set; }

    /// <summary>Whether the left stick moves the focus; off while it moves a pointer.</summary>
    public bool StickMovesFocus { get; set; } = true;

    internal bool ShowsFocus => World.Current.Input.UsesKeys || IsTyping;

    /// <summary>Moves the focus to an element, or clears it.</summary>
    /// <param name="element">The element, or null.</param>
    /// <param name="isChosen">Whether the player has moved it there.</param>
    public void Focus(Element? element, bool isChosen = false)
    {
        if (isChosen)
            pressGuard.Follow(element, isChosen);
        var old = Focused;
        isFocusClicked = false;
        if (ReferenceEquals(old, element))
            return;
        (Focused, firstPress) = (element, null);
        old?.FocusChanged(false);
        element?.FocusChanged(true);
        for (var above = element?.Container; above != null; above = above.Container)
            above.Reveal(element!);
    }

    /// <summary>
    /// Focuses the main button within an element, or else what is chosen there, or the first control that does something. False when nothing
    /// there does, unless it is a whole page, which always has a focus.
    /// </summary>
    public bool FocusFirst(Element within)
    {
        candidates.Clear();
        Collect(within, Vector2.Zero);
        if (candidates.Exists(static candidate => DoesSomething(candidate.Element)))
            candidates.RemoveAll(static candidate => !DoesSomething(candidate.Element));
        else if (!within.IsRoot)
            return false;
        return FocusBestCandidate();
    }

    /// <summary>
    /// Focuses what takes the place of a control that was used up, such as the next reward to claim: the nearest that does the same and
    /// doesn't cost more. False when there is none.
    /// </summary>
    public bool FocusNearest(Element within, FocusMark mark)
    {
        candidates.Clear();
        Collect(within, null);
        candidates.RemoveAll(candidate => !DoesSomething(candidate.Element) || !mark.IsReplacedBy(candidate.Element));
        for (var i = 0; i < candidates.Count; i++)
            candidates[i] = (candidates[i].Element, Vector2.Distance(candidates[i].Element.Bounds.Centre, mark.Centre));
        return FocusBestCandidate();
    }

    /// <summary>Whether a press on it does more than tell why not, or what something is.</summary>
    internal static bool DoesSomething(Element control) =>
        control is not (Button { IsRefusing: true } or Button { IsAside: true } or { Container: TabBar });

    /// <summary>Whether no other page covers the middle of the window in front of a page.</summary>
    public bool IsInFront(Element page) => ReferenceEquals(At(Size / 2)?.Root, page);

    /// <summary>Clears the focus when another page covers the focused element.</summary>
    private void DropCoveredFocus()
    {
        if (Focused is { } focused && !CanReach(focused))
            Focus(null);
    }

    private void HandleKey(Key key, Input input)
    {
        switch (key)
        {
            case Key.Escape:
                IsBackPressed |= input.WasPressed(key);
                break;
            case Key.Tab:
                FocusNext(input.IsDown(Key.LeftShift) || input.IsDown(Key.RightShift) ? -1 : 1);
                break;
            case Key.Left:
                MoveFocus(new(-1, 0));
                break;
            case Key.Right:
                MoveFocus(new(1, 0));
                break;
            case Key.Up:
                MoveFocus(new(0, -1));
                break;
            case Key.Down:
                MoveFocus(new(0, 1));
                break;
            case Key.Enter when input.WasPressed(key):
                PressFocus(isEnterDown);
                break;
            case Key.KeypadEnter when input.WasPressed(key):
                PressFocus(isKeypadEnterDown);
                break;
            case Key.Space when input.WasPressed(key):
                PressFocus(isSpaceDown, isAnswer: false);
                break;
        }
    }

    /// <summary>The direction of the d-pad or stick, with key repeat while it is held.</summary>
    private Vector2 PadDirection(Input input)
    {
        var stick =
            input.Pad.DPad is var cross && cross != Vector2.Zero ? cross
            : StickMovesFocus ? input.Pad.LeftStick
            : Vector2.Zero;
        var direction =
            stick.Length() < StickThreshold ? Vector2.Zero
            : MathF.Abs(stick.X) > MathF.Abs(stick.Y) ? new Vector2(MathF.Sign(stick.X), 0)
            : new(0, -MathF.Sign(stick.Y));
        if (direction == heldDirection && (direction == Vector2.Zero || Clock.Now < repeatsAt))
            return Vector2.Zero;
        repeatsAt = Clock.Now + (direction == heldDirection ? NextRepeat : FirstRepeat);
        heldDirection = direction;
        DropCoveredFocus();
        if (
            direction != Vector2.Zero
            && Focused?.KeyPressed(
                direction.X < 0 ? Key.Left
                : direction.X > 0 ? Key.Right
                : direction.Y < 0 ? Key.Up
                : Key.Down
            ) == true
        )
            return Vector2.Zero;
        return direction;
    }

    /// <summary>Moves the focus to the nearest element in a direction; without a focus, to the primary button.</summary>
    private void MoveFocus(Vector2 direction)
    {
        candidates.Clear();
        var isStarted = Focused == null && StartPage();
        if (!isStarted)
            foreach (var page in pages)
                if (page.Tier > Tier.Hud)
                    Collect(page, direction);
        var from = Focused;
        if (!isStarted && !FocusBestCandidate())
            return;
        // Tabs are entered at the open one, so that a press there changes nothing.
        if (!isStarted && Focused?.Container is TabBar tabs && !IsPartOf(from, tabs) && CanReach(tabs[tabs.Selected]))
            Focus(tabs[tabs.Selected]);
        if (direction != Vector2.Zero)
            pressGuard.Follow(Focused, isChosen: true);
    }

    private bool StartPage()
    {
        foreach (var page in pages)
            if (page.Tier > Tier.Hud && IsInFront(page) && page.StartFocus())
                return true;
        return false;
    }

    private bool FocusBestCandidate()
    {
        candidates.Sort(static (a, b) => a.Score.CompareTo(b.Score));
        foreach (var (element, _) in candidates)
            if (CanReach(element))
            {
                Focus(element);
                return true;
            }
        return false;
    }

    /// <summary>Moves the focus in tab order.</summary>
    private void FocusNext(int step)
    {
        candidates.Clear();
        foreach (var page in pages)
            if (page.Tier > Tier.Hud)
                Collect(page, null);
        var focused = Focused;
        var start = candidates.FindIndex(candidate => ReferenceEquals(candidate.Element, focused));
        for (var i = 1; i <= candidates.Count; i++)
        {
            var index = start < 0 ? (step > 0 ? i - 1 : candidates.Count - i) : start + i * step;
            var element = candidates[(index % candidates.Count + candidates.Count) % candidates.Count].Element;
            if (!CanReach(element))
                continue;
            Focus(element, isChosen: true);
            return;
        }
    }

    private void Collect(Element from, Vector2? direction)
    {
        if (!from.IsActive || !from.IsShown || !from.TakesInput || !from.BlocksTouches || from.IsDestroyed)
            return;
        if (from.TakesFocus && (direction == null ? 0 : FocusCost(from, direction.Value)) is var score && !float.IsNaN(score))
            candidates.Add((from, score));
        foreach (var child in from.ChildList)
            if (child is Element element)
                Collect(element, direction);
    }

    /// <summary>The cost of moving the focus to an element; NaN when it doesn't lie in that direction.</summary>
    private float FocusCost(Element element, Vector2 direction)
    {
        var to = element.Bounds;
        // A list is entered at what it shows; only from within does the focus move on to what is scrolled away.
        var isHidden = ListHiding(element) is { } list && !IsPartOf(Focused, list);
        if (Focused is not { } from || direction == Vector2.Zero)
            return (isHidden ? DetourCost : 0)
                + (
                    element is Button { IsMain: true } ? -2
                    : element.IsChosen || element.Container is TabBar tabs && ReferenceEquals(tabs[tabs.Selected], element) ? -1
                    : to.Top * 3 + to.Left
                );
        if (isHidden)
            return float.NaN;
        var detour = 0f;
        // Along its axis a list is left only at its end.
        if (ListOf(from) is { } own && own.IsHorizontal == (direction.Y == 0) && !IsPartOf(element, own))
            detour += DetourCost;
        var gap = to.Centre - from.Bounds.Centre;
        var along = Vector2.Dot(gap, direction);
        var across = MathF.Abs(gap.X * direction.Y) + MathF.Abs(gap.Y * direction.X);
        if (direction.X == 0 && RowOf(element) is { Bounds: var row } && !IsPartOf(from, RowOf(element)!))
            across =
                MathF.Max(0, MathF.Max(row.Left - from.Bounds.Centre.X, from.Bounds.Centre.X - row.Right))
                + across * 0.01f
                + (element is Button { IsAside: true } ? AsideCost : 0);
        // A wide button is entered from all that stands above or below it.
        else if (direction.X == 0 && from.Bounds.Centre.X > to.Left && from.Bounds.Centre.X < to.Right)
            across *= 0.01f;
        // What lies above or below the focus is not beside it, even if its centre is a little off; the same holds for the other axis.
        var (length, breadth) = direction.Y == 0 ? (from.Bounds.Width, from.Bounds.Height) : (from.Bounds.Height, from.Bounds.Width);
        var isAcross = along < length / 2 && across > breadth / 2;
        if (isAcross)
            detour += DetourCost;
        // Left and right stay in a row as long as it goes on. Then tabs above it come last, as the next panel may lie beside it.
        var seen = ListOf(element) is { } around ? to.Intersect(around.Bounds) : to;
        if (direction.Y == 0 && (seen.Top >= from.Bounds.Bottom || seen.Bottom <= from.Bounds.Top))
        {
            if (isAcross)
                return float.NaN;
            detour += element.Container is TabBar ? DetourCost : OtherRowCost;
        }
        // A column of buttons doesn't lead down into a panel that lies beside it.
        if (direction.Y > 0 && PanelOf(from) == null && PanelOf(element) is { Bounds: var beside } && beside.Top < from.Bounds.Bottom)
            if (beside.Left >= from.Bounds.Right || beside.Right <= from.Bounds.Left)
                return float.NaN;
        // Up and down stay in a panel's column as long as it goes on.
        if (direction.X == 0 && PanelOf(from) is { Bounds: var column } && (to.Left >= column.Right || to.Right <= column.Left))
            detour += OtherRowCost;
        // A title bar is entered only from below, once nothing else lies above, and left only downwards, both however far to the side.
        if (!ReferenceEquals(BarOf(element), BarOf(from)) && (direction.Y == 0 || BarOf(element) != null))
            return direction.Y < 0 ? 2 * DetourCost + MathF.Max(0, along) + across : float.NaN;
        // Nor does the focus jump to what lies almost at a right angle, unless that is the short last row of a grid, or below a title bar.
        var isNext = direction.X == 0 && (ReferenceEquals(element.Container, from.Container) || BarOf(from) != null);
        if (!isNext && across - breadth / 2 > SteepestWay * along)
            return float.NaN;
        return along < 4 || ReferenceEquals(element, from) ? float.NaN : detour + along + across * 2.5f;
    }

    /// <summary>The focus can reach what the pointer can hit, and what is only scrolled out of view.</summary>
    private bool CanReach(Element element) => (ListHiding(element) ?? element) is var target && IsPartOf(At(target.Bounds.Centre), target);

    /// <summary>The clipping ancestor from whose view an element is scrolled away; null when it is in view.</summary>
    private static Element? ListHiding(Element element)
    {
        var centre = element.Bounds.Centre;
        for (var above = element.Container; above != null; above = above.Container)
            if (above.Clips && !above.Bounds.Contains(centre))
                return above;
        return null;
    }

    private static Element? RowOf(Element element) => element.Container is { } above ? (above.IsFocusRow ? above : RowOf(above)) : null;

    private static Element? BarOf(Element? element) => element is { IsFocusBar: false } ? BarOf(element.Container) : element;

    private static Panel? PanelOf(Element element) => element.Container is { } above ? above as Panel ?? PanelOf(above) : null;

    private static ScrollView? ListOf(Element element) => element.Container is { } above ? above as ScrollView ?? ListOf(above) : null;

    private static bool IsPartOf(Element? element, Element whole)
    {
        while (element != null && !ReferenceEquals(element, whole))
            element = element.Container;
        return element != null;
    }
}
