using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>How a body stands at one moment: each joint's turn from its rest in its parent's space, and where the root joint is moved to.</summary>
public sealed class Pose(int joints)
{
    /// <summary>One turn for each joint.</summary>
    public Quaternion[] Turns { get; } = [.. Enumerable.Repeat(Quaternion.Identity, joints)];

    /// <summary>How far the root joint left its rest, in metres.</summary>
    public Vector3 Shift { get; set; }

    /// <summary>Takes over another pose.</summary>
    public void Set(Pose other)
    {
        other.Turns.AsSpan().CopyTo(Turns);
        Shift = other.Shift;
    }

    /// <summary>Empties it, to be a sum of shares.</summary>
    internal void Clear()
    {
        Array.Clear(Turns);
        Shift = Vector3.Zero;
    }

    /// <summary>Makes the turns of a sum of shares whole again.</summary>
    internal void Settle()
    {
        foreach (ref var turn in Turns.AsSpan())
            turn = Quaternion.Normalize(turn);
    }
}
