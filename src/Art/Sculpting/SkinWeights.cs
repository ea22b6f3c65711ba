/*
 * Blends vertices between joints with a soft plane at each joint, derived once from the rest pose.
 * Weigh lets the joints further out take their parts first through WeighChildren, then passes what
 * is left up the parents, so that what it adds comes to 1. Hang mixes such torso weights with
 * those of the hanging joints, and Swing rescales weights already present, so it has to follow
 * Weigh. The span is never cleared here: callers pass one that is zeroed.
 */
namespace GreyBastion.Art;

/// <summary>Computes skin weights on a humanoid, so that elbows, knees, hips and shoulders bend smoothly.</summary>
internal sealed class SkinWeights
{
    private readonly Skeleton skeleton;
    /// <summary>
    /// The plane where a joint takes over from its parent: a point on it, the direction towards the
    /// joint's own side, and half the depth of the blend.
    /// </summary>
    private readonly (Vector3 Place, Vector3 Normal, float Width)[] bends;
    private readonly int[][] children;

    public SkinWeights(Skeleton skeleton)
    {
        this.skeleton = skeleton;
        var count = skeleton.Joints.Count;
        // Without the jaw here, WeighChildren gives it nothing and Bend never takes it for the
        // next bone. Bend reads this array, so it has to be filled before the bends.
        children =
        [
            .. Enumerable
                .Range(0, count)
                .Select(parent => Enumerable.Range(0, count).Where(joint => skeleton.Joints[joint].Parent == parent && joint != Humanoid.Jaw).ToArray()),
        ];
        bends = [.. Enumerable.Range(0, count).Select(Bend)];
    }

    /// <summary>Adds the weights of a point on a part that belongs to a joint.</summary>
    public void Weigh(int joint, Vector3 point, Span<float> weights)
    {
        // These share with their parent alone: a share of 0.7 leaves 0.3 to the parent and nothing
        // to joints further up.
        if (joint is Humanoid.Jaw or Humanoid.RightThumb or Humanoid.LeftThumb)
        {
            var own = Share(joint, point);
            weights[joint] += own;
            weights[skeleton.Joints[joint].Parent] += 1 - own;
            return;
        }

        var left = 1 - WeighChildren(joint, point, 1, weights);
        // Each joint keeps its share of what is left: with 0.8 left and a share of 0.75 it keeps
        // 0.6, and 0.2 moves up. The last joint reached takes the remainder, which completes the
        // sum.
        for (; left > 0.001f && joint > 0; joint = skeleton.Joints[joint].Parent)
        {
            var own = Share(joint, point) * (joint is Humanoid.RightArm or Humanoid.LeftArm ? BesideArm(joint, point, isOnArm: true) : 1) * left;
            weights[joint] += own;
            left -= own;
        }
        weights[joint] += left;
    }

    /// <summary>Adds the weights of a point on cloth that hangs from the torso: see <see cref="HangingJoints"/>.</summary>
    public void Hang(Vector3 point, SkinningMode drape, Span<float> weights)
    {
        var (hip, knee) = (skeleton.Rest[Humanoid.RightUpLeg], skeleton.Rest[Humanoid.RightLeg]);
        var (size, aside) = (hip.Y - knee.Y, MathF.Abs(point.X));
        var soft = (drape == SkinningMode.Cloak ? 0.45f : 0.2f) * size;
        // Thighs begin higher at their outer side, and cloth falls from beyond the knee.
        var (legs, below) = (Ramp(hip.Y - point.Y + 0.35f * (aside - hip.X), soft), Ramp(knee.Y - point.Y - 0.15f * size, soft * 0.8f));
        if (legs < 1)
        {
            Span<float> torso = stackalloc float[weights.Length];
            var above = hip.Y + soft;
            // A lower point could give weight to the thighs, so it is lifted above the hips and
            // onto the midline.
            Weigh(Humanoid.Hips, point.Y > above ? point : new(0, above, point.Z), torso);
            for (var i = 0; i < torso.Length; i++)
                weights[i] += torso[i] * (1 - legs);
        }
        // The shares add up to 1 for each drape. With front 0.8 and middle 0.5, the middle gets
        // 0.4, the front sides 0.4 together and the back 0.2.
        var front = drape == SkinningMode.Cloak ? 0 : Ramp(point.Z + 0.02f * size, 0.16f * size);
        var middle = drape == SkinningMode.Skirt ? Ramp(0.13f * size - aside, 0.13f * size) : 0;
        Add(weights, HangingJoints.FrontMiddle, front * middle);
        // Each half of an open coat lies on its own leg up to the edge.
        AddSides(weights, HangingJoints.FrontRight, HangingJoints.FrontLeft, front * (1 - middle), 0.05f);
        AddSides(weights, HangingJoints.BackRight, HangingJoints.BackLeft, 1 - front, 0.4f);

        void AddSides(Span<float> weights, int right, int left, float share, float width)
        {
            var part = Ramp(point.X, width * size);
            Add(weights, right, share * part);
            Add(weights, left, share * (1 - part));
        }

        void Add(Span<float> weights, int joint, float share)
        {
            // The index after each hanging joint has to be its lower half, which takes over below
            // the knee.
            weights[joint] += legs * share * (1 - below);
            weights[joint + 1] += legs * share * below;
        }

        // From 0 to 1 across a line, so far to each side of it.
        static float Ramp(float across, float width)
        {
            var t = Math.Clamp(across / width * 0.5f + 0.5f, 0, 1);
            return t * t * (3 - 2 * t);
        }
    }

    /// <summary>Gives hair that falls behind the back its share of <see cref="HangingJoints.Hair"/>.</summary>
    public void Swing(Vector3 point, Span<float> weights)
    {
        var from = point - skeleton.Rest[Humanoid.Head];
        // At 0.07 below the head and 0.015 behind it, this is 0.5 * 0.5 = 0.25. The old weights
        // shrink to 0.75 of themselves, which keeps the sum.
        var share = Math.Clamp(-from.Y / 0.14f, 0, 1) * Math.Clamp(0.2f - from.Z / 0.05f, 0, 1);
        foreach (ref var weight in weights)
            weight *= 1 - share;
        weights[HangingJoints.Hair] += share;
    }

    private float WeighChildren(int joint, Vector3 point, float share, Span<float> weights)
    {
        var given = 0f;
        foreach (var child in children[joint])
        {
            if (child is Humanoid.RightThumb or Humanoid.LeftThumb)
                continue;
            // Children are served in index order, and the cap stops them from taking more than the
            // share together where their regions overlap.
            var part = Math.Min(Share(child, point) * (child is Humanoid.RightArm or Humanoid.LeftArm ? Socket(child, point) : 1) * share, share - given);
            if (part < 0.001f)
                continue;
            // Of a part of 0.6 with 0.2 passed on to its own children, a child keeps 0.4, yet the
            // whole 0.6 counts as given.
            weights[child] += part - WeighChildren(child, point, part, weights);
            given += part;
        }
        return given;
    }

    /// <summary>
    /// Rises smoothly from 0 at one width before the plane to 1 at one width beyond: with a width
    /// of 0.06, a point 0.03 beyond has t = 0.75 and a share of about 0.84. Thighs also fade across
    /// the midline, where each keeps half.
    /// </summary>
    private float Share(int joint, Vector3 point)
    {
        var (place, normal, width) = bends[joint];
        var t = Math.Clamp(Vector3.Dot(point - place, normal) / width * 0.5f + 0.5f, 0, 1);
        t = t * t * (3 - 2 * t);
        if (joint is Humanoid.RightUpLeg or Humanoid.LeftUpLeg)
            t *= Math.Clamp(point.X * MathF.Sign(place.X) / 0.03f + 0.5f, 0, 1);
        // The ribs stay where they are when a shoulder lifts.
        else if (joint is Humanoid.RightShoulder or Humanoid.LeftShoulder)
            t *= Math.Clamp((point.Y - place.Y + 0.13f) / 0.13f, 0, 1);
        return t;
    }

    // An arm affects the torso only at its shoulder.
    private float Socket(int arm, Vector3 point)
    {
        var from = point - bends[arm].Place;
        return Math.Clamp((from.Y + 0.1f) / 0.07f, 0, 1) * Math.Clamp((from.X * MathF.Sign(bends[arm].Place.X) + 0.03f) / 0.05f, 0, 1) * BesideArm(arm, point);
    }

    // 1 on the arm, fading to 0 below the armpit, or a raised arm would drag the flank along. The underside of a stout arm belongs to it, too.
    private float BesideArm(int arm, Vector3 point, bool isOnArm = false)
    {
        // The index after an arm has to be its forearm. A limb of 0.25 makes thick 0.05 for points
        // off the arm, so the result falls from 1 at 0.03 under the axis to 0 at 0.08.
        var limb = skeleton.Rest[arm + 1] - bends[arm].Place;
        var below = new Vector3(limb.Y * MathF.Sign(limb.X), -MathF.Abs(limb.X), 0) / MathF.Sqrt(limb.X * limb.X + limb.Y * limb.Y);
        var along = Vector3.Dot(point - bends[arm].Place, limb) / limb.Length();
        var thick = limb.Length() * 0.2f + (isOnArm ? MathF.Max(0, along) * 0.5f : 0);
        return Math.Clamp(1.6f - Vector3.Dot(point - bends[arm].Place, below) / thick, 0, 1);
    }

    private (Vector3, Vector3, float) Bend(int joint)
    {
        var place = skeleton.Rest[joint];
        var parent = skeleton.Joints[joint].Parent;
        if (parent < 0)
            return (place, Vector3.UnitY, 0.1f);
        var side = MathF.Sign(place.X);
        var into = Vector3.Normalize(place - skeleton.Rest[parent]);
        // The plane halves the angle between the incoming bone and the one to the first child; a
        // joint without children continues straight.
        var onward = children[joint] is [var next, ..] ? Vector3.Normalize(skeleton.Rest[next] - place) : into;
        var along = Vector3.Normalize(into + onward);
        return joint switch
        {
            Humanoid.RightUpLeg or Humanoid.LeftUpLeg => (place + new Vector3(0, -0.01f, 0), Vector3.Normalize(new(0.35f * side, -1, 0)), 0.085f),
            Humanoid.RightLeg or Humanoid.LeftLeg => (place, along, 0.06f),
            Humanoid.RightFoot or Humanoid.LeftFoot => (place + new Vector3(0, 0.01f, 0), Vector3.Normalize(new(0, -1, 0.35f)), 0.04f),
            Humanoid.RightToe or Humanoid.LeftToe => (place, Vector3.UnitZ, 0.03f),
            Humanoid.RightShoulder or Humanoid.LeftShoulder => (place + new Vector3(0.03f * side, 0, 0), new(side, 0, 0), 0.05f),
            Humanoid.RightArm or Humanoid.LeftArm => (place, Vector3.Normalize(new(side, -0.45f, 0)), 0.065f),
            Humanoid.RightForeArm or Humanoid.LeftForeArm => (place, along, 0.045f),
            Humanoid.RightHand or Humanoid.LeftHand => (place, along, 0.03f),
            Humanoid.RightFingers or Humanoid.LeftFingers => (place, along, 0.014f),
            Humanoid.RightThumb or Humanoid.LeftThumb => (place, into, 0.014f),
            Humanoid.Neck => (place, along, 0.045f),
            Humanoid.Head => (place, along, 0.04f),
            Humanoid.Jaw => (place, Vector3.Normalize(new(0, -0.8f, 0.6f)), 0.03f),
            _ => (place, along, 0.07f),
        };
    }
}
