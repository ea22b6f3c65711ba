using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A pose solved on a skeleton: the position and rotation of each joint in body space.</summary>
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
        Positions = [.. skeleton.Rest];
        Rotations = [.. Pose.Rotations];
    }

    /// <summary>The local pose it is solved from.</summary>
    public Pose Pose { get; }

    /// <summary>The joint positions.</summary>
    public Vector3[] Positions { get; }

    /// <summary>The joint rotations.</summary>
    public Quaternion[] Rotations { get; }

    /// <summary>Leg length relative to the standard body, which scales root motion. 1 for skeletons whose root is on the ground.</summary>
    public float Size { get; }

    /// <summary>Solves all joints from an index on; their parents must be up to date.</summary>
    public void Solve(int from = 0)
    {
        var joints = skeleton.Joints;
        for (var i = from; i < Positions.Length; i++)
        {
            var parent = joints[i].Parent;
            if (parent < 0)
            {
                Positions[i] = rootRest + Pose.RootOffset * Size;
                Rotations[i] = Pose.Rotations[i];
                continue;
            }
            Positions[i] = Positions[parent] + Vector3.Transform(joints[i].Offset, Rotations[parent]);
            Rotations[i] = Rotations[parent] * Pose.Rotations[i];
        }
    }

    /// <summary>
    /// Two-bone IK: bends an arm or leg, in its current plane, so that its end reaches a position. The end keeps its rotation unless one is
    /// given. Call <see cref="Solve"/> afterwards to update its children.
    /// </summary>
    /// <param name="upper">The limb's first joint; the next two in the list are its middle and its end.</param>
    public void SolveIk(int upper, Vector3 target, float weight = 1, Quaternion? rotation = null)
    {
        var (start, middle, end) = (Positions[upper], Positions[upper + 1], Positions[upper + 2]);
        var (first, second) = (Vector3.Distance(start, middle), Vector3.Distance(middle, end));
        var (was, direction) = (end - start, Vector3.Lerp(end, target, weight) - start);
        var length = Math.Clamp(direction.Length(), MathF.Abs(first - second) + 0.01f, (first + second) * 0.999f);
        if (was.LengthSquared() < 1e-6f || direction.LengthSquared() < 1e-6f)
            return;
        (was, direction) = (Vector3.Normalize(was), Vector3.Normalize(direction));
        var bend = middle - start - was * Vector3.Dot(middle - start, was);
        bend = bend.LengthSquared() < 1e-8f ? Vector3.Transform(Vector3.UnitZ, Rotations[upper]) : bend;
        bend = Vector3.Transform(Vector3.Normalize(bend), Angles.FromToRotation(was, direction));
        var along = (first * first - second * second + length * length) / (2 * length);
        var newMiddle = start + direction * along + bend * MathF.Sqrt(MathF.Max(0, first * first - along * along));
        var endTurn = rotation == null ? Rotations[upper + 2] : Quaternion.Slerp(Rotations[upper + 2], rotation.Value, weight);
        var swing = Angles.FromToRotation(middle - start, newMiddle - start);
        ApplyRotation(upper, swing * Rotations[upper]);
        ApplyRotation(
            upper + 1,
            Angles.FromToRotation(Vector3.Transform(end - middle, swing), start + direction * length - newMiddle)
                * swing
                * Rotations[upper + 1]
        );
        ApplyRotation(upper + 2, endTurn);
    }

    /// <summary>Rotates one joint, in body space.</summary>
    public void Rotate(int joint, Quaternion by) => ApplyRotation(joint, by * Rotations[joint]);

    private void ApplyRotation(int joint, Quaternion rotation)
    {
        SetRotation(joint, rotation);
        Rotations[joint] = rotation;
    }

    /// <summary>Sets one joint's rotation in body space; call <see cref="Solve"/> afterwards.</summary>
    public void SetRotation(int joint, Quaternion rotation) =>
        Pose.Rotations[joint] = skeleton.Joints[joint].Parent is >= 0 and var parent
            ? Quaternion.Normalize(Quaternion.Conjugate(Rotations[parent]) * rotation)
            : rotation;
}
