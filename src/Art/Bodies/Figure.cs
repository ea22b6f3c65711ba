namespace GreyBastion.Art;

/// <summary>A body ready to be animated: its shape, its joints, and the places where other things are held.</summary>
/// <param name="Shape">The mesh that hangs on the skeleton, made beside the game.</param>
/// <param name="Skeleton">The joints of <see cref="Humanoid"/>, in their order, with this body's own proportions.</param>
/// <param name="Nodes">Places for weapons, bars and the like; among them always "WeaponNode_Right", "WeaponNode_Left", "HpBarPoint", "RightLegAdjust" and "LeftLegAdjust".</param>
public sealed record Figure(MeshOrder Shape, Skeleton Skeleton, IReadOnlyList<AttachNode> Nodes)
{
    /// <summary>The mesh itself. If it isn't made yet, this makes it, and takes its time.</summary>
    public MeshData Mesh => Shape.Finished;

    /// <summary>From the soles to the crown, in metres.</summary>
    public float Height { get; init; } = 1.78f;

    /// <summary>How much room the body takes to each side, in metres.</summary>
    public float Radius { get; init; } = 0.3f;

    /// <summary>A node by its name.</summary>
    public AttachNode Node(string name) => Nodes.First(node => node.Name == name);
}

/// <summary>A place that rides on a joint: where it lies and how it is turned in that joint's space.</summary>
public readonly record struct AttachNode(string Name, int Joint, Vector3 Position, Quaternion Turn);
