using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// A rectangle of a page. It is written the way it lies: distances from its parent's edges, a size, or neither, when the
/// parent's layout or its own content decides. One without an element above it is the root of a page and fills the window.
/// </summary>
public abstract partial class Element : SceneObject
{
    /// <summary>The layer of its page. Counts for roots.</summary>
    public Tier Tier { get; init; } = Tier.Page;

    /// <summary>Its place among the pages of one layer, higher ones in front; equal ones as they came. Counts for roots.</summary>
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

    /// <summary>How solid it is with everything in it, from 0 to 1.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Whether it and everything in it answers to the player; off, it looks it.</summary>
    public bool TakesInput { get; set; } = true;

    /// <summary>Whether touches land on it and everything in it; off, they go through to what lies behind.</summary>
    public bool BlocksTouches { get; set; } = true;

    /// <summary>Whether it can be seen and touched. Unlike an inactive object, a hidden one keeps its place and goes on working.</summary>
    public bool IsShown { get; set; } = true;

    /// <summary>Whether its own area holds touches back from what lies behind it.</summary>
    public bool IsSolid { get; set; }

    /// <summary>Whether nothing of its children shows beyond its edges.</summary>
    public bool Clips { get; set; }

    /// <summary>Its size on top of what its layout gives it; it grows around its pivot.</summary>
    public float Scale
    {
        get => LocalScale.X;
        set => LocalScale = new(value, value, 1);
    }

    /// <summary>Its turn around its pivot in degrees, against the clock.</summary>
    public float Turn
    {
        get => turn;
        set
        {
            turn = value;
            LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, value * MathF.PI / 180);
        }
    }

    /// <summary>How far it stands from where its layout puts it: right and up, in canvas units.</summary>
    public Vector2 Offset
    {
        get => new(LocalPosition.X, LocalPosition.Y);
        set => LocalPosition = new(value, LocalPosition.Z);
    }

    /// <summary>The element that it lies in.</summary>
    public Element? Container => Parent as Element;

    /// <summary>Whether it is a page of its own.</summary>
    public bool IsRoot => Parent is not Element;

    /// <summary>Whether the player sees it and it answers.</summary>
    public bool IsReady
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
    protected override SceneObject? Frame => Parent as Element;

    private float turn;

    /// <summary>How solid it looks right now.</summary>
    protected virtual float Solidity => Opacity;

    /// <summary>Draws it before its children. Coordinates count from its top left corner.</summary>
    protected virtual void Draw(Painter painter) { }

    /// <summary>Draws over its children.</summary>
    protected virtual void DrawOver(Painter painter) { }

    /// <summary>Runs every tick after <see cref="Animate"/>, until it answers false.</summary>
    protected internal virtual bool Step() => false;

    /// <summary>Has <see cref="Step"/> run every tick from now on, for what moves by itself.</summary>
    protected void Animate()
    {
        if (IsAnimated || !IsActiveInWorld)
            return;
        IsAnimated = true;
        World.Current.Interface.Animate(this);
    }

    internal bool IsAnimated { get; set; }

    /// <inheritdoc/>
    protected override void ActiveChanged()
    {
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
        opacity *= Solidity;
        if (!IsActive || !IsShown || IsDestroyed || opacity <= 0.002f)
            return;
        painter.Enter(this, opacity);
        Draw(painter);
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
