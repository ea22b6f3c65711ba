namespace GreyBastion.Fight;

/// <summary>
/// Finds how much room the camera has. Walls and ceilings keep it inside; pillars, doors and props turn see-through instead. Where there is
/// too little room behind the player, it looks through a wall, as long as nothing of what lies outside gets into the picture.
/// </summary>
internal sealed class CameraRoom
{
    /// <summary>Nearer than this, the player hides much of the fight, so the camera only comes closer where it would show what lies outside.</summary>
    public const float Near = 3;

    /// <summary>It never comes closer than this.</summary>
    public const float Nearest = 1;

    /// <summary>The same while the player aims and stands beside the middle of the picture.</summary>
    private const float ShortestAiming = 2.4f;

    private const float Radius = 0.4f,
        Margin = 0.8f,
        LookAhead = 0.35f;

    /// <summary>How far from a wall it is within the room.</summary>
    private const float Inside = 0.35f;

    private readonly RoomOutline outline = new();
    private float swingSpeed;

    /// <summary>How many degrees it stands beside the line through the player along which it looks.</summary>
    public float Swing { get; private set; }

    /// <summary>Whether it has to look through a wall.</summary>
    public bool LeavesRoom { get; private set; }

    /// <summary>Over which shoulder it looks while he aims: 1 for the right one, -1 for the left one.</summary>
    public int Shoulder { get; private set; } = 1;

    private static Physics Physics => World.Current.Physics;

    /// <summary>How close the camera is to the player's head: 0 until it is near, and 1 when it can't come any closer.</summary>
    public static float Closeness(float distance) => Math.Clamp((Near - distance) / (Near - Nearest), 0, 1);

    /// <summary>How far the camera's path begins beside the player, so that he may hug a wall and the camera doesn't.</summary>
    /// <param name="head">The player's head.</param>
    /// <param name="arm">How the camera stands to him.</param>
    /// <param name="mostAside">How far he may stand beside the middle of the picture, so that no side of a doorway covers it.</param>
    public static Vector3 OffWalls(Vector3 head, in CameraArm arm, float mostAside)
    {
        var off = Vector3.Zero;
        for (var side = 0; side < 4; side++)
            if (Physics.Cast(head, Angles.Direction(arm.Heading + side * 90), Margin * 1.4f, Layers.Walls) is { } hit)
            {
                var normal = hit.Normal with { Y = 0 };
                var gap = hit.Distance * -Vector3.Dot(Angles.Direction(arm.Heading + side * 90), normal);
                // Two sides may find the same wall.
                off += normal * MathF.Max(0, Margin - gap - Vector3.Dot(off, normal));
            }
        off = FreeStep(head, off);
        if (mostAside == 0)
            return off;
        var aside = Math.Clamp(PastSides(head + off, arm), -mostAside, mostAside);
        return off + FreeStep(head + off, Angles.Direction(arm.Heading + 90) * aside);
    }

    /// <summary>How far the camera has to step aside so that pipes, lamps and awnings on a wall beside it don't fill the picture.</summary>
    /// <param name="eye">Where it would be.</param>
    /// <param name="heading">Where it looks.</param>
    public static Vector3 OffFittings(Vector3 eye, float heading)
    {
        const float Distance = 1.2f;
        var off = Vector3.Zero;
        for (var side = -1; side <= 1; side += 2)
            if (Physics.Cast(eye, Angles.Direction(heading + side * 90), Distance * 1.4f, Layers.Walls) is { } hit)
            {
                var normal = hit.Normal with { Y = 0 };
                off += normal * MathF.Max(0, Distance + hit.Distance * Vector3.Dot(Angles.Direction(heading + side * 90), normal));
            }
        return FreeStep(eye, off);
    }

    /// <summary>How long the wanted arm may be.</summary>
    /// <param name="head">The player's head.</param>
    /// <param name="wanted">How the camera would stand in the open.</param>
    /// <param name="velocity">The player's, in metres a second.</param>
    /// <param name="turning">How fast the view turns, in degrees a second.</param>
    /// <param name="halfWidth">Degrees from the middle of the picture to its side.</param>
    /// <param name="nearest">How near it may come at most.</param>
    /// <param name="mostSwing">How many degrees it may swing round him.</param>
    /// <param name="isAiming">Whether the player aims along the view.</param>
    /// <param name="facesGiant">Whether he fights somebody who wouldn't fit into the picture from close by.</param>
    public float Fit(
        Vector3 head,
        in CameraArm wanted,
        Vector3 velocity,
        float turning,
        float halfWidth,
        float nearest,
        float mostSwing,
        bool isAiming,
        bool facesGiant
    )
    {
        if (isAiming)
            Swing = swingSpeed = 0;
        else
            SwingRound(head, wanted, halfWidth, mostSwing);
        var swung = wanted with { Heading = wanted.Heading + Swing };
        var free = Free(head, head + FreeStep(head, velocity * LookAhead), swung, turning);
        var least =
            isAiming ? MathF.Min(ShortestAiming, wanted.Length)
            : facesGiant ? MathF.Min(Near, wanted.Length)
            : MathF.Max(MathF.Min(nearest, wanted.Length), Longest(wanted, Swing, halfWidth));
        var length = MathF.Max(free, least);
        LeavesRoom = free < length;
        if (isAiming)
            ChooseShoulder(head, wanted.Heading);
        return length;
    }

    /// <summary>Swings the camera round the player to where it has the most room, while the view keeps its direction.</summary>
    private void SwingRound(Vector3 head, in CameraArm wanted, float halfWidth, float most)
    {
        const int Steps = 4;
        const float Time = 0.3f,
            Fastest = 120,
            Worthless = 60,
            Reluctance = 0.01f;
        outline.Measure(head);
        var (goal, best) = (0f, float.MinValue);
        for (var step = -Steps; step <= Steps; step++)
        {
            var swing = most * step / Steps;
            // It doesn't change its place for nothing.
            var worth = Longest(wanted, swing, halfWidth) * (1 - MathF.Abs(swing) / Worthless) - MathF.Abs(swing - Swing) * Reluctance;
            if (worth > best)
                (goal, best) = (swing, worth);
        }
        Swing += Glide.Step(goal - Swing, ref swingSpeed, Time, Fastest);
    }

    /// <summary>How long the arm may be at most so that the picture shows only the room, even if the camera stands behind a wall.</summary>
    private float Longest(in CameraArm arm, float swing, float halfWidth)
    {
        const float Step = 0.2f;
        var back = (arm with { Heading = arm.Heading + swing }).Direction with { Y = 0 };
        var length = MathF.Min(Near, arm.Length);
        while (length > 0 && !ShowsRoom(back * length, arm.Heading, halfWidth))
            length -= Step;
        return length;
    }

    /// <summary>Whether both sides of the picture show the room that the player is in, and not the back of a wall or what lies beyond.</summary>
    private bool ShowsRoom(Vector3 eye, float heading, float halfWidth) =>
        outline.Holds(eye, Inside)
        || Enters(eye, Angles.Direction(heading - halfWidth)) && Enters(eye, Angles.Direction(heading + halfWidth));

    /// <summary>Whether a line of sight that begins behind a wall soon comes into the room.</summary>
    private bool Enters(Vector3 eye, Vector3 sight)
    {
        const float Step = 0.58f,
            Farthest = 2.9f;
        for (var away = Step; away <= Farthest; away += Step)
            if (outline.Holds(eye + sight * away, 0))
                return true;
        return false;
    }

    /// <summary>The shortest way of three: from the player, from where he will be, and from there with the view turned on.</summary>
    private static float Free(Vector3 head, Vector3 soon, in CameraArm arm, float turning)
    {
        var length = MathF.Min(Free(head, arm), Free(soon, arm));
        return MathF.Abs(turning) < 5 ? length : MathF.Min(length, Free(soon, arm with { Heading = arm.Heading + turning * LookAhead }));
    }

    private static float Free(Vector3 from, in CameraArm arm) =>
        Physics.SphereCast(from, Radius, arm.Direction, arm.Length, Layers.Walls)?.Distance ?? arm.Length;

    /// <summary>Looks over the left shoulder along a wall on the right, and keeps doing so until the wall is well away.</summary>
    private void ChooseShoulder(Vector3 head, float heading)
    {
        const float Close = 1.5f,
            Away = 2;
        if (Shoulder > 0 ? HasWall(1, Close) && !HasWall(-1, Away) : !HasWall(1, Away))
            Shoulder = -Shoulder;

        bool HasWall(int side, float reach) => Physics.Cast(head, Angles.Direction(heading + side * 90), reach, Layers.Walls) != null;
    }

    /// <summary>
    /// How far to the right the camera has to be so that no wall or side of a doorway covers the middle of the picture. Where it's narrow,
    /// it takes the middle.
    /// </summary>
    private static float PastSides(Vector3 head, in CameraArm arm)
    {
        const float Step = 1.2f,
            Room = 1.6f;
        var (forward, right) = (Angles.Direction(arm.Heading), Angles.Direction(arm.Heading + 90));
        var first = Physics.Cast(head, forward, Step + Radius, Layers.Walls) is { } before ? before.Distance - Radius : Step;
        var last = Physics.Cast(head, -forward, arm.Length, Layers.Walls)?.Distance ?? arm.Length;
        var (least, most) = (float.MinValue, float.MaxValue);
        for (var away = -first; away < last; away += Step)
        {
            if (Physics.Cast(head - forward * away, -right, Room * 2, Layers.Walls) is { } onLeft)
                least = MathF.Max(least, Room - onLeft.Distance);
            if (Physics.Cast(head - forward * away, right, Room * 2, Layers.Walls) is { } onRight)
                most = MathF.Min(most, onRight.Distance - Room);
        }
        return least <= most ? Math.Clamp(0, least, most) : (least + most) / 2;
    }

    /// <summary>How much of a step is free of walls.</summary>
    private static Vector3 FreeStep(Vector3 from, Vector3 step) =>
        step.Length() is var length && length > 0.05f && Physics.Cast(from, step, length + Radius, Layers.Walls) is { } hit
            ? step * MathF.Max(0, (hit.Distance - Radius) / length)
            : step;
}
