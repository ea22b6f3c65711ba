using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The card on the basement's HUD that tells of a completed hunter task; its board lists them all.</summary>
public sealed class BasementHunterTask : Behaviour
{
    private const int TicksBetweenChecks = 30;

    private static readonly Singleton<BasementHunterTask> singleton = new();

    private readonly Element card = new Section
    {
        Left = Style.Margin,
        Bottom = 116,
        Width = 300,
        Padding = 16,
        IsActive = false,
    };
    private readonly Element canvas;
    private KeyCap key = new();
    private HunterGoal[] shown = [];
    private bool wasOk;

    public BasementHunterTask() => canvas = new SafeArea { Tier = Tier.Hud, Children = [card] };

    /// <summary>The card of the basement; null elsewhere.</summary>
    public static BasementHunterTask? instance => singleton.Value;

    /// <summary>Whether a reward is offered.</summary>
    public bool IsShown => card.IsActive;

    /// <summary>Claims the current stage's reward, if its goals are met.</summary>
    public static void OnClickCollect()
    {
        if (HunterTasks.Collect(SaveDataManager.GetProfile()) is not (> 0 and var gems))
            return;
        SaveDataManager.SaveUserProfile_Locally();
        UIPowerEffect.instance.PlayAcquireGemAndStay(gems, needAutoOff: true);
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        singleton.Value = this;
        Owner.Add(canvas);
        World.Current.Stage.KeepClear(card);
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        canvas.IsShown = canvas.TakesInput = InterfaceManager.instance is { IsInControl: true, uiMainCanvas.IsShown: true };
        canvas.IsShown &= UIBasementGuidelineHandler.instance is not { IsShown: true };
        canvas.Opacity = InterfaceManager.instance?.uiBattleCanvas.Opacity ?? 0;
        card.Bottom = HomeButtons.CardBottom;
        key.Show(PlayerAction.FollowHint);
        if (Clock.Ticks % TicksBetweenChecks == 0)
            ShowTask();
    }

    private void ShowTask()
    {
        var profile = SaveDataManager.GetProfile();
        var goals = HunterTasks.Current(profile) is { } stage ? HunterTasks.Goals(stage, StaticHelper.GetCurrentWarrior()) : [];
        if (goals.SequenceEqual(shown))
            return;
        var isOk = HunterTasks.CanCollect(profile);
        // What was already done on arrival gets no fanfare on every visit.
        if (isOk && !wasOk && shown.Length > 0)
            UIPowerEffect.instance.PlayProgressEffect((Text)HomeBaseTexts.TaskComplete);
        (shown, wasOk, card.IsActive) = (goals, isOk, isOk);
        card.SetChildren([
            new Heading(HomeBaseTexts.HunterTasks, Style.Body) { Colour = Style.Price },
            new HunterGoals(goals, 8),
            new TextButton(HomeBaseTexts.Claim)
            {
                IsMain = true,
                IsFocusable = false,
                Height = 34,
                Clicked = OnClickCollect,
                Children = [key = new KeyCap()],
            },
        ]);
    }
}
