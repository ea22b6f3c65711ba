using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>A category of the limited shop's menu.</summary>
/// <param name="Name">The text id of its name.</param>
/// <param name="Icon">Its symbol.</param>
/// <param name="Offers">What it sells now.</param>
internal sealed record ShopCategory(int Name, Icon Icon, Func<IEnumerable<Offer>> Offers)
{
    /// <summary>The category whose stock is drawn each day.</summary>
    public static ShopCategory LimitBonus { get; } =
        new(ShopTexts.Limited, Icons.Clock, LimitedOffers) { HasGift = ShopAlertItems.HasFreeBox };

    /// <summary>All categories, from the top.</summary>
    public static IReadOnlyList<ShopCategory> All { get; } =
    [
        new(ShopTexts.Recommended, Icons.Star, Recommended) { HasGift = ShopAlertItems.HasLevelGift },
        LimitBonus,
        new(CommonTexts.Gems, Icons.Gem, static () => StoreOffers.Packs(11001, 11006)) { NewKey = ShopAlertItems.BIT_GEM },
        new(CommonTexts.Coins, Icons.Coin, static () => StoreOffers.Of(GemShopItem.Kind.Coins)) { NewKey = ShopAlertItems.BIT_COIN },
        new(ShopTexts.GemCards, Icons.Ticket, static () => ShopMonthCardList.All.Select(IapShopMonthCardManager.OfferOf))
        {
            HasGift = ShopAlertItems.HasCardGift,
        },
        new(ShopTexts.StylePage, Icons.Cloak, static () => StoreOffers.Packs(14001, 15004)) { NewKey = ShopAlertItems.BIT_STYLE },
        new(ShopTexts.WeaponPieces, Icons.Sword, static () => PuzzlePacks.Ids.Select(PuzzlePack)) { HasGift = static () => false },
    ];

    /// <summary>The preference that marks its new entries, if it has one.</summary>
    public string? NewKey { get; private init; }

    private Func<bool>? HasGift { get; init; }

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <summary>Whether something in it can be claimed.</summary>
    public bool HasClaim => HasGift?.Invoke() == true;

    /// <summary>Whether its button carries a red dot.</summary>
    public bool IsMarked() => NewKey != null ? ShopAlertItems.NewEntries(NewKey) != 0 : HasClaim;

    private static IEnumerable<Offer> Recommended() =>
        [
            StoreOffers.BonusAd,
            StoreOffers.Of(PurchasePackData.SpecialGemOffer) with
            {
                Take = static () => ZN_PurchaseCenter.BuyProductID(PurchasePackData.SpecialGemOffer),
            },
            .. LevelPack.All.Select(LevelOffer),
            .. PremiumBox.All.Select(static box => new Offer(
                box.Name,
                [Goods.Of(box.Look)],
                () => LimitPackPurchasingHandler.SendDrawPremiumSupplyBoxInShop(1, box.Kind)
            )
            {
                Cost = PremiumBox.Price,
                Detail = () => Odds(box.Kind),
            }),
        ];

    private static string Odds(ItemType box) =>
        string.Join(
            ", ",
            Enum.GetValues<RarityType>()
                .Select(rarity => (Name: RarityColor.ConvertRarityToString(rarity), Chance: PremiumBox.Chance(box, rarity)))
                .Where(static odds => odds.Chance > 0)
                .Select(static odds => $"{odds.Name} {odds.Chance:0.0}%")
        );

    private static Offer PuzzlePack(int packID)
    {
        var (pack, warrior) = (ShopPacks.GetTargetShopInfo(packID)!, StaticHelper.GetCurrentWarrior());
        var pieces = PuzzlePacks.Held(warrior, pack.itemID);
        var needed = CommonUtil.CalculateRequirePuzzle(StaticWeaponData.instance.GetItemById(pack.itemID)!);
        var offer = new Offer(pack.itemID, [pack.Contents], () => InGameShopPurchase.SendRequest_PurchaseByPackID(packID))
        {
            Cost = pack.Cost,
            Tag = $"×{pack.itemQuantity:n0}",
            Detail = () => GameLanguageManager.Format(ShopTexts.PiecesHeld, ("<VALUE>", pieces?.carryNumber ?? 0), ("<NUM>", needed)),
        };
        return PuzzlePacks.IsComplete(warrior, pack.itemID)
            ? offer with
            {
                Take = () => ItemActions.Combine(pieces!),
                Cost = default,
                UsesUp = true,
                Terms = ForgeTexts.Combine,
            }
            : offer;
    }

    private static Offer LevelOffer(LevelPack level, int index)
    {
        var (pack, reward) = (RealMoneyPacks.GetTargetItemInfo(level.PackId)!, ShopPacks.GetTargetShopInfo(level.ClaimId)!.Contents);
        var isOwned = pack.IsOwned(Profile);
        return new(
            pack.Name,
            [reward],
            isOwned ? () => LimitPackPurchasingHandler.SendClaim(level.ClaimId) : () => ZN_PurchaseCenter.BuyProductID(pack.productID)
        )
        {
            Terms = isOwned ? (Text)ShopTexts.Claim : ShopNotices.PriceOf(pack),
            IsForMoney = !isOwned,
            AsksFirst = !isOwned,
            Detail = () =>
                GameLanguageManager.Format(
                    ShopTexts.AboutLevelPack,
                    ("<VALUE>", reward.Value),
                    ("<FROM>", Math.Max(1, level.FromLevel)),
                    ("<LEVEL>", level.UntilLevel)
                ),
            Blocked = () =>
                (isOwned ? level.WhyNoClaim(Profile) : pack.WhyNot(Profile))?.TextId switch
                {
                    ShopTexts.LevelTooLow => (Text)
                        GameLanguageManager.Format(ShopTexts.RequiresLevel, ("<LEVEL>", level.NextLevel(Profile))),
                    var reason => reason ?? 0,
                },
            IsMarked = () => level.WhyNoClaim(Profile) == null,
            Heap = index + 2,
            Icon = Icons.Increase,
        };
    }

    private static IEnumerable<Offer> LimitedOffers()
    {
        var warrior = StaticHelper.GetCurrentWarrior();
        if (LimitedStock.Refreshes(Profile) == LimitedStock.NotDrawn)
            return [];
        var gift = LimitedStock.FreeGift(warrior);
        return
        [
            new(gift.itemId, [Goods.Of(gift.itemId)], InGameShopPurchase.SendRequest_FreeClaimLimitBonusItem)
            {
                Detail = static () => ShopTexts.AboutFreeBox,
                Blocked = Sold(0, ShopTexts.Claimed),
                IsMarked = ShopAlertItems.HasFreeBox,
                Preview = Panel(gift),
            },
            .. LimitedStock.Draw(warrior).Select(Box),
        ];

        Func<Text> Sold(int box, int word) => () => warrior.iapShopPurchasedBit.ContainBit(box) ? word : default(Text);

        Offer Box(IapShopItemClass stock, int index) =>
            new(stock.Item.itemId, [Goods.Of(stock.Item.itemId)], () => InGameShopPurchase.SendRequest_GemPurchaseLimitBonusItem(index + 1))
            {
                Cost = Cost.Gems(stock.price),
                Detail = () =>
                    GameLanguageManager.Format(
                        ShopTexts.AboutGear,
                        ("<RARITY>", RarityColor.ConvertRarityToString(stock.Item.itemRarity)),
                        ("<LEVEL>", $"{stock.Item.itemMainLevel}/{stock.Item.maxLevelCap}"),
                        ("<NUM>", stock.Item.quality)
                    ),
                Blocked = Sold(index + 1, ShopTexts.Purchased),
                Preview = Panel(stock.Item),
            };

        static Func<Element> Panel(GameItem item) =>
            () =>
            {
                var panel = new ItemDetailPanel(isTall: true) { IsReadOnly = true };
                panel.FillInData(item);
                return panel;
            };
    }
}
