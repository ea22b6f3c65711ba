using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A joint: its name, its parent's index (-1 for the root), and its rest offset from the parent.</summary>
public readonly record struct Joint(string Name, int Parent, Vector3 Offset);

/// <summary>
/// The joints of a body, parents first. At rest no joint is rotated, so a joint's rotation is its difference from rest, and bodies of other
/// proportions differ only in offsets.
/// </summary>
public sealed class Skeleton(params Joint[] joints)
{
    private readonly Dictionary<string, int> indices = joints
        .Select((joint, place) => (joint.Name, place))
        .ToDictionary(StringComparer.OrdinalIgnoreCase);

    /// <summary>The joints, parents first.</summary>
    public IReadOnlyList<Joint> Joints => joints;

    /// <summary>Where each joint rests in the body's space.</summary>
    public Vector3[] Rest { get; } = RestOf(joints);

    /// <summary>The centre of the right eye, seen from the head joint. Without one the face doesn't move: see <see cref="FaceJoints"/>.</summary>
    public Vector3 Eye { get; init; }

    /// <summary>How many degrees the upper lids turn until they meet the lower ones.</summary>
    public float EyeOpening { get; init; }

    /// <summary>How many degrees the upper lids hang while awake.</summary>
    public float Lids { get; init; }

    /// <summary>A joint's index, by its name or a path that ends in it; -1 when there is none.</summary>
    public int Find(string name) => indices.GetValueOrDefault(name[(name.LastIndexOf('/') + 1)..], -1);

    private static Vector3[] RestOf(Joint[] joints)
    {
        var rest = new Vector3[joints.Length];
        for (var i = 0; i < joints.Length; i++)
            rest[i] = joints[i].Offset + (joints[i].Parent < 0 ? Vector3.Zero : rest[joints[i].Parent]);
        return rest;
    }
}
