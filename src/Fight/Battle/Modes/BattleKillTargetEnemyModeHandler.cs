namespace GreyBastion.Fight;

/// <summary>Target mode: kill one marked enemy. The others don't matter.</summary>
public sealed class BattleKillTargetEnemyModeHandler : BattleBase
{
    /// <summary>The enemy id of each floor's target.</summary>
    private static readonly Dictionary<int, int> targets = new()
    {
        [3] = 3000011,
        [4] = 3000019,
        [5] = 3000015,
        [6] = 3000026,
        [7] = 3000022,
        [8] = 3000027,
        [9] = 3000029,
        [10] = 3000030,
        [11] = 3000023,
        [12] = 3000031,
        [13] = 3000025,
        [14] = 3000102,
        [15] = 3000103,
    };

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
    public override bool IsDecided => target.Alive() is not { Stats.currentHp: > 0 };

    /// <inheritdoc/>
    protected override void CheckMissionResult()
    {
        if (IsDecided)
            FinishedMission();
    }

    /// <summary>The target waits at the end of the room, on the upper floors with a shield bearer.</summary>
    [MissionMode(QuestType.TargetEnemy)]
    private static BattleKillTargetEnemyModeHandler For(MissionRoom room)
    {
        var floor = room.Request.Floor;
        if (targets.TryGetValue(floor, out var enemyId))
            room.targetSpawningPoint?.SetSpecialEnemy(enemyId);
        if (floor >= FloorRoster.FirstShieldFloor && room.spawningPoints is [.., var bodyguard, _])
            bodyguard.SetSpecialEnemy(StaticEnemyData.ShieldBearer);
        return new() { targetSpawningPoint = room.targetSpawningPoint };
    }
}
