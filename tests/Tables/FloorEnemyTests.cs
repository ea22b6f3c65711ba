/*
 * Checks the random warriors that floors send and the attribute points behind rank and level. Each
 * test opens a world first, and those that draw by floor then seed the shared random source, so a
 * failure can be repeated. The draws share that one source, so adding or reordering them changes
 * every warrior that follows.
 */
namespace GreyBastion.Tests;

public class FloorEnemyTests
{
    /// <summary>
    /// Floors below 1 still give Uncommon gear and those above 37 still give Legendary, so no floor
    /// number may throw.
    /// </summary>
    [Theory]
    [InlineData(-1, RarityType.Uncommon)]
    [InlineData(0, RarityType.Uncommon)]
    [InlineData(4, RarityType.Rare)]
    [InlineData(10, RarityType.Superior)]
    [InlineData(11, RarityType.Legendary)]
    [InlineData(37, RarityType.Legendary)]
    [InlineData(101, RarityType.Legendary)]
    public void A_floor_sends_its_own_kind_of_warrior(int floor, RarityType gear)
    {
        using var world = new World();
        SeededRandom.Shared.Seed(floor);
        for (var enemy = 0; enemy < 40; enemy++)
        {
            var warrior = StaticFloorPlanData.RandomEnemyByFloor(floor);
            // Levels must be odd and positive: in C# a negative odd number leaves -1, which would
            // fail too.
            Assert.Equal(1, warrior.warriorLv % 2);
            Assert.All(warrior.warriorGearSlot.Values, item => Assert.Equal(gear, item.itemRarity));

            // The weapon and equip slots hold keys into warriorGearSlot, not items, so each piece
            // takes two lookups.
            var weapon = Assert.IsType<GameWeapon>(warrior.warriorGearSlot[warrior.warriorWeaponSlot[0]]);
            Assert.NotEqual(WeaponType.HeavyToolWeapon, weapon.weaponType);
            foreach (var slot in new[] { EquipmentType.Helmet, EquipmentType.Chest, EquipmentType.Legs })
                Assert.Equal(slot, Assert.IsType<GameEquip>(warrior.warriorGearSlot[warrior.warriorEquipSlot[slot]]).equipType);
            Assert.Equal(52, warrior.warriorMorph.Count);
            // The warrior must carry a copy. If it held the table's own item, a change to one
            // warrior's weapon would reach all users of the table.
            Assert.NotSame(StaticWeaponData.instance.GetItemById(weapon.itemId), weapon);
        }
    }

    [Fact]
    public void Higher_floors_send_warriors_of_higher_rank_and_level()
    {
        using var world = new World();
        SeededRandom.Shared.Seed(1);
        // ToList fixes the 40 warriors of each floor. Left lazy, each Average below would draw new
        // ones, and rank and level would come from different groups.
        var floors = new[] { 1, 10, 23, 37 }
            .Select(static floor => Enumerable.Range(0, 40).Select(_ => StaticFloorPlanData.RandomEnemyByFloor(floor)).ToList())
            .ToList();
        // Pairs neighbours: 1 with 10, 10 with 23, 23 with 37.
        foreach (var (lower, higher) in floors.Zip(floors.Skip(1)))
        {
            Assert.True(higher.Average(static warrior => warrior.warriorRank) > lower.Average(static warrior => warrior.warriorRank));
            Assert.True(higher.Average(static warrior => warrior.warriorLv) > lower.Average(static warrior => warrior.warriorLv));
        }
    }

    /// <summary>
    /// Only the total is pinned, not its split among the six attributes. Rarity 2 at level 1 must
    /// total 36 + 16 = 52, while rarity 0 stays at 36 even at level 50.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 1)]
    [InlineData(2, 1, 16)]
    [InlineData(6, 10, 185)]
    [InlineData(0, 50, 0)]
    public void Rank_and_level_bring_points(int rarity, int level, int points)
    {
        using var world = new World();
        var warrior = CharacterDNAUtils.GenerateDNA(rarity, level);
        Assert.Equal(
            36 + points,
            warrior.warriorVigor
                + warrior.warriorStrength
                + warrior.warriorStamina
                + warrior.warriorResistance
                + warrior.warriorAccuracy
                + warrior.warriorIntelligence
        );
    }
}
