/*
 * Lists the main quest's stages as tabs and shows one stage's tasks, rewards and claim button
 * beside them. Refresh rebuilds the tabs and passes the shown stage to ClickTab, which builds the
 * details from the current profile. A claim sends the stage number to MessageQuestRewardHandler;
 * its callback moves the page to the next current stage, announces the rewards and then runs the
 * action from WhileOpen. State, icons and the refusal text are read while building, so a change in
 * the profile shows after a rebuild.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The main quest: its stages, and the tasks and rewards of the chosen one.</summary>
[Template("Prefabs/UIShare/QP_MainMission")]
public sealed class QP_MainMission : FullPage
{
    /// <summary>
    /// Serves both as the height of a tab and as the step for the scroll in OnOpen, so the two stay
    /// in line: stage 5 scrolls down by two tabs with their spacing.
    /// </summary>
    private const float TabHeight = 58;

    private readonly ScrollView tabs = new() { Width = 250 };
    private readonly Column details = new(12) { Grow = 1 };
    private MainQuestStage shown = CurrentOrLast;

    /// <summary>The page on the current stage.</summary>
    public QP_MainMission()
        : base(QuestTexts.MainQuest) => Content = [tabs, details];

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <summary>
    /// Current gives null when no stage is current, and the last stage then stands in. This needs
    /// at least one stage in the list.
    /// </summary>
    private static MainQuestStage CurrentOrLast => MainQuest.Current(Profile) ?? MainQuest.Stages[^1];

    /// <summary>"Stage 3".</summary>
    public static string TitleOf(MainQuestStage stage) => $"{(Text)QuestTexts.Stage} {stage.Number}";

    /// <inheritdoc/>
    public override void Refresh()
    {
        tabs.SetChildren(MainQuest.Stages.Select(Tab));
        // Runs the same path as a click, so the details are rebuilt for the chosen stage and the
        // choice survives a refresh.
        ClickTab(shown);
    }

    /// <inheritdoc/>
    protected override void OnOpen() => Tween.Delay(this, 0.1f, () => tabs.ScrollTo((shown.Number - 3) * (TabHeight + Style.Space)));

    [HubButton(HubSlot.Quests)]
    private static HubLink InHub() =>
        new(static () => new QP_MainMission().Open()) { Badge = static () => MainQuest.IsReady(Profile) ? 1 : 0 };

    /// <summary>What a task asks for.</summary>
    public static string DetailOf(QP_Data_Quest task)
    {
        // A task without a rarity gets an empty rank, so the placeholder in its text is replaced
        // by nothing.
        var rank = task.Rarity is { } rarity
            ? $"<color=#{RarityColor.ConvertRarityToHexColor(rarity)}>{(Text)CommonTexts.Rarity(rarity)}</color>"
            : "";
        return GameLanguageManager.Format(QuestTexts.TaskDetail(KindOf(task)), ("<NUMBER>", task.requiredNumber), ("<RANK>", rank));
    }

    /// <summary>
    /// A task with a rarity takes the wording of NumberOfRankS whatever its own taskType is, and
    /// DetailOf fills in the rank's name. TaskRow uses the same kind for the row's name, so name
    /// and detail agree.
    /// </summary>
    private static MainMissionTask KindOf(QP_Data_Quest task) => task.Rarity == null ? task.taskType : MainMissionTask.NumberOfRankS;

    private static GoalRow TaskRow(QP_Data_Quest task)
    {
        var isDone = task.IsComplete(Profile);
        // The state is Locked even for a finished task, because the reward belongs to the stage;
        // the tick added below shows whether the task is done.
        var row = new GoalRow(QuestTexts.TaskName(KindOf(task)), DetailOf(task), task.Measure(Profile), task.Target, RewardState.Locked);
        row.Add(new Image(isDone ? Icons.Tick : Icons.Unticked, isDone ? Style.Gain : Style.Faint, 30));
        return row;
    }

    private ChoiceTile Tab(MainQuestStage stage)
    {
        var (state, isCurrent) = (stage.State(Profile), stage == MainQuest.Current(Profile));
        // Claimed is tested first, then the current stage, and the rest get a lock. A current
        // stage that is Ready keeps the map icon and also shows the pulsing gift.
        var (icon, tint) =
            state == RewardState.Claimed ? (Icons.Tick, Style.Gain)
            : isCurrent ? (Icons.Map, Style.Accent)
            : (Icons.Lock, Style.Faint);
        // The first function compares with the shown field when it is called, so ClickTab can
        // change the choice without rebuilding the tabs.
        return new ChoiceTile(() => shown == stage, () => ClickTab(stage))
        {
            Grow = null,
            Height = TabHeight,
            Padding = new(18, 0),
            Layout = Layout.Row(14, across: Align.Centre),
            Children =
            [
                new Image(icon, tint, 22),
                new Heading(TitleOf(stage), 18) { Grow = 1, Colour = isCurrent ? Style.TextColour : Style.Dim },
                new Image(Icons.Gift, Style.Price, 22)
                {
                    IsActive = state == RewardState.Ready,
                    Components = [LoopEffect.Pulse(1.25f, 0.5f)],
                },
            ],
        };
    }

    private void ClickTab(MainQuestStage stage)
    {
        shown = stage;
        var state = stage.State(Profile);
        // Some stages give an emote that the player may have already.
        var givesEmote = Profile.userPVPEmoji.GetValueOrDefault(stage.Emote) == 0;
        List<RewardsItemClass> rewards = [Rewards.Of(StaticWeaponData.GEM_ITEMID, stage.Gems), Rewards.Of(stage.Gift, 1)];
        // Once claimed, the emote is in the profile and givesEmote is false, so the second test
        // keeps it among the rewards of a claimed stage. An emote that was owned before the claim
        // is left out until then.
        if (givesEmote || state == RewardState.Claimed)
            rewards.Add(Rewards.Of(Goods.FirstEmote + (int)stage.Emote, 1));
        // Ready alone gives an empty reason. A stage that is current but not Ready asks for its
        // tasks to be finished, and any other unclaimed one is not yet open.
        Text refusal =
            state == RewardState.Ready ? default(Text)
            : state == RewardState.Claimed ? QuestTexts.Claimed
            : stage == MainQuest.Current(Profile) ? QuestTexts.FinishTasksFirst
            : QuestTexts.NotYet;
        details.SetChildren([
            new StageBanner(stage) { Grow = 1 },
            .. stage.Tasks.Select(TaskRow),
            new Panel
            {
                Padding = 20,
                Layout = Layout.Row(14, across: Align.Centre),
                Children =
                [
                    new Heading(QuestTexts.Rewards, 18) { Width = 100 },
                    .. DisplayItems.Of(rewards).Select(reward => new VL_SimpleItemIcon(reward, 84, state, Claim)),
                    new Image(Icons.Soul, Style.Accent, 40),
                    new Column(0)
                    {
                        Grow = 1,
                        Children = [new Heading($"+{MainQuest.AbilityPoints}"), new Note(QuestTexts.AttributePoints)],
                    },
                    new TextButton(state == RewardState.Claimed ? QuestTexts.Claimed : QuestTexts.Claim)
                    {
                        IsMain = true,
                        TakesQuickPresses = true, // The next stage may be ready as well.
                        Width = 240,
                        Height = 56,
                        DisabledReason = () => refusal,
                        Clicked = Claim,
                    },
                ],
            },
        ]);

        // Captures the stage and givesEmote of this build, so the reply is handled for the stage
        // that was claimed even if the player has clicked another tab meanwhile.
        void Claim() =>
            MessageQuestRewardHandler.SendGetMainQuestRewardRequet(
                stage.Number,
                isPaid =>
                {
                    // Must come before the action of WhileOpen, since it sets the stage that the
                    // page is to show next.
                    OnHandleCompleteReward(stage, isPaid, givesEmote);
                    WhileOpen()();
                }
            );
    }

    /// <summary>
    /// Takes hasNewEmote as it was before the claim; asking the profile now could find the emote
    /// already paid and skip its notice. An unpaid claim changes nothing here.
    /// </summary>
    private void OnHandleCompleteReward(MainQuestStage stage, bool isPaid, bool hasNewEmote)
    {
        if (!isPaid)
            return;
        shown = CurrentOrLast;
        // Uses the claimed stage, as the shown field may already point to the next one.
        UIPowerEffect.instance.PlayProgressEffect(GameLanguageManager.Format(QuestTexts.StageComplete, ("<NUMBER>", stage.Number)));
        RewardDisplay.Announce(Rewards.Of(StaticWeaponData.GEM_ITEMID, stage.Gems), Rewards.Of(stage.Gift, 1));
        if (hasNewEmote)
            UIReceiveItemNotice.instance.AddNotice(GameValueType.Emoji, (int)stage.Emote, 1);
    }
}
