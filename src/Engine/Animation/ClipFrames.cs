using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>The poses of a clip at even steps of time, the first at its start and the last at its end.</summary>
public sealed class ClipFrames
{
    private readonly int joints;
    private readonly Quaternion[] rotations;
    private readonly Vector3[] shifts;
    private readonly RootMotion[] rootMotion;

    /// <summary>Creates frames from poses and the accumulated root motion at each.</summary>
    public ClipFrames(IReadOnlyList<Pose> poses, IReadOnlyList<RootMotion>? rootMotion = null)
    {
        joints = poses[0].Rotations.Length;
        rotations = [.. poses.SelectMany(static pose => pose.Rotations)];
        shifts = [.. poses.Select(static pose => pose.RootOffset)];
        this.rootMotion = rootMotion == null ? new RootMotion[poses.Count] : [.. rootMotion];
        for (var i = joints; i < rotations.Length; i++)
            if (Quaternion.Dot(rotations[i], rotations[i - joints]) < 0)
                rotations[i] = -rotations[i];
    }

    /// <summary>The root motion from the start to a normalised time.</summary>
    public RootMotion RootMotionAt(float part)
    {
        var (frame, rest) = FrameAt(part);
        return rest == 0 ? rootMotion[frame] : RootMotion.Mix(rootMotion[frame], rootMotion[frame + 1], rest);
    }

    /// <summary>Samples the pose at a normalised time.</summary>
    public void Sample(float part, Pose pose)
    {
        pose.Clear();
        Add(part, 1, pose);
        pose.Normalise();
    }

    /// <summary>Adds the weighted pose at a normalised time to a sum of poses.</summary>
    internal void Add(float part, float weight, Pose sum)
    {
        var (frame, rest) = FrameAt(part);
        var next = rest == 0 ? frame : frame + 1;
        var a = rotations.AsSpan(frame * joints, joints);
        var b = rotations.AsSpan(next * joints, joints);
        var into = sum.Rotations.AsSpan(0, joints);
        var (shareA, shareB) = (weight * (1 - rest), weight * rest);
        for (var i = 0; i < into.Length; i++)
        {
            var rotation = a[i] * shareA + b[i] * shareB;
            into[i] = Quaternion.Dot(into[i], rotation) < 0 ? into[i] - rotation : into[i] + rotation;
        }
        sum.RootOffset += shifts[frame] * shareA + shifts[next] * shareB;
    }

    private (int Frame, float Beyond) FrameAt(float part)
    {
        var place = Math.Clamp(part, 0, 1) * (shifts.Length - 1);
        var frame = (int)place;
        return frame >= shifts.Length - 1 ? (shifts.Length - 1, 0) : (frame, place - frame);
    }
}
