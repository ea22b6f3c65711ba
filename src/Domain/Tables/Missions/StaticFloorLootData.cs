namespace GreyBastion.Domain;

/// <summary>What the first victory with three stars pays.</summary>
public static class StaticFloorLootData
{
    private const int DarkZoneAreas = 10;

    /// <summary>The reward by mission id, or by area of the dark zone: below 0 so many gems, else an item. Contracts have none.</summary>
    public static IReadOnlyDictionary<int, int> threeStarRewardMap { get; } = Rewards();

    private static Dictionary<int, int> Rewards()
    {
        var rewards = Enumerable.Range(1, DarkZoneAreas).ToDictionary(area => area, _ => -10);
        foreach (var row in Sheet.Read(FloorLootRows.ThreeStars))
        {
            for (var place = 1; row.TryGet($"{place}", out var reward); place++)
            {
                rewards.Add(MissionIds.MakeMissionId(1, row.Key, place), reward);
                rewards.Add(MissionIds.MakeMissionId(1, row.Key + 100, place), InTheDark(row.Key, place, reward));
            }
        }
        return rewards;
    }

    /// <summary>The dark floors pay armor stones in place of eggs.</summary>
    private static int InTheDark(int floor, int place, int reward) => reward switch
    {
        > 0 => floor <= 6 ? 9925 : 9926,
        _ when (floor, place) == (13, 2) => -10,
        _ => reward,
    };
}
