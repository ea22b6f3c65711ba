namespace GreyBastion.Fight;

/// <summary>
/// Finds how much room the camera has. Walls and ceilings keep it inside; pillars, doors and props turn see-through instead. With the player's
/// back to a wall it stands in that wall, whose back isn't drawn, as long as both sides of the picture show his room.
/// </summary>
internal static class CameraRoom
{
    /// <summary>From here on, the camera looks over the player's shoulder the more, the nearer it comes.</summary>
    public const float Near = 3;

    /// <summary>How near it comes to him at a wall, and in a corner.</summary>
    public const float Nearest = 1.6f,
        NearestInCorner = 1.3f;

    /// <summary>How far from him it may stand in a wall, so that he is seen down to his knees.</summary>
    private const float FarthestInWall = 2.8f;

    private const float Radius = 0.25f,
        LookAhead = 0.5f;

    /// <summary>How far from a wall the player's way ends, so that the camera's own doesn't begin in it.</summary>
    private const float AtWall = 0.5f;

    private static Physics Physics => World.Current.Physics;

    /// <summary>How close the camera is to the player's head: 0 until it is near, and 1 when it can't come any closer.</summary>
    public static float Closeness(float distance) => Math.Clamp((Near - distance) / (Near - Nearest), 0, 1);

    /// <summary>How long the wanted arm may be.</summary>
    /// <param name="head">The player's head.</param>
    /// <param name="aside">How far beside it the camera's way begins.</param>
    /// <param name="wanted">How the camera would stand in the open.</param>
    /// <param name="velocity">The player's, in metres a second.</param>
    /// <param name="turning">How fast the view turns, in degrees a second.</param>
    /// <param name="halfWidth">Degrees from the middle of the picture to its side.</param>
    public static float Fit(Vector3 head, Vector3 aside, in CameraArm wanted, Vector3 velocity, float turning, float halfWidth)
    {
        const float FarthestTurn = 40;
        var soon = head + FreeStep(head, velocity * LookAhead);
        var turned = wanted with { Heading = wanted.Heading + Math.Clamp(turning * LookAhead, -FarthestTurn, FarthestTurn) };
        var free = MathF.Min(Free(head, aside, wanted), MathF.Min(Free(soon, aside, wanted), Free(soon, aside, turned)));
        return free < FarthestInWall
            ? MathF.Max(free, MathF.Min(InWall(head + aside, wanted, halfWidth), InWall(head + aside, turned, halfWidth)))
            : free;
    }

    /// <summary>How far to the right of the player the camera's way begins, so that no wall or side of a doorway covers the fight.</summary>
    /// <param name="head">The player's head.</param>
    /// <param name="arm">How the camera stands to him.</param>
    /// <param name="wanted">How far it would be in the open.</param>
    public static float Aside(Vector3 head, in CameraArm arm, float wanted)
    {
        const float Step = 1.2f,
            Wide = 1.6f,
            Narrow = 1.1f;
        var room = float.Lerp(Wide, Narrow, Closeness(arm.Length));
        var (forward, right) = (Angles.Direction(arm.Heading), Angles.Direction(arm.Heading + 90));
        var first = Physics.Cast(head, forward, Step + Radius, Layers.Walls) is { } before ? before.Distance - Radius : Step;
        var last = Physics.Cast(head, -forward, arm.Length, Layers.Walls)?.Distance ?? arm.Length;
        var (least, most, steps) = (float.MinValue, float.MaxValue, (int)MathF.Ceiling((first + last) / Step));
        for (var step = 0; step <= steps; step++)
        {
            var away = float.Lerp(-first, last - Radius, step / (float)steps);
            if (Physics.Cast(head - forward * away, -right, Wide * 2, Layers.Walls) is { } onLeft)
                least = MathF.Max(least, room - onLeft.Distance);
            if (Physics.Cast(head - forward * away, right, Wide * 2, Layers.Walls) is { } onRight)
                most = MathF.Min(most, onRight.Distance - room);
        }
        return least <= most ? Math.Clamp(wanted, least, most) : (least + most) / 2;
    }

    /// <summary>How much of a step is free of walls.</summary>
    public static Vector3 FreeStep(Vector3 from, Vector3 step) =>
        step.Length() is var length && length > 0.05f && Physics.Cast(from, step, length + AtWall, Layers.Walls) is { } hit
            ? step * MathF.Max(0, (hit.Distance - AtWall) / length)
            : step;

    /// <summary>How far the camera may go back without touching a wall or losing sight of the player.</summary>
    private static float Free(Vector3 head, Vector3 aside, in CameraArm arm)
    {
        const int Tries = 4;
        var length = Physics.SphereCast(head + aside, Radius, arm.Direction, arm.Length, Layers.Walls)?.Distance ?? arm.Length;
        for (var i = 0; i < Tries && length > Nearest; i++)
        {
            var way = aside + arm.Direction * length;
            if (Physics.Cast(head, way, way.Length(), Layers.Walls) is not { } hit)
                break;
            length *= hit.Distance / way.Length();
        }
        return length;
    }

    /// <summary>How far from the player it may stand in a wall.</summary>
    private static float InWall(Vector3 path, in CameraArm arm, float halfWidth)
    {
        const float Step = 0.13f;
        var (back, length) = (arm.Direction, MathF.Min(FarthestInWall, arm.Length));
        while (
            length > NearestInCorner
            && !(ShowsRoom(path, back * length, arm.Heading - halfWidth) && ShowsRoom(path, back * length, arm.Heading + halfWidth))
        )
            length -= Step;
        return length;
    }

    /// <summary>Whether a line of sight that begins in a wall soon comes into the player's room.</summary>
    private static bool ShowsRoom(Vector3 path, Vector3 eye, float heading)
    {
        const float Step = 0.5f,
            Farthest = 2;
        eye.Y = 0;
        for (var away = Step; away <= Farthest; away += Step)
            if (eye + Angles.Direction(heading) * away is var way && Physics.Cast(path, way, way.Length(), Layers.Walls) == null)
                return true;
        return false;
    }
}
