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
    private readonly List<Button> shortcuts = [];
    private Vector2 heldDirection;
    private double repeatsAt;
    private Element? pressedByKey;
    private bool isFocusClicked;
    private readonly Aim keyAim = new();

    /// <summary>The element that keyboard and gamepad act on; null for none.</summary>
    public Element? Focused
    {
        get => field is { IsInteractable: true } ? field : null;
        private set;
    }

    /// <summary>The focus, unless the mouse or a finger has left it there, where nobody saw it.</summary>
    public Element? SeenFocus => isFocusClicked && Focused is Button ? null : Focused;

    /// <summary>
    /// Whether the focus has moved on by itself since the player's last choice, or its button has got a price. A question that is asked from
    /// there doesn't start on paying.
    /// </summary>
    public bool HasFocusMovedOn { get; set; }

    /// <summary>
    /// Whether the player has moved the focus, pointed or gone back since a press on the focus led him to the page. Who has only pressed on may
    /// not know where he is, so he is led to nothing that costs something.
    /// </summary>
    public bool HasSteered { get; set; } = true;

    /// <summary>Whether a press on the focus is being carried out.</summary>
    public bool IsPressingFocus => pressedByKey != null;

    /// <summary>Whether a text field has the focus.</summary>
    public bool IsTyping => Focused is TextField;

    /// <summary>Whether Escape or the gamepad's right face button asks to go back in this tick, and no element used it.</summary>
    public bool IsBackPressed { get; internal set; }

    /// <summary>Whether the left stick moves the focus; off while it moves a pointer.</summary>
    public bool StickMovesFocus { get; set; } = true;

    internal bool ShowsFocus => World.Current.Input.UsesKeys || IsTyping;

    /// <summary>Moves the focus to an element, or clears it.</summary>
    public void Focus(Element? element)
    {
        var old = Focused;
        isFocusClicked = HasFocusMovedOn = false;
        if (ReferenceEquals(old, element))
            return;
        Focused = element;
        keyAim.Put(element);
        old?.FocusChanged(false);
        element?.FocusChanged(true);
        for (var above = element?.Container; above != null; above = above.Container)
            above.Reveal(element!);
    }

    /// <summary>
    /// Focuses the main button within an element if it can be used, or else what is chosen there, or the first control; false when it has none.
    /// Costly buttons count only for somebody who has just pressed on to a page on which nothing is free.
    /// </summary>
    /// <param name="within">Where to look.</param>
    /// <param name="besideMain">Whether a costly main button passes the focus to its nearest neighbour, not to the first control.</param>
    public bool FocusFirst(Element within, bool besideMain = false)
    {
        candidates.Clear();
        Collect(within, Vector2.Zero);
        var main = candidates.Find(static candidate => candidate.Element is Button { IsMain: true }).Element;
        // Where nothing is free, a press asks first.
        if (
            !HasSteered
            && !candidates.Exists(static candidate => IsFree(candidate.Element))
            && candidates.Exists(static candidate => IsForSale(candidate.Element))
        )
            candidates.RemoveAll(static candidate => !IsForSale(candidate.Element));
        else
            SkipCostly();
        KeepBest();
        if (besideMain && main is Button { IsCostly: true })
            RankByDistance(main.Bounds.Centre);
        return FocusBestCandidate();
    }

    /// <summary>
    /// Focuses the control that takes the place of one that has gone or has nothing left to do: the nearest of its kind, such as the next
    /// reward to claim, or else the nearest that does no harm. One that is still there is left only for another of its kind. False when there
    /// is none.
    /// </summary>
    public bool FocusNearest(Element within, FocusMark mark)
    {
        var gone = mark.Find(within.Root) ?? mark.Control!;
        candidates.Clear();
        Collect(within, null);
        candidates.RemoveAll(candidate => ReferenceEquals(candidate.Element, gone));
        var list = ListOf(gone).Alive();
        if (gone is not Button { IsCostly: true })
            SkipCostly();
        if (gone is { Container: ScrollView } or Button { IsMain: true } && candidates.Exists(Replaces))
            candidates.RemoveAll(candidate => !Replaces(candidate));
        else
        {
            KeepBest(isAfterPress: true);
            if (candidates.Exists(static candidate => candidate.Element.IsChosen))
                candidates.RemoveAll(static candidate => !candidate.Element.IsChosen);
        }
        if (gone.IsInteractable)
            candidates.RemoveAll(candidate =>
                candidate.Element.Meaning != mark.Meaning && !ReferenceEquals(candidate.Element.Container, gone.Container)
                || candidate.Element is Button { IsCostly: true }
                || Unfitness(candidate.Element, isAfterPress: true) > 0
            );
        RankByDistance(mark.Centre);
        if (!FocusBestCandidate())
            return false;
        keyAim.Wait();
        return HasFocusMovedOn = true;

        bool Replaces((Element Element, float) candidate) =>
            candidate.Element.Meaning == mark.Meaning
            && candidate.Element is not Button { IsRefusing: true }
            && (list == null || IsPartOf(candidate.Element, list));
    }

    /// <summary>
    /// Leads from a button that would undo what it has just done on to its nearest harmless neighbour.
    /// </summary>
    public void FocusBeside(Element pressed)
    {
        candidates.Clear();
        Collect(pressed.Root, null);
        SkipCostly();
        candidates.RemoveAll(static candidate => candidate.Element is Button { AsksFirst: true });
        KeepBest(isAfterPress: true);
        // Another colour or picture would change what the player has chosen.
        var chosen = candidates.FindAll(static candidate => candidate.Element.IsChosen);
        candidates.RemoveAll(candidate =>
            !candidate.Element.IsChosen && chosen.Exists(other => other.Element.GetType() == candidate.Element.GetType())
        );
        RankByDistance(pressed.Bounds.Centre);
        FocusBestCandidate();
        keyAim.Wait();
    }

    /// <summary>Whether no other page covers the middle of the window in front of a page.</summary>
    public bool IsInFront(Element page) => ReferenceEquals(At(Size / 2)?.Root, page);

    /// <summary>Presses what has the focus as Enter does, for a key of the game that also leads through pages.</summary>
    public void PressLikeEnter()
    {
        if (pressedByKey != null)
            return;
        PressFocus(isAnswer: true);
        ReleaseFocus();
    }

    internal void SetShortcut(Button button, bool isActive)
    {
        if (isActive)
            shortcuts.Add(button);
        else
            shortcuts.Remove(button);
    }

    private void ReadShortcuts(Input input)
    {
        for (var i = shortcuts.Count - 1; i >= 0 && i < shortcuts.Count; i--)
        {
            var button = shortcuts[i];
            if (input.WasPressed(button.Key) && !IsTyping && button.IsInteractable && button.IsExpected && CanReach(button))
                Guard(button, () => button.PointerDown(button.Bounds.Centre));
            else if (input.WasReleased(button.Key) && button.IsDown)
                Guard(button, () => button.PointerUp(button.Bounds.Centre, true));
        }
    }

    private void ReadKeys()
    {
        keyAim.Follow(Focused);
        var input = World.Current.Input;
        IsBackPressed = input.Pad.WasPressed(Gamepad.Right) && !IsHammering;
        HasSteered |= IsBackPressed;
        var isAsked = input.PressedKeys.Count > 0 || input.Typed.Length > 0 || input.Pad.WasPressed(Gamepad.Lower);
        if (isAsked)
            DropCoveredFocus();
        if (shortcuts.Count > 0)
            ReadShortcuts(input);
        if (input.Typed.Length > 0 && Focused is { } writer)
            writer.Typed(input.Typed.ToString());
        for (var i = 0; i < input.PressedKeys.Count; i++)
            if (Focused?.KeyPressed(input.PressedKeys[i]) != true)
                HandleKey(input.PressedKeys[i], input);
        if (PadDirection(input) is var direction && direction != Vector2.Zero)
            MoveFocus(direction);
        if (input.Pad.WasPressed(Gamepad.Lower))
            PressFocus();
        if (
            pressedByKey != null
            && !input.Pad.IsDown(Gamepad.Lower)
            && !input.IsDown(Key.Enter)
            && !input.IsDown(Key.KeypadEnter)
            && !input.IsDown(Key.Space)
        )
            ReleaseFocus();
    }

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
                HasSteered |= IsBackPressed;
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
            case Key.Enter or Key.KeypadEnter or Key.Space when input.WasPressed(key):
                PressFocus(isAnswer: key != Key.Space);
                break;
        }
    }

    /// <summary>Presses the focused element. Without a focus, Enter answers the main button; other keys only show where they would go.</summary>
    private void PressFocus(bool isAnswer = false)
    {
        // The next key after a click leads on, instead of pressing the same button again. A price is only shown first.
        if (
            SeenFocus == null
            && Focused is { } clicked
            && !(FocusHarmlessMain(clicked, orAnswer: true) && isAnswer && Focused is Button { IsCostly: false })
        )
        {
            isFocusClicked = false;
            keyAim.Wait();
            return;
        }
        if (Focused == null)
        {
            MoveFocus(Vector2.Zero);
            if (!isAnswer || Focused is not Button { IsMain: true, IsCostly: false })
            {
                keyAim.Wait();
                keyAim.Miss();
                return;
            }
        }
        if (Focused is not { } focused || pressedByKey != null || !keyAim.Allows(focused))
            return;
        pressedByKey = focused;
        PressMiddle(focused);
    }

    private void ReleaseFocus()
    {
        if (pressedByKey.Alive() is { } pressed)
        {
            var wasOpenTab = pressed.Container is TabBar tabs && ReferenceEquals(tabs[tabs.Selected], pressed);
            var (wasChosen, wasHarmless, wasUsable) = (
                pressed.IsChosen,
                pressed is Button { IsCostly: false },
                pressed is Button { IsRefusing: false }
            );
            var wasOn = IsOn(pressed);
            Guard(pressed, () => pressed.PointerUp(pressed.Bounds.Centre, ReferenceEquals(pressed, Focused)));
            keyAim.Use(pressed);
            if (wasHarmless && pressed is Button { IsCostly: true } && ReferenceEquals(pressed, Focused))
                FocusBeside(pressed);
            else if (wasUsable && pressed is Button { IsRefusing: true } && ReferenceEquals(pressed, Focused))
            {
                if (FocusHarmlessMain(pressed))
                    keyAim.Wait(ReadingTime);
            }
            else if (wasOpenTab && ReferenceEquals(pressed, Focused))
                FocusFirst(pressed.Root);
            else if (wasChosen && pressed.IsChosen && ReferenceEquals(pressed, Focused) && CanReach(pressed))
                FocusMain(pressed);
            if (wasOn && IsOn(pressed) && !pressed.IsDestroyed && ReferenceEquals(pressed, Focused))
                ShowNavigationHint?.Invoke();
        }
        pressedByKey = null;
    }

    /// <summary>Whether a press on it changes nothing, as it has been chosen already.</summary>
    private static bool IsOn(Element element) =>
        element.IsChosen
        || element is TextButton { IsOn: true }
        || element.Container is TabBar tabs && ReferenceEquals(tabs[tabs.Selected], element);

    /// <summary>Leads from a button that has nothing left to do, or that was clicked, on to the main button, unless that costs something.</summary>
    /// <param name="pressed">The button.</param>
    /// <param name="orAnswer">Whether one that its dialog has opened for counts even if it costs something.</param>
    private bool FocusHarmlessMain(Element pressed, bool orAnswer = false)
    {
        candidates.Clear();
        Collect(pressed.Root, null);
        candidates.RemoveAll(candidate =>
            candidate.Element is not Button { IsMain: true, IsRefusing: false } main || main.IsCostly && !(orAnswer && main.IsAnswer)
        );
        RankByDistance(pressed.Bounds.Centre);
        return FocusBestCandidate();
    }

    /// <summary>Leads from the one of several that the player has chosen on to the main button, which acts on it.</summary>
    private void FocusMain(Element chosen)
    {
        candidates.Clear();
        Collect(chosen.Root, null);
        candidates.RemoveAll(candidate => candidate.Element is not Button { IsMain: true });
        RankByDistance(chosen.Bounds.Centre);
        FocusBestCandidate();
    }

    // A method of its own, so that its caller, which runs on every dodge roll, allocates no closure.
    private static void PressMiddle(Element element) => Guard(element, () => element.PointerDown(element.Bounds.Centre));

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
        if (direction == Vector2.Zero)
        {
            SkipCostly();
            KeepBest();
        }
        // Who tries to go somewhere is looking, even if nothing lies that way.
        HasSteered |= direction != Vector2.Zero;
        var from = Focused;
        if (!isStarted && !FocusBestCandidate())
            return;
        // Tabs are entered at the open one, so that a press there changes nothing.
        if (!isStarted && Focused?.Container is TabBar tabs && !IsPartOf(from, tabs) && CanReach(tabs[tabs.Selected]))
            Focus(tabs[tabs.Selected]);
        if (direction != Vector2.Zero)
            keyAim.Move(Focused);
    }

    private bool StartPage()
    {
        foreach (var page in pages)
            if (page.Tier > Tier.Hud && IsInFront(page) && page.StartFocus())
                return true;
        return false;
    }

    /// <summary>Whether a press is of use on the page and takes nothing.</summary>
    private static bool IsFree(Element element) =>
        element is not Button { IsCostly: true } and not Button { LeavesPage: true } && Unfitness(element, isAfterPress: false) == 0;

    private static bool IsForSale(Element element) => element is Button { IsCostly: true, LeavesPage: false, IsRefusing: false };

    private void SkipCostly() => candidates.RemoveAll(static candidate => candidate.Element is Button { IsCostly: true });

    /// <summary>Keeps only the candidates that suit best a focus which the player hasn't moved himself.</summary>
    private void KeepBest(bool isAfterPress = false)
    {
        var best = int.MaxValue;
        foreach (var (element, _) in candidates)
            best = Math.Min(best, Unfitness(element, isAfterPress));
        candidates.RemoveAll(candidate => Unfitness(candidate.Element, isAfterPress) > best);
    }

    /// <summary>What can be used comes before what only tells more, a tab, what leaves the page, and what refuses.</summary>
    private static int Unfitness(Element element, bool isAfterPress) =>
        element switch
        {
            Button { IsRefusing: true } => 4,
            Button { LeavesPage: true, IsAside: var isAside } when isAfterPress || isAside => 3,
            { Container: TabBar } => 2,
            Button { IsAside: true } => 1,
            _ => 0,
        };

    /// <summary>Ranks the candidates by their distance from a point. What lies beside it counts as nearer than what lies above or below.</summary>
    private void RankByDistance(Vector2 point)
    {
        for (var i = 0; i < candidates.Count; i++)
            candidates[i] = (candidates[i].Element, ((candidates[i].Element.Bounds.Centre - point) * new Vector2(1, 1.5f)).Length());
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
            Focus(element);
            keyAim.Move(element);
            HasSteered = true;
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
        var detour = ListHiding(element) is { } list && !IsPartOf(Focused, list) ? DetourCost : 0;
        if (Focused is not { } from || direction == Vector2.Zero)
            return detour
                + (
                    element is Button { IsMain: true } ? -2
                    : element.IsChosen || element.Container is TabBar tabs && ReferenceEquals(tabs[tabs.Selected], element) ? -1
                    : to.Top * 3 + to.Left
                );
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
        // Left and right stay in a row as long as it goes on.
        var seen = ListOf(element) is { } around ? to.Intersect(around.Bounds) : to;
        if (direction.Y == 0 && (seen.Top >= from.Bounds.Bottom || seen.Bottom <= from.Bounds.Top))
        {
            if (isAcross)
                return float.NaN;
            detour += OtherRowCost;
        }
        // Up and down stay in a panel's column as long as it goes on.
        if (direction.X == 0 && PanelOf(from) is { Bounds: var column } && (to.Left >= column.Right || to.Right <= column.Left))
            detour += OtherRowCost;
        // A title bar is entered from below, however far to the side, once nothing else lies above.
        if (BarOf(element) is { } bar && !IsPartOf(from, bar))
            return direction.Y < 0 ? 2 * DetourCost + MathF.Max(0, along) + across : float.NaN;
        // Nor does the focus jump to what lies almost at a right angle, such as the close button high above.
        if (across - breadth / 2 > SteepestWay * along)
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

    private static Element? BarOf(Element element) => element.Container is { } above ? (above.IsFocusBar ? above : BarOf(above)) : null;

    private static Panel? PanelOf(Element element) => element.Container is { } above ? above as Panel ?? PanelOf(above) : null;

    private static ScrollView? ListOf(Element element) => element.Container is { } above ? above as ScrollView ?? ListOf(above) : null;

    private static bool IsPartOf(Element? element, Element whole)
    {
        while (element != null && !ReferenceEquals(element, whole))
            element = element.Container;
        return element != null;
    }
}
