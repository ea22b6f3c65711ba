using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The card on the basement's HUD with the current hunter task; its board lists them all.</summary>
public sealed class BasementHunterTask : Behaviour
{
    private const int TicksBetweenChecks = 30;

    /// <summary>The room that it leaves at least for the hint or the quest below it.</summary>
    private const float CardBelow = 128,
        Gap = 8;

    private readonly Element card = new Section
    {
        Left = Style.Margin,
        Width = 300,
        Padding = new(16, 12),
        IsActive = false,
    };
    private readonly Element canvas;
    private TextButton? claim;
    private Note? wayToClaim;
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
    protected override void OnCreate()
    {
        Owner.Add(canvas);
        World.Current.Stage.KeepClear(card);
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        canvas.IsShown = canvas.TakesInput = InterfaceManager.instance is { IsInControl: true, uiMainCanvas.IsShown: true };
        canvas.Opacity = InterfaceManager.instance?.uiBattleCanvas.Opacity ?? 0;
        card.Bottom = HomeButtons.CardBottom + MathF.Max(CardBelow, (UIBasementGuidelineHandler.instance?.Height ?? 0) + Gap);
        if (Clock.Ticks % TicksBetweenChecks == 0)
            ShowTask();
        // A gamepad has no pointer to press it with.
        claim?.IsActive = wasOk && !World.Current.Input.UsesPad;
        wayToClaim?.IsActive = wasOk && World.Current.Input.UsesPad;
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
            claim = new TextButton(HomeBaseTexts.Claim)
            {
                IsMain = true,
                IsFocusable = false,
                Height = 34,
                Clicked = OnClickCollect,
            },
            wayToClaim = new Note(HomeBaseTexts.HunterHint),
        ]);
    }
}
