using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// Camera-facing text in the world: a damage number, a name, a loot label. It is drawn over the scene and under all pages.
/// </summary>
public sealed class FloatingText : Behaviour
{
    /// <summary>The text, which may contain colour and size markup.</summary>
    public string Text { get; set; } = "";

    public Colour Colour { get; set; } = Colour.White;

    /// <summary>The font size, scaled by its object: in metres, or in canvas units when it keeps its screen size.</summary>
    public float Size { get; set; } = 0.25f;

    /// <summary>Whether it keeps its size on the screen however far it is.</summary>
    public bool KeepsSize { get; set; }

    /// <summary>Whether it stands on a dark plate, so that it can be read before anything.</summary>
    public bool HasPlate { get; set; }

    /// <summary>The upward offset in canvas units.</summary>
    public float OffsetUp { get; set; }

    /// <summary>The offset to the right in canvas units.</summary>
    public float OffsetRight { get; set; }

    internal InterpolatedPose Pose;

    // How far it makes way for others, and how much of it shows.
    internal Vector2 Shift { get; set; }

    internal float Presence { get; set; } = 1;

    internal bool IsNew { get; set; } = true;

    /// <inheritdoc/>
    protected internal override void OnEnable()
    {
        Pose.Reset(Owner.WorldMatrix);
        (IsNew, Shift) = (true, default);
        World.Current.Stage.Texts.Add(this);
    }

    /// <inheritdoc/>
    protected internal override void OnDisable() => World.Current.Stage.Texts.Remove(this);
}
