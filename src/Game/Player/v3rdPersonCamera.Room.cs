namespace GreyBastion.Game;

/// <summary>The camera's wall collision, shake and push.</summary>
public sealed partial class v3rdPersonCamera
{
    private const float CollisionRadius = 0.22f,
        PushDecay = 0.82f,
        MinShake = 0.15f,
        MaxSideLag = 0.25f,
        CatchUpRate = 0.2f,
        MaxLagFraction = 0.22f;
    private const float OpenSpaceWidth = 4,
        MinFitDistance = 2.2f,
        FitRate = 0.05f,
        MaxFieldOfView = 64,
        WallRise = 0.4f,
        WallMargin = 0.8f;

    private Vector3 pushOffset;
    private float fitDistance = 8,
        wallOffset;

    /// <summary>Shakes the view, with a minimum strength.</summary>
    public void ShakeCamera(float strength) => World.Current.Stage.Shake(MathF.Max(MinShake, strength));

    /// <summary>Pushes the view in the direction of a hit; it returns by itself.</summary>
    public void Push(Vector3 direction, float metres)
    {
        if (direction != Vector3.Zero)
            pushOffset = Vector3.Normalize(direction) * metres;
    }

    /// <summary>Reads the local camera settings.</summary>
    public void ReadSettings()
    {
        var settings = World.Current.Preferences;
        myCameraDistance = settings.GetFloat(nameof(LocalSaveKey.GameSetting_CameraDistance), 8.5f);
        rotateSpeed = settings.GetFloat(nameof(LocalSaveKey.GameSetting_CameraRotationSensitivityValue), 0.5f);
        rotateDirection = settings.GetInt(nameof(LocalSaveKey.GameSetting_CameraRotationOppositeValue)) == 0 ? 1 : -1;
        cameraFocusTargetSpeed = settings.GetFloat(nameof(LocalSaveKey.GameSetting_CameraFocusTagetSpeed), 1);
    }

    /// <summary>
    /// Moves the follow point. It lags behind the player to smooth out steps, only a little sideways, and catches up faster while a corner
    /// hides the player.
    /// </summary>
    private void UpdateFollowPoint(SceneObject followed)
    {
        var lag = (followPoint - followed.Position) * (1 - FollowRate);
        if (lag.Length() > TeleportDistance)
            lag = Vector3.Zero;
        var right = Vector3.Transform(Vector3.UnitX, pivot);
        var aside = Vector3.Dot(lag, right);
        lag -= right * ((aside - Math.Clamp(aside, -MaxSideLag, MaxSideLag)) * CatchUpRate);
        var slack = IsHidden(followed) ? 0 : fitDistance * MaxLagFraction;
        if (lag.Length() is var length && length > slack)
            lag *= 1 - (length - slack) / length * CatchUpRate;
        followPoint = followed.Position + lag;
    }

    private bool IsHidden(SceneObject followed)
    {
        var direction = followed.Position + Vector3.UnitY * Height - Owner.Position;
        return direction.Length() is > 0.1f and var length
            && World.Current.Physics.Cast(Owner.Position, direction, length, Layers.Room) != null;
    }

    /// <summary>Moves closer in narrow places and widens the field of view, so the player stays about the same size.</summary>
    private void FitToRoom(SceneObject followed)
    {
        var right = Vector3.Transform(Vector3.UnitX, pivot);
        var head = followed.Position + Vector3.UnitY * Height;
        var (toRight, toLeft) = (FreeDistance(head, right, OpenSpaceWidth), FreeDistance(head, -right, OpenSpaceWidth));
        // Keeps away from side walls, or each passing pillar would pull the camera in.
        wallOffset += (MathF.Min(toRight, WallMargin) - MathF.Min(toLeft, WallMargin) - wallOffset) * 2 * FitRate;
        var free = MathF.Max(toRight, toLeft);
        fitDistance +=
            ((free >= OpenSpaceWidth ? defaultDistance : MathF.Min(defaultDistance, MinFitDistance + free * 1.6f)) - fitDistance) * FitRate;
        var angle = MathF.Atan(0.364f * MathF.Pow(8.5f / MathF.Max(distance, 1), 0.6f)) * 360 / MathF.PI;
        myCamera.FieldOfView += (MathF.Min(angle, MaxFieldOfView) - myCamera.FieldOfView) * 2 * FitRate;
    }

    /// <summary>
    /// The centre of the orbit. It stays on the player's side of walls when the follow point cuts a corner, and rises when a wall is close
    /// behind.
    /// </summary>
    private Vector3 Centre()
    {
        var head = target!.Position + Vector3.UnitY * (Height + WallRise * Math.Clamp(1 - (distance - 0.5f) / 1.5f, 0, 1));
        var direction = followPoint with { Y = followPoint.Y - target.Position.Y + head.Y } - head;
        return direction.Length() is > 0.01f and var length ? head + direction / length * FreeDistance(head, direction, length) : head;
    }

    /// <summary>How far the camera's sphere can move without a collision. Uses a ray when it starts touching a wall.</summary>
    private static float FreeDistance(Vector3 from, Vector3 direction, float wanted)
    {
        var physics = World.Current.Physics;
        if (physics.SphereCast(from, CollisionRadius, direction, wanted, Layers.Room) is not { } wall)
            return wanted;
        if (wall.Distance > 0.01f)
            return wall.Distance - 0.01f;
        return physics.Cast(from, direction, wanted + CollisionRadius, Layers.Room) is { } ahead
            ? MathF.Max(0, ahead.Distance - CollisionRadius)
            : wanted;
    }

    /// <summary>Fades fighters that are right in front of the camera.</summary>
    private void FadeNearFighters()
    {
        if (Player is { } player && player.Owner == target)
            Fade(player, distance - 0.2f);
        foreach (var enemy in BattleManager.instance?.enemys ?? [])
            if (!enemy.IsDestroyed)
                Fade(
                    enemy,
                    (Owner.Position - enemy.Owner.Position) is var away && away.Y < Height + 1
                        ? new Vector2(away.X, away.Z).Length() - 0.5f
                        : 1
                );
    }

    private static void Fade(DetectorHandler unit, float clearance)
    {
        if (unit.bodyNode is { } body)
            body.skinBody.Opacity = Math.Clamp(clearance / 0.6f, 0.25f, 1);
    }
}
