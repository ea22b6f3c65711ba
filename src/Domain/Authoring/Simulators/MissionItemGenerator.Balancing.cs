namespace GreyBastion.Domain;

/// <content>The item level that a mission was once balanced for. Only tools use it; drops have the level of <see cref="MissionLoot"/>.</content>
public static partial class MissionItemGenerator
{
    private const int MaxAbove = 5;

    /// <summary>The level of a mission's items, up to two lower or one higher unless chance is left out.</summary>
    /// <param name="MaxLevel">The highest level that such an item may reach.</param>
    public static int GenerateLevel(MapMission mission, out int MaxLevel, bool noRandom)
    {
        var depth = mission.sessionId + 5 * mission.floorId;
        depth = mission.floorId < DarkFloorOffset ? (depth - 5) * (3 * mission.suggestedLv + 1) : depth - 475;
        var offset = noRandom ? 0 : SeededRandom.Shared.Range(-2, 2);
        MaxLevel = depth + 2 * offset + MaxAbove;
        var level = ReduceLevelForBalancing(mission.floorId, depth + offset);
        return noRandom ? level : Math.Max(1, level);
    }

    /// <summary>Lowers an item level on the higher floors.</summary>
    public static int ReduceLevelForBalancing(int floor, int mainLevel) =>
        mainLevel
        - floor switch
        {
            >= 11 => 10,
            >= 8 => 6,
            >= 6 => 5,
            5 => 3,
            >= 3 => 2,
            _ => 0,
        };
}
