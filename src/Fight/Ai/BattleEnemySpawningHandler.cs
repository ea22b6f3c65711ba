namespace GreyBastion.Fight;

/// <summary>Spawns the enemies of a mission.</summary>
public sealed partial class BattleEnemySpawningHandler : Behaviour
{
    private const float SpawnInterval = 0.1f;
    private const int MaxGunmen = 3,
        DefaultEnemy = -1;
    private const string EnemyGroup = "Enemy_Group";

    /// <summary>How much stagger a mini-boss withstands, so that blow after blow doesn't keep it from striking.</summary>
    private const float MiniBossSteadiness = 110;

    private static readonly Singleton<BattleEnemySpawningHandler> singleton = new();

    /// <summary>The spawner of the current room; null outside missions.</summary>
    public static BattleEnemySpawningHandler? instance => singleton.Value;

    /// <summary>The spawn points of the first enemies.</summary>
    public IReadOnlyList<BattleEnemySpawningPoint> spawningPoints => MissionRoom.instance?.spawningPoints ?? [];

    /// <summary>Picks the weapons of this room's enemies.</summary>
    public EnemyWeaponPicker WeaponPicker { get; } = new();

    /// <summary>Spawns an enemy on every spawn point, one after the other.</summary>
    public IEnumerator<Wait> InitEnemy(bool in_onAI = true)
    {
        WeaponPicker.ResetGunManLimit(Math.Min(MaxGunmen, BattleManager.instance!.missionFloorNumber));
        BattleManager.instance!.enemys.Clear();
        foreach (var point in spawningPoints)
        {
            if (
                CreateEnemy(
                    point.hasSpecialEnemy ? point.EnemyAt(BattleManager.instance.missionDifficulty) : DefaultEnemy,
                    point.Owner,
                    in_onAI
                ) is
                { } unit
            )
            {
                point.SetEnemy(unit);
                ((EnemyAIController)unit.Controller!).enemyType = point.enemyType;
            }
            yield return Wait.Seconds(SpawnInterval);
        }
    }

    /// <summary>Spawns one enemy with its stats, weapon and name.</summary>
    /// <param name="in_id">The enemy id. An id without a row spawns one of the mission's default enemies.</param>
    /// <param name="in_location">The spawn position and rotation.</param>
    /// <param name="in_onAI">Whether the AI starts enabled.</param>
    /// <param name="in_foundTarget">The initial target.</param>
    /// <param name="in_isActiveEnemy">Whether the object starts active.</param>
    /// <param name="in_detectorList">The list that the enemy is added to; the battle's by default.</param>
    /// <returns>The enemy, or null with a logged fault if its template has no unit file.</returns>
    public DetectorHandler? CreateEnemy(
        int in_id,
        SceneObject in_location,
        bool in_onAI = true,
        DetectorHandler? in_foundTarget = null,
        bool in_isActiveEnemy = true,
        List<DetectorHandler>? in_detectorList = null
    )
    {
        var row = StaticEnemyData.GetEnemyForSpawn(in_id, BattleManager.instance!.StrengthMission);
        return CreateEnemy(row, in_location, in_onAI, in_foundTarget, in_isActiveEnemy, in_detectorList);
    }

    /// <summary>Spawns an enemy of a basement invasion: any template, with the stats of its wave.</summary>
    /// <returns>The enemy, or null if there is no such wave.</returns>
    public DetectorHandler? InvasionBasement_CreateEnemy(
        int in_Level,
        int in_Wave,
        int in_id,
        SceneObject in_location,
        bool in_onAI = true,
        DetectorHandler? in_foundTarget = null,
        bool in_isActiveEnemy = true,
        List<DetectorHandler>? in_detectorList = null
    )
    {
        if (Invasions.StatsOf(in_Level, in_Wave) is not { } row)
            return null;
        row.prefabId = in_id;
        return CreateEnemy(row, in_location, in_onAI, in_foundTarget, in_isActiveEnemy, in_detectorList);
    }

    /// <summary>Spawns a unit of any template with the stats of the mission's default enemies. It goes for the player at once.</summary>
    public DetectorHandler? Summon(int template, SceneObject location)
    {
        var row = StaticEnemyData.GetEnemyForSpawn(DefaultEnemy, BattleManager.instance!.StrengthMission).Clone();
        row.prefabId = template;
        var unit = CreateEnemy(row, location, true, BattleManager.instance.player, true, null);
        (unit?.Controller as EnemyAIZombieController)?.setHide(false);
        unit?.bodyNode?.FormOutOfSmoke();
        return unit;
    }

    private DetectorHandler? CreateEnemy(
        EnemyData row,
        SceneObject in_location,
        bool in_onAI,
        DetectorHandler? in_foundTarget,
        bool in_isActiveEnemy,
        List<DetectorHandler>? in_detectorList
    )
    {
        if (EnemyUnit.Of(row.prefabId) is not { } kind)
        {
            Debug.LogFault($"Enemy {row.prefabId} has no unit file");
            return null;
        }
        var owner = kind.Make();
        (owner.Position, owner.Rotation) = (in_location.Position, in_location.Rotation);
        MapGroupRef.instance!.Owner.Child(EnemyGroup)!.Add(owner);

        var unit = owner.Get<DetectorHandler>()!;
        var (warrior, stats) = EnemyGenerator.GenerateEnemyWarriorData(row, unit.roleType, WeaponPicker);
        unit.teamIndex = Hostility.EnemyTeam;
        unit.warrior = warrior;
        Prepare(unit, row.prefabId);
        unit.Stats.InitEnemyAbilitiesData(stats, isRefilled: true);
        unit.Stats.RefillAllAmmo();
        if (unit.roleType == RoleType.Enemy_MiniBoss)
            unit.Stats.maxGetHitValue = MiniBossSteadiness;
        owner.Name = $"Enemy: {row.prefabId} Lv: {warrior.warriorLv}";

        var controller = (EnemyAIController)unit.Controller!;
        controller.enemyType = EnemyType.Active;
        controller.spawnPosition = owner.Position;
        controller.onAI = in_onAI || unit.roleType == RoleType.Enemy_Boss;
        if (in_foundTarget != null)
            controller.FoundedTarget(in_foundTarget);
        controller.isReady = true;
        owner.IsActive = in_isActiveEnemy;
        (in_detectorList ?? BattleManager.instance!.enemys).Add(unit);
        return unit;
    }

    /// <inheritdoc/>
    protected override void OnCreate() => singleton.Value = this;
}
