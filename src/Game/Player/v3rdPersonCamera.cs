namespace GreyBastion.Game;

/// <summary>
/// The eye over the player's shoulder. It follows a point that trails him, so that his steps don't shake it, turns with the player's
/// hand or towards a locked enemy, and never lets a wall come between.
/// </summary>
public sealed partial class v3rdPersonCamera : Behaviour
{
    private const float Trailing = 0.05f, FarthestTrail = 50, Height = 1.75f, PullingOut = 10, BehindGun = 0.55f, BesideGun = 0.5f, LookingDown = 6;

    private static readonly Sole<v3rdPersonCamera> sole = new();

    private Camera? camera;
    private Quaternion pivot = Quaternion.Identity;
    private Vector3 point;
    private float distance = 7.5f, yMinLimit = -5, yMaxLimit = 40, lockEase, turnRate = 4, rightOffset, tilt = LookingDown;
    private DetectorHandler? settledOn;

    /// <summary>The player's camera; null while there is none.</summary>
    public static v3rdPersonCamera? instance => sole.Value;

    /// <summary>Whom it follows.</summary>
    public SceneObject? target { get => field.Alive(); private set; }

    /// <summary>Whether it keeps enemies in view by itself.</summary>
    public bool lockCamera { get; private set; }

    /// <summary>Whether guns aim freely even then.</summary>
    public bool freeShoot { get; set; }

    public CameraMode cameraMode { get; private set; }

    /// <summary>Where the player looks, in degrees: round, and down.</summary>
    public float mouseX { get; set; }

    /// <inheritdoc cref="mouseX"/>
    public float mouseY { get; set; } = 10;

    /// <summary>How far away the player wants it, and how far it wants to be now.</summary>
    public float myCameraDistance { get; set; } = 8;

    /// <inheritdoc cref="myCameraDistance"/>
    public float defaultDistance { get; set; } = 2.5f;

    /// <summary>Settings of the player's hand: how fast it turns, which way up is, and how fast it turns to a locked enemy.</summary>
    public float rotateSpeed { get; set; } = 0.5f;

    /// <inheritdoc cref="rotateSpeed"/>
    public int rotateDirection { get; set; } = 1;

    /// <inheritdoc cref="rotateSpeed"/>
    public float cameraFocusTargetSpeed { get; set; } = 1;

    /// <summary>Whether great words fill the screen; it comes closer meanwhile.</summary>
    public bool onImageTextEffect { get; set; }

    /// <summary>The camera itself.</summary>
    public Camera myCamera => camera ??= Get<Camera>()!;

    /// <summary>Whether it shows the game now, and no other camera does.</summary>
    public bool IsSeeing => myCamera.IsRunning;

    /// <summary>Where it looks on the floor plan.</summary>
    public float Heading => Owner.Heading;

    private static DetectorHandler? Player => BattleManager.instance?.player;

    private static DetectorHandler? Target => EnemyTargetHandler.instance?.target is { } found && !found.IsDead() ? found : null;

    /// <summary>Begins to follow somebody, from behind him.</summary>
    public void Follow(SceneObject who)
    {
        target = who;
        point = who.Position;
        LookAtPlayerBehind(10);
        pivot = Orbit();
        distance = snug = myCameraDistance;
        Place();
    }

    /// <summary>Lets another camera take over, or takes the view back.</summary>
    public void SetMainCameraEnabled(bool isOn) => myCamera.IsEnabled = isOn;

    /// <summary>Turns to where the player looks.</summary>
    public void LookAtPlayerBehind(float? pitch = null)
    {
        mouseX = target?.Heading ?? mouseX;
        mouseY = pitch ?? mouseY;
    }

    /// <summary>Keeps enemies in view by itself, or leaves that to the player's hand.</summary>
    public void LockCamera(bool isOn)
    {
        lockCamera = isOn;
        if (isOn)
            return;
        settledOn = null;
        EnemyTargetHandler.instance?.LetGo();
    }

    /// <summary>The player's hand turns it. On a locked enemy it only comes back to the best height.</summary>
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
        sole.Value = this;
        ReadSettings();
    }

    /// <inheritdoc/>
    protected override void OnFollow()
    {
        if (target is not { } who)
            return;
        Trail(who);
        pushed *= Recovering;
        ChooseMode();
        FitIn(who);
        if (lockCamera)
            KeepInView();
        Place();
    }

    /// <summary>In a brawl it looks down a little more than asked, so that he doesn't hide whom he strikes.</summary>
    private Quaternion Orbit() => Angles.Turn(mouseY + tilt, mouseX, 0);

    private void ChooseMode()
    {
        defaultDistance = onImageTextEffect ? Math.Min(5, myCameraDistance) : cameraMode == CameraMode.Shooting ? myCameraDistance * BehindGun : myCameraDistance;
        rightOffset += ((cameraMode == CameraMode.Shooting ? BesideGun : 0) - rightOffset) * 0.1f;
        tilt += ((cameraMode == CameraMode.Shooting ? 0 : LookingDown) - tilt) * 0.1f;
        var mode = Player is { } player && (player.IsMeleeWeapon() || player.Plays("CombatSkill") || player.animatorHandler?.GetBool("IsTotalShield") == true) ? CameraMode.Melee : CameraMode.Shooting;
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
        var bearing = Angles.Of(enemy.Owner.Position - point);
        if (cameraMode == CameraMode.Shooting)
        {
            turnRate = 4;
            mouseX = bearing;
            return;
        }
        lockEase = settledOn == enemy ? lockEase + (0.05f - lockEase) * 0.01f : 0.01f;
        settledOn = enemy;
        turnRate = MathF.Abs(Angles.Between(mouseX, bearing));
        mouseX += Angles.Between(mouseX, bearing) * MathF.Min(1, lockEase * cameraFocusTargetSpeed);
        mouseY += (10 - mouseY) * 3 * Clock.Delta;
    }

    /// <summary>Puts the camera on its orbit, nearer where a wall is in the way.</summary>
    private void Place()
    {
        distance += (MathF.Min(snug, defaultDistance) - distance) * PullingOut * Clock.Delta;
        var centre = Centre();
        var aside = rightOffset + offWall;
        if (MathF.Abs(aside) > 0.01f && Vector3.Transform(Vector3.UnitX, pivot) * MathF.Sign(aside) is var side)
            centre += side * Room(centre, side, MathF.Abs(aside));
        var back = -Vector3.Transform(Vector3.UnitZ, pivot);
        distance = MathF.Min(distance, Room(centre, back, distance));
        var sight = -back;
        pivot = lockCamera && Target != null ? Quaternion.Slerp(pivot, Orbit(), MathF.Min(1, turnRate * Clock.Delta)) : Orbit();
        Owner.Position = centre + back * distance + pushed;
        SeeThrough();
        Owner.Rotation = Angles.Turn(MathF.Asin(Math.Clamp(-sight.Y, -1, 1)) * 180 / MathF.PI, Angles.Of(sight), 0);
    }
}
