namespace GreyBastion.Art;

/// <summary>Finds the joints for stances: legs that reach the ground, a back that bends evenly, arms that bring each hand where it belongs.</summary>
/// <param name="right">What the right hand holds.</param>
/// <param name="left">What the left hand holds.</param>
/// <param name="blade">How long it is, so that it stays above the ground.</param>
public sealed class StanceSolver(Held right, Held left, float blade = 0.8f)
{
    private const float MostHeel = 50, MostMouth = 26, Lifted = 0.005f;

    private static readonly Skeleton skeleton = Humanoid.Standard;
    private static readonly float thigh = skeleton.Joints[Humanoid.RightLeg].Offset.Length();
    private static readonly float shin = skeleton.Joints[Humanoid.RightFoot].Offset.Length();
    private static readonly Vector3 ankle = skeleton.Rest[Humanoid.RightFoot] with { X = 0 };
    private static readonly Vector3 ball = skeleton.Rest[Humanoid.RightToe] with { X = 0 };
    private static readonly Vector3 heel = new(0, 0, ankle.Z - 0.05f);

    /// <summary>The poses of a flow of stances. Arms are solved over the whole flow, so that no elbow or wrist ever jumps.</summary>
    public Pose[] Solve(Stance[] stances, bool loops)
    {
        var sinking = Smooth(Array.ConvertAll(stances, static stance => Legs(Back(stance), stance)), loops);
        var bodies = stances.Select((stance, i) => Trunk(stance with { Weight = stance.Weight - new Vector3(0, sinking[i], 0) })).ToArray();
        var hands = new ArmSolver(1, right, blade).Solve(stances, bodies, loops);
        new ArmSolver(-1, left, blade, hands, right).Solve(stances, bodies, loops);
        return Array.ConvertAll(bodies, static body => body.Pose);
    }

    /// <summary>The pose of one stance by itself.</summary>
    public Pose Solve(Stance stance) => Solve([stance], false)[0];

    /// <summary>Turns a body in its own words: a lean and a side lean stay what they are, however far it is twisted.</summary>
    internal static Quaternion Turn(in Trunk trunk) => Angles.Turn(trunk.Lean, 0, -trunk.Side) * Angles.Turn(trunk.Turn);

    /// <summary>The turn that brings a pair of directions, the second roughly square to the first, from one place to another.</summary>
    internal static Quaternion Between(Vector3 along, Vector3 side, Vector3 newAlong, Vector3 newSide) => Frame(newAlong, newSide) * Quaternion.Conjugate(Frame(along, side));

    private static Quaternion Frame(Vector3 along, Vector3 side)
    {
        along = Vector3.Normalize(along);
        side = Vector3.Normalize(side - along * Vector3.Dot(side, along));
        var third = Vector3.Cross(along, side);
        return Quaternion.CreateFromRotationMatrix(new(along.X, along.Y, along.Z, 0, side.X, side.Y, side.Z, 0, third.X, third.Y, third.Z, 0, 0, 0, 0, 1));
    }

    /// <summary>Hips that have to sink for a long step begin early and come up late: never less than is needed, and never with a jolt.</summary>
    private static float[] Smooth(float[] needed, bool loops)
    {
        const int Frames = 5;
        var round = needed.Length - 1;
        var near = Enumerable.Range(-Frames, 2 * Frames + 1).ToArray();
        var deepest = needed.Select((_, i) => near.Max(by => needed[Frame(i + by)])).ToArray();
        return [.. deepest.Select((_, i) => near.Sum(by => deepest[Frame(i + by)] * (Frames + 1 - Math.Abs(by))) / ((Frames + 1) * (Frames + 1)))];

        int Frame(int i) => loops && round > 0 ? (i % round + round) % round : Math.Clamp(i, 0, round);
    }

    private static BodyPose Back(in Stance stance)
    {
        var body = new BodyPose(skeleton);
        var tipped = stance.Tipped;
        var (hips, chest, head) = (tipped * Turn(stance.Hips), tipped * Turn(stance.Chest), tipped * Turn(stance.Head));
        Span<(int Joint, Quaternion Turn)> turns =
        [
            (Humanoid.Hips, hips),
            (Humanoid.LowerBack, Quaternion.Slerp(hips, chest, 0.35f)),
            (Humanoid.Spine, Quaternion.Slerp(hips, chest, 0.7f)),
            (Humanoid.Spine1, chest),
            (Humanoid.Neck, Quaternion.Slerp(chest, head, 0.45f)),
            (Humanoid.Head, head),
        ];
        body.Pose.Shift = stance.Weight;
        body.Pose.Turns[Humanoid.Jaw] = Angles.Turn(MostMouth * stance.Mouth, 0, 0);
        foreach (var (joint, turn) in turns)
        {
            body.SetTurn(joint, turn);
            body.Turns[joint] = turn;
        }
        body.Solve();
        return body;
    }

    private static BodyPose Trunk(in Stance stance)
    {
        var body = Back(stance);
        Legs(body, stance);
        var above = stance.Rests < 0 ? 0 : Lowest(body, stance);
        if (above < 0 || stance.Rests > 0.01f)
        {
            body.Pose.Shift -= new Vector3(0, above < 0 ? above : above * stance.Rests, 0);
            body.Solve();
            Legs(body, stance);
        }
        return body;
    }

    /// <summary>Brings both feet to their places, lowering the hips as far as the legs that they stand on are short; tells how far that was.</summary>
    private static float Legs(BodyPose body, in Stance stance)
    {
        var (tipped, height) = (stance.Tipped, body.Pose.Shift.Y);
        for (var tries = 0; tries < 6; tries++)
        {
            var missing = MathF.Max(Leg(body, stance.RightFoot, 1, tipped), Leg(body, stance.LeftFoot, -1, tipped));
            if (missing < 0.001f)
                break;
            body.Pose.Shift -= new Vector3(0, missing * 1.1f, 0);
            body.Solve();
        }
        body.Solve();
        return height - body.Pose.Shift.Y;
    }

    /// <summary>How high the lowest part of the trunk, or of legs that it carries along, is above the ground.</summary>
    private static float Lowest(BodyPose body, in Stance stance)
    {
        var lowest = float.MaxValue;
        foreach (var (joint, thickness) in (ReadOnlySpan<(int, float)>)[(Humanoid.Hips, 0.125f), (Humanoid.Spine, 0.12f), (Humanoid.Spine1, 0.13f), (Humanoid.RightArm, 0.075f), (Humanoid.LeftArm, 0.075f)])
            lowest = MathF.Min(lowest, body.Places[joint].Y - thickness);
        lowest = MathF.Min(lowest, (body.Places[Humanoid.Head] + Vector3.Transform(new(0, 0.09f, 0.02f), body.Turns[Humanoid.Head])).Y - 0.11f);
        if (stance.RightFoot.Tuck > 0.5f)
            lowest = MathF.Min(lowest, MathF.Min(body.Places[Humanoid.RightLeg].Y - 0.065f, body.Places[Humanoid.RightFoot].Y - 0.07f));
        if (stance.LeftFoot.Tuck > 0.5f)
            lowest = MathF.Min(lowest, MathF.Min(body.Places[Humanoid.LeftLeg].Y - 0.065f, body.Places[Humanoid.LeftFoot].Y - 0.07f));
        return lowest;
    }

    /// <summary>Bends a leg so that the foot comes to its place, raising the heel when the leg is too short; tells how much is still missing.</summary>
    private static float Leg(BodyPose body, in Foot foot, int side, Quaternion tipped)
    {
        var (upLeg, leg, ankleJoint, toe) = side > 0
            ? (Humanoid.RightUpLeg, Humanoid.RightLeg, Humanoid.RightFoot, Humanoid.RightToe)
            : (Humanoid.LeftUpLeg, Humanoid.LeftLeg, Humanoid.LeftFoot, Humanoid.LeftToe);
        var hip = body.Places[upLeg];
        var most = (thigh + shin) * 0.997f;
        var raised = foot.Heel;
        var (place, turn) = Sole(body, foot, raised, tipped);
        // Only a foot that is left behind gains by it; one that reaches ahead lands on its heel.
        var mostHeel = MostHeel * Arc.Down(Vector3.Dot(place - hip, Angles.Direction(foot.Turn)), 0.05f, 0.4f);
        while (Vector3.Distance(hip, place) > most && raised < mostHeel && foot.Tuck < 0.5f && raised >= 0)
            (place, turn) = Sole(body, foot, raised += 3, tipped);
        var missing = Vector3.Distance(hip, place) - most;
        var way = place - hip;
        var length = MathF.Min(way.Length(), most);
        way = Vector3.Normalize(way);
        var hips = body.Turns[Humanoid.Hips];
        var knee = Vector3.Transform(Vector3.Transform(new(0.16f * side, 0, 1), Angles.Swing(-Vector3.UnitY, Vector3.Transform(way, Quaternion.Conjugate(hips)))), hips);
        var toes = Vector3.Transform(Vector3.UnitZ, turn);
        knee += (toes - way * Vector3.Dot(toes, way)) * 0.8f;
        knee = Vector3.Normalize(knee - way * Vector3.Dot(knee, way));
        var along = (thigh * thigh - shin * shin + length * length) / (2 * length);
        var bend = MathF.Sqrt(MathF.Max(0, thigh * thigh - along * along));
        if (foot.Up > -0.05f)
            knee = AboveGround(hip + way * along, way, knee, bend, Vector3.Transform(Vector3.UnitX * side, hips));
        var kneePlace = hip + way * along + knee * bend;
        var hinge = Vector3.Cross(way, knee);
        Aim(body, upLeg, skeleton.Joints[leg].Offset, kneePlace - hip, hinge);
        Aim(body, leg, skeleton.Joints[ankleJoint].Offset, hip + way * length - kneePlace, hinge);
        body.Turns[ankleJoint] = turn;
        body.Pose.Turns[ankleJoint] = Quaternion.Conjugate(body.Turns[leg]) * turn;
        var grounded = 1 - Math.Clamp(foot.Up / 0.08f, 0, 1);
        body.Pose.Turns[toe] = Angles.Turn(-Math.Clamp(raised, 0, 60) * grounded * (1 - foot.Tuck), 0, 0);
        // A foot in the air pulls nobody down: it hangs where the leg ends.
        return foot.Tuck < 0.5f && foot.Up < Lifted ? missing : 0;
    }

    /// <summary>Turns a knee that would sink into the ground up and outward, as far as it must go.</summary>
    private static Vector3 AboveGround(Vector3 middle, Vector3 way, Vector3 knee, float bend, Vector3 outward)
    {
        const float Thickness = 0.06f;
        if (middle.Y + knee.Y * bend >= Thickness)
            return knee;
        var up = Vector3.UnitY + outward * 0.7f;
        up = Vector3.Normalize(up - way * Vector3.Dot(up, way));
        var (low, high) = (0f, 1f);
        for (var i = 0; i < 8; i++)
        {
            var half = (low + high) / 2;
            var turned = Vector3.Normalize(Vector3.Lerp(knee, up, half));
            (low, high) = middle.Y + turned.Y * bend < Thickness ? (half, high) : (low, half);
        }
        return Vector3.Normalize(Vector3.Lerp(knee, up, high));
    }

    private static void Aim(BodyPose body, int joint, Vector3 rest, Vector3 way, Vector3 hinge)
    {
        var turn = Between(rest, -Vector3.UnitX, way, hinge);
        body.SetTurn(joint, turn);
        body.Turns[joint] = turn;
    }

    private static (Vector3 Ankle, Quaternion Turn) Sole(BodyPose body, in Foot foot, float raised, Quaternion tipped)
    {
        var turn = Angles.Turn(0, foot.Turn, 0) * Angles.Turn(raised, 0, 0);
        var pivot = raised >= 0 ? ball : heel;
        var place = new Vector3(foot.X, foot.Up, foot.Z) + Vector3.Transform(pivot, Angles.Turn(foot.Turn)) + Vector3.Transform(ankle - pivot, turn);
        if (foot.Tuck <= 0)
            return (place, turn);
        var carried = body.Places[0] + Vector3.Transform(place - skeleton.Rest[0], tipped);
        return (Vector3.Lerp(place, carried, foot.Tuck), Quaternion.Slerp(turn, tipped * turn, foot.Tuck));
    }
}
