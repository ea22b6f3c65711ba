namespace GreyBastion.Domain;

/// <content>Which enemy a spawner gets for an id, and in which role.</content>
public static partial class StaticEnemyData
{
    /// <summary>A human enemy with a shield, as strong as the mission's other humans.</summary>
    public const int ShieldBearer = 10002;

    /// <summary>The enemies of the fruit mission, from the biggest to the smallest.</summary>
    public const int Melon = 10101,
        Orange = 10102,
        Tomato = 10103;

    private static readonly Dictionary<int, int> fruitHp = new()
    {
        [Melon] = 120,
        [Orange] = 45,
        [Tomato] = 15,
    };

    /// <summary>
    /// The enemy for an id, never null: its own row, else the running mission's normal enemy, else a beginner's enemy. Of the 120 floor
    /// enemies only the first has a row; the third of each floor is a mini-boss. An id of five digits is that of a template, and
    /// gives that unit at the mission's strength.
    /// </summary>
    public static EnemyData GetEnemyForSpawn(int enemyId, int missionId)
    {
        if (enemyMap.TryGetValue(enemyId, out var enemy))
            return enemy;
        var normal = GetEnemyByMissionId(missionId) ?? byMission[-1];
        if (fruitHp.TryGetValue(enemyId, out var hp))
            return new()
            {
                id = enemyId,
                prefabId = enemyId,
                level = normal.level,
                maxHp = hp * normal.maxHp / byMission[-1].maxHp,
                attack = 6 * normal.attack / byMission[-1].attack,
            };
        if (enemyId is > Human and < 100_000)
            return WithTemplate(normal, enemyId, enemyId);
        return StaticFloorEnemyGroupData.floorEnemyGroupMap.Values.FirstOrDefault(floor => floor.enemyIds[2] == enemyId) is { } group
            ? WithTemplate(normal, enemyId, 20001 + group.floorId % 9)
            : normal;

        static EnemyData WithTemplate(EnemyData stats, int id, int template)
        {
            var row = stats.Clone();
            (row.id, row.prefabId) = (id, template);
            return row;
        }
    }

    /// <summary>An enemy's role, derived from its model id.</summary>
    /// <param name="mode">The mode of play; in co-op missions the strong characters fight as bosses.</param>
    public static RoleType DetermineRoleTypeByEnemyData(EnemyData enemyData, MultiPlayMode mode = MultiPlayMode.None) =>
        enemyData.prefabId switch
        {
            (>= 2400000 and < 2500000) or (>= 240000000 and < 250000000) => RoleType.Enemy_Boss,
            > 20000 and < 30000 => RoleType.Enemy_MiniBoss,
            > 30000 and < 40000 => RoleType.Enemy_Zombie,
            > 40000 and < 50000 => mode == MultiPlayMode.Coop_Mission ? RoleType.Enemy_Boss : RoleType.NPC,
            _ => RoleType.Enemy_Normal,
        };
}
