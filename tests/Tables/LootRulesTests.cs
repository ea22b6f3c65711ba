namespace GreyBastion.Tests;

/// <summary>Rules that every row of the loot table must follow.</summary>
public class LootRulesTests
{
    private static readonly MissionLoot[] tower =
    [
        .. StaticMissionLoot.missionLootMap.Values.Where(row => row.missionId is > 100000 and < 110000),
    ];
    private static readonly MissionLoot[] hardMode = [.. StaticMissionLoot.missionLootMap.Values.Where(row => row.missionId > 110000)];

    [Fact]
    public void Every_mission_has_its_row()
    {
        Assert.Equal(158, StaticMissionLoot.missionLootMap.Count);
        Assert.Equal(StaticMapMissionData.mapMission.Keys, tower.Concat(hardMode).Select(row => row.missionId));
    }

    [Fact]
    public void The_tower_gives_gear_worth_having()
    {
        Assert.Equal(28, tower.Count(row => IsWeapon(row.mainLoot)));
        Assert.Equal(46, tower.Count(row => IsArmor(row.mainLoot)));
        Assert.Equal(75, tower.Select(row => row.mainLoot).Distinct().Count());
        Assert.Equal(75, tower.Select(row => row.dropCard).Distinct().Count());
        Assert.Equal(
            (28, 19, 23, 5),
            (
                tower.Count(row => row.dropLoot2 == 0),
                tower.Count(row => IsGear(row.dropLoot2)),
                tower.Count(row => row.dropLoot2 is 9911 or 9912 or 9913 or 9922),
                tower.Count(row => row.dropLoot2 == 8100 + row.floorId / 3 && row.missionId % 100 == 5)
            )
        );
        Assert.Equal(39, tower.Count(row => row.treasureBoxItem is (>= 9911 and <= 9914) or (>= 9921 and <= 9924)));
        Assert.All(
            tower,
            row =>
            {
                Assert.True(IsGear(row.dropLoot1));
                Assert.True(
                    IsGear(row.other3on1Item1) || row.other3on1Item1 is 9091 or 9092 or (>= 9911 and <= 9914) or (>= 9921 and <= 9924)
                );
                Assert.True(IsGear(row.other3on1Item2) || row.other3on1Item2 is (>= 9092 and <= 9096) or (>= 9911 and <= 9913) or 9922);
                Assert.Equal(IsGear(row.other3on1Item1) ? row.dropLoot1Lv : 0, row.other3on1Item1_Lv);
            }
        );
    }

    [Fact]
    public void Hard_mode_drops_follower_and_levelling_materials()
    {
        Assert.All(
            hardMode,
            row =>
            {
                Assert.True(row.mainLoot is (>= 2101 and <= 2108) or (>= 2402 and <= 2405) or (>= 8101 and <= 8106));
                Assert.InRange(row.dropLoot2, 8101, 8105);
                Assert.True(row.other3on1Item1 is 2101 or (>= 2104 and <= 2107) or (>= 2401 and <= 2403) or 2405);
                Assert.True(row.other3on1Item2 is (>= 9911 and <= 9913) or (>= 9921 and <= 9923));
                var twin = StaticMissionLoot.missionLootMap[row.missionId - 10000];
                Assert.Equal(
                    (twin.floorId, twin.dropCard, twin.treasureBoxItem, twin.dropLoot1Lv),
                    (row.floorId, row.dropCard, row.treasureBoxItem, row.dropLoot1Lv)
                );
            }
        );
        Assert.Equal(17, hardMode.Count(row => row.dropLoot1 != row.mainLoot));
    }

    [Fact]
    public void Chests_that_a_challenge_asks_for_are_worth_opening()
    {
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
        Assert.Equal([100101], StaticFloorLootDataNew.GetListOfMissionForTarget(11351).Take(1));
        Assert.Equal([101301], StaticFloorLootDataNew.GetListOfMissionForTarget(9915).Take(1));
        foreach (var item in StaticFloorLootDataNew.rareLootMap.Values.Distinct())
            Assert.All(
                StaticFloorLootDataNew.GetListOfMissionForTarget(item),
                mission => Assert.True(StaticMissionLoot.Gives(mission, item))
            );
        var lost = StaticFloorLootDataNew
            .rareLootMap.Values.Distinct()
            .Where(item => !StaticFloorLootDataNew.GetListOfMissionForTarget(item).Any());
        Assert.Empty(lost);
    }

    private static bool IsWeapon(int item) => StaticWeaponData.weaponMap.ContainsKey(item);

    private static bool IsArmor(int item) => StaticWeaponData.equipMap.ContainsKey(item);

    private static bool IsGear(int item) => IsWeapon(item) || IsArmor(item);
}
