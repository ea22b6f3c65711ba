using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A pose at the last two ticks, so that drawing can show the moment between them.</summary>
internal struct Moving
{
    private const float Jump = 2;

    private Matrix4x4 before, now;
    private bool isKnown;

    /// <summary>Takes in the pose at the end of a tick.</summary>
    public void Keep(in Matrix4x4 pose)
    {
        before = isKnown && Vector3.DistanceSquared(now.Translation, pose.Translation) < Jump * Jump ? now : pose;
        now = pose;
        isKnown = true;
    }

    /// <summary>The next pose starts anew, without a way from the last one.</summary>
    public void Forget() => isKnown = false;

    /// <summary>The pose a part of the way from the last tick but one to the last.</summary>
    public readonly Matrix4x4 At(float part) => before == now ? now : Matrix4x4.Lerp(before, now, part);
}
