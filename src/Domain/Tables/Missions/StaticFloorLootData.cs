namespace GreyBastion.Domain;

/// <summary>What the first victory with three stars pays.</summary>
public static class StaticFloorLootData
{
    private const int DarkZoneAreas = 10;

    /// <summary>The reward by mission id or dark-zone area: gems when negative, else an item id. Contracts have none.</summary>
    public static IReadOnlyDictionary<int, int> threeStarRewardMap { get; } = Rewards();

    private static Dictionary<int, int> Rewards()
    {
        var rewards = Enumerable.Range(1, DarkZoneAreas).ToDictionary(area => area, _ => -10);
        foreach (var row in Sheet.Read(FloorLootRows.ThreeStars))
        {
            for (var session = 1; row.TryGet($"{session}", out var reward); session++)
            {
                rewards.Add(MissionIds.MakeMissionId(1, row.Key, session), reward);
                rewards.Add(MissionIds.MakeMissionId(1, row.Key + 100, session), DarkFloorReward(row.Key, session, reward));
            }
        }
        return rewards;
    }

    /// <summary>The dark floors pay armor stones in place of eggs.</summary>
    private static int DarkFloorReward(int floor, int session, int reward) =>
        reward switch
        {
            > 0 => floor <= 6 ? 9925 : 9926,
            _ when (floor, session) == (13, 2) => -10,
            _ => reward,
        };
}
