namespace GreyBastion.Fight;

/// <summary>Kill mode: kill every enemy in the room. A final wave may follow.</summary>
public sealed class BattleKillEnemyModeHandler : BattleBase
{
    private const int Gunmen = 3,
        FirstMiniBossFloor = 4;

    /// <summary>The last wave; empty for none.</summary>
    public WaveData finalWave { get; init; } = new();

    private int goal;
    private bool nowFinalBoss,
        isFinalWaveComing;
    private EnemyFinder? finder;

    /// <summary>The enemies of traps that were set off, until they appear.</summary>
    private static int Coming => GameAreaManager.areaManagers.Sum(static area => area.ComingEnemies);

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
        var last = LivingEnemies.Take(2).ToList() is [var only] ? only.Owner : null;
        ShowObjective(ProgressText(nowFinalBoss ? BattleTexts.FinalWave : BattleTexts.DefeatEnemies, goal), last);
    }

    /// <inheritdoc/>
    protected override void OnMissionStart() => (goal, finder) = (Battle.enemys.Count, new(RefreshInstruction));

    /// <inheritdoc/>
    public override bool IsDecided =>
        !isFinalWaveComing && (nowFinalBoss || finalWave.enemys.Count == 0) && Coming == 0 && !LivingEnemies.Any();

    /// <inheritdoc/>
    protected override void CheckMissionResult()
    {
        finder!.Update(LivingEnemies);
        var left = LivingEnemies.Count() + Coming;
        var total = progressValue + left;
        if (total > goal || (left == 0 && total < goal && !isFinalWaveComing))
        {
            goal = total;
            RefreshInstruction();
        }
        if (isFinalWaveComing || (progressValue < goal && left > 0))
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
