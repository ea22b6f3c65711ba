/*
 * Turns device input into calls on the joystick, targeting and skill slot handlers. OnFrame reads
 * the pad first, then walks the bindings for keys and mouse buttons, sending presses to Press and
 * releases to Release. Pointer movement goes through Look and the right stick through
 * LookWithStick; both share lookedAt and hasSwitched, so one gesture changes the locked enemy at
 * most once. The CharacterJoystickHandler must sit on the same object, as OnCreate fetches it from
 * there.
 */
namespace GreyBastion.Game;

/// <summary>Maps keyboard, mouse, gamepad and touch to player actions. The mouse turns the camera while no page is open.</summary>
public sealed class PlayerControls : Behaviour
{
    /// <summary>
    /// Must match the run from FirstWeapon to ThirdWeapon; NextWeapon wraps by it, so from index 2
    /// it goes to (2 + 1) % 3 = 0.
    /// </summary>
    private const int WeaponSlots = 3;
    private const float MouseYaw = 4,
        MousePitch = 2,
        StickSpeed = 100,
        StickDeadZone = 0.15f,
        FlickResetTime = 0.2f,
        FlickDistance = 30,
        MaxTapTime = 0.35f;

    private static readonly Singleton<PlayerControls> singleton = new();

    /// <summary>
    /// A null Mouse means that no mouse button triggers the action. NextWeapon has no row, so no
    /// key reaches it here and NameOf gives an empty name for it off the pad. Rows are handled in
    /// order, so of two presses in one frame the upper acts first.
    /// </summary>
    private static readonly (PlayerAction Action, Key Key, MouseButton? Mouse, string KeyName)[] bindings =
    [
        (PlayerAction.Attack, Key.J, MouseButton.Left, "LMB"),
        (PlayerAction.Strong, Key.K, MouseButton.Right, "RMB"),
        (PlayerAction.Roll, Key.Space, null, "Space"),
        (PlayerAction.Sprint, Key.LeftShift, null, "Shift"),
        (PlayerAction.Counter, Key.F, null, "F"),
        (PlayerAction.Potion, Key.C, null, "C"),
        (PlayerAction.Skill, Key.Q, null, "Q"),
        (PlayerAction.Reload, Key.R, null, "R"),
        (PlayerAction.Use, Key.E, null, "E"),
        (PlayerAction.Lock, Key.Tab, MouseButton.Middle, "Tab"),
        (PlayerAction.NextTarget, Key.X, null, "X"),
        (PlayerAction.CombatSkill, Key.G, null, "G"),
        (PlayerAction.NextSkill, Key.T, null, "T"),
        (PlayerAction.FirstSkill, Key.D4, null, "4"),
        (PlayerAction.SecondSkill, Key.D5, null, "5"),
        (PlayerAction.ThirdSkill, Key.D6, null, "6"),
        (PlayerAction.Emote, Key.B, null, "B"),
        (PlayerAction.FirstWeapon, Key.D1, null, "1"),
        (PlayerAction.SecondWeapon, Key.D2, null, "2"),
        (PlayerAction.ThirdWeapon, Key.D3, null, "3"),
    ];

    private readonly ExternalControllerScript pad = new();
    private CharacterJoystickHandler controller = null!;
    private Vector2 lookDelta;
    /// <summary>
    /// When the camera was last turned, by pointer or stick; the pause since then decides whether a
    /// new gesture begins.
    /// </summary>
    private double lookedAt,
        sprintPressedAt;
    /// <summary>
    /// hasSwitched bars a second target change within a gesture; holdsSprint is the state of the
    /// sprint key when it was last looked at.
    /// </summary>
    private bool hasSwitched,
        holdsSprint;

    public static PlayerControls? instance => singleton.Value;

    /// <summary>The name of an action's button on the current input device.</summary>
    public static string NameOf(PlayerAction action)
    {
        if (World.Current.Input.UsesPad)
            return ExternalControllerScript.NameOf(action);
        foreach (var binding in bindings)
            if (binding.Action == action)
                return binding.KeyName;
        return "";
    }

    /// <summary>Handles a button press.</summary>
    public void Press(PlayerAction action)
    {
        // Told before the switch, so it also hears of presses that do nothing below, such as
        // Attack in another action mode.
        InterfaceManager.instance!.Used(action);
        switch (action)
        {
            case PlayerAction.Attack when controller.currentActionMode == ActionButtonMode.Attack:
                controller.AttackButtonDown();
                break;
            case PlayerAction.Strong:
                controller.StrongButton();
                break;
            case PlayerAction.Roll:
                controller.RollButton();
                break;
            case PlayerAction.Sprint:
                // Release measures from here to tell a tap from a hold.
                sprintPressedAt = Clock.Now;
                controller.SprintButton();
                break;
            case PlayerAction.Counter:
                controller.CounterAttackButton();
                break;
            case PlayerAction.Potion:
                controller.SubActionButton();
                break;
            case PlayerAction.Skill:
                controller.SkillButton();
                break;
            case PlayerAction.Reload:
                controller.ReloadButton();
                break;
            case PlayerAction.Use:
                // Using something is the same call as letting go of the attack button, which is
                // why Release makes it for Attack too.
                controller.AttackButtonUp();
                break;
            case PlayerAction.NextWeapon:
                controller.ChooseWeapon((InterfaceManager.selectedWeaponIndex + 1) % WeaponSlots);
                break;
            case PlayerAction.Lock:
                EnemyTargetHandler.instance!.TargetButton();
                break;
            // Must stand before the plain NextTarget case, which would otherwise catch the press.
            // On a pad with the guide present, the button goes to the guide instead of the lock.
            case PlayerAction.NextTarget when UIBasementGuidelineHandler.instance is { } guide && World.Current.Input.UsesPad:
                guide.GoToButton();
                break;
            case PlayerAction.NextTarget:
                EnemyTargetHandler.instance!.ChangeLockTarget();
                break;
            case PlayerAction.CombatSkill:
                controller.CombatSkillButton();
                break;
            case PlayerAction.NextSkill:
                CombatSkillSlots.instance!.NextSkill();
                break;
            // The slot is the distance in the enum: SecondSkill - FirstSkill = 1. The three
            // members must stay adjacent and in order.
            case >= PlayerAction.FirstSkill and <= PlayerAction.ThirdSkill:
                CombatSkillSlots.instance!.ChangeSkill(action - PlayerAction.FirstSkill);
                break;
            case PlayerAction.Emote:
                controller.EmoteButton();
                break;
            // Open upwards, so a member added after ThirdWeapon would land here with an index of 3
            // or more unless it gets a case above.
            case >= PlayerAction.FirstWeapon:
                controller.ChooseWeapon(action - PlayerAction.FirstWeapon);
                break;
        }
    }

    /// <summary>Handles a button release. A tapped sprint continues, a held one ends.</summary>
    public void Release(PlayerAction action)
    {
        // Pressed at 10.0 and let go at 10.2, the sprint runs on; let go at 10.5, SprintButton is
        // called again to end it. Without the onSprint check, that call could start a sprint that
        // had already stopped.
        if (action == PlayerAction.Attack)
            controller.AttackButtonUp();
        else if (action == PlayerAction.Strong)
            controller.isHoldSprintAttack = false;
        else if (action == PlayerAction.Sprint && controller.onSprint && Clock.Now - sprintPressedAt > MaxTapTime)
            controller.SprintButton();
    }

    /// <summary>Turns the camera by a pointer movement in pixels, or flicks the lock to the next enemy.</summary>
    public void Look(Vector2 by)
    {
        if (!controller.onInput || v3rdPersonCamera.instance is not { } view || by == Vector2.Zero)
            return;
        // A pause of more than 0.2 seconds starts a new gesture. The reset must come before the
        // new movement is added, or old movement would count towards the next flick.
        if (Clock.Now - lookedAt > FlickResetTime)
            EndLook();
        lookedAt = Clock.Now;
        lookDelta += by;
        view.RotateCamera(by.X * view.rotateSpeed * MouseYaw * Clock.Delta, -by.Y * view.rotateSpeed * MousePitch * Clock.Delta);
        // Sideways movement adds up over calls: 12, 10 and 9 make 31, which passes 30 and switches
        // once to the right. Movement back the other way counts against it.
        if (hasSwitched || MathF.Abs(lookDelta.X) < FlickDistance)
            return;
        hasSwitched = true;
        EnemyTargetHandler.instance!.ChangeLockTarget(lookDelta.X > 0 ? DirectionType.Right : DirectionType.Left);
    }

    /// <summary>Ends a look gesture, so the next flick can switch targets again.</summary>
    public void EndLook() => (lookDelta, hasSwitched) = (Vector2.Zero, false);

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        singleton.Value = this;
        controller = Get<CharacterJoystickHandler>()!;
    }

    /// <inheritdoc/>
    protected override void OnEnable() => World.Current.Input.IsPointerCaptured = true;

    /// <inheritdoc/>
    protected override void OnDisable() => World.Current.Input.IsPointerCaptured = false;

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        var input = World.Current.Input;
        // True as well when there is no InterfaceManager, since the pattern rejects just an
        // existing one that reports false.
        var isInControl = InterfaceManager.instance is not { IsInControl: false };
        // Read even without control, with the flag passed along, whereas keys and mouse stop at
        // the return below.
        pad.Read(this, isInControl);
        if (!isInControl)
            return;
        // The click that captures the pointer does nothing else; without the return it would go on
        // to the bindings and strike as Attack. Touches and clicks on the interface don't capture.
        if (
            !input.IsPointerCaptured
            && input.WasPressed(MouseButton.Left)
            && input.Touches.Count == 0
            && !World.Current.Interface.IsPointerOver
        )
        {
            input.IsPointerCaptured = true;
            return;
        }
        foreach (var binding in bindings)
        {
            // Mouse buttons count just while the pointer is captured, so clicks on a page aren't
            // taken for blows. Keys work either way.
            var mouse = input.IsPointerCaptured ? binding.Mouse : null;
            if (input.WasPressed(binding.Key) || mouse is { } button && input.WasPressed(button))
                Press(binding.Action);
            // Sprint follows the key's state instead of its release event, which can fall in a
            // frame that returned early.
            if (binding.Action == PlayerAction.Sprint)
                FollowSprintKey(input.IsDown(binding.Key));
            else if (input.WasReleased(binding.Key) || mouse is { } released && input.WasReleased(released))
                ReleaseKey(binding.Action);
        }
        if (input.IsPointerCaptured)
            Look(input.PointerMove);
        LookWithStick(PadBindings.Current.RightStick);
    }

    /// <summary>At home the attack key doesn't talk or open, or the click that ends a talk would start the next one.</summary>
    private void ReleaseKey(PlayerAction action)
    {
        if (action == PlayerAction.Attack && BattleManager.IsAtHome)
            controller.ResetAttackInput();
        else
            Release(action);
    }

    /// <summary>The key may have been let go while a page was open.</summary>
    private void FollowSprintKey(bool isDown)
    {
        // If the key went up while OnFrame was returning early, holdsSprint is still true, and the
        // first full frame afterwards makes up for the missed release.
        if (holdsSprint && !isDown)
            Release(PlayerAction.Sprint);
        holdsSprint = isDown;
    }

    private void LookWithStick(Vector2 stick)
    {
        // Below the dead zone lookedAt isn't renewed, so letting the stick rest for over 0.2
        // seconds readies the next switch.
        if (stick.Length() < StickDeadZone || v3rdPersonCamera.instance is not { } view || !controller.onInput)
            return;
        view.RotateCamera(
            stick.X * StickSpeed * Clock.Delta * view.rotateSpeed,
            stick.Y * StickSpeed * Clock.Delta * view.rotateSpeed * 0.6f
        );
        if (Clock.Now - lookedAt > FlickResetTime)
            EndLook();
        lookedAt = Clock.Now;
        // Unlike the pointer, the stick isn't summed: a tilt of 0.6 sideways switches at once.
        // Holding it there keeps lookedAt fresh, so the target doesn't change again until the
        // stick has rested.
        if (hasSwitched || MathF.Abs(stick.X) < 0.6f)
            return;
        hasSwitched = true;
        EnemyTargetHandler.instance!.ChangeLockTarget(stick.X > 0 ? DirectionType.Right : DirectionType.Left);
    }
}
