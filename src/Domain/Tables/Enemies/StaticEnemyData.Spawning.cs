namespace GreyBastion.Domain;

/// <content>Whom a spawner gets for an id, and as what it fights.</content>
public static partial class StaticEnemyData
{
    /// <summary>
    /// The enemy of an id, and never none: its own row, else one of the people of the running mission, else a beginner's enemy.
    /// Of the 120 enemies that the floors name only the first has a row; the third of each floor is a mini-boss.
    /// </summary>
    public static EnemyData GetEnemyForSpawn(int enemyId, int missionId)
    {
        if (enemyMap.TryGetValue(enemyId, out var enemy))
            return enemy;
        var person = GetEnemyByMissionId(missionId) ?? byMission.Value[-1];
        if (StaticFloorEnemyGroupData.floorEnemyGroupMap.Values.FirstOrDefault(floor => floor.enemyIds[2] == enemyId) is not { } group)
            return person;

        var giant = person.Clone();
        giant.id = enemyId;
        giant.prefabId = 20001 + group.floorId % 9;
        return giant;
    }

    /// <summary>As what an enemy fights; its looks decide.</summary>
    /// <param name="mode">The mode of play; in co-op missions the strong characters fight as bosses.</param>
    public static RoleType DetermineRoleTypeByEnemyData(EnemyData enemyData, MultiPlayMode mode = MultiPlayMode.None) => enemyData.prefabId switch
    {
        (>= 2400000 and < 2500000) or (>= 240000000 and < 250000000) => RoleType.Enemy_Boss,
        > 20000 and < 30000 => RoleType.Enemy_MiniBoss,
        > 30000 and < 40000 => RoleType.Enemy_Zombie,
        > 40000 and < 50000 => mode == MultiPlayMode.Coop_Mission ? RoleType.Enemy_Boss : RoleType.NPC,
        _ => RoleType.Enemy_Normal,
    };
}
