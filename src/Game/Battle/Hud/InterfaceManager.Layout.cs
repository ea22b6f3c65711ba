namespace GreyBastion.Game;

/// <content>How it makes room for pages, talks and scenes, and comes back.</content>
public sealed partial class InterfaceManager
{
    private readonly (Element Element, bool AtHome, bool InBattle, bool InArena)[] layout;
    private bool wasCaptured;

    /// <summary>The layout that it comes back to.</summary>
    public InterfaceMode lastInterfaceMode { get; private set; }

    /// <summary>Whether a page covers the game.</summary>
    public static bool hasMenuOpened => World.Current.Interface.Pages.Any(static page => page is { Tier: Tier.Page or Tier.Box, IsShown: true, IsSolid: true, BlocksTouches: true });

    private static bool IsDuel => BattleManager.CurrentGameMode is MultiPlayMode.Pvp_OneOnOne or MultiPlayMode.Pvp_OneOnOne_Friendly;

    /// <summary>Makes room for a page. Keys, mouse and gamepad belong to that from now on.</summary>
    public void HideAllMainUI()
    {
        uiBattleCanvas.IsShown = false;
        UISpeechManager.instance?.SetInstructionVisible(false);
        LetGoOfPointer();
    }

    /// <summary>Comes back as it was laid out last.</summary>
    public void ResumeAllMainUI()
    {
        uiBattleCanvas.IsShown = true;
        if (UISpeechManager.instance is { } speech)
        {
            speech.SetInstructionVisible(true);
            speech.HideTalkGroup();
            speech.StopTalkIndicator(false, false);
        }
        EnableBattleMainUI();
        RefreshUpperRightTip();
        SetupUI(lastInterfaceMode);
    }

    /// <summary>Shows what he can do and how he is.</summary>
    public void EnableBattleMainUI()
    {
        UISpeechManager.instance?.ResumeLastTopInstruction(false);
        ShowControls(true);
        hpFpBarGroup.IsActive = !IsDuel;
        if (wasCaptured && uiBattleCanvas.IsShown)
            World.Current.Input.IsPointerCaptured = true;
        carryCoinLabel.Value = CoinTotal;
    }

    /// <summary>Hides what he can do and how he is; he can't do it either.</summary>
    /// <param name="in_All">Whether the line of guidance goes too.</param>
    public void DisableBattleMainUI(bool in_All)
    {
        ShowControls(false);
        hpFpBarGroup.IsActive = false;
        LetGoOfPointer();
        if (in_All)
            UISpeechManager.instance?.SetInstructionVisible(false);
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
        bagButton.IsActive &= bagButton.IsThere;
        hpFpBarGroup.IsActive &= !IsDuel;
    }

    /// <summary>Counts again what waits behind its buttons, and whether the warrior can grow.</summary>
    public void RefreshUpperRightTip()
    {
        RefreshExpBar(needUpgrade: true);
        foreach (var button in uiBasementButtonGroup.Children.OfType<PageButton>())
            button.Recount();
    }

    /// <summary>Hides his bars and the ways to other pages while a mission counts down to its end, or brings them back.</summary>
    public void ShowStatus(bool isShown)
    {
        hpFpBarGroup.IsActive = isShown && !IsDuel;
        uiUpperRight.IsActive = isShown && lastInterfaceMode != InterfaceMode.Pvp;
    }

    private (Element Element, bool AtHome, bool InBattle, bool InArena)[] LayoutTable() =>
    [
        (uiUpperRight, true, true, false),
        (energyGroup, true, false, false),
        (uiBasementButtonGroup, true, false, false),
        (uiBattleButtonGroup, true, true, false),
        (bagButton, true, true, false),
        (lootGroup, false, true, false),
    ];

    private void ShowControls(bool isShown)
    {
        uiBaseGroup.IsActive = hints.IsActive = uiWeaponGroup.IsActive = aim.IsActive = touch.IsActive = isShown;
    }

    /// <summary>Gives the mouse its arrow for the page that comes.</summary>
    private void LetGoOfPointer()
    {
        var input = World.Current.Input;
        wasCaptured |= input.IsPointerCaptured;
        input.IsPointerCaptured = false;
    }
}
