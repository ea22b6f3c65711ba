namespace GreyBastion.Domain;

/// <content>A mission's range of loot levels; the game uses <see cref="MissionLoot.DropLevelFor"/>.</content>
public static partial class MissionItemGenerator
{
    /// <summary>The lowest level.</summary>
    public static int GetMissionLootMinLevel(MapMission mission) => Math.Max(1, LootLevel(mission) - 2);

    /// <summary>The highest level.</summary>
    public static int GetMissionLootMaxLevel(MapMission mission) => Math.Max(1, LootLevel(mission) + 2);
}
