namespace GreyBastion.Game;

/// <summary>What walls and blows do to the camera.</summary>
public sealed partial class v3rdPersonCamera
{
    private const float Thickness = 0.22f, Recovering = 0.82f, Weakest = 0.15f, MostAside = 0.25f, CatchingUp = 0.2f, Slack = 0.22f;
    private const float Wide = 4, Closest = 2.2f, Settling = 0.05f, WidestAngle = 64, Rise = 0.4f, Berth = 0.8f;

    private Vector3 pushed;
    private float snug = 8, offWall;

    /// <summary>Shakes the view, at least a little.</summary>
    public void ShakeCamera(float strength) => World.Current.Stage.Shake(MathF.Max(Weakest, strength));

    /// <summary>Pushes the view along with a blow; it comes back by itself.</summary>
    public void Push(Vector3 way, float metres)
    {
        if (way != Vector3.Zero)
            pushed = Vector3.Normalize(way) * metres;
    }

    /// <summary>Takes the settings of this device over.</summary>
    public void ReadSettings()
    {
        var settings = World.Current.Preferences;
        myCameraDistance = settings.GetFloat(nameof(LocalSaveKey.GameSetting_CameraDistance), 8.5f);
        rotateSpeed = settings.GetFloat(nameof(LocalSaveKey.GameSetting_CameraRotationSensitivityValue), 0.5f);
        rotateDirection = settings.GetInt(nameof(LocalSaveKey.GameSetting_CameraRotationOppositeValue)) == 0 ? 1 : -1;
        cameraFocusTargetSpeed = settings.GetFloat(nameof(LocalSaveKey.GameSetting_CameraFocusTagetSpeed), 1);
    }

    /// <summary>
    /// The point behind him that the view turns about. It trails far behind his steps, so that they don't shake the view, but only
    /// a little aside, and comes up faster while a corner hides him.
    /// </summary>
    private void Trail(SceneObject who)
    {
        var lag = (point - who.Position) * (1 - Trailing);
        if (lag.Length() > FarthestTrail)
            lag = Vector3.Zero;
        var right = Vector3.Transform(Vector3.UnitX, pivot);
        var aside = Vector3.Dot(lag, right);
        lag -= right * ((aside - Math.Clamp(aside, -MostAside, MostAside)) * CatchingUp);
        var slack = IsHidden(who) ? 0 : snug * Slack;
        if (lag.Length() is var length && length > slack)
            lag *= 1 - (length - slack) / length * CatchingUp;
        point = who.Position + lag;
    }

    private bool IsHidden(SceneObject who)
    {
        var way = who.Position + Vector3.UnitY * Height - Owner.Position;
        return way.Length() is > 0.1f and var length && World.Current.Physics.Cast(Owner.Position, way, length, Layers.Room) != null;
    }

    /// <summary>In a narrow place it comes closer, and sees wider the closer it is: he stays about as large.</summary>
    private void FitIn(SceneObject who)
    {
        var right = Vector3.Transform(Vector3.UnitX, pivot);
        var head = who.Position + Vector3.UnitY * Height;
        var (toRight, toLeft) = (Room(head, right, Wide), Room(head, -right, Wide));
        // Beside a wall it keeps a little off, or each pillar that he passes would throw it at the back of his head.
        offWall += (MathF.Min(toRight, Berth) - MathF.Min(toLeft, Berth) - offWall) * 2 * Settling;
        var free = MathF.Max(toRight, toLeft);
        snug += ((free >= Wide ? defaultDistance : MathF.Min(defaultDistance, Closest + free * 1.6f)) - snug) * Settling;
        var angle = MathF.Atan(0.364f * MathF.Pow(8.5f / MathF.Max(distance, 1), 0.6f)) * 360 / MathF.PI;
        myCamera.FieldOfView += (MathF.Min(angle, WidestAngle) - myCamera.FieldOfView) * 2 * Settling;
    }

    /// <summary>
    /// The middle of the orbit. The trail may cut a corner that the player went round: it stays on his side of the wall. With a wall
    /// close behind it rises, to look over his head.
    /// </summary>
    private Vector3 Centre()
    {
        var head = target!.Position + Vector3.UnitY * (Height + Rise * Math.Clamp(1 - (distance - 0.5f) / 1.5f, 0, 1));
        var way = point with { Y = point.Y - target.Position.Y + head.Y } - head;
        return way.Length() is > 0.01f and var length ? head + way / length * Room(head, way, length) : head;
    }

    /// <summary>How far a ball as thick as the camera can go without touching anything. Where it touches a wall from the start, a ray tells.</summary>
    private static float Room(Vector3 from, Vector3 way, float wanted)
    {
        var physics = World.Current.Physics;
        if (physics.CastBall(from, Thickness, way, wanted, Layers.Room) is not { } wall)
            return wanted;
        if (wall.Distance > 0.01f)
            return wall.Distance - 0.01f;
        return physics.Cast(from, way, wanted + Thickness, Layers.Room) is { } ahead ? MathF.Max(0, ahead.Distance - Thickness) : wanted;
    }

    /// <summary>Who stands right before the eye lets it through.</summary>
    private void SeeThrough()
    {
        if (Player is { } player && player.Owner == target)
            Fade(player, distance - 0.2f);
        foreach (var enemy in BattleManager.instance?.enemys ?? [])
            if (!enemy.IsDestroyed)
                Fade(enemy, (Owner.Position - enemy.Owner.Position) is var away && away.Y < Height + 1 ? new Vector2(away.X, away.Z).Length() - 0.5f : 1);
    }

    private static void Fade(DetectorHandler unit, float room)
    {
        if (unit.bodyNode is { } body)
            body.skinBody.Opacity = Math.Clamp(room / 0.6f, 0.25f, 1);
    }
}
