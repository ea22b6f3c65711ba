namespace GreyBastion.Fight;

/// <summary>
/// Shows dialogue, questions, the instruction line with its floor arrow, and short notices. The caller decides what
/// follows a line.
/// </summary>
public sealed partial class UISpeechManager : Behaviour
{
    private const float TapPause = 0.55f,
        NoticeTime = 3,
        NoticePatience = 20,
        FadeIn = 0.4f,
        FadeOut = 0.3f,
        LineFade = 0.5f;

    private static readonly Singleton<UISpeechManager> singleton = new();

    private double spokeAt = double.NegativeInfinity;
    private Action<int>? currentAnswerHandler;
    private Tween answerTimer;

    /// <summary>The one display of the running game.</summary>
    public static UISpeechManager? instance => singleton.Value;

    /// <summary>Whether a line of dialogue is visible.</summary>
    public bool IsTalking => talkGroup.IsActive || smallTalkGroup.IsActive;

    /// <summary>Shows a line of dialogue.</summary>
    /// <param name="content">What is said.</param>
    /// <param name="characterName">Who says it; null for nobody in particular.</param>
    /// <param name="isSmall">Whether it is a short remark at the top of the screen.</param>
    public void PrintNPCTalk(string content, string? characterName, bool isSmall)
    {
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
            backHint.IsActive = false;
            HideSmallTalkGroup();
            ShowTalkGroup();
        }
        TextInputHelper.InputText(label, content);
        Tween.Cancel(label);
        Tween.Value(label, 0, 1, LineFade, opacity => label.Opacity = opacity);
        spokeAt = Clock.Now;
    }

    /// <summary>Says over the line what the back key does.</summary>
    public void ShowBackHint(Text action)
    {
        var input = World.Current.Input;
        (backAction.Text, backHint.IsActive) = (action, !input.UsesTouch && !IsBackNext);
        (backKey.KeyName, backKey.IsOnPad) = input.UsesPad
            ? (PadInput.Buttons[Gamepad.Right].Label, true)
            : (KeyBindings.LabelOf(Key.Escape), false);
    }

    /// <summary>Shows the dialogue panel.</summary>
    public void ShowTalkGroup()
    {
        Show(talkGroup);
        World.Current.Interface.Focus(touchTalkScreen);
    }

    /// <summary>Hides the dialogue panel.</summary>
    public void HideTalkGroup() => Hide(talkGroup, () => InterfaceManager.instance!.isDuringTalkNPC = false);

    /// <summary>Hides the short remark.</summary>
    public void HideSmallTalkGroup() => Hide(smallTalkGroup);

    /// <summary>
    /// Whether a button that starts a talk was pressed, since it also advances the talk. The gamepad's lower one presses the focus anyway.
    /// </summary>
    public static bool IsNextPressed =>
        KeyBindings.Current.WasPressed(PlayerAction.Use) || PadButton != PadInput.Buttons[Gamepad.Lower] && PadButton.WasPressed;

    /// <summary>Whether the gamepad's back button starts talks, and so leads on rather than away.</summary>
    public static bool IsBackNext => World.Current.Input.UsesPad && PadButton == PadInput.Buttons[Gamepad.Right];

    private static PadInput PadButton => PadBindings.Current[BindFunction.Bind_Communicate];

    /// <summary>Advances the dialogue, unless the line is still fading in.</summary>
    public void OnClickDialogue()
    {
        if (Clock.Now - spokeAt >= TapPause)
            InterfaceManager.instance!.StartTalk();
    }

    /// <summary>Asks a question with two answers.</summary>
    /// <param name="question">The question.</param>
    /// <param name="ans1">The first answer.</param>
    /// <param name="ans2">The second.</param>
    /// <param name="answered">Called with 1 or 2.</param>
    /// <param name="isNervous">Whether time runs out, which counts as the first answer.</param>
    public void ShowQnA(string question, string ans1, string ans2, Action<int>? answered, bool isNervous)
    {
        currentAnswerHandler = answered;
        TextInputHelper.InputText(mainQuestionLabel, question);
        TextInputHelper.InputText(button_1.Label, ans1);
        TextInputHelper.InputText(button_2.Label, ans2);
        Show(buttonGroup);
        World.Current.Interface.Focus(null);
        answerTimer.Cancel();
        nervousGroup.IsActive = isNervous;
        if (isNervous)
            answerTimer = Tween.Value(nervousBar, TimeToAnswer, 0, TimeToAnswer, CountDown).Then(() => OnAnswerButton(1));
    }

    /// <summary>Gives the focused answer, or first shows which that is, for the key that leads through the talk.</summary>
    public void PressAnswer()
    {
        var ui = World.Current.Interface;
        if (ui.Focused is Button answer && (answer == button_1 || answer == button_2))
            answer.ClickByShortcut();
        else
            ui.Focus(button_1);
    }

    /// <summary>Handles an answer, or the timeout.</summary>
    public void OnAnswerButton(int answer)
    {
        if (!buttonGroup.BlocksTouches)
            return;
        answerTimer.Cancel();
        Hide(buttonGroup);
        SoundHandler.instance?.PlayClickNext();
        currentAnswerHandler?.Invoke(answer);
    }

    /// <summary>Shows a notice for a moment.</summary>
    /// <param name="notice">What it says.</param>
    /// <param name="iconType">Its icon: 0 information, 1 success, 2 danger.</param>
    public void ShowSharpNotice(string notice, int iconType)
    {
        Headlines.Say(
            new(Show, () => Fades.FadeOutAndDisable(sharpGroup, Headlines.Pause), ReadingTime.Of(notice, NoticeTime))
            {
                Rank = HeadlineRank.Now,
                Patience = NoticePatience,
            }
        );

        void Show()
        {
            (sharpIcon.Icon, sharpIcon.Tint) = noticeSigns[Math.Clamp(iconType, 0, noticeSigns.Length - 1)];
            sharpGroup.Line = sharpIcon.Tint.Fade(0.55f);
            TextInputHelper.InputText(sharpText, notice.ToUpperInvariant());
            sharpGroup.Top = ScreenPlaces.Headline;
            Fades.FadeInFromLarge(sharpGroup, FadeOut, 0, 1.25f, 1);
            sharpGroup.IsActive = true;
        }
    }

    /// <summary>Shows or hides the button that leaves a finished mission.</summary>
    public void ShowExitButton(bool isShown) => exitMissionButton.IsActive = isShown;

    /// <summary>The player leaves a finished mission.</summary>
    public void ExitMissionButton()
    {
        ShowExitButton(false);
        BattleBase.instance?.ExitMissionButton();
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        singleton.Value = this;
        World.Current.Stage.KeepClear(topPlate, distanceGroup, sharpGroup);
    }

    private void CountDown(float left) =>
        (nervousBar.Fill, countDownLabel.Text) = (left / TimeToAnswer, CommonUtil.ConvertSecToTimeStringNervous(left));

    private static void Show(Element group)
    {
        if (group is { IsActive: true, BlocksTouches: true, Opacity: 1 })
            return;
        Fades.FadeInAndShow(group, FadeIn);
    }

    private static void Hide(Element group, Action? then = null)
    {
        if (group.IsActive)
            Fades.FadeOutAndDisable(group, FadeOut, then);
    }
}
