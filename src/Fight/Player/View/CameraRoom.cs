namespace GreyBastion.Fight;

/// <summary>
/// Finds how much room the camera has. Walls and ceilings keep it inside; pillars, doors and props turn see-through instead, and so do
/// walls where there is too little room behind the player.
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

    /// <summary>Whether it has to look through a wall.</summary>
    public bool LeavesRoom { get; private set; }

    /// <summary>Over which shoulder it looks while he aims: 1 for the right one, -1 for the left one.</summary>
    public int Shoulder { get; private set; } = 1;

    private static Physics Physics => World.Current.Physics;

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

    /// <summary>How long the wanted arm may be.</summary>
    /// <param name="head">The player's head.</param>
    /// <param name="wanted">How the camera would stand in the open.</param>
    /// <param name="velocity">The player's, in metres a second.</param>
    /// <param name="turning">How fast the view turns, in degrees a second.</param>
    /// <param name="isAiming">Whether the player aims along the view.</param>
    public float Fit(Vector3 head, in CameraArm wanted, Vector3 velocity, float turning, bool isAiming)
    {
        var length = Free(head, head + FreeStep(head, velocity * LookAhead), wanted, turning);
        var least = MathF.Min(isAiming ? ShortestAiming : Shortest, wanted.Length);
        LeavesRoom = length < least;
        if (isAiming)
            ChooseShoulder(head, wanted.Heading);
        return MathF.Max(length, least);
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
