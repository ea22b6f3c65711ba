namespace GreyBastion.Fight;

/// <summary>Creates the bosses of boss rooms.</summary>
public static class BossFactory
{
    /// <summary>As heavy as the player is in a boss fight, so that neither shoves the other aside.</summary>
    private const float Mass = 99999;

    /// <summary>Creates a boss at its start point: inactive, invincible and with its AI off.</summary>
    /// <param name="bossId">Its unit file and name.</param>
    /// <param name="stats">Its stats.</param>
    public static DetectorHandler Create(int bossId, BossData stats, SceneObject startPoint)
    {
        var owner = EnemyUnit.Of(bossId)!.Make(RoleType.Enemy_Boss);
        (owner.Position, owner.Rotation) = (startPoint.Position, startPoint.Rotation);
        MapGroupRef.instance!.Owner.Add(owner);
        var boss = owner.Get<DetectorHandler>()!;
        boss.teamIndex = Hostility.EnemyTeam;
        boss.Action.isInvincible = true;
        boss.rigidBody!.Mass = Mass;
        boss.Stats.element = stats.element;
        boss.warrior = StaticFloorPlanData.RandomEnemyByFloor(Math.Max(1, MapManager.currentGameExit?.floorNumber ?? 1));
        (boss.warrior.warriorId, boss.warrior.warriorLv) = (stats.id, stats.level);
        boss.warrior.gender = Art.Figures.IsFemale(bossId) ? 1 : 0;
        boss.warrior.warriorName = GameLanguageManager.GetNPCBossName(bossId);
        boss.Stats.InitEnemyAbilitiesData(AbilitiesOf(stats), isRefilled: true);
        var controller = owner.Get<EnemyAIController>()!;
        (controller.enemyType, controller.isReady, controller.IsEnabled) = (EnemyType.Active, true, false);
        controller.spawnPosition = owner.Position;
        owner.Name = $"Boss: {bossId}";
        boss.bodyNode?.Prepare();
        owner.IsActive = false;
        return boss;
    }

    /// <summary>Creates a boss from a row of the enemy table.</summary>
    public static DetectorHandler Create(EnemyData row, SceneObject startPoint) =>
        Create(
            row.prefabId,
            new BossData
            {
                id = row.id,
                level = row.level,
                hp = row.maxHp,
                attack = row.attack,
                defense = row.defense,
            },
            startPoint
        );

    /// <summary>Makes the bosses vulnerable, gives each a health bar and switches their AI on.</summary>
    public static void StartFight(IReadOnlyCollection<DetectorHandler> bosses)
    {
        var bars = InterfaceManager.instance?.bossHpBars.ToArray() ?? [];
        foreach (var (index, boss) in bosses.Index())
        {
            boss.Action.isInvincible = false;
            if (!BattleManager.instance!.enemys.Contains(boss))
                BattleManager.instance.enemys.Add(boss);
            boss.bossHpBar = bars.ElementAtOrDefault(index);
            boss.bossHpBar?.DisableHpBar();
            boss.hpBar?.RefreshHpBar(boss.Stats.HpBarValue);
            var controller = boss.Get<EnemyAIController>()!;
            controller.IsEnabled = controller.onAI = true;
        }
    }

    /// <summary>Ends a boss fight: nothing that was thrown goes off any more, and quiet music plays under what follows.</summary>
    public static void EndFight()
    {
        EnemyTargetHandler.instance?.IsBossFight = false;
        ThrowItemHandler.RemoveThrowItem();
        SoundHandler.PlayBackgroundMusic(BattleMusic.AfterBoss, 1);
    }

    private static ExtraAbilitiesData AbilitiesOf(BossData row) =>
        new()
        {
            hp = row.hp,
            attack = row.attack,
            defense = row.defense,
            criticalChangeRate = row.critialChance,
            criticalDamageRate = row.criticalDamage,
            fireDamage = row.fireDamage,
            fireDef = row.fireResist,
            iceDamage = row.iceDamage,
            iceDef = row.iceResist,
            lightDamage = row.thunderDamage,
            lightDef = row.thunderResist,
        };
}
