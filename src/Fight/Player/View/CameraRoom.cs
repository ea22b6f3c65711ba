namespace GreyBastion.Fight;

/// <summary>
/// Finds where the camera has room. Walls and ceilings keep it inside; pillars, doors and props turn see-through instead. Where there is
/// too little room behind the player, it looks through one wall, never through two.
/// </summary>
internal sealed class CameraRoom
{
    /// <summary>The camera never comes closer, or the player would hide the fight.</summary>
    public const float Shortest = 3;

    /// <summary>The same while he aims and stands beside the middle of the picture.</summary>
    private const float ShortestAiming = 1.9f;

    private const float Radius = 0.4f,
        Margin = 0.8f,
        LookAhead = 0.35f;

    /// <summary>Below this length it looks down more steeply, up to the steepest pitch.</summary>
    private const float Short = 4.5f,
        Steepest = 42;

    /// <summary>How much flatter it looks below a lintel or a low ceiling, in degrees.</summary>
    private const float Flatter = 12;

    /// <summary>How far round the player it goes to stay inside, in degrees; a little farther once it has begun to.</summary>
    private const float SlidesBy = 30,
        KeepsSlidingBy = 45;

    /// <summary>Which part stays of the angle at which it looks through a wall. Looked through straight, a wall shows nothing behind it.</summary>
    private const float Straighter = 0.25f;

    /// <summary>How far from the next wall it looks through one, so as not to see past the corner.</summary>
    private const float OffCorner = 1.5f;

    /// <summary>How far past the middle of a corner it keeps looking through the same wall.</summary>
    private const float KeepsWallFor = 15;

    private bool isSliding;

    private Vector3 wallBehind;

    /// <summary>Whether it has to look through a wall.</summary>
    public bool LeavesRoom { get; private set; }

    /// <summary>Over which shoulder it looks while he aims: 1 for the right one, -1 for the left one.</summary>
    public int Shoulder { get; private set; } = 1;

    private static Physics Physics => World.Current.Physics;

    /// <summary>How far the camera's path begins beside the player, so that he may hug a wall and the camera doesn't.</summary>
    /// <param name="chest">The player's chest.</param>
    /// <param name="heading">Where the camera looks.</param>
    /// <param name="length">How far behind him it is; 0 where he must stay in the middle of the picture.</param>
    public static Vector3 OffWalls(Vector3 chest, float heading, float length)
    {
        var off = Vector3.Zero;
        for (var side = 0; side < 4; side++)
            if (Physics.Cast(chest, Angles.Direction(heading + side * 90), Margin * 1.4f, Layers.Walls) is { } hit)
            {
                var normal = hit.Normal with { Y = 0 };
                var gap = hit.Distance * -Vector3.Dot(Angles.Direction(heading + side * 90), normal);
                // Two sides may find the same wall.
                off += normal * MathF.Max(0, Margin - gap - Vector3.Dot(off, normal));
            }
        off = FreeStep(chest, off);
        return length > 0 ? off + FreeStep(chest + off, Angles.Direction(heading + 90) * PastSides(chest + off, heading, length)) : off;
    }

    /// <summary>The nearest arm to the wanted one for which there is room.</summary>
    /// <param name="chest">The player's chest.</param>
    /// <param name="wanted">How the camera would stand in the open.</param>
    /// <param name="velocity">The player's, in metres a second.</param>
    /// <param name="turning">How fast the view turns, in degrees a second.</param>
    /// <param name="isAiming">Whether the player aims along the view, which then only changes its distance.</param>
    /// <param name="lowered">How many degrees less it may look down, to show a tall enemy.</param>
    public CameraArm Fit(Vector3 chest, in CameraArm wanted, Vector3 velocity, float turning, bool isAiming, float lowered)
    {
        var steepest = Steepest - lowered;
        var soon = chest + FreeStep(chest, velocity * LookAhead);
        var arm = wanted;
        var (length, isLow) = Free(chest, soon, arm, turning);
        if (isLow && !isAiming)
        {
            var flat = arm with { Pitch = MathF.Max(MathF.Min(wanted.Pitch, 2), wanted.Pitch - Flatter) };
            if (Free(chest, soon, flat, turning) is var (more, _) && more > length)
                (arm, length) = (flat, more);
        }
        else if (!isAiming && length < Short && wanted.Pitch < steepest)
        {
            arm = arm with { Pitch = float.Lerp(wanted.Pitch, steepest, Math.Clamp((Short - length) / (Short - Shortest), 0, 1)) };
            length = Free(chest, soon, arm, turning).Length;
        }
        var least = MathF.Min(isAiming ? ShortestAiming : Shortest, wanted.Length);
        var heading = length < Shortest && !isAiming ? AlongWall(chest, arm with { Length = Shortest }) : arm.Heading;
        LeavesRoom = length < least && !(isSliding && !isAiming);
        if (isAiming)
            ChooseShoulder(chest, arm.Heading);
        return arm with { Heading = heading, Length = MathF.Max(length, least) };
    }

    /// <summary>The shortest way of three: from the player, from where he will be, and from there with the view turned on.</summary>
    /// <returns>Its length, and whether a ceiling or lintel ends it.</returns>
    private static (float Length, bool IsLow) Free(Vector3 chest, Vector3 soon, in CameraArm arm, float turning)
    {
        var now = Free(chest, arm);
        var next = Free(soon, arm);
        var turned = MathF.Abs(turning) < 5 ? next : Free(soon, arm with { Heading = arm.Heading + turning * LookAhead });
        var shortest = next.Length < now.Length ? next : now;
        return turned.Length < shortest.Length ? turned : shortest;
    }

    private static (float Length, bool IsLow) Free(Vector3 from, in CameraArm arm) =>
        Physics.SphereCast(from, Radius, arm.Direction, arm.Length, Layers.Walls) is { } hit
            ? (hit.Distance, hit.Point.Y > from.Y && MathF.Abs(hit.Normal.Y) > 0.7f)
            : (arm.Length, false);

    /// <summary>Looks over the left shoulder along a wall on the right, and keeps doing so until the wall is well away.</summary>
    private void ChooseShoulder(Vector3 chest, float heading)
    {
        const float Close = 1.5f,
            Away = 2;
        if (Shoulder > 0 ? HasWall(1, Close) && !HasWall(-1, Away) : !HasWall(1, Away))
            Shoulder = -Shoulder;

        bool HasWall(int side, float reach) => Physics.Cast(chest, Angles.Direction(heading + side * 90), reach, Layers.Walls) != null;
    }

    /// <summary>
    /// How far to the right the camera has to be so that no wall or side of a doorway covers the middle of the picture. Where it's narrow,
    /// it takes the middle.
    /// </summary>
    private static float PastSides(Vector3 chest, float heading, float length)
    {
        const float Step = 1.2f,
            Room = 1.6f;
        var (forward, right) = (Angles.Direction(heading), Angles.Direction(heading + 90));
        var first = Physics.Cast(chest, forward, Step + Radius, Layers.Walls) is { } before ? before.Distance - Radius : Step;
        var last = Physics.Cast(chest, -forward, length, Layers.Walls)?.Distance ?? length;
        var (least, most) = (float.MinValue, float.MaxValue);
        for (var away = -first; away < last; away += Step)
        {
            if (Physics.Cast(chest - forward * away, -right, Room * 2, Layers.Walls) is { } onLeft)
                least = MathF.Max(least, Room - onLeft.Distance);
            if (Physics.Cast(chest - forward * away, right, Room * 2, Layers.Walls) is { } onRight)
                most = MathF.Min(most, onRight.Distance - Room);
        }
        // Close behind him it stays there, or he would leave the picture.
        var share = Math.Clamp((length - Shortest) / (Short - Shortest), 0.6f, 1);
        return share * (least <= most ? Math.Clamp(0, least, most) : (least + most) / 2);
    }

    /// <summary>How much of a step is free of walls.</summary>
    private static Vector3 FreeStep(Vector3 from, Vector3 step) =>
        step.Length() is var length && length > 0.05f && Physics.Cast(from, step, length + Radius, Layers.Walls) is { } hit
            ? step * MathF.Max(0, (hit.Distance - Radius) / length)
            : step;

    /// <summary>
    /// The heading with which the camera leaves the room through one wall only: it slides along a wall that it meets at a flat angle, and
    /// out of a corner.
    /// </summary>
    private float AlongWall(Vector3 chest, in CameraArm arm)
    {
        var back = Vector3.Normalize(arm.Direction with { Y = 0 });
        var reach = arm.Length * MathF.Cos(arm.Pitch * MathF.PI / 180);
        if (FindWall(chest, back, reach + Radius) is not { } wall)
            return arm.Heading;
        var angle = Angles.Between(Angles.Of(-wall.Normal), Angles.Of(back));
        var (side, away) = (MathF.Sign(angle), MathF.Abs(angle));
        // Where it would just stay inside, unless the next wall is in the way.
        var inside = MathF.Acos(Math.Clamp((wall.Gap - Radius) / reach, 0, 1)) * 180 / MathF.PI;
        isSliding =
            inside - away < (isSliding ? KeepsSlidingBy : SlidesBy)
            && Physics.Cast(chest, Angles.Direction(Angles.Of(-wall.Normal) + side * inside), reach + Radius, Layers.Walls) == null;
        if (isSliding)
            return arm.Heading + side * MathF.Max(inside - away, 0);
        var beside = Physics.Cast(chest, Angles.Direction(Angles.Of(-wall.Normal) + side * 90), reach + OffCorner, Layers.Walls)?.Distance;
        var free = beside is { } gap ? MathF.Asin(Math.Clamp((gap - OffCorner) / reach, -1, 1)) * 180 / MathF.PI : 90;
        return arm.Heading + side * (MathF.Min(away * Straighter, free) - away);
    }

    /// <summary>The wall behind the player. In a corner it stays the same one until the camera has turned well past the middle.</summary>
    private (Vector3 Normal, float Gap)? FindWall(Vector3 chest, Vector3 back, float reach)
    {
        if (
            wallBehind != default
            && Angles.Between(-wallBehind, back) < 45 + KeepsWallFor
            && Physics.Cast(chest, -wallBehind, reach, Layers.Walls) is { } kept
            && Vector3.Dot(kept.Normal, wallBehind) > 0.95f
        )
            return (wallBehind, kept.Distance);
        if (Physics.Cast(chest, back, reach, Layers.Walls) is not { } hit || (hit.Normal with { Y = 0 }).Length() < 0.5f)
            return null;
        wallBehind = Vector3.Normalize(hit.Normal with { Y = 0 });
        return (wallBehind, hit.Distance * -Vector3.Dot(back, wallBehind));
    }
}
