using System.Numerics;

namespace GreyBastion.Engine;

public partial class Element
{
    /// <summary>Whether presses reach it; otherwise they go on to what it lies in.</summary>
    protected internal virtual bool TakesPointer => false;

    /// <summary>Whether it follows a pressed pointer itself from the first move, so that no list around it scrolls.</summary>
    protected internal virtual bool KeepsDrags => false;

    /// <summary>Whether keys and gamepad can choose it.</summary>
    protected internal virtual bool TakesFocus => false;

    /// <summary>Whether the keys chose it and it shows that.</summary>
    protected bool IsFocused => World.Current.Interface is var all && ReferenceEquals(all.Focused, this) && all.ShowsFocus;

    /// <summary>The pointer went down on it, at a point of the canvas.</summary>
    protected internal virtual void PointerDown(Vector2 at) { }

    /// <summary>The pointer that went down on it moved, wherever it is now; right and down positive.</summary>
    protected internal virtual void PointerMoved(Vector2 at, Vector2 by) { }

    /// <summary>The pointer that went down on it was let go, wherever that was.</summary>
    protected internal virtual void PointerUp(Vector2 at, bool isInside) { }

    /// <summary>Somebody else took the pointer over.</summary>
    protected internal virtual void PointerLost() { }

    /// <summary>The mouse came over it or left.</summary>
    protected internal virtual void Hover(bool isOver) { }

    /// <summary>The wheel turned over it; true when it made use of that.</summary>
    protected internal virtual bool Wheel(float notches) => false;

    /// <summary>Whether it wants to follow a movement that began on something in it; right and down positive.</summary>
    protected internal virtual bool TakesDrag(Vector2 way) => false;

    /// <summary>A key went down or repeats while it has the focus; true when it made use of it.</summary>
    protected internal virtual bool KeyPressed(Key key) => false;

    /// <summary>Characters were typed while it has the focus.</summary>
    protected internal virtual void Typed(ReadOnlySpan<char> text) { }

    /// <summary>It was chosen, or something else was.</summary>
    protected internal virtual void FocusChanged(bool hasFocus) { }

    /// <summary>Moves what it holds until a child of it can be seen.</summary>
    protected internal virtual void Reveal(Element child) { }

    /// <summary>The topmost solid element here or below at a point of the canvas.</summary>
    internal Element? Hit(Vector2 canvas)
    {
        if (!IsActive || !IsShown || !BlocksTouches || IsDestroyed)
            return null;
        var at = FromCanvas(canvas);
        var isInside = at.X >= 0 && at.Y >= 0 && at.X < size.X && at.Y < size.Y;
        if (Clips && !isInside)
            return null;
        for (var i = Children.Count - 1; i >= 0; i--)
            if (Children[i] is Element child && (!Clips || child.IsWithin(size)) && child.Hit(canvas) is { } hit)
                return hit;
        return isInside && IsSolid ? this : null;
    }
}
