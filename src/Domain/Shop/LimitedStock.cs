namespace GreyBastion.Domain;

/// <summary>The limited shop's stock, which page and server both draw from the warrior's seed. Box 0 is free.</summary>
public static partial class LimitedStock
{
    /// <summary>The refreshes of a day, and the count that means that today's stock wasn't drawn yet.</summary>
    public const int MaxRefreshes = 5,
        NotDrawn = -1;

    private const int FreeRarity = 3;

    /// <summary>The bits of the sold boxes above which the slot of the claimed gift is kept.</summary>
    private const int GiftBits = 8;

    private const int Boxes = 5,
        ExtraLevels = 10,
        FirstRefreshCost = 100001;

    /// <summary>The rarities in stock, each as likely, and their price for each level.</summary>
    private static readonly (int Rarity, int Gems)[] grades = [.. Enumerable.Repeat((3, 2), 6), .. Enumerable.Repeat((4, 5), 3), (5, 15)];

    /// <summary>What stands in the boxes next to the weapon: pieces for slots of their own.</summary>
    private static readonly EquipmentType[] slots =
    [
        EquipmentType.Helmet,
        EquipmentType.Chest,
        EquipmentType.Legs,
        EquipmentType.Shoes,
        EquipmentType.Gloves,
        EquipmentType.Glasses,
        EquipmentType.Necklace,
        EquipmentType.Ring,
    ];

    /// <summary>The refreshes used today, or <see cref="NotDrawn"/>. Old saves hold a date in that field.</summary>
    public static int Refreshes(UserProfile profile) =>
        profile.userWarriorMap[1].iapShopSeed == 0 || profile.iapShop_LimitRefreshTimes > MaxRefreshes
            ? NotDrawn
            : profile.iapShop_LimitRefreshTimes;

    /// <summary>The price of the next refresh.</summary>
    public static Cost RefreshCost(UserProfile profile) =>
        Cost.Gems(ShopPacks.GetTargetShopInfo(FirstRefreshCost + Math.Clamp(Refreshes(profile), 0, MaxRefreshes - 1))!.productPrice);

    /// <summary>What box 0 holds: a piece for the slot in which the warrior has the weakest one, or none. Once it is claimed, it stays the same.</summary>
    public static GameItem FreeGift(UserWarrior warrior)
    {
        var (random, catalogue) = (new SeededRandom(warrior.iapShopSeed), StaticWeaponData.instance);
        GameItem kind =
            GiftSlot(warrior) is var slot && slot == EquipmentType.Hands
                ? catalogue.meleeWeaponOnlyByRank.Pick(FreeRarity, random)
                : catalogue.EquipOf(slot).Pick(FreeRarity, random);
        return Goods.MakeGear(kind.itemId, LevelFor(warrior), random: random);
    }

    /// <summary>The sold boxes once the free one is claimed, with the slot that it was for.</summary>
    public static int SoldWithGift(UserWarrior warrior) => warrior.iapShopPurchasedBit.AddBit(0) | (int)GiftSlot(warrior) << GiftBits;

    /// <summary>What boxes 1 to 5 hold: a weapon and gear for four slots, at two thirds of the warrior's level, dearer with level, rarity and stars.</summary>
    public static List<IapShopItemClass> Draw(UserWarrior warrior)
    {
        var (random, catalogue, left) = (new SeededRandom(warrior.iapShopSeed), StaticWeaponData.instance, slots.ToList());
        var stock = new List<IapShopItemClass>();
        while (stock.Count < Boxes)
        {
            var ((rarity, perLevel), quality) = (grades[random.Range(0, grades.Length)], random.Range(0, 4));
            var gems = perLevel * (ExtraLevels + CommonUtil.HighestLevelOf(warrior));
            var slot = left[random.Range(0, left.Count)];
            GameItem kind = stock.Count == 0 ? catalogue.weaponByRank.Pick(rarity, random) : catalogue.EquipOf(slot).Pick(rarity, random);
            if (stock.Count > 0)
                left.Remove(slot);
            var addOns = new SeededRandom(random.Range(0, int.MaxValue));
            var piece = Goods.MakeGear(kind.itemId, LevelFor(warrior), quality, addOns);
            stock.Add(new(piece, Math.Min(gems + gems * quality / 4, WorthOf(piece, warrior))));
        }
        return stock;
    }

    private static EquipmentType GiftSlot(UserWarrior warrior) =>
        warrior.iapShopPurchasedBit >> GiftBits is > 0 and var claimed
            ? (EquipmentType)claimed
            : slots
                .Select(static slot => new GearSlot(slot))
                .Prepend(GearSlot.Weapons[0])
                .MinBy(slot => slot.ItemOf(warrior) is { } worn ? QP_WarriorHelper.GetGameItemPower(worn) : 0)
                .Type;

    /// <summary>What a piece is worth beside the boxes of the same shop, which hold gear of the warrior's own level.</summary>
    private static int WorthOf(GameItem piece, UserWarrior warrior)
    {
        const int averageStars = 2;
        var catalogue = StaticWeaponData.instance;
        GameItem kind = piece is GameEquip gear
            ? catalogue.EquipOf(gear.equipType)[FreeRarity][0]
            : catalogue.weaponByRank[FreeRarity].FirstOrDefault(other => other.weaponType == ((GameWeapon)piece).weaponType)
                ?? catalogue.weaponByRank[FreeRarity][0];
        var boxed = Goods.MakeGear(kind.itemId, CommonUtil.HighestLevelOf(warrior), averageStars, new SeededRandom(warrior.iapShopSeed));
        return Math.Max(1, (int)(PremiumBox.Price.Amount * StrengthOf(piece) / StrengthOf(boxed)));

        static long StrengthOf(GameItem item) => (item as GameEquip)?.getEquipDef() ?? item.getEquipFinalValue();
    }

    /// <summary>Gear in stock lags behind the warrior, so that it doesn't replace what he finds and upgrades.</summary>
    private static int LevelFor(UserWarrior warrior) => Math.Max(1, CommonUtil.HighestLevelOf(warrior) * 2 / 3);
}
