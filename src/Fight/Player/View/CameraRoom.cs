namespace GreyBastion.Fight;

/// <summary>
/// Finds how much room the camera has. Walls and ceilings keep it inside; pillars, doors and props turn see-through instead. With the player's
/// back to a wall it stands in that wall, whose back isn't drawn, as long as both sides of the picture show his room.
/// </summary>
internal static class CameraRoom
{
    /// <summary>From here on, the camera looks over the player's shoulder the more, the nearer it comes.</summary>
    public const float Near = 3;

    /// <summary>How near it comes to him at a wall, and where there is no room at all: nearer, it would only see his hair.</summary>
    public const float Nearest = 1.6f,
        NearestInCorner = 1;

    /// <summary>How far from him it may stand in a wall, so that he is seen down to his knees.</summary>
    private const float FarthestInWall = 2.8f;

    /// <summary>How far it keeps from a wall in any case, and how far it steps aside to see past one.</summary>
    private const float Margin = 0.12f,
        FarthestAside = 1.4f;

    private const float Radius = 0.25f;

    /// <summary>How far from a wall the player's way ends, so that the camera's own doesn't begin in it, and his way back.</summary>
    private const float AtWall = 0.5f,
        AtBack = 0.8f;

    private static Physics Physics => World.Current.Physics;

    /// <summary>How close the camera is to the player's head: 0 until it is near, and 1 when it can't come any closer.</summary>
    public static float Closeness(float distance) => Math.Clamp((Near - distance) / (Near - Nearest), 0, 1);

    /// <summary>How long the wanted arm may be, in so many seconds.</summary>
    /// <param name="head">The player's head.</param>
    /// <param name="path">Where the camera's way begins, seen from there.</param>
    /// <param name="wanted">How the camera would stand in the open.</param>
    /// <param name="velocity">The player's, in metres a second.</param>
    /// <param name="turning">How fast the view turns, in degrees a second.</param>
    /// <param name="lens">The camera's.</param>
    /// <param name="seconds">How far it looks ahead.</param>
    public static float Fit(
        Vector3 head,
        Vector3 path,
        in CameraArm wanted,
        Vector3 velocity,
        float turning,
        CameraLens lens,
        float seconds
    )
    {
        const float FarthestTurn = 40;
        return Reach(
            head + FreeStep(head, velocity * seconds, AtBack),
            path,
            wanted with
            {
                Heading = wanted.Heading + Math.Clamp(turning * seconds, -FarthestTurn, FarthestTurn),
            },
            lens
        );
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
        var first = Physics.Cast(head, forward, Step + Radius, Layers.View) is { } before ? before.Distance - Radius : Step;
        var last = Physics.Cast(head, -forward, arm.Length, Layers.View)?.Distance ?? arm.Length;
        var (least, most, steps) = (float.MinValue, float.MaxValue, (int)MathF.Ceiling((first + last) / Step));
        for (var step = 0; step <= steps; step++)
        {
            var away = float.Lerp(-first, last - Radius, step / (float)steps);
            if (Physics.Cast(head - forward * away, -right, Wide * 2, Layers.View) is { } onLeft)
                least = MathF.Max(least, room - onLeft.Distance);
            if (Physics.Cast(head - forward * away, right, Wide * 2, Layers.View) is { } onRight)
                most = MathF.Min(most, onRight.Distance - room);
        }
        return least <= most ? Math.Clamp(wanted, least, most) : (least + most) / 2;
    }

    /// <summary>Pulls the camera in to where it shows nothing but the player's room, whatever came between.</summary>
    /// <param name="path">A point over the player.</param>
    /// <param name="eye">Where the camera would be.</param>
    /// <param name="heading">Where it looks from a place.</param>
    /// <param name="lens">The camera's.</param>
    /// <param name="maySlide">Whether it may step aside instead, which is slower. The player's hand needn't wait for that.</param>
    public static Vector3 KeepInside(Vector3 path, Vector3 eye, Func<Vector3, float> heading, CameraLens lens, bool maySlide)
    {
        const float Step = 0.08f,
            WallDepth = 1,
            Grazes = 0.5f;
        var way = eye - path;
        var length = way.Length();
        way /= length;
        if (Physics.Cast(path, way, length + Margin, Layers.View) is not { } hit)
            return maySlide && !SeesBothSides(path, eye) && PastEdge(path, eye, heading) is { } whole ? whole : eye;
        // Along a wall or ceiling the camera slides, and it steps past the edge of a wall before it. A wall behind him brings it nearer.
        var isGrazed = maySlide && (hit.Distance > FarthestInWall || MathF.Abs(Vector3.Dot(way, hit.Normal)) < Grazes);
        if (isGrazed && AwayFrom(path, eye, hit, heading) is { } along)
            return along;
        if (maySlide && hit.Distance < length - WallDepth && PastEdge(path, eye, heading) is { } beside)
            return beside;
        var nearest = MathF.Max(hit.Distance - Margin, MathF.Min(length, NearestInCorner));
        for (var inWall = MathF.Min(length, FarthestInWall); inWall > nearest; inWall -= Step)
            if (ShowsRoom(path, way * inWall, heading(path + way * inWall), lens))
                return path + way * inWall;
        return path + way * nearest;
    }

    /// <summary>The nearest place before the surface that the camera has gone through.</summary>
    private static Vector3? AwayFrom(Vector3 path, Vector3 eye, in Engine.Hit surface, Func<Vector3, float> heading)
    {
        var depth = Vector3.Dot(surface.Point - eye, surface.Normal) + Margin;
        return depth < FarthestAside && Sees(path, eye, surface.Normal * depth, heading) ? eye + surface.Normal * depth : null;
    }

    /// <summary>The nearest place beside the camera from where the player is seen past the edge of a wall.</summary>
    private static Vector3? PastEdge(Vector3 path, Vector3 eye, Func<Vector3, float> heading)
    {
        const float Step = 0.2f;
        const int Halvings = 4;
        var side = Vector3.Normalize(new(eye.Z - path.Z, 0, path.X - eye.X));
        for (var away = Step; away <= FarthestAside; away += Step)
        for (var sign = -1; sign <= 1; sign += 2)
            if (Sees(path, eye, side * (away * sign), heading))
            {
                var (hidden, seen) = (away - Step, away);
                for (var i = 0; i < Halvings; i++)
                    if ((hidden + seen) / 2 is var middle && Sees(path, eye, side * (middle * sign), heading))
                        seen = middle;
                    else
                        hidden = middle;
                return eye + side * (seen * sign);
            }
        return null;
    }

    /// <summary>Whether nothing is in the way after a step of the camera, for which the view hardly has to turn.</summary>
    private static bool Sees(Vector3 path, Vector3 eye, Vector3 step, Func<Vector3, float> heading)
    {
        const float MostTurned = 20;
        var way = eye + step - path;
        return Physics.Cast(path, way, way.Length() + Margin / 2, Layers.View) == null
            && SeesBothSides(path, eye + step)
            && MathF.Abs(Angles.Between(heading(eye), heading(eye + step))) < MostTurned;
    }

    /// <summary>Whether no edge of a wall covers half of the player.</summary>
    private static bool SeesBothSides(Vector3 path, Vector3 eye)
    {
        const float HalfBody = 0.3f;
        var side = Vector3.Normalize(new(eye.Z - path.Z, 0, path.X - eye.X)) * HalfBody;
        return Sees(side) && Sees(-side);

        // A wall beside him can't cover him.
        bool Sees(Vector3 side) =>
            Physics.Cast(path, side, HalfBody, Layers.View) != null
            || Physics.Cast(path + side, eye - path - side, Vector3.Distance(eye, path + side), Layers.View) == null;
    }

    /// <summary>How much of a step is free of walls.</summary>
    public static Vector3 FreeStep(Vector3 from, Vector3 step, float atWall = AtWall) =>
        step.Length() is var length && length > 0.05f && Physics.Cast(from, step, length + atWall, Layers.View) is { } hit
            ? step * MathF.Max(0, (hit.Distance - atWall) / length)
            : step;

    /// <summary>How far the camera may go back without touching a wall or losing sight of the player.</summary>
    private static float Free(Vector3 head, Vector3 path, in CameraArm arm)
    {
        const int Tries = 4;
        var length = arm.Length;
        for (var i = 0; i < Tries && length > Nearest; i++)
        {
            var way = path + arm.Direction * length;
            if (Physics.SphereCast(head, Radius, way, way.Length(), Layers.View) is not { } hit)
                break;
            length *= hit.Distance / way.Length();
        }
        return length;
    }

    /// <summary>How far the camera may go back, and on into a wall as long as it shows only the player's room.</summary>
    private static float Reach(Vector3 head, Vector3 aside, in CameraArm arm, CameraLens lens)
    {
        const float Step = 0.1f;
        var (free, back, path) = (MathF.Max(Free(head, aside, arm), NearestInCorner), arm.Direction, head + aside);
        for (var inWall = MathF.Min(FarthestInWall, arm.Length); inWall > free; inWall -= Step)
            if (ShowsRoom(path, back * inWall, arm.Heading, lens))
                return inWall;
        return free;
    }

    /// <summary>
    /// Whether both sides of the picture show the player's room from a place in a wall, and no other wall covers him. Behind a shut door is
    /// another room.
    /// </summary>
    private static bool ShowsRoom(Vector3 path, Vector3 eye, float heading, CameraLens lens) =>
        Physics.Cast(path, eye, eye.Length(), 1u << Layers.ShutDoor) == null
        && MissionRoom.instance?.HasWallBetween(path + eye, path) != true
        && lens.HalfWidthAt(eye.Length()) is var side
        && ShowsRoom(path, eye, heading - side)
        && ShowsRoom(path, eye, heading + side);

    /// <summary>Whether a line of sight that begins in a wall soon comes into the player's room.</summary>
    private static bool ShowsRoom(Vector3 path, Vector3 eye, float heading)
    {
        const float Step = 0.5f,
            Farthest = 2;
        eye.Y = 0;
        for (var away = Step; away <= Farthest; away += Step)
            if (eye + Angles.Direction(heading) * away is var way && Physics.Cast(path, way, way.Length(), Layers.View) == null)
                return true;
        return false;
    }
}
