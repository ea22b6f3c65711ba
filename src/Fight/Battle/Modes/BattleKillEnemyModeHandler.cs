namespace GreyBastion.Fight;

/// <summary>Kill mode: kill every enemy in the room. A final wave may follow.</summary>
public sealed class BattleKillEnemyModeHandler : BattleBase
{
    private const int Gunmen = 3,
        FirstMiniBossFloor = 4;

    private const int TicksBetweenSearches = 15;

    /// <summary>Seconds without an enemy in sight after which an arrow leads to the nearest one.</summary>
    private const float SearchTime = 5;
    private const float SightRange = 14,
        FoundRange = 7;

    /// <summary>The last wave; empty for none.</summary>
    public WaveData finalWave { get; init; } = new();

    private int goal;
    private bool nowFinalBoss,
        isFinalWaveComing;
    private SceneObject? leadsTo;
    private double sawEnemyAt;

    /// <inheritdoc/>
    public override QuestType questType => QuestType.Kill;

    /// <inheritdoc/>
    public override IEnumerator<Wait> InitMission()
    {
        yield return Wait.For(StartRoutine(Spawner.InitEnemy()));
        yield return Wait.For(StartRoutine(InitEnemy([finalWave], Gunmen)));
        hasInit = Battle.enemys.Count > 0;
    }

    /// <inheritdoc/>
    public override void RefreshMissionProgress(QuestType in_type, int in_value) => CountProgress(in_type, in_value);

    /// <inheritdoc/>
    public override void RefreshInstruction()
    {
        if (isFinishedMission)
            return;
        var last = goal == progressValue + 1 ? LivingEnemies.FirstOrDefault()?.Owner : null;
        ShowObjective(ProgressText(nowFinalBoss ? BattleTexts.FinalWave : BattleTexts.DefeatEnemies, goal), last);
    }

    /// <inheritdoc/>
    protected override void OnMissionStart() => (goal, sawEnemyAt) = (Battle.enemys.Count, Clock.Now);

    /// <inheritdoc/>
    protected override void CheckMissionResult()
    {
        if (Clock.Ticks % TicksBetweenSearches == 0)
            LeadToEnemies();
        var living = LivingEnemies.Count();
        if (progressValue + living > goal)
        {
            goal = progressValue + living;
            RefreshInstruction();
        }
        if (isFinalWaveComing || (progressValue < goal && living > 0))
            return;
        if (!nowFinalBoss && finalWave.enemys.Count > 0)
            StartFinalWave();
        else
        {
            if (nowFinalBoss)
                MapManager.PlayFloorMusic();
            FinishedMission();
        }
    }

    /// <summary>
    /// Shows a player who has lost his way where the nearest enemy is, until he stands before it. Behind a shut gate, what opens that comes
    /// first.
    /// </summary>
    private void LeadToEnemies()
    {
        if (Battle.player?.Owner is not { } player || UISpeechManager.instance is not { IsHinting: false, arrowHandler: var arrow })
            return;
        var goals = GameAreaManager.GateOpeners.ToList();
        if (goals.Count == 0)
            goals.AddRange(LivingEnemies.Select(static enemy => enemy.Owner));
        if (goals.Count == 0 || LivingEnemies.Any(IsSeen))
        {
            sawEnemyAt = Clock.Now;
            StopLeading();
        }
        else if (leadsTo != null && !goals.Contains(leadsTo))
            StopLeading();
        else if (Clock.Now > sawEnemyAt + SearchTime && arrow.Distance == null)
        {
            leadsTo = goals.MinBy(goal => Vector3.DistanceSquared(goal.Position, player.Position))!;
            arrow.PointAt(leadsTo);
        }

        // Another one in plain sight needs no arrow to the one behind the wall.
        bool IsSeen(DetectorHandler enemy) =>
            Vector3.Distance(enemy.Owner.Position, player.Position) < (enemy.Owner == leadsTo ? FoundRange : SightRange)
            && EnemyTargetHandler.IsInView(enemy)
            && World.Current.WalkMap.IsStraight(player.Position, enemy.Owner.Position);
    }

    private void StopLeading()
    {
        if (leadsTo != null)
            RefreshInstruction();
        leadsTo = null;
    }

    private void StartFinalWave()
    {
        nowFinalBoss = isFinalWaveComing = true;
        progressValue = 0;
        WaveWarning.Show(Owner);
        Tween.Delay(
            Owner,
            2,
            () =>
            {
                foreach (var enemy in finalWave.enemys)
                    Spawn(enemy, Room.bossSpawnPoint);
                (goal, isFinalWaveComing) = (finalWave.enemys.Count, false);
                RefreshInstruction();
            }
        );
    }

    [MissionMode(QuestType.Kill)]
    private static BattleKillEnemyModeHandler For(MissionRoom room) =>
        new() { finalWave = room.Request.Floor >= FirstMiniBossFloor ? FloorWaves.MiniBoss(room.Request.Floor) : new() };
}
