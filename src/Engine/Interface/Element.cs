using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// A rectangle of the interface, positioned by distances from its parent's edges, by a size, or by the parent's layout. An element without
/// a parent element is the root of a page and fills the window.
/// </summary>
public abstract partial class Element : SceneObject
{
    /// <summary>The interface layer of its page. Applies to roots only.</summary>
    public Tier Tier { get; init; } = Tier.Page;

    /// <summary>The sort order among the pages of one layer, higher in front. Applies to roots only.</summary>
    public int Order
    {
        get;
        set
        {
            field = value;
            if (IsRoot && IsActiveInWorld)
                World.Current.Interface.Sort();
        }
    }

    /// <summary>Whether the pages below it fade out as it fades in. Applies to roots only.</summary>
    public bool HidesLowerPages { get; init; }

    /// <summary>A line that appears while the pointer or the focus rests on it. Setting one makes it solid.</summary>
    public Text Tooltip
    {
        get;
        set => (field, IsSolid) = (value, IsSolid || !value.IsEmpty);
    }

    /// <summary>The opacity of it and its children, from 0 to 1.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Whether it and its children react to input; when off it looks disabled.</summary>
    public bool TakesInput { get; set; } = true;

    /// <summary>Whether the pointer can hit it and its children; when off, clicks pass through.</summary>
    public bool BlocksTouches { get; set; } = true;

    /// <summary>
    /// Whether it is visible. Unlike an inactive element, a hidden one keeps its place in the layout and keeps updating. A root fades in and out,
    /// unless the view has changed with it.
    /// </summary>
    public bool IsShown { get; set; } = true;

    /// <summary>Whether its own rectangle blocks the pointer.</summary>
    public bool IsSolid { get; set; }

    /// <summary>Whether its children are clipped to its rectangle.</summary>
    public bool Clips { get; set; }

    /// <summary>Whether arrow keys move to it as a whole, wherever its controls are, as to a row of settings.</summary>
    public bool IsFocusRow { get; init; }

    /// <summary>Its scale around the pivot, applied after layout.</summary>
    public float Scale
    {
        get => LocalScale.X;
        set => LocalScale = new(value, value, 1);
    }

    /// <summary>Its rotation around the pivot in degrees, anticlockwise.</summary>
    public float Angle
    {
        get => angle;
        set
        {
            angle = value;
            LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, value * MathF.PI / 180);
        }
    }

    /// <summary>Its offset from the layout position: right and up, in canvas units.</summary>
    public Vector2 Offset
    {
        get => new(LocalPosition.X, LocalPosition.Y);
        set => LocalPosition = new(value, LocalPosition.Z);
    }

    /// <summary>The parent element.</summary>
    public Element? Container => Parent as Element;

    /// <summary>The root of its page.</summary>
    public Element Root => Container?.Root ?? this;

    /// <summary>Whether it is a page of its own.</summary>
    public bool IsRoot => Parent is not Element;

    /// <summary>Whether it and all elements around it are shown.</summary>
    public bool IsSeen
    {
        get
        {
            for (var element = this; element != null; element = element.Container)
                if (!element.IsShown || element.IsDestroyed || element.Opacity < 0.01f)
                    return false;
            return IsActiveInWorld;
        }
    }

    /// <summary>Whether it is visible and reacts to input.</summary>
    public bool IsInteractable
    {
        get
        {
            for (var element = this; element != null; element = element.Container)
                if (!element.TakesInput || !element.BlocksTouches || !element.IsShown || element.IsDestroyed)
                    return false;
            return IsActiveInWorld;
        }
    }

    /// <inheritdoc/>
    protected override SceneObject? TransformParent => Parent as Element;

    private float angle;

    /// <summary>How much of a root shows while it fades; null before its first tick has ended.</summary>
    private float? presence;

    /// <summary>The opacity that it is drawn with.</summary>
    protected virtual float DrawOpacity => Opacity;

    /// <summary>The opacity of its own surface, as a part of the one that it and its children are drawn with.</summary>
    protected virtual float SurfaceOpacity => 1;

    /// <summary>Adds several children.</summary>
    public void AddRange(IEnumerable<Element> children)
    {
        foreach (var child in children)
            Add(child);
    }

    /// <summary>Destroys its children and adds new ones.</summary>
    public void SetChildren(IEnumerable<Element> children)
    {
        foreach (var old in ChildList.ToArray())
            old.Destroy();
        Relayout();
        AddRange(children);
    }

    /// <summary>This element and those below it that can be seen, in drawing order.</summary>
    public IEnumerable<Element> VisibleElements() =>
        this is { IsActive: true, IsShown: true, IsDestroyed: false, Opacity: > 0.01f }
            ? ChildList.OfType<Element>().SelectMany(static child => child.VisibleElements()).Prepend(this)
            : [];

    /// <summary>Draws it before its children. Coordinates count from its top left corner.</summary>
    protected virtual void Draw(Painter painter) { }

    /// <summary>Draws the focus ring around it, under what its children lay over its edge.</summary>
    protected virtual void DrawFocus(Painter painter) { }

    /// <summary>Draws over its children.</summary>
    protected virtual void DrawOver(Painter painter) { }

    /// <summary>Runs every tick after <see cref="Animate"/>, until it returns false.</summary>
    protected internal virtual bool Step() => false;

    /// <summary>Starts calling <see cref="Step"/> every tick.</summary>
    protected void Animate()
    {
        if (IsAnimated || !IsActiveInWorld)
            return;
        IsAnimated = true;
        World.Current.Interface.Animate(this);
    }

    internal bool IsAnimated { get; set; }

    /// <summary>Lets a root fade towards what holds at the end of a tick, however often that has changed within it.</summary>
    internal void Fade()
    {
        var goal = IsShown ? 1 : 0;
        var step = World.Current.Stage.HasCut ? 1 : Clock.Delta / Style.QuickTime;
        presence = Math.Clamp(goal, (presence ?? goal) - step, (presence ?? goal) + step);
    }

    /// <inheritdoc/>
    protected override void ActiveChanged()
    {
        presence = null;
        if (Container is { } container)
            container.Relayout();
        else if (IsActiveInWorld)
            World.Current.Interface.Open(this);
        else
            World.Current.Interface.Close(this);
    }

    /// <inheritdoc/>
    protected override void ChildrenChanged() => Relayout();

    internal void Paint(Painter painter, float opacity)
    {
        opacity *= DrawOpacity * (presence ?? (IsShown ? 1 : 0));
        if (!IsActive || IsDestroyed || opacity <= 0.002f)
            return;
        painter.Enter(this, opacity * SurfaceOpacity);
        Draw(painter);
        if (IsFocused)
        {
            // A control that can't be used is dim, but not its focus ring.
            painter.Enter(this, opacity / DrawOpacity * Opacity);
            DrawFocus(painter);
        }
        var clip = painter.Clip;
        if (Clips)
            painter.ClipTo(new(0, 0, size.X, size.Y));
        if (!painter.IsClippedAway)
            for (var i = 0; i < Children.Count; i++)
                if (Children[i] is Element child && (!Clips || child.IsWithin(size)))
                    child.Paint(painter, opacity);
        painter.Clip = clip;
        painter.Enter(this, opacity);
        DrawOver(painter);
    }
}
