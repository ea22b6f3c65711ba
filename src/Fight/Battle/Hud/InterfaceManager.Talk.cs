namespace GreyBastion.Fight;

/// <content>Dialogue with NPCs.</content>
public sealed partial class InterfaceManager
{
    /// <summary>The next step of the current dialogue; set by the NPC that starts it and cleared when it ends.</summary>
    public Action? currentTalkHandler { get; set; }

    /// <summary>Whether a dialogue is running.</summary>
    public bool isDuringTalkNPC { get; set; }

    /// <summary>Cleans up after a talk that has taken the HUD for itself; null while none has.</summary>
    public Action? onTalkEnd { get; set; }

    /// <summary>Starts or advances a dialogue. If the step throws, the dialogue ends and the player regains control.</summary>
    public void StartTalk()
    {
        isDuringTalkNPC = true;
        if (currentTalkHandler is not { } next)
        {
            ExitTalk();
            return;
        }
        try
        {
            next();
        }
        catch (Exception error)
        {
            Debug.LogException("Dialogue", error);
            ExitTalk();
        }
    }

    /// <summary>Ends the dialogue.</summary>
    public void ExitTalk()
    {
        onTalkEnd?.Invoke();
        isDuringTalkNPC = isLockedUI = false;
        ResumeAllMainUI();
        UISpeechManager.instance!.HideSmallTalkGroup();
    }
}
