using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>
/// Joints for the outer parts of a hand, counted after the <see cref="HangingJoints"/>: the middle and the tips of all fingers, and the
/// tip of the thumb. They bend with the knuckles, so that a hand closes around what it holds.
/// </summary>
public static class FingerJoints
{
    /// <summary>Joint indices. The middle of a hand's fingers is followed by their tips and by the thumb's tip.</summary>
    public const int Right = Humanoid.Count + HangingJoints.Count,
        Left = Right + PerHand,
        Count = 2 * PerHand;

    private const int PerHand = 3;
    private const float MaxMiddleBend = 1.5f,
        MaxTipBend = 1,
        AroundHandle = 0.84f;

    // Along the hand, to its thumb's side, and out of the palm, in lengths of the hand's back.
    private static readonly Vector3 middle = new(0.35f, 0, 0.06f),
        tips = new(0.62f, 0, 0.16f),
        thumbTip = new(0.47f, 0.27f, 0.18f),
        thumbEnd = new(0.85f, 0.26f, 0.44f),
        acrossFingers = new(0.65f, -0.65f, 0.1f);

    /// <summary>Where a finger joint rests.</summary>
    public static Vector3 RestOf(int joint, Skeleton skeleton)
    {
        var (hand, part) = (HandOf(joint), (joint - Right) % PerHand);
        return part switch
        {
            0 => skeleton.Rest[hand + 1] + InHand(hand, middle, skeleton),
            1 => skeleton.Rest[hand + 1] + InHand(hand, tips, skeleton),
            _ => skeleton.Rest[hand + 2] + InHand(hand, thumbTip, skeleton),
        };
    }

    /// <summary>Bends the fingers of both hands.</summary>
    /// <param name="body">The body that they belong to.</param>
    /// <param name="skeleton">The body's skeleton.</param>
    /// <param name="joints">Receives the matrices.</param>
    internal static void Step(BodyPose body, Skeleton skeleton, Span<Matrix4x4> joints)
    {
        for (var i = 0; i < Count; i += PerHand)
        {
            var hand = HandOf(Right + i);
            var (fingers, thumb) = (hand + 1, hand + 2);
            var own = body.Pose.Rotations[fingers];
            var bend = 2 * MathF.Atan2(own.Z * MathF.Sign(own.W), MathF.Abs(own.W));
            // A loose hand is nearly flat. The joints beyond the knuckles stop at a handle, and close fully in an empty fist only.
            var more = MathF.Min(bend * bend * 1.2f, AroundHandle) + Math.Clamp((MathF.Abs(bend) - 1.27f) * 4, 0, 1);
            var (knuckles, rest) = (body.Rotations[fingers], skeleton.Rest[fingers]);
            var turn = knuckles * Bend(MathF.Min(more, MaxMiddleBend));
            var at = body.Positions[fingers] + Vector3.Transform(RestOf(Right + i, skeleton) - rest, knuckles);
            joints[i] = At(at, turn);
            at += Vector3.Transform(RestOf(Right + i + 1, skeleton) - RestOf(Right + i, skeleton), turn);
            joints[i + 1] = At(at, turn * Bend(MathF.Min(more, MaxTipBend)));

            // The thumb's tip lies down across closed fingers.
            turn = body.Rotations[thumb];
            at = body.Positions[thumb] + Vector3.Transform(RestOf(Right + i + 2, skeleton) - skeleton.Rest[thumb], turn);
            var fold = Angles.FromToRotation(
                InHand(hand, thumbEnd, skeleton),
                Vector3.Transform(InHand(hand, acrossFingers, skeleton), Quaternion.Conjugate(body.Pose.Rotations[thumb]))
            );
            var closed = Math.Clamp(MathF.Abs(bend) * 4 - 2.2f, 0, 1);
            joints[i + 2] = At(at, turn * Quaternion.Slerp(Quaternion.Identity, fold, closed));

            Quaternion Bend(float angle) => Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.CopySign(angle, bend));
        }
    }

    private static Matrix4x4 At(Vector3 place, Quaternion turn) => Matrix4x4.CreateFromQuaternion(turn) with { Translation = place };

    private static Vector3 InHand(int hand, Vector3 place, Skeleton skeleton)
    {
        var along = skeleton.Rest[hand + 1] - skeleton.Rest[hand];
        var palm = new Vector3(along.Y, -along.X, 0) * (hand == Humanoid.RightHand ? 1 : -1);
        return along * place.X + Vector3.UnitZ * (along.Length() * place.Y) + palm * place.Z;
    }

    private static int HandOf(int joint) => joint < Left ? Humanoid.RightHand : Humanoid.LeftHand;
}
