namespace GreyBastion.Fight;

/// <summary>Destroy mode with a squad of enemies who respawn for as long as the mission runs.</summary>
public sealed class BattleDestroyItemWaveModeHandler : BattleDestroyItemModeHandler
{
    private const int numberOfEnemies = 2,
        Gunmen = 3;

    /// <summary>How many respawn passes a dead enemy waits.</summary>
    private const int _respawningTime = 12;
    private const float PassInterval = 1.1f;

    /// <summary>These enemies don't take turns to attack, so each attacks less often.</summary>
    private const float AttackRate = 40;

    private readonly WaveData wave = new() { numberOfEnemies = numberOfEnemies };

    /// <inheritdoc/>
    public override QuestType questType => QuestType.DestroyItemByWave;

    /// <inheritdoc/>
    protected override IEnumerator<Wait> CreateEnemies() => InitEnemy([wave], Gunmen);

    /// <inheritdoc/>
    protected override void OnMissionStart()
    {
        base.OnMissionStart();
        StartRoutine(RunWave());
    }

    private static void CountDownToRespawn(DetectorHandler enemy)
    {
        var controller = ControllerOf(enemy);
        if (controller.respwaningTime != 0)
        {
            controller.respwaningTime = controller.respwaningTime < 0 ? _respawningTime : controller.respwaningTime - 1;
            return;
        }
        var point = RandomSpawnPoint();
        (enemy.Owner.Position, enemy.Owner.Rotation) = (point.Position, point.Rotation);
        enemy.RespawnEnemy(Battle.player);
        enemy.Stats.RefreshWeaponAndEquipmentAbilities(false);
        enemy.bodyNode?.FormOutOfSmoke();
    }

    private IEnumerator<Wait> RunWave()
    {
        yield return Wait.Seconds(1);
        yield return UntilRunning();
        foreach (var enemy in wave.enemys)
        {
            // The bodies of this role stay in the battle, so that they can respawn.
            enemy.roleType = RoleType.Enemy_Zombie;
            ControllerOf(enemy).AI_ATTACK_RATE = AttackRate;
            Spawn(enemy);
        }
        while (true)
        {
            yield return Wait.Seconds(PassInterval);
            yield return UntilRunning();
            foreach (var enemy in wave.enemys)
            {
                if (!enemy.IsDestroyed && enemy.IsDead())
                    CountDownToRespawn(enemy);
            }
        }
    }

    [MissionMode(QuestType.DestroyItemByWave)]
    private static BattleDestroyItemWaveModeHandler For(MissionRoom room) => new() { itemHp = ItemHp(1.5f) };
}
