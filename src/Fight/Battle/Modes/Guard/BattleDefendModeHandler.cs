using System.Numerics;

namespace GreyBastion.Fight;

/// <summary>The base of the defend modes: waves attack a unit that stays in place, and clearing the last wave wins.</summary>
public abstract class BattleDefendModeHandler : BattleGuardModeHandler
{
    private const int CountFrom = 3;
    private const float CalmBeforeWave = 3,
        AwayDistance = 10;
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

    private bool IsPlayerAway =>
        Protected != null
        && Battle.player is { } player
        && Vector3.Distance(player.Owner.Position, Protected.Owner.Position) > AwayDistance;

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
            ShowObjective(objective, IsPlayerAway ? Protected?.Owner : null);
            yield return Wait.For(StartRoutine(SpawnWave(wave)));
            isLastWaveOut = index == waveData.Count - 1;
            yield return Wait.For(StartRoutine(BeatWave(objective)));
        }
        _hasFinish = true;
    }
}
