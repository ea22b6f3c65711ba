using GreyBastion.Desktop;

namespace GreyBastion.Tests;

/// <summary>Using, selling, salvaging, choosing gear and buying bag places.</summary>
public sealed class BagRuleTests : RequestFixture
{
    private const int Sword = 11105,
        Pistol = 11001,
        Material = 9912;

    private static UserWarrior Warrior => StaticHelper.GetCurrentWarrior();

    private static string Saved => MyJsonConverter.ClassToJson(Profile)!.ToJsonString();

    [Theory]
    [InlineData(ItemType.GoldBox, RarityType.Superior, 2400)]
    [InlineData(ItemType.EnergyBar, null, 32)] // Two points have come back meanwhile.
    [InlineData(ItemType.SupplyBox, RarityType.Rare, 15)]
    [InlineData(ItemType.CardPack, RarityType.Rare, 9)]
    public void Every_used_item_counts_but_never_more_than_the_stack_holds(ItemType kind, RarityType? rarity, int expected)
    {
        var stack = SampleGear.Add(IdOf(kind, rarity), 3);
        (Profile.playerEnergy, Profile.lastEnergyRechargeTime) = (0, Clock.UtcNow.AddMinutes(-20).Ticks);
        var (coins, energy) = (Profile.userCoin, Profile.playerEnergy);

        Assert.Null(InventoryUseManager.HandleUseItemRequest(stack.itemId, 7, out var used));

        Assert.False(InventoryDataManager.Holds(stack));
        var gained = kind switch
        {
            ItemType.GoldBox => (int)(Profile.userCoin - coins),
            ItemType.EnergyBar => Profile.playerEnergy - energy,
            ItemType.SupplyBox => InventoryDataManager.GetNumberOfCarry(9923),
            _ => used!.Loot.Where(static card => Warrior.skillCard.ContainsKey(card.ID)).Sum(static card => card.Value),
        };
        Assert.Equal(expected, gained);
    }

    [Fact]
    public void Each_heroic_armour_box_gives_a_piece_and_none_opens_without_room_for_all()
    {
        var boxes = SampleGear.Add(8511, 5);
        Assert.Null(InventoryUseManager.HandleUseItemRequest(8511, 3, out var used));
        Assert.Equal(3, used!.Gear.Distinct().Count(InventoryDataManager.Holds));
        Assert.Equal(2, boxes.carryNumber);

        while (InventoryDataManager.HasRoomFor(1))
            SampleGear.Add(Sword);
        foreach (var count in (int[])[1, 2])
            Assert.Equal(Refusal.BagFull, InventoryUseManager.HandleUseItemRequest(8511, count, out _));
        Assert.Equal(2, boxes.carryNumber);
    }

    [Fact]
    public void Twenty_pieces_of_a_superior_weapon_make_it()
    {
        const int dagger = 11054;
        GameItem? made = null;
        for (var pieces = 5; pieces <= 20; pieces += 5)
        {
            Assert.Null(made);
            InventoryDataManager.AddPuzzleToInventory(StaticWeaponData.instance.GetItemById(dagger)!, 5);
            InventoryUseManager.CombinePuzzle(Warrior.warriorPuzzleBag[dagger], out made);
        }
        Assert.Equal((dagger, 0), (made?.itemId, Warrior.warriorPuzzleBag.Count));
        Assert.Contains(Warrior.warriorGearSlot.Values, static item => item.itemId == dagger);
    }

    [Fact]
    public void Charms_and_spare_cloaks_can_be_sold()
    {
        var (charm, cloak) = (SampleGear.Add(10003), SampleGear.Add(15001));
        Assert.True(InventoryUseManager.CanSell(charm));
        Assert.False(InventoryUseManager.CanSell(cloak));
        SampleGear.Add(15001);
        Assert.True(InventoryUseManager.CanSell(cloak));

        Assert.Null(InventoryUseManager.HandleSellItemRequest(new Dictionary<GameItem, int> { [charm] = 1, [cloak] = 1 }, out _));
        Assert.False(InventoryDataManager.Holds(charm) || InventoryDataManager.Holds(cloak) || InventoryUseManager.CanSell(cloak));
    }

    [Theory]
    [InlineData(3, 7)]
    [InlineData(25, 0)]
    public void A_sale_pays_for_what_leaves_the_bag_even_into_a_huge_purse(int amount, int left)
    {
        var (stack, sword) = (SampleGear.Add(Material, 10), SampleGear.Add(Sword));
        (Profile.userCoin, Profile.userCoinMax) = (3e9, 4e9);

        Assert.Null(InventoryUseManager.HandleSellItemRequest(new Dictionary<GameItem, int> { [stack] = amount, [sword] = 1 }, out _));

        Assert.Equal(left, InventoryDataManager.GetNumberOfCarry(Material));
        Assert.False(InventoryDataManager.Holds(sword));
        Assert.Equal(3e9 + (10 - left) * CommonUtil.CostOfSell(stack) + CommonUtil.CostOfSell(sword), Profile.userCoin);
    }

    [Fact]
    public void A_full_purse_takes_no_more_than_its_limit_and_then_nothing()
    {
        Profile.userCoin = Profile.userCoinMax - 1;
        foreach (var (gain, refusal) in new (long, int?)[] { (1, null), (0, BagTexts.CoinsFull) })
        {
            var sword = SampleGear.Add(Sword);
            Assert.Equal(
                refusal,
                InventoryUseManager.HandleSellItemRequest(new Dictionary<GameItem, int> { [sword] = 1 }, out var paid)?.TextId
            );
            Assert.Equal((gain, refusal != null), (paid, InventoryDataManager.Holds(sword)));
        }
    }

    [Fact]
    public void Salvaging_takes_the_price_and_gives_the_materials_once()
    {
        GameItem[] pieces = [Weapon(RarityType.Rare, 10), Weapon(RarityType.Rare, 10)];
        Profile.userCoin = 300;

        Assert.Null(InventoryUseManager.HandleDecomposeItem(pieces, out _));
        Assert.NotNull(InventoryUseManager.HandleDecomposeItem(pieces, out _));

        Assert.Equal((40, 10), (Profile.userCoin, InventoryDataManager.GetNumberOfCarry(9913)));
    }

    [Fact]
    public void Locking_a_late_piece_locks_no_stack()
    {
        const int potion = 9001;
        var stack = InventoryDataManager.AddItemToInventory(potion, 1)!;
        Warrior.lastMaxItemSlotId = potion - 1;
        InventoryDataManager.ToggleLock(SampleGear.Add(Sword));
        Assert.False(InventoryDataManager.IsLocked(stack));
    }

    [Theory]
    [InlineData(BagTexts.IsEquipped)]
    [InlineData(BagTexts.IsLocked)]
    [InlineData(RequestTexts.NotEnoughCoins)]
    public void A_refusal_says_why_and_changes_nothing(int reason)
    {
        GameItem[] pieces = [SampleGear.Add(Sword), SampleGear.Add(Sword)];
        Profile.userCoin = reason == RequestTexts.NotEnoughCoins ? 1 : 9999;
        if (reason == BagTexts.IsEquipped)
            GearSlot.Weapons[1].Put(Warrior, pieces[1].bagId);
        if (reason == BagTexts.IsLocked)
            InventoryDataManager.ToggleLock(pieces[1]);
        var before = Saved;

        Assert.Equal(reason, InventoryUseManager.HandleDecomposeItem(pieces, out _)?.TextId);
        if (reason != RequestTexts.NotEnoughCoins)
            Assert.Equal(
                reason,
                InventoryUseManager.HandleSellItemRequest(pieces.ToDictionary(static piece => piece, _ => 1), out _)?.TextId
            );

        Assert.Equal(before, Saved);
    }

    [Theory]
    [InlineData(new[] { 5, 9, 7, 8 }, new[] { 9, 8, 7 })]
    [InlineData(new[] { 10, 30 }, new[] { 30, 10, 0 })]
    public void Equip_best_ranks_the_weapons_and_never_puts_one_into_two_hands(int[] levels, int[] expected)
    {
        Warrior.warriorGearSlot.Clear();
        foreach (var level in levels)
            GearSlot.Weapons[2].Put(Warrior, Weapon(RarityType.Worn, level).bagId);

        QP_WarriorHelper.EquipBest(Warrior);

        Assert.Equal(expected, GearSlot.Weapons.Select(static slot => slot.ItemOf(Warrior)?.itemMainLevel ?? 0));
    }

    [Fact]
    public void A_fast_weapon_with_less_attack_is_explained()
    {
        const int boxCutter = 11056,
            rebar = 11101;
        Warrior.warriorGearSlot.Clear();
        var weapons = new[] { Sword, Sword, boxCutter, rebar }.Select(static id => SampleGear.Add(id)).ToList();
        weapons.ForEach(static weapon => weapon.SetBackStaticContent());

        QP_WarriorHelper.EquipBest(Warrior);

        Assert.True(weapons[3].getEquipFinalValue() > weapons[2].getEquipFinalValue());
        Assert.Equal((weapons[2], weapons[3]), QP_WarriorHelper.FindUnderrated(Warrior));
    }

    [Fact]
    public void A_coin_bonus_keeps_no_stronger_weapon_in_the_bag()
    {
        Warrior.warriorGearSlot.Clear();
        var weapons = new[] { 60, 5, 4, 3 }.Select(static level => Weapon(RarityType.Worn, level)).ToList();
        ((GameWeapon)weapons[3]).addOnEffect =
        [
            new()
            {
                effectType = EffectType.PickCoinUp,
                effectValue = 20,
                locked = false,
            },
        ];
        Assert.True(QP_WarriorHelper.PowerWith(Warrior, weapons[3]) > QP_WarriorHelper.PowerWith(Warrior, weapons[2]));

        QP_WarriorHelper.EquipBest(Warrior);

        Assert.Equal(weapons.Take(3), GearSlot.Weapons.Select(static slot => slot.ItemOf(Warrior)));
    }

    [Fact]
    public void Equip_best_takes_the_strongest_weapon_in_hand()
    {
        Warrior.warriorGearSlot.Clear();
        var (old, strong) = (Weapon(RarityType.Worn, 5), Weapon(RarityType.Uncommon, 1));
        GearSlot.Weapons[1].Put(Warrior, old.bagId);
        Warrior.warriorCurrentWeapon = 1;

        QP_WarriorHelper.EquipBest(Warrior);

        Assert.True(strong.getEquipFinalValue() > old.getEquipFinalValue());
        Assert.Same(strong, GearSlot.Weapons[Warrior.warriorCurrentWeapon].ItemOf(Warrior));
    }

    [Theory]
    [InlineData(Sword, Pistol, new[] { Sword, Sword, Pistol })]
    [InlineData(Pistol, Sword, new[] { Sword, Pistol, Pistol })]
    public void Equip_best_keeps_a_gun_and_holds_a_melee_weapon(int strong, int weak, int[] equipped)
    {
        Warrior.warriorGearSlot.Clear();
        foreach (var weapon in new[] { weak, strong, strong, strong })
        {
            var item = SampleGear.Add(weapon);
            item.setItemMainLevel(weapon == strong ? 60 : 1);
            item.SetBackStaticContent();
        }

        QP_WarriorHelper.EquipBest(Warrior);

        Assert.Equal(equipped, GearSlot.Weapons.Select(static slot => slot.ItemOf(Warrior)!.itemId));
    }

    [Fact]
    public void Equip_best_keeps_the_chosen_cloak_unless_there_is_a_rarer_one()
    {
        var (_, chosen) = (SampleGear.Add(15011), SampleGear.Add(15012));
        new GearSlot(EquipmentType.Cloak).Put(Warrior, chosen.bagId);

        QP_WarriorHelper.EquipBest(Warrior);
        Assert.Same(chosen, new GearSlot(EquipmentType.Cloak).ItemOf(Warrior));

        var rarer = SampleGear.Add(15007);
        QP_WarriorHelper.EquipBest(Warrior);
        Assert.Same(rarer, new GearSlot(EquipmentType.Cloak).ItemOf(Warrior));
    }

    [Fact]
    public void After_equip_best_no_other_piece_makes_the_warrior_stronger()
    {
        Warrior.copyFrom(SampleProfiles.Rich().userWarriorMap[1]);

        QP_WarriorHelper.EquipBest(Warrior);

        var power = QP_WarriorHelper.SheetOf(Warrior).power;
        Assert.All(
            Warrior.warriorGearSlot.Values.Where(static piece => !piece.IsCosmetic),
            piece => Assert.InRange(QP_WarriorHelper.PowerWith(Warrior, piece), 0, power + 0.01f)
        );
    }

    [Theory]
    [InlineData(100405)]
    [InlineData(100805)]
    [InlineData(101405)]
    public void Every_kind_of_melee_weapon_can_be_the_best_and_no_gun(int mission)
    {
        Warrior.copyFrom(ProgressedProfile.ReadyFor(mission).userWarriorMap[1]);
        var ratings = StaticWeaponData
            .instance.weaponByRank[(int)RarityType.Superior]
            .Where(static weapon => !StaticWeaponData.instance.effectTypeByEquipId.ContainsKey(weapon.itemId))
            .DistinctBy(static weapon => weapon.weaponType)
            .ToDictionary(static weapon => weapon.weaponType, weapon => RatingWith(weapon.itemId));
        var melee = ratings.Where(static pair => FormulaManager.IsMeleeWeapon(pair.Key)).Select(static pair => pair.Value).ToList();
        Assert.InRange(melee.Max() / melee.Min(), 1, 1.25f);
        Assert.All(ratings.Keys.Where(static kind => !FormulaManager.IsMeleeWeapon(kind)), gun => Assert.True(ratings[gun] < melee.Min()));

        float RatingWith(int itemId)
        {
            var weapon = StaticWeaponData.instance.CloneItem(itemId)!;
            weapon.itemMainLevel = GearSlot.Weapons[0].ItemOf(Warrior)!.itemMainLevel;
            return QP_WarriorHelper.SheetWith(Warrior, GearSlot.Weapons[0], weapon).damageDPS;
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void The_comparison_promises_what_equipping_gives(int hand)
    {
        var (sword, slot) = (Weapon(RarityType.Legendary, 20), GearSlot.Weapons[hand]);
        var (now, before) = (QP_WarriorHelper.SheetWith(Warrior, slot, null).damageDPS, Saved);

        var promised = QP_WarriorHelper.SheetWith(Warrior, slot, sword).damageDPS;

        Assert.Equal(before, Saved);
        slot.Put(Warrior, sword.bagId);
        Warrior.warriorCurrentWeapon = hand;
        Assert.Equal(promised, QP_WarriorHelper.SheetOf(Warrior).damageDPS);
        Assert.True(promised > now);
    }

    [Fact]
    public void A_repaired_bag_keeps_every_piece_its_slot_and_its_counter()
    {
        var (first, twin) = (SampleGear.Add(Sword), SampleGear.Add(Sword));
        GearSlot.Weapons[1].Put(Warrior, twin.bagId);
        (twin.bagId, Warrior.lastMaxItemSlotId) = (first.bagId, 50);

        InventoryDataManager.RepairGearBag(Warrior);

        Assert.True(InventoryDataManager.Holds(first) && InventoryDataManager.Holds(twin));
        Assert.Equal(51, GearSlot.Weapons[1].ItemOf(Warrior)?.bagId);
    }

    [Theory]
    [InlineData(50, 80, 60, 30)]
    [InlineData(50, 49, 50, 49)]
    [InlineData(9999, 80, 9999, 80)]
    public void Bag_places_cost_gems_only_when_they_are_of_use(int places, int gems, int placesAfter, int gemsAfter)
    {
        (Warrior.warriorMaxItemSlot, Profile.userGem) = (places, gems);

        Send(ActionType.RequestAddBagMaxLimit);
        Screen.Wait(1);

        Assert.Equal((placesAfter, gemsAfter), (Warrior.warriorMaxItemSlot, Profile.userGem));
    }

    [Theory]
    [InlineData(50, 50, false)]
    [InlineData(50, 51, true)]
    [InlineData(9999, 998, false)]
    [InlineData(9999, 999, true)] // More gear would go to the mail.
    public void A_bag_keeps_the_player_from_missions_only_when_it_holds_too_much(int places, int things, bool isReported)
    {
        (Warrior.warriorMaxItemSlot, Warrior.warriorItemSlot) = (places, []);
        Warrior.warriorGearSlot = Enumerable.Range(1, things).ToDictionary(key => key, key => (GameItem)new GameWeapon { bagId = key });

        Assert.Equal(isReported, BagSpace.ReportOverfullBag());
    }

    private static int IdOf(ItemType kind, RarityType? rarity) =>
        StaticWeaponData.itemMap.Values.First(item => item.itemType == kind && item.itemRarity == (rarity ?? item.itemRarity)).itemId;

    private static GameItem Weapon(RarityType rarity, int level)
    {
        var weapon = SampleGear.Add(StaticWeaponData.weaponMap.Values.First(weapon => weapon.itemRarity == rarity).itemId);
        (weapon.itemMainLevel, weapon.quality) = (level, 0);
        weapon.SetBackStaticContent();
        return weapon;
    }
}
