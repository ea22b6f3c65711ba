namespace GreyBastion.Fight;

/// <content>Where the player appears in the picture, and what is kept out of the way.</content>
public sealed partial class v3rdPersonCamera
{
    private const float ChestHeight = 1.25f,
        HeadRoom = 0.5f;
    private const float FollowRate = 0.05f,
        TeleportDistance = 50,
        MaxLag = 1.1f,
        MaxSideLag = 0.35f,
        CatchUpRate = 0.2f;
    private const float FitRate = 0.08f,
        LowestEye = 0.5f,
        MaxFieldOfView = 60;

    /// <summary>Below the first length the view begins to move up the picture, at the second the player's feet stand at its lower edge.</summary>
    private const float FarEnough = 4.8f,
        FeetAtEdge = 3.4f,
        BelowFeet = 2.5f;

    /// <summary>How much of the way round the player the view turns with the camera, so that he stays in the picture.</summary>
    private const float TurnsWith = 2 / 3f;

    /// <summary>How far from the middle of the picture he may be, as a part of the way to its side.</summary>
    private const float FarthestAside = 0.55f;

    /// <summary>The distance at which offsets from the line behind the player are given.</summary>
    private const float UsualDistance = 8;

    /// <summary>Nearer than this, an aiming player stands farther aside, or he would cover what he aims at.</summary>
    private const float ShoulderLength = 3;

    private const float PushDecay = 0.82f,
        MinShake = 0.15f;

    private readonly CameraRoom room = new();
    private readonly CameraMove move = new();
    private Vector3 followPoint,
        offWalls,
        pushOffset;
    private float lastYaw;

    /// <summary>The living enemy that it keeps in view; null for none.</summary>
    internal DetectorHandler? Locked => lockCamera ? Target : null;

    /// <summary>Whether it goes through a wall because there is too little room behind the player.</summary>
    internal bool LeavesRoom => room.LeavesRoom;

    /// <summary>Shakes the view, with a minimum strength.</summary>
    public void ShakeCamera(float strength) => World.Current.Stage.Shake(MathF.Max(MinShake, strength));

    /// <summary>Pushes the view in the direction of a hit; it returns by itself.</summary>
    public void Push(Vector3 direction, float metres)
    {
        if (direction != Vector3.Zero)
            pushOffset = Vector3.Normalize(direction) * metres;
    }

    /// <summary>Whether a doorway lies between it and the player, or right before it.</summary>
    internal bool LooksThrough(SceneObject doorway)
    {
        const float Past = 0.5f,
            HalfWidth = 2.5f;
        if (!IsActiveCamera || target is not { } player)
            return false;
        var (eye, at) = (doorway.ToLocal(Owner.Position), doorway.ToLocal(player.Position));
        return eye.Z * MathF.Sign(at.Z) < Past && MathF.Abs(float.Lerp(eye.X, at.X, Math.Clamp(eye.Z / (eye.Z - at.Z), 0, 1))) < HalfWidth;
    }

    /// <summary>Moves the follow point, which lags behind the player to smooth out steps.</summary>
    private void UpdateFollowPoint(SceneObject followed)
    {
        var lag = (followPoint - followed.Position) * (1 - FollowRate);
        if (lag.Length() > TeleportDistance)
            lag = Vector3.Zero;
        var right = Angles.Direction(yaw + 90);
        var aside = Vector3.Dot(lag, right);
        lag -= right * ((aside - Math.Clamp(aside, -MaxSideLag, MaxSideLag)) * CatchUpRate);
        if (lag.Length() is > MaxLag and var length)
            lag *= MaxLag / length;
        followPoint = followed.Position + lag;
    }

    /// <summary>Places the camera behind the player, as far as the room allows.</summary>
    private void Place(SceneObject followed, bool isAtOnce = false)
    {
        var chest = followed.Position + Vector3.UnitY * ChestHeight;
        var wanted = new CameraArm(yaw, pitch, myCameraDistance);
        var turning = Angles.Between(lastYaw, yaw) / Clock.Delta;
        lastYaw = yaw;
        var isAiming = cameraMode == CameraMode.Shooting;
        var off = CameraRoom.OffWalls(chest, yaw, isAiming ? 0 : MathF.Min(move.Length, myCameraDistance));
        offWalls += (off - offWalls) * (isAtOnce ? 1 : FitRate);
        var allowed = room.Fit(chest + off, wanted, isAtOnce ? default : followed.Get<Body>()?.Velocity ?? default, turning, isAiming);
        if (isAtOnce)
            move.Jump(wanted, allowed);
        else
            move.Step(wanted, allowed);
        distance += (defaultDistance - distance) * FitRate;
        var arm = new CameraArm(yaw + move.Aside, pitch + move.Steeper, MathF.Min(distance, move.Length));

        var back = arm.Direction;
        var shift =
            (followPoint - followed.Position + Vector3.UnitY * HeadRoom) / UsualDistance
            + Angles.Direction(yaw + 90) * (rightOffset * MathF.Max(1, ShoulderLength / arm.Length) / arm.Length);
        // The shift fades as the view gets steeper, or the player would slide out of the picture.
        var eye = chest + offWalls + Vector3.Normalize(back + shift * (1 - back.Y * back.Y)) * arm.Length;
        eye.Y = MathF.Max(eye.Y, LowestEye);
        pushOffset *= PushDecay;

        // The nearer the camera is, the wider it sees, so that the player's size changes less.
        var angle = MathF.Atan(0.364f * MathF.Pow(8.5f / MathF.Max(arm.Length, 1), 0.6f)) * 360 / MathF.PI;
        var goal = MathF.Min(angle, MaxFieldOfView);
        myCamera.FieldOfView += (goal - myCamera.FieldOfView) * (isAtOnce ? 1 : 0.1f);

        var (heading, lookDown) = (yaw + move.Aside * TurnsWith, arm.Pitch);
        if (!isAiming)
        {
            var toFeet = eye - followed.Position;
            var atEdge = MathF.Atan2(toFeet.Y, (toFeet with { Y = 0 }).Length()) * 180 / MathF.PI + BelowFeet - myCamera.FieldOfView / 2;
            var toSide = MathF.Atan(MathF.Tan(myCamera.FieldOfView * MathF.PI / 360) * myCamera.Aspect) * 180 / MathF.PI * FarthestAside;
            var aside = Angles.Between(heading, Angles.Of(followed.Position - eye));
            heading += aside - Math.Clamp(aside, -toSide, toSide);
            lookDown = float.Lerp(arm.Pitch, atEdge, Ease.InOutQuad(Math.Clamp((FarEnough - arm.Length) / (FarEnough - FeetAtEdge), 0, 1)));
        }
        (Owner.Position, Owner.Rotation) = (eye + pushOffset, Angles.Rotation(lookDown, heading, 0));
        FadeCoveringEnemies();
    }

    /// <summary>Whether a character stands between the camera and the player, nearer to the camera.</summary>
    internal bool IsCoveredBy(BodyNode body)
    {
        if (!IsActiveCamera || target is not { } player)
            return false;
        var sight = player.Position + Vector3.UnitY * ChestHeight - Owner.Position;
        var (height, width) = (body.Figure.Height, body.skinBody.Bounds is var (low, high) ? high.X - low.X : 0);
        // Broad ones near the camera hide him with their lower parts, too, and with what they carry even when they stand beside him.
        var nearer = Math.Clamp(2.4f - width, 0.1f, 0.6f);
        for (var part = 0.35f; part < 1; part += 0.3f)
        {
            var centre = body.Owner.Position + Vector3.UnitY * (height * part);
            var along = Math.Clamp(Vector3.Dot(centre - Owner.Position, sight) / sight.LengthSquared(), 0, 1);
            if (
                (1 - along) * sight.Length() > nearer
                && Vector3.Distance(centre, Owner.Position + sight * along) < MathF.Max(height * 0.4f, width * 0.35f)
            )
                return true;
        }
        return false;
    }

    /// <summary>Fades enemies that cover the player.</summary>
    private void FadeCoveringEnemies()
    {
        foreach (var enemy in BattleManager.instance?.enemys ?? [])
            if (enemy is { IsDestroyed: false, bodyNode: { } body })
                body.skinBody.Opacity += ((!enemy.IsDead() && IsCoveredBy(body) ? 0.4f : 1) - body.skinBody.Opacity) * 0.2f;
    }
}
