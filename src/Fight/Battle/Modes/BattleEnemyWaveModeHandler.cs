namespace GreyBastion.Fight;

/// <summary>Wave mode: each wave spawns when the previous one is dead. The last may be a mini-boss.</summary>
public sealed class BattleEnemyWaveModeHandler : BattleBase
{
    private const int CountFrom = 3;
    private const float BossWaveDelay = 5;

    /// <summary>The waves, in order.</summary>
    public required IReadOnlyList<WaveData> waveData { get; init; }

    /// <summary>Whether the last wave is a mini-boss.</summary>
    public bool hasExtraFinalBoss { get; init; }

    private bool hasFinish,
        isLastWaveOut;

    /// <inheritdoc/>
    public override QuestType questType => QuestType.Wave;

    private int CountedWaves => hasExtraFinalBoss ? waveData.Count - 1 : waveData.Count;

    /// <inheritdoc/>
    public override IEnumerator<Wait> InitMission()
    {
        yield return Wait.For(StartRoutine(InitEnemy(waveData, gunmen: 1)));
        hasInit = HasEnemies(waveData);
    }

    /// <inheritdoc/>
    protected override void OnMissionStart() => StartRoutine(RunWaves());

    /// <inheritdoc/>
    public override bool IsDecided => isLastWaveOut && !LivingEnemies.Any();

    /// <inheritdoc/>
    protected override void CheckMissionResult()
    {
        if (hasFinish)
            FinishedMission();
    }

    private IEnumerator<Wait> RunWaves()
    {
        yield return Wait.Seconds(1);
        foreach (var (index, wave) in waveData.Index())
        {
            var isBossWave = index == CountedWaves;
            if (isBossWave)
                WaveWarning.Show(Owner);
            yield return isBossWave ? Wait.Seconds(BossWaveDelay) : Wait.For(StartRoutine(CountDownToWave(CountFrom)));
            var objective = isBossWave ? GameLanguageManager.GetStringById(BattleTexts.EliteIncoming) : WaveText(index + 1, CountedWaves);
            ShowObjective(objective);

            yield return Wait.For(StartRoutine(SpawnWave(wave, isBossWave ? Room.bossSpawnPoint : null)));
            isLastWaveOut = index == waveData.Count - 1;
            yield return Wait.For(StartRoutine(BeatWave(objective)));
        }
        hasFinish = true;
    }

    [MissionMode(QuestType.Wave)]
    private static BattleEnemyWaveModeHandler For(MissionRoom room) =>
        new() { waveData = [.. FloorWaves.Of(room.Request.Floor)], hasExtraFinalBoss = FloorWaves.HasMiniBoss(room.Request.Floor) };
}
