namespace GreyBastion.Domain;

/// <summary>The three kinds of enemy that each floor spawns, the third of them a mini-boss.</summary>
public static class StaticFloorEnemyGroupData
{
    private const int Floors = 20, DarkFloors = 100, FirstEnemy = 1000001, Kinds = 3;

    /// <summary>The groups by floor: 1 to 20, and from 101 on the same floors in the dark.</summary>
    public static IReadOnlyDictionary<int, EnemyGroupData> floorEnemyGroupMap { get; } =
        Enumerable.Range(0, 2 * Floors).Select(Group).ToOrdered(group => group.floorId);

    /// <summary>An enemy for one spawning point of a floor. Floors without a group have none: their points count as cleared.</summary>
    /// <param name="missionId">The mission in progress, whose people stand in for enemies without stats of their own.</param>
    public static EnemyData? DrawEnemy(int floorId, int missionId) =>
        floorEnemyGroupMap.GetValueOrDefault(floorId) is { } group
            ? StaticEnemyData.GetEnemyForSpawn(group.enemyIds[FormulaManager.RandomIndexByRatesList(group.spawningRates)], missionId)
            : null;

    /// <summary>On the dark floors, mini-bosses become more frequent from floor to floor.</summary>
    private static EnemyGroupData Group(int place)
    {
        var isDark = place >= Floors;
        var floor = isDark ? DarkFloors + place - Floors + 1 : place + 1;
        return new()
        {
            floorId = floor,
            enemyIds = [.. Enumerable.Range(FirstEnemy + Kinds * place, Kinds)],
            spawningRates = [80, 40, isDark ? floor - 80 : 20],
        };
    }
}
