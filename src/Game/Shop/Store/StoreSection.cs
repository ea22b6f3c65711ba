using static GreyBastion.Domain.GemShopItem.Kind;
using static GreyBastion.Game.StoreOffers;

namespace GreyBastion.Game;

/// <summary>A page of the main store, and its tile on the front page.</summary>
/// <param name="Page">Its id.</param>
/// <param name="Name">The text id of its name; the next id describes it.</param>
/// <param name="Look">The items that picture it.</param>
/// <param name="Build">Makes its content.</param>
internal sealed record StoreSection(StorePage Page, int Name, int[] Look, Func<Element> Build)
{
    private const int Gem = StaticWeaponData.GEM_ITEMID,
        Coin = StaticWeaponData.COIN_ITEMID;

    /// <summary>All pages, in the order of their tiles.</summary>
    public static IReadOnlyList<StoreSection> All { get; } =
    [
        Shelved(
            StorePage.Free,
            ShopTexts.FreePage,
            [Coin, Gem],
            static () =>
                [Ad(Currency.Gems), Ad(Currency.Coins), BonusAd, EnergyAd, Of(PurchasePackData.AdFree), Of(PurchasePackData.AD_CARD)]
        ),
        Shelved(
            StorePage.Gems,
            ShopTexts.GemsPage,
            [Gem, Gem, Gem],
            static () => Packs(11001, 11006).Concat(Packs(90001, 90002)).OrderBy(static offer => offer.Contents[0].Value)
        ),
        Shelved(StorePage.Coins, ShopTexts.CoinsPage, [Coin, Coin, Coin], static () => Of(Coins)),
        Shelved(
            StorePage.Packs,
            ShopTexts.PacksPage,
            [9915, 8510, 8504],
            static () => [Of(PurchasePackData.SPECIAL_OFFER_001), .. Packs(13001, 13013), .. Of(Stones)]
        ),
        Shelved(
            StorePage.Cards,
            ShopTexts.CardsPage,
            [Gem, 9099],
            static () => [.. Packs(17001, 17005), .. Packs(13021, 13023), .. Of(Books)]
        ),
        Shelved(StorePage.Cloaks, ShopTexts.CloaksPage, [15007, 15009], static () => Of(Cloak)),
        Shelved(StorePage.Skins, ShopTexts.SkinsPage, [168001, 168004], static () => [.. Of(Skin), .. Of(Emotes), EmotePicker.Entry]),
        new(StorePage.DailyReward, QuestTexts.GiftCalendar, [CardDraws.Ticket, Gem], static () => new QP_DailyReward()),
    ];

    /// <summary>Whether something free waits on it. Rewards for an ad don't count, as they would wait all day.</summary>
    public bool CheckShopCaution() =>
        Page switch
        {
            StorePage.Cloaks => !GemShopItem.HasFreeCloak(SaveDataManager.GetProfile()),
            StorePage.DailyReward => QP_DailyReward.CheckHasDailyNotCollected(),
            _ => false,
        };

    private static StoreSection Shelved(StorePage page, int name, int[] look, Func<IEnumerable<Offer>> offers) =>
        new(
            page,
            name,
            look,
            () =>
            {
                var shelf = new Shelf();
                shelf.Show(offers());
                return shelf;
            }
        );
}
