namespace GreyBastion.Domain;

/// <summary>The three kinds of enemy that each floor spawns, the third of them a mini-boss.</summary>
public static class StaticFloorEnemyGroupData
{
    private const int Floors = 20,
        DarkFloors = 100,
        FirstEnemy = 1000001,
        Kinds = 3;

    /// <summary>The groups by floor: 1 to 20, and from 101 on the same floors in the dark.</summary>
    public static IReadOnlyDictionary<int, EnemyGroupData> floorEnemyGroupMap { get; } =
        Enumerable.Range(0, 2 * Floors).Select(Group).ToOrdered(group => group.floorId);

    /// <summary>A random enemy for a floor's spawn point; null for a floor without a group, whose points count as cleared.</summary>
    /// <param name="missionId">The running mission, whose normal enemy replaces enemies without their own stats.</param>
    public static EnemyData? DrawEnemy(int floorId, int missionId) =>
        floorEnemyGroupMap.GetValueOrDefault(floorId) is { } group
            ? StaticEnemyData.GetEnemyForSpawn(group.enemyIds[FormulaManager.RandomIndexByRatesList(group.spawningRates)], missionId)
            : null;

    /// <summary>On the dark floors, mini-bosses become more frequent from floor to floor.</summary>
    private static EnemyGroupData Group(int index)
    {
        var isDark = index >= Floors;
        var floor = isDark ? DarkFloors + index - Floors + 1 : index + 1;
        return new()
        {
            floorId = floor,
            enemyIds = [.. Enumerable.Range(FirstEnemy + Kinds * index, Kinds)],
            spawningRates = [80, 40, isDark ? floor - 80 : 20],
        };
    }
}
