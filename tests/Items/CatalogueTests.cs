/*
 * Checks the item catalogue against the static maps that it is built from. The draw lists must
 * match a filter over those maps, ids must lead to the right kind of item, and a clone must not
 * share state with the item it came from. The last test compares the static values looked up by
 * item id with the items themselves. The tests read the catalogue through a static instance, so
 * each one runs inside its own World.
 */
namespace GreyBastion.Tests;

public sealed class CatalogueTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test case, so no case sees what another
    /// did to its World.
    /// </summary>
    private readonly World world = new();

    private static StaticWeaponData Catalogue => StaticWeaponData.instance;

    public void Dispose() => world.Dispose();

    [Fact]
    public void Every_draw_has_all_that_it_may_hand_out_and_nothing_else()
    {
        WeaponType[] guns = [WeaponType.Gun, WeaponType.TwoHandRifle];
        AssertHolds(Catalogue.weaponByRank, StaticWeaponData.weaponMap, static _ => true);
        AssertHolds(Catalogue.enemyWeaponByRank, StaticWeaponData.weaponMap, static item => item.weaponType != WeaponType.HeavyToolWeapon);
        // Guns and two-handed rifles are the types kept out here; heavy tools stay in, unlike in
        // the enemy list above.
        AssertHolds(Catalogue.meleeWeaponOnlyByRank, StaticWeaponData.weaponMap, item => !guns.Contains(item.weaponType));

        EquipmentType[] body = [EquipmentType.Helmet, EquipmentType.Chest, EquipmentType.Legs],
            small = [EquipmentType.Glasses, EquipmentType.Gloves, EquipmentType.Shoes],
            jewels = [EquipmentType.Necklace, EquipmentType.Ring];
        AssertHolds(Catalogue.equipByRank, StaticWeaponData.equipMap, item => body.Concat(small).Concat(jewels).Contains(item.equipType));
        AssertHolds(Catalogue.equipExAccessoryByRank, StaticWeaponData.equipMap, item => body.Concat(small).Contains(item.equipType));
        AssertHolds(Catalogue.otherEquip, StaticWeaponData.equipMap, item => small.Concat(jewels).Contains(item.equipType));
        AssertHolds(Catalogue.necklaceAndRingByRank, StaticWeaponData.equipMap, item => jewels.Contains(item.equipType));
        // Cloaks are in none of the four mixed lists above and are reached through their own slot
        // alone.
        foreach (var slot in body.Concat(small).Concat(jewels).Append(EquipmentType.Cloak))
            AssertHolds(Catalogue.EquipOf(slot), StaticWeaponData.equipMap, item => item.equipType == slot);

        // Compares sequences, so order counts as well as content: a list must follow the order of
        // the map's values. A rarity without matching items must give an empty list.
        static void AssertHolds<T>(RarityLists<T> draw, IReadOnlyDictionary<int, T> all, Func<T, bool> isHandedOut)
            where T : GameItem
        {
            for (var rarity = 1; rarity <= 6; rarity++)
                Assert.Equal(all.Values.Where(item => (int)item.itemRarity == rarity && isHandedOut(item)), draw[rarity]);
        }
    }

    [Theory]
    [InlineData("Weapons", "Atk")]
    [InlineData("Gear", "Def")]
    public void An_element_adds_to_the_attack_of_weapons_and_the_defence_of_gear(string sheet, string adds) =>
        Assert.All(
            Sheet.Load(sheet).Where(static row => row.Text("element").Length > 0),
            row => Assert.Equal($"Add{row.Text("element")}{adds}", $"{Catalogue.effectTypeByEquipId[row.Key]}")
        );

    /// <summary>
    /// An id without an item gives null in two ways: silently, as with 11000, or with log lines, as
    /// with 9999. A row without log texts demands an empty log.
    /// </summary>
    [Theory]
    [InlineData(0, null)]
    [InlineData(7001, ItemType.Coin)]
    [InlineData(9999, null, "9999 is missed")]
    [InlineData(10000, null, "10000 is missed")]
    [InlineData(10001, ItemType.Accessory)]
    [InlineData(11000, null)]
    [InlineData(11264, ItemType.Weapon)]
    [InlineData(12032, ItemType.Equipment)]
    [InlineData(20101, ItemType.EquipRune)]
    [InlineData(21999, null, "NO stone for id: 21999")]
    [InlineData(23019, ItemType.Equipment)]
    [InlineData(24001, ItemType.Card)]
    [InlineData(24999, null, "No Card Id: 24999", "24999 is missed")]
    [InlineData(25000, null)]
    [InlineData(29001, ItemType.Emoji)]
    [InlineData(29999, null)]
    [InlineData(168002, ItemType.Equipment)]
    [InlineData(170000, null)]
    public void GetItemById_finds_every_kind_of_item(int id, ItemType? kind, params string[] log)
    {
        Assert.Equal(kind, Catalogue.GetItemById(id)?.itemType);
        Assert.Equal(log, Debug.Lines);
    }

    [Fact]
    public void Changing_a_clone_leaves_the_catalogue_unchanged()
    {
        // The three changes cover a plain field, a value set by a method and a list. If clones
        // shared the list, the next clone would start with one add-on instead of none.
        var sword = Assert.IsType<GameWeapon>(Catalogue.CloneItem(11105));
        sword.carryNumber = 7;
        sword.setItemMainLevel(30);
        sword.addOnEffect.Add(new AddonEffectClass());

        var next = Assert.IsType<GameWeapon>(Catalogue.CloneItem(11105));
        Assert.Equal((0, 1, 0), (next.carryNumber, next.itemMainLevel, next.addOnEffect.Count));
        Assert.Equal(RarityType.Legendary, next.itemRarity);
    }

    [Fact]
    public void Owned_items_get_their_static_values()
    {
        var (food, sword, rune) = (StaticWeaponData.itemMap[8770], StaticWeaponData.weaponMap[11105], StaticRuneData.stoneMap[20126]);
        Assert.Equal((food.itemPurchaseCost, food.maxCarryNumber, food.effectType), Of(food));
        // A weapon's cost follows from its rarity, at 100 for each step, and not from a field of
        // the weapon.
        Assert.Equal((100 * (int)sword.itemRarity, 1, EffectType.None), Of(sword));
        Assert.Equal((0, 99, rune.effectType), Of(rune));
        Assert.Equal([EffectType.HpUp, EffectType.None], ((int[])[19003, 19001]).Select(static id => GameItemStaticData.Of(id).effectType));

        // The var pattern matches anything and just gives the looked-up values a name, so the
        // default branch is not reached.
        static (int, int, EffectType) Of(GameItem item) =>
            GameItemStaticData.Of(item.itemId) is var values
                ? (values.itemPurchaseCost, values.maxCarryNumber, values.effectType)
                : default;
    }
}
