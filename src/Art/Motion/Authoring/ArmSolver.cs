/*
 * Places one arm of a figure for all frames of a clip, so that the hand reaches where each stance
 * wants it and the weapon points along its aim. Solve first turns every stance into an ArmTarget,
 * which also sets the collar bone in the body pose, then adds tip velocities and roll references
 * that need the neighbouring frames. FindCheapestPath picks an elbow swivel and a grip roll per
 * frame, and ApplyToPose solves the arm again with the smoothed angles and writes it into the
 * body. A left hand that shares a weapon reads the right arm's result through the other parameter,
 * so the right arm has to be solved first.
 */
namespace GreyBastion.Art;

/// <summary>
/// Arm IK for a whole clip at once. Each frame has many candidate solutions (elbow swivel and grip roll), and dynamic programming picks the cheapest sequence.
/// The cost penalises twisted wrists, elbows inside the torso, a blade that leads with its flat, and fast changes.
/// </summary>
internal sealed class ArmSolver(
    int side,
    HeldItem held,
    float blade = 0.8f,
    (Vector3 Fist, Quaternion Turn)[]? other = null,
    HeldItem otherHeld = HeldItem.Nothing
)
{
    /// <summary>
    /// 18 rolls make a RollStep of 20 degrees.
    /// </summary>
    private const int Rolls = 18;
    /// <summary>
    /// Distances are in the skeleton's units; bends and steps are in degrees. With an ElbowStep of
    /// 14, 13 elbow candidates span -84 to 84 degrees, and 25 span -168 to 168.
    /// </summary>
    private const float MinShoulderDistance = 0.24f,
        MinChinDistance = 0.17f,
        Thickness = 0.045f,
        ChestClearance = 0.24f,
        EasyWristBend = 50,
        MaxWristBend = 68,
        ElbowStep = 14,
        RollStep = 360f / Rolls;

    private static readonly Skeleton skeleton = Humanoid.Standard;

    // The limp arm of a body on the ground may fall to any side.
    private int elbowCount = 13;

    /// <summary>
    /// The vector is written out again in defaultPole because an instance field initialiser cannot
    /// read another instance field. The two must be changed together, or the elbow's pole is no
    /// longer perpendicular to the reach it belongs to.
    /// </summary>
    private readonly Vector3 forwardReach = Vector3.Normalize(new(0.25f * side, -0.45f, 0.85f));
    private readonly Vector3 defaultPole = Perpendicular(new(0.45f * side, -0.8f, -0.45f), Vector3.Normalize(new(0.25f * side, -0.45f, 0.85f)));
    /// <summary>
    /// The arm's joints are addressed relative to this index: +1 upper arm, +2 forearm, +3 hand, +4
    /// fingers, +5 thumb.
    /// </summary>
    private readonly int shoulder = side > 0 ? Humanoid.RightShoulder : Humanoid.LeftShoulder;
    /// <summary>
    /// Both sides use the right arm's offsets; multiplying X by side mirrors them for the left.
    /// </summary>
    private readonly Vector3 upperRest = skeleton.Joints[Humanoid.RightForeArm].Offset * new Vector3(side, 1, 1);
    private readonly Vector3 lowerRest = skeleton.Joints[Humanoid.RightHand].Offset * new Vector3(side, 1, 1);
    /// <summary>
    /// The elbow's hinge axis at rest. SolveTwoBone maps it to the hinge of the bent arm, which
    /// fixes the roll of both bones about their length.
    /// </summary>
    private readonly Vector3 hingeRest = Vector3.Cross(skeleton.Joints[Humanoid.RightForeArm].Offset * new Vector3(side, 1, 1), -Vector3.UnitZ);
    private readonly Vector3 lowerAxis = Vector3.Normalize(skeleton.Joints[Humanoid.RightHand].Offset * new Vector3(side, 1, 1));
    private readonly AttachNode node = AttachNodes.Of(skeleton).First(n => n.Joint == (side > 0 ? Humanoid.RightHand : Humanoid.LeftHand));

    /// <summary>Writes the arm into each pose and returns the fist's position and the weapon's rotation per frame.</summary>
    public (Vector3 Fist, Quaternion Turn)[] Solve(Stance[] stances, BodyPose[] bodies, bool loops)
    {
        // Must come before FindCheapestPath, which sizes its tables by elbowCount. The wider range
        // stays for later calls on the same solver.
        if (Array.Exists(stances, static stance => stance.Limp > 0))
            elbowCount = 25;
        // BuildTarget changes the body as well as returning a target, so ToArray matters: it runs
        // once for each frame, here and now.
        var frames = stances.Select((stance, i) => BuildTarget(stance, bodies[i], i)).ToArray();
        // Needs the wrists and aims of neighbouring frames, hence a loop of its own, and runs on
        // the full clip before any frames are thinned out.
        for (var i = 0; i < frames.Length; i++)
            frames[i].TipVelocity = TipVelocity(frames, i, loops);
        TransportNormals(frames, loops);
        // Solves every other frame and interpolates the rest.
        var sparse = frames.Length > 8 && frames.Length % 2 == 1;
        // Only an odd count is thinned, so that the first and last frames both stay: 9 frames
        // leave 5, and Upsample makes 2 * 5 - 1 = 9 of them again.
        var (elbows, rolls) = FindCheapestPath(sparse ? [.. frames.Where(static (_, i) => i % 2 == 0)] : frames, loops);
        if (sparse)
            (elbows, rolls) = (Upsample(elbows), Upsample(rolls));
        var result = new (Vector3, Quaternion)[frames.Length];
        for (var i = 0; i < frames.Length; i++)
            result[i] = ApplyToPose(frames[i], bodies[i], elbows[i], rolls[i], stances[i]);
        return result;
    }

    /// <summary>
    /// Reads the body's solved positions and rotations, so these must be up to date. Besides
    /// building the target it writes the collar bone's rotation into the body.
    /// </summary>
    private ArmTarget BuildTarget(in Stance stance, BodyPose body, int index)
    {
        var (hand, aim) = side > 0 ? (stance.RightHand, stance.RightBlade) : (stance.LeftHand, stance.LeftBlade);
        var tilt = stance.Tilt;
        var chest = body.Rotations[Humanoid.Spine1];
        // The hand's offset starts from this point on the chest but is turned by the stance's
        // tilt, not by the chest's rotation, so a twisting chest does not swing the offset round
        // with it.
        var middle = body.Positions[Humanoid.Spine1] + Vector3.Transform(new(0, 0.135f, 0), chest);
        var reach = new ArmTarget
        {
            Chest = chest,
            ChestCentre = body.Positions[Humanoid.Spine1],
            Wrist = middle + Vector3.Transform(Angles.Direction(hand.Yaw) * hand.Out + new Vector3(0, hand.Up, 0), tilt),
            Aim = Vector3.Transform(Direction(aim), tilt),
            Up = Vector3.Transform(Vector3.UnitY, tilt),
            Lift = hand.Elbow * (1 - stance.Limp),
            Palm = hand.Palm * side,
            Limp = stance.Limp,
            GripWeight = held == HeldItem.Nothing ? 0 : 1,
            Held = held,
        };
        if (stance.GroundSnap >= 0)
            reach.Wrist.Y = MathF.Max(reach.Wrist.Y, Thickness);
        // Blends the height towards the ground: Limp 0 leaves the wrist where it is, Limp 1 puts
        // it exactly at Thickness. The next step flattens the aim in the same proportion.
        reach.Wrist.Y += (Thickness - reach.Wrist.Y) * stance.Limp;
        reach.Aim = Vector3.Normalize(reach.Aim with { Y = reach.Aim.Y * (1 - stance.Limp) });
        if (side > 0)
        {
            // Keeps the handle in front of the chest, so the second hand does not reach through the torso.
            var front = Vector3.Transform(Vector3.UnitZ, chest);
            // Pushes by what is missing: with a full grip and a low hand, a handle 0.10 in front
            // of the chest moves 0.14 further, to ChestClearance. The push fades out as the hand
            // rises.
            reach.Wrist +=
                front
                * MathF.Max(0, ChestClearance - Vector3.Dot(reach.Wrist + reach.Aim * stance.GripOffset - middle, front))
                * stance.Grip
                * SmoothStep.Down(hand.Up, 0, 0.25f);
        }
        if (held == HeldItem.Blade)
            reach.Aim = AboveGround(reach.Wrist.Y, reach.Aim);
        // The second hand takes its aim from the weapon as the first hand already holds it. Its
        // own wrist target is kept, because a partial grip blends between the two.
        if (side < 0 && stance.Grip > 0.001f && other != null)
        {
            var (fist, turn) = other[index];
            // The rotation returned by ApplyToPose includes the attach node's, so its Y axis is
            // the handle and its Z axis the barrel.
            reach.Aim = Vector3.Transform(otherHeld == HeldItem.Barrel ? Vector3.UnitZ : Vector3.UnitY, turn);
            reach.Fist = fist + reach.Aim * stance.GripOffset;
            reach.GripWeight = stance.Grip;
            // Even on a barrel, the second hand is treated as holding a handle: HandRotation then
            // lays its handle axis along the aim and leaves it free to roll round it.
            reach.Held = HeldItem.Blade;
            reach.IsSecondHand = true;
        }
        // The collar bone follows an arm that reaches up or far forward.
        var away = Vector3.Transform(
            (reach.IsSecondHand ? Vector3.Lerp(reach.Wrist, reach.Fist, reach.GripWeight) : reach.Wrist) - body.Positions[shoulder + 1],
            Quaternion.Conjugate(chest)
        );
        // In degrees: a hand 0.4 above the upper arm's joint lifts the collar bone by 18, and the
        // clamp stops it at 24.
        var lift = Math.Clamp(away.Y * 45, -6, 24);
        // Reaching forward beyond 0.15 and reaching across the body add up: 0.35 ahead gives 11
        // degrees and 0.1 across gives 4 more, 15 in all.
        var ahead = Math.Clamp((away.Z - 0.15f) * 55, -12, 20) + Math.Clamp(-away.X * side * 40, 0, 12);
        var collar = chest * Angles.Rotation(0, -ahead * side, lift * side);
        body.SetRotation(shoulder, collar);
        body.Rotations[shoulder] = collar;
        // Computed from the new collar rotation, as body.Solve is not called before ApplyToPose.
        reach.Shoulder = body.Positions[shoulder] + Vector3.Transform(skeleton.Joints[shoulder + 1].Offset, collar);
        // Pushes the wrist forward when it would pass through the shoulder. An empty hand before the chest may come nearer, up to the chin.
        var isBefore = held == HeldItem.Nothing ? Math.Clamp(away.Z * 12 - 0.5f, 0, 1) * SmoothStep.Down(hand.Up, 0.03f, 0.12f) : 0;
        var near = MathF.Max(
            0,
            Perpendicular(float.Lerp(MinShoulderDistance, MinChinDistance, isBefore)) - Vector3.DistanceSquared(reach.Wrist, reach.Shoulder)
        );
        // By Pythagoras, this restores the least distance when the wrist's offset is at right
        // angles to the chest's forward axis. A wrist 0.10 away that needs 0.24 moves by the root
        // of 0.0576 - 0.01, about 0.22.
        reach.Wrist += Vector3.Transform(Vector3.UnitZ, chest) * MathF.Sqrt(near);
        return reach;
    }

    /// <summary>Tilts a blade up so that it stays above the ground.</summary>
    private Vector3 AboveGround(float hand, Vector3 aim)
    {
        const float Clearance = 0.05f;
        // The smallest upward part of the aim that keeps the tip at Clearance. With a blade of 0.8
        // and the hand at 0.25 it is -0.25, so an aim of -0.5 is raised and the tip ends at 0.05.
        // The cap of 0.6 limits the forced tilt to about 37 degrees.
        var least = Math.Clamp((Clearance - hand) / blade, -1, 0.6f);
        if (aim.Y >= least)
            return aim;
        // The small addition to Z gives a blade that points straight down a heading; normalising a
        // zero vector would yield NaN.
        var flat = new Vector3(aim.X, 0, aim.Z + 1e-3f);
        return Vector3.Normalize(flat) * MathF.Sqrt(1 - least * least) + new Vector3(0, least, 0);
    }

    private static Vector3 Direction(in AimAngles aim)
    {
        var (sin, cos) = MathF.SinCos(aim.Up * MathF.PI / 180);
        return Angles.Direction(aim.Yaw) * cos + new Vector3(0, sin, 0);
    }

    /// <summary>The velocity of the blade's tip at a frame.</summary>
    private static Vector3 TipVelocity(ArmTarget[] frames, int i, bool loops)
    {
        // A loop takes its neighbours from the other end of the clip; otherwise the first and last
        // frames stand in for their own missing neighbour.
        var (before, after) = (i - 1, i + 1);
        if (loops)
            (before, after) = ((before + frames.Length) % frames.Length, after % frames.Length);
        (before, after) = (Math.Max(0, before), Math.Min(frames.Length - 1, after));
        return (frames[after].Wrist + frames[after].Aim * 0.7f - frames[before].Wrist - frames[before].Aim * 0.7f) * 30;
    }

    /// <summary>
    /// Gives each frame a reference direction perpendicular to its aim, from which rolls are measured. Parallel transport from frame to frame makes the same
    /// roll mean the same grip, wherever the blade points.
    /// </summary>
    private static void TransportNormals(ArmTarget[] frames, bool loops)
    {
        var first = frames[0].Aim;
        // An aim close to vertical would leave almost nothing of the Y axis once its part along
        // the aim is removed, so Z is used there.
        var across = MathF.Abs(first.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitZ;
        frames[0].Normal = Vector3.Normalize(across - first * Vector3.Dot(across, first));
        for (var i = 1; i < frames.Length; i++)
            frames[i].Normal = Vector3.Transform(frames[i - 1].Normal, Angles.FromToRotation(frames[i - 1].Aim, frames[i].Aim));
        if (!loops || frames.Length < 2)
            return;
        // Spreads the rotation left over after one cycle across the loop.
        var gap = MathF.Atan2(Vector3.Dot(Vector3.Cross(frames[^1].Normal, frames[0].Normal), first), Vector3.Dot(frames[^1].Normal, frames[0].Normal));
        // Frame 0 stays as it is and the last frame gets the whole gap: over 4 frames, a gap of 30
        // degrees turns them by 0, 10, 20 and 30.
        for (var i = 1; i < frames.Length; i++)
            frames[i].Normal = Vector3.Transform(frames[i].Normal, Quaternion.CreateFromAxisAngle(frames[i].Aim, gap * i / (frames.Length - 1)));
    }

    /// <summary>
    /// A state is one elbow and roll pair, numbered elbow * rolls + roll. The forward pass keeps
    /// the cheapest way into each state, and the backward pass follows the stored predecessors.
    /// Both results are in degrees.
    /// </summary>
    private (float[] Elbows, float[] Rolls) FindCheapestPath(ArmTarget[] frames, bool loops)
    {
        // Without a grip in any frame the roll changes nothing, so a single one is enough.
        var rolls = Array.Exists(frames, static f => f.GripWeight > 0) ? Rolls : 1;
        var width = elbowCount * rolls;
        // A loop is solved twice and the second pass is used, so that its ends match.
        var count = loops && frames.Length > 1 ? frames.Length * 2 : frames.Length;
        var cost = new float[width];
        var next = new float[width];
        using var scratch = new Scratch();
        // A short holds every state number, as the largest table has 25 * 18 = 450 states. Raising
        // the candidate counts far beyond that would need a wider type.
        var from = scratch.Take<short>(count * width);
        // A frame's own costs do not depend on the pass, so a loop computes them once and looks
        // them up again by i % frames.Length.
        var own = scratch.Take<float>(frames.Length * width);
        for (var i = 0; i < frames.Length; i++)
            FillCosts(own.AsSpan(i * width, width), frames[i], rolls);
        for (var i = 0; i < count; i++)
        {
            var here = own.AsSpan(i % frames.Length * width, width);
            var back = from.AsSpan(i * width, width);
            for (var e = 0; e < elbowCount; e++)
            for (var r = 0; r < rolls; r++)
            {
                // The first frame may start in any state for free; later frames choose among
                // states at most two steps away in elbow and roll.
                var (best, bestFrom) = (float.MaxValue, 0);
                if (i == 0)
                    (best, bestFrom) = (0, 0);
                else
                    for (var de = -2; de <= 2; de++)
                    for (var dr = rolls > 1 ? -2 : 0; dr <= (rolls > 1 ? 2 : 0); dr++)
                        if (e + de >= 0 && e + de < elbowCount)
                        {
                            // Rolls are cyclic, so a step of -2 from roll 0 gives 16 of 18. Elbows
                            // are not, and the check above drops those out of range.
                            var position = (e + de) * rolls + (r + dr + rolls) % rolls;
                            // The square favours spreading a change: two steps at once cost 1.4,
                            // one step in each of two frames 0.7.
                            var sum = cost[position] + 0.35f * (de * de + dr * dr);
                            if (sum < best)
                                (best, bestFrom) = (sum, position);
                        }
                next[e * rolls + r] = best + here[e * rolls + r];
                back[e * rolls + r] = (short)bestFrom;
            }
            (cost, next) = (next, cost);
        }
        var (elbowPath, rollPath) = (new float[count], new float[count]);
        var at = Array.IndexOf(cost, cost.Min());
        for (var i = count - 1; i >= 0; i--)
        {
            (elbowPath[i], rollPath[i]) = ((at / rolls - elbowCount / 2) * ElbowStep, at % rolls * RollStep);
            // Unrolls the angle from the end backwards, so that neighbours differ by a short way:
            // 340 before a 0 becomes -20. Otherwise smoothing and upsampling would average the two
            // to 170.
            if (i < count - 1)
                rollPath[i] = rollPath[i + 1] + Angles.Between(rollPath[i + 1], rollPath[i]);
            at = from[i * width + at];
        }
        // A loop is smoothed while still doubled, so the smoothing runs across the seam between
        // the two passes.
        Smooth(elbowPath);
        Smooth(rollPath);
        if (count == frames.Length)
            return (elbowPath, rollPath);
        // Closes the loop by spreading the remaining gap over the cycle.
        return (CloseLoop(elbowPath, frames.Length), CloseLoop(rollPath, frames.Length));
    }

    private static float[] Upsample(float[] path)
    {
        var spread = new float[path.Length * 2 - 1];
        // Integer division makes even places copies and odd ones means: place 2 is path[1], place
        // 3 lies halfway between path[1] and path[2].
        for (var i = 0; i < spread.Length; i++)
            spread[i] = (path[i / 2] + path[(i + 1) / 2]) / 2;
        return spread;
    }

    private static float[] CloseLoop(float[] path, int length)
    {
        // Takes one cycle from the middle of the doubled path, away from both free ends, and
        // stores each value under its own frame. For a length of 10, entries 10 to 14 fill frames
        // 0 to 4 and entries 5 to 9 fill frames 5 to 9.
        var start = length / 2;
        var cycle = new float[length];
        for (var i = 0; i < length; i++)
            cycle[(start + i) % length] = path[start + i];
        var gap = Angles.Wrap(cycle[length - 1] - cycle[0]);
        // The cubic weight keeps the correction near the ends: for a gap of 10 the first frame
        // gains 5, the last loses 5, and the middle stays put. The length is at least 2 here, so
        // the division is sound.
        for (var i = 0; i < length; i++)
            cycle[i] -= gap * (i / (length - 1f) - 0.5f) * MathF.Pow(MathF.Abs(2 * i / (length - 1f) - 1), 3);
        return cycle;
    }

    private static void Smooth(float[] path)
    {
        for (var pass = 0; pass < 4; pass++)
        {
            var before = path[0];
            // The tuple saves the old value in before while replacing it, so each pass averages
            // unsmoothed neighbours with weights 1, 2, 1. The two ends keep their values.
            for (var i = 1; i < path.Length - 1; i++)
                (before, path[i]) = (path[i], (before + 2 * path[i] + path[i + 1]) / 4);
        }
    }

    private void FillCosts(Span<float> costs, in ArmTarget reach, int rolls)
    {
        Span<Quaternion> hands = stackalloc Quaternion[rolls];
        for (var r = 0; r < rolls; r++)
            hands[r] = reach.GripWeight > 0 ? HandRotation(reach, r * RollStep) : Quaternion.Identity;
        for (var e = 0; e < elbowCount; e++)
        {
            var elbow = (e - elbowCount / 2) * ElbowStep;
            // Solved once per elbow with the first roll, which is enough for a hand whose wrist
            // does not move with the roll.
            var arm = SolveTwoBone(reach, elbow, hands[0]);
            var collision = CollisionCost(reach, arm.Elbow, arm.Wrist);
            for (var r = 0; r < rolls; r++)
            {
                // The second hand's wrist position depends on the roll; the first hand's does not.
                if (reach.IsSecondHand && r > 0)
                {
                    arm = SolveTwoBone(reach, elbow, hands[r]);
                    collision = CollisionCost(reach, arm.Elbow, arm.Wrist);
                }
                // An elbow 55 degrees away from the wanted Lift costs 1. A limp arm keeps just a
                // tenth of that preference and is drawn to the ground by CollisionCost instead.
                costs[e * rolls + r] =
                    Perpendicular((elbow - reach.Lift) / 55) * (1 - 0.9f * reach.Limp)
                    + collision
                    + (reach.GripWeight > 0 ? WristCost(reach, arm.Elbow, arm.Wrist, arm.Lower, hands[r]) : 0);
            }
        }
    }

    /// <summary>The cost of the wrist's twist and bend, and of an edge that does not lead the swing.</summary>
    private float WristCost(in ArmTarget reach, Vector3 elbow, Vector3 at, Quaternion forearm, Quaternion hand)
    {
        var (twist, wrist) = SplitTwistSwing(forearm, hand);
        var aim = Vector3.Transform(Vector3.UnitZ, hand);
        var flex = wrist.Z * side;
        // The angle by which the hand's Z axis leans along the forearm: 0 at right angles to it.
        // The cost below is least at 12 degrees.
        var lean = MathF.Asin(Math.Clamp(Vector3.Dot(aim, Vector3.Normalize(at - elbow)), -1, 1)) * 180 / MathF.PI;
        // The plain squares are mild preferences, while Excess rises steeply past a limit: a twist
        // of 92 degrees costs about 1.7 for the first and 1 more for being 12 over 80.
        var cost =
            (
                Perpendicular(twist / 70)
                + Excess(MathF.Abs(twist), 80)
                + Perpendicular(flex / 45)
                + Excess(MathF.Abs(flex), 55)
                + Perpendicular((lean - 12) / 55)
                + Excess(MathF.Abs(lean - 12), 50)
                + Excess(wrist.Length(), 72)
            ) * reach.GripWeight;
        var knuckles = Vector3.Transform(lowerAxis, hand);
        // A barrel pays for a hand turned away from up, from 0 to 3. A blade pays for knuckles
        // that do not face the swing, from a tip speed of 1.2 on and with full weight from 10.8.
        if (reach.Held == HeldItem.Barrel)
            cost += 1.5f * (1 - Vector3.Dot(aim, reach.Up));
        else if (!reach.IsSecondHand)
            cost +=
                Math.Clamp(reach.TipVelocity.Length() / 12 - 0.1f, 0, 0.8f)
                * (1 - Vector3.Dot(knuckles, reach.TipVelocity / MathF.Max(0.01f, reach.TipVelocity.Length())));
        return cost;
    }

    /// <summary>
    /// Drops the part of a direction that runs along another and normalises the rest. The second
    /// vector must have unit length, and the two must not be parallel.
    /// </summary>
    private static Vector3 Perpendicular(Vector3 direction, Vector3 to) => Vector3.Normalize(direction - to * Vector3.Dot(direction, to));

    /// <summary>
    /// Despite its name, this overload simply squares a number.
    /// </summary>
    private static float Perpendicular(float x) => x * x;

    private static float Excess(float x, float limit) => x > limit ? Perpendicular((x - limit) / 12) : 0;

    /// <summary>The cost of a forearm inside the torso or an elbow below the ground.</summary>
    private float CollisionCost(in ArmTarget reach, Vector3 elbow, Vector3 wrist) =>
        TorsoCost(reach, elbow, 0.03f)
        + ShoulderCost(reach, elbow)
        + TorsoCost(reach, (elbow + wrist) / 2, 0.02f)
        + TorsoCost(reach, wrist, 0.02f)
        + (wrist.Y > 0 ? 40 * MathF.Max(0, Thickness - elbow.Y) : 0)
        + reach.Limp * 40 * MathF.Max(0, elbow.Y - Thickness);

    /// <summary>The cost of an upper arm that points too far behind the back or across the chest.</summary>
    private float ShoulderCost(in ArmTarget reach, Vector3 elbow)
    {
        // Dividing by the bone's length makes the parts independent of the arm's size: an upper
        // arm straight back has Z = -1 and costs 25 * 0.25 = 6.25.
        var arm = Vector3.Transform(elbow - reach.Shoulder, Quaternion.Conjugate(reach.Chest)) / upperRest.Length();
        return 25 * (MathF.Max(0, -arm.Z - 0.75f) + MathF.Max(0, -arm.X * side - 0.65f));
    }

    private static float TorsoCost(in ArmTarget reach, Vector3 position, float margin)
    {
        var from = Vector3.Transform(position - reach.ChestCentre, Quaternion.Conjugate(reach.Chest));
        if (from.Y > 0.12f)
            return 0;
        // The torso is an ellipse round the chest's axis, widened by the margin. Depth runs from 0
        // at its surface to 1 at its centre, and the added 1 makes even a slight touch cost
        // something.
        var depth = 1 - MathF.Sqrt(Perpendicular(from.X / (0.165f + margin)) + Perpendicular((from.Z - 0.01f) / (0.115f + margin)));
        return depth > 0 ? 14 * depth + 1 : 0;
    }

    /// <summary>The hand's rotation in body space for one roll of the handle in the palm.</summary>
    private Quaternion HandRotation(in ArmTarget reach, float roll)
    {
        var square = Vector3.Transform(reach.Normal, Quaternion.CreateFromAxisAngle(reach.Aim, roll * MathF.PI / 180));
        // The directions of the handle and barrel in the hand's own space. The one that is held
        // goes along the aim, and the other follows the rolled normal.
        var (handle, barrel) = (Vector3.Transform(Vector3.UnitY, node.Rotation), Vector3.Transform(Vector3.UnitZ, node.Rotation));
        return reach.Held == HeldItem.Barrel
            ? StanceSolver.RotationBetween(barrel, handle, reach.Aim, square)
            : StanceSolver.RotationBetween(handle, barrel, reach.Aim, square);
    }

    private (Vector3 Elbow, Vector3 Wrist, Quaternion Upper, Quaternion Lower) SolveTwoBone(in ArmTarget reach, float elbow, Quaternion hand)
    {
        var wrist = reach.Wrist;
        // The wrist sits behind the fist by the node's offset, which turns with the hand; this is
        // why each roll gives the second hand another wrist.
        if (reach.IsSecondHand)
            wrist = Vector3.Lerp(wrist, reach.Fist - Vector3.Transform(node.Position, hand), reach.GripWeight);
        var (upper, lower) = (upperRest.Length(), lowerRest.Length());
        var direction = wrist - reach.Shoulder;
        // Keeps the arm from folding up or stretching quite straight, where the elbow's direction
        // would be lost. A target out of reach is pulled in along the same line, so callers must
        // use the returned wrist.
        var length = Math.Clamp(direction.Length(), 0.12f, (upper + lower) * 0.998f);
        direction = Vector3.Normalize(direction);
        wrist = reach.Shoulder + direction * length;
        // The elbow points down when the hand is in front, and that pole is rotated along with the hand's direction.
        var own = Vector3.Transform(direction, Quaternion.Conjugate(reach.Chest));
        var pole = Vector3.Transform(Vector3.Transform(defaultPole, Angles.FromToRotation(forwardReach, own)), reach.Chest);
        pole = Vector3.Transform(pole, Quaternion.CreateFromAxisAngle(direction, elbow * side * MathF.PI / 180));
        // The law of cosines gives how far along the line to the wrist the elbow lies. With bones
        // of 0.3 and a distance of 0.4 it is 0.2, and the elbow stands about 0.22 off the line.
        var along = (upper * upper - lower * lower + length * length) / (2 * length);
        var position = reach.Shoulder + direction * along + pole * MathF.Sqrt(MathF.Max(0, upper * upper - along * along));
        var hinge = Vector3.Cross(direction, pole);
        return (
            position,
            wrist,
            StanceSolver.RotationBetween(upperRest, hingeRest, position - reach.Shoulder, hinge),
            StanceSolver.RotationBetween(lowerRest, hingeRest, wrist - position, hinge)
        );
    }

    /// <summary>Splits the rotation between forearm and hand into forearm twist and wrist bend, in degrees.</summary>
    private (float Twist, Vector3 Wrist) SplitTwistSwing(Quaternion forearm, Quaternion hand)
    {
        var turn = Quaternion.Conjugate(forearm) * hand;
        // A quaternion and its negative are the same rotation; a positive W selects the shorter
        // one.
        if (turn.W < 0)
            turn = -turn;
        var twist = 2 * MathF.Atan2(turn.X * lowerAxis.X + turn.Y * lowerAxis.Y + turn.Z * lowerAxis.Z, turn.W);
        // The twist is taken off on the left, so the whole turn is the twist followed by the bend
        // in the twisted frame.
        var bend = Quaternion.Conjugate(Quaternion.CreateFromAxisAngle(lowerAxis, twist)) * turn;
        if (bend.W < 0)
            bend = -bend;
        var half = MathF.Acos(Math.Clamp(bend.W, -1, 1));
        // Turns the quaternion's vector part into axis times angle, so that its length is the
        // bend. Near zero the ratio tends to 2, which avoids dividing 0 by 0.
        var scale = half < 1e-4f ? 2 : 2 * half / MathF.Sin(half);
        return (Angles.Wrap(twist * 180 / MathF.PI), new Vector3(bend.X, bend.Y, bend.Z) * scale * (180 / MathF.PI));
    }

    private (Vector3 Fist, Quaternion Turn) ApplyToPose(in ArmTarget reach, BodyPose body, float elbow, float roll, in Stance stance)
    {
        // The smoothed angles lie between the candidates, so the arm is solved afresh rather than
        // looked up.
        var arm = SolveTwoBone(reach, elbow, HandRotation(reach, roll));
        var loose = arm.Lower * Quaternion.CreateFromAxisAngle(lowerAxis, reach.Palm * MathF.PI / 180);
        var hand =
            reach.GripWeight <= 0 ? loose
            : reach.GripWeight >= 1 ? HandRotation(reach, roll)
            : Quaternion.Slerp(loose, HandRotation(reach, roll), reach.GripWeight);
        var (twist, wrist) = SplitTwistSwing(arm.Lower, hand);
        // A wrist that would bend too far lets the blade lag behind its aim.
        var bend = wrist.Length();
        // The bend's axis is in the hand's own frame, so multiplying on the right takes back part
        // of the bend and leaves the twist alone.
        if (bend > EasyWristBend)
            hand *= Quaternion.CreateFromAxisAngle(wrist / bend, (Limit.Ease(bend, EasyWristBend, MaxWristBend) - bend) * MathF.PI / 180);
        // The forearm takes half of the twist, which spreads it between elbow and wrist. The hand
        // keeps its rotation, since that is set in body space.
        var lower = arm.Lower * Quaternion.CreateFromAxisAngle(lowerAxis, twist * 0.5f * MathF.PI / 180);
        // Parents come before children, and each rotation is stored before the next joint is set.
        Span<(int Joint, Quaternion Turn)> turns = [(shoulder + 1, arm.Upper), (shoulder + 2, lower), (shoulder + 3, hand)];
        foreach (var (joint, turn) in turns)
        {
            body.SetRotation(joint, turn);
            body.Rotations[joint] = turn;
        }
        // A handle keeps the knuckles from closing as far as those of a fist.
        const float Fist = 84,
            Grip = 72;
        // The curl in degrees, blended by grip: a closed fist with a grip of one half gives 78.
        body.Pose.Rotations[shoulder + 4] = Angles.Rotation(0, 0, -float.Lerp(Fist * stance.Fingers, Grip, reach.GripWeight) * side);
        // The thumb lies beside the fingers of a loose hand, and out of the palm around those of a fist.
        var closed = MathF.Max(stance.Fingers, reach.GripWeight);
        var palm = Vector3.Normalize(new(lowerAxis.Y, -lowerAxis.X, 0)) * side;
        var beside = Angles.Rotation(0, 0, -13 * closed * side) * Quaternion.CreateFromAxisAngle(palm, -40 * MathF.Min(1, closed * 4) * side * MathF.PI / 180);
        var around = Angles.FromToRotation(lowerAxis * 0.82f + Vector3.UnitZ * 0.47f + palm * 0.31f, lowerAxis * 0.55f + Vector3.UnitZ * 0.25f + palm * 0.8f);
        body.Pose.Rotations[shoulder + 5] = Quaternion.Slerp(beside, around, SmoothStep.Up(closed, 0.4f, 0.7f));
        // Must follow all the joint changes and precede the return, which reads the hand's new
        // position.
        body.Solve();
        return (body.Positions[shoulder + 3] + Vector3.Transform(node.Position, hand), hand * node.Rotation);
    }

    /// <summary>The IK target of one arm in one frame.</summary>
    private struct ArmTarget
    {
        /// <summary>
        /// Positions and directions share the body's space. Normal and TipVelocity are filled in by
        /// Solve once all targets exist, and Fist is set just for a second hand.
        /// </summary>
        public Vector3 Shoulder,
            Wrist,
            Fist,
            Aim,
            Normal,
            Up,
            TipVelocity;
        public Quaternion Chest;
        /// <summary>
        /// Lift is the preferred elbow swivel and Palm the turn of a free hand, both in degrees.
        /// GripWeight runs from 0 for a free hand to 1 for a firm hold.
        /// </summary>
        public float Lift,
            Palm,
            Limp,
            GripWeight;
        public HeldItem Held;
        public bool IsSecondHand;

        public Vector3 ChestCentre;
    }
}
