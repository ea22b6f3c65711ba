namespace GreyBastion.Game;

/// <summary>A running talk. It hides the HUD, steps through lines, and ends on the back key or after its last line.</summary>
public sealed class Conversation : Behaviour
{
    private static readonly Singleton<Conversation> singleton = new();

    private readonly Queue<int> lines = [];
    private Action? afterLines,
        skipped;
    private Page? menu;
    private bool isAsking,
        isWatching,
        leadsOn;

    /// <summary>The talk that is running; null when there is none.</summary>
    public static Conversation? current => singleton.Value;

    /// <summary>The keeper who speaks; null for a line without a speaker.</summary>
    public NPCController? Speaker { get; private init; }

    private static InterfaceManager Hud => InterfaceManager.instance!;

    /// <summary>What runs when the talk ends, however that happens. What the player has heard is noted here, so that a crash loses no talk.</summary>
    public Action? Ended { get; set; }

    /// <summary>Starts a talk at an object, ending any other.</summary>
    public static Conversation Begin(SceneObject place, NPCController? speaker = null)
    {
        current?.End();
        return place.Attach(new Conversation { Speaker = speaker });
    }

    /// <summary>Says lines, one a click. Afterwards an action runs, or else the talk ends.</summary>
    /// <param name="leadsOn">Whether the back key skips to that action, as it is what the player came for; otherwise he leaves.</param>
    public void Say(IEnumerable<int> texts, Action? then = null, bool leadsOn = false)
    {
        CloseMenu();
        lines.Clear();
        (this.leadsOn, skipped) = (leadsOn, null);
        foreach (var text in texts)
            lines.Enqueue(text);
        afterLines = then;
        Advance();
    }

    /// <summary>Says one line that is written out. Afterwards an action runs, or another one if the player skips the rest.</summary>
    public void Say(string line, Action then, Action skipped)
    {
        CloseMenu();
        lines.Clear();
        (afterLines, this.skipped, leadsOn) = (then, skipped, false);
        Speaker?.RunTalk(line);
        Print(line);
    }

    /// <summary>Asks a question. The callback gets 1 or 2, unless the player leaves or skips it.</summary>
    public void Ask(string question, string first, string second, Action<int> answered, Action? skipped = null)
    {
        (isAsking, this.skipped) = (true, skipped);
        UISpeechManager.instance?.HideTalkGroup();
        UISpeechManager.instance?.ShowQnA(question, first, second, Answer, isNervous: false);

        void Answer(int answer)
        {
            var isHeard = isAsking;
            isAsking = false;
            if (isHeard)
                answered(answer);
        }
    }

    /// <summary>Shows a page in place of the lines; the talk ends when the page closes.</summary>
    public void Show(Page page)
    {
        CloseMenu();
        UISpeechManager.instance?.HideTalkGroup();
        (menu, page.Closed) = (page, End);
        page.Open();
    }

    /// <summary>Plays a cut-scene in the middle of the talk. Afterwards, also when it was skipped, an action runs.</summary>
    public void Watch(CutsceneScript script, Action then)
    {
        CloseMenu();
        UISpeechManager.instance?.HideTalkGroup();
        BackBtnScript.StaticRemoveExit(GoBack);
        isWatching = true;
        Cutscene.Play(script, GoOn);

        void GoOn()
        {
            isWatching = false;
            if (IsDestroyed)
                return;
            TakeHud();
            then();
        }
    }

    /// <summary>Ends the talk and gives the HUD back.</summary>
    public void End() => Hud.ExitTalk();

    /// <summary>Cleans up when the HUD leaves its talk mode, even if something else ended it.</summary>
    private void Finish()
    {
        CloseMenu();
        OnDestroy();
        Destroy();
        Speaker?.ResumeToIdle();
        Ended?.Invoke();
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        singleton.Value = this;
        TakeHud();
        Hud.HideAllMainUI();
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (isWatching)
            return;
        // A page that was opened from the talk may have given the HUD back on closing.
        if (Hud.uiBattleCanvas.IsShown)
        {
            Hud.HideAllMainUI();
            Hud.isLockedUI = true;
        }
        if (PageStack.Top != null || !UISpeechManager.IsNextPressed || UISpeechManager.IsBackNext)
            return;
        if (isAsking)
            UISpeechManager.instance?.PressAnswer();
        else
            UISpeechManager.instance?.OnClickDialogue();
    }

    /// <inheritdoc/>
    protected override void OnDestroy()
    {
        BackBtnScript.StaticRemoveExit(GoBack);
        SoundHandler.StopSpeaking();
        CloseQuestion();
        if (InterfaceManager.instance is not { } hud)
            return;
        if (hud.onTalkEnd == Finish)
            hud.onTalkEnd = null;
        if (hud.currentTalkHandler != Advance && !isWatching)
            return;
        (hud.isLockedUI, hud.isDuringTalkNPC, hud.currentTalkHandler) = (false, false, null);
        UISpeechManager.instance?.HideTalkGroup();
    }

    private void TakeHud()
    {
        (Hud.isLockedUI, Hud.isDuringTalkNPC, Hud.currentTalkHandler) = (true, true, Advance);
        Hud.onTalkEnd = Finish;
        BackBtnScript.StaticAddExit(GoBack);
    }

    private void GoBack()
    {
        var isNext = UISpeechManager.IsBackNext && !isAsking;
        if (skipped is { } skip && !isNext)
        {
            BackBtnScript.StaticAddExit(GoBack);
            CloseQuestion();
            skipped = null;
            skip();
            return;
        }
        if (!leadsOn && !isNext)
        {
            End();
            return;
        }
        BackBtnScript.StaticAddExit(GoBack);
        if (isNext)
        {
            UISpeechManager.instance?.OnClickDialogue();
            return;
        }
        lines.Clear();
        Advance();
    }

    private void Advance()
    {
        if (isAsking)
            return;
        if (lines.TryDequeue(out var line))
        {
            Speaker?.RunTalk(line);
            Print((Text)line);
            return;
        }
        var next = afterLines ?? End;
        (afterLines, skipped, leadsOn) = (null, null, false);
        next();
    }

    private void Print(string line)
    {
        UISpeechManager.instance?.PrintNPCTalk(line, Speaker?.Name, isSmall: false);
        UISpeechManager.instance?.ShowBackHint(leadsOn || skipped != null ? CutsceneTexts.Skip : BasementTexts.Leave);
    }

    private void CloseQuestion()
    {
        if (!isAsking)
            return;
        isAsking = false;
        UISpeechManager.instance?.OnAnswerButton(1);
    }

    private void CloseMenu()
    {
        menu?.Closed = null;
        menu?.Close();
        menu = null;
    }
}
