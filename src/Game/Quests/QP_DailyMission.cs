/*
 * Shows the day's tasks and the score milestones, and lets the player claim them one by one or all
 * at once. Refresh rebuilds the track and the rows from the user profile, so the page keeps no
 * task state of its own. A claim goes through MessageQuestRewardHandler, whose reply handlers
 * write the new state to the profile and grant the reward. A row can also lead to the place where
 * its task is done, or show a refusal while that place is out of reach.
 */
namespace GreyBastion.Game;

/// <summary>Today's tasks, under the score with its milestones.</summary>
[Template("Prefabs/UIShare/QP_DailyMission")]
public sealed class QP_DailyMission : FullPage
{
    /// <summary>
    /// Lowest values of userIntroStep that open a place: a step equal to the constant already
    /// passes.
    /// </summary>
    private const int SmithStep = 2,
        DarkZoneStep = 13;

    private readonly MilestoneTrack milestones = new();
    private readonly ScrollView rows = new() { Grow = 1 };
    private readonly TextButton claimAll;

    /// <summary>The page.</summary>
    public QP_DailyMission()
        : base(HubTexts.DailyTasks)
    {
        Subtitle = QuestTexts.CountsWhenWon;
        // Hands over the ReadyClaims method and not its result, so the claims are worked out from
        // the profile when it is called, not when the page is built.
        FirstFocus = claimAll = new TextButton(QuestTexts.ClaimAll)
        {
            IsMain = true,
            Clicked = () => RewardDisplay.ClaimAll(ReadyClaims, WhileOpen()),
        };
        BarItem = new Row(24, across: Align.Centre)
        {
            Children = [new TimeLeftLabel(QuestTexts.ResetsIn, static () => VL_TimeUtils.NextDailyReset), claimAll],
        };
        Content = [new Column(Style.Gap) { Grow = 1, Children = [milestones, rows] }];
    }

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <inheritdoc/>
    public override void Refresh()
    {
        // Needs at least two ready rewards; a single one leaves the button inactive.
        claimAll.IsActive = DailyTasks.CountReady(Profile, SoloPlay.IsOn) > 1;
        milestones.Show(
            DailyTasks.Score(Profile),
            DailyTasks.MaxScore(SoloPlay.IsOn),
            Enumerable.Range(0, DailyMilestones.Count).Select(Milestone)
        );
        // Sorts by the numeric order of the states, then puts closed tasks last within a state.
        // Negating the kind reverses the order of ready tasks only: ready kinds 2 and 5 get the
        // keys -2 and -5, so 5 comes first, while in other states 2 does.
        rows.SetChildren(
            from task in DailyTasks.Offered(SoloPlay.IsOn)
            let state = task.State(Profile)
            orderby state, IsClosed(task.Kind), state == RewardState.Ready ? -(int)task.Kind : (int)task.Kind
            select TaskRow(task, state)
        );
    }

    [HubButton(HubSlot.DailyTasks)]
    private static HubLink InHub() =>
        new(static () => new QP_DailyMission().Open()) { Badge = static () => DailyTasks.CountReady(Profile, SoloPlay.IsOn) };

    /// <summary>The finished tasks, and then the next milestone.</summary>
    private static IEnumerable<ReadyClaim> ReadyClaims()
    {
        // The iterator runs on only when the caller asks for the next claim, so the milestone
        // below is checked after the tasks have been handed out.
        foreach (
            var kind in DailyTasks
                .Offered(SoloPlay.IsOn)
                .Where(static task => task.State(Profile) == RewardState.Ready)
                .Select(static task => task.Kind)
        )
            yield return new(kind, onEnd => MessageQuestRewardHandler.SendGetDailyRewardRequest(kind, onEnd));
        // The collected value serves as the zero-based index of the next milestone: at 2, the
        // third is tested. One run yields one milestone at most.
        var milestone = DailyMilestones.Collected(Profile);
        if (DailyMilestones.State(Profile, milestone, SoloPlay.IsOn) == RewardState.Ready)
            yield return new(milestone, onEnd => MessageQuestRewardHandler.SendGetDailyMilestone(milestone, onEnd));
    }

    /// <summary>Opens the place where a task is done; false while it is out of reach.</summary>
    private static bool TryOpenPlace(DailyMission kind) =>
        kind switch
        {
            DailyMission.FinishZombie => !IsClosed(kind) && new UIZombieMap().Open().IsOpen,
            DailyMission.RaidArea => new UIWorldMap().Open().IsOpen,
            DailyMission.FuseItem => new QP_FuseGear(FuseKind.Weapons).Open().IsOpen,
            DailyMission.SellItem => new MassSellPage().Open().IsOpen,
            DailyMission.BuyWeapon => TryOpen(HubSlot.Supplies),
            _ => TryOpen(HubSlot.Play),
        };

    /// <summary>Whether a task's place isn't open to the player yet.</summary>
    private static bool IsClosed(DailyMission kind) => kind == DailyMission.FinishZombie && Profile.userIntroStep < DarkZoneStep;

    /// <summary>
    /// The result tells whether the hub has a button for the slot, not whether a page opened.
    /// </summary>
    private static bool TryOpen(HubSlot slot)
    {
        HubButtons.Find(slot)?.Open();
        return HubButtons.Find(slot) != null;
    }

    /// <summary>
    /// Pairs the score that a milestone needs with its icon. The state is read here once, so the
    /// icon changes only when Refresh builds a new one.
    /// </summary>
    private (int, VL_SimpleItemIcon) Milestone(int index) =>
        (
            DailyMilestones.GetMileStoneRequireScore(index, SoloPlay.IsOn),
            new(
                DailyMilestones.GetRewardForMileStone(Profile, index, SoloPlay.IsOn),
                64,
                DailyMilestones.State(Profile, index, SoloPlay.IsOn),
                () => MessageQuestRewardHandler.SendGetDailyMilestone(index, WhileOpen())
            )
        );

    /// <summary>
    /// A closed task shows the gate text in place of its points. A task that needs others gets null
    /// instead of an action that leads to its place.
    /// </summary>
    private GoalRow TaskRow(DailyTask task, RewardState state)
    {
        var detail = GameLanguageManager.Format(QuestTexts.TaskDetail(task.Kind), ("<REQ>", task.Required));
        var points = GameLanguageManager.Format(QuestTexts.PlusPoints, ("<VALUE>", task.Score));
        return new GoalRow(
            detail,
            $"{(Text)QuestTexts.TaskName(task.Kind)}  ·  {(IsClosed(task.Kind) ? (Text)QuestTexts.GateClosed : points)}",
            task.Progress(Profile),
            task.Required,
            state
        ).Paying(
            DisplayItems.Of([task.Reward]),
            () => MessageQuestRewardHandler.SendGetDailyRewardRequest(task.Kind, WhileOpen()),
            task.NeedsOthers ? null : () => OnClickGoToTarget(task.Kind)
        );
    }

    private static void OnClickGoToTarget(DailyMission kind)
    {
        // The pattern takes in all three kinds before the && applies. This test comes first
        // because TryOpenPlace opens the page as it tests: at step 1 fusing is refused, at step 2
        // it goes on to open.
        if (kind is DailyMission.FuseItem or DailyMission.SellItem or DailyMission.BuyWeapon && Profile.userIntroStep < SmithStep)
            new Refusal(QuestTexts.TalkToGuide).Show();
        else if (!TryOpenPlace(kind))
            new Refusal(kind == DailyMission.FinishZombie ? QuestTexts.GateClosed : QuestTexts.NoKeeper).Show();
    }
}
