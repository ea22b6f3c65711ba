namespace GreyBastion.Fight;

/// <summary>Treasure mode: open all chests. Killing every enemy wins too.</summary>
public sealed class BattleTreasureBoxModeHandler : BattleBase
{
    private TreasureBoxHandler? nearest;
    private int totalTreasureBox;

    /// <inheritdoc/>
    public override QuestType questType => QuestType.TreasureBox;

    /// <inheritdoc/>
    public override IEnumerator<Wait> InitMission()
    {
        yield return Wait.For(StartRoutine(Spawner.InitEnemy()));
        hasInit = Battle.enemys.Count > 0 && Closed.Any();
    }

    /// <inheritdoc/>
    public override void RefreshMissionProgress(QuestType in_type, int in_value) => CountProgress(in_type, in_value);

    /// <inheritdoc/>
    public override void RefreshInstruction()
    {
        if (!isFinishedMission)
            ShowObjective(ProgressText(BattleTexts.OpenChests, totalTreasureBox), (nearest = NearestGoal(Closed, nearest))?.Owner);
    }

    /// <inheritdoc/>
    protected override void OnMissionStart() => totalTreasureBox = Closed.Count();

    /// <inheritdoc/>
    public override bool IsDecided => progressValue >= totalTreasureBox || !LivingEnemies.Any();

    /// <inheritdoc/>
    protected override void CheckMissionResult()
    {
        if (progressValue >= totalTreasureBox || Battle.enemys.Count == 0)
            FinishedMission();
        else if (NearestGoal(Closed, nearest) != nearest)
            RefreshInstruction();
    }

    private static IEnumerable<TreasureBoxHandler> Closed =>
        Battle.treasureBoxItems.Where(static box => !box.IsDestroyed && box.status == BoxStatus.closed);

    [MissionMode(QuestType.TreasureBox)]
    private static BattleTreasureBoxModeHandler For(MissionRoom room) => new();
}
