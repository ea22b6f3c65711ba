using System.Numerics;

namespace GreyBastion.Fight;

/// <summary>The base of the defend modes: waves attack a unit that stays in place, and clearing the last wave wins.</summary>
public abstract class BattleDefendModeHandler : BattleGuardModeHandler
{
    private const int CountFrom = 3;
    private const float CalmBeforeWave = 3;

    private readonly AllyArrow arrow = new();
    private bool _hasFinish,
        isLastWaveOut;

    /// <summary>The waves, in order.</summary>
    public required IReadOnlyList<WaveData> waveData { get; init; }

    /// <summary>How many of the enemies may carry guns.</summary>
    protected abstract int Gunmen { get; }

    /// <inheritdoc/>
    public override IEnumerator<Wait> InitMission()
    {
        if (Room.guardedPoint is not { } point)
            yield break;
        PlaceProtected(point);
        yield return Wait.For(StartRoutine(InitEnemy(waveData, Gunmen, Protected)));
        hasInit = HasEnemies(waveData);
    }

    /// <inheritdoc/>
    public override void RefreshInstruction() => ShowObjective(GameLanguageManager.GetMissionTypeDesc(questType), Protected?.Owner);

    /// <inheritdoc/>
    protected override bool IsSafe => isLastWaveOut && !LivingEnemies.Any();

    /// <summary>Creates the defended unit and its surroundings.</summary>
    protected abstract void PlaceProtected(SceneObject point);

    /// <summary>Runs when the last wave is cleared.</summary>
    protected virtual void OnWavesCleared() => FinishedMission();

    /// <inheritdoc/>
    protected override void OnMissionStart()
    {
        base.OnMissionStart();
        StartRoutine(RunWaves());
    }

    /// <inheritdoc/>
    protected override void CheckVictory()
    {
        arrow.Update(Protected!);
        if (!_hasFinish)
            return;
        onMission = false;
        NoteWin();
        OnWavesCleared();
    }

    private IEnumerator<Wait> RunWaves()
    {
        foreach (var (index, wave) in waveData.Index())
        {
            yield return Wait.Seconds(CalmBeforeWave);
            yield return Wait.For(StartRoutine(CountDownToWave(CountFrom)));
            var objective = WaveText(index + 1, waveData.Count);
            ShowObjective(objective);
            yield return Wait.For(StartRoutine(SpawnWave(wave)));
            isLastWaveOut = index == waveData.Count - 1;
            yield return Wait.For(StartRoutine(BeatWave(objective)));
        }
        _hasFinish = true;
    }
}
