namespace GreyBastion.Fight;

/// <content>Hiding and restoring the HUD for pages, dialogue and cutscenes.</content>
public sealed partial class InterfaceManager
{
    private readonly (Element Element, bool AtHome, bool InBattle, bool InArena)[] layout;

    /// <summary>The layout that the HUD returns to.</summary>
    public InterfaceMode lastInterfaceMode { get; private set; }

    /// <summary>Whether something other than a <see cref="Page"/> covers the game; pages hide or dim the HUD by themselves.</summary>
    public static bool hasMenuOpened =>
        World.Current.Interface.Pages.Any(static page =>
            page is { Tier: Tier.Page or Tier.Box, IsShown: true, IsSolid: true, BlocksTouches: true } and not Page
        );

    private static bool IsDuel => BattleManager.CurrentGameMode is MultiPlayMode.Pvp_OneOnOne or MultiPlayMode.Pvp_OneOnOne_Friendly;

    /// <summary>Hides the HUD and gives the input to the page that opens.</summary>
    public void HideAllMainUI()
    {
        uiBattleCanvas.IsShown = false;
        UISpeechManager.instance!.SetInstructionVisible(false);
        ReleasePointer();
    }

    /// <summary>Shows the HUD again in its last layout.</summary>
    public void ResumeAllMainUI()
    {
        if (PageStack.Pages is [ScenePage, ..])
            return;
        // It comes as the talk or the scene goes.
        (uiBattleCanvas.IsShown, uiBattleCanvas.Opacity) = (true, 0);
        if (UISpeechManager.instance is { } speech)
        {
            speech.SetInstructionVisible(true);
            speech.HideTalkGroup();
        }
        EnableBattleMainUI();
        RefreshUpperRightTip();
        SetupUI(lastInterfaceMode);
    }

    /// <summary>Shows the controls and status bars.</summary>
    public void EnableBattleMainUI()
    {
        UISpeechManager.instance!.ResumeLastTopInstruction(false);
        ShowControls(true);
        hpFpBarGroup.IsActive = !IsDuel;
        RestorePointer();
        carryCoinLabel.Value = CoinTotal;
    }

    /// <summary>Hides the controls and status bars, and disables the player's input.</summary>
    /// <param name="in_All">Whether the instruction line is hidden too.</param>
    public void DisableBattleMainUI(bool in_All)
    {
        ShowControls(false);
        hpFpBarGroup.IsActive = false;
        ReleasePointer();
        if (in_All)
            UISpeechManager.instance!.SetInstructionVisible(false);
        CharacterJoystickHandler.instance?.ResetAttack();
        CharacterJoystickHandler.instance?.ResetAttackInput();
    }

    /// <summary>Arranges it for the basement, a battle or the arena.</summary>
    public void SetupUI(InterfaceMode mode)
    {
        lastInterfaceMode = mode;
        if (mode == InterfaceMode.Pvp)
            EnableBattleMainUI();
        foreach (var (element, atHome, inBattle, inArena) in layout)
            element.IsActive = mode switch
            {
                InterfaceMode.Basement => atHome,
                InterfaceMode.Battle => inBattle,
                _ => inArena,
            };
        FeatureButtons.CheckWhichCanOpen();
        hpFpBarGroup.IsActive &= !IsDuel;
    }

    /// <summary>Shows newly unlocked buttons and checks for a level-up.</summary>
    public void RefreshUpperRightTip()
    {
        RefreshExpBar(needUpgrade: true);
        uiBasementButtonGroup.Refresh();
        if (Player?.warrior is { } warrior && SaveDataManager.HasProfile)
            ShowDetails(warrior);
        FeatureButtons.CheckWhichCanOpen();
    }

    /// <summary>Shows or hides the status bars and page buttons, for the countdown at a mission's end.</summary>
    public void ShowStatus(bool isShown)
    {
        hpFpBarGroup.IsActive = isShown && !IsDuel;
        topBars.IsActive = isShown;
        uiUpperRight.IsActive = isShown && lastInterfaceMode != InterfaceMode.Pvp;
    }

    private (Element Element, bool AtHome, bool InBattle, bool InArena)[] LayoutTable() =>
        [
            (uiUpperRight, true, true, false),
            (energyGroup, true, false, false),
            (uiBasementButtonGroup, true, false, false),
            (uiBattleButtonGroup, true, true, false),
            (lootGroup, false, true, false),
            (battlePages, false, true, false),
        ];

    private void ShowControls(bool isShown) =>
        uiBaseGroup.IsActive = hints.IsActive = uiWeaponGroup.IsActive = aim.IsActive = touch.IsActive = isShown;

    /// <summary>Takes the HUD's input and the captured mouse away while pages are open, and gives them back afterwards.</summary>
    internal void YieldToPages(bool areOpen)
    {
        var wereOpen = !uiBattleCanvas.TakesInput;
        uiBattleCanvas.TakesInput = !areOpen;
        if (areOpen)
            ReleasePointer();
        else if (wereOpen)
        {
            RestorePointer();
            // A reward may have brought enough experience for a level.
            if (MapManager.IsAtHome)
                RefreshExpBar(needUpgrade: true);
        }
    }

    /// <summary>Captures the mouse again, even if the player had set it free to press what opened the page.</summary>
    private void RestorePointer()
    {
        if (uiBattleCanvas is { IsShown: true, TakesInput: true } && uiBaseGroup.IsActive)
            World.Current.Input.IsPointerCaptured = true;
    }

    /// <summary>Releases the captured mouse for the page that opens.</summary>
    private static void ReleasePointer() => World.Current.Input.IsPointerCaptured = false;
}
