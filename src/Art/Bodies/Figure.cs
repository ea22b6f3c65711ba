namespace GreyBastion.Art;

/// <summary>A body ready to be animated: its mesh, skeleton and attachment points.</summary>
/// <param name="Shape">The skinned mesh, built on a worker thread.</param>
/// <param name="Skeleton">The joints of <see cref="Humanoid"/>, in their order, with this body's own proportions.</param>
/// <param name="Nodes">Attachment points; always includes "WeaponNode_Right", "WeaponNode_Left", "HpBarPoint", "RightLegAdjust" and "LeftLegAdjust".</param>
public sealed record Figure(AsyncMesh Shape, Skeleton Skeleton, IReadOnlyList<AttachNode> Nodes)
{
    /// <summary>The mesh; blocks until it is built.</summary>
    public MeshData Mesh => Shape.Fine;

    /// <summary>From the soles to the crown, in metres.</summary>
    public float Height { get; init; } = 1.78f;

    /// <summary>Whether it is a woman's, who stands in her own way.</summary>
    public bool IsFemale { get; init; }

    /// <summary>The body's radius, in metres.</summary>
    public float Radius { get; init; } = 0.3f;

    /// <summary>A node by its name.</summary>
    public AttachNode Node(string name) => Nodes.First(node => node.Name == name);
}

/// <summary>An attachment point: position and rotation in a joint's space.</summary>
public readonly record struct AttachNode(string Name, int Joint, Vector3 Position, Quaternion Rotation);
