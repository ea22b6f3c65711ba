using System.Text.Json.Nodes;

namespace GreyBastion.Tests;

/// <summary>Everything that any shop sells, bought with the exact price, with one less, and with a full bag.</summary>
public sealed class GoodsTests : RequestFixture
{
    private const int Sword = 11105,
        Seed = 77;

    private static UserWarrior Warrior => StaticHelper.GetCurrentWarrior();

    [Fact]
    public void Every_good_costs_exactly_its_price_and_a_refusal_changes_nothing()
    {
        (Warrior.warriorLv, Warrior.iapShopSeed, Profile.SaveSecretShopUnlock, Warrior.warriorMaxItemSlot) = (100, Seed, 4, 100);
        SecretStock.RefreshSeedAndSold();
        foreach (var (name, cost, goods, buy) in Catalogue().ToList())
        {
            EmptyBags();
            if (cost.Amount > 0)
            {
                Hold(cost with { Amount = cost.Amount - 1 });
                AssertRefused($"{name}, one short", buy);
            }
            Hold(cost);
            if (!name.StartsWith("Follower", StringComparison.Ordinal) && Fill(goods))
                AssertRefused($"{name}, full bag", buy);

            EmptyBags();
            Hold(cost);
            var expected = goods.Select(line => Held(line.ID) + line.Value).ToList();
            Run(buy);
            Assert.True(
                expected.SequenceEqual(goods.Select(static line => Held(line.ID))),
                $"{name} didn't deliver: {string.Join(" | ", Screen.Words)}"
            );
            Assert.True(cost.Amount == 0 || cost.Currency.BalanceOf(Profile) == 0, $"{name} didn't take its price");
        }
    }

    [Fact]
    public void Nothing_that_is_bought_for_coins_sells_for_more()
    {
        (Warrior.warriorLv, Profile.SaveSecretShopUnlock) = (1, 4);
        var supplies = SupplyShop
            .Pages.SelectMany(static page => page)
            .Concat(SupplyShop.Materials(Profile))
            .Select(static offer =>
                ($"{offer.ItemId}", Cost: offer.Costs(Profile, 1)[0], Goods: (IReadOnlyList<RewardsItemClass>)[Goods.Of(offer.ItemId)])
            );
        for (var visit = 0; visit < 50; visit++)
        {
            SecretStock.RefreshSeedAndSold();
            foreach (var (name, cost, goods) in Catalogue().Select(static good => (good.Name, good.Cost, good.Goods)).Concat(supplies))
                if (cost.Currency == Currency.Coins && cost.Amount > 0)
                    Assert.True(goods.Sum(Worth) <= cost.Amount, $"{name} costs {cost.Amount} and brings {goods.Sum(Worth)}");
        }

        static long Worth(RewardsItemClass line)
        {
            if (line.ID == StaticWeaponData.COIN_ITEMID)
                return line.Value;
            var item = DisplayItems.Of(line.ID)!;
            return line.Value
                * Math.Max(CommonUtil.CostOfSell(item), item.itemType == ItemType.GoldBox ? InventoryUseManager.GainOf(item) : 0);
        }
    }

    [Fact]
    public void A_premium_box_shows_what_it_held()
    {
        Profile.userGem = PremiumBox.Price.Amount * PremiumBox.All.Count;
        foreach (var box in PremiumBox.All)
        {
            Run(() => LimitPackPurchasingHandler.SendDrawPremiumSupplyBoxInShop(1, box.Kind));
            Assert.IsType<UIItemInfoBox>(PageStack.Top);
        }
    }

    [Fact]
    public void The_limited_shop_has_a_weapon_and_gear_for_four_slots_the_rarest_dearest()
    {
        for (Warrior.iapShopSeed = 1; Warrior.iapShopSeed <= 300; Warrior.iapShopSeed++)
        {
            var stock = LimitedStock.Draw(Warrior);
            Assert.IsType<GameWeapon>(stock[0].Item);
            Assert.Equal(4, stock.Skip(1).Select(static box => ((GameEquip)box.Item).equipType).Distinct().Count());
            var byPrice = stock.OrderBy(static box => box.price).Select(static box => box.Item.itemRarity).ToArray();
            Assert.Equal(byPrice.Order(), byPrice);
        }
    }

    [Theory]
    [InlineData(83)]
    [InlineData(150)]
    public void The_limited_shop_never_asks_more_than_a_box_for_a_weaker_weapon(int level)
    {
        Warrior.warriorLv = level;
        var boxed = Enumerable.Range(0, 300).Average(_ => PremiumBox.Draw(ItemType.Weapon, level).getEquipFinalValue());
        for (Warrior.iapShopSeed = 1; Warrior.iapShopSeed <= 300; Warrior.iapShopSeed++)
        {
            var (weapon, price) = (LimitedStock.Draw(Warrior)[0].Item, LimitedStock.Draw(Warrior)[0].price);
            Assert.True(
                weapon.getEquipFinalValue() > 0.8f * boxed || price <= PremiumBox.Price.Amount,
                $"{weapon.getEquipFinalValue()} for {price}, {boxed} for a box"
            );
        }
    }

    [Fact]
    public void The_free_box_holds_gear_for_the_weakest_slot()
    {
        (Warrior.warriorLv, Warrior.iapShopSeed) = (30, Seed);
        foreach (var slot in GearSlot.Armour.Append(GearSlot.Weapons[0]))
        {
            var level = slot.Type == EquipmentType.Gloves ? 5 : 15;
            var kind = slot.IsWeapon ? Sword : StaticWeaponData.instance.EquipOf(slot.Type)[3][0].itemId;
            var piece = Goods.MakeGear(kind, level);
            Profile.AddThisGameItem(piece);
            slot.Put(Warrior, piece.bagId);
        }
        var before = Warrior.warriorGearSlot.Values.ToList();
        Run(InGameShopPurchase.SendRequest_FreeClaimLimitBonusItem);
        var gift = Assert.IsType<GameEquip>(Assert.Single(Warrior.warriorGearSlot.Values.Except(before)));
        Assert.Equal((EquipmentType.Gloves, 20), (gift.equipType, gift.itemMainLevel));
        new GearSlot(gift.equipType).Put(Warrior, gift.bagId);
        Assert.Equal(gift.itemId, LimitedStock.FreeGift(Warrior).itemId);
        Run(InGameShopPurchase.SendRequest_FreeClaimLimitBonusItem);
        Assert.Equal(before.Count + 1, Warrior.warriorGearSlot.Count);
    }

    [Fact]
    public void What_was_paid_for_comes_by_mail_when_the_bag_is_full_by_then()
    {
        foreach (var pack in RealMoneyPacks.All.Where(static pack => pack is { IsLocal: false, Kind: PackKind.Plain }))
        {
            EmptyBags();
            Profile.userItemInMail.Clear();
            if (!Fill(pack.items))
                continue;
            Run(() => ZN_PurchaseCenter.ProcessPurchase(pack.productID, pack.productID));
            Assert.True(Profile.userItemInMail.Count > 0, pack.productID);
        }
    }

    [Theory]
    [InlineData(1106)]
    [InlineData(1201)]
    public void A_cloak_or_skin_is_sold_only_once(int id)
    {
        Profile.userGem = 5000;
        var item = GemShopItem.All.Single(item => item.Id == id);
        Assert.Null(item.Sell(Profile));
        Assert.Equal(ShopTexts.Owned, item.Sell(Profile)?.TextId);
        Assert.Equal(5000 - item.Cost.Amount, Profile.userGem);
    }

    private static IEnumerable<(string Name, Cost Cost, IReadOnlyList<RewardsItemClass> Goods, Action Buy)> Catalogue()
    {
        foreach (var item in GemShopItem.All)
            yield return ($"Store {item.Id}", item.Cost, item.Contents, () => PurchaseManager.BuyNonGemItemInShop(item));
        foreach (var pack in RealMoneyPacks.All)
        {
            var goods = pack
                .items.Where(static line => line.ID != RealMoneyPacks.BagPlaces)
                .Select(static line => Goods.IsGear(line.ID) ? Goods.Of(line.ID) : line);
            yield return (pack.productID, default, [.. goods], () => Pay(pack));
        }
        foreach (var id in Enumerable.Range(400001, 6).Concat(PuzzlePacks.Ids))
            yield return (
                $"Pack {id}",
                ShopPacks.GetTargetShopInfo(id)!.Cost,
                PuzzlePacks.Ids.Contains(id) ? [] : [ShopPacks.GetTargetShopInfo(id)!.Contents],
                () => MessageManager.GetData(ActionType.PurchaseByPackID, id)
            );
        foreach (var (index, box) in LimitedStock.Draw(Warrior).Index())
            yield return (
                $"Limited {index}",
                Cost.Gems(box.price),
                [Goods.Of(box.Item.itemId)],
                () => InGameShopPurchase.SendRequest_GemPurchaseLimitBonusItem(index + 1)
            );
        foreach (var (slot, offer) in SecretStock.Draw(SecretStock.currentSeed, isSolo: true).Index())
            yield return ($"Secret {slot}", offer.Cost, [offer.Contents], () => QP_SecretShop.ConfirmBuy(slot));
        foreach (var box in PremiumBox.All)
            yield return (
                $"Box {box.Kind}",
                PremiumBox.Price,
                [],
                () => LimitPackPurchasingHandler.SendDrawPremiumSupplyBoxInShop(1, box.Kind)
            );
        foreach (var (tab, rows) in StaticEventChangeShopData.shopItem)
        foreach (var (slot, row) in rows.Index().Where(static slot => slot.Item.itemId > 0))
        {
            var order = new IntD123 { int1 = tab, int2 = slot };
            yield return (
                $"{(EventExchange.IsForFollowers(row.itemId) ? "Follower" : "Exchange")} {tab}/{slot}",
                new(EventExchange.Token, row.itemCost),
                [Goods.Of(row.itemId, row.itemValue)],
                () => MessageManager.GetData(ActionType.BuyEventChangeShopItem, order)
            );
        }
    }

    private static void Pay(PurchasePackByRealMoneyInformation pack)
    {
        if (ZN_PurchaseCenter.CanBuy(pack))
            ZN_PurchaseCenter.ProcessPurchase(pack.productID, pack.productID);
    }

    private static long Held(int id) =>
        Goods.IsEmote(id) ? Profile.userPVPEmoji.GetValueOrDefault((EmojiType)(id - Goods.FirstEmote))
        : Profile.followerStyles.Contains(id) ? 1
        : Goods.IsGear(id) ? Warrior.warriorGearSlot.Values.Count(item => item.itemId == id)
        : Currency.Item(id).BalanceOf(Profile);

    private static void EmptyBags()
    {
        Warrior.warriorGearSlot.Clear();
        Warrior.warriorItemSlot.Clear();
        Profile.userPVPEmoji.Clear();
        Profile.followerStyles.Clear();
    }

    private static void Hold(Cost cost)
    {
        (Profile.userCoin, Profile.userGem) = (
            cost.Currency == Currency.Coins ? cost.Amount : 0,
            cost.Currency == Currency.Gems ? cost.Amount : 0
        );
        if (cost.Currency == EventExchange.Token)
            SetStack(cost.Currency.ItemId, cost.Amount);
    }

    private static void SetStack(int id, int count) => Warrior.warriorItemSlot[id] = DisplayItems.Of(id, count)!;

    /// <summary>Leaves no room for the last of the goods that need some; false when none does.</summary>
    private static bool Fill(IReadOnlyList<RewardsItemClass> goods)
    {
        if (goods.LastOrDefault(static line => !Goods.IsCurrency(line.ID) && !Goods.IsEmote(line.ID)) is not { } last)
            return false;
        if (!Goods.IsGear(last.ID))
            SetStack(last.ID, DisplayItems.Of(last.ID)!.maxCarryNumber);
        else
            Enumerable.Range(0, 999).ToList().ForEach(static _ => Profile.AddThisGameItem(DisplayItems.Of(Sword)));
        return true;
    }

    private static JsonNode State() => MyJsonConverter.ClassToJson(Profile)!;

    private void Run(Action buy)
    {
        PageStack.Pages.ToList().ForEach(static page => page.Close());
        buy();
        Screen.Wait(1);
    }

    private void AssertRefused(string what, Action buy)
    {
        var before = State();
        Run(buy);
        Assert.True(JsonNode.DeepEquals(before, State()) && UIItemInfoBox.instance == null, $"{what} wasn't refused");
    }
}
