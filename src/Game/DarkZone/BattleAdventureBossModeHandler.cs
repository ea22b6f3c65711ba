namespace GreyBastion.Game;

/// <summary>The second map of a dark-zone area: defeat its boss and leave with the loot of the run.</summary>
public sealed class BattleAdventureBossModeHandler() : BattleDarkZoneModeHandler(DarkZoneRun.Maps)
{
    private const int SuccessIcon = 1;
    private const float StartDistance = 8;

    private readonly DarkZoneStory story = DarkZoneStory.Of(Run.Area.Number);
    private DetectorHandler boss = null!;
    private bool isTriggered,
        isBeaten;

    /// <inheritdoc/>
    public override QuestType questType => QuestType.AdventureBoss;

    /// <inheritdoc/>
    public override SceneObject? NextGoal =>
        IsExitOpen ? Room.exitPoint
        : isTriggered ? null
        : Room.bossSpawnPoint;

    /// <inheritdoc/>
    public override bool IsDecided => boss.IsDead();

    [MissionMode(QuestType.AdventureBoss)]
    private static BattleAdventureBossModeHandler For(MissionRoom room) => new();

    /// <inheritdoc/>
    public override IEnumerator<Wait> InitMission()
    {
        yield return Wait.For(StartRoutine(SpawnZombies()));
        boss = BossFactory.Create(Run.Area.Boss, Room.bossSpawnPoint);
        hasInit = true;
    }

    /// <summary>The player arrives with the experience of the first map.</summary>
    public override void AwakeMission()
    {
        base.AwakeMission();
        CurrentGainedExp = Run.Experience;
    }

    /// <inheritdoc/>
    public override void RefreshInstruction()
    {
        if (NextGoal is { } goal)
            ShowObjective((Text)(IsExitOpen ? DarkZoneTexts.ReachExit : DarkZoneTexts.FindBoss), goal);
    }

    /// <inheritdoc/>
    protected override void CheckObjective()
    {
        if (onExitPoint)
            Leave();
        else if (!isTriggered && Room.Plan.At(Battle.player!.Owner.Position)?.Role == Art.ChamberRole.Arena)
            ShowBoss();
        else if (!isBeaten && boss.IsDead())
            EndFight();
    }

    /// <inheritdoc/>
    protected override void OnDestroy()
    {
        base.OnDestroy();
        EnemyTargetHandler.instance?.IsBossFight = false;
    }

    private void ShowBoss()
    {
        isTriggered = true;

        // In the doorway the camera would have no room.
        Battle.player!.StandStill();
        PlayerRoot.PlaceFacing(
            Battle.player,
            World.Current.WalkMap.Nearest(boss.Owner.Position + boss.Owner.Forward * StartDistance),
            boss.Owner.Position
        );
        UISpeechManager.instance?.ClearLastTopInstruction();
        // Where a talk comes first, his music waits for the fight.
        if (story.Before == null)
            SoundHandler.PlayBackgroundMusic(story.Music, 1);
        BossCutscenes.PlayEntrance([boss], story.Before is { } talk ? () => talk.Play(boss, StartBattle) : StartBattle);
    }

    private void StartBattle()
    {
        boss.Owner.IsActive = true;
        EnemyTargetHandler.instance?.IsBossFight = true;
        BossFactory.StartFight([boss]);
        SoundHandler.PlayBackgroundMusic(story.Music, 1);
    }

    /// <inheritdoc/>
    protected override UnpaidWin PendingWin => new() { request = Request };

    private GameActionMultData Request =>
        MessageAdventureHandler.ReportOf(Run.Oxygen, Score() + (UIMissionObjectiveInGame.IsMet(0) ? 0 : MissionRules.FirstMissed));

    private void EndFight()
    {
        isBeaten = true;
        NoteWin();
        AssignFinishAction(Finish);
        BossFactory.EndFight();
        Action then = story.After is { } talk ? () => talk.PlayFallen(boss, PlayFarewell) : ShowExit;
        if (story.Defeat is { } scene)
            Cutscene.Play(scene, then);
        else
            BossCutscenes.PlayDefeat(boss, then);
    }

    private void ShowExit()
    {
        OpenExit();
        Cutscene.current!.Finally(static () => Announce((Text)DarkZoneTexts.ExitOpen));
    }

    private void PlayFarewell()
    {
        if (story.Farewell is { } scene)
            Cutscene.Play(scene, EndGameByStory);
        else
            EndGameByStory();
    }

    private void EndGameByStory()
    {
        FinishedAdventureMission();
        Announce(GameLanguageManager.Format(DarkZoneTexts.AreaComplete, ("<NUM>", Run.Area.Number)));
        CountDown10SecondToExit();
    }

    private static void Announce(string notice)
    {
        UISpeechManager.instance?.ShowSharpNotice(notice, SuccessIcon);
        SoundHandler.Play("SoundEffect/Stage_Complete");
    }

    private void Finish()
    {
        FinishedAdventureMission();
        MessageAdventureHandler.onEndAdventure = OnAdventureEnd;
        MessageManager.SendAction(
            Request,
            onEnd: isGranted =>
            {
                if (isGranted)
                    return;
                MessageAdventureHandler.onEndAdventure = null;
                LeaveUnpaid();
            }
        );
    }

    private void OnAdventureEnd(MessageMissionEnd message)
    {
        CurrentGainedExp = 0;
        QP_MainStoryVictory.ShowDarkZoneVictory(Run.Area.Number, Run.Area.Rules, message, () => UIVictoryManager.ShowZombieClear(message));
    }
}
