namespace GreyBastion.Domain;

/// <summary>The limited shop's stock, which page and server both draw from the warrior's seed. Box 0 is a free pack; boxes 1 to 5 hold gear.</summary>
public static class LimitedStock
{
    /// <summary>The refreshes of a day, and the count that means that today's stock wasn't drawn yet.</summary>
    public const int MaxRefreshes = 5,
        NotDrawn = -1;

    private const int Boxes = 5,
        FirstFreePack = 110001,
        FreePacks = 10,
        FirstRefreshCost = 100001;

    private static readonly (int Rarity, int Gems)[] grades =
    [
        (3, 60),
        (3, 60),
        (3, 60),
        (3, 60),
        (3, 60),
        (4, 180),
        (4, 180),
        (4, 180),
        (4, 180),
        (5, 600),
    ];

    /// <summary>The refreshes used today, or <see cref="NotDrawn"/>. Old saves hold a date in that field.</summary>
    public static int Refreshes(UserProfile profile) =>
        profile.userWarriorMap[1].iapShopSeed == 0 || profile.iapShop_LimitRefreshTimes > MaxRefreshes
            ? NotDrawn
            : profile.iapShop_LimitRefreshTimes;

    /// <summary>The price of the next refresh.</summary>
    public static Cost RefreshCost(UserProfile profile) =>
        Cost.Gems(ShopPacks.GetTargetShopInfo(FirstRefreshCost + Math.Clamp(Refreshes(profile), 0, MaxRefreshes - 1))!.productPrice);

    /// <summary>What box 0 holds.</summary>
    public static RewardsItemClass FreeGift(UserWarrior warrior) =>
        ShopPacks.GetTargetShopInfo(FirstFreePack + Math.Abs(warrior.iapShopSeed % FreePacks))!.Contents;

    /// <summary>What boxes 1 to 5 hold: gear of the warrior's level, dearer with its rarity and stars.</summary>
    public static List<IapShopItemClass> Draw(UserWarrior warrior)
    {
        var random = new SeededRandom(warrior.iapShopSeed);
        var stock = new List<IapShopItemClass>();
        for (var box = 0; box < Boxes; box++)
        {
            var ((rarity, gems), quality) = (grades[random.Range(0, grades.Length)], random.Range(0, 4));
            var catalogue = StaticWeaponData.instance;
            GameItem kind =
                box % 2 == 0 ? catalogue.weaponByRank.Pick(rarity, random) : catalogue.equipExAccessoryByRank.Pick(rarity, random);
            var addOns = new SeededRandom(random.Range(0, int.MaxValue));
            stock.Add(new(Goods.MakeGear(kind.itemId, warrior.warriorLv, quality, addOns), gems + gems * quality / 4));
        }
        return stock;
    }
}
