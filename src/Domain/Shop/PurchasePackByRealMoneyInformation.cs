namespace GreyBastion.Domain;

/// <summary>A pack that is sold for real money.</summary>
/// <param name="packID">Its id in requests and replies.</param>
/// <param name="productID">Its id in the platform's store.</param>
/// <param name="prices">Its price in US dollars.</param>
/// <param name="Kind">What buying it does.</param>
/// <param name="Name">The text id of its name.</param>
/// <param name="BoughtBit">The bit of <see cref="UserProfile.commonBits"/> that marks a pack that is sold only once; else 0.</param>
/// <param name="items">What it gives at once.</param>
public sealed record PurchasePackByRealMoneyInformation(
    int packID,
    string productID,
    float prices,
    PackKind Kind,
    int Name,
    int BoughtBit,
    IReadOnlyList<RewardsItemClass> items
)
{
    /// <summary>How often a <see cref="PackKind.Limited"/> pack is sold.</summary>
    public const int PurchaseLimit = 5;

    private const int FirstLocalPack = 90000;
    private const string RegionalSuffix = "_cn";

    /// <summary>Whether the device grants it without asking the server.</summary>
    public bool IsLocal => packID > FirstLocalPack;

    /// <summary>The id under which the store lists it. The regional store has its own for all that the server grants.</summary>
    public string StoreId => ServerSettings.Current.Preset == ServerPreset.China && !IsLocal ? productID + RegionalSuffix : productID;

    /// <summary>How long a training pack stays locked.</summary>
    public TimeSpan LockedFor =>
        Kind == PackKind.Training
            ? StoredDate.Read(CorvinPrefName.Of(packID), VL_TimeUtils.Now).AddDays(1) - VL_TimeUtils.Now
            : TimeSpan.Zero;

    /// <summary>What it gives a warrior at once: a bag that can't grow any more gets gems in place of its places.</summary>
    public IReadOnlyList<RewardsItemClass> GoodsFor(UserWarrior warrior) =>
        BagExpansion.WhyNot(warrior) == null
            ? items
            :
            [
                .. items
                    .GroupBy(
                        static line => line.ID == RealMoneyPacks.BagPlaces ? StaticWeaponData.GEM_ITEMID : line.ID,
                        static line => line.ID == RealMoneyPacks.BagPlaces ? BagExpansion.GemsPerPlace * line.Value : line.Value
                    )
                    .Select(static goods => Goods.Of(goods.Key, goods.Sum())),
            ];

    /// <summary>A first pack's weapon. It is rolled alike each time, so that the buyer gets the one that he was shown.</summary>
    public GameItem MakeWeapon() => Goods.MakeGear(items[^1].ID, items[^1].Value, random: new SeededRandom(packID));

    /// <summary>How much of an item it gives at once.</summary>
    public int AmountOf(int itemId) => items.Where(line => line.ID == itemId).Sum(static line => line.Value);

    /// <summary>Why a player can't buy it now; null when nothing is in the way.</summary>
    public Refusal? WhyNot(UserProfile profile) =>
        WhyNotForSale(profile)
        ?? Goods.WhyNoRoom(Kind == PackKind.First ? [.. items.Where(static line => Goods.IsGear(line.ID))] : items, spare: 1);

    /// <summary>Why it isn't sold to a player now. Once he has paid, what has no room in his bag comes by mail.</summary>
    public Refusal? WhyNotForSale(UserProfile profile) =>
        IsOwned(profile) ? new(ShopTexts.Purchased)
        : MonthCards.Running(profile, packID) != null ? new(ShopTexts.CardStillActive)
        : LockedFor > TimeSpan.Zero ? new(ShopTexts.OncePerDay)
        : Kind == PackKind.Level && LevelPack.Of(packID).FromLevel > CommonUtil.HighestLevelOf(profile.userWarriorMap[1])
            ? new(ShopTexts.LevelTooLow)
        : null;

    /// <summary>Whether it was bought and is never sold again, or is a cloak or skin that the player holds from elsewhere.</summary>
    public bool IsOwned(UserProfile profile) =>
        Kind switch
        {
            PackKind.AdCard => profile.SkippedAdTime > Clock.UtcNow.Ticks,
            PackKind.AdPass => profile.adPassPurchased == 1,
            PackKind.Starter => profile.starterPackState == StarterPackState.Bought,
            PackKind.Limited => profile.specialOfferSmallPurchaseCount >= PurchaseLimit,
            PackKind.Special => CorvinUIScript.HasBought(profile, QP_DailyOffer_Static.OfferOf(packID)),
            PackKind.Plain when items is [var only] && StaticWeaponData.instance.GetItemById(only.ID) is { IsCosmetic: true } => profile
                .userWarriorMap[1]
                .warriorGearSlot.Values.Any(gear => gear.itemId == only.ID),
            _ => BoughtBit > 0 && profile.commonBits.ContainBit(BoughtBit),
        };
}
