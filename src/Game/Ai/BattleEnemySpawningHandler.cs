namespace GreyBastion.Game;

/// <summary>Brings the enemies of a mission into its room.</summary>
public sealed partial class BattleEnemySpawningHandler : Behaviour
{
    private const float Pause = 0.1f;
    private const int MostGunmen = 3, Usual = -1, LevelOfRaid = 1000;
    private const string EnemyGroup = "Enemy_Group";

    private static readonly Sole<BattleEnemySpawningHandler> sole = new();

    /// <summary>The one of the present room; null where no mission is played.</summary>
    public static BattleEnemySpawningHandler? instance => sole.Value;

    /// <summary>Where the first enemies stand.</summary>
    public IReadOnlyList<BattleEnemySpawningPoint> spawningPoints => MissionRoom.instance?.spawningPoints ?? [];

    /// <summary>Who carries a gun in this room.</summary>
    public Armoury Arms { get; } = new();

    /// <summary>Puts an enemy on every point of the room, one after the other.</summary>
    public IEnumerator<Wait> InitEnemy(bool in_onAI = true)
    {
        Arms.ResetGunManLimit(Math.Min(MostGunmen, BattleManager.instance!.missionFloorNumber));
        BattleManager.instance!.enemys.Clear();
        foreach (var point in spawningPoints)
        {
            if (CreateEnemy(point.hasSpecialEnemy ? point.EnemyAt(BattleManager.instance.missionDifficulty) : Usual, point.Owner, in_onAI) is { } unit)
            {
                point.SetEnemy(unit);
                ((EnemyAIController)unit.Mind!).enemyType = point.enemyType;
            }
            yield return Wait.Seconds(Pause);
        }
    }

    /// <summary>Brings one enemy in, with sheet, weapon and name.</summary>
    /// <param name="in_id">Who he is; an id without a row is one of the mission's usual people.</param>
    /// <param name="in_location">Where he stands, and looks.</param>
    /// <param name="in_onAI">Whether he thinks at once.</param>
    /// <param name="in_foundTarget">Whom he knows of from the start.</param>
    /// <param name="in_isActiveEnemy">Whether he is there at once; otherwise he waits, unseen.</param>
    /// <param name="in_detectorList">Whose crowd he joins: the battle's, unless told otherwise.</param>
    /// <returns>He; none, with a line in the log, when his kind can't be made.</returns>
    public DetectorHandler? CreateEnemy(
        int in_id, SceneObject in_location, bool in_onAI = true, DetectorHandler? in_foundTarget = null, bool in_isActiveEnemy = true, List<DetectorHandler>? in_detectorList = null)
    {
        var row = StaticEnemyData.GetEnemyForSpawn(in_id, BattleManager.instance!.missionId);
        return CreateEnemy(row, in_location, in_onAI, in_foundTarget, in_isActiveEnemy, in_detectorList);
    }

    /// <summary>Brings somebody in who raids the home base: of any template, and as strong as his wave.</summary>
    /// <returns>He; none when there is no such wave.</returns>
    public DetectorHandler? InvasionBasement_CreateEnemy(
        int in_Level, int in_Wave, int in_id, SceneObject in_location, bool in_onAI = true, DetectorHandler? in_foundTarget = null, bool in_isActiveEnemy = true, List<DetectorHandler>? in_detectorList = null)
    {
        if (StaticEnemyData.GetEnemyByMissionId(in_Level * LevelOfRaid + in_Wave)?.Clone() is not { } row)
            return null;
        row.prefabId = in_id;
        return CreateEnemy(row, in_location, in_onAI, in_foundTarget, in_isActiveEnemy, in_detectorList);
    }

    private DetectorHandler? CreateEnemy(EnemyData row, SceneObject in_location, bool in_onAI, DetectorHandler? in_foundTarget, bool in_isActiveEnemy, List<DetectorHandler>? in_detectorList)
    {
        var template = StaticBossData.GetBossById(row.prefabId) is { alternateModel: > 0 and var model } ? model : row.prefabId;
        if (EnemyUnit.Of(template) is not { } kind)
        {
            Debug.LogError($"Nobody knows how to make enemy {template}");
            return null;
        }
        var owner = kind.Make();
        (owner.Position, owner.Rotation) = (in_location.Position, in_location.Rotation);
        MapGroupRef.instance!.Owner.Child(EnemyGroup)!.Add(owner);

        var unit = owner.Get<DetectorHandler>()!;
        var (warrior, sheet) = EnemyRecords.GenerateEnemyWarriorData(row, unit.roleType, Arms);
        unit.teamIndex = Hostility.EnemyTeam;
        unit.warrior = warrior;
        Prepare(unit, row.prefabId);
        unit.InitEnemyAbilitiesData(sheet, isRefilled: true);
        unit.RefillAllAmmo();
        owner.Name = $"Enemy: {row.prefabId} Lv: {warrior.warriorLv}";

        var mind = (EnemyAIController)unit.Mind!;
        mind.enemyType = EnemyType.Active;
        mind.spawnPosition = owner.Position;
        mind.onAI = in_onAI || unit.roleType == RoleType.Enemy_Boss;
        if (in_foundTarget != null)
            mind.FoundedTarget(in_foundTarget);
        mind.isReady = true;
        owner.IsActive = in_isActiveEnemy;
        (in_detectorList ?? BattleManager.instance!.enemys).Add(unit);
        return unit;
    }

    /// <inheritdoc/>
    protected override void OnCreate() => sole.Value = this;
}
