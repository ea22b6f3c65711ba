namespace GreyBastion.Fight;

/// <content>Where the player appears in the picture, and what is kept out of the way.</content>
public sealed partial class v3rdPersonCamera
{
    private const float ChestHeight = 1.25f,
        HeadRoom = 0.5f;

    /// <summary>How far the view trails behind the player, in seconds, and what counts as a jump to another place, in metres a tick.</summary>
    private const float TrailTime = 0.16f,
        AimTrailTime = 0.06f,
        TeleportDistance = 1.5f;

    /// <summary>The most metres that the camera moves by itself in a tick, and that it comes nearer to the player or falls back.</summary>
    private const float LongestStep = 0.23f,
        FastestZoom = 0.19f;

    /// <summary>After so many seconds it shows enemies again from which the player has turned it.</summary>
    private const float Rest = 0.6f;

    private const float FitRate = 0.08f,
        LowestEye = 0.5f,
        MaxFieldOfView = 60;

    /// <summary>Below the first length the view begins to move up the picture, at the second the player stands as low as he may.</summary>
    private const float FarEnough = 4.8f,
        KneesAtEdge = 3.4f;

    /// <summary>How flat the camera may be behind the player so that a tall enemy fits into the picture.</summary>
    private const float FlattestArm = 8;

    /// <summary>How much of the way round the player the view turns with the camera, so that he stays in the picture.</summary>
    private const float TurnsWith = 2 / 3f;

    /// <summary>How fast it looks aside for a locked enemy, in parts and in degrees a tick.</summary>
    private const float LookRate = 0.12f,
        FastestLook = 2;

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
    private readonly ViewTilt tiltToEnemies = new();
    private Vector3 followPoint,
        followSpeed,
        lastPlace,
        lastEye,
        offWalls,
        pushOffset;
    private float lookAside,
        lastYaw,
        lastReach;

    /// <summary>The living enemy that it keeps in view; null for none.</summary>
    internal DetectorHandler? Locked => lockCamera ? Target : null;

    /// <summary>Whether it goes through a wall because there is too little room behind the player.</summary>
    internal bool LeavesRoom => room.LeavesRoom;

    /// <summary>Degrees from the middle of the picture to its side.</summary>
    private float HalfWidth => MathF.Atan(MathF.Tan(myCamera.FieldOfView * MathF.PI / 360) * myCamera.Aspect) * 180 / MathF.PI;

    /// <summary>How many degrees it may turn by itself in a second.</summary>
    private float FastestTurn =>
        (LongestStep / Clock.Delta - followSpeed.Length()) / MathF.Max(CameraRoom.Shortest, move.Length) * 180 / MathF.PI;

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

    /// <summary>Moves the follow point, which trails behind the player, so that steps and lunges don't tug at the view.</summary>
    private void UpdateFollowPoint(SceneObject followed)
    {
        var step = followed.Position - lastPlace;
        lastPlace = followed.Position;
        if (step.Length() > TeleportDistance)
            (followPoint, lastEye) = (followPoint + step, lastEye + step);
        // Close behind him it keeps up better, or he would soon fill the picture or leave it.
        var seconds = cameraMode == CameraMode.Shooting ? AimTrailTime : TrailTime * Math.Clamp(move.Length / UsualDistance, 0.5f, 1);
        followPoint += Glide.Step(followed.Position - followPoint, ref followSpeed, seconds, LongestStep / Clock.Delta);
    }

    /// <summary>Places the camera behind the player, as far as the room allows.</summary>
    private void Place(SceneObject followed, bool isAtOnce = false)
    {
        var chest = followed.Position + Vector3.UnitY * ChestHeight;
        var isAiming = cameraMode == CameraMode.Shooting;
        var lowered = isAiming ? 0 : tiltToEnemies.Lowered;
        var wanted = new CameraArm(mouseX, MathF.Max(MathF.Min(pitch, FlattestArm), pitch - lowered), myCameraDistance);
        var turning = Angles.Between(lastYaw, mouseX) / Clock.Delta;
        lastYaw = mouseX;
        var off = CameraRoom.OffWalls(chest, mouseX, isAiming ? 0 : MathF.Min(move.Length, myCameraDistance));
        offWalls += (off - offWalls) * (isAtOnce ? 1 : FitRate);
        var allowed = room.Fit(
            chest + off,
            wanted,
            isAtOnce ? default : followed.Get<Body>()?.Velocity ?? default,
            turning,
            isAiming,
            lowered
        );
        if (isAtOnce)
            move.Jump(wanted, allowed);
        else
            move.Step(wanted, allowed);
        distance += (defaultDistance - distance) * FitRate;
        var arm = new CameraArm(mouseX + move.Aside, wanted.Pitch + move.Steeper, MathF.Min(distance, move.Length));

        var back = arm.Direction;
        // He may back away faster than the view follows, but never right up to the camera.
        if (!isAiming)
            arm = arm with
            {
                Length = MathF.Max(
                    arm.Length,
                    MathF.Min(arm.Length, CameraRoom.Shortest) + Vector3.Dot(followed.Position - followPoint, back)
                ),
            };
        var shift =
            Vector3.UnitY * (HeadRoom / UsualDistance)
            + Angles.Direction(mouseX + 90) * (rightOffset * MathF.Max(1, ShoulderLength / arm.Length) / arm.Length);
        // The shift fades as the view gets steeper, or the player would slide out of the picture.
        var eye =
            followPoint + Vector3.UnitY * ChestHeight + offWalls + Vector3.Normalize(back + shift * (1 - back.Y * back.Y)) * arm.Length;
        eye.Y = MathF.Max(eye.Y, LowestEye);
        pushOffset *= PushDecay;
        eye += pushOffset;
        var behind = lastEye - followPoint;
        HandStep = Vector3.Transform(behind, Angles.Rotation(turnedAside)) - behind;
        // Several movements may add up, but only the player himself swings it round faster.
        var isResting = Clock.Now > turnedAt + Rest;
        var longest = LongestStep + turnedUp * MathF.PI / 180 * arm.Length;
        var swung = lastEye + HandStep;
        if (!isAtOnce && Vector3.Distance(eye, swung) is var step && step > longest)
            eye = Vector3.Lerp(swung, eye, longest / step);
        // A lunge away from a camera that moves the other way takes it along.
        var reach = Vector3.Distance(eye, chest);
        if (!isAtOnce)
            eye = chest + (eye - chest) * (Math.Clamp(reach, lastReach - FastestZoom, lastReach + FastestZoom) / reach);
        (lastEye, lastReach) = (eye, Vector3.Distance(eye, chest));

        // The nearer the camera is, the wider it sees, so that the player's size changes less.
        var angle = MathF.Atan(0.364f * MathF.Pow(8.5f / MathF.Max(arm.Length, 1), 0.6f)) * 360 / MathF.PI;
        var goal = MathF.Min(angle, MaxFieldOfView);
        myCamera.FieldOfView += (goal - myCamera.FieldOfView) * (isAtOnce ? 1 : 0.1f);

        var (heading, lookDown) = (mouseX + move.Aside * TurnsWith, arm.Pitch);
        if (!isAiming)
        {
            lookAside += Math.Clamp((ToLocked(eye, heading) - lookAside) * LookRate, -FastestLook, FastestLook);
            heading += lookAside;
            var toSide = HalfWidth * FarthestAside;
            var aside = Angles.Between(heading, Angles.Of(followed.Position - eye));
            heading += aside - Math.Clamp(aside, -toSide, toSide);
            var low = Ease.InOutQuad(Math.Clamp((FarEnough - arm.Length) / (FarEnough - KneesAtEdge), 0, 1));
            lookDown = tiltToEnemies.Find(
                myCamera,
                eye,
                new(heading, arm.Pitch, arm.Length),
                low,
                (followed.Position, followPoint),
                isResting
            );
        }
        (Owner.Position, Owner.Rotation) = (eye, Angles.Rotation(lookDown, heading, 0));
        turnedUp = turnedAside = 0;
        FadeCovering(BattleManager.instance?.enemys ?? []);
        FadeCovering(BattleManager.instance?.protectedObjects ?? []);
    }

    /// <summary>How many degrees the view has to look aside so that the locked enemy isn't cut off before the camera has swung round.</summary>
    private float ToLocked(Vector3 eye, float heading)
    {
        const float Edge = 0.7f,
            Farthest = 40;
        var aside = Locked is { } enemy ? Angles.Between(heading, Angles.Of(enemy.Owner.Position - eye)) : 0;
        return Math.Clamp(aside - Math.Clamp(aside, -HalfWidth * Edge, HalfWidth * Edge), -Farthest, Farthest);
    }

    /// <summary>Whether a character stands between the camera and the player, nearer to the camera.</summary>
    internal bool IsCoveredBy(BodyNode body)
    {
        if (!IsActiveCamera || target is not { } player)
            return false;
        var sight = player.Position + Vector3.UnitY * ChestHeight - Owner.Position;
        var (height, width) = (body.Figure.Height, body.skinBody.Bounds is var (low, high) ? high.X - low.X : 0);
        // Broad ones near the camera hide him with their lower parts, too, and with what they carry even when they stand beside him.
        var nearer = Math.Clamp(2.4f - width, 0.1f, 0.45f);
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

    /// <summary>Fades others that cover the player.</summary>
    private void FadeCovering(List<DetectorHandler> others)
    {
        foreach (var other in others)
            if (other is { IsDestroyed: false, bodyNode: { } body })
                body.skinBody.Opacity += ((!other.IsDead() && IsCoveredBy(body) ? 0.4f : 1) - body.skinBody.Opacity) * 0.2f;
    }
}
