/*
 * Checks the loot table row by row and against the mission, item and hint tables. The rows are
 * split once by mission id into tower and hard mode, and the tests share these two arrays without
 * changing them. Tower rows are held to a rarity limit for their floor, hard-mode rows to a set of
 * materials and to agreement with their tower twin. Assert.All gathers every failing row before it
 * reports.
 */
namespace GreyBastion.Tests;

/// <summary>Rules that every row of the loot table must follow.</summary>
public class LootRulesTests
{
    /// <summary>
    /// Mission ids carry the split: 100402 belongs here, and its twin 110402 to hardMode.
    /// </summary>
    private static readonly MissionLoot[] tower =
    [
        .. StaticMissionLoot.missionLootMap.Values.Where(row => row.missionId is > 100000 and < 110000),
    ];
    private static readonly MissionLoot[] hardMode = [.. StaticMissionLoot.missionLootMap.Values.Where(row => row.missionId > 110000)];

    /// <summary>
    /// The sequences are compared in order, so a missing, extra or misplaced row fails. The mission
    /// table must list the tower first, then hard mode.
    /// </summary>
    [Fact]
    public void Every_mission_has_its_row() =>
        Assert.Equal(StaticMapMissionData.mapMission.Keys, tower.Concat(hardMode).Select(static row => row.missionId));

    [Fact]
    public void Gear_of_the_tower_is_no_rarer_than_its_floor_allows()
    {
        Assert.All(
            tower,
            static row =>
            {
                Assert.True(IsGear(row.dropLoot1), $"{row.missionId}: the first drop isn't gear");
                // The arms are tried from the top, so `<= 3` means floors 2 and 3 here, and `<= 9`
                // means 4 to 9. The later comparison relies on RarityType values rising with
                // rarity.
                var rarest = row.floorId switch
                {
                    1 => RarityType.Uncommon,
                    <= 3 => RarityType.Rare,
                    <= 9 => RarityType.Superior,
                    _ => RarityType.Legendary,
                };
                // Items that aren't gear have no limit. The `is var` pattern matches anything and
                // only names the rarity for the message.
                foreach (var item in (int[])[row.mainLoot, row.dropLoot1, row.dropLoot2, row.other3on1Item1, row.other3on1Item2])
                    if (IsGear(item) && StaticWeaponData.instance.GetItemById(item)!.itemRarity is var rarity)
                        Assert.True(rarity <= rarest, $"{row.missionId}: {item} is {rarity}, and floor {row.floorId} gives up to {rarest}");
            }
        );
    }

    [Fact]
    public void Hard_mode_drops_follower_and_levelling_materials() =>
        Assert.All(
            hardMode,
            static row =>
            {
                Assert.All(
                    [row.mainLoot, row.dropLoot1, row.dropLoot2, row.other3on1Item1],
                    static item =>
                        Assert.True(
                            StaticWeaponData.itemMap[item].itemType
                                is ItemType.MaxLevelMaterial
                                    or ItemType.UpgradeFollower
                                    or ItemType.FollowerGift
                        )
                );
                // Row 110402 is compared with 100402. Loot rows of hard mode keep the tower's
                // floorId, 4 here, although the mission table numbers that floor 104.
                var twin = StaticMissionLoot.missionLootMap[row.missionId - 10000];
                Assert.Equal(
                    (twin.floorId, twin.dropCard, twin.treasureBoxItem, twin.dropLoot1Lv),
                    (row.floorId, row.dropCard, row.treasureBoxItem, row.dropLoot1Lv)
                );
            }
        );

    [Fact]
    public void Chests_that_a_challenge_asks_for_are_worth_opening()
    {
        // A mission can ask for chests by its type or by either of its two objectives, so all
        // three are searched.
        var missions = StaticMapMissionData.mapMission.Values.Where(mission =>
            mission.missionType == QuestType.TreasureBox
            || QuestCounterType.OpenTreasureBox_2 == mission.objective2
            || QuestCounterType.OpenTreasureBox_2 == mission.objective3
        );
        Assert.All(missions, mission => Assert.NotEqual(0, StaticMissionLoot.missionLootMap[mission.missionId].treasureBoxItem));
    }

    [Fact]
    public void A_hint_leads_to_the_item()
    {
        // Hints must be true: each mission named for an item has to give it.
        foreach (var item in StaticFloorLootDataNew.rareLootMap.Values.Distinct())
            Assert.All(
                StaticFloorLootDataNew.GetListOfMissionForTarget(item),
                mission => Assert.True(StaticMissionLoot.Gives(mission, item))
            );
        // The loop above passes for an item with no missions at all, so items without a hint are
        // collected here and named on failure.
        var lost = StaticFloorLootDataNew
            .rareLootMap.Values.Distinct()
            .Where(item => !StaticFloorLootDataNew.GetListOfMissionForTarget(item).Any());
        Assert.Empty(lost);
    }

    private static bool IsGear(int item) => StaticWeaponData.weaponMap.ContainsKey(item) || StaticWeaponData.equipMap.ContainsKey(item);
}
