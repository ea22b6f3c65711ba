/*
 * Runs a mission as a chain of waves. InitMission prepares the enemies and sets hasInit,
 * OnMissionStart starts RunWaves, and that routine counts down, spawns and waits for each wave in
 * turn. It ends the mission only indirectly: it sets hasFinish, which CheckMissionResult reads.
 */
namespace GreyBastion.Game;

/// <summary>Wave mode: each wave spawns when the previous one is dead. The last may be a mini-boss.</summary>
public sealed class BattleEnemyWaveModeHandler : BattleBase
{
    private const int CountDown = 3,
        BigCountDown = 5;
    private const float BetweenEnemies = 0.5f;

    /// <summary>The waves, in order.</summary>
    public required IReadOnlyList<WaveData> waveData { get; init; }

    /// <summary>Whether the last wave is a mini-boss.</summary>
    public bool hasExtraFinalBoss { get; init; }

    private int currentWave;
    private bool hasFinish;

    /// <inheritdoc/>
    public override QuestType questType => QuestType.Wave;

    /// <summary>
    /// The mini-boss is left out of the total: three waves with a boss read 1/2 and 2/2, then the
    /// elite text.
    /// </summary>
    private int CountedWaves => hasExtraFinalBoss ? waveData.Count - 1 : waveData.Count;

    /// <inheritdoc/>
    public override IEnumerator<Wait> InitMission()
    {
        yield return Wait.For(StartRoutine(InitEnemy(waveData, gunmen: 1)));
        // The count is tested too, because All is true for an empty list.
        hasInit = waveData.Count > 0 && waveData.All(static wave => wave.enemys.Count > 0);
    }

    /// <inheritdoc/>
    public override void RefreshMissionProgress(QuestType in_type, int in_value) { }

    /// <inheritdoc/>
    protected override void OnMissionStart() => StartRoutine(RunWaves());

    /// <inheritdoc/>
    protected override void CheckMissionResult()
    {
        if (hasFinish)
            FinishedMission();
    }

    private IEnumerator<Wait> RunWaves()
    {
        yield return Wait.Seconds(1);
        for (; currentWave < waveData.Count; currentWave++)
        {
            var isBig = hasExtraFinalBoss && currentWave == waveData.Count - 1;
            if (isBig)
                WaveWarning.Show(Owner);
            // The second is waited out first and taken off only if the battle isn't paused then,
            // so a pause holds the number where it is.
            for (var left = isBig ? BigCountDown : CountDown; left > 0; left -= Battle.isPauseBattle ? 0 : 1)
            {
                if (!isBig)
                    UISpeechManager.instance?.EnterInstructionDirect(
                        $"{GameLanguageManager.GetStringById(BattleTexts.NextWaveIn)} ... {left}"
                    );
                yield return Wait.Seconds(1);
            }
            var task = isBig
                ? GameLanguageManager.GetStringById(BattleTexts.EliteIncoming)
                : $"{GameLanguageManager.GetStringById(BattleTexts.Wave)} {currentWave + 1}/{CountedWaves}";
            ShowObjective(task);

            Battle.enemys.Clear();
            foreach (var enemy in waveData[currentWave].enemys)
            {
                // Only the mini-boss gets the boss's spawn point; its companions pass null.
                Spawn(enemy, isBig && enemy.roleType == RoleType.Enemy_MiniBoss ? Room.bossSpawnPoint : null);
                yield return Wait.Seconds(BetweenEnemies);
                // A pause also holds back the enemies of this wave that are still to come.
                yield return Wait.Until(static () => !Battle.isPauseBattle);
            }
            // Take(2) stops counting at the second living enemy, which is enough to know whether
            // more than one is left.
            yield return Wait.Until(static () => LivingEnemies.Take(2).Count() < 2);
            // The last one standing is handed to the objective. Nobody is left if the final two
            // fell together, and then the objective stays as it was.
            if (LivingEnemies.FirstOrDefault() is { } last)
                ShowObjective(task, last.Owner);
            yield return Wait.Until(static () => !LivingEnemies.Any());
        }
        hasFinish = true;
    }
}
