namespace GreyBastion.Fight;

/// <summary>
/// The victory screen: the warrior on a stage, the objectives and the loot. The rules have already granted the rewards; only looted cards
/// and the rewarded-ad item are granted here, each once.
/// </summary>
public sealed partial class QP_MainStoryVictory : VictoryPage
{
    private const float FirstStar = 0.7f,
        NextStar = 0.35f,
        ReadyAfter = 1.9f;

    private readonly Queue<Action> steps = [];
    private readonly Dictionary<int, int> cardList = [];
    private Action afterwards = null!;

    /// <summary>Opens the screen for a mission whose rewards have been granted.</summary>
    public static void ShowVictory(MapMission mission, MissionResult result)
    {
        if (OpenOnce() is not { } screen)
            return;
        screen.afterwards = () => UIRandomLoot.ShowLoot(mission);
        screen.Fill(
            GameLanguageManager.GetAreaNameByFloorNumber(mission.floorId, mission.sessionId),
            [
                (GameLanguageManager.GetMissionTypeDesc(BossEncounter.PlayedType(mission)), true),
                (MapMissionHelper.CreateQuestCounterMission(mission.objective2), UIMissionObjectiveInGame.IsMet(1)),
                (MapMissionHelper.CreateQuestCounterMission(mission.objective3), UIMissionObjectiveInGame.IsMet(2)),
            ]
        );
        screen.FillLoot(result.Coins, result.Experience, result.Loot, BattleBase.missionAdsRewardIndex);
        screen.QueueDialogs(result.StarReward);
        if (result.IsFirstWin && TowerProgress.After(mission) == null)
            screen.CelebrateTop(mission);
        // Nothing that is shown as won may be lost if the game ends now.
        SaveDataManager.SaveNow();
    }

    /// <summary>Opens the screen at the end of a run through the dark zone.</summary>
    /// <param name="floor">The floor that was crossed.</param>
    /// <param name="then">Runs when the screen closes.</param>
    public static void ShowDarkZoneVictory(int floor, DarkZoneLoot row, MessageMissionEnd missionData, Action then)
    {
        if (OpenOnce() is not { } screen)
            return;
        screen.afterwards = then;
        screen.Fill(
            $"{GameLanguageManager.GetStringById(BattleTexts.DarkZone)} {floor}",
            [
                .. row.threeStarQuest.Select(
                    static (quest, line) => (MapMissionHelper.CreateQuestCounterMission(quest), UIMissionObjectiveInGame.IsMet(line))
                ),
            ]
        );
        screen.FillLoot(BattleBase.rewardGold, BattleBase.rewardExp, missionData.loot, -1);
        screen.QueueDialogs(int.TryParse(missionData.threeStarReward.Split('#')[0], out var starReward) ? starReward : 0);
        SaveDataManager.SaveNow();
    }

    /// <inheritdoc/>
    protected override void OnBack() => Next();

    /// <inheritdoc/>
    protected override void OnTick() => nextButton.TakesInput = Age >= ReadyAfter;

    /// <inheritdoc/>
    protected override void OnOpen()
    {
        base.OnOpen();
        SoundHandler.PlayBackgroundMusic(BattleMusic.Victory, 1);
    }

    /// <summary>Opens the screen; returns null when it is already open.</summary>
    private static QP_MainStoryVictory? OpenOnce() => QP_MainStoryVictory.instance == null ? new QP_MainStoryVictory().Open() : null;

    /// <summary>Queues the reward dialogs that are shown before the player leaves.</summary>
    private void QueueDialogs(int starReward)
    {
        if (starReward != 0)
            steps.Enqueue(() => ShowReward(starReward));
        foreach (var (id, count) in cardList)
            InventoryDataManager.AddSkillCardToInventory(id, 0, count);
        if (cardList.Count > 0)
            steps.Enqueue(() => QP_CardStarUp.ShowPage(cardList, Next));
        steps.Enqueue(() => VictoryRewardDialog.OfferHeldItem(Next));
    }

    /// <summary>Shows the next dialog, or leaves the screen.</summary>
    private void Next()
    {
        if (!nextButton.TakesInput)
            return;
        if (steps.TryDequeue(out var step))
            step();
        else
            InternalFinalExit();
    }

    private void InternalFinalExit()
    {
        SaveDataManager.GetProfile().userQuestProgressMap.Clear();
        LeaveStage();
        afterwards();
    }
}
