using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Turns packs, gem prices and ad rewards into offers for a shelf.</summary>
public static class StoreOffers
{
    private const int GemsPerAd = 50;

    private static readonly int[] gemHeaps = [0, 300, 1000, 2500, 6000, 10000];

    /// <summary>The offers of the carousels that the player can still buy.</summary>
    public static IReadOnlyList<Offer> Featured =>
        [
            .. new[]
            {
                PurchasePackData.SPECIAL_OFFER_001,
                PurchasePackData.DAILY_GEM,
                PurchasePackData.PACKAGE_SPECIAL_HUNTER,
                PurchasePackData.VIP_CARD,
            }
                .Select(Of)
                .Where(static offer => offer.Obstacle.IsEmpty),
        ];

    /// <summary>The ad that pays a few gems through the server.</summary>
    public static Offer BonusAd =>
        AdOffer(
            ShopPacks.GetTargetShopInfo(FreeOffers.AdPack)!.Contents,
            static () => Math.Max(0, FreeOffers.AdsPerDay - Profile.dailyWatchCount),
            static () => OneAdsManager.PlayAds(static () => LimitPackPurchasingHandler.SendClaim(FreeOffers.AdPack))
        );

    /// <summary>The ad that pays energy.</summary>
    public static Offer EnergyAd =>
        new($"{StaminaAdvScript.Grant} {(Text)PageTexts.Energy}", [], StaminaAdvScript.ShowRewardedAd)
        {
            Terms = ShopTexts.WatchAd,
            IsAd = true,
            Icon = Icons.Energy,
            Detail = static () => StaminaAdvScript.GetWatchAdsText(),
            Blocked = static () => StaminaAdvScript.ViewsLeft > 0 ? default(Text) : ShopNotices.UntilTomorrow(),
        };

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <summary>The store's ad for gems or coins.</summary>
    public static Offer Ad(Currency currency)
    {
        var amount = currency == Currency.Gems ? GemsPerAd : NewBuyGemAndCoin.CoinsPerView;
        return AdOffer(Goods.Of(currency.ItemId, amount), () => AdRewards.ViewsLeft(currency), () => AdRewards.Watch(currency, amount)) with
        {
            Heap = 3,
        };
    }

    /// <summary>The offers of one kind that cost gems or coins.</summary>
    public static IEnumerable<Offer> Of(GemShopItem.Kind kind) => GemShopItem.All.Where(item => item.Type == kind).Select(Of);

    /// <summary>The real-money packs from one id to another.</summary>
    public static IEnumerable<Offer> Packs(int first, int last) => RealMoneyPacks.Range(first, last).Select(Of);

    /// <summary>The offer of a store product.</summary>
    public static Offer Of(string productID) => Of(RealMoneyPacks.getPackageByProductID(productID)!);

    /// <summary>The offer of a real-money pack. One with several goods or conditions opens its box first.</summary>
    public static Offer Of(PurchasePackByRealMoneyInformation pack)
    {
        var isSimple = pack is { Kind: PackKind.Plain, items.Count: 1 };
        var gems = pack.items.Count == 1 ? pack.AmountOf(StaticWeaponData.GEM_ITEMID) : 0;
        return new(isSimple ? ShopNotices.Describe(pack.items) : (Text)pack.Name, pack.GoodsFor(StaticHelper.GetCurrentWarrior()), Take)
        {
            Terms = ShopNotices.PriceOf(pack),
            AsksFirst = true,
            IsForMoney = true,
            Detail = isSimple ? BonusOf(pack.items[0].ID) : () => DetailOf(pack),
            Blocked = () => StateOf(pack),
            Heap = gems > 0 ? gemHeaps.Count(from => gems >= from) : 0,
            Tag = pack.BoughtBit > 0 ? ShopTexts.OneTime : default(Text),
            Icon = pack.Kind switch
            {
                PackKind.DailyCard => Icons.Mail,
                PackKind.VipCard => Icons.Star,
                PackKind.AdCard or PackKind.GemCard => Icons.Ticket,
                PackKind.AdPass => Icons.Shield,
                PackKind.Level => Icons.Increase,
                _ => null,
            },
        };

        void Take()
        {
            if (isSimple)
                ZN_PurchaseCenter.BuyProductID(pack.productID);
            else if (ZN_PurchaseCenter.CanBuy(pack))
                new QP_PackageShopSt(pack).Open();
        }
    }

    /// <summary>A pack's goods as cells show them. A first pack's weapon comes first, at its level.</summary>
    public static List<GameItem> GoodsOf(PurchasePackByRealMoneyInformation pack) =>
        pack.Kind == PackKind.First
            ? [pack.MakeWeapon(), .. DisplayItems.Of(pack.GoodsFor(StaticHelper.GetCurrentWarrior()).SkipLast(1))]
            : DisplayItems.Of(pack.items);

    private static Offer Of(GemShopItem item)
    {
        var isCoins = item.Type == GemShopItem.Kind.Coins;
        var name = isCoins ? (Text)ShopNotices.Describe(item.Contents) : (Text)item.Name;
        return new(name, item.Contents, Take)
        {
            Cost = item.Cost,
            AsksFirst = PurchaseManager.NeedsQuestion(item),
            Heap = isCoins ? item.Id % 100 : 0,
            Detail = item.Contents.Count > 1 ? () => ShopNotices.Describe(item.Contents) : BonusOf(item.Contents[0].ID),
            Blocked = () => item.IsOwned(Profile) ? ShopTexts.Owned : default(Text),
            IsMarked = () => item.Id == GemShopItem.FreeCloak && !item.IsOwned(Profile),
        };

        void Take()
        {
            if (item.Type == GemShopItem.Kind.Emotes)
                new QP_PackageShopSt(item).Open();
            else
                PurchaseManager.Ask(item, name);
        }
    }

    private static Offer AdOffer(RewardsItemClass reward, Func<int> viewsLeft, Action watch) =>
        new(ShopNotices.Describe(reward), [reward], watch)
        {
            Terms = ShopTexts.WatchAd,
            IsAd = true,
            Icon = Icons.Play,
            Detail = () => AdRewards.Describe(viewsLeft()),
            Blocked = () => viewsLeft() > 0 ? default(Text) : ShopNotices.UntilTomorrow(),
        };

    /// <summary>What a skin gives besides its look; null for anything else.</summary>
    private static Func<Text>? BonusOf(int itemId) =>
        MorphSkinLibraryDNA.skin.TryGetValue(itemId, out var skin)
            ? () => string.Join(" · ", skin.addon.Select(static addOn => ItemStats.Describe(addOn.Key, addOn.Value)))
            : null;

    private static Text DetailOf(PurchasePackByRealMoneyInformation pack) =>
        pack.Kind switch
        {
            PackKind.DailyCard => (Text)ShopTexts.AboutDailyCard,
            PackKind.VipCard => ShopTexts.AboutVip,
            PackKind.AdCard => ShopTexts.AboutAdCard,
            PackKind.AdPass => ShopTexts.AboutAdPass,
            PackKind.Limited => GameLanguageManager.Format(
                ShopTexts.PurchasesLeft,
                ("<ITEM>", ShopNotices.Describe(pack.items)),
                ("<VALUE>", PurchasePackByRealMoneyInformation.PurchaseLimit - Profile.specialOfferSmallPurchaseCount)
            ),
            PackKind.Plain when pack.items.Count > 3 =>
                $"{ShopNotices.Describe(pack.items.Take(2))} · {GameLanguageManager.Format(ShopTexts.GearBoxes, ("<NUM>", pack.items.Count - 2))}",
            _ => ShopNotices.Describe(pack.GoodsFor(StaticHelper.GetCurrentWarrior())),
        };

    private static Text StateOf(PurchasePackByRealMoneyInformation pack) =>
        pack.IsOwned(Profile) ? (Text)ShopTexts.Purchased
        : MonthCards.Running(Profile, pack.packID) is { } card
            ? GameLanguageManager.Format(ShopTexts.DaysLeft, ("<NUM>", (int)Math.Ceiling(MonthCards.TimeLeft(card).TotalDays)))
        : pack.LockedFor > TimeSpan.Zero ? $"{(Text)ShopTexts.BackIn} {ShopNotices.Countdown(pack.LockedFor)}"
        : "";
}
