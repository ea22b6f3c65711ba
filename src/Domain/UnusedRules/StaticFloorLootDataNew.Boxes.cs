namespace GreyBastion.Domain;

/// <content>Three boxes of a floor's prizes and the mission's rare drop. The game fills them by <see cref="StaticMissionLoot"/>.</content>
public static partial class StaticFloorLootDataNew
{
    private const string Pools = """
        floor     first  second  third  fourth  fifth
        1..2      9091   9095    9911   9921    9092
        3         9092   9096    9911   9921    9093
        4..7      9092   9096    9912   9922    9921
        8..10     9092   9097    9913   9923    9922
        11        9093   9097    9913   9923    9922
        12..15    9093   9097    9914   9924    9923
        101..102  9091   9095    9911   9921    9093
        103..104  9092   9096    9912   9922    9093
        105..107  9092   9096    9913   9923    9093
        108..115  9092   9096    9914   9924    9093
        """;

    /// <summary>The pairs of places in a pool; a seed's remainder chooses one.</summary>
    private static readonly string[] NormalNumberMap = "01 02 03 04 10 12 13 14 20 21 23 24 30 32 31 34 40 41 42 43".Split(' ');

    /// <summary>The five prizes of each floor, of which two are in the boxes.</summary>
    public static IReadOnlyDictionary<int, int[]> normal3on1LootMap { get; } =
        Sheet
            .Read(Pools)
            .ToOrdered(row => row.Key, row => new[] { row["first"], row["second"], row["third"], row["fourth"], row["fifth"] });

    /// <summary>What the chests of each floor hold; the areas of the dark zone are below 0.</summary>
    public static IReadOnlyDictionary<int, int[]> treasureBoxByFloor { get; } =
        Enumerable
            .Range(1, 10)
            .Select(static area => -area)
            .Concat(Enumerable.Range(1, Floors))
            .Concat(Enumerable.Range(101, Floors))
            .ToOrdered(static floor => floor, static _ => new[] { 9092, 9093, 9091 });

    /// <summary>A floor's five prizes; null, with a logged error, for a floor without any.</summary>
    public static int[]? GetNormal3on1LootByFloor(int floor)
    {
        if (normal3on1LootMap.TryGetValue(floor, out var pool))
            return pool;
        Debug.LogError($"No Normal 3on1 loot for floor:{floor}");
        return null;
    }

    /// <summary>The three prizes for a seed; the game uses <see cref="StaticMissionLoot.Get3on1ForView"/>.</summary>
    public static List<int> Get3on1AllLoot(int missionId, int floorId, int seedId)
    {
        var (pool, pair) = (normal3on1LootMap[floorId], NormalNumberMap[seedId % NormalNumberMap.Length]);
        return [pool[pair[0] - '0'], pool[pair[1] - '0'], rareLootMap[missionId]];
    }

    /// <summary>The prize in one of the three boxes, counted from 0; the game uses <see cref="StaticMissionLoot.Draw3on1"/>.</summary>
    public static int Random3on1Result(int missionId, int floorId, int seed, int drawNumber) =>
        Get3on1AllLoot(missionId, floorId, seed)[StaticMissionLoot.BoxOrder(seed)[drawNumber]];
}
