/*
 * Carries a won mission from its counters to the exit. ShowVictory and ShowDarkZoneVictory both
 * call Open, fill the page, call QueueDialogs and save the profile last, so the looted cards are
 * part of that save. QueueDialogs turns pending rewards into the steps queue; Next takes one step
 * per press and calls InternalFinalExit once the queue is empty. The mission field decides where
 * that exit leads. Opening switches the main camera off, and the exit switches it on again.
 */
namespace GreyBastion.Game;

/// <summary>
/// The victory screen: the warrior on a stage, the objectives and the loot. The rules have already granted the rewards; only looted cards
/// and the rewarded-ad item are granted here, each once.
/// </summary>
public sealed partial class QP_MainStoryVictory : Behaviour
{
    /// <summary>
    /// Mission ids from DarkMissions up count as dark in ShowVictory: 110000 raises
    /// darkMissionProgress, 109999 raises mainMissionProgress.
    /// </summary>
    private const int DarkMissions = 110000,
        PiecesToGems = 7003;
    private const float FadeIn = 0.4f,
        FirstStar = 0.7f,
        NextStar = 0.35f,
        ReadyAfter = 1.9f;

    private static readonly Singleton<QP_MainStoryVictory> singleton = new();

    /// <summary>
    /// Dialogs still to show, in the order star reward, cards, held item. QueueDialogs fills the
    /// queue and Next drains it.
    /// </summary>
    private readonly Queue<Action> steps = [];
    /// <summary>
    /// Pieces won per card id. It must be complete before QueueDialogs runs, because Count is
    /// tested there once.
    /// </summary>
    private readonly Dictionary<int, int> cardList = [];
    /// <summary>
    /// Stays null after the dark zone, which is how InternalFinalExit tells the two kinds of
    /// victory apart.
    /// </summary>
    private MapMission? mission;
    private bool isLeaving;

    /// <summary>The open screen.</summary>
    public static QP_MainStoryVictory? instance => singleton.Value;

    private static BattleManager? Battle => BattleManager.instance;

    /// <summary>Opens the screen for a mission whose rewards have been granted.</summary>
    public static void ShowVictory(MapMission mission, MessageMissionEnd missionData)
    {
        // Leaving here keeps a second call, made while the screen is open, from raising
        // totalGameWin again.
        if (Open() is not { } screen)
            return;
        screen.mission = mission;
        var profile = SaveDataManager.GetProfile();
        profile.totalGameWin++;
        // Packs floor and session into one number that sorts by floor first while sessionId stays
        // below 10: floor 3, session 2 gives 32 and floor 4, session 1 gives 41. Math.Max then
        // keeps a replay of an earlier mission from lowering the stored progress.
        var progress = 10 * mission.floorId + mission.sessionId;
        if (mission.missionId >= DarkMissions)
            profile.darkMissionProgress = Math.Max(profile.darkMissionProgress, progress);
        else
            profile.mainMissionProgress = Math.Max(profile.mainMissionProgress, progress);
        screen.Fill(
            GameLanguageManager.GetAreaNameByFloorNumber(mission.floorId, mission.sessionId),
            [
                (GameLanguageManager.GetMissionTypeDesc(BossEncounter.PlayedType(mission)), true),
                (MapMissionHelper.CreateQuestCounterMission(mission.objective2), UIMissionObjectiveInGame.IsMet(1)),
                (MapMissionHelper.CreateQuestCounterMission(mission.objective3), UIMissionObjectiveInGame.IsMet(2)),
            ]
        );
        var (_, xp) = RaidMissionHelper.GetMissionCoinAndXP(mission);
        screen.FillLoot(missionData.addCoin, xp + BattleBase.rewardExp, missionData.loot, BattleBase.instance?.missionAdsRewardIndex ?? -1);
        screen.QueueDialogs(missionData);
        SaveDataManager.SaveUserProfile_Locally();
    }

    /// <summary>Opens the screen at the end of a run through the dark zone.</summary>
    /// <param name="floor">The floor that was crossed.</param>
    public static void ShowDarkZoneVictory(int floor, DarkZoneLoot row, MessageMissionEnd missionData)
    {
        if (Open() is not { } screen)
            return;
        screen.Fill(
            $"{GameLanguageManager.GetStringById(BattleTexts.DarkZone)} {floor}",
            [
                .. row.threeStarQuest.Select(
                    static (quest, line) => (MapMissionHelper.CreateQuestCounterMission(quest), UIMissionObjectiveInGame.IsMet(line))
                ),
            ]
        );
        // Gold comes from BattleBase.rewardGold here, not from missionData.addCoin, and no
        // experience is shown. The -1 is the same ad index that ShowVictory falls back to without
        // a BattleBase.
        screen.FillLoot(BattleBase.rewardGold, 0, missionData.loot, -1);
        screen.QueueDialogs(missionData);
        SaveDataManager.SaveUserProfile_Locally();
    }

    /// <inheritdoc/>
    protected override void OnCreate() => singleton.Value = this;

    /// <summary>Opens the screen; returns null when it is already open.</summary>
    private static QP_MainStoryVictory? Open()
    {
        // A prefab that can't be created also gives null. On success OnCreate has set the
        // singleton by the time Create returns, and the use of instance! below depends on that.
        if (instance != null || SceneObject.Create("Prefabs/UIShare/QP_MainStoryVictory") == null)
            return null;
        SoundHandler.PlayBackgroundMusic(BattleMusic.Victory, 1);
        InterfaceManager.instance?.HideAllMainUI();
        UISpeechManager.instance?.HideTalkGroup();
        foreach (var enemy in Battle?.enemys ?? [])
            if (!enemy.IsDestroyed)
                enemy.Owner.IsActive = false;
        instance!.AssignVictoryPlayer();
        return instance;
    }

    /// <summary>Puts the warrior on the stage in the victory pose.</summary>
    private void AssignVictoryPlayer()
    {
        // Runs before the player check, so the camera is off even without a player;
        // InternalFinalExit switches it on in both cases.
        v3rdPersonCamera.instance?.SetMainCameraEnabled(false);
        if (Battle?.player is not { } player)
            return;
        PlayerRoot.Suspend(player);
        (player.Owner.Position, player.Owner.Heading) = (stage.Position, 172);
        player.isShooting = false;
        player.animatorHandler?.Play("NewVictory");
        player.Owner.SetLayerBelow(player.Owner.Layer);
    }

    /// <summary>Queues the reward dialogs that are shown before the player leaves.</summary>
    private void QueueDialogs(MessageMissionEnd missionData)
    {
        // The reward id is the part before the first '#': "12#5" gives 12. Empty text fails to
        // parse and an id of 0 is skipped, so neither queues a dialog.
        if (missionData.score == 5 && int.TryParse(missionData.threeStarReward.Split('#')[0], out var reward) && reward != 0)
            steps.Enqueue(() => ShowReward(reward));
        if (cardList.Count > 0)
        {
            // The pieces are added now, not when the dialog appears, so the save that follows
            // QueueDialogs includes them even if the player never reaches ShowCards.
            TakeCards();
            steps.Enqueue(ShowCards);
        }
        if (SaveDataManager.GetProfile().gameTracker.holdItem is { itemId: > 0 } held)
            steps.Enqueue(() => Offer(held));
        // Next is registered as the back action at once, but it returns early while nextButton
        // takes no input. Back and button therefore both start to work after ReadyAfter.
        BackBtnScript.StaticAddExit(Next);
        nextButton.TakesInput = false;
        Tween.Delay(
            nextButton,
            ReadyAfter,
            () =>
            {
                nextButton.TakesInput = true;
                World.Current.Interface.Focus(nextButton);
            }
        );
    }

    /// <summary>The pieces of looted cards go to the collection.</summary>
    private void TakeCards()
    {
        var collection = StaticHelper.GetCurrentWarrior().skillCard;
        foreach (var (id, count) in cardList)
        {
            // A card the warrior doesn't own yet is added with its id first, so the count below
            // works on an entry that is in the collection.
            if (!collection.TryGetValue(id, out var card))
                collection.Add(id, card = new QP_CardData { cardId = id });
            card.cardPiece += count;
        }
    }

    /// <summary>Shows the next dialog, or leaves the screen.</summary>
    private void Next()
    {
        if (isLeaving || !nextButton.TakesInput)
            return;
        SoundHandler.instance?.PlayClickNext();
        CloseBox();
        if (steps.TryDequeue(out var step))
        {
            BackBtnScript.StaticAddExit(Next);
            step();
        }
        else
            InternalFinalExit();
    }

    /// <summary>Grants the held item after a rewarded ad.</summary>
    private void SuccessfulGetAdsItem()
    {
        // A null result means that nothing was granted, so the dialog stays as it is. Otherwise
        // the profile is saved again, because the save made on opening came before this item.
        if (GameMissionManager.HandGetMissionAdsHoldItem() is not { })
            return;
        SaveDataManager.SaveUserProfile_Locally();
        SoundHandler.instance?.PlaySuccessGain();
        Unlock();
        Next();
    }

    /// <summary>
    /// The flag is set first, so a further press can't run the exit twice. A mission victory goes
    /// on to the loot boxes, a dark zone victory to the basement.
    /// </summary>
    private void InternalFinalExit()
    {
        isLeaving = true;
        BackBtnScript.StaticRemoveExit(Next);
        if (Battle?.player is { } player)
        {
            player.animatorHandler?.Play("Idle");
            player.RegenAllHp(false);
        }
        v3rdPersonCamera.instance?.SetMainCameraEnabled(true);
        SaveDataManager.GetProfile().userQuestProgressMap.Clear();
        root.Destroy();
        if (mission is { } won)
            UIRandomLoot.ShowLoot(won);
        else
            MapManager.TeleportFloor(MapManager.Basement);
    }
}
