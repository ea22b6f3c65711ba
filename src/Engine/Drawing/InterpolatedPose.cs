using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A pose at the last two ticks, for interpolation when drawing.</summary>
internal struct InterpolatedPose
{
    private const float TeleportDistance = 2;

    private Matrix4x4 previous,
        current;
    private bool isKnown;

    /// <summary>Records the pose at the end of a tick.</summary>
    public void Record(in Matrix4x4 pose)
    {
        previous =
            isKnown && Vector3.DistanceSquared(current.Translation, pose.Translation) < TeleportDistance * TeleportDistance
                ? current
                : pose;
        current = pose;
        isKnown = true;
    }

    /// <summary>Starts at a pose, for frames drawn before the next tick. The next recorded pose isn't interpolated.</summary>
    public void Reset(in Matrix4x4 pose)
    {
        previous = current = pose;
        isKnown = false;
    }

    /// <summary>The pose interpolated between the last two ticks.</summary>
    public readonly Matrix4x4 At(float fraction) => previous == current ? current : Matrix4x4.Lerp(previous, current, fraction);
}
