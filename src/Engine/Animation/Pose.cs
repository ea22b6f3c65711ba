using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A local pose: each joint's rotation from rest in its parent's space, and the root joint's offset.</summary>
public sealed class Pose(int joints)
{
    /// <summary>One rotation for each joint.</summary>
    public Quaternion[] Rotations { get; } = [.. Enumerable.Repeat(Quaternion.Identity, joints)];

    /// <summary>The root joint's offset from rest, in metres.</summary>
    public Vector3 RootOffset { get; set; }

    /// <summary>Copies another pose.</summary>
    public void Set(Pose other)
    {
        other.Rotations.AsSpan().CopyTo(Rotations);
        RootOffset = other.RootOffset;
    }

    /// <summary>Zeroes the pose, to accumulate weighted poses.</summary>
    internal void Clear()
    {
        Array.Clear(Rotations);
        RootOffset = Vector3.Zero;
    }

    /// <summary>Normalises the rotations after accumulating.</summary>
    internal void Normalise()
    {
        foreach (ref var rotation in Rotations.AsSpan())
            rotation = Quaternion.Normalize(rotation);
    }
}
