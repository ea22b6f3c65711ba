namespace GreyBastion.Tests;

public class MissionLootTests
{
    [Theory]
    [InlineData(11199, 9095, 9091, 9921)]
    [InlineData(10000, 9091, 9095, 9921)]
    [InlineData(12345, 11351, 7003, 9095)]
    public void A_seed_always_fills_the_boxes_alike(int seed, params int[] boxes)
    {
        using var world = new World();
        Assert.Equal(boxes, Enumerable.Range(0, 3).Select(box => StaticMissionLoot.Draw3on1(box, 100101, seed).itemId));
    }

    [Fact]
    public void The_boxes_hold_what_was_shown()
    {
        using var world = new World();
        for (var seed = 10000; seed < 10054; seed++)
        {
            var inBoxes = Enumerable.Range(0, 3).Select(box => StaticMissionLoot.Draw3on1(box, 100902, seed)).ToList();
            var shown = StaticMissionLoot.Get3on1ForView(100902, seed);
            Assert.Equal(
                shown.OrderBy(prize => prize.itemId).ThenBy(prize => prize.level),
                inBoxes.OrderBy(prize => prize.itemId).ThenBy(prize => prize.level)
            );
        }
    }

    [Fact]
    public void Sample_rows_have_their_known_values()
    {
        Assert.Equal(
            new MissionLoot(1, 11351, 3, 12001, 2, 10, 14002, 2, 10, 9091, 0, 9095, 0, 0, 0, 0, 24004, 2200) { missionId = 100101 },
            StaticMissionLoot.missionLootMap[100101]
        );
        Assert.Equal(
            new MissionLoot(9, 14022, 37, 16003, 36, 5, 9911, 36, 10, 11201, 36, 9095, 0, 9913, 36, 30, 24015, 2200) { missionId = 100902 },
            StaticMissionLoot.missionLootMap[100902]
        );
        Assert.Equal(
            new MissionLoot(10, 12036, 41, 12004, 40, 5, 0, 0, 0, 9913, 0, 9922, 0, 9922, 40, 0, 24213, 2200) { missionId = 101003 },
            StaticMissionLoot.missionLootMap[101003]
        );
        Assert.Equal(
            new MissionLoot(15, 11406, 25, 11414, 54, 25, 8105, 0, 30, 9924, 0, 9094, 0, 0, 0, 0, 24107, 2200) { missionId = 101505 },
            StaticMissionLoot.missionLootMap[101505]
        );
        Assert.Equal(
            new MissionLoot(1, 2106, 0, 2104, 4, 20, 8101, 4, 20, 2401, 0, 9921, 0, 0, 0, 0, 24019, 2200) { missionId = 110104 },
            StaticMissionLoot.missionLootMap[110104]
        );
        Assert.Equal(
            new MissionLoot(15, 8106, 0, 8106, 53, 20, 8105, 0, 0, 2107, 0, 9913, 0, 9914, 0, 50, 24062, 2200) { missionId = 111502 },
            StaticMissionLoot.missionLootMap[111502]
        );
    }
}
