namespace GreyBastion.Art;

/// <summary>
/// Finds an arm for every frame at once. Each frame offers many ways to bring the hand to its place: elbows higher or lower, the handle rolled in the palm.
/// The cheapest way through all frames is taken, where cost is what a body minds: twisted wrists, elbows in the ribs, a blade that cuts with its flat, and haste.
/// </summary>
internal sealed class ArmSolver(int side, Held held, float blade = 0.8f, (Vector3 Fist, Quaternion Turn)[]? other = null, Held otherHeld = Held.Nothing)
{
    private const int Elbows = 13, Rolls = 18;
    private const float Nearest = 0.24f, Thickness = 0.045f, BeforeChest = 0.24f, MostBend = 70, ElbowStep = 14, RollStep = 360f / Rolls;

    private static readonly Skeleton skeleton = Humanoid.Standard;

    private readonly Vector3 ahead = Vector3.Normalize(new(0.25f * side, -0.45f, 0.85f));
    private readonly Vector3 hanging = Square(new(0.45f * side, -0.8f, -0.45f), Vector3.Normalize(new(0.25f * side, -0.45f, 0.85f)));
    private readonly int shoulder = side > 0 ? Humanoid.RightShoulder : Humanoid.LeftShoulder;
    private readonly Vector3 upperRest = skeleton.Joints[Humanoid.RightForeArm].Offset * new Vector3(side, 1, 1);
    private readonly Vector3 lowerRest = skeleton.Joints[Humanoid.RightHand].Offset * new Vector3(side, 1, 1);
    private readonly Vector3 hingeRest = Vector3.Cross(skeleton.Joints[Humanoid.RightForeArm].Offset * new Vector3(side, 1, 1), -Vector3.UnitZ);
    private readonly Vector3 lowerAxis = Vector3.Normalize(skeleton.Joints[Humanoid.RightHand].Offset * new Vector3(side, 1, 1));
    private readonly AttachNode node = AttachNodes.Of(skeleton).First(n => n.Joint == (side > 0 ? Humanoid.RightHand : Humanoid.LeftHand));

    /// <summary>Writes the arm into each body and returns where the fist was and how its weapon was turned.</summary>
    public (Vector3 Fist, Quaternion Turn)[] Solve(Stance[] stances, BodyPose[] bodies, bool loops)
    {
        var frames = stances.Select((stance, i) => Ask(stance, bodies[i], i)).ToArray();
        for (var i = 0; i < frames.Length; i++)
            frames[i].Sweep = Sweep(frames, i, loops);
        Transport(frames, loops);
        // Every other frame is enough to choose from; what lies between follows.
        var sparse = frames.Length > 8 && frames.Length % 2 == 1;
        var (elbows, rolls) = Choose(sparse ? [.. frames.Where(static (_, i) => i % 2 == 0)] : frames, loops);
        if (sparse)
            (elbows, rolls) = (Spread(elbows), Spread(rolls));
        var result = new (Vector3, Quaternion)[frames.Length];
        for (var i = 0; i < frames.Length; i++)
            result[i] = Write(frames[i], bodies[i], elbows[i], rolls[i], stances[i]);
        return result;
    }

    private Reach Ask(in Stance stance, BodyPose body, int index)
    {
        var (hand, aim) = side > 0 ? (stance.RightHand, stance.RightBlade) : (stance.LeftHand, stance.LeftBlade);
        var tipped = stance.Tipped;
        var chest = body.Turns[Humanoid.Spine1];
        var middle = body.Places[Humanoid.Spine1] + Vector3.Transform(new(0, 0.135f, 0), chest);
        var reach = new Reach
        {
            Chest = chest,
            Middle = body.Places[Humanoid.Spine1],
            Wrist = middle + Vector3.Transform(Angles.Direction(hand.Round) * hand.Out + new Vector3(0, hand.Up, 0), tipped),
            Aim = Vector3.Transform(Direction(aim), tipped),
            Up = Vector3.Transform(Vector3.UnitY, tipped),
            Lift = hand.Elbow,
            Palm = hand.Palm * side,
            Firm = held == Held.Nothing ? 0 : 1,
            Held = held,
        };
        if (stance.Rests >= 0)
            reach.Wrist.Y = MathF.Max(reach.Wrist.Y, Thickness);
        if (side > 0)
        {
            // The other hand has to get to the handle in front of the chest, not through it.
            var front = Vector3.Transform(Vector3.UnitZ, chest);
            reach.Wrist += front * MathF.Max(0, BeforeChest - Vector3.Dot(reach.Wrist + reach.Aim * stance.GripAt - middle, front)) * stance.Grip * Arc.Down(hand.Up, 0, 0.25f);
        }
        if (held == Held.Blade)
            reach.Aim = AboveGround(reach.Wrist.Y, reach.Aim);
        if (side < 0 && stance.Grip > 0.001f && other != null)
        {
            var (fist, turn) = other[index];
            reach.Aim = Vector3.Transform(otherHeld == Held.Barrel ? Vector3.UnitZ : Vector3.UnitY, turn);
            reach.Fist = fist + reach.Aim * stance.GripAt;
            reach.Firm = stance.Grip;
            reach.Held = Held.Blade;
            reach.IsSecond = true;
        }
        // The collar bone gives way to an arm that reaches up or far ahead.
        var away = Vector3.Transform((reach.IsSecond ? Vector3.Lerp(reach.Wrist, reach.Fist, reach.Firm) : reach.Wrist) - body.Places[shoulder + 1], Quaternion.Conjugate(chest));
        var lift = Math.Clamp(away.Y * 45, -6, 24);
        var ahead = Math.Clamp((away.Z - 0.15f) * 55, -12, 20) + Math.Clamp(-away.X * side * 40, 0, 12);
        var collar = chest * Angles.Turn(0, -ahead * side, lift * side);
        body.SetTurn(shoulder, collar);
        body.Turns[shoulder] = collar;
        reach.Shoulder = body.Places[shoulder] + Vector3.Transform(skeleton.Joints[shoulder + 1].Offset, collar);
        // No hand passes through its own shoulder: it goes round in front.
        var near = MathF.Max(0, Square(Nearest) - Vector3.DistanceSquared(reach.Wrist, reach.Shoulder));
        reach.Wrist += Vector3.Transform(Vector3.UnitZ, chest) * MathF.Sqrt(near);
        return reach;
    }

    /// <summary>A blade that would sink into the ground slides along it.</summary>
    private Vector3 AboveGround(float hand, Vector3 aim)
    {
        const float Clearance = 0.05f;
        var least = Math.Clamp((Clearance - hand) / blade, -1, 0.6f);
        if (aim.Y >= least)
            return aim;
        var flat = new Vector3(aim.X, 0, aim.Z + 1e-3f);
        return Vector3.Normalize(flat) * MathF.Sqrt(1 - least * least) + new Vector3(0, least, 0);
    }

    private static Vector3 Direction(in Aim aim)
    {
        var (sin, cos) = MathF.SinCos(aim.Up * MathF.PI / 180);
        return Angles.Direction(aim.Round) * cos + new Vector3(0, sin, 0);
    }

    /// <summary>Where the tip of the blade goes next, and how fast.</summary>
    private static Vector3 Sweep(Reach[] frames, int i, bool loops)
    {
        var (before, after) = (i - 1, i + 1);
        if (loops)
            (before, after) = ((before + frames.Length) % frames.Length, after % frames.Length);
        (before, after) = (Math.Max(0, before), Math.Min(frames.Length - 1, after));
        return (frames[after].Wrist + frames[after].Aim * 0.7f - frames[before].Wrist - frames[before].Aim * 0.7f) * 30;
    }

    /// <summary>
    /// Gives each frame a direction square to its aim from which rolls are counted. It is carried along from frame to frame,
    /// so that the same roll always means the same grip, wherever the blade points.
    /// </summary>
    private static void Transport(Reach[] frames, bool loops)
    {
        var first = frames[0].Aim;
        var across = MathF.Abs(first.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitZ;
        frames[0].Square = Vector3.Normalize(across - first * Vector3.Dot(across, first));
        for (var i = 1; i < frames.Length; i++)
            frames[i].Square = Vector3.Transform(frames[i - 1].Square, Angles.Swing(frames[i - 1].Aim, frames[i].Aim));
        if (!loops || frames.Length < 2)
            return;
        // Once round, the direction may have turned a little; that is spread over the loop.
        var gap = MathF.Atan2(Vector3.Dot(Vector3.Cross(frames[^1].Square, frames[0].Square), first), Vector3.Dot(frames[^1].Square, frames[0].Square));
        for (var i = 1; i < frames.Length; i++)
            frames[i].Square = Vector3.Transform(frames[i].Square, Quaternion.CreateFromAxisAngle(frames[i].Aim, gap * i / (frames.Length - 1)));
    }

    private (float[] Elbows, float[] Rolls) Choose(Reach[] frames, bool loops)
    {
        var rolls = Array.Exists(frames, static f => f.Firm > 0) ? Rolls : 1;
        var width = Elbows * rolls;
        // A loop is walked twice, and the second round counts: by then the way has closed.
        var count = loops && frames.Length > 1 ? frames.Length * 2 : frames.Length;
        var cost = new float[width];
        var next = new float[width];
        var from = new short[count][];
        var own = new float[Math.Min(count, frames.Length)][];
        for (var i = 0; i < count; i++)
        {
            var here = own[i % frames.Length] ??= Costs(frames[i % frames.Length], rolls);
            var back = from[i] = new short[width];
            for (var e = 0; e < Elbows; e++)
                for (var r = 0; r < rolls; r++)
                {
                    var (best, bestFrom) = (float.MaxValue, 0);
                    if (i == 0)
                        (best, bestFrom) = (0, 0);
                    else
                        for (var de = -2; de <= 2; de++)
                            for (var dr = rolls > 1 ? -2 : 0; dr <= (rolls > 1 ? 2 : 0); dr++)
                                if (e + de is >= 0 and < Elbows)
                                {
                                    var place = (e + de) * rolls + (r + dr + rolls) % rolls;
                                    var sum = cost[place] + 0.35f * (de * de + dr * dr);
                                    if (sum < best)
                                        (best, bestFrom) = (sum, place);
                                }
                    next[e * rolls + r] = best + here[e * rolls + r];
                    back[e * rolls + r] = (short)bestFrom;
                }
            (cost, next) = (next, cost);
        }
        var (elbowWay, rollWay) = (new float[count], new float[count]);
        var at = Array.IndexOf(cost, cost.Min());
        for (var i = count - 1; i >= 0; i--)
        {
            (elbowWay[i], rollWay[i]) = ((at / rolls - Elbows / 2) * ElbowStep, at % rolls * RollStep);
            if (i < count - 1)
                rollWay[i] = rollWay[i + 1] + Angles.Between(rollWay[i + 1], rollWay[i]);
            at = from[i][at];
        }
        Soften(elbowWay);
        Soften(rollWay);
        if (count == frames.Length)
            return (elbowWay, rollWay);
        // The seam is closed by spreading what is left of the gap over the round.
        return (Close(elbowWay, frames.Length), Close(rollWay, frames.Length));
    }

    private static float[] Spread(float[] way)
    {
        var spread = new float[way.Length * 2 - 1];
        for (var i = 0; i < spread.Length; i++)
            spread[i] = (way[i / 2] + way[(i + 1) / 2]) / 2;
        return spread;
    }

    private static float[] Close(float[] way, int length)
    {
        var start = length / 2;
        var round = new float[length];
        for (var i = 0; i < length; i++)
            round[(start + i) % length] = way[start + i];
        var gap = Angles.Wrap(round[length - 1] - round[0]);
        for (var i = 0; i < length; i++)
            round[i] -= gap * (i / (length - 1f) - 0.5f) * MathF.Pow(MathF.Abs(2 * i / (length - 1f) - 1), 3);
        return round;
    }

    private static void Soften(float[] way)
    {
        for (var pass = 0; pass < 4; pass++)
        {
            var before = way[0];
            for (var i = 1; i < way.Length - 1; i++)
                (before, way[i]) = (way[i], (before + 2 * way[i] + way[i + 1]) / 4);
        }
    }

    private float[] Costs(in Reach reach, int rolls)
    {
        Span<Quaternion> hands = stackalloc Quaternion[rolls];
        for (var r = 0; r < rolls; r++)
            hands[r] = reach.Firm > 0 ? HandTurn(reach, r * RollStep) : Quaternion.Identity;
        var costs = new float[Elbows * rolls];
        for (var e = 0; e < Elbows; e++)
        {
            var elbow = (e - Elbows / 2) * ElbowStep;
            var arm = Bend(reach, elbow, hands[0]);
            var inTheWay = InTheWay(reach, arm.Elbow, arm.Wrist);
            for (var r = 0; r < rolls; r++)
            {
                // A second hand's wrist lies elsewhere for each roll; the first one's doesn't.
                if (reach.IsSecond && r > 0)
                {
                    arm = Bend(reach, elbow, hands[r]);
                    inTheWay = InTheWay(reach, arm.Elbow, arm.Wrist);
                }
                costs[e * rolls + r] = Square((elbow - reach.Lift) / 55) + inTheWay + (reach.Firm > 0 ? Strain(reach, arm.Elbow, arm.Wrist, arm.Lower, hands[r]) : 0);
            }
        }
        return costs;
    }

    /// <summary>What the wrist minds, and how badly the edge leads.</summary>
    private float Strain(in Reach reach, Vector3 elbow, Vector3 at, Quaternion forearm, Quaternion hand)
    {
        var (twist, wrist) = Split(forearm, hand);
        var aim = Vector3.Transform(Vector3.UnitZ, hand);
        var flex = wrist.Z * side;
        var lean = MathF.Asin(Math.Clamp(Vector3.Dot(aim, Vector3.Normalize(at - elbow)), -1, 1)) * 180 / MathF.PI;
        var cost = (Square(twist / 70) + Over(MathF.Abs(twist), 80) + Square(flex / 45) + Over(MathF.Abs(flex), 55) + Square((lean - 12) / 55) + Over(MathF.Abs(lean - 12), 50) + Over(wrist.Length(), 72)) * reach.Firm;
        var knuckles = Vector3.Transform(lowerAxis, hand);
        if (reach.Held == Held.Barrel)
            cost += 1.5f * (1 - Vector3.Dot(aim, reach.Up));
        else if (!reach.IsSecond)
            cost += Math.Clamp(reach.Sweep.Length() / 12 - 0.1f, 0, 0.8f) * (1 - Vector3.Dot(knuckles, reach.Sweep / MathF.Max(0.01f, reach.Sweep.Length())));
        return cost;
    }

    private static Vector3 Square(Vector3 direction, Vector3 to) => Vector3.Normalize(direction - to * Vector3.Dot(direction, to));

    private static float Square(float x) => x * x;

    private static float Over(float x, float limit) => x > limit ? Square((x - limit) / 12) : 0;

    /// <summary>How much a forearm minds the trunk, and its elbow the ground.</summary>
    private static float InTheWay(in Reach reach, Vector3 elbow, Vector3 wrist) =>
        Ribs(reach, elbow, 0.03f) + Ribs(reach, (elbow + wrist) / 2, 0.02f) + Ribs(reach, wrist, 0.02f) + (wrist.Y > 0 ? 40 * MathF.Max(0, Thickness - elbow.Y) : 0);

    private static float Ribs(in Reach reach, Vector3 place, float around)
    {
        var from = Vector3.Transform(place - reach.Middle, Quaternion.Conjugate(reach.Chest));
        if (from.Y > 0.12f)
            return 0;
        var depth = 1 - MathF.Sqrt(Square(from.X / (0.165f + around)) + Square((from.Z - 0.01f) / (0.115f + around)));
        return depth > 0 ? 14 * depth + 1 : 0;
    }

    /// <summary>How a hand holds its weapon for one roll of the handle in the palm: its turn in the body's space.</summary>
    private Quaternion HandTurn(in Reach reach, float roll)
    {
        var square = Vector3.Transform(reach.Square, Quaternion.CreateFromAxisAngle(reach.Aim, roll * MathF.PI / 180));
        return reach.Held == Held.Barrel
            ? StanceSolver.Between(lowerAxis, Vector3.UnitZ, reach.Aim, square)
            : StanceSolver.Between(Vector3.UnitZ, lowerAxis, reach.Aim, square);
    }

    private (Vector3 Elbow, Vector3 Wrist, Quaternion Upper, Quaternion Lower) Bend(in Reach reach, float elbow, Quaternion hand)
    {
        var wrist = reach.Wrist;
        if (reach.IsSecond)
            wrist = Vector3.Lerp(wrist, reach.Fist - Vector3.Transform(node.Position, hand), reach.Firm);
        var (upper, lower) = (upperRest.Length(), lowerRest.Length());
        var way = wrist - reach.Shoulder;
        var length = Math.Clamp(way.Length(), 0.12f, (upper + lower) * 0.998f);
        way = Vector3.Normalize(way);
        wrist = reach.Shoulder + way * length;
        // With the hand ahead the elbow hangs down; from there it is carried along to wherever the hand goes.
        var own = Vector3.Transform(way, Quaternion.Conjugate(reach.Chest));
        var pole = Vector3.Transform(Vector3.Transform(hanging, Angles.Swing(ahead, own)), reach.Chest);
        pole = Vector3.Transform(pole, Quaternion.CreateFromAxisAngle(way, elbow * side * MathF.PI / 180));
        var along = (upper * upper - lower * lower + length * length) / (2 * length);
        var place = reach.Shoulder + way * along + pole * MathF.Sqrt(MathF.Max(0, upper * upper - along * along));
        var hinge = Vector3.Cross(way, pole);
        return (place, wrist, StanceSolver.Between(upperRest, hingeRest, place - reach.Shoulder, hinge), StanceSolver.Between(lowerRest, hingeRest, wrist - place, hinge));
    }

    /// <summary>Parts the turn between forearm and hand into the forearm's twist and the wrist's bend, in degrees.</summary>
    private (float Twist, Vector3 Wrist) Split(Quaternion forearm, Quaternion hand)
    {
        var turn = Quaternion.Conjugate(forearm) * hand;
        if (turn.W < 0)
            turn = -turn;
        var twist = 2 * MathF.Atan2(turn.X * lowerAxis.X + turn.Y * lowerAxis.Y + turn.Z * lowerAxis.Z, turn.W);
        var bend = Quaternion.Conjugate(Quaternion.CreateFromAxisAngle(lowerAxis, twist)) * turn;
        if (bend.W < 0)
            bend = -bend;
        var half = MathF.Acos(Math.Clamp(bend.W, -1, 1));
        var scale = half < 1e-4f ? 2 : 2 * half / MathF.Sin(half);
        return (Angles.Wrap(twist * 180 / MathF.PI), new Vector3(bend.X, bend.Y, bend.Z) * scale * (180 / MathF.PI));
    }

    private (Vector3 Fist, Quaternion Turn) Write(in Reach reach, BodyPose body, float elbow, float roll, in Stance stance)
    {
        var arm = Bend(reach, elbow, HandTurn(reach, roll));
        var loose = arm.Lower * Quaternion.CreateFromAxisAngle(lowerAxis, reach.Palm * MathF.PI / 180);
        var hand = reach.Firm <= 0 ? loose : reach.Firm >= 1 ? HandTurn(reach, roll) : Quaternion.Slerp(loose, HandTurn(reach, roll), reach.Firm);
        var (twist, wrist) = Split(arm.Lower, hand);
        // A second hand rather loosens its grip than breaks its wrist.
        if (reach.IsSecond && wrist.Length() > MostBend)
            hand *= Quaternion.CreateFromAxisAngle(Vector3.Normalize(wrist), (MostBend - wrist.Length()) * MathF.PI / 180);
        var lower = arm.Lower * Quaternion.CreateFromAxisAngle(lowerAxis, twist * 0.5f * MathF.PI / 180);
        Span<(int Joint, Quaternion Turn)> turns = [(shoulder + 1, arm.Upper), (shoulder + 2, lower), (shoulder + 3, hand)];
        foreach (var (joint, turn) in turns)
        {
            body.SetTurn(joint, turn);
            body.Turns[joint] = turn;
        }
        var closed = MathF.Max(stance.Fingers, reach.Firm);
        body.Pose.Turns[shoulder + 4] = Angles.Turn(0, 0, -95 * closed * side);
        body.Pose.Turns[shoulder + 5] = Angles.Turn(0, 0, -35 * closed * side);
        body.Solve();
        return (body.Places[shoulder + 3] + Vector3.Transform(node.Position, hand), hand * node.Turn);
    }

    /// <summary>What an arm must do in one frame.</summary>
    private struct Reach
    {
        public Vector3 Shoulder, Wrist, Fist, Aim, Square, Up, Sweep;
        public Quaternion Chest;
        public float Lift, Palm, Firm;
        public Held Held;
        public bool IsSecond;

        /// <summary>The middle of the chest.</summary>
        public Vector3 Middle;
    }
}
