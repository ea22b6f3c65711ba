using System.Numerics;

namespace GreyBastion.Engine;

public sealed partial class Animator
{
    private BodyPose body;
    private readonly List<(int Joint, SceneObject Object)> riders = [];
    private Matrix4x4[]? joints;
    private Matrix4x4[]? jointsBefore;

    /// <summary>The joints in the object's space after this tick, for skinning and for whoever asks where a hand is.</summary>
    public Matrix4x4[] Joints => joints ??= Rest();

    /// <summary>The joints after the tick before, to draw between ticks.</summary>
    public Matrix4x4[] JointsBefore => jointsBefore ??= Rest();

    /// <summary>
    /// The object that rides on a joint, for weapons, triggers and marks to hang on. It is made on first use, below the animator's own object.
    /// </summary>
    /// <param name="joint">Its name, or a path that ends in it; null when there is no such joint.</param>
    public SceneObject? Joint(string joint) => Skeleton.Find(joint) is >= 0 and var place ? Joint(place) : null;

    /// <summary>The object that rides on a joint.</summary>
    public SceneObject Joint(int joint)
    {
        foreach (var rider in riders)
            if (rider.Joint == joint && !rider.Object.IsDestroyed)
                return rider.Object;
        var made = new SceneObject(Skeleton.Joints[joint].Name);
        riders.Add((joint, made));
        Place(made, joint);
        Owner.Add(made);
        return made;
    }

    /// <summary>
    /// What moves a mesh's vertices from their rest to the present pose, between the last two ticks.
    /// </summary>
    /// <param name="into">One matrix for each joint.</param>
    /// <param name="between">0 is the tick before, 1 the last one.</param>
    public void Skin(Span<Matrix4x4> into, float between = 1)
    {
        var (now, before, rest) = (Joints, JointsBefore, Skeleton.Rest);
        for (var i = 0; i < now.Length && i < into.Length; i++)
        {
            var joint = between >= 1 ? now[i] : Matrix4x4.Lerp(before[i], now[i], between);
            joint.Translation -= Vector3.TransformNormal(rest[i], joint);
            into[i] = joint;
        }
    }

    private void TakePose()
    {
        var pose = body.Pose;
        pose.Set(layers[0].Pose);
        for (var i = 1; i < layers.Length; i++)
            if (layers[i] is { Shown: > 0.001f, Presence: > 0 } layer)
                Lay(layer, Machine.Layers[i], pose);
        body.Solve();
        Adapt();
        PlaceRiders();
        (joints, jointsBefore) = (JointsBefore, Joints);
        for (var i = 0; i < joints.Length; i++)
        {
            joints[i] = Matrix4x4.CreateFromQuaternion(body.Turns[i]);
            joints[i].Translation = body.Places[i];
        }
    }

    private static void Lay(LayerPlayer layer, AnimationLayer data, Pose below)
    {
        var weight = layer.Shown * layer.Presence;
        var mask = data.Mask == null ? default : data.Mask.Weights;
        var chest = Chest(below);
        for (var i = 0; i < below.Turns.Length; i++)
        {
            var share = mask.IsEmpty ? weight : weight * mask[i];
            if (share > 0)
                below.Turns[i] = data.IsAdded
                    ? below.Turns[i] * Quaternion.Lerp(Quaternion.Identity, layer.Pose.Turns[i], share)
                    : Quaternion.Lerp(below.Turns[i], layer.Pose.Turns[i], share);
        }
        if (!data.IsAdded && mask.Length > Humanoid.Spine1 && mask[Humanoid.Spine1] > 0)
            Face(below, Quaternion.Lerp(chest, Chest(layer.Pose), weight * mask[Humanoid.Spine1]));
        if (mask.IsEmpty || mask[0] > 0)
            below.Shift = data.IsAdded ? below.Shift + layer.Pose.Shift * weight : Vector3.Lerp(below.Shift, layer.Pose.Shift, weight);
    }

    /// <summary>How the chest is turned in the body's space.</summary>
    private static Quaternion Chest(Pose pose)
    {
        var turn = Quaternion.Identity;
        for (var i = 0; i <= Humanoid.Spine1 && i < pose.Turns.Length; i++)
            turn *= pose.Turns[i];
        return turn;
    }

    /// <summary>Twists the back evenly until the chest faces where its own clip has it, wherever the legs run. Who rolls or lies takes it along.</summary>
    private static void Face(Pose pose, Quaternion chest)
    {
        var upright = Math.Clamp(Vector3.Transform(Vector3.UnitY, pose.Turns[Humanoid.Hips]).Y * 4 - 2.6f, 0, 1);
        var step = Quaternion.Slerp(Quaternion.Identity, chest * Quaternion.Conjugate(Chest(pose)), upright / 3);
        var parent = pose.Turns[Humanoid.Hips];
        for (var i = Humanoid.LowerBack; i <= Humanoid.Spine1; i++)
        {
            var turn = step * parent * pose.Turns[i];
            (pose.Turns[i], parent) = (Quaternion.Conjugate(parent) * turn, turn);
        }
    }

    private void PlaceRiders()
    {
        for (var i = riders.Count - 1; i >= 0; i--)
            if (riders[i].Object.IsDestroyed)
                riders.RemoveAt(i);
            else
                Place(riders[i].Object, riders[i].Joint);
    }

    private void Place(SceneObject rider, int joint)
    {
        rider.LocalPosition = body.Places[joint];
        rider.LocalRotation = body.Turns[joint];
    }

    private Matrix4x4[] Rest() => [.. Skeleton.Rest.Select(Matrix4x4.CreateTranslation)];
}
