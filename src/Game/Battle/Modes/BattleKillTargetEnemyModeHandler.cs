namespace GreyBastion.Game;

/// <summary>Target mode: kill one marked enemy. The others don't matter.</summary>
public sealed class BattleKillTargetEnemyModeHandler : BattleBase
{
    private DetectorHandler? target;

    /// <summary>The spawn point whose enemy is the target.</summary>
    public BattleEnemySpawningPoint? targetSpawningPoint { get; init; }

    /// <inheritdoc/>
    public override QuestType questType => QuestType.TargetEnemy;

    /// <inheritdoc/>
    public override IEnumerator<Wait> InitMission()
    {
        yield return Wait.For(StartRoutine(Spawner.InitEnemy()));
        target = targetSpawningPoint?.enemy;
        target?.Owner.Add(TargetMarker.Make(target));
        hasInit = target != null;
    }

    /// <inheritdoc/>
    public override void RefreshInstruction() =>
        ShowObjective(GameLanguageManager.GetStringById(ModeTexts.DefeatMarkedEnemy), target?.Owner);

    /// <inheritdoc/>
    protected override void CheckMissionResult()
    {
        if (target.Alive() is not { currentHp: > 0 })
            FinishedMission();
    }
}
