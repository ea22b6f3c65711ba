using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>The poses of a clip at even steps of time, the first at its start and the last at its end.</summary>
public sealed class ClipFrames
{
    private readonly int joints;
    private readonly Quaternion[] turns;
    private readonly Vector3[] shifts;
    private readonly Travel[] travels;

    /// <summary>Poses with the way travelled up to each of them.</summary>
    public ClipFrames(IReadOnlyList<Pose> poses, IReadOnlyList<Travel>? travels = null)
    {
        joints = poses[0].Turns.Length;
        turns = [.. poses.SelectMany(static pose => pose.Turns)];
        shifts = [.. poses.Select(static pose => pose.Shift)];
        this.travels = travels == null ? new Travel[poses.Count] : [.. travels];
        for (var i = joints; i < turns.Length; i++)
            if (Quaternion.Dot(turns[i], turns[i - joints]) < 0)
                turns[i] = -turns[i];
    }

    /// <summary>How many poses there are.</summary>
    public int Count => shifts.Length;

    /// <summary>The way travelled from the start to a part of the clip.</summary>
    public Travel TravelAt(float part)
    {
        var (frame, rest) = Place(part);
        return rest == 0 ? travels[frame] : Travel.Mix(travels[frame], travels[frame + 1], rest);
    }

    /// <summary>The pose at a part of the clip.</summary>
    public void Read(float part, Pose pose)
    {
        pose.Clear();
        Add(part, 1, pose);
        pose.Settle();
    }

    /// <summary>Adds a share of the pose at a part of the clip to a sum of poses.</summary>
    internal void Add(float part, float weight, Pose sum)
    {
        var (frame, rest) = Place(part);
        var next = rest == 0 ? frame : frame + 1;
        var a = turns.AsSpan(frame * joints, joints);
        var b = turns.AsSpan(next * joints, joints);
        var into = sum.Turns.AsSpan(0, joints);
        var (shareA, shareB) = (weight * (1 - rest), weight * rest);
        for (var i = 0; i < into.Length; i++)
        {
            var turn = a[i] * shareA + b[i] * shareB;
            into[i] = Quaternion.Dot(into[i], turn) < 0 ? into[i] - turn : into[i] + turn;
        }
        sum.Shift += shifts[frame] * shareA + shifts[next] * shareB;
    }

    private (int Frame, float Beyond) Place(float part)
    {
        var place = Math.Clamp(part, 0, 1) * (shifts.Length - 1);
        var frame = (int)place;
        return frame >= shifts.Length - 1 ? (shifts.Length - 1, 0) : (frame, place - frame);
    }
}
