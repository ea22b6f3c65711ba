namespace GreyBastion.Fight;

/// <summary>Death run mode: reach the exit through corridors where boulders roll.</summary>
public sealed class BattleDeathRunModeHandler : BattleBase
{
    private const float ExitRadius = 2.5f;

    /// <inheritdoc/>
    public override QuestType questType => QuestType.DeathRun;

    /// <inheritdoc/>
    public override IEnumerator<Wait> InitMission()
    {
        Room.exitPoint.Add(MissionObjects.FloorMark(ExitRadius - 0.3f));
        yield return Wait.For(StartRoutine(Spawner.InitEnemy()));
        hasInit = Owner.GetBelow<BattleDeathRunStoneController>() != null;
    }

    /// <inheritdoc/>
    public override void RefreshInstruction() => ShowObjective(GameLanguageManager.GetStringById(ModeTexts.RunForExit), Room.exitPoint);

    /// <inheritdoc/>
    protected override void CheckMissionResult()
    {
        if (Vector3.Distance(Battle.player!.Owner.Position, Room.exitPoint.Position) <= ExitRadius)
            FinishedMission();
    }

    [MissionMode(QuestType.DeathRun)]
    private static BattleDeathRunModeHandler For(MissionRoom room) => new();
}
