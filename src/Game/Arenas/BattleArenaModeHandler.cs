using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A story arena: round after round behind shut gates, then a talk and the way home.</summary>
public sealed class BattleArenaModeHandler(StoryArena arena) : BattleBase
{
    private const float RoundPause = 3.5f,
        TitleTime = 2.5f,
        FromGate = 3,
        SpeakerDistance = 2.4f;

    private readonly List<WaveData> waveData =
    [
        .. arena.Rounds.Select(static ids => new WaveData { numberOfEnemies = ids.Length, enemyIds = ids }),
    ];
    private DetectorHandler champion = null!;
    private double? clearedAt;

    /// <inheritdoc/>
    public override QuestType questType => QuestType.Arena;

    private bool IsFinalRound => progressValue == waveData.Count;

    [MissionMode(QuestType.Arena)]
    private static BattleArenaModeHandler? For(MissionRoom room) => StoryArena.Of(room.Request.RoomId) is { } arena ? new(arena) : null;

    /// <inheritdoc/>
    public override IEnumerator<Wait> InitMission()
    {
        yield return Wait.For(StartRoutine(InitEnemy(waveData, 0)));
        champion = BossFactory.Create(StaticEnemyData.GetEnemyForSpawn(arena.ChampionId, 0), Room.bossSpawnPoint);
        var gate = RoomFactory.AddGates(Room, ChamberRole.Arena)[0];
        playerStartPoint.Position = World.Current.WalkMap.Nearest(gate.Position + gate.Forward * FromGate);
        playerStartPoint.LookAt(Room.bossSpawnPoint.Position);

        // An arena pays no loot.
        foreach (var chest in Battle.treasureBoxItems.ToArray())
            chest.Owner.Destroy();
        hasInit = HasEnemies(waveData);
    }

    /// <inheritdoc/>
    protected override void OnMissionStart()
    {
        if (arena.EndsOnDefeat)
            Battle.onGameOver = () => Tween.Delay(this, RoundPause / 2, End);
        SoundHandler.PlayBackgroundMusic("Boss/bossfight", 1);
        StartRound();
    }

    /// <inheritdoc/>
    protected override void CheckMissionResult()
    {
        if (Cutscene.IsPlaying || Battle.isPauseBattle || Battle.player!.IsDead() || LivingEnemies.Any())
            return;
        if (IsFinalRound)
        {
            onMission = false;
            if (arena.Closing is { } scene)
                Cutscene.Play(scene, End);
            else
                BossCutscenes.PlayDefeat(champion, End);
        }
        else if (Clock.Unpaused >= (clearedAt ??= Clock.Unpaused) + RoundPause)
        {
            (clearedAt, progressValue) = (null, progressValue + 1);
            StartRound();
        }
    }

    /// <inheritdoc/>
    protected override void OnDestroy() => EnemyTargetHandler.instance?.IsBossFight = false;

    private void StartRound()
    {
        DisableAllEnemyAI();
        Battle.enemys.Clear();
        InitPlayer();
        if (IsFinalRound)
        {
            EnemyTargetHandler.instance?.IsBossFight = champion.Owner.IsActive = true;
            BossCutscenes.PlayEntrance([champion], () => BossFactory.StartFight([champion]));
            return;
        }
        var fighters = waveData[progressValue].enemys;
        foreach (var (fighter, point) in fighters.Zip(Room.spawningPoints))
        {
            Spawn(fighter, point.Owner);
            fighter.Owner.LookAt(playerStartPoint.Position);
            fighter.warrior!.warriorName = (Text)DarkZoneTexts.PitFighter;
        }
        Cutscene.Play(scene => ShowRound(scene, fighters[0].Owner), () => StartFight(fighters));
    }

    /// <summary>Every fighter gets a boss's health bar in place of its own.</summary>
    private static void StartFight(List<DetectorHandler> fighters)
    {
        fighters.ForEach(static fighter => fighter.hpBar?.DisableHpBar());
        BossFactory.StartFight(fighters);
    }

    private IEnumerator<Wait> ShowRound(Cutscene scene, SceneObject fighter)
    {
        Cutscene.FadeIn();

        // The arena's title has the screen first.
        if (progressValue == 0)
            yield return scene.PushIn(CameraPose.On(fighter, -50, 4, 1.3f), TitleTime);
        UIMasterMenu.HideTitleImmediately();
        UIMessageManager.instance?.ShowBossName(GameLanguageManager.Format(DarkZoneTexts.Round, ("<NUMBER>", progressValue + 1)));
        SoundHandler.Play("SoundEffect/StageTitle");
        yield return scene.PushIn(CameraPose.On(fighter, 20, 2.6f), 2);
        yield return scene.ReturnToPlayer(0.8f);
    }

    private void End()
    {
        (isFinishedMission, onMission, Battle.onGameOver) = (true, false, null);
        arena.Complete();
        DisableAllEnemyAI();
        Battle.RefreshPlayer();
        InitPlayer();
        Cutscene.Play(Ending, Battle.GiveUpMission);
    }

    private IEnumerator<Wait> Ending(Cutscene scene)
    {
        var actors = new Dictionary<NPCType, SceneObject>();
        foreach (var (index, type) in arena.Ending.Select(static line => line.Speaker).OfType<NPCType>().Distinct().Index())
        {
            var heading = playerStartPoint.Heading + index * 50;
            var place = World.Current.WalkMap.Nearest(playerStartPoint.Position + Angles.Direction(heading) * SpeakerDistance);
            var actor = scene.AddActor(Figures.Enemy((int)type), "Townsfolk", place, heading + 180);
            actor.Play(States.NPC_Talk);
            actors.Add(type, actor.Owner);
        }
        Cutscene.FadeIn();
        yield return Wait.Tick;
        foreach (var (line, speaker) in arena.Ending)
        {
            scene.FrameSpeaker(speaker is { } type ? actors[type] : Battle.player!.Owner, isClose: line % 2 == 0);
            yield return scene.Say(line, (int?)speaker ?? 0, speaker);
        }
        yield return Cutscene.FadeOut();
    }
}
