using System.Numerics;

namespace GreyBastion.Engine;

public sealed partial class Interface
{
    private const float StickReach = 0.6f, FirstRepeat = 0.4f, NextRepeat = 0.12f;

    private readonly List<(Element Element, float Score)> candidates = [];
    private readonly List<Button> shortcuts = [];
    private Vector2 heldWay;
    private double repeatsAt;
    private Element? pressedByKey;

    /// <summary>What keys and gamepad act on; null when nothing is chosen.</summary>
    public Element? Focused { get => field is { IsReady: true } ? field : null; private set; }

    /// <summary>Whether the player writes into a text field, so that keys mean letters.</summary>
    public bool IsTyping => Focused is TextField;

    /// <summary>Whether Escape or the gamepad's right face button asks to go back in this tick, and no element used it.</summary>
    public bool IsBackPressed { get; internal set; }

    /// <summary>Whether the left stick chooses among buttons; off while it moves a pointer of its own.</summary>
    public bool ChoosesByStick { get; set; } = true;

    internal bool ShowsFocus => World.Current.Input.UsesKeys || IsTyping;

    /// <summary>Chooses an element, or none.</summary>
    public void Focus(Element? element)
    {
        var old = Focused;
        if (ReferenceEquals(old, element))
            return;
        Focused = element;
        old?.FocusChanged(false);
        element?.FocusChanged(true);
        for (var above = element?.Container; above != null; above = above.Container)
            above.Reveal(element!);
    }

    internal void SetShortcut(Button button, bool isThere)
    {
        if (isThere)
            shortcuts.Add(button);
        else
            shortcuts.Remove(button);
    }

    private void ReadShortcuts(Input input)
    {
        for (var i = shortcuts.Count - 1; i >= 0 && i < shortcuts.Count; i--)
        {
            var button = shortcuts[i];
            if (input.WasPressed(button.Key) && !IsTyping && button.IsReady && CanReach(button))
                Guard(button, () => button.PointerDown(button.Bounds.Centre));
            else if (input.WasReleased(button.Key) && button.IsDown)
                Guard(button, () => button.PointerUp(button.Bounds.Centre, true));
        }
    }

    private void ReadKeys()
    {
        var input = World.Current.Input;
        IsBackPressed = input.Pad.WasPressed(Gamepad.Right);
        var isAsked = input.PressedKeys.Count > 0 || input.Typed.Length > 0 || input.Pad.WasPressed(Gamepad.Lower);
        if (isAsked)
            LeaveCovered();
        if (shortcuts.Count > 0)
            ReadShortcuts(input);
        if (input.Typed.Length > 0 && Focused is { } writer)
            writer.Typed(input.Typed.ToString());
        for (var i = 0; i < input.PressedKeys.Count; i++)
            if (Focused?.KeyPressed(input.PressedKeys[i]) != true)
                Use(input.PressedKeys[i], input);
        if (StickWay(input) is var way && way != Vector2.Zero)
            Choose(way);
        if (input.Pad.WasPressed(Gamepad.Lower))
            PressFocus();
        if (pressedByKey != null && !input.Pad.IsDown(Gamepad.Lower) && !input.IsDown(Key.Enter) && !input.IsDown(Key.KeypadEnter) && !input.IsDown(Key.Space))
            ReleaseFocus();
    }

    /// <summary>What was chosen before a page came over it is chosen no more.</summary>
    private void LeaveCovered()
    {
        if (Focused is { } focused && !CanReach(focused))
            Focus(null);
    }

    private void Use(Key key, Input input)
    {
        switch (key)
        {
            case Key.Escape:
                IsBackPressed |= input.WasPressed(key);
                break;
            case Key.Tab:
                ChooseNext(input.IsDown(Key.LeftShift) || input.IsDown(Key.RightShift) ? -1 : 1);
                break;
            case Key.Left:
                Choose(new(-1, 0));
                break;
            case Key.Right:
                Choose(new(1, 0));
                break;
            case Key.Up:
                Choose(new(0, -1));
                break;
            case Key.Down:
                Choose(new(0, 1));
                break;
            case Key.Enter or Key.KeypadEnter or Key.Space when input.WasPressed(key):
                PressFocus();
                break;
        }
    }

    private void PressFocus()
    {
        if (Focused is { } focused && pressedByKey == null)
        {
            pressedByKey = focused;
            PressMiddle(focused);
        }
        else if (Focused == null)
            Choose(Vector2.Zero);
    }

    private void ReleaseFocus()
    {
        if (pressedByKey.Alive() is { } pressed)
            Guard(pressed, () => pressed.PointerUp(pressed.Bounds.Centre, ReferenceEquals(pressed, Focused)));
        pressedByKey = null;
    }

    // Apart from its caller, which runs at every roll in a fight and would leave the closure as garbage.
    private static void PressMiddle(Element element) => Guard(element, () => element.PointerDown(element.Bounds.Centre));

    /// <summary>The direction of cross and stick when it is new, and again and again while it is held.</summary>
    private Vector2 StickWay(Input input)
    {
        var stick = input.Pad.Cross is var cross && cross != Vector2.Zero ? cross : ChoosesByStick ? input.Pad.LeftStick : Vector2.Zero;
        var way = stick.Length() < StickReach ? Vector2.Zero
            : MathF.Abs(stick.X) > MathF.Abs(stick.Y) ? new Vector2(MathF.Sign(stick.X), 0) : new(0, -MathF.Sign(stick.Y));
        if (way == heldWay && (way == Vector2.Zero || Clock.Now < repeatsAt))
            return Vector2.Zero;
        repeatsAt = Clock.Now + (way == heldWay ? NextRepeat : FirstRepeat);
        heldWay = way;
        LeaveCovered();
        if (way != Vector2.Zero && Focused?.KeyPressed(way.X < 0 ? Key.Left : way.X > 0 ? Key.Right : way.Y < 0 ? Key.Up : Key.Down) == true)
            return Vector2.Zero;
        return way;
    }

    /// <summary>Moves the choice to the nearest element that way; without one, it begins with the button that matters most.</summary>
    private void Choose(Vector2 way)
    {
        candidates.Clear();
        foreach (var page in pages)
            if (page.Tier > Tier.Hud)
                Collect(page, way);
        candidates.Sort(static (a, b) => a.Score.CompareTo(b.Score));
        foreach (var (element, _) in candidates)
            if (CanReach(element))
            {
                Focus(element);
                return;
            }
    }

    /// <summary>Moves the choice on in the order in which the page was written.</summary>
    private void ChooseNext(int step)
    {
        candidates.Clear();
        foreach (var page in pages)
            if (page.Tier > Tier.Hud)
                Collect(page, null);
        var focused = Focused;
        var start = candidates.FindIndex(candidate => ReferenceEquals(candidate.Element, focused));
        for (var i = 1; i <= candidates.Count; i++)
        {
            var place = start < 0 ? (step > 0 ? i - 1 : candidates.Count - i) : start + i * step;
            var element = candidates[(place % candidates.Count + candidates.Count) % candidates.Count].Element;
            if (!CanReach(element))
                continue;
            Focus(element);
            return;
        }
    }

    private void Collect(Element from, Vector2? way)
    {
        if (!from.IsActive || !from.IsShown || !from.TakesInput || !from.BlocksTouches || from.IsDestroyed)
            return;
        if (from.TakesFocus && (way == null ? 0 : Rate(from, way.Value)) is var score && !float.IsNaN(score))
            candidates.Add((from, score));
        foreach (var child in from.ChildList)
            if (child is Element element)
                Collect(element, way);
    }

    /// <summary>The lower, the sooner the choice goes there; not a number for what doesn't lie that way.</summary>
    private float Rate(Element element, Vector2 way)
    {
        var to = element.Bounds;
        if (Focused is not { } from || way == Vector2.Zero)
            return (element as Button)?.IsMain == true ? -1 : to.Top * 3 + to.Left;
        var gap = to.Centre - from.Bounds.Centre;
        var along = Vector2.Dot(gap, way);
        var across = MathF.Abs(gap.X * way.Y) + MathF.Abs(gap.Y * way.X);
        return along < 4 || ReferenceEquals(element, from) ? float.NaN : along + across * 2.5f;
    }

    /// <summary>Keys reach what a pointer can reach, and what only needs to be scrolled to.</summary>
    private bool CanReach(Element element)
    {
        var centre = element.Bounds.Centre;
        for (var above = element.Container; above != null; above = above.Container)
            if (above.Clips && !above.Bounds.Contains(centre))
                return IsPartOf(At(above.Bounds.Centre), above);
        return IsPartOf(At(centre), element);
    }

    private static bool IsPartOf(Element? element, Element whole)
    {
        while (element != null && !ReferenceEquals(element, whole))
            element = element.Container;
        return element != null;
    }
}
