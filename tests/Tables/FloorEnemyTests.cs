namespace GreyBastion.Tests;

public class FloorEnemyTests
{
    [Theory]
    [InlineData(-1, 1, 1, 1, 1, RarityType.Uncommon)]
    [InlineData(0, 1, 1, 1, 1, RarityType.Uncommon)]
    [InlineData(4, 1, 1, 1, 8, RarityType.Rare)]
    [InlineData(10, 2, 2, 10, 35, RarityType.Superior)]
    [InlineData(11, 2, 2, 10, 38, RarityType.Legendary)]
    [InlineData(23, 3, 4, 30, 80, RarityType.Legendary)]
    [InlineData(37, 5, 5, 60, 148, RarityType.Legendary)]
    [InlineData(101, 2, 2, 10, 38, RarityType.Legendary)]
    public void A_floor_sends_its_own_kind_of_warrior(int floor, int lowRank, int highRank, int lowLevel, int highLevel, RarityType gear)
    {
        using var world = new World();
        SeededRandom.Shared.Seed(floor);
        for (var enemy = 0; enemy < 40; enemy++)
        {
            var warrior = StaticFloorPlanData.RandomEnemyByFloor(floor);
            Assert.InRange(warrior.warriorRank, lowRank, highRank);
            Assert.InRange(warrior.warriorLv, 2 * lowLevel - 1, 2 * highLevel - 1);
            Assert.Equal(1, warrior.warriorLv % 2);
            Assert.All(warrior.warriorGearSlot.Values, item => Assert.Equal(gear, item.itemRarity));

            var weapon = Assert.IsType<GameWeapon>(warrior.warriorGearSlot[warrior.warriorWeaponSlot[0]]);
            Assert.NotEqual(WeaponType.HeavyToolWeapon, weapon.weaponType);
            foreach (var slot in new[] { EquipmentType.Helmet, EquipmentType.Chest, EquipmentType.Legs })
                Assert.Equal(slot, Assert.IsType<GameEquip>(warrior.warriorGearSlot[warrior.warriorEquipSlot[slot]]).equipType);
            Assert.Equal(52, warrior.warriorMorph.Count);
            Assert.NotSame(StaticWeaponData.instance.GetItemById(weapon.itemId), weapon);
        }
    }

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
