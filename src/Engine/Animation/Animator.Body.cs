using System.Numerics;

namespace GreyBastion.Engine;

public sealed partial class Animator
{
    /// <summary>The most degrees that a body turns in a tick, and how many more than in the tick before; the same in metres for its way.</summary>
    private const float FastestTurn = 40,
        TurnGain = 8,
        WayGain = 0.2f,
        Teleport = 1;

    private BodyPose body;
    private readonly List<(int Joint, SceneObject Object)> attachments = [];
    private Matrix4x4[]? joints;
    private Matrix4x4[]? jointsBefore;
    private readonly HangingJoints cloth = new();
    private readonly FaceJoints face = new();
    private Vector3? clothAt;
    private (float Heading, Vector3 Place)? seenAt;
    private float turnLeft,
        turnStep,
        wayStep;
    private Vector3 wayLeft;
    private bool isEvaluated;

    /// <summary>The joint matrices in object space after this tick; a humanoid's are followed by its <see cref="HangingJoints"/>, <see cref="FingerJoints"/> and <see cref="FaceJoints"/>.</summary>
    public Matrix4x4[] Joints => joints ??= Rest();

    /// <summary>The joints after the tick before, to draw between ticks.</summary>
    public Matrix4x4[] JointsBefore => jointsBefore ??= Rest();

    /// <summary>
    /// The scene object that follows a joint, for attaching weapons, triggers and effects. It is created on first use as a child of the
    /// animator's object.
    /// </summary>
    /// <param name="joint">Its name, or a path that ends in it; null when there is no such joint.</param>
    public SceneObject? Joint(string joint) => Skeleton.Find(joint) is >= 0 and var index ? Joint(index) : null;

    /// <summary>The scene object that follows a joint.</summary>
    public SceneObject Joint(int joint)
    {
        foreach (var attachment in attachments)
            if (attachment.Joint == joint && !attachment.Object.IsDestroyed)
                return attachment.Object;
        var made = new SceneObject(Skeleton.Joints[joint].Name);
        attachments.Add((joint, made));
        UpdateAttachment(made, joint);
        Owner.Add(made);
        return made;
    }

    /// <summary>Writes the skinning matrices, interpolated between the last two ticks.</summary>
    /// <param name="into">One matrix for each joint.</param>
    /// <param name="between">0 is the tick before, 1 the last one.</param>
    public void Skin(Span<Matrix4x4> into, float between = 1)
    {
        var (now, before) = (Joints, JointsBefore);
        for (var i = 0; i < now.Length && i < into.Length; i++)
        {
            var joint = between >= 1 ? now[i] : InterpolatedPose.Between(before[i], now[i], between);
            joint.Translation -= Vector3.TransformNormal(RestOf(i), joint);
            into[i] = joint;
        }
    }

    private void EvaluatePose()
    {
        var pose = body.Pose;
        pose.Set(layers[0].Pose);
        for (var i = 1; i < layers.Length; i++)
            if (layers[i] is { CurrentWeight: > 0.001f, Presence: > 0 } layer)
                ApplyLayer(layer, Machine.Layers[i], pose);
        body.Solve();
        ApplyProcedural();
        UpdateAttachments();
        (joints, jointsBefore, isEvaluated) = (JointsBefore, Joints, true);
        for (var i = 0; i < body.Positions.Length; i++)
        {
            joints[i] = Matrix4x4.CreateFromQuaternion(body.Rotations[i]);
            joints[i].Translation = body.Positions[i];
        }
        if (joints.Length > body.Positions.Length)
        {
            MoveCloth(joints.AsSpan(Humanoid.Count, HangingJoints.Count));
            FingerJoints.Step(body, Skeleton, joints.AsSpan(FingerJoints.Right, FingerJoints.Count));
        }
        if (joints.Length > FaceJoints.RightEye)
            MoveFace(joints.AsSpan(FaceJoints.RightEye));
    }

    private void MoveFace(Span<Matrix4x4> moved)
    {
        var at = Owner.Position;
        face.Step(
            body,
            Skeleton,
            (EyesFollow.Alive()?.Position ?? LookAt) is { } target ? Owner.ToLocal(target) : null,
            (int)(at.X * 17 + at.Z * 71),
            moved
        );
    }

    private void MoveCloth(Span<Matrix4x4> hanging)
    {
        const float MaxStep = 0.5f;
        var at = Owner.Position;
        var step = at - (clothAt ?? at);
        clothAt = at;
        // A jump to another place is no movement.
        var velocity =
            step.LengthSquared() < MaxStep * MaxStep
                ? Vector3.Transform(step, Quaternion.Conjugate(Owner.Rotation)) / Clock.Delta
                : default;
        cloth.Step(body, Skeleton, velocity, hanging);
    }

    private static void ApplyLayer(LayerPlayer layer, AnimationLayer data, Pose below)
    {
        var weight = layer.CurrentWeight * layer.Presence;
        var mask = data.Mask == null ? default : data.Mask.Weights;
        var chest = Chest(below);
        for (var i = 0; i < below.Rotations.Length; i++)
        {
            var share = mask.IsEmpty ? weight : weight * mask[i];
            if (share > 0)
                below.Rotations[i] = data.IsAdditive
                    ? below.Rotations[i] * Quaternion.Lerp(Quaternion.Identity, layer.Pose.Rotations[i], share)
                    : Quaternion.Lerp(below.Rotations[i], layer.Pose.Rotations[i], share);
        }
        if (!data.IsAdditive && mask.Length > Humanoid.Spine1 && mask[Humanoid.Spine1] > 0)
            AlignChest(below, Quaternion.Lerp(chest, Chest(layer.Pose), weight * mask[Humanoid.Spine1]));
        if (mask.IsEmpty || mask[0] > 0)
            below.RootOffset = data.IsAdditive
                ? below.RootOffset + layer.Pose.RootOffset * weight
                : Vector3.Lerp(below.RootOffset, layer.Pose.RootOffset, weight);
    }

    /// <summary>How the chest is turned in the body's space.</summary>
    private static Quaternion Chest(Pose pose)
    {
        var turn = Quaternion.Identity;
        for (var i = 0; i <= Humanoid.Spine1 && i < pose.Rotations.Length; i++)
            turn *= pose.Rotations[i];
        return turn;
    }

    /// <summary>
    /// Twists the spine evenly so that the chest faces as in its own clip, whichever way the legs run. Fades out when the body is not
    /// upright.
    /// </summary>
    private static void AlignChest(Pose pose, Quaternion chest)
    {
        var upright = Math.Clamp(Vector3.Transform(Vector3.UnitY, pose.Rotations[Humanoid.Hips]).Y * 4 - 2.6f, 0, 1);
        var step = Quaternion.Slerp(Quaternion.Identity, chest * Quaternion.Conjugate(Chest(pose)), upright / 3);
        var parent = pose.Rotations[Humanoid.Hips];
        for (var i = Humanoid.LowerBack; i <= Humanoid.Spine1; i++)
        {
            var turn = step * parent * pose.Rotations[i];
            (pose.Rotations[i], parent) = (Quaternion.Conjugate(parent) * turn, turn);
        }
    }

    /// <summary>
    /// An object may turn or move at once, wherever in a tick that is decided. Its body needs a few ticks for that, or it would flip over.
    /// </summary>
    /// <param name="isCut">Whether nobody saw how the object stood before.</param>
    internal void FollowObject(bool isCut)
    {
        if (!isEvaluated)
            return;
        isEvaluated = false;
        var (turned, moved) = seenAt is var (heading, place) ? (Angles.Between(heading, Owner.Heading), Owner.Position - place) : default;
        seenAt = (Owner.Heading, Owner.Position);
        if (isCut || moved.Length() > Teleport)
        {
            (turnLeft, turnStep, wayLeft, wayStep) = (0, 0, default, 0);
            return;
        }
        turnLeft = Angles.Wrap(turnLeft - turned);
        var fastest = MathF.Min(FastestTurn, MathF.Max(0, turnStep * MathF.Sign(turnLeft)) + TurnGain);
        turnStep = Math.Clamp(turnLeft, -fastest, fastest);
        turnLeft -= turnStep;
        wayLeft -= moved;
        var far = wayLeft.Length();
        wayStep = MathF.Min(far, wayStep + WayGain);
        wayLeft = wayStep < far ? wayLeft * (1 - wayStep / far) : default;

        var toLocal = Quaternion.Conjugate(Owner.Rotation);
        // The object itself isn't interpolated then, so the last pose has to be seen from where it is now.
        if (MathF.Abs(turned) > InterpolatedPose.SuddenTurn)
            Shift(JointsBefore, Angles.Rotation(-turned), Vector3.Transform(-moved, toLocal));
        if (turnLeft == 0 && wayLeft == default)
            return;
        // A body that keeps off a wall turns where it stands, not around its object.
        var (turn, axis) = (Angles.Rotation(turnLeft), Vector3.Transform(drawnBack, toLocal));
        var way = axis - Vector3.Transform(axis, turn) + Vector3.Transform(wayLeft, toLocal);
        Shift(Joints, turn, way);
        foreach (var (_, attached) in attachments)
            (attached.LocalPosition, attached.LocalRotation) = (
                Vector3.Transform(attached.LocalPosition, turn) + way,
                turn * attached.LocalRotation
            );

        static void Shift(Matrix4x4[] joints, Quaternion turn, Vector3 way)
        {
            var shift = Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(way);
            foreach (ref var joint in joints.AsSpan())
                joint *= shift;
        }
    }

    private void UpdateAttachments()
    {
        for (var i = attachments.Count - 1; i >= 0; i--)
            if (attachments[i].Object.IsDestroyed)
                attachments.RemoveAt(i);
            else
                UpdateAttachment(attachments[i].Object, attachments[i].Joint);
    }

    private void UpdateAttachment(SceneObject attachment, int joint)
    {
        attachment.LocalPosition = body.Positions[joint];
        attachment.LocalRotation = body.Rotations[joint];
    }

    private Matrix4x4[] Rest()
    {
        var count = Skeleton.Joints.Count;
        if (count == Humanoid.Count)
            count += HangingJoints.Count + FingerJoints.Count + (Skeleton.Eye == default ? 0 : FaceJoints.Count);
        var rest = new Matrix4x4[count];
        for (var i = 0; i < rest.Length; i++)
            rest[i] = Matrix4x4.CreateTranslation(RestOf(i));
        return rest;
    }

    /// <summary>Where a joint rests, those of cloth, fingers and face included.</summary>
    internal Vector3 RestOf(int joint) =>
        joint < Skeleton.Rest.Length ? Skeleton.Rest[joint]
        : joint < FingerJoints.Right ? HangingJoints.RestOf(joint, Skeleton)
        : joint < FaceJoints.RightEye ? FingerJoints.RestOf(joint, Skeleton)
        : FaceJoints.RestOf(joint, Skeleton);
}
