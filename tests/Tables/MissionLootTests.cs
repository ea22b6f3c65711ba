/*
 * Checks how a seed picks the three prize boxes and how a short loot sheet expands into full rows.
 * Draws depend on box, mission and seed, so the prizes shown to a player and those found in the
 * boxes can be computed separately and must still agree. The draw tests open a world first; the
 * parsing test works on text alone.
 */
namespace GreyBastion.Tests;

public class MissionLootTests
{
    /// <summary>The places in the list of possible prizes, whatever they are now.</summary>
    [Theory]
    [InlineData(11199, 6, 0, 3)]
    [InlineData(10000, 5, 1, 3)]
    [InlineData(12345, 7, 8, 6)]
    public void A_seed_always_fills_the_boxes_alike(int seed, params int[] places)
    {
        // Places are pinned instead of item ids, so prizes can be swapped in the table without
        // touching the cases. Seed 11199 puts prizes[6] in box 0, prizes[0] in box 1 and prizes[3]
        // in box 2.
        using var world = new World();
        var row = StaticMissionLoot.missionLootMap[100101];
        var prizes = row.ThreeBoxPrizes(StaticMissionLoot.floorRandom3on1Loot[row.floorId]);
        Assert.Equal(
            places.Select(place => prizes[place].itemId),
            Enumerable.Range(0, 3).Select(box => StaticMissionLoot.Draw3on1(box, row.missionId, seed).itemId)
        );
    }

    [Fact]
    public void The_boxes_hold_what_was_shown()
    {
        using var world = new World();
        for (var seed = 10000; seed < 10054; seed++)
        {
            // Both lists are sorted below because the view may show the prizes in another order
            // than the boxes.
            var inBoxes = Enumerable.Range(0, 3).Select(box => StaticMissionLoot.Draw3on1(box, 100902, seed)).ToList();
            var shown = StaticMissionLoot.Get3on1ForView(100902, seed);
            Assert.Equal(
                shown.OrderBy(prize => prize.itemId).ThenBy(prize => prize.level),
                inBoxes.OrderBy(prize => prize.itemId).ThenBy(prize => prize.level)
            );
        }
    }

    [Fact]
    public void What_a_loot_cell_leaves_out_follows_from_its_mission()
    {
        var rows = Sheet
            .Read(
                """
                mission  level  main      drop1     drop2    box1      box2   chest    card
                100402   17     11003     11551     9922     11252@3   9092   9911     24001
                100305   15     11353@20  11151%60  8101     -         9092   -        24002
                """
            )
            .Select(StaticMissionLoot.OfTower);
        Assert.Equal(
            [
                new(4, 11003, 18, 11551, 17, 7, 9922, 0, 10, 11252, 3, 9092, 0, 9911, 0, 30, 24001, 2200) { missionId = 100402 },
                new(3, 11353, 20, 11151, 15, 60, 8101, 0, 50, 0, 0, 9092, 0, 0, 0, 0, 24002, 2200) { missionId = 100305 },
            ],
            rows
        );
    }
}
