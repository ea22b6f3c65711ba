namespace GreyBastion.Domain;

/// <content>
/// Cards that any killed enemy can drop. In the game each mission has one card: <see cref="MissionItemGenerator.GenerateCard"/>.
/// </content>
public static partial class StaticCardData
{
    private const int SpecialDropsFrom = 751;

    private static readonly RarityBands dropOdds = new(1, 601, 901);

    /// <summary>The cards by rarity.</summary>
    public static RarityLists<GameItem> dropList => field ??= new(cardMap.Values);

    /// <summary>The special cards of the tower's bosses, by boss.</summary>
    public static IReadOnlyDictionary<int, int> rareDropCardList =>
        field ??= ((int[])[24082, 24083, 24102, 24085, 24039, 24030, 24081, 24091, 24069, 24089, 24090, 24096, 24097, 24077, 24009])
            .Index()
            .ToOrdered(static drop => StaticBossData.IdOnFloor(drop.Index + 1), static drop => drop.Item);

    /// <summary>The id of the card that a killed enemy drops. Bosses and higher floors give rarer ones.</summary>
    /// <param name="prefabId">The enemy's template; a boss's id.</param>
    public static int GenerateDropCardByChance(RoleType role, int floorId, int prefabId)
    {
        var random = SeededRandom.Shared;
        if (random.Range(0, 1000) >= SpecialDropsFrom && rareDropCardList.TryGetValue(prefabId, out var special))
            return special;
        var bonus = Math.Min(200, floorId * 20);
        if (role == RoleType.Enemy_Boss)
            bonus += Math.Min(120, floorId * 10) + 80;
        return dropList.Pick(dropOdds.Rarity(random.Range(0, 600 + bonus)), random).itemId;
    }
}
