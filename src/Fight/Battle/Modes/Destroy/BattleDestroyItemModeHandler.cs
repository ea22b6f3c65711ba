namespace GreyBastion.Fight;

/// <summary>Destroy mode: break all incubators of the room while its enemies fight back.</summary>
public class BattleDestroyItemModeHandler : BattleBase
{
    private const int MinItemHp = 300;

    private readonly List<DetectorHandler> destroyItems = [];
    private DetectorHandler? nearest;

    /// <summary>The hit points of each object.</summary>
    public required int itemHp { get; init; }

    /// <inheritdoc/>
    public override QuestType questType => QuestType.DestroyItem;

    /// <inheritdoc/>
    public override IEnumerator<Wait> InitMission()
    {
        foreach (var point in Room.destroyPoints)
        {
            var item = point.Add(MissionObjects.DestroyItem()).Get<DetectorHandler>()!;
            item.teamIndex = Hostility.EnemyTeam;
            SetTargetHp(item, itemHp);
            destroyItems.Add(item);
        }
        yield return Wait.For(StartRoutine(CreateEnemies()));
        hasInit = destroyItems.Count > 0;
    }

    /// <inheritdoc/>
    public override void RefreshMissionProgress(QuestType in_type, int in_value) => CountProgress(in_type, in_value);

    /// <inheritdoc/>
    public override void RefreshInstruction()
    {
        if (!isFinishedMission)
            ShowObjective(ProgressText(ModeTexts.DestroyTargets, destroyItems.Count), (nearest = NearestIntact())?.Owner);
    }

    /// <summary>Creates the mission's enemies.</summary>
    protected virtual IEnumerator<Wait> CreateEnemies() => Spawner.InitEnemy();

    /// <inheritdoc/>
    protected override void OnMissionStart() => Battle.protectedObjects.AddRange(destroyItems);

    /// <inheritdoc/>
    public override bool IsDecided => progressValue >= destroyItems.Count;

    /// <inheritdoc/>
    protected override void CheckMissionResult()
    {
        if (IsDecided)
            FinishedMission();
        else if (NearestIntact() != nearest)
            RefreshInstruction();
    }

    private DetectorHandler? NearestIntact() => NearestGoal(destroyItems.Where(static item => !item.IsDead()), nearest);

    /// <summary>The hit points of an object: a multiple of those of the mission's enemies.</summary>
    protected static int ItemHp(float enemies) =>
        Math.Max(MinItemHp, (int)(enemies * (StaticEnemyData.GetEnemyByMissionId(Battle.RaisedMission)?.maxHp ?? 0)));

    [MissionMode(QuestType.DestroyItem)]
    private static BattleDestroyItemModeHandler For(MissionRoom room) => new() { itemHp = ItemHp(1.5f) };
}
