namespace GreyBastion.Tests;

/// <summary>Levels, caps, stones, fuses, add-ons and sockets.</summary>
public sealed class UpgradeRuleTests : RequestFixture
{
    private const int RareStone = 9913,
        FireRune = 21126,
        OtherRune = 21127;

    public UpgradeRuleTests() => (Profile.userCoin, Profile.userGem, Warrior.warriorLv) = (100_000, 1000, 50);

    private static UserWarrior Warrior => StaticHelper.GetCurrentWarrior();

    private static string Saved => MyJsonConverter.ClassToJson(Profile)!.ToJsonString();

    [Theory]
    [InlineData(false, 628, 0, 0)]
    [InlineData(true, 0, 52, 10)]
    public void Two_levels_take_coins_and_stones_or_only_gems(bool withGems, int coins, int gems, int stonesLeft)
    {
        var (sword, _) = (Weapon(RarityType.Rare), SampleGear.Add(RareStone, 10));
        var attack = sword.getEquipFinalValue();
        Assert.Null(GearLevels.HandleUpgradeGameItemLevel(sword, 2, withGems));
        Assert.Equal((12, 100_000 - coins, 1000 - gems), (sword.itemMainLevel, (int)Profile.userCoin, (int)Profile.userGem));
        Assert.Equal(stonesLeft, InventoryDataManager.GetNumberOfCarry(RareStone));
        Assert.True(sword.getEquipFinalValue() > attack);
    }

    [Fact]
    public void A_cap_raise_across_two_materials_lifts_the_level_too()
    {
        var sword = Weapon(RarityType.Rare, level: 29, cap: 29);
        Assert.Equal([Cost.Coins(1830), Cost.Item(8101, 30), Cost.Item(8102, 16)], LevelCaps.PriceOf(sword, 2).Costs(withGems: false));
        Assert.Null(LevelCaps.HandleMaxUpGear(sword, 2, withGems: true));
        Assert.Equal((31, 31, 939), (sword.itemMainLevel, sword.maxLevelCap, (int)Profile.userGem));
    }

    [Fact]
    public void Combining_halves_the_stones()
    {
        SampleGear.Add(RareStone, 7);
        Assert.Null(UpgradeMaterialManager.HandleUpgradeMaterial(RareStone, 3));
        Assert.Equal((1, 3), (InventoryDataManager.GetNumberOfCarry(RareStone), InventoryDataManager.GetNumberOfCarry(RareStone + 1)));
        Assert.Equal((99_400, 3u), ((int)Profile.userCoin, Profile.GetOverallCounter(CounterType.UpgradeMaterial_Rarity_4)));
    }

    [Theory]
    [InlineData(RarityType.Rare, new[] { 10, 10, 10 }, new[] { 20, 20, 21 }, new[] { 1, 1, 2 }, 13, 23, 1, 1637)]
    [InlineData(RarityType.Worn, new[] { 1, 1, 1 }, new[] { 10, 10, 10 }, new[] { 0, 0, 0 }, 4, 13, 0, 147)]
    [InlineData(RarityType.Heroic, new[] { 89, 90, 90 }, new[] { 90, 90, 90 }, new[] { 3, 3, 3 }, 90, 90, 3, 24926)]
    public void Three_become_one_and_a_kept_rune_comes_back(
        RarityType rarity,
        int[] levels,
        int[] caps,
        int[] stars,
        int level,
        int cap,
        int star,
        int coins
    )
    {
        var before = Warrior.warriorGearSlot.Count;
        GameItem[] pieces = [.. levels.Select((each, index) => Weapon(rarity, each, caps[index], stars[index]))];
        pieces[1].Rune = StaticRuneData.CloneItem(FireRune);
        Assert.Null(GearFuseCenter.HandleFuseGear(pieces, EquipmentType.Hands, keepsRunes: true, out var result));
        Assert.Equal((level, cap, star), (result!.itemMainLevel, result.maxLevelCap, result.quality));
        Assert.InRange(result.itemRarity, rarity, rarity + 2);
        Assert.Equal((100_000 - coins, 990), ((int)Profile.userCoin, (int)Profile.userGem));
        Assert.Equal((before + 1, 1), (Warrior.warriorGearSlot.Count, InventoryDataManager.GetNumberOfCarry(FireRune)));
    }

    [Fact]
    public void An_instant_star_fuse_keeps_the_first_ones_add_ons_and_returns_the_second_ones_rune()
    {
        GameItem[] pair = [Weapon(RarityType.Rare), Weapon(RarityType.Rare)];
        pair[1].Rune = StaticRuneData.CloneItem(FireRune);
        Assert.Equal(
            (2676, 3999, 66),
            StarFuse.Of(pair[0], pair[1], Profile) is var fuse ? (fuse.Coins.Amount, fuse.Seconds, fuse.Gems.Amount) : default
        );
        StarFuseRequests.SendFuse(pair, isInstant: true, keepsRune: true, Outcomes.Add);
        StarFuseRequests.SendFuse(pair, isInstant: true, keepsRune: true, Outcomes.Add);
        Screen.Wait(1);

        Assert.Equal([true, false], Outcomes);
        var result = Assert.Single(Warrior.warriorGearSlot.Values, item => item.itemId == pair[0].itemId);
        Assert.Equal(
            (13, 2, 924, 1),
            (result.itemMainLevel, result.quality, (int)Profile.userGem, InventoryDataManager.GetNumberOfCarry(FireRune))
        );
        Assert.Equal(pair[0].AddOns.Select(static addOn => addOn.effectType), result.AddOns.Select(static addOn => addOn.effectType));
    }

    [Theory]
    [InlineData(90, 3, false, false)]
    [InlineData(90, 2, false, true)]
    [InlineData(80, 3, false, true)]
    [InlineData(80, 1, true, false)]
    public void A_star_fuse_takes_nothing_that_is_locked_or_could_not_get_better(int level, int stars, bool isLocked, bool isFused)
    {
        Profile.userGem = 10_000;
        GameItem[] pair = [Weapon(RarityType.Rare, level, 90, stars), Weapon(RarityType.Rare, level, 90, stars)];
        pair[1].isLocked = isLocked;
        StarFuseRequests.SendFuse(pair, isInstant: true, keepsRune: false, Outcomes.Add);
        Screen.Wait(1);
        Assert.Equal([isFused], Outcomes);
        Assert.Equal((!isFused, !isFused), (InventoryDataManager.Holds(pair[0]), Profile.userGem == 10_000));
    }

    [Fact]
    public void A_full_queue_refuses_until_a_slot_is_bought_and_early_collecting_costs_gems()
    {
        GameItem[] second = [Weapon(RarityType.Rare), Weapon(RarityType.Rare)];
        StarFuseRequests.SendFuse([Weapon(RarityType.Rare), Weapon(RarityType.Rare)], false, false, Outcomes.Add);
        StarFuseRequests.SendFuse(second, false, false, Outcomes.Add);
        StarFuseRequests.SendOpenSlot(SavePreGameItemQueue.Weapon);
        StarFuseRequests.SendFuse(second, false, false, Outcomes.Add);
        StarFuseRequests.SendCollect(SavePreGameItemQueue.Weapon, 1);
        Screen.Wait(2);

        Assert.Equal([true, false, true], Outcomes);
        Assert.Equal((100_000 - 2 * 2676, 1000 - 200 - 13), ((int)Profile.userCoin, (int)Profile.userGem));
        Assert.Single(new FuseQueue(Profile, SavePreGameItemQueue.Weapon).Entries);
    }

    [Fact]
    public void A_re_roll_spares_marked_and_locked_rows_and_the_piece_until_it_is_kept()
    {
        var sword = Weapon(RarityType.Heroic);
        sword.AddOns[4] = new AddonEffectClass();
        var old = sword.AddOns.ToArray();
        Assert.Null(ScrubManager.HandleScrubItem(sword, 0b11, byGem: true, out var rolled));
        Assert.Equal(old, sword.AddOns);
        ScrubManager.HandleKeepAddonItem(sword, rolled);
        Assert.Equal([true, true, false, false, true], old.Zip(sword.AddOns, ReferenceEquals));

        Assert.Null(ScrubManager.HandleUnlockAddon(sword, isGem: true));
        Assert.Equal([true, true, true, true, false], rolled.Zip(sword.AddOns, ReferenceEquals));
        Assert.Equal((950, false), ((int)Profile.userGem, sword.AddOns[4].locked));
    }

    [Theory]
    [InlineData(true, 980, 1)]
    [InlineData(false, 990, 0)]
    public void A_replaced_rune_is_kept_for_gems_or_destroyed(bool keeps, int gems, int returned)
    {
        var sword = Weapon(RarityType.Rare);
        Assert.Null(RuneStoneManager.HandleAddSocketRequest(sword, useGem: true));
        foreach (var rune in (int[])[FireRune, OtherRune])
            Assert.Null(RuneStoneManager.HandleChangeRequest(sword, InventoryDataManager.AddItemToInventory(rune, 1)!, keeps));
        Assert.Equal((OtherRune, gems), (sword.Rune!.itemId, (int)Profile.userGem));
        Assert.Equal((returned, 0), (InventoryDataManager.GetNumberOfCarry(FireRune), InventoryDataManager.GetNumberOfCarry(OtherRune)));
    }

    [Fact]
    public void Refusals_change_nothing()
    {
        var (sword, other, capped) = (Weapon(RarityType.Rare), Weapon(RarityType.Rare), Weapon(RarityType.Rare, 49, 49));
        (other.itemResearchLv, other.Rune) = (1, StaticRuneData.CloneItem(FireRune));
        var runes = InventoryDataManager.AddItemToInventory(FireRune, 99)!;
        Array.ForEach([RareStone, RareStone + 1, RareStone + 3], static stone => SampleGear.Add(stone, stone == RareStone ? 4 : 999));
        GearLevels.PriceOf(sword, 1);
        var before = Saved;

        Assert.All(
            [
                GearLevels.HandleUpgradeGameItemLevel(sword, 1, false),
                GearLevels.HandleUpgradeGameItemLevel(sword, 11, true),
                GearLevels.HandleUpgradeGameItemLevel(sword, -1, true),
                LevelCaps.HandleMaxUpGear(sword, 1, true),
                LevelCaps.HandleMaxUpGear(capped, 2, true),
                LevelCaps.HandleMaxUpGear(capped, 1, false),
                UpgradeMaterialManager.HandleUpgradeMaterial(RareStone, 1),
                UpgradeMaterialManager.HandleUpgradeMaterial(RareStone + 3, 1),
                GearFuseCenter.HandleFuseGear([sword, sword, other], EquipmentType.Hands, false, out _),
                GearFuseCenter.HandleFuseGear([sword, other, GearSlot.Weapons[0].ItemOf(Warrior)!], EquipmentType.Hands, false, out _),
                GearFuseCenter.HandleFuseGear([sword, other, capped], EquipmentType.Hands, true, out _),
                ScrubManager.HandleScrubItem(sword, 0, false, out _),
                RuneStoneManager.HandleAddSocketRequest(other, true),
                RuneStoneManager.HandleUnSocketRequest(other, true),
                RuneStoneManager.HandleChangeRequest(sword, runes, false),
            ],
            static refusal => Assert.NotNull(refusal)
        );
        Assert.Equal(before, Saved);
    }

    /// <summary>Puts a melee weapon with a closed socket into the bag.</summary>
    internal static GameItem Weapon(RarityType rarity, int level = 10, int cap = 20, int stars = 1)
    {
        var item = SampleGear.Add(
            StaticWeaponData
                .weaponMap.Values.Last(each => each.itemRarity == rarity && FormulaManager.IsMeleeWeapon(each.weaponType))
                .itemId
        );
        (item.itemMainLevel, item.maxLevelCap, item.quality, item.itemResearchLv) = (level, cap, stars, 0);
        item.SetBackStaticContent();
        return item;
    }
}
