using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>
/// How far rolling, leaning or falling takes the player's head away from where he carries it. A camera close behind him goes along, or he
/// would drop out of the picture.
/// </summary>
internal sealed class HeadShift
{
    /// <summary>How high he carries his head at least, while he stands or runs.</summary>
    private const float StandingHeight = 1.4f;

    private const float TrailTime = 0.07f,
        Fastest = 9;

    private Vector3 speed;

    /// <summary>How far the camera goes along.</summary>
    public Vector3 Metres { get; private set; }

    /// <summary>Goes on by a tick.</summary>
    public void Step(SceneObject player, float distance)
    {
        var shift = Vector3.Zero;
        if (
            player.Get<BodyNode>() is { HeadPoint: { } head }
            && player.Get<DetectorHandler>() is { } fighter
            && !fighter.Plays(States.Idle)
        )
            shift = head.Position - player.Position - Vector3.UnitY * StandingHeight;
        shift.Y = MathF.Min(0, shift.Y);
        shift *= MathF.Min(1, 2 * CameraRoom.Closeness(distance));
        Metres += Glide.Step(shift - Metres, ref speed, TrailTime, Fastest);
    }
}
