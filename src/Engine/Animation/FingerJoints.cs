using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Joints for the outer parts of all fingers of a hand, counted after the <see cref="HangingJoints"/>. They bend with the knuckles, so that a hand closes around what it holds.</summary>
public static class FingerJoints
{
    /// <summary>Joint indices.</summary>
    public const int Right = Humanoid.Count + HangingJoints.Count,
        Left = Right + 1,
        Count = 2;

    private const float MaxBend = 1.25f;

    /// <summary>Where a finger joint rests.</summary>
    public static Vector3 RestOf(int joint, Skeleton skeleton)
    {
        var fingers = KnucklesOf(joint);
        var along = skeleton.Rest[fingers] - skeleton.Rest[fingers - 1];
        var palm = new Vector3(along.Y, -along.X, 0) * (joint == Right ? 1 : -1);
        return skeleton.Rest[fingers] + along * 0.42f + palm * 0.06f;
    }

    /// <summary>Bends the fingers of both hands.</summary>
    /// <param name="body">The body that they belong to.</param>
    /// <param name="skeleton">The body's skeleton.</param>
    /// <param name="joints">Receives the matrices.</param>
    internal static void Step(BodyPose body, Skeleton skeleton, Span<Matrix4x4> joints)
    {
        for (var i = 0; i < Count; i++)
        {
            var (fingers, turn) = (KnucklesOf(Right + i), body.Rotations[KnucklesOf(Right + i)]);
            var own = body.Pose.Rotations[fingers];
            var bend = 2 * MathF.Atan2(own.Z * MathF.Sign(own.W), MathF.Abs(own.W));
            // A loose hand is nearly flat.
            bend = MathF.CopySign(MathF.Min(bend * bend * 1.6f, MaxBend), bend);
            joints[i] = Matrix4x4.CreateFromQuaternion(turn * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, bend));
            joints[i].Translation = body.Positions[fingers] + Vector3.Transform(RestOf(Right + i, skeleton) - skeleton.Rest[fingers], turn);
        }
    }

    private static int KnucklesOf(int joint) => joint == Right ? Humanoid.RightFingers : Humanoid.LeftFingers;
}
