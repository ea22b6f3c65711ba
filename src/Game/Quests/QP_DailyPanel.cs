/*
 * Shows up to five blocks with the player's next goals, each of which opens its own page when
 * used. Step calls RefreshProgress at intervals, and that sets each block's visibility and content
 * from the profile. When only one block may show, KeepMostImportant then hides the rest. The daily
 * counts also come from the server: a request goes out once per visit, or again when
 * ALLOW_FRESH_DAILYMISSION is set, and its reply handler updates the profile that later refreshes
 * read.
 */
using System.Runtime.CompilerServices;
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The side panel of the hub and the basement: what to do next, and where a reward waits.</summary>
public sealed class QP_DailyPanel : Column
{
    /// <summary>
    /// Refreshes fall on ticks that are multiples of this number.
    /// </summary>
    private const int TicksBetweenRefreshes = 30;

    /// <summary>
    /// The box lets the setter change the flag in place. Panels that read the same box share it, so
    /// the first one to send a request clears it for the others.
    /// </summary>
    private static readonly WorldLocal<StrongBox<bool>> isProgressStale = new(static () => new());

    private readonly QuestBlock mainQuestBlock = new(Icons.Map, static () => new QP_MainMission().Open(), HubSlot.Quests),
        tutorBlock = new(Icons.Aim, static () => HubButtons.Find(HubSlot.NewbieGoals)?.Open(), HubSlot.NewbieGoals),
        dailyBlock = new(Icons.Tick, static () => new QP_DailyMission().Open(), HubSlot.DailyTasks),
        questBoard = new(Icons.Waypoint, static () => new UI_MasterQuestBox().Open()),
        rankBlock = new(Icons.Trophy, static () => new UI_RankUpDetail().Open());

    /// <summary>
    /// In order of importance: KeepMostImportant takes the first match, so moving a block changes
    /// which one wins.
    /// </summary>
    private readonly QuestBlock[] blocks;
    private readonly Func<bool> isAtHome;
    private readonly bool showsOne;
    /// <summary>
    /// Belongs to one visit: it is cleared whenever the panel is refreshed away from home or during
    /// loading.
    /// </summary>
    private bool hasAskedProgress;

    /// <summary>A panel that shows while its home is the running scene.</summary>
    /// <param name="showsOne">Whether only the most important block is shown.</param>
    public QP_DailyPanel(Func<bool> isAtHome, bool showsOne = false)
    {
        (this.isAtHome, this.showsOne, Width) = (isAtHome, showsOne, 300);
        Children = blocks = [mainQuestBlock, tutorBlock, dailyBlock, questBoard, rankBlock];
    }

    /// <summary>Makes the next refresh ask the server for the daily progress again, as after a raid.</summary>
    public static bool ALLOW_FRESH_DAILYMISSION
    {
        get => isProgressStale.Value.Value;
        set => isProgressStale.Value.Value = value;
    }

    /// <summary>The panel on the basement's HUD.</summary>
    internal static QP_DailyPanel InBasement() =>
        new(static () => MapManager.Scene == MapManager.Basement && !HasHint, showsOne: true) { Left = Style.Margin, Bottom = 116 };

    /// <summary>Whether a hint has taken the panel's place.</summary>
    private static bool HasHint => UIBasementGuidelineHandler.instance is { IsShown: true };

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <summary>Reads all blocks afresh; once per visit it also asks the server for the daily progress.</summary>
    public void RefreshProgress()
    {
        // The profile is tested first, as everything below reads it. Hiding the blocks here also
        // stops Step from refreshing on each tick away from home, since it does so only while a
        // block is active.
        if (!SaveDataManager.HasProfile || !isAtHome() || MapManager.onLoading)
        {
            hasAskedProgress = false;
            foreach (var block in blocks)
                block.IsActive = false;
            return;
        }
        // These calls set the visibility of all blocks anew, which brings back those that
        // KeepMostImportant hid last time. So it has to run after them.
        RefreshMainQuest();
        RefreshTutorBlock();
        RefreshDailyProgress();
        RefreshQuestBoard();
        RefreshRank();
        if (!showsOne)
            return;
        Bottom = HomeButtons.CardBottom;
        KeepMostImportant();
    }

    /// <inheritdoc/>
    protected override void ActiveChanged()
    {
        base.ActiveChanged();
        Animate();
    }

    /// <inheritdoc/>
    protected override bool Step()
    {
        // Away from home something else takes the panel's place, so it is hidden at once.
        if (Clock.Ticks % TicksBetweenRefreshes == 0 || !isAtHome() && Array.Exists(blocks, static block => block.IsActive))
            RefreshProgress();
        return true;
    }

    private void KeepMostImportant()
    {
        // A waiting block beats an earlier one that isn't: with the main quest shown but not
        // waiting and the daily tasks waiting, the daily block stays. If no block is active, the
        // result is null and all stay hidden.
        var kept =
            Array.Find(blocks, static block => block.IsActive && block.IsWaiting) ?? Array.Find(blocks, static block => block.IsActive);
        foreach (var block in blocks)
            block.IsActive = block == kept;
    }

    private void RefreshMainQuest()
    {
        var stage = MainQuest.Current(Profile);
        // An active block implies a stage, which the null-forgiving uses below rely on.
        mainQuestBlock.IsActive = stage != null && FeatureLocks.IsOpen(Profile, NewFunctionType.LeftPanel_MainMission);
        if (mainQuestBlock.IsActive)
            mainQuestBlock.Show(
                QP_MainMission.TitleOf(stage!),
                stage!.Tasks.Count(task => task.IsComplete(Profile)),
                stage.Tasks.Count,
                MainQuest.IsReady(Profile) ? 1 : 0,
                stage.Tasks.FirstOrDefault(task => !task.IsComplete(Profile)) is { } next ? QP_MainMission.DetailOf(next) : default(Text)
            );
    }

    private void RefreshRank()
    {
        rankBlock.IsActive = UI_RankUpDetail.NextRank() is not null;
        // The pattern matches only when there is a next rank, so it is also the null check. The
        // total is fixed at 2.
        if (UI_RankUpDetail.NextRank() is var (title, done, next))
            rankBlock.Show(title, done, 2, 0, next);
    }

    private void RefreshTutorBlock()
    {
        // Assigns the visibility and tests it in one step. The goal number is the tutor code plus
        // one, so code 0 reads as 1, and a button without a badge counts as 0.
        if (tutorBlock.IsActive = HubButtons.IsShown(HubSlot.NewbieGoals))
            tutorBlock.Show(
                $"{(Text)LessonTexts.Goals} {TutorMissionHelper.GetTutorCode(Profile) + 1}",
                QP_TutorMission.CurrentGoal,
                HubButtons.Find(HubSlot.NewbieGoals)!.Badge?.Invoke() ?? 0
            );
    }

    private void RefreshDailyProgress()
    {
        // While the feature is locked no request is sent and the flags stay as they are, so the
        // first refresh after it opens can still ask.
        if (!(dailyBlock.IsActive = FeatureLocks.IsOpen(Profile, NewFunctionType.LeftPanel_DailyMission)))
            return;
        var tasks = DailyTasks.Offered(SoloPlay.IsOn).ToList();
        dailyBlock.Show(
            HubTexts.DailyTasks,
            tasks.Count(task => task.State(Profile) != RewardState.Locked),
            tasks.Count,
            DailyTasks.CountReady(Profile, SoloPlay.IsOn)
        );
        // Skips when this visit has already asked and nobody wants fresh counts, or while another
        // request is running. In the second case the flags aren't touched, so a later refresh
        // tries again.
        if (hasAskedProgress && !ALLOW_FRESH_DAILYMISSION || MessageManager.inst.IsRequesting)
            return;
        (hasAskedProgress, ALLOW_FRESH_DAILYMISSION) = (true, false);
        // The callback is empty because the reply handler stores the counts in the profile, and
        // the next regular refresh shows them.
        MessageQuestRewardHandler.SendRequestDailyMissionProgress(static () => { });
    }

    private void RefreshQuestBoard()
    {
        // Has to come before Tracked is read, so that a quest that has just become due can appear
        // at once.
        StaticMasterQuest.ScanMasterQuest(Profile);
        var quest = MasterQuestHelper.Tracked;
        questBoard.IsActive = quest != null;
        // The text describes the tracked quest only, but the count covers all held quests that are
        // still new.
        if (quest != null)
            questBoard.Show(
                quest.questId,
                MasterQuestHelper.Describe(quest, quest.currentObjectiveId),
                Profile.masterQuestMap.Values.Count(static held => held.isNewQuest)
            );
    }
}
