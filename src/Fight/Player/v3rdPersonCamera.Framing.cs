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
    private const float WallMargin = 0.8f,
        LowestEye = 0.5f,
        FitRate = 0.08f,
        MaxFieldOfView = 64;
    private const float PushDecay = 0.82f,
        MinShake = 0.15f;

    private Vector3 followPoint,
        pushOffset;
    private float wallOffset;

    /// <summary>The living enemy that it keeps in view; null for none.</summary>
    internal DetectorHandler? Locked => lockCamera ? Target : null;

    /// <summary>Shakes the view, with a minimum strength.</summary>
    public void ShakeCamera(float strength) => World.Current.Stage.Shake(MathF.Max(MinShake, strength));

    /// <summary>Pushes the view in the direction of a hit; it returns by itself.</summary>
    public void Push(Vector3 direction, float metres)
    {
        if (direction != Vector3.Zero)
            pushOffset = Vector3.Normalize(direction) * metres;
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

    private void Place(SceneObject followed)
    {
        var (chest, right) = (followed.Position + Vector3.UnitY * ChestHeight, Angles.Direction(yaw + 90));
        wallOffset += (RoomBeside(chest, right) - RoomBeside(chest, -right) - wallOffset) * FitRate;
        distance += (defaultDistance - distance) * FitRate;
        var back = -Vector3.Transform(Vector3.UnitZ, Angles.Rotation(pitch, yaw, 0));
        var shift =
            (followPoint - followed.Position + right * wallOffset) * MathF.Min(1, distance / 8)
            + right * rightOffset
            + Vector3.UnitY * HeadRoom;
        // The shift fades as the view gets steeper, or the player would slide out of the picture.
        var eye = chest + Vector3.Normalize(shift * (1 - back.Y * back.Y) + back * distance) * distance;
        eye.Y = MathF.Max(eye.Y, LowestEye);
        pushOffset *= PushDecay;
        (Owner.Position, Owner.Rotation) = (eye + pushOffset, Angles.Rotation(pitch, yaw, 0));

        // The nearer the camera is, the wider it sees, so that the player's size changes less.
        var angle = MathF.Atan(0.364f * MathF.Pow(8.5f / MathF.Max(distance, 1), 0.6f)) * 360 / MathF.PI;
        var goal = MathF.Min(angle, MaxFieldOfView);
        myCamera.FieldOfView += (goal - myCamera.FieldOfView) * (goal > myCamera.FieldOfView + 8 ? 0.5f : 0.1f);
        FadeCoveringEnemies();
    }

    /// <summary>How much room there is on one side of the player, up to what the camera needs.</summary>
    private static float RoomBeside(Vector3 chest, Vector3 side) =>
        World.Current.Physics.Cast(chest, side, WallMargin, Layers.Walls)?.Distance ?? WallMargin;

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
