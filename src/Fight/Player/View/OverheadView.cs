namespace GreyBastion.Fight;

/// <summary>
/// Raises the camera where there is no room behind a player who fights, so that it looks down over his head and he doesn't cover his enemies.
/// </summary>
internal sealed class OverheadView
{
    /// <summary>How near the camera comes at least; from up there it sees enough of the fight.</summary>
    public const float Nearest = 1.4f;

    /// <summary>How far from the player's head it is at least, if the ceiling allows it.</summary>
    private const float Away = 3;

    private const float Highest = 2,
        BelowCeiling = 0.5f,
        MostWider = 8,
        RiseTime = 0.3f,
        Fastest = 6;

    private float speed;

    /// <summary>How much higher the camera is than in the open.</summary>
    public float Metres { get; private set; }

    /// <summary>How far it has risen: 0 for not at all, 1 for as high as it ever does.</summary>
    public float Share => Metres / Highest;

    /// <summary>How many degrees more it sees.</summary>
    public float Wider => MostWider * Share;

    /// <summary>Goes on by a tick.</summary>
    /// <param name="path">Where the camera's way from the player begins.</param>
    /// <param name="arm">How it stands to him; null unless he fights.</param>
    /// <param name="isAtOnce">Whether the view has jumped.</param>
    public void Step(Vector3 path, CameraArm? arm, bool isAtOnce)
    {
        var goal = arm is { } fighting ? Room(path, fighting) : 0;
        if (isAtOnce)
            (Metres, speed) = (goal, 0);
        else
            Metres += Glide.Step(goal - Metres, ref speed, RiseTime, Fastest);
    }

    private static float Room(Vector3 path, in CameraArm arm)
    {
        var (behind, above) = ((arm.Direction with { Y = 0 }).Length() * arm.Length, arm.Direction.Y * arm.Length);
        var wanted = Math.Clamp(MathF.Sqrt(MathF.Max(0, Away * Away - behind * behind)) - above, 0, Highest);
        var taken = above + BelowCeiling;
        return wanted > 0 && World.Current.Physics.Cast(path, Vector3.UnitY, wanted + taken, Layers.Walls) is { } ceiling
            ? MathF.Max(0, ceiling.Distance - taken)
            : wanted;
    }
}
