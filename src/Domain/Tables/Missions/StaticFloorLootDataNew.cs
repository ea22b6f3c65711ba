namespace GreyBastion.Domain;

/// <summary>What floors are known for: their rare finds, their prizes, and the areas of the dark zone.</summary>
public static class StaticFloorLootDataNew
{
    private const int Floors = 20;

    /// <summary>The rare find of each mission, the dark floors included.</summary>
    public static IReadOnlyDictionary<int, int> rareLootMap { get; } = RareFinds();

    /// <summary>What the three boxes of a floor are stocked from.</summary>
    public static IReadOnlyDictionary<int, int[]> normal3on1LootMap { get; } = Sheet.Read(FloorLootRows.Boxes)
        .ToOrdered(row => row.Key, row => new[] { row["first"], row["second"], row["third"], row["fourth"], row["fifth"] });

    /// <summary>What a page promises for three stars is what the victory pays.</summary>
    public static IReadOnlyDictionary<int, int> threeStarReward => StaticFloorLootData.threeStarRewardMap;

    /// <summary>The areas of the dark zone.</summary>
    public static IReadOnlyDictionary<int, DarkZoneLoot> darkZoneLoot { get; } = Enumerable.Range(1, 8).ToOrdered(area => area, DarkZone);

    /// <summary>The missions in which an item can be won, those known for it first.</summary>
    public static IEnumerable<int> GetListOfMissionForTarget(int itemId) => rareLootMap
        .Where(find => find.Value == itemId)
        .Select(find => find.Key)
        .Concat(StaticMapMissionData.mapMission.Keys)
        .Distinct()
        .Where(mission => StaticMissionLoot.Gives(mission, itemId));

    private static OrderedDictionary<int, int> RareFinds()
    {
        var rows = Sheet.Read(FloorLootRows.Rare).ToDictionary(row => row.Key);
        var finds = new OrderedDictionary<int, int>();
        foreach (var floorsAbove in new[] { 0, 100 })
        {
            for (var floor = 1; floor <= Floors; floor++)
            {
                for (var place = 1; place <= 5; place++)
                    finds.Add(MissionIds.MakeMissionId(1, floor + floorsAbove, place), rows[floor > 15 ? floor - 10 : floor][$"{place}"]);
            }
        }
        return finds;
    }

    /// <summary>Areas come in fours, and ask for the death of a boomer and of a tank in turn.</summary>
    private static DarkZoneLoot DarkZone(int area)
    {
        var giant = area % 2 == 1 ? QuestCounterType.Kill_Boomer_1 : QuestCounterType.Kill_Tank_1;
        return new(BaseBattleTime: 5, (area - 1) % 4 < 2
            ? [QuestCounterType.GetHit_Less_20, giant, QuestCounterType.No_UseSkill]
            : [QuestCounterType.HP_Greater_30, giant, QuestCounterType.No_UseHpPotion]);
    }
}
