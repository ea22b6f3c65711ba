using System.Numerics;

namespace GreyBastion.Engine;

public partial class Element
{
    private Vector2 size, corner;
    private Vector3 origin;
    private Vector2 measured;
    private float measuredFor;
    private bool isLaidOut, isMeasured;

    /// <summary>Distance from the parent's left edge.</summary>
    public float? Left { get; set => Change(ref field, value); }

    /// <summary>Distance from the parent's upper edge.</summary>
    public float? Top { get; set => Change(ref field, value); }

    /// <summary>Distance from the parent's right edge.</summary>
    public new float? Right { get; set => Change(ref field, value); }

    /// <summary>Distance from the parent's lower edge.</summary>
    public float? Bottom { get; set => Change(ref field, value); }

    /// <summary>Its width; unset, its edges, the layout or its content decide.</summary>
    public float? Width { get; set => Change(ref field, value); }

    /// <summary>Its height; unset, its edges, the layout or its content decide.</summary>
    public float? Height { get; set => Change(ref field, value); }

    /// <summary>The part of the parent from whose edges the distances count, in fractions from its top left.</summary>
    public Box Area { get; set => Change(ref field, value); } = new(0, 0, 1, 1);

    /// <summary>The point around which it turns and grows, in fractions from its top left.</summary>
    public Vector2 Pivot { get; set => Change(ref field, value); } = new(0.5f);

    /// <summary>Its share of what room a row or column has left; unset, only what has no size of its own takes one.</summary>
    public float? Grow { get; set => Change(ref field, value); }

    /// <summary>How its children lie; null leaves each to its own distances.</summary>
    public Layout? Layout { get; set => Change(ref field, value); }

    /// <summary>Room between its edges and the children that its layout places.</summary>
    public Edges Padding { get; set => Change(ref field, value); }

    /// <summary>Its size as laid out, in canvas units.</summary>
    public Vector2 Size
    {
        get
        {
            Settle();
            return size;
        }
    }

    /// <summary>Where it appears on the canvas, from the canvas' top left; turned ones by the box around them.</summary>
    public Box Bounds
    {
        get
        {
            var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
            var own = Size;
            foreach (var point in (ReadOnlySpan<Vector2>)[Vector2.Zero, own, new(own.X, 0), new(0, own.Y)])
            {
                var at = ToCanvas(point);
                (low, high) = (Vector2.Min(low, at), Vector2.Max(high, at));
            }
            return new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
        }
    }

    /// <inheritdoc/>
    protected override Vector3 Origin
    {
        get
        {
            Settle();
            return Container is { slide: var slide } ? origin + new Vector3(slide.X, -slide.Y, 0) : origin;
        }
    }

    /// <summary>Whether it knows a size of its own, by its layout or what it shows. One that doesn't fills the room it is given.</summary>
    protected internal virtual bool HasContent => Layout != null;

    /// <summary>How far its children are moved within it, right and down: what scrolling does.</summary>
    protected Vector2 Slide
    {
        get => slide;
        set
        {
            if (slide == value)
                return;
            slide = value;
            foreach (var child in ChildList)
                (child as Element)?.Moved();
        }
    }

    private Vector2 slide;

    /// <summary>A point of its own, from its top left, on the canvas.</summary>
    public Vector2 ToCanvas(Vector2 point)
    {
        var at = Vector3.Transform(new Vector3(point.X - Pivot.X * size.X, Pivot.Y * size.Y - point.Y, 0), WorldMatrix);
        var canvas = World.Current.Interface.Size;
        return new(canvas.X / 2 + at.X, canvas.Y / 2 - at.Y);
    }

    /// <summary>A point of the canvas from its own top left.</summary>
    public Vector2 FromCanvas(Vector2 point)
    {
        var canvas = World.Current.Interface.Size;
        var at = ToLocal(new(point.X - canvas.X / 2, canvas.Y / 2 - point.Y, 0));
        return new(at.X + Pivot.X * size.X, Pivot.Y * size.Y - at.Y);
    }

    /// <summary>What it needs to show all that it holds, when it may be so wide.</summary>
    protected virtual Vector2 Measure(float room) => Layout?.Measure(this, room) ?? Vector2.Zero;

    /// <summary>Gives its children their places.</summary>
    protected virtual void ArrangeChildren()
    {
        Layout?.Arrange(this, size);
        foreach (var child in ChildList)
            if (child is Element { IsActive: true } element && (Layout == null || element.IsFree))
                element.PlaceFreely(size);
    }

    /// <summary>Has its page laid out anew before anybody looks at it again.</summary>
    protected internal void Relayout()
    {
        if (isLaidOut || isMeasured)
            Moved();
        isLaidOut = isMeasured = false;
        if (Container is not { } container)
            World.Current.Interface.IsStale |= IsInWorld;
        else if (container.isLaidOut || container.isMeasured)
            container.Relayout();
    }

    /// <summary>Whether it keeps its own distances although its parent has a layout.</summary>
    internal bool IsFree => Left != null || Top != null || Right != null || Bottom != null;

    /// <summary>Its length in the row or column that is being laid out.</summary>
    internal float LineLength { get; set; }

    /// <summary>Its natural size within a width.</summary>
    internal Vector2 Natural(float room)
    {
        if (!isMeasured || measuredFor != room)
        {
            var content = Width != null && Height != null ? default : Measure(Width ?? room);
            (measured, measuredFor, isMeasured) = (new(Width ?? content.X, Height ?? content.Y), room, true);
        }
        return measured;
    }

    internal void Arrange(Vector2 newCorner, Vector2 newSize)
    {
        var isResized = newSize != size;
        (corner, size) = (newCorner, newSize);
        var frame = Container is { } container ? (container.size, container.Pivot) : (World.Current.Interface.Size, new Vector2(0.5f));
        var place = corner + Pivot * size - frame.Item1 * frame.Item2;
        if (origin.X != place.X || origin.Y != -place.Y)
        {
            origin = new(place.X, -place.Y, 0);
            Moved();
        }
        if (isLaidOut && !isResized)
            return;
        isLaidOut = isMeasured = true;
        measuredFor = float.NaN;
        ArrangeChildren();
    }

    internal void PlaceFreely(Vector2 parent) => PlaceFreely(Vector2.Zero, parent);

    /// <summary>Takes its place by its own distances from the edges of a part of its parent.</summary>
    internal void PlaceFreely(Vector2 from, Vector2 parent)
    {
        var room = new Box(from.X + Area.Left * parent.X, from.Y + Area.Top * parent.Y, Area.Width * parent.X, Area.Height * parent.Y);
        var width = Width ?? (Left != null && Right != null || !HasContent ? room.Width - (Left ?? 0) - (Right ?? 0) : null);
        // Around a line there is as much room as the parent has.
        var natural = width != null && Height != null ? default : Natural(width ?? (room.Width > 0 ? room.Width : parent.X) - (Left ?? 0) - (Right ?? 0));
        var height = Height ?? (Top != null && Bottom != null || !HasContent ? room.Height - (Top ?? 0) - (Bottom ?? 0) : natural.Y);
        var own = Vector2.Max(new(width ?? natural.X, height), Vector2.Zero);
        Arrange(new(Along(Left, Right, room.Left, room.Width, own.X), Along(Top, Bottom, room.Top, room.Height, own.Y)), own);
    }

    private static float Along(float? near, float? far, float start, float room, float length) =>
        start + (near ?? (far != null ? room - far.Value - length : (room - length) / 2));

    /// <summary>Whether it may show within a parent of that size that clips; generous to those that stand elsewhere or are grown.</summary>
    internal bool IsWithin(Vector2 parent)
    {
        var at = corner + (Container?.slide ?? default) + new Vector2(LocalPosition.X, -LocalPosition.Y);
        var beyond = 24 + (LocalScale.X > 1 ? (LocalScale.X - 1) * MathF.Max(size.X, size.Y) : 0);
        return at.X + size.X > -beyond && at.Y + size.Y > -beyond && at.X < parent.X + beyond && at.Y < parent.Y + beyond;
    }

    private static void Settle()
    {
        var all = World.Current.Interface;
        if (all.IsStale)
            all.Settle();
    }

    private void Change<T>(ref T held, T value)
    {
        if (EqualityComparer<T>.Default.Equals(held, value))
            return;
        held = value;
        Relayout();
    }
}
