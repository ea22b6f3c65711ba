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
        Size = rootRest.Y > 0 ? rootRest.Y / Humanoid.Standard.Joints[0].Offset.Y : 1;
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

    /// <summary>How long its legs are beside those of the standard body: ways scale with it. 1 for things that stand on the ground themselves.</summary>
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

    /// <summary>
    /// Bends an arm or a leg so that its end comes to a place, in the plane in which it is bent already. The end keeps its own turn unless one is given.
    /// Everything that hangs on it must be worked out again with <see cref="Solve"/>.
    /// </summary>
    /// <param name="upper">The limb's first joint; the next two in the list are its middle and its end.</param>
    public void Reach(int upper, Vector3 place, float weight = 1, Quaternion? turn = null)
    {
        var (start, middle, end) = (Places[upper], Places[upper + 1], Places[upper + 2]);
        var (first, second) = (Vector3.Distance(start, middle), Vector3.Distance(middle, end));
        var (was, way) = (end - start, Vector3.Lerp(end, place, weight) - start);
        var length = Math.Clamp(way.Length(), MathF.Abs(first - second) + 0.01f, (first + second) * 0.999f);
        if (was.LengthSquared() < 1e-6f || way.LengthSquared() < 1e-6f)
            return;
        (was, way) = (Vector3.Normalize(was), Vector3.Normalize(way));
        var bend = middle - start - was * Vector3.Dot(middle - start, was);
        bend = bend.LengthSquared() < 1e-8f ? Vector3.Transform(Vector3.UnitZ, Turns[upper]) : bend;
        bend = Vector3.Transform(Vector3.Normalize(bend), Angles.Swing(was, way));
        var along = (first * first - second * second + length * length) / (2 * length);
        var newMiddle = start + way * along + bend * MathF.Sqrt(MathF.Max(0, first * first - along * along));
        var endTurn = turn == null ? Turns[upper + 2] : Quaternion.Slerp(Turns[upper + 2], turn.Value, weight);
        var swing = Angles.Swing(middle - start, newMiddle - start);
        Place(upper, swing * Turns[upper]);
        Place(upper + 1, Angles.Swing(Vector3.Transform(end - middle, swing), start + way * length - newMiddle) * swing * Turns[upper + 1]);
        Place(upper + 2, endTurn);
    }

    /// <summary>Turns one joint by so much, seen from the body.</summary>
    public void Twist(int joint, Quaternion by) => Place(joint, by * Turns[joint]);

    private void Place(int joint, Quaternion turn)
    {
        SetTurn(joint, turn);
        Turns[joint] = turn;
    }

    /// <summary>Turns one joint to a direction given in the body's space; call <see cref="Solve"/> afterwards.</summary>
    public void SetTurn(int joint, Quaternion turn) =>
        Pose.Turns[joint] = skeleton.Joints[joint].Parent is >= 0 and var parent ? Quaternion.Normalize(Quaternion.Conjugate(Turns[parent]) * turn) : turn;
}
