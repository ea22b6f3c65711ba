namespace GreyBastion.Domain;

/// <summary>What one mission can give: a row of the mission loot table.</summary>
public sealed partial record MissionLoot(
    int floorId,
    int mainLoot,
    int mainLootLv,
    int dropLoot1,
    int dropLoot1Lv,
    int dropLoot1Chance,
    int dropLoot2,
    int dropLoot2Lv,
    int dropLoot2Chance,
    int other3on1Item1,
    int other3on1Item1_Lv,
    int other3on1Item2,
    int other3on1Item2_Lv,
    int treasureBoxItem,
    int treasureBoxItemLv,
    int treasureBoxItemChance,
    int dropCard,
    int eventDropItem
)
{
    public int missionId { get; init; }

    /// <summary>The six prizes of the row, then the materials of its floor.</summary>
    public List<LootItem> AllPrizes() =>
        [
            new(mainLoot, mainLootLv),
            new(dropLoot1, dropLoot1Lv),
            new(dropLoot2, dropLoot2Lv),
            new(other3on1Item1, other3on1Item1_Lv),
            new(other3on1Item2, other3on1Item2_Lv),
            new(treasureBoxItem, treasureBoxItemLv),
            .. FloorDrops.Of(floorId).Materials.Select(static id => new LootItem(id)),
        ];

    /// <summary>
    /// What the three boxes after a victory choose from: the floor's standard prizes, the two extra ones, the main prize and gems.
    /// </summary>
    public List<LootItem> ThreeBoxPrizes(IEnumerable<int> floorPrizes) =>
        [
            .. floorPrizes.Select(prize => new LootItem(prize)),
            new(other3on1Item1, other3on1Item1_Lv),
            new(other3on1Item2, other3on1Item2_Lv),
            new(mainLoot, mainLootLv),
            new(7003, 5),
        ];
}
