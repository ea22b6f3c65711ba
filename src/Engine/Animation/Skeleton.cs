using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A joint: its name, its parent's place in the list (-1 for the root), and where it rests from its parent.</summary>
public readonly record struct Joint(string Name, int Parent, Vector3 Offset);

/// <summary>
/// The joints of a body, parents first. At rest no joint is turned: all their axes run along the body's own.
/// So a joint's turn is simply how far it left its rest, and bodies of other proportions differ in offsets alone.
/// </summary>
public sealed class Skeleton(params Joint[] joints)
{
    private readonly Dictionary<string, int> places = joints.Select((joint, place) => (joint.Name, place)).ToDictionary(StringComparer.OrdinalIgnoreCase);

    /// <summary>The joints, parents first.</summary>
    public IReadOnlyList<Joint> Joints => joints;

    /// <summary>Where each joint rests in the body's space.</summary>
    public Vector3[] Rest { get; } = RestOf(joints);

    /// <summary>A joint's place in the list, by its name or by a path that ends in it; -1 when there is none.</summary>
    public int Find(string name) => places.GetValueOrDefault(name[(name.LastIndexOf('/') + 1)..], -1);

    private static Vector3[] RestOf(Joint[] joints)
    {
        var rest = new Vector3[joints.Length];
        for (var i = 0; i < joints.Length; i++)
            rest[i] = joints[i].Offset + (joints[i].Parent < 0 ? Vector3.Zero : rest[joints[i].Parent]);
        return rest;
    }
}
