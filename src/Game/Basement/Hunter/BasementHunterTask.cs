namespace GreyBastion.Game;

/// <summary>The card of the current hunter task on the basement's HUD.</summary>
public sealed class BasementHunterTask : Behaviour
{
    private const int TicksBetweenChecks = 30;

    private readonly Element card = new Section
    {
        Right = Style.Margin,
        Top = 357,
        Width = 260,
        Padding = 16,
        IsActive = false,
    };
    private readonly Element canvas;
    private HunterGoal[] shown = [];
    private bool wasOk;

    public BasementHunterTask() => canvas = new SafeArea { Tier = Tier.Hud, Children = [card] };

    /// <summary>Claims the current stage's reward, if its goals are met.</summary>
    public static void OnClickCollect()
    {
        if (HunterTasks.Collect(SaveDataManager.GetProfile()) is not (> 0 and var gems))
            return;
        SaveDataManager.SaveUserProfile_Locally();
        UIPowerEffect.instance.PlayAcquireGemAndStay(gems, needAutoOff: true);
    }

    /// <inheritdoc/>
    protected override void OnCreate() => Owner.Add(canvas);

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        canvas.IsShown = canvas.TakesInput = InterfaceManager.instance is { IsInControl: true, uiMainCanvas.IsShown: true };
        if (canvas.IsShown && Clock.Ticks % TicksBetweenChecks == 0)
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
        (shown, wasOk, card.IsActive) = (goals, isOk, goals.Length > 0);
        card.SetChildren([
            new Heading(HomeBaseTexts.HunterTasks, Style.Body) { Colour = Style.Price },
            new HunterGoals(goals, 8),
            new TextButton(HomeBaseTexts.Claim)
            {
                IsMain = true,
                IsActive = isOk,
                IsFocusable = false,
                Height = 34,
                Clicked = OnClickCollect,
            },
        ]);
    }
}
