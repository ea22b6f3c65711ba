namespace GreyBastion.Tests;

public sealed class CatalogueTests : IDisposable
{
    private readonly World world = new();

    private static StaticWeaponData Catalogue => StaticWeaponData.instance;

    public void Dispose() => world.Dispose();

    public static TheoryData<string, int[]> Lists =>
        new()
        {
            { nameof(StaticWeaponData.weaponByRank), [9, 16, 49, 54, 59, 39] },
            { nameof(StaticWeaponData.enemyWeaponByRank), [7, 15, 45, 50, 54, 36] },
            { nameof(StaticWeaponData.meleeWeaponOnlyByRank), [7, 14, 41, 44, 49, 33] },
            { nameof(StaticWeaponData.equipByRank), [26, 38, 42, 38, 32, 0] },
            { nameof(StaticWeaponData.equipExAccessoryByRank), [19, 32, 34, 32, 26, 0] },
            { nameof(StaticWeaponData.necklaceAndRingByRank), [7, 6, 8, 6, 6, 0] },
            { nameof(StaticWeaponData.otherEquip), [14, 15, 18, 13, 10, 0] },
            { nameof(StaticWeaponData.helmetByRank), [4, 9, 10, 10, 7, 0] },
            { nameof(StaticWeaponData.chestByRank), [4, 7, 7, 8, 7, 0] },
            { nameof(StaticWeaponData.legByRank), [4, 7, 7, 7, 8, 0] },
            { nameof(StaticWeaponData.cloakByRank), [3, 3, 5, 4, 3, 0] },
            { nameof(StaticWeaponData.glovesByRank), [2, 2, 2, 2, 1, 0] },
            { nameof(StaticWeaponData.necklaceByRank), [3, 3, 4, 3, 3, 0] },
            { nameof(StaticWeaponData.ringByRank), [4, 3, 4, 3, 3, 0] },
            { nameof(StaticWeaponData.shoesByRank), [2, 2, 3, 1, 1, 0] },
            { nameof(StaticWeaponData.glassesByRank), [3, 5, 5, 4, 2, 0] },
            { nameof(StaticWeaponData.accessoryByRank), [12, 12, 12, 12, 12, 0] },
        };

    [Theory, MemberData(nameof(Lists))]
    public void Every_rarity_has_its_items(string list, int[] sizes)
    {
        dynamic lists = typeof(StaticWeaponData).GetProperty(list)!.GetValue(Catalogue)!;
        Assert.Equal(sizes, Enumerable.Range(1, 6).Select(rarity => (int)lists[rarity].Count));
    }

    [Theory]
    [InlineData(EffectType.AddFireAtk, 50, 11006, 11567)]
    [InlineData(EffectType.AddIceAtk, 50, 11012, 11564)]
    [InlineData(EffectType.AddLightAtk, 49, 11013, 11565)]
    [InlineData(EffectType.AddFireDef, 14, 12006, 19032)]
    [InlineData(EffectType.AddIceDef, 15, 12014, 19025)]
    [InlineData(EffectType.AddLightDef, 13, 12012, 19028)]
    public void Elements_are_assigned_to_the_right_gear(EffectType element, int count, int first, int last)
    {
        var ids = Catalogue.effectTypeByEquipId.Where(entry => entry.Value == element).Select(entry => entry.Key).Order().ToList();
        Assert.Equal((count, first, last), (ids.Count, ids[0], ids[^1]));
    }

    [Theory]
    [InlineData(0, null)]
    [InlineData(7001, ItemType.Coin)]
    [InlineData(7009, null, "7009 is missed")]
    [InlineData(10000, null, "10000 is missed")]
    [InlineData(10001, ItemType.Accessory)]
    [InlineData(11000, null)]
    [InlineData(11264, ItemType.Weapon)]
    [InlineData(12032, ItemType.Equipment)]
    [InlineData(20101, ItemType.EquipRune)]
    [InlineData(20141, null, "NO stone for id: 20141")]
    [InlineData(23019, ItemType.Equipment)]
    [InlineData(24001, ItemType.Card)]
    [InlineData(24027, null, "No Card Id: 24027", "24027 is missed")]
    [InlineData(25000, null)]
    [InlineData(29001, ItemType.Emoji)]
    [InlineData(29015, null)]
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
        var sword = Assert.IsType<GameWeapon>(Catalogue.CloneItem(11105));
        sword.carryNumber = 7;
        sword.setItemMainLevel(30);
        sword.addOnEffect.Add(new AddonEffectClass());

        var next = Assert.IsType<GameWeapon>(Catalogue.CloneItem(11105));
        Assert.Equal((0, 1, 0), (next.carryNumber, next.itemMainLevel, next.addOnEffect.Count));
        Assert.Equal(RarityType.Legendary, next.itemRarity);
    }

    [Theory]
    [InlineData(11105, 500, 1, EffectType.None)]
    [InlineData(19003, 100, 1, EffectType.HpUp)]
    [InlineData(19001, 100, 1, EffectType.None)]
    [InlineData(8770, 10, 999, EffectType.None)]
    [InlineData(20126, 0, 99, EffectType.BombDamage)]
    [InlineData(24001, 0, 0, EffectType.None)]
    public void Owned_items_get_their_static_values(int id, int price, int stack, EffectType effect)
    {
        var values = GameItemStaticData.Of(id);
        Assert.Equal((price, stack, effect), (values.itemPurchaseCost, values.maxCarryNumber, values.effectType));
    }
}
