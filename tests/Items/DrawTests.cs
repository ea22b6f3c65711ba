/*
 * Checks how items are drawn from the stores, the special pool and gift boxes. Most tests replace
 * the random source: a ScriptedRandom feeds chosen rolls and fails on one too many, while a
 * SeededRandom repeats the same sequence for the same seed. Store draws read their source from
 * static fields, which must be set before the draw; the special pool and the gifts take theirs as
 * an argument.
 */
namespace GreyBastion.Tests;

public sealed class DrawTests : IDisposable
{
    private readonly World world = new();

    private static StaticWeaponData Catalogue => StaticWeaponData.instance;

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Each border is tested from both sides. For gem weapons, rolls 0 to 810 give rarity 3, 811 to
    /// 949 give 4 and 950 to 999 give 5, which is 811, 139 and 50 rolls out of 1000.
    /// </summary>
    public static TheoryData<string, bool, int[], int[]> StoreOdds =>
        new()
        {
            // The rolls at which each rarity begins and ends; gem draws start at Rare, coin draws at Worn.
            { "weapon", true, [0, 810, 811, 949, 950, 999], [3, 3, 4, 4, 5, 5] },
            { "weapon", false, [0, 810, 811, 929, 930, 999], [1, 1, 2, 2, 3, 3] },
            { "gear", true, [0, 650, 651, 770, 771, 999], [3, 3, 4, 4, 5, 5] },
            { "gear", false, [0, 680, 681, 800, 801, 999], [1, 1, 2, 2, 3, 3] },
            { "daily gear", true, [0, 770, 771, 850, 851, 999], [3, 3, 4, 4, 5, 5] },
            { "accessory", true, [0, 810, 811, 949, 950, 999], [3, 3, 4, 4, 5, 5] },
            { "accessory", false, [0, 809, 810, 950, 951, 999], [1, 1, 2, 2, 3, 3] },
            { "rune", true, [0, 810, 811, 949, 950, 999], [3, 3, 4, 4, 5, 5] },
            { "rune", false, [0, 810, 811, 949, 950, 999], [1, 1, 2, 2, 3, 3] },
        };

    [Theory, MemberData(nameof(StoreOdds))]
    public void Store_draws_keep_their_odds(string kind, bool isGem, int[] rolls, int[] rarities)
    {
        Assert.Equal(
            rarities,
            rolls.Select(roll =>
            {
                // Gear and runes have separate static sources, so both are set. The first number
                // decides the rarity and the 0 is there for a further pick; a third roll would
                // fail.
                StaticWeaponData.random = StaticRuneData.random = new ScriptedRandom(roll, 0);
                return (int)Draw(kind, isGem, isGuaranteed: false).itemRarity;
            })
        );
    }

    [Theory]
    [InlineData("weapon", 1)]
    [InlineData("gear", 1)]
    [InlineData("accessory", 1)]
    [InlineData("rune", 2)]
    public void A_guaranteed_gem_draw_is_legendary(string kind, int rolls)
    {
        // An ordinary gem draw with a roll of 0 is Rare, so the Legendary result can come from the
        // guarantee alone.
        var random = new ScriptedRandom([.. Enumerable.Repeat(0, rolls)]);
        StaticWeaponData.random = StaticRuneData.random = random;
        Assert.Equal(RarityType.Legendary, Draw(kind, isGem: true, isGuaranteed: true).itemRarity);
        // Together with the failure on a surplus roll, this fixes the exact number of rolls: two
        // for runes, one for the others.
        Assert.Equal(0, random.Left);
    }

    [Fact]
    public void Every_box_holds_something()
    {
        foreach (var rarity in Enumerable.Range(1, 6))
        {
            Assert.Equal(rarity, (int)Catalogue.DrawWeaponByRank(rarity).itemRarity);
            // Gear and jewels stop at rarity 5, so a box of rarity 6 gives 5, while weapons go up
            // to 6.
            Assert.Equal(Math.Min(rarity, 5), (int)Catalogue.DrawEquipmentNoAccessoryByRank(rarity).itemRarity);
            Assert.Equal(Math.Min(rarity, 5), (int)Catalogue.DrawNecklaceAndRingByRank(rarity).itemRarity);
        }
    }

    [Fact]
    public void Ten_poor_draws_from_the_special_pool_end_with_a_legendary_one()
    {
        // Each draw: rarity, place in the pool, distance from the warrior's level.
        var rolls = Enumerable.Repeat<int[]>([699, 0, -2], 9).SelectMany(draw => draw).Concat([0, 5, 2]).ToArray();
        var pool = StaticSpecialDrawData.RateUpMap[DrawRateUpEndDate.SpecialPool].itemIdList;
        // Ten draws have thirty numbers between them, so add-ons cannot take any rolls from this
        // source.
        var drawn = StaticWeaponData.DrawSpecialPool(pool, 10, new UserWarrior { warriorLv = 50 }, 1, new ScriptedRandom(rolls));

        // At warrior level 50 the distances count from 45: -2 gives level 43 and 2 gives 47.
        Assert.Equal(Enumerable.Repeat((11402, 43), 9).Append((11418, 47)), drawn.Select(item => (item.itemId, item.itemMainLevel)));
        Assert.All(drawn, item => Assert.Equal((int)item.itemRarity - 1, ((GameWeapon)item).addOnEffect.Count));
    }

    [Fact]
    public void The_same_seed_unpacks_the_same_gift()
    {
        var first = Unpack(GiftID.ChungChoutGift, 42);
        var second = Unpack(GiftID.ChungChoutGift, 42);
        // The two lists hold different objects, so their descriptions are compared instead.
        Assert.Equal(first.Select(Describe), second.Select(Describe));

        Assert.Equal([ItemType.Weapon, ItemType.Weapon, ItemType.GameGem], first.Select(item => item.itemType));
        Assert.InRange((int)first[0].itemRarity, 1, 3);
        Assert.InRange((int)first[1].itemRarity, 3, 5);
        Assert.Equal(500, first[2].carryNumber);

        static string Describe(GameItem item) =>
            $"{item.itemId} {item.itemMainLevel} {item.quality} {string.Join(' ', (item as GameWeapon)?.addOnEffect.Select(addon => $"{addon.effectType}{addon.effectValue}") ?? [])}";
    }

    [Fact]
    public void A_seed_gives_known_numbers()
    {
        var random = new SeededRandom(42);
        Assert.Equal([668, 140, 125, 522, 168, 262], Enumerable.Range(0, 6).Select(_ => random.Range(0, 1000)));
        random.Seed(42);
        // This roll can only be 0, yet it must use up one number. The next roll is therefore 140,
        // the second of the sequence above.
        random.Range(0, 1);
        Assert.Equal(140, random.Range(0, 1000));
    }

    [Fact]
    public void Every_gift_can_be_unpacked()
    {
        foreach (var gift in GiftStaticData.Gifts.Concat([GiftID.Rarity4Weapon, GiftID.Rarity5Armor]))
            Assert.NotEmpty(Unpack(gift, 7));
        // Pins the count at 231, so a gift added or removed must be matched here.
        Assert.Equal(234 - 3, GiftStaticData.Gifts.Count());
    }

    [Theory]
    [InlineData(GiftID.Rarity1ExpBook30, 1)]
    [InlineData((GiftID)61000, 1)]
    [InlineData(GiftID.Rarity5Weapon, 0)]
    [InlineData(GiftID.ChungChoutGift, 0)]
    public void A_gift_that_cannot_be_unpacked_says_so(GiftID gift, int warriorLv) =>
        Assert.False(GiftStaticData.GetThisGiftGameItems(gift, [], warriorLv, new SeededRandom(1)));

    private static List<GameItem> Unpack(GiftID gift, int seed)
    {
        var items = new List<GameItem>();
        // The method adds to the list it is given and reports success by its return value.
        Assert.True(GiftStaticData.GetThisGiftGameItems(gift, items, 12, new SeededRandom(seed)), $"{gift}");
        return items;
    }

    /// <summary>
    /// Any kind not named here draws a rune, so a misspelt kind would not fail by itself.
    /// </summary>
    private static GameItem Draw(string kind, bool isGem, bool isGuaranteed) =>
        kind switch
        {
            "weapon" => Catalogue.DrawWeapon(isGem, 9, isGuaranteed, false, 1),
            "gear" => Catalogue.DrawEquip(isGem, isGuaranteed, false, 1),
            "daily gear" => Catalogue.DrawEquip(isGem, isGuaranteed, true, 1),
            "accessory" => Catalogue.DrawAccessory(isGem, isGuaranteed),
            _ => StaticRuneData.DrawStone(isGem, isGuaranteed),
        };
}
