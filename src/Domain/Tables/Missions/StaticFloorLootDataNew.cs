namespace GreyBastion.Domain;

/// <summary>The floors' rare drops and prizes, and the dark-zone areas.</summary>
public static partial class StaticFloorLootDataNew
{
    private const int Floors = 20;

    /// <summary>The rare drop of each mission, dark floors included.</summary>
    public static IReadOnlyDictionary<int, int> rareLootMap { get; } = RareDrops();

    /// <summary>The three-star reward shown on pages, which is the one that is paid.</summary>
    public static IReadOnlyDictionary<int, int> threeStarReward => StaticFloorLootData.threeStarRewardMap;

    /// <summary>The areas of the dark zone.</summary>
    public static IReadOnlyDictionary<int, DarkZoneLoot> darkZoneLoot { get; } = Enumerable.Range(1, 8).ToOrdered(area => area, DarkZone);

    /// <summary>The missions that can give an item, those that feature it first.</summary>
    public static IEnumerable<int> GetListOfMissionForTarget(int itemId) =>
        rareLootMap
            .Where(find => find.Value == itemId)
            .Select(find => find.Key)
            .Concat(StaticMapMissionData.mapMission.Keys)
            .Distinct()
            .Where(mission => StaticMissionLoot.Gives(mission, itemId));

    private static OrderedDictionary<int, int> RareDrops()
    {
        var rows = Sheet.Load("RareLoot").ToDictionary(row => row.Key);
        var drops = new OrderedDictionary<int, int>();
        foreach (var floorsAbove in new[] { 0, 100 })
        {
            for (var floor = 1; floor <= Floors; floor++)
            {
                for (var session = 1; session <= 5; session++)
                    drops.Add(
                        MissionIds.MakeMissionId(1, floor + floorsAbove, session),
                        rows[floor > 15 ? floor - 10 : floor][$"{session}"]
                    );
            }
        }
        return drops;
    }

    /// <summary>Areas come in groups of four, and alternately ask to kill a boomer and a tank.</summary>
    private static DarkZoneLoot DarkZone(int area)
    {
        var giant = area % 2 == 1 ? QuestCounterType.Kill_Boomer_1 : QuestCounterType.Kill_Tank_1;
        return new(
            BaseBattleTime: 5,
            (area - 1) % 4 < 2
                ? [QuestCounterType.GetHit_Less_20, giant, QuestCounterType.No_UseSkill]
                : [QuestCounterType.HP_Greater_30, giant, QuestCounterType.No_UseHpPotion]
        );
    }
}
