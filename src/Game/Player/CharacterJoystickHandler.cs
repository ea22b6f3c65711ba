namespace GreyBastion.Game;

/// <summary>
/// The player's hand on his warrior. It turns stick and buttons into what the animator plays; where that leads is up to the clips.
/// </summary>
public sealed partial class CharacterJoystickHandler : Behaviour
{
    private const float LeastPush = 0.05f, Rooted = 0.5f;

    private static readonly Sole<CharacterJoystickHandler> sole = new();

    private DetectorHandler fighter = null!;
    private Animator animator = null!;
    private bool hasWarned;
    private double plantedUntil;

    /// <summary>The one controller of the running game.</summary>
    public static CharacterJoystickHandler? instance => sole.Value;

    /// <summary>Whether the player's buttons do anything: scenes, pages and pauses switch it.</summary>
    public bool onInput { get; set; } = true;

    /// <summary>Whether he is in the middle of something that his legs must finish.</summary>
    public bool cannotSetRoll => Clock.Now < plantedUntil;

    /// <summary>Whether a roll would be taken by the body now.</summary>
    public bool canClickRoll { get; set; } = true;

    /// <summary>The moment of the last warning that the energy is gone.</summary>
    public double regenEnergyTime { get; private set; } = -1;

    private VirtualStick? Stick => InterfaceManager.instance?.moveJoystick;

    private static v3rdPersonCamera? View => v3rdPersonCamera.instance;

    /// <summary>Where the stick is pushed: x to the right, z forward, at most 1 long.</summary>
    public Vector3 GetInput() => Stick is { } stick ? new(stick.Value.X, 0, stick.Value.Y) : Vector3.Zero;

    /// <summary>What he follows instead of the stick while frame sync is on.</summary>
    public Vector3 FrameVector { get; set; }

    /// <summary>Where he shall go in the world, as the camera looks at it.</summary>
    public Vector3 RotateWithView() => Vector3.Transform(FrameManager.byFrame ? FrameVector : GetInput(), Angles.Turn(View?.Heading ?? 0));

    /// <summary>For half a second his feet belong to what he just began, not to the stick.</summary>
    public void Plant() => plantedUntil = Clock.Now + Rooted;

    /// <summary>Lets go of every button, as when the game loses its window.</summary>
    public void ResetJoystick()
    {
        foreach (var trigger in (ReadOnlySpan<string>)["Pickup", "OpenTreasure", "PowerUp"])
            animator.Reset(trigger);
        foreach (var parameter in (ReadOnlySpan<string>)["GetHit", "Skill", "Falling"])
            animator.Set(parameter, false);
        ResetAttackInput();
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        sole.Value ??= this;
        fighter = Get<DetectorHandler>()!;
        animator = Get<Animator>()!;
    }

    /// <inheritdoc/>
    protected override void OnFocus(bool hasFocus)
    {
        if (!hasFocus)
            ResetJoystick();
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        ChargeSprintAttack();
        var way = RotateWithView();
        if (onSprint && MathF.Floor(fighter.currentFP) < 1)
            OnNoEnergy();
        animator.Set("Run", way.Length() >= LeastPush && Stick is { IsDragged: true });
        if (onInput && View is { IsSeeing: true })
        {
            if (way != Vector3.Zero)
                MoveFunction(way);
            else
                Stand();
            TryAgain();
            HoldAttack();
        }
        else
            ResetJoystick();
        animator.Set("GetHit", false);
        HoldSprintAttack();
        Gaze();
    }

    /// <summary>Whether the energy allows another action; warns when it does not.</summary>
    private bool HasEnergy()
    {
        if (fighter.currentFP > 0)
        {
            hasWarned = false;
            return true;
        }
        OnNoEnergy();
        return false;
    }

    /// <summary>Runs, turns, and pays for sprinting.</summary>
    private void MoveFunction(Vector3 way)
    {
        if (fighter.onClickedRoll || fighter.isSprintAttack || cannotSetRoll || fighter.Plays("CombatSkill"))
            return;
        if (!CheckCanMove())
            return;
        animator.Set("RunSpeed", 1);
        if (fighter.Plays("Skill") || animator.GetBool("Roll"))
            return;
        CheckOnSprint();
        if (fighter.isRolling || !fighter.CanNextRun || !fighter.CanNextAttack || !fighter.CanNextRoll)
            return;
        var (right, forward) = ToSquare(GetInput());
        animator.Set("Axis_Horizontal", Near(animator.GetFloat("Axis_Horizontal"), right, 10 * Clock.Delta));
        animator.Set("Axis_Vertical", Near(animator.GetFloat("Axis_Vertical"), forward, 10 * Clock.Delta));
        Rotation(way);
    }

    private void Stand()
    {
        var isShooting = View!.cameraMode == CameraMode.Shooting;
        foreach (var axis in (ReadOnlySpan<string>)["Axis_Horizontal", "Axis_Vertical"])
            animator.Set(axis, Near(animator.GetFloat(axis), 0, 0.15f));
        if (isShooting && !fighter.Plays("Roll"))
            TurnTo(View.Heading);
        else if (View.lockCamera && EnemyTargetHandler.instance?.target is { } enemy && fighter.Plays("Idle"))
            TurnTo(Angles.Of(enemy.Owner.Position - Owner.Position));
    }

    private bool CheckCanMove() =>
        !fighter.IsDead() && !fighter.isSprintAttack && !animator.GetBool("SubAction") && !fighter.isRolling && !fighter.IsAttackAnimation()
        && (!fighter.combatCannotMove && fighter.Plays("CombatSkill") || fighter.Plays("SubAction", "Reloading", "Idle", "Gun", "Run", "Rifle", "Emoji", "NoEnergy"));

    private void Rotation(Vector3 way)
    {
        if (fighter.combatCannotMove)
            return;
        onLockSprintButton = fighter.Plays("NoEnergy", "SubAction", "Reloading");
        if (onLockSprintButton)
            animator.Set("RunSpeed", Math.Clamp(MathF.Abs(way.X) + 2 * MathF.Abs(way.Z), 0, 0.3f));
        if (animator.GetBool("Roll") || fighter.Plays("Roll"))
            return;
        if (View!.cameraMode == CameraMode.Shooting)
            TurnTo(View.Heading);
        else if (View.lockCamera || !fighter.isAttack)
            TurnTo(Angles.Of(way));
    }

    /// <summary>Brings the body round in a few ticks: at once for the player, but not for the eye.</summary>
    private void TurnTo(float heading)
    {
        var gap = Angles.Between(Owner.Heading, heading);
        Owner.Heading += MathF.Abs(gap) < 1 ? gap : gap * 0.3f;
    }

    /// <summary>The energy is gone: one warning until there is some again, and no more sprinting.</summary>
    private void OnNoEnergy()
    {
        if (fighter.currentFP > 0)
            hasWarned = false;
        if (MathF.Floor(fighter.currentFP) > 0 || hasWarned)
            return;
        hasWarned = true;
        regenEnergyTime = Clock.Now;
        InterfaceManager.instance?.WarnOfEnergy(7477);
        onSprint = false;
        ResetAttack();
        ExplainEnergy();
    }

    /// <summary>The first time the fight stops for a word about it, and goes on however the lesson ends.</summary>
    private static void ExplainEnergy()
    {
        const string Known = "noAP";
        var settings = World.Current.Preferences;
        if (settings.GetInt(Known) != 0 || !BattleManager.IsPlayedAlone || InterfaceManager.instance is not { IsInControl: true } hud || BattleManager.instance is not { isPauseBattle: false } battle)
            return;
        settings.Set(Known, 1);
        battle.PauseBattle(withTweens: false);
        TutorialArrow2DPrefab.CreateTutorialArrow(TutorialArrow.Left, hud.hpFpBarGroup, GameLanguageManager.GetStringById(220038), null, TutorialButton.Mid, isBlack: true, closed: battle.ResumeBattle);
    }

    private static float Near(float from, float to, float part) => from + (to - from) * MathF.Min(1, part);

    /// <summary>Pushes a direction along its diagonal to the border of the unit square, as the clips of the shooting stance want it.</summary>
    private static (float Right, float Forward) ToSquare(Vector3 push)
    {
        var (x, z) = (push.X, push.Z);
        if (x == 0 || z == 0)
            return (MathF.Sign(x), MathF.Sign(z));
        var room = MathF.Min(1 - MathF.Abs(x), 1 - MathF.Abs(z));
        return (x + MathF.Sign(x) * room, z + MathF.Sign(z) * room);
    }
}
