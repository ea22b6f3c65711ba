namespace GreyBastion.Domain;

/// <summary>The three kinds of enemy that each floor spawns, the third of them a mini-boss.</summary>
public static class StaticFloorEnemyGroupData
{
    /// <summary>The groups by floor: 1 to 20, and from 101 on the same floors in the dark.</summary>
    public static IReadOnlyDictionary<int, EnemyGroupData> floorEnemyGroupMap { get; } =
        Sheet.Load("EnemyGroups").Select(Group).ToOrdered(group => group.floorId);

    /// <summary>A random enemy for a floor's spawn point; null for a floor without a group, whose points count as cleared.</summary>
    /// <param name="missionId">The running mission, whose normal enemy replaces enemies without their own stats.</param>
    public static EnemyData? DrawEnemy(int floorId, int missionId) =>
        floorEnemyGroupMap.GetValueOrDefault(floorId) is { } group
            ? StaticEnemyData.GetEnemyForSpawn(group.enemyIds[FormulaManager.RandomIndexByRatesList(group.spawningRates)], missionId)
            : null;

    private static EnemyGroupData Group(SheetRow row) =>
        new()
        {
            floorId = row.Key,
            enemyIds = row.Numbers("enemies"),
            spawningRates = row.Numbers("rates"),
        };
}
