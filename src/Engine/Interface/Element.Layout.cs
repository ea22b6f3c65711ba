using System.Numerics;

namespace GreyBastion.Engine;

public partial class Element
{
    private Vector2 size,
        corner;
    private Vector3 origin;
    private Vector2 measured;
    private float measuredFor;
    private bool isLaidOut,
        isMeasured;

    /// <summary>Distance from the parent's left edge.</summary>
    public float? Left
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Distance from the parent's upper edge.</summary>
    public float? Top
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Distance from the parent's right edge.</summary>
    public new float? Right
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Distance from the parent's lower edge.</summary>
    public float? Bottom
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Its width; unset, its edges, the layout or its content decide.</summary>
    public float? Width
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Its height; unset, its edges, the layout or its content decide.</summary>
    public float? Height
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The anchor rectangle that the distances refer to, in fractions of the parent from its top left.</summary>
    public Box Area
    {
        get;
        set => Change(ref field, value);
    } = new(0, 0, 1, 1);

    /// <summary>The centre of rotation and scaling, in fractions from its top left.</summary>
    public Vector2 Pivot
    {
        get;
        set => Change(ref field, value);
    } = new(0.5f);

    /// <summary>Its share of the free space in a row or column; when unset, only elements without a natural size grow.</summary>
    public float? Grow
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>How its children are arranged; with null each is placed by its own distances.</summary>
    public Layout? Layout
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Space between its edges and the children that its layout places.</summary>
    public Edges Padding
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Its size as laid out, in canvas units.</summary>
    public Vector2 Size
    {
        get
        {
            EnsureLayout();
            return size;
        }
    }

    /// <summary>Its bounding box on the canvas.</summary>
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
            // What is still being put together has no place yet. Laying out its page, half filled, would scroll lists back.
            if (IsInWorld)
                EnsureLayout();
            return Container is { contentOffset: var slide } ? origin + new Vector3(slide.X, -slide.Y, 0) : origin;
        }
    }

    /// <summary>Whether it has a natural size, from its layout or content. Otherwise it fills the available space.</summary>
    protected internal virtual bool HasContent => Layout != null;

    /// <summary>The scroll offset of its children, right and down.</summary>
    protected Vector2 ContentOffset
    {
        get => contentOffset;
        set
        {
            if (contentOffset == value)
                return;
            contentOffset = value;
            foreach (var child in ChildList)
                (child as Element)?.MarkDirty();
        }
    }

    private Vector2 contentOffset;

    /// <summary>Converts a local point to canvas coordinates.</summary>
    public Vector2 ToCanvas(Vector2 point)
    {
        var at = Vector3.Transform(new Vector3(point.X - Pivot.X * size.X, Pivot.Y * size.Y - point.Y, 0), WorldMatrix);
        var canvas = World.Current.Interface.Size;
        return new(canvas.X / 2 + at.X, canvas.Y / 2 - at.Y);
    }

    /// <summary>Converts a canvas point to local coordinates.</summary>
    public Vector2 FromCanvas(Vector2 point)
    {
        var canvas = World.Current.Interface.Size;
        var at = ToLocal(new(point.X - canvas.X / 2, canvas.Y / 2 - point.Y, 0));
        return new(at.X + Pivot.X * size.X, Pivot.Y * size.Y - at.Y);
    }

    /// <summary>The size that its content needs within the available width.</summary>
    protected virtual Vector2 Measure(float available) => Layout?.Measure(this, available) ?? Vector2.Zero;

    /// <summary>Positions its children.</summary>
    protected virtual void ArrangeChildren()
    {
        Layout?.Arrange(this, size);
        foreach (var child in ChildList)
            if (child is Element { IsActive: true } element && (Layout == null || element.IsAnchored))
                element.PlaceAnchored(size);
    }

    /// <summary>Marks its layout as dirty.</summary>
    protected internal void Relayout()
    {
        if (isLaidOut || isMeasured)
            MarkDirty();
        isLaidOut = isMeasured = false;
        if (Container is not { } container)
            World.Current.Interface.IsStale |= IsInWorld;
        else if (container.isLaidOut || container.isMeasured)
            container.Relayout();
    }

    /// <summary>Whether it is positioned by its own distances and so ignored by its parent's layout.</summary>
    internal bool IsAnchored => Left != null || Top != null || Right != null || Bottom != null;

    /// <summary>Its length in the row or column that is being laid out.</summary>
    internal float LineLength { get; set; }

    /// <summary>Its natural size within a width.</summary>
    internal Vector2 NaturalSize(float available)
    {
        if (!isMeasured || measuredFor != available)
        {
            var content = Width != null && Height != null ? default : Measure(Width ?? available);
            (measured, measuredFor, isMeasured) = (new(Width ?? content.X, Height ?? content.Y), available, true);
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
            MarkDirty();
        }
        if (isLaidOut && !isResized)
            return;
        isLaidOut = isMeasured = true;
        measuredFor = float.NaN;
        ArrangeChildren();
    }

    internal void PlaceAnchored(Vector2 parent) => PlaceAnchored(Vector2.Zero, parent);

    /// <summary>Positions it by its own distances within a rectangle of its parent.</summary>
    internal void PlaceAnchored(Vector2 from, Vector2 parent)
    {
        var available = new Box(from.X + Area.Left * parent.X, from.Y + Area.Top * parent.Y, Area.Width * parent.X, Area.Height * parent.Y);
        var width = Width ?? (Left != null && Right != null || !HasContent ? available.Width - (Left ?? 0) - (Right ?? 0) : null);
        // An anchor of zero width may use the parent's whole width.
        var natural =
            width != null && Height != null
                ? default
                : NaturalSize(width ?? (available.Width > 0 ? available.Width : parent.X) - (Left ?? 0) - (Right ?? 0));
        var height = Height ?? (Top != null && Bottom != null || !HasContent ? available.Height - (Top ?? 0) - (Bottom ?? 0) : natural.Y);
        var own = Vector2.Max(new(width ?? natural.X, height), Vector2.Zero);
        Arrange(
            new(Along(Left, Right, available.Left, available.Width, own.X), Along(Top, Bottom, available.Top, available.Height, own.Y)),
            own
        );
    }

    private static float Along(float? near, float? far, float start, float available, float length) =>
        start + (near ?? (far != null ? available - far.Value - length : (available - length) / 2));

    /// <summary>Whether it may be visible within a clipping parent of that size; allows a margin for offset and scale.</summary>
    internal bool IsWithin(Vector2 parent)
    {
        var at = corner + (Container?.contentOffset ?? default) + new Vector2(LocalPosition.X, -LocalPosition.Y);
        var margin = 24 + (LocalScale.X > 1 ? (LocalScale.X - 1) * MathF.Max(size.X, size.Y) : 0);
        return at.X + size.X > -margin && at.Y + size.Y > -margin && at.X < parent.X + margin && at.Y < parent.Y + margin;
    }

    private static void EnsureLayout()
    {
        var all = World.Current.Interface;
        if (all.IsStale)
            all.UpdateLayout();
    }

    private void Change<T>(ref T current, T value)
    {
        if (EqualityComparer<T>.Default.Equals(current, value))
            return;
        current = value;
        Relayout();
    }
}
