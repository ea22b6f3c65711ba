namespace GreyBastion.Game;

/// <content>Its ways out of the fight.</content>
public sealed partial class InterfaceManager
{
    private const string PointsPage = "Prefabs/UIShare/UI_WarriorUpgrade";

    private bool isAsking;

    /// <summary>Whether a page or a talk has the warrior, so that his buttons do nothing.</summary>
    public bool isLockedUI { get; set; }

    /// <summary>Halts the battle and opens its menu. Closing that lets it go on.</summary>
    public void OnClickSetting()
    {
        if (isLockedUI || Player is not { } player || player.IsDead())
            return;
        SoundHandler.instance?.PlayTabSound();
        // Only then, or the menu's own way in would stand still with the rest.
        var resume = Hold();
        NewSettingUI.Open(resume);
    }

    /// <summary>Halts the battle for a page that covers it.</summary>
    /// <returns>Lets it go on.</returns>
    public Action Hold()
    {
        UISpeechManager.instance?.HidTopInstruction(false);
        UISpeechManager.instance?.StopTalkIndicator(true, false);
        isLockedUI = true;
        HideAllMainUI();
        BattleManager.instance?.PauseBattle(withTweens: true);
        return Resume;

        void Resume()
        {
            BattleManager.instance?.ResumeBattle();
            UISpeechManager.instance?.ResumeLastTopInstruction(true);
            UISpeechManager.instance?.ResumeTalkIndicatorIfNeed();
            isLockedUI = false;
            ResumeAllMainUI();
        }
    }

    /// <summary>Opens the page on which the warrior's free points are spent.</summary>
    public void OnClickAddPoint()
    {
        if (SceneObject.Create(PointsPage) != null)
            BattleManager.instance?.PauseBattle(withTweens: true);
    }

    /// <summary>A question that comes without a page of its own takes mouse and keys all the same, until it is answered.</summary>
    private void MakeRoomForQuestion()
    {
        var isAsked = UIMessageManager.instance?.YesNo_Group is { IsActive: true, BlocksTouches: true };
        if (isAsked && IsInControl)
        {
            isAsking = true;
            HideAllMainUI();
        }
        else if (isAsking && !isAsked)
        {
            isAsking = false;
            ResumeAllMainUI();
        }
    }
}
