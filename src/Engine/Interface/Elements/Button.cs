using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Anything that can be pressed, by pointer, finger, key or gamepad alike. It has no look but that of its children.</summary>
public class Button : Element
{
    private const float HoldTime = 0.3f, RepeatAfter = 0.6f, RepeatEvery = 0.1f, DoubleClickTime = 0.35f;

    private double downAt, nextRepeat, lastClick = double.NegativeInfinity;
    private bool isHeld, wasUsed, isDragging;
    private float feel = 1, restScale = 1;

    /// <summary>A button without a look.</summary>
    public Button() => IsSolid = true;

    /// <summary>Pressed and let go over it; while held again and again when it <see cref="Repeats"/>.</summary>
    public Action? Clicked { get; set; }

    /// <summary>Clicked twice in a row; the first click was told as one.</summary>
    public Action? DoubleClicked { get; set; }

    /// <summary>Went down.</summary>
    public Action? Pressed { get; set; }

    /// <summary>Was let go, wherever the pointer is by then.</summary>
    public Action? Released { get; set; }

    /// <summary>Was held for a moment; it is no click any more then.</summary>
    public Action? Held { get; set; }

    /// <summary>Began to be dragged.</summary>
    public Action? DragStarted { get; set; }

    /// <summary>Was dragged so far, right and up positive.</summary>
    public Action<Vector2>? Dragged { get; set; }

    /// <summary>Was let go after a drag, at a point of the canvas.</summary>
    public Action<Vector2>? Dropped { get; set; }

    /// <summary>Whether it clicks again and again while it is held.</summary>
    public bool Repeats { get; set; }

    /// <summary>Whether it is the one that matters on its page: keys choose it first.</summary>
    public bool IsMain { get; set; }

    /// <summary>Whether keys and gamepad can choose it.</summary>
    public bool CanBeChosen { get; set; } = true;

    /// <summary>Whether it shows that keys have chosen it; one that fills the screen need not.</summary>
    public bool ShowsFocus { get; init; } = true;

    /// <summary>Whether it shrinks under the finger and bounces when clicked.</summary>
    public bool HasFeel { get; set; } = true;

    /// <summary>The sound of a click; null for none.</summary>
    public string? Sound { get; set; } = Style.SelectSound;

    /// <summary>A key that presses it wherever the pointer is, as long as nothing covers it.</summary>
    public Key Key { get; set; }

    /// <summary>Whether it is held down.</summary>
    public bool IsDown => isHeld;

    /// <summary>Whether the mouse is over it.</summary>
    public bool IsHovered { get; private set; }

    /// <inheritdoc/>
    protected internal override bool TakesPointer => true;

    /// <inheritdoc/>
    protected internal override bool TakesFocus => CanBeChosen;

    /// <inheritdoc/>
    protected override float Solidity => TakesInput ? Opacity : Opacity * 0.4f;

    /// <summary>Clicks it as the player would, if it answers.</summary>
    public void Click()
    {
        if (!IsReady)
            return;
        if (Sound != null)
            World.Current.Interface.PlaySound?.Invoke(Sound);
        OnClick();
        Clicked?.Invoke();
        if (Clock.Now - lastClick < DoubleClickTime)
            DoubleClicked?.Invoke();
        lastClick = Clock.Now;
    }

    /// <summary>What a kind of button does by itself when clicked, before others hear of it.</summary>
    protected virtual void OnClick() { }

    /// <inheritdoc/>
    protected internal override void PointerDown(Vector2 at)
    {
        (isHeld, wasUsed, isDragging, downAt) = (true, false, false, Clock.Now);
        nextRepeat = downAt + RepeatAfter;
        if (feel == 1)
            restScale = Scale;
        Animate();
        Pressed?.Invoke();
    }

    /// <inheritdoc/>
    protected internal override void PointerMoved(Vector2 at, Vector2 by)
    {
        if (Dragged == null && DragStarted == null && Dropped == null)
            return;
        if (!isDragging)
        {
            (isDragging, wasUsed) = (true, true);
            DragStarted?.Invoke();
        }
        Dragged?.Invoke(new(by.X, -by.Y));
    }

    /// <inheritdoc/>
    protected internal override void PointerUp(Vector2 at, bool isInside)
    {
        if (!isHeld)
            return;
        isHeld = false;
        Released?.Invoke();
        if (isDragging)
            Dropped?.Invoke(at);
        else if (isInside && !wasUsed)
        {
            feel = HasFeel ? 1.06f : 1;
            Click();
        }
    }

    /// <inheritdoc/>
    protected internal override void PointerLost()
    {
        if (!isHeld)
            return;
        isHeld = false;
        Released?.Invoke();
    }

    /// <inheritdoc/>
    protected internal override void Hover(bool isOver) => IsHovered = isOver;

    /// <inheritdoc/>
    protected internal override bool Step()
    {
        if (isHeld && !isDragging)
            Hold();
        if (!HasFeel)
            return isHeld;
        feel = isHeld ? MathF.Max(0.95f, feel - 0.02f) : feel > 1 ? MathF.Max(1, feel - 0.01f) : MathF.Min(1, feel + 0.02f);
        Scale = restScale * feel;
        return isHeld || feel != 1;
    }

    /// <inheritdoc/>
    protected override void ActiveChanged()
    {
        base.ActiveChanged();
        if (!IsActiveInWorld)
            (isHeld, IsHovered) = (false, false);
        if (Key != Key.None)
            World.Current.Interface.SetShortcut(this, IsActiveInWorld);
    }

    /// <inheritdoc/>
    protected override void DrawOver(Painter painter)
    {
        if (!IsFocused || !ShowsFocus)
            return;
        var box = new Box(-3, -3, Size.X + 6, Size.Y + 6);
        painter.Shadow(box, Style.Accent.Fade(0.16f), Style.Corner, 8);
        painter.Border(box, Style.Accent, Style.Corner, 2);
    }

    private void Hold()
    {
        if (Held != null && !wasUsed && Clock.Now - downAt >= HoldTime)
        {
            wasUsed = true;
            Held();
        }
        if (!Repeats || Clock.Now < nextRepeat - Clock.Delta / 2)
            return;
        wasUsed = true;
        nextRepeat += RepeatEvery;
        Click();
    }
}
