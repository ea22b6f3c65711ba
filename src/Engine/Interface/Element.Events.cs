using System.Numerics;

namespace GreyBastion.Engine;

public partial class Element
{
    /// <summary>Whether it receives pointer events; otherwise they bubble up to its parent.</summary>
    protected internal virtual bool TakesPointer => false;

    /// <summary>Whether it handles drags itself, so that no enclosing list scrolls.</summary>
    protected internal virtual bool KeepsDrags => false;

    /// <summary>Whether keyboard and gamepad can focus it.</summary>
    protected internal virtual bool TakesFocus => false;

    /// <summary>How far it reaches beyond each edge for the pointer, as a share of its size.</summary>
    protected virtual float Rim => 0;

    /// <summary>Whether it is the chosen one of several. Pressed once more by a key, it leads on to the page's main button.</summary>
    protected internal virtual bool IsChosen => false;

    /// <summary>Tells a press on it from a press on what was in its place before.</summary>
    protected internal virtual int Meaning => GetType().GetHashCode();

    /// <summary>Whether it has the focus and should draw the focus ring.</summary>
    protected bool IsFocused => World.Current.Interface is var all && ReferenceEquals(all.Focused, this) && all.ShowsFocus;

    /// <summary>The pointer went down on it, at a point of the canvas.</summary>
    protected internal virtual void PointerDown(Vector2 at) { }

    /// <summary>The pressed pointer moved; right and down are positive.</summary>
    protected internal virtual void PointerMoved(Vector2 at, Vector2 by) { }

    /// <summary>The pressed pointer was released, inside or outside.</summary>
    protected internal virtual void PointerUp(Vector2 at, bool isInside) { }

    /// <summary>Another element captured the pointer.</summary>
    protected internal virtual void PointerLost() { }

    /// <summary>The mouse came over it or left.</summary>
    protected internal virtual void Hover(bool isOver) { }

    /// <summary>The mouse wheel turned over it; returns true when handled.</summary>
    protected internal virtual bool Wheel(float notches) => false;

    /// <summary>Whether it captures a drag that began on a descendant; right and down are positive.</summary>
    protected internal virtual bool TakesDrag(Vector2 direction) => false;

    /// <summary>A key was pressed or repeated while it has the focus; returns true when handled.</summary>
    protected internal virtual bool KeyPressed(Key key) => false;

    /// <summary>Characters were typed while it has the focus.</summary>
    protected internal virtual void Typed(ReadOnlySpan<char> text) { }

    /// <summary>It gained or lost the focus.</summary>
    protected internal virtual void FocusChanged(bool hasFocus) { }

    /// <summary>A key was pressed while nothing had the focus. A page that focuses its own start returns true.</summary>
    protected internal virtual bool StartFocus() => false;

    /// <summary>Scrolls a descendant into view.</summary>
    protected internal virtual void Reveal(Element child) { }

    /// <summary>The topmost solid element of this subtree at a canvas position.</summary>
    internal Element? Hit(Vector2 canvas)
    {
        if (!IsActive || !IsShown || !BlocksTouches || IsDestroyed)
            return null;
        var at = FromCanvas(canvas);
        var rim = size * Rim;
        var isInside = at.X >= -rim.X && at.Y >= -rim.Y && at.X < size.X + rim.X && at.Y < size.Y + rim.Y;
        if (Clips && !isInside)
            return null;
        for (var i = Children.Count - 1; i >= 0; i--)
            if (Children[i] is Element child && (!Clips || child.IsWithin(size)) && child.Hit(canvas) is { } hit)
                return hit;
        return isInside && IsSolid ? this : null;
    }
}
