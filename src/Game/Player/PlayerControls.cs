namespace GreyBastion.Game;

/// <summary>
/// Keys, mouse, gamepad and thumbs: all lead to the same presses. The mouse turns the camera while no page is open.
/// </summary>
public sealed class PlayerControls : Behaviour
{
    private const float MouseYaw = 4, MousePitch = 2, StickSpeed = 100, StillStick = 0.15f, FlickRest = 0.2f, Flick = 30, Tap = 0.35f;

    private static readonly Sole<PlayerControls> sole = new();

    private static readonly (PlayerAction Action, Key Key, MouseButton? Mouse, int Pad, string KeyName, string PadName)[] bindings =
    [
        (PlayerAction.Attack, Key.J, MouseButton.Left, Gamepad.Left, "LMB", "X"),
        (PlayerAction.Strong, Key.K, MouseButton.Right, Gamepad.Upper, "RMB", "Y"),
        (PlayerAction.Roll, Key.Space, null, Gamepad.Lower, "Space", "A"),
        (PlayerAction.Sprint, Key.LeftShift, null, 10, "Shift", "L3"),
        (PlayerAction.Counter, Key.F, null, Gamepad.Right, "F", "B"),
        (PlayerAction.Potion, Key.C, null, 4, "C", "LB"),
        (PlayerAction.Skill, Key.Q, null, 5, "Q", "RB"),
        (PlayerAction.Reload, Key.R, null, 6, "R", "LT"),
        (PlayerAction.Use, Key.E, null, -1, "E", "X"),
        (PlayerAction.Lock, Key.Tab, MouseButton.Middle, 11, "Tab", "R3"),
        (PlayerAction.NextTarget, Key.X, null, 8, "X", "Back"),
        (PlayerAction.FirstWeapon, Key.D1, null, -1, "1", "←"),
        (PlayerAction.SecondWeapon, Key.D2, null, -1, "2", "↑"),
        (PlayerAction.ThirdWeapon, Key.D3, null, -1, "3", "→"),
    ];

    private CharacterJoystickHandler hand = null!;
    private Vector2 looked, oldCross;
    private double lookedAt, sprintPressedAt;
    private bool hasSwitched;

    public static PlayerControls? instance => sole.Value;

    /// <summary>What a press is called on the device that the player holds.</summary>
    public static string NameOf(PlayerAction action)
    {
        foreach (var binding in bindings)
            if (binding.Action == action)
                return World.Current.Input.UsesPad ? binding.PadName : binding.KeyName;
        return "";
    }

    /// <summary>A button goes down.</summary>
    public void Press(PlayerAction action)
    {
        InterfaceManager.instance?.Used(action);
        switch (action)
        {
            case PlayerAction.Attack when hand.currentActionMode == ActionButtonMode.Attack:
                hand.AttackButtonDown();
                break;
            case PlayerAction.Strong:
                hand.StrongButton();
                break;
            case PlayerAction.Roll:
                hand.RollButton();
                break;
            case PlayerAction.Sprint:
                sprintPressedAt = Clock.Now;
                hand.SprintButton();
                break;
            case PlayerAction.Counter:
                hand.CounterAttackButton();
                break;
            case PlayerAction.Potion:
                hand.SubActionButton();
                break;
            case PlayerAction.Skill:
                hand.SkillButton();
                break;
            case PlayerAction.Reload:
                hand.ReloadButton();
                break;
            case PlayerAction.Use:
                hand.AttackButtonUp();
                break;
            case PlayerAction.Lock:
                EnemyTargetHandler.instance?.TargetButton();
                break;
            case PlayerAction.NextTarget:
                EnemyTargetHandler.instance?.ChangeLockTarget();
                break;
            case >= PlayerAction.FirstWeapon:
                hand.ChooseWeapon(action - PlayerAction.FirstWeapon);
                break;
        }
    }

    /// <summary>A button comes up. A tapped sprint goes on, a held one ends.</summary>
    public void Release(PlayerAction action)
    {
        if (action == PlayerAction.Attack)
            hand.AttackButtonUp();
        else if (action == PlayerAction.Strong)
            hand.isHoldSprintAttack = false;
        else if (action == PlayerAction.Sprint && hand.onSprint && Clock.Now - sprintPressedAt > Tap)
            hand.SprintButton();
    }

    /// <summary>Mouse or finger moves by so many pixels: it turns the camera, or flicks a lock on to the next enemy.</summary>
    public void Look(Vector2 by)
    {
        if (!hand.onInput || v3rdPersonCamera.instance is not { } view || by == Vector2.Zero)
            return;
        if (Clock.Now - lookedAt > FlickRest)
            EndLook();
        lookedAt = Clock.Now;
        looked += by;
        view.RotateCamera(by.X * view.rotateSpeed * MouseYaw * Clock.Delta, -by.Y * view.rotateSpeed * MousePitch * Clock.Delta);
        if (hasSwitched || MathF.Abs(looked.X) < Flick)
            return;
        hasSwitched = true;
        EnemyTargetHandler.instance?.ChangeLockTarget(looked.X > 0 ? DirectionType.Right : DirectionType.Left);
    }

    /// <summary>The finger is lifted, or the mouse lies still: the next flick counts anew.</summary>
    public void EndLook() => (looked, hasSwitched) = (Vector2.Zero, false);

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        sole.Value = this;
        hand = Get<CharacterJoystickHandler>()!;
    }

    /// <inheritdoc/>
    protected override void OnEnable() => World.Current.Input.IsPointerCaptured = true;

    /// <inheritdoc/>
    protected override void OnDisable() => World.Current.Input.IsPointerCaptured = false;

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        var input = World.Current.Input;
        if (InterfaceManager.instance is { IsInControl: false })
            return;
        if (!input.IsPointerCaptured && input.WasPressed(MouseButton.Left) && input.Touches.Count == 0 && !World.Current.Interface.IsPointerOver)
        {
            input.IsPointerCaptured = true;
            return;
        }
        foreach (var binding in bindings)
        {
            var mouse = input.IsPointerCaptured ? binding.Mouse : null;
            if (input.WasPressed(binding.Key) || mouse is { } button && input.WasPressed(button) || binding.Pad >= 0 && input.Pad.WasPressed(binding.Pad))
                Press(binding.Action);
            if (input.WasReleased(binding.Key) || mouse is { } released && input.WasReleased(released) || binding.Pad >= 0 && input.Pad.WasReleased(binding.Pad))
                Release(binding.Action);
        }
        if (input.IsPointerCaptured)
            Look(input.PointerMove);
        LookWithStick(input.Pad.RightStick);
        ChooseWithCross(input.Pad.Cross);
    }

    private void ChooseWithCross(Vector2 cross)
    {
        if (cross != oldCross && cross.Length() > StillStick && cross.Y >= 0)
            Press(cross.Y > 0.5f ? PlayerAction.SecondWeapon : cross.X < 0 ? PlayerAction.FirstWeapon : PlayerAction.ThirdWeapon);
        oldCross = cross;
    }

    private void LookWithStick(Vector2 stick)
    {
        if (stick.Length() < StillStick || v3rdPersonCamera.instance is not { } view || !hand.onInput)
            return;
        view.RotateCamera(stick.X * StickSpeed * Clock.Delta * view.rotateSpeed, stick.Y * StickSpeed * Clock.Delta * view.rotateSpeed * 0.6f);
        if (Clock.Now - lookedAt > FlickRest)
            EndLook();
        lookedAt = Clock.Now;
        if (hasSwitched || MathF.Abs(stick.X) < 0.6f)
            return;
        hasSwitched = true;
        EnemyTargetHandler.instance?.ChangeLockTarget(stick.X > 0 ? DirectionType.Right : DirectionType.Left);
    }
}
