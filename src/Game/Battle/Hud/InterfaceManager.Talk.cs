namespace GreyBastion.Game;

/// <content>Talks with those who stand around.</content>
public sealed partial class InterfaceManager
{
    /// <summary>The next step of a talk. Whoever starts a talk puts it here, and takes it away when the talk is over.</summary>
    public Action? currentTalkHandler { get; set; }

    /// <summary>Whether somebody talks to the player.</summary>
    public bool isDuringTalkNPC { get; set; }

    /// <summary>Starts a talk, or goes on with it. One that fails gives the player his hands back.</summary>
    public void StartTalk()
    {
        isDuringTalkNPC = true;
        if (currentTalkHandler is not { } next)
        {
            ExitTalk(skipTalkIndicator: true);
            return;
        }
        try
        {
            next();
        }
        catch (Exception error)
        {
            Debug.LogError($"{error}");
            ExitTalk(skipTalkIndicator: false);
        }
    }

    /// <summary>Ends a talk.</summary>
    /// <param name="skipTalkIndicator">Whether the offer to talk again stays away.</param>
    public void ExitTalk(bool skipTalkIndicator)
    {
        isDuringTalkNPC = isLockedUI = false;
        ResumeAllMainUI();
        if (UISpeechManager.instance is not { } speech)
            return;
        speech.HideSmallTalkGroup();
        if (!skipTalkIndicator)
            speech.ResumeTalkIndicatorIfNeed();
    }
}
