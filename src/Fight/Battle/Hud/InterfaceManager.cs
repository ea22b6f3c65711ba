namespace GreyBastion.Fight;

/// <summary>
/// The HUD. Bars, slots and counters poll the player every tick; other systems only report events, such as a reward or a page opening.
/// </summary>
public sealed partial class InterfaceManager : Behaviour
{
    private static readonly Singleton<InterfaceManager> singleton = new();

    /// <summary>Menu buttons pressed this soon after a scene or talk were still meant to skip it.</summary>
    private const float SkipTime = 0.45f;

    private double? startHeldSince;
    private double toldAt = double.NegativeInfinity;

    /// <summary>The HUD of the running game.</summary>
    public static InterfaceManager? instance => singleton.Value;

    /// <summary>The weapon slot in hand.</summary>
    public static int selectedWeaponIndex => Player?.warrior?.warriorCurrentWeapon ?? 0;

    /// <summary>The movement stick, driven by touch, keyboard or gamepad.</summary>
    public VirtualStick moveJoystick => touch.Stick;

    /// <summary>Whether the input controls the warrior, with no page or dialogue open.</summary>
    public bool IsInControl =>
        uiBattleCanvas.IsShown
        && uiBaseGroup.IsActive
        && !isLockedUI
        && !PageStack.OwnsInput
        && UILoadingManager.instance is not { IsBlocking: true };

    private bool TakesMenuKey => IsInControl && !TutorialArrow2DPrefab.IsShown && Clock.Now - toldAt > SkipTime;

    private static bool UsesTouch => World.Current.Input.UsesTouch;

    private static DetectorHandler? Player => BattleManager.instance?.player;

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        singleton.Value = this;
        // It loads while the title is still there.
        uiBattleCanvas.IsShown = PageStack.Pages is not [ScenePage, ..];
        World.Current.Stage.KeepClear([
            taskGroup,
            topBars,
            uiUpperRight,
            hints,
            prompt,
            vitals,
            addPointNotice,
            uiBasementButtonGroup,
            uiWeaponGroup,
            .. actions.Buttons,
        ]);
        PlayEvents.Current.RaiseHudBuilt(uiMainCanvas);
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (Cutscene.IsPlaying || isDuringTalkNPC && isLockedUI)
            toldAt = Clock.Now;
        FadeBehindDialog();
        YieldToDialog();
        ReadStartButton();
    }

    /// <summary>The gamepad's start button opens the menu. In a finished mission a tap leaves it, and holding opens the menu.</summary>
    private void ReadStartButton()
    {
        var (pad, leaves) = (World.Current.Input.Pad, BattleBase.instance is { CanLeave: true });
        if (!TakesMenuKey)
            startHeldSince = null;
        else if (pad.WasPressed(Gamepad.Start))
            startHeldSince = Clock.Now;
        if (startHeldSince is not { } since)
            return;
        if (!leaves || Clock.Now - since > PadInput.LongestTap)
            OnClickSetting();
        else if (pad.WasReleased(Gamepad.Start))
            BattleBase.instance!.ExitMissionButton();
        else
            return;
        startHeldSince = null;
    }

    /// <inheritdoc/>
    protected override void OnLate()
    {
        if (Player is not { characterJoystickHandler: { } controller } player)
            return;
        touch.Refresh();
        aim.Show();
        prompt.Show(controller.currentActionMode, EnemyTargetHandler.instance?.OnBackStabKill == true, controller.ContextSubject);
        vitals.Show(player, warnedAt);
        actions.Show(player, controller, UsesTouch);
        if (!weaponButtons[selectedWeaponIndex].IsInHand)
            ClosePickupWeaponStage();
        for (var slot = 0; slot < weaponButtons.Length; slot++)
        {
            var weapon = player.Stats.weaponList[slot];
            weaponButtons[slot].IsInHand = slot == selectedWeaponIndex;
            weaponButtons[slot].Show(weapon, controller.Ammo(weapon.weaponType));
        }
        bagButton.ShowKey();
        menuButton.ShowKey();
        uiWeaponGroup.Right = Style.Margin + 8 + (UsesTouch ? ActionBar.TouchWidth : 0);
        uiBasementButtonGroup.Right = Style.Margin + (UsesTouch ? ActionBar.TouchWidth : 0);
        ShowWhatIsNeeded();
        if (player.warrior is { } warrior)
            ShowCounters(warrior);
        CountHealth(player);
        PotionHint.Check(this, player, actions.PotionButton);
        taskGroup.MyUpdate();
    }

    /// <summary>The basement needs its pages and no weapons, unless it is attacked.</summary>
    private void ShowWhatIsNeeded()
    {
        var isAtPeace = MapManager.Scene == MapManager.Basement && BattleBase.instance == null;
        uiBasementButtonGroup.IsShown = isAtPeace;
        uiWeaponGroup.IsShown = !isAtPeace;
        // With touch, the attack button talks too.
        actions.IsShown = !isAtPeace || UsesTouch;
        hints.Show(isHidden: isAtPeace || UsesTouch);
        // Only a finger can press it; everybody else finds the page in the menu.
        addPointNotice.IsShown = !isAtPeace && UsesTouch;
        // It lies below the stick, where a thumb may land in a fight.
        addPointNotice.IsSolid = BattleManager.instance is not { hasNearEnemy: true };
    }

    /// <summary>Reports the player's health to the mission challenges.</summary>
    private static void CountHealth(DetectorHandler player)
    {
        var percent = (int)(player.Stats.HpBarValue * 100);
        BattleQuestCounterManager.instance.SetCounter(QuestCounterType.HP_Greater_30, percent);
        BattleQuestCounterManager.instance.SetCounter(QuestCounterType.HP_Greater_50, percent);
    }
}
