namespace GreyBastion.Game;

/// <summary>
/// Puts words of guidance and of people on screen: what they say, what can be done here, a question, the line at the top with
/// an arrow on the floor, and short notices. What comes after a line is up to whoever said it.
/// </summary>
public sealed partial class UISpeechManager : Behaviour
{
    private const float TapPause = 0.55f, NoticeTime = 3, HighestNotice = 152, FadeIn = 0.4f, FadeOut = 0.3f, LineFade = 0.5f;

    private static readonly Sole<UISpeechManager> sole = new();

    private double spokeAt = double.NegativeInfinity;
    private bool isIndicating, isSuspendIndiator;
    private Action<int>? currentAnswerHandler;
    private Tween answering;

    /// <summary>The one display of the running game.</summary>
    public static UISpeechManager? instance => sole.Value;

    /// <summary>Whether somebody's line can be seen.</summary>
    public bool IsTalking => talkGroup.IsActive || smallTalkGroup.IsActive;

    /// <summary>Shows a line of a talk.</summary>
    /// <param name="content">What is said.</param>
    /// <param name="isSmall">Whether it is only said in passing, at the top of the screen.</param>
    public void PrintNPCTalk(string content, bool isSmall) => PrintNPCTalk(content, null, isSmall);

    /// <inheritdoc cref="PrintNPCTalk(string, bool)"/>
    /// <param name="content">What is said.</param>
    /// <param name="characterName">Who says it; null for nobody in particular.</param>
    /// <param name="isSmall">Whether it is only said in passing, at the top of the screen.</param>
    public void PrintNPCTalk(string content, string? characterName, bool isSmall)
    {
        ForceHideTalkIndicator();
        var label = isSmall ? smallTalkLabel : talkLabel;
        if (isSmall)
        {
            HideTalkGroup();
            Show(smallTalkGroup);
        }
        else
        {
            characterNameGroup.IsActive = characterName != null;
            characterNameLabel.Text = characterName ?? "";
            HideSmallTalkGroup();
            ShowTalkGroup();
        }
        TextInputHelper.InputText(label, content);
        Tween.Cancel(label);
        Tween.Value(label, 0, 1, LineFade, opacity => label.Opacity = opacity);
        spokeAt = Clock.Now;
    }

    /// <summary>Shows the panel of a talk.</summary>
    public void ShowTalkGroup()
    {
        Show(talkGroup);
        World.Current.Interface.Focus(touchTalkScreen);
    }

    /// <summary>Hides the panel of a talk.</summary>
    public void HideTalkGroup() => Hide(talkGroup, () => InterfaceManager.instance?.isDuringTalkNPC = false);

    /// <summary>Hides what was said in passing.</summary>
    public void HideSmallTalkGroup() => Hide(smallTalkGroup);

    /// <summary>The player has read the line. He can't have, as long as it is still fading in.</summary>
    public void OnClickDialogue()
    {
        if (Clock.Now - spokeAt >= TapPause)
            InterfaceManager.instance?.StartTalk();
    }

    /// <summary>Offers what can be done here.</summary>
    public void ShowTalkIndicator()
    {
        isIndicating = true;
        if (!isSuspendIndiator)
            Show(talkIndicatorGroup);
    }

    /// <summary>Takes the offer away.</summary>
    /// <param name="skipChangeIndicating">Whether it is still wanted and may come back.</param>
    /// <param name="suspend">Whether no offer shows until further notice.</param>
    public void StopTalkIndicator(bool skipChangeIndicating, bool suspend)
    {
        isIndicating &= skipChangeIndicating;
        isSuspendIndiator |= suspend;
        ForceHideTalkIndicator();
    }

    /// <summary>Hides the offer for now.</summary>
    public void ForceHideTalkIndicator() => Hide(talkIndicatorGroup);

    /// <summary>Brings an offer back that is still wanted, unless none may show; from now on they may.</summary>
    public void ResumeTalkIndicatorIfNeed()
    {
        if (isIndicating)
            ShowTalkIndicator();
        isSuspendIndiator = false;
    }

    /// <summary>Asks something that has two answers.</summary>
    /// <param name="question">The question.</param>
    /// <param name="ans1">The first answer.</param>
    /// <param name="ans2">The second.</param>
    /// <param name="answered">Hears 1 or 2.</param>
    /// <param name="isNervous">Whether time runs out, which counts as the first answer.</param>
    public void ShowQnA(string question, string ans1, string ans2, Action<int>? answered, bool isNervous)
    {
        currentAnswerHandler = answered;
        TextInputHelper.InputText(mainQuestionLabel, question);
        TextInputHelper.InputText(button_1.Label, ans1);
        TextInputHelper.InputText(button_2.Label, ans2);
        Show(buttonGroup);
        World.Current.Interface.Focus(null);
        answering.Cancel();
        nervousBar.IsActive = isNervous;
        if (isNervous)
            answering = Tween.Value(nervousBar, 1, 0, TimeToAnswer, left => nervousBar.Fill = left).Then(() => OnAnswerButton(1));
    }

    /// <summary>The player, or his silence, has answered.</summary>
    public void OnAnswerButton(int answer)
    {
        if (!buttonGroup.BlocksTouches)
            return;
        answering.Cancel();
        Hide(buttonGroup);
        SoundHandler.instance?.PlayClickNext();
        currentAnswerHandler?.Invoke(answer);
    }

    /// <summary>Shows a notice for a moment.</summary>
    /// <param name="notice">What it says.</param>
    /// <param name="iconType">Its sign: 0 to take note, 1 for a success, 2 for danger.</param>
    public void ShowSharpNotice(string notice, int iconType)
    {
        (sharpIcon.Icon, sharpIcon.Tint) = noticeSigns[Math.Clamp(iconType, 0, noticeSigns.Length - 1)];
        sharpGroup.Line = sharpIcon.Tint.Fade(0.55f);
        TextInputHelper.InputText(sharpText, notice.ToUpperInvariant());
        sharpGroup.Top = MathF.Max(HighestNotice, (InterfaceManager.instance?.BarsEnd ?? 0) + 18);
        CommonUtil.FadeInFromLarge(sharpGroup, FadeOut, 0, 1.25f, 1);
        sharpGroup.IsActive = true;
        Tween.Delay(sharpGroup, NoticeTime, () => CommonUtil.FadeOutAndDisable(sharpGroup, FadeOut));
    }

    /// <summary>Shows or hides the way out of a finished mission.</summary>
    public void ShowExitButton(bool isShown) => exitMissionButton.IsActive = isShown;

    /// <summary>The player leaves a finished mission.</summary>
    public void ExitMissionButton()
    {
        ShowExitButton(false);
        BattleBase.instance?.ExitMissionButton();
    }

    /// <inheritdoc/>
    protected override void OnCreate() => sole.Value = this;

    private static void Show(Element group)
    {
        if (group is { IsActive: true, BlocksTouches: true, Opacity: 1 })
            return;
        CommonUtil.FadeInAndShow(group, FadeIn);
    }

    private static void Hide(Element group, Action? then = null)
    {
        if (group.IsActive)
            CommonUtil.FadeOutAndDisable(group, FadeOut, then);
    }
}
