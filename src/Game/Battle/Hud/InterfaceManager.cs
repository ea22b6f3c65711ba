using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>
/// What the player sees over the game while he plays. Bars, slots and counters follow his fighter by themselves every tick;
/// others only tell it what they can't see: that something was won, or that a page covers the screen.
/// </summary>
public sealed partial class InterfaceManager : Behaviour
{
    private const float BesideThumb = 440;

    private static readonly Sole<InterfaceManager> sole = new();

    /// <summary>The one interface of the running game.</summary>
    public static InterfaceManager? instance => sole.Value;

    /// <summary>The weapon slot in hand.</summary>
    public static int selectedWeaponIndex => Player?.warrior?.warriorCurrentWeapon ?? 0;

    /// <summary>The stick that moves the warrior: under a finger, or by keys and gamepad.</summary>
    public VirtualStick moveJoystick => touch.Stick;

    /// <summary>Whether keys, mouse and gamepad belong to the warrior: no page covers him, and no talk holds him.</summary>
    public bool IsInControl => uiBattleCanvas.IsShown && uiBaseGroup.IsActive && !isLockedUI && UILoadingManager.instance is not { IsHolding: true };

    private static DetectorHandler? Player => BattleManager.instance?.player;

    /// <inheritdoc/>
    protected override void OnCreate() => sole.Value = this;

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        MakeRoomForQuestion();
        if (!IsInControl || !World.Current.Input.Pad.WasPressed(MenuOnPad))
            return;
        if (BattleBase.instance is { isFinishedMission: true } won)
            won.ExitMissionButton();
        else
            OnClickSetting();
    }

    /// <inheritdoc/>
    protected override void OnLate()
    {
        if (Player is not { characterJoystickHandler: { } hand } player)
            return;
        touch.Follow(World.Current.Input);
        aim.Show();
        prompt.Show(hand.currentActionMode, EnemyTargetHandler.instance?.OnBackStabKill == true);
        vitals.Show(player, warnedAt);
        actions.Show(player, hand, touch.IsTouched);
        uiWeaponGroup.Right = touch.IsTouched ? BesideThumb : Style.Margin + 8;
        for (var slot = 0; slot < weaponButtons.Length; slot++)
        {
            var weapon = player.weaponList[slot];
            weaponButtons[slot].IsInHand = slot == selectedWeaponIndex;
            weaponButtons[slot].Show(weapon, hand.Ammo(weapon.weaponType), touch.IsTouched);
        }
        menuSign.IsOnPad = World.Current.Input.UsesPad;
        menuSign.Sign = touch.IsTouched ? "" : menuSign.IsOnPad ? "Start" : "Esc";
        hints.Show(touch.IsTouched);
        uiWeaponGroup.Right = Style.Margin + 8 + (touch.IsTouched ? ActionBar.UnderThumb : 0);
        if (player.warrior is { } warrior)
            ShowCounters(warrior);
        CountHealth(player);
        taskGroup.MyUpdate();
    }

    /// <summary>Challenges ask how healthy he is.</summary>
    private static void CountHealth(DetectorHandler player)
    {
        var percent = (int)(player.HpBarValue * 100);
        BattleQuestCounterManager.instance.SetCounter(QuestCounterType.HP_Greater_30, percent);
        BattleQuestCounterManager.instance.SetCounter(QuestCounterType.HP_Greater_50, percent);
    }
}
