/*
 * Turns a sequence of stances into joint rotations in two passes. The first solves spine and legs
 * on a scratch body only to measure how far the hips must sink for the feet to reach; those
 * distances are smoothed over time. The second builds one body per stance with its hips lowered by
 * that amount, corrects its height against the ground, and then has the arms solved over all
 * bodies. Within a body the order is spine, legs, arms, since each step reads positions or
 * rotations set by the one before.
 */
namespace GreyBastion.Art;

/// <summary>Solves joint rotations from stances: leg IK, an evenly bent spine and arm IK.</summary>
/// <param name="right">What the right hand holds.</param>
/// <param name="left">What the left hand holds.</param>
/// <param name="blade">The blade's length, used to keep it above the ground.</param>
public sealed class StanceSolver(HeldItem right, HeldItem left, float blade = 0.8f)
{
    /// <summary>
    /// Angles are in degrees. A foot at AirborneHeight or above no longer pulls the hips down.
    /// </summary>
    private const float MaxHeelAngle = 50,
        MaxJawAngle = 26,
        EasySpineTwist = 40,
        MaxSpineTwist = 62,
        AirborneHeight = 0.005f;

    private static readonly Skeleton skeleton = Humanoid.Standard;
    /// <summary>
    /// Both lengths are measured on the right leg and used for both, so the skeleton must be
    /// symmetric.
    /// </summary>
    private static readonly float thigh = skeleton.Joints[Humanoid.RightLeg].Offset.Length();
    private static readonly float shin = skeleton.Joints[Humanoid.RightFoot].Offset.Length();
    /// <summary>
    /// With X at zero, these rest points serve either foot, whose own X is added in AnkleTarget.
    /// </summary>
    private static readonly Vector3 ankle = skeleton.Rest[Humanoid.RightFoot] with { X = 0 };
    private static readonly Vector3 ball = skeleton.Rest[Humanoid.RightToe] with { X = 0 };
    private static readonly Vector3 heel = new(0, 0, ankle.Z - 0.05f);

    /// <summary>The poses for a sequence of stances. Arms are solved over the whole sequence, so elbows and wrists never pop.</summary>
    public Pose[] Solve(Stance[] stances, bool loops)
    {
        var tried = new BodyPose(skeleton);
        // One scratch body is enough, because SolveSpine overwrites the root, hips and spine that
        // the legs depend on, and only the returned distance is kept.
        var sinking = Smooth(Array.ConvertAll(stances, stance => SolveLegs(SolveSpine(tried, stance), stance)), loops);
        // The array is needed: a lazy query would solve fresh bodies at each enumeration and lose
        // what the arm solvers do to them.
        var bodies = stances.Select((stance, i) => SolveBody(stance with { HipOffset = stance.HipOffset - new Vector3(0, sinking[i], 0) })).ToArray();
        // The right arm goes first because the left solver takes its result.
        var hands = new ArmSolver(1, right, blade).Solve(stances, bodies, loops);
        new ArmSolver(-1, left, blade, hands, right).Solve(stances, bodies, loops);
        return Array.ConvertAll(bodies, static body => body.Pose);
    }

    /// <summary>Converts body angles to a rotation in which the leans are independent of the twist.</summary>
    internal static Quaternion ToRotation(in BodyAngles trunk) => Angles.Rotation(trunk.Lean, 0, -trunk.Side) * Angles.Rotation(trunk.Turn);

    /// <summary>The rotation that maps one pair of roughly perpendicular directions onto another.</summary>
    internal static Quaternion RotationBetween(Vector3 along, Vector3 side, Vector3 newAlong, Vector3 newSide) =>
        Basis(newAlong, newSide) * Quaternion.Conjugate(Basis(along, side));

    /// <summary>
    /// Makes side exactly perpendicular to along, so the two must not be parallel. The cross
    /// product completes a right-handed frame, and the rotation carries X to along and Y to side.
    /// </summary>
    private static Quaternion Basis(Vector3 along, Vector3 side)
    {
        along = Vector3.Normalize(along);
        side = Vector3.Normalize(side - along * Vector3.Dot(side, along));
        var third = Vector3.Cross(along, side);
        return Quaternion.CreateFromRotationMatrix(new(along.X, along.Y, along.Z, 0, side.X, side.Y, side.Z, 0, third.X, third.Y, third.Z, 0, 0, 0, 0, 1));
    }

    /// <summary>Smooths how far the hips sink for long steps, never going below what each frame needs.</summary>
    private static float[] Smooth(float[] needed, bool loops)
    {
        const int Frames = 5;
        var lastFrame = needed.Length - 1;
        var near = Enumerable.Range(-Frames, 2 * Frames + 1).ToArray();
        // Taking the maximum first means that each value averaged for a frame already covers that
        // frame's need. A lone need of 0.1 at frame 20 widens to frames 15 to 25; the average,
        // whose weights 1 to 6 to 1 add up to 36, is then 0.1 at frame 20 and about 0.058 at frame
        // 15.
        var deepest = needed.Select((_, i) => near.Max(by => needed[Frame(i + by)])).ToArray();
        return [.. deepest.Select((_, i) => near.Sum(by => deepest[Frame(i + by)] * (Frames + 1 - Math.Abs(by))) / ((Frames + 1) * (Frames + 1)))];

        // A loop's last frame repeats its first, so the period is one less than the count: with 31
        // frames, -1 becomes 29 and 32 becomes 2. The check on lastFrame avoids a modulo by zero
        // for a single frame.
        int Frame(int i) => loops && lastFrame > 0 ? (i % lastFrame + lastFrame) % lastFrame : Math.Clamp(i, 0, lastFrame);
    }

    private static BodyPose SolveSpine(BodyPose body, in Stance stance)
    {
        var tilt = stance.Tilt;
        // Only the turn of the chest relative to the hips is limited, so a body can still face any
        // way as a whole.
        var twist = Limit.Ease(stance.Chest.Turn - stance.Hips.Turn, EasySpineTwist, MaxSpineTwist);
        var (hips, chest, head) = (
            tilt * ToRotation(stance.Hips),
            tilt * ToRotation(stance.Chest with { Turn = stance.Hips.Turn + twist }),
            tilt * ToRotation(stance.Head)
        );
        Span<(int Joint, Quaternion Turn)> turns =
        [
            (Humanoid.Hips, hips),
            (Humanoid.LowerBack, Quaternion.Slerp(hips, chest, 0.35f)),
            (Humanoid.Spine, Quaternion.Slerp(hips, chest, 0.7f)),
            (Humanoid.Spine1, chest),
            (Humanoid.Neck, Quaternion.Slerp(chest, head, 0.45f)),
            (Humanoid.Head, head),
        ];
        body.Pose.RootOffset = stance.HipOffset;
        body.Pose.Rotations[Humanoid.Jaw] = Angles.Rotation(MaxJawAngle * stance.Mouth, 0, 0);
        foreach (var (joint, turn) in turns)
        {
            // Joints run from the hips outward, and each world rotation is stored at once so that
            // it is current before body.Solve runs.
            body.SetRotation(joint, turn);
            body.Rotations[joint] = turn;
        }
        body.Solve();
        return body;
    }

    private static BodyPose SolveBody(in Stance stance)
    {
        var body = SolveSpine(new(skeleton), stance);
        SolveLegs(body, stance);
        // A negative GroundSnap turns the correction off. Otherwise a body 0.03 too low is raised
        // by the full 0.03, while one 0.2 too high with a GroundSnap of 0.5 drops by 0.1. The legs
        // are solved again afterwards because planted feet must stay where they were.
        var above = stance.GroundSnap < 0 ? 0 : LowestPoint(body, stance);
        if (above < 0 || stance.GroundSnap > 0.01f)
        {
            body.Pose.RootOffset -= new Vector3(0, above < 0 ? above : above * stance.GroundSnap, 0);
            body.Solve();
            SolveLegs(body, stance);
        }
        return body;
    }

    /// <summary>Places both feet, lowering the hips until the supporting legs reach; returns the distance lowered.</summary>
    private static float SolveLegs(BodyPose body, in Stance stance)
    {
        var (tilt, height) = (stance.Tilt, body.Pose.RootOffset.Y);
        for (var tries = 0; tries < 6; tries++)
        {
            var missing = MathF.Max(SolveLeg(body, stance.RightFoot, 1, tilt, stance.Limp), SolveLeg(body, stance.LeftFoot, -1, tilt, stance.Limp));
            if (missing < 0.001f)
                break;
            // The extra tenth makes up for slanted legs, which gain less reach than the hips drop.
            // Positions must be solved again before the next try reads the hip joints.
            body.Pose.RootOffset -= new Vector3(0, missing * 1.1f, 0);
            body.Solve();
        }
        body.Solve();
        return height - body.Pose.RootOffset.Y;
    }

    /// <summary>The height above the ground of the lowest point of the torso and of tucked legs.</summary>
    private static float LowestPoint(BodyPose body, in Stance stance)
    {
        var lowest = float.MaxValue;
        foreach (
            var (joint, thickness) in (ReadOnlySpan<(int, float)>)
                [(Humanoid.Hips, 0.125f), (Humanoid.Spine, 0.12f), (Humanoid.Spine1, 0.13f), (Humanoid.RightArm, 0.075f), (Humanoid.LeftArm, 0.075f)]
        )
            lowest = MathF.Min(lowest, body.Positions[joint].Y - thickness);
        lowest = MathF.Min(lowest, (body.Positions[Humanoid.Head] + Vector3.Transform(new(0, 0.09f, 0.02f), body.Rotations[Humanoid.Head])).Y - 0.11f);
        // Only tucked legs count; a planted foot would keep the minimum near the ground and stop
        // GroundSnap from lowering the torso.
        if (stance.RightFoot.Tuck > 0.5f)
            lowest = MathF.Min(lowest, MathF.Min(body.Positions[Humanoid.RightLeg].Y - 0.065f, body.Positions[Humanoid.RightFoot].Y - 0.07f));
        if (stance.LeftFoot.Tuck > 0.5f)
            lowest = MathF.Min(lowest, MathF.Min(body.Positions[Humanoid.LeftLeg].Y - 0.065f, body.Positions[Humanoid.LeftFoot].Y - 0.07f));
        return lowest;
    }

    /// <summary>Leg IK that raises the heel when the leg is too short; returns the remaining distance to the target.</summary>
    private static float SolveLeg(BodyPose body, in Foot foot, int side, Quaternion tilt, float limp)
    {
        var (upLeg, leg, ankleJoint, toe) =
            side > 0
                ? (Humanoid.RightUpLeg, Humanoid.RightLeg, Humanoid.RightFoot, Humanoid.RightToe)
                : (Humanoid.LeftUpLeg, Humanoid.LeftLeg, Humanoid.LeftFoot, Humanoid.LeftToe);
        var hip = body.Positions[upLeg];
        var maxLength = (thigh + shin) * 0.997f;
        var raised = foot.Heel;
        var (position, turn) = AnkleTarget(body, foot, raised, tilt);
        // Only a trailing foot raises its heel; a leading foot lands on it.
        var maxHeel = MaxHeelAngle * SmoothStep.Down(Vector3.Dot(position - hip, Angles.Direction(foot.Turn)), 0.05f, 0.4f);
        // Raising the heel pivots the foot on its ball and brings the ankle closer to the hip. A
        // negative angle, with the toes up, is left as it is.
        while (Vector3.Distance(hip, position) > maxLength && raised < maxHeel && foot.Tuck < 0.5f && raised >= 0)
            (position, turn) = AnkleTarget(body, foot, raised += 3, tilt);
        var missing = Vector3.Distance(hip, position) - maxLength;
        var direction = position - hip;
        var length = MathF.Min(direction.Length(), maxLength);
        direction = Vector3.Normalize(direction);
        var hips = body.Rotations[Humanoid.Hips];
        // Starts from a knee pointing forward and slightly outward, and swings it along with the
        // leg: for a leg stretched out straight ahead, the knee points up.
        var knee = Vector3.Transform(
            Vector3.Transform(new(0.16f * side, 0, 1), Angles.FromToRotation(-Vector3.UnitY, Vector3.Transform(direction, Quaternion.Conjugate(hips)))),
            hips
        );
        var toes = Vector3.Transform(Vector3.UnitZ, turn);
        knee += (toes - direction * Vector3.Dot(toes, direction)) * 0.8f;
        if (limp > 0)
            knee = Vector3.Lerp(knee, FlatKnee(direction, knee + Vector3.Transform(Vector3.UnitX * (0.3f * side), hips)), limp);
        knee = Vector3.Normalize(knee - direction * Vector3.Dot(knee, direction));
        // Law of cosines: the knee lies this far along the line from hip to ankle, and bend away
        // from it. Thigh and shin of 0.4 with a length of 0.64 give 0.32 and 0.24. This needs knee
        // to be a unit vector perpendicular to direction.
        var along = (thigh * thigh - shin * shin + length * length) / (2 * length);
        var bend = MathF.Sqrt(MathF.Max(0, thigh * thigh - along * along));
        if (foot.Up > -0.05f)
            knee = AboveGround(hip + direction * along, direction, knee, bend, Vector3.Transform(Vector3.UnitX * side, hips));
        var kneePosition = hip + direction * along + knee * bend;
        // Thigh and shin share this axis, so the knee bends without twisting.
        var hinge = Vector3.Cross(direction, knee);
        AimJoint(body, upLeg, skeleton.Joints[leg].Offset, kneePosition - hip, hinge);
        AimJoint(body, leg, skeleton.Joints[ankleJoint].Offset, hip + direction * length - kneePosition, hinge);
        body.Rotations[ankleJoint] = turn;
        body.Pose.Rotations[ankleJoint] = Quaternion.Conjugate(body.Rotations[leg]) * turn;
        var grounded = 1 - Math.Clamp(foot.Up / 0.08f, 0, 1);
        // Bends the toes back by the heel's angle to keep them flat, fading as the foot rises: a
        // heel at 30 with Up at 0.04 gives -15.
        body.Pose.Rotations[toe] = Angles.Rotation(-Math.Clamp(raised, 0, 60) * grounded * (1 - foot.Tuck), 0, 0);
        // An airborne foot does not lower the hips, nor does the leg of a body that lies there.
        return foot.Tuck < 0.5f && foot.Up < AirborneHeight ? missing * (1 - limp) : 0;
    }

    /// <summary>The direction in which the knee of a limp leg comes to rest: sideways. On its way to the other side it passes over the top.</summary>
    private static Vector3 FlatKnee(Vector3 leg, Vector3 towards)
    {
        var flat = Vector3.Cross(leg, Vector3.UnitY);
        // Near the middle the upward part dominates, at 0.8; fully to one side it becomes -0.2, so
        // the knee drops slightly.
        var side = Math.Clamp(Vector3.Dot(flat, towards) * 4, -1, 1);
        return flat * side + Vector3.UnitY * (0.8f - MathF.Abs(side));
    }

    /// <summary>Rotates a knee up and outward just enough to stay above the ground.</summary>
    private static Vector3 AboveGround(Vector3 middle, Vector3 direction, Vector3 knee, float bend, Vector3 outward)
    {
        const float Thickness = 0.06f;
        if (middle.Y + knee.Y * bend >= Thickness)
            return knee;
        var up = Vector3.UnitY + outward * 0.7f;
        up = Vector3.Normalize(up - direction * Vector3.Dot(up, direction));
        var (low, high) = (0f, 1f);
        // Eight halvings narrow the blend to 1/256. Returning high picks the end that cleared the
        // ground, or fully up if no tested blend did.
        for (var i = 0; i < 8; i++)
        {
            var half = (low + high) / 2;
            var turned = Vector3.Normalize(Vector3.Lerp(knee, up, half));
            (low, high) = middle.Y + turned.Y * bend < Thickness ? (half, high) : (low, half);
        }
        return Vector3.Normalize(Vector3.Lerp(knee, up, high));
    }

    private static void AimJoint(BodyPose body, int joint, Vector3 rest, Vector3 direction, Vector3 hinge)
    {
        // The rest hinge is -X: a leg pointing down with its knee forward gives -Y × Z = -X, hence
        // no turn.
        var turn = RotationBetween(rest, -Vector3.UnitX, direction, hinge);
        body.SetRotation(joint, turn);
        body.Rotations[joint] = turn;
    }

    private static (Vector3 Ankle, Quaternion Turn) AnkleTarget(BodyPose body, in Foot foot, float raised, Quaternion tilt)
    {
        var turn = Angles.Rotation(0, foot.Turn, 0) * Angles.Rotation(raised, 0, 0);
        var pivot = raised >= 0 ? ball : heel;
        // The pivot stays fixed on the ground while the ankle swings around it: the ball for a
        // raised heel, the heel for raised toes.
        var position = new Vector3(foot.X, foot.Up, foot.Z) + Vector3.Transform(pivot, Angles.Rotation(foot.Turn)) + Vector3.Transform(ankle - pivot, turn);
        if (foot.Tuck <= 0)
            return (position, turn);
        // A tucked foot keeps its place relative to the body, tilt included; Tuck blends from the
        // ground target to this one.
        var carried = body.Positions[0] + Vector3.Transform(position - skeleton.Rest[0], tilt);
        return (Vector3.Lerp(position, carried, foot.Tuck), Quaternion.Slerp(turn, tilt * turn, foot.Tuck));
    }
}
