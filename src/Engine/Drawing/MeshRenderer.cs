using System.Numerics;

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

    /// <summary>
    /// The way into the room from the wall or ceiling whose part it is; null for what stands in the room. It isn't seen from behind, and hides
    /// only who is behind it. Only used when static.
    /// </summary>
    public Vector3? Inward { get; init; }

    /// <summary>Whether it is thin, like a blade. It is then drawn at least one pixel wide, so it does not break up.</summary>
    public bool IsThin { get; init; }

    /// <summary>How high the whole thing is whose part it is; by default as high as the mesh.</summary>
    public float Height
    {
        get
        {
            if (field > 0)
                return field;
            var (pose, size) = (Owner.WorldMatrix, Bounds is var (low, high) ? high - low : default);
            return MathF.Abs(pose.M12) * size.X + MathF.Abs(pose.M22) * size.Y + MathF.Abs(pose.M32) * size.Z;
        }
        init;
    }

    /// <summary>Whether it is higher than a crate. The camera looks over lower things.</summary>
    internal bool IsTall => Height > 1.2f;

    internal StaticCell? Cell { get; set; }

    /// <summary>The thing that something belongs to, such as the torch that a flame burns on.</summary>
    internal static MeshRenderer? Of(SceneObject? part)
    {
        while (part != null && part.Get<MeshRenderer>() == null)
            part = part.Parent;
        return part?.Get<MeshRenderer>();
    }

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
