namespace GreyBastion.Engine;

/// <summary>Draws a rigid mesh: a weapon, a crate, a piece of a room.</summary>
public sealed class MeshRenderer : Renderer
{
    /// <summary>
    /// Whether it never moves or changes once shown. Static meshes are merged into a few batches, which is much cheaper, and get the room's
    /// weathering.
    /// </summary>
    public bool IsStatic { get; init; }

    /// <summary>Its dirt and wear; only used when static.</summary>
    public Weathering Weathering { get; init; } = Weathering.Indoors;

    /// <summary>
    /// Whether it is a stain on the surface just below it; only used when static. It frays out where the occlusion of its vertices falls to 0.
    /// </summary>
    public bool IsStain { get; init; }

    /// <summary>Whether it is thin, like a blade. It is then drawn at least one pixel wide, so it does not break up.</summary>
    public bool IsThin { get; init; }

    /// <summary>How much is seen of it when it hides the player; null for what always stays. Static meshes need it before they are shown.</summary>
    public Cutaway? Cutaway { get; set; }

    internal StaticCell? Cell { get; set; }

    /// <inheritdoc/>
    protected internal override void OnEnable()
    {
        if (IsStatic)
            World.Current.Stage.Batches.Add(this);
        else
            base.OnEnable();
    }

    /// <inheritdoc/>
    protected internal override void OnDisable()
    {
        if (IsStatic)
            World.Current.Stage.Batches.Remove(this);
        else
            base.OnDisable();
    }
}
