using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A pose at the last two ticks, for interpolation when drawing.</summary>
internal struct InterpolatedPose
{
    /// <summary>The turn in degrees from which on a pose isn't interpolated.</summary>
    public const float SuddenTurn = 60;

    private const float TeleportDistance = 2;

    /// <summary>The cosine of that turn, and of the one from which on it goes round in a curve.</summary>
    private const float Sudden = 0.5f,
        Wide = 0.97f;

    private Matrix4x4 previous,
        current;
    private bool isKnown;

    /// <summary>Records the pose at the end of a tick. After a jump or a sudden turn, such as a cut to another view, it starts anew.</summary>
    public void Record(in Matrix4x4 pose)
    {
        previous = isKnown && !IsJump(current, pose) ? current : pose;
        current = pose;
        isKnown = true;
    }

    /// <summary>Whether a step is too long, or a turn too sharp, to be seen as a movement.</summary>
    public static bool IsJump(in Matrix4x4 from, in Matrix4x4 to) =>
        Vector3.DistanceSquared(from.Translation, to.Translation) >= TeleportDistance * TeleportDistance || !(Likeness(from, to) > Sudden);

    /// <summary>Starts at a pose, for frames drawn before the next tick. The next recorded pose isn't interpolated.</summary>
    public void Reset(in Matrix4x4 pose)
    {
        previous = current = pose;
        isKnown = false;
    }

    /// <summary>The pose interpolated between the last two ticks.</summary>
    public readonly Matrix4x4 At(float fraction) => previous == current ? current : Between(previous, current, fraction);

    /// <summary>A pose between two others. Mixed as plain numbers, two that are turned far from each other would make a flat one.</summary>
    public static Matrix4x4 Between(in Matrix4x4 from, in Matrix4x4 to, float fraction)
    {
        if (
            Likeness(from, to) > Wide
            || !Matrix4x4.Decompose(from, out var scale, out var turn, out var place)
            || !Matrix4x4.Decompose(to, out var endScale, out var endTurn, out var endPlace)
        )
            return Matrix4x4.Lerp(from, to, fraction);
        var between =
            Matrix4x4.CreateScale(Vector3.Lerp(scale, endScale, fraction))
            * Matrix4x4.CreateFromQuaternion(Quaternion.Slerp(turn, endTurn, fraction));
        between.Translation = Vector3.Lerp(place, endPlace, fraction);
        return between;
    }

    /// <summary>The cosine of the angle between two poses.</summary>
    private static float Likeness(in Matrix4x4 from, in Matrix4x4 to) =>
        (3 * Product(from, to) / MathF.Sqrt(Product(from, from) * Product(to, to)) - 1) / 2;

    private static float Product(in Matrix4x4 one, in Matrix4x4 other) =>
        Vector3.Dot(new(one.M11, one.M12, one.M13), new(other.M11, other.M12, other.M13))
        + Vector3.Dot(new(one.M21, one.M22, one.M23), new(other.M21, other.M22, other.M23))
        + Vector3.Dot(new(one.M31, one.M32, one.M33), new(other.M31, other.M32, other.M33));
}
