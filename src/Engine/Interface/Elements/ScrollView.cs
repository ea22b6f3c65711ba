using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// Shows a part of what it holds. A finger, the wheel, its bar or the focus moves it; it rolls on after a push
/// and comes back softly from beyond its ends.
/// </summary>
public class ScrollView : Element
{
    private const float BarRoom = 12, Notch = 90, Friction = 0.94f, Least = 0.05f, Fastest = 70;

    private float scrolled, speed, target = float.NaN;
    private bool isHeld, isBarHeld, isHovered;
    private long movedAt;

    /// <summary>A list from top to bottom.</summary>
    public ScrollView()
    {
        (IsSolid, Clips) = (true, true);
        Layout = Layout.Column();
    }

    /// <summary>Whether it moves sideways instead of up and down.</summary>
    public bool IsHorizontal { get; init; }

    /// <summary>Distance of stops, such as the width of a card, at which it comes to rest; 0 for anywhere.</summary>
    public float Stop { get; set; }

    /// <summary>Whether it shows its bar when there is more than fits.</summary>
    public bool HasBar { get; set; } = true;

    /// <summary>Told when the player begins to move it.</summary>
    public Action? DragStarted { get; set; }

    /// <summary>Told after each movement.</summary>
    public Action? Scrolled { get; set; }

    /// <summary>How far it is moved, from 0 at its start to 1 at its end.</summary>
    public float Progress
    {
        get => Most > 0 ? Math.Clamp(scrolled / Most, 0, 1) : 0;
        set
        {
            _ = Size;
            (speed, target) = (0, float.NaN);
            MoveTo(value * Most);
        }
    }

    /// <summary>How far it is moved, in canvas units.</summary>
    public float Distance
    {
        get => scrolled;
        set
        {
            _ = Size;
            (speed, target) = (0, float.NaN);
            MoveTo(Math.Clamp(value, 0, Most));
        }
    }

    /// <inheritdoc/>
    protected internal override bool HasContent => false;

    /// <inheritdoc/>
    protected internal override bool TakesPointer => true;

    /// <summary>The length of all that it holds.</summary>
    protected float Length { get; set; }

    private float View => IsHorizontal ? Size.X : Size.Y;

    private float Most => MathF.Max(0, Length - View);

    /// <summary>Rolls to a distance.</summary>
    public void ScrollTo(float distance)
    {
        (target, speed) = (Math.Clamp(distance, 0, Most), 0);
        Animate();
    }

    /// <inheritdoc/>
    protected internal override void Reveal(Element child)
    {
        var (own, seen) = (Bounds, child.Bounds);
        var (before, after) = IsHorizontal ? (own.Left - seen.Left, seen.Right - own.Right) : (own.Top - seen.Top, seen.Bottom - own.Bottom);
        if (before > -4)
            ScrollTo(scrolled - before - 12);
        else if (after > -4)
            ScrollTo(scrolled + after + 12);
    }

    /// <inheritdoc/>
    protected internal override bool TakesDrag(Vector2 way) => Most > 0 && (IsHorizontal ? MathF.Abs(way.X) >= MathF.Abs(way.Y) : MathF.Abs(way.Y) >= MathF.Abs(way.X));

    /// <inheritdoc/>
    protected internal override void PointerDown(Vector2 at)
    {
        var local = FromCanvas(at);
        isBarHeld = Most > 0 && HasBar && (IsHorizontal ? Size.Y - local.Y : Size.X - local.X) < BarRoom;
        (isHeld, speed, target) = (true, 0, float.NaN);
        DragStarted?.Invoke();
    }

    /// <inheritdoc/>
    protected internal override void PointerMoved(Vector2 at, Vector2 by)
    {
        var along = IsHorizontal ? by.X : by.Y;
        if (isBarHeld)
        {
            MoveTo(Math.Clamp(scrolled + along * Length / View, 0, Most));
            return;
        }
        var isBeyond = scrolled < 0 || scrolled > Most;
        MoveTo(scrolled - along * (isBeyond ? 0.4f : 1));
        speed = Math.Clamp(speed * 0.4f - along * 0.6f, -Fastest, Fastest);
        movedAt = Clock.Ticks;
    }

    /// <inheritdoc/>
    protected internal override void PointerUp(Vector2 at, bool isInside)
    {
        if (isBarHeld || Clock.Ticks - movedAt > 4)
            speed = 0;
        if (Stop > 0)
            ScrollTo(MathF.Round((scrolled + speed * 12) / Stop) * Stop);
        (isHeld, isBarHeld) = (false, false);
        Animate();
    }

    /// <inheritdoc/>
    protected internal override void PointerLost() => PointerUp(default, false);

    /// <inheritdoc/>
    protected internal override void Hover(bool isOver) => isHovered = isOver;

    /// <inheritdoc/>
    protected internal override bool Wheel(float notches)
    {
        if (Most <= 0)
            return false;
        ScrollTo((float.IsNaN(target) ? scrolled : target) - notches * (Stop > 0 ? Stop : Notch));
        return true;
    }

    /// <inheritdoc/>
    protected internal override bool Step()
    {
        if (isHeld)
            return false;
        if (!float.IsNaN(target))
        {
            MoveTo(MathF.Abs(target - scrolled) < 0.5f ? target : scrolled + (target - scrolled) * 0.24f);
            if (scrolled == target)
                target = float.NaN;
            return !float.IsNaN(target);
        }
        var end = Math.Clamp(scrolled, 0, Most);
        if (scrolled != end)
        {
            speed *= 0.7f;
            MoveTo(MathF.Abs(end - scrolled) < 0.5f ? end : scrolled + speed + (end - scrolled) * 0.2f);
            return true;
        }
        speed *= Friction;
        if (MathF.Abs(speed) < Least)
            return false;
        MoveTo(scrolled + speed);
        return true;
    }

    /// <inheritdoc/>
    protected override void ArrangeChildren()
    {
        var room = HasBar && !IsHorizontal ? Size.X - BarRoom : Size.X;
        var content = Layout!.Measure(this, IsHorizontal ? float.PositiveInfinity : room);
        Length = IsHorizontal ? content.X : content.Y;
        Layout.Arrange(this, IsHorizontal ? new(MathF.Max(Length, Size.X), HasBar && Length > Size.X ? Size.Y - BarRoom : Size.Y) : new(room, MathF.Max(Length, Size.Y)));
        KeepWithin();
    }

    /// <summary>Comes back when what it holds became shorter.</summary>
    protected void KeepWithin()
    {
        if (!isHeld && scrolled > Most)
            MoveTo(Most);
    }

    /// <summary>What a kind of view does when it has moved.</summary>
    protected virtual void OnScrolled() { }

    /// <inheritdoc/>
    protected override void DrawOver(Painter painter)
    {
        if (Most <= 0 || !HasBar)
            return;
        var length = MathF.Max(28, View * View / Length);
        var at = Math.Clamp(scrolled / Most, 0, 1) * (View - length);
        var bar = IsHorizontal ? new Box(at, Size.Y - 5, length, 4) : new Box(Size.X - 5, at, 4, length);
        painter.Fill(IsHorizontal ? new(0, Size.Y - 5, Size.X, 4) : new(Size.X - 5, 0, 4, Size.Y), Colour.White.Fade(0.05f), null, 2);
        painter.Fill(bar, isBarHeld ? Style.Accent : Style.Line.Fade(isHovered ? 2.2f : 1.5f), null, 2);
    }

    private void MoveTo(float distance)
    {
        if (distance == scrolled)
            return;
        scrolled = distance;
        Slide = IsHorizontal ? new(-distance, 0) : new(0, -distance);
        OnScrolled();
        Scrolled?.Invoke();
    }
}
