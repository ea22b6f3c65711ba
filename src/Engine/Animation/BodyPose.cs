using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A pose worked out on a body: where each joint is and how it is turned, in the body's own space.</summary>
public sealed class BodyPose
{
    private readonly Skeleton skeleton;
    private readonly Vector3 rootRest;

    /// <summary>The rest pose of a body.</summary>
    public BodyPose(Skeleton skeleton)
    {
        this.skeleton = skeleton;
        rootRest = skeleton.Joints[0].Offset;
        Size = rootRest.Y / Humanoid.Standard.Joints[0].Offset.Y;
        Pose = new Pose(skeleton.Joints.Count);
        Places = [.. skeleton.Rest];
        Turns = [.. Pose.Turns];
    }

    /// <summary>The turns that it is worked out from.</summary>
    public Pose Pose { get; }

    /// <summary>Where the joints are.</summary>
    public Vector3[] Places { get; }

    /// <summary>How the joints are turned.</summary>
    public Quaternion[] Turns { get; }

    /// <summary>How long its legs are beside those of the standard body: ways scale with it.</summary>
    public float Size { get; }

    /// <summary>Works out all joints from a place in the list on; parents must be up to date.</summary>
    public void Solve(int from = 0)
    {
        var joints = skeleton.Joints;
        for (var i = from; i < Places.Length; i++)
        {
            var parent = joints[i].Parent;
            if (parent < 0)
            {
                Places[i] = rootRest + Pose.Shift * Size;
                Turns[i] = Pose.Turns[i];
                continue;
            }
            Places[i] = Places[parent] + Vector3.Transform(joints[i].Offset, Turns[parent]);
            Turns[i] = Turns[parent] * Pose.Turns[i];
        }
    }

    /// <summary>Turns one joint to a direction given in the body's space; call <see cref="Solve"/> afterwards.</summary>
    public void SetTurn(int joint, Quaternion turn) =>
        Pose.Turns[joint] = skeleton.Joints[joint].Parent is >= 0 and var parent ? Quaternion.Normalize(Quaternion.Conjugate(Turns[parent]) * turn) : turn;
}
