/*
 * Lists the beginner's goals with their progress, rewards and a way to the current one. The tutor
 * code from TutorMissionHelper is the index of the current goal: lower indices are done, and a
 * code equal to the list's count means that none is left. Row sends a goal's index to collect its
 * reward, and OnCollected shows the loot and closes the page once nothing more is offered. Go
 * opens the hub page where a goal is reached and, for some goals, a further step on top.
 */
namespace GreyBastion.Game;

/// <summary>The beginner's goals, with a way to each and their rewards.</summary>
[Template("Prefabs/UIShare/QP_TutorMission")]
public sealed class QP_TutorMission : FullPage
{
    private readonly ScrollView rows = new() { Grow = 1 };

    /// <summary>The page.</summary>
    public QP_TutorMission()
        : base(BasementTexts.NewbieGoals)
    {
        (Subtitle, Help, Content) = (LessonTexts.GoalsInOrder, QuestTexts.CountsWhenWon, [rows]);
    }

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <summary>
    /// Needs the training function to be unlocked and a goal to be left. The hub's badge tests this
    /// first, so it does not ask for the state of an index past the end of the list.
    /// </summary>
    private static bool IsOffered =>
        OpenNewFunction.HasPassedThisFunction(NewFunctionType.LeftPanel_Training)
        && TutorMissionHelper.GetTutorCode(Profile) < TutorMissionHelper.listOfTutorMission.Count;

    /// <summary>"Upgrade a piece of gear", for the current goal.</summary>
    public static Text CurrentGoal => TitleOf(TutorMissionHelper.listOfTutorMission[TutorMissionHelper.GetTutorCode(Profile)]);

    /// <inheritdoc/>
    public override void Refresh() =>
        rows.SetChildren(
            from goal in TutorMissionHelper.listOfTutorMission.Index()
            orderby goal.Index < TutorMissionHelper.GetTutorCode(Profile)
            select Row(goal.Item, goal.Index)
        );

    [HubButton(HubSlot.NewbieGoals)]
    private static HubLink InHub() =>
        new(static () => new QP_TutorMission().Open())
        {
            IsShown = static () => IsOffered,
            Badge = static () =>
                IsOffered && TutorMissionHelper.State(Profile, TutorMissionHelper.GetTutorCode(Profile)) == RewardState.Ready ? 1 : 0,
        };

    private static Text TitleOf(TutorMission goal) =>
        GameLanguageManager.Format(LessonTexts.Goal(goal.tutorType), ("<VALUE>", goal.Target));

    private GoalRow Row(TutorMission goal, int index)
    {
        // The bar's target comes from the helper's out value, while the title is formatted with
        // the goal's own Target.
        var progress = TutorMissionHelper.GetTutorGenericProgress(Profile, index, out var target);
        var state = TutorMissionHelper.State(Profile, index);
        // The way to the goal is given for the current index alone; other rows get null.
        return new GoalRow(TitleOf(goal), default, progress, target, state).Paying(
            DisplayItems.Of(goal.Rewards),
            () => MessageContractHandler.SendCollectTutorReward(index, OnCollected),
            index == TutorMissionHelper.GetTutorCode(Profile) ? () => Go(goal.tutorType) : null
        );
    }

    private void OnCollected(List<GameItem> loot)
    {
        RewardDisplay.Show(loot);
        // Collecting the last goal moves the code to the end of the list, so the offer ends and
        // the page closes.
        if (!IsOffered)
            Close();
        WhileOpen()();
    }

    /// <summary>Leads to where a goal is reached.</summary>
    private static void Go(TutorGoal goal)
    {
        // The hub page opens first, so that what follows starts from it. Find may give null, and
        // then nothing is opened at this step.
        HubButtons
            .Find(
                goal switch
                {
                    TutorGoal.SpendPoints => HubSlot.Upgrade,
                    TutorGoal.LearnSkill => HubSlot.Skills,
                    TutorGoal.UpgradeGear or TutorGoal.Salvage or TutorGoal.CombineStones => HubSlot.Bag,
                    _ => HubSlot.Play,
                }
            )
            ?.Open();
        // These three goals have all led to the bag above, and each now starts its own step there.
        // Goals not named here end at their hub page.
        if (goal == TutorGoal.UpgradeGear)
            IntroUpgradeWeaponHandler.TryStart();
        else if (goal == TutorGoal.Salvage)
            new SalvagePage().Open();
        else if (goal == TutorGoal.CombineStones)
            IntroUpgradeMaterialHandler.TryStart();
    }
}
