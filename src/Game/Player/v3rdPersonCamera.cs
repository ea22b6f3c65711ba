namespace GreyBastion.Game;

/// <summary>
/// The third-person camera. It follows a point that lags behind the player, turns with input or towards a locked enemy, and stays in front
/// of walls.
/// </summary>
public sealed partial class v3rdPersonCamera : Behaviour
{
    private const float FollowRate = 0.05f,
        TeleportDistance = 50,
        Height = 1.75f,
        ZoomRate = 10,
        AimDistanceScale = 0.55f,
        AimSideOffset = 0.5f,
        MeleeTilt = 6;

    private static readonly Singleton<v3rdPersonCamera> singleton = new();

    private Camera? camera;
    private Quaternion pivot = Quaternion.Identity;
    private Vector3 followPoint;
    private float distance = 7.5f,
        yMinLimit = -5,
        yMaxLimit = 40,
        lockEase,
        turnRate = 4,
        rightOffset,
        tilt = MeleeTilt;
    private DetectorHandler? lastTarget;

    /// <summary>The player's camera; null while there is none.</summary>
    public static v3rdPersonCamera? instance => singleton.Value;

    /// <summary>The object that it follows.</summary>
    public SceneObject? target
    {
        get => field.Alive();
        private set;
    }

    /// <summary>Whether it keeps enemies in view by itself.</summary>
    public bool lockCamera { get; private set; }

    /// <summary>Whether guns aim freely while locked.</summary>
    public bool freeShoot { get; set; }

    public CameraMode cameraMode { get; private set; }

    /// <summary>The yaw and downward pitch in degrees.</summary>
    public float mouseX { get; set; }

    /// <inheritdoc cref="mouseX"/>
    public float mouseY { get; set; } = 10;

    /// <summary>The distance from the settings, and the distance for the current mode.</summary>
    public float myCameraDistance { get; set; } = 8;

    /// <inheritdoc cref="myCameraDistance"/>
    public float defaultDistance { get; set; } = 2.5f;

    /// <summary>Input settings: turn speed, inversion, and turn speed towards a locked enemy.</summary>
    public float rotateSpeed { get; set; } = 0.5f;

    /// <inheritdoc cref="rotateSpeed"/>
    public int rotateDirection { get; set; } = 1;

    /// <inheritdoc cref="rotateSpeed"/>
    public float cameraFocusTargetSpeed { get; set; } = 1;

    /// <summary>Whether a combat banner is shown; the camera moves closer meanwhile.</summary>
    public bool onImageTextEffect { get; set; }

    /// <summary>The camera itself.</summary>
    public Camera myCamera => camera ??= Get<Camera>()!;

    /// <summary>Whether this camera is the active one.</summary>
    public bool IsActiveCamera => myCamera.IsRunning;

    /// <summary>The horizontal direction in degrees.</summary>
    public float Heading => Owner.Heading;

    private static DetectorHandler? Player => BattleManager.instance?.player;

    private static DetectorHandler? Target => EnemyTargetHandler.instance?.target is { } found && !found.IsDead() ? found : null;

    /// <summary>Starts following an object from behind.</summary>
    public void Follow(SceneObject followed)
    {
        target = followed;
        followPoint = followed.Position;
        LookAtPlayerBehind(10);
        pivot = Orbit();
        distance = fitDistance = myCameraDistance;
        Place();
    }

    /// <summary>Lets another camera take over, or takes the view back.</summary>
    public void SetMainCameraEnabled(bool isOn) => myCamera.IsEnabled = isOn;

    /// <summary>Turns to the player's heading.</summary>
    public void LookAtPlayerBehind(float? pitch = null)
    {
        mouseX = target?.Heading ?? mouseX;
        mouseY = pitch ?? mouseY;
    }

    /// <summary>Turns the lock on or off.</summary>
    public void LockCamera(bool isOn)
    {
        lockCamera = isOn;
        if (isOn)
            return;
        lastTarget = null;
        EnemyTargetHandler.instance?.ClearTarget();
    }

    /// <summary>Turns the camera by input. While locked on an enemy it only resets the pitch.</summary>
    public void RotateCamera(float yaw, float pitch)
    {
        if (lockCamera && Target != null)
        {
            mouseY = 15;
            return;
        }
        mouseY = Math.Clamp(mouseY - rotateDirection * pitch * 3, yMinLimit, yMaxLimit);
        mouseX = (mouseX + rotateDirection * yaw * 3) % 360;
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        singleton.Value = this;
        ReadSettings();
    }

    /// <inheritdoc/>
    protected override void OnFollow()
    {
        if (target is not { } followed)
            return;
        UpdateFollowPoint(followed);
        pushOffset *= PushDecay;
        ChooseMode();
        FitToRoom(followed);
        if (lockCamera)
            KeepInView();
        Place();
    }

    /// <summary>The orbit's rotation. In melee it tilts down a little, so the player does not hide the enemy.</summary>
    private Quaternion Orbit() => Angles.Rotation(mouseY + tilt, mouseX, 0);

    private void ChooseMode()
    {
        defaultDistance =
            onImageTextEffect ? Math.Min(5, myCameraDistance)
            : cameraMode == CameraMode.Shooting ? myCameraDistance * AimDistanceScale
            : myCameraDistance;
        rightOffset += ((cameraMode == CameraMode.Shooting ? AimSideOffset : 0) - rightOffset) * 0.1f;
        tilt += ((cameraMode == CameraMode.Shooting ? 0 : MeleeTilt) - tilt) * 0.1f;
        var mode =
            Player is { } player
            && (player.IsMeleeWeapon() || player.Plays("CombatSkill") || player.animatorHandler?.GetBool("IsTotalShield") == true)
                ? CameraMode.Melee
                : CameraMode.Shooting;
        if (mode == cameraMode)
            return;
        cameraMode = mode;
        (yMinLimit, yMaxLimit) = mode == CameraMode.Melee ? (-5, 40) : (-15, 90);
    }

    /// <summary>Turns towards the locked enemy: slowly to a new one, then firmly. Without one it drifts behind a running player.</summary>
    private void KeepInView()
    {
        if (Target is not { } enemy || Player is not { } player || player.IsDead())
        {
            if (Player?.Plays("Run") == true)
                mouseX += InterfaceManager.instance?.moveJoystick.Value.X ?? 0;
            return;
        }
        var bearing = Angles.Of(enemy.Owner.Position - followPoint);
        if (cameraMode == CameraMode.Shooting)
        {
            turnRate = 4;
            mouseX = bearing;
            return;
        }
        lockEase = lastTarget == enemy ? lockEase + (0.05f - lockEase) * 0.01f : 0.01f;
        lastTarget = enemy;
        turnRate = MathF.Abs(Angles.Between(mouseX, bearing));
        mouseX += Angles.Between(mouseX, bearing) * MathF.Min(1, lockEase * cameraFocusTargetSpeed);
        mouseY += (10 - mouseY) * 3 * Clock.Delta;
    }

    /// <summary>Puts the camera on its orbit, nearer where a wall is in the way.</summary>
    private void Place()
    {
        distance += (MathF.Min(fitDistance, defaultDistance) - distance) * ZoomRate * Clock.Delta;
        var centre = Centre();
        var aside = rightOffset + wallOffset;
        if (MathF.Abs(aside) > 0.01f && Vector3.Transform(Vector3.UnitX, pivot) * MathF.Sign(aside) is var side)
            centre += side * FreeDistance(centre, side, MathF.Abs(aside));
        var back = -Vector3.Transform(Vector3.UnitZ, pivot);
        distance = MathF.Min(distance, FreeDistance(centre, back, distance));
        var sight = -back;
        pivot = lockCamera && Target != null ? Quaternion.Slerp(pivot, Orbit(), MathF.Min(1, turnRate * Clock.Delta)) : Orbit();
        Owner.Position = centre + back * distance + pushOffset;
        FadeNearFighters();
        Owner.Rotation = Angles.Rotation(MathF.Asin(Math.Clamp(-sight.Y, -1, 1)) * 180 / MathF.PI, Angles.Of(sight), 0);
    }
}
