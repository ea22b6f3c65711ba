namespace GreyBastion.Domain;

/// <summary>The terms of fusing two equal pieces into one with a star more.</summary>
/// <param name="Result">The new piece, which has the first one's socket and add-ons.</param>
/// <param name="Coins">The price of the timed fuse.</param>
/// <param name="Seconds">Its wait.</param>
public sealed record StarFuse(GameItem Result, Cost Coins, int Seconds)
{
    /// <summary>The pieces that one fuse takes.</summary>
    public const int Pieces = 2;

    public const int MaxStars = 3;

    /// <summary>The price of the instant fuse.</summary>
    public Cost Gems => Cost.Gems(CommonUtil.CalculateGemForCoin(Coins.Amount) + CommonUtil.CalculateGemForTime(Seconds));

    /// <summary>Whether two pieces are the same gear with the same stars.</summary>
    public static bool Match(GameItem first, GameItem second) => (first.itemId, first.quality) == (second.itemId, second.quality);

    /// <summary>Why two equal pieces aren't worth a fuse; null when its result is better than both.</summary>
    public Refusal? WhyNot(GameItem first, GameItem second) =>
        Result.quality > first.quality || Result.itemMainLevel > Math.Max(first.itemMainLevel, second.itemMainLevel)
            ? null
            : new(ForgeTexts.NothingGained);

    /// <summary>The wait for a piece in a queue, without any discount.</summary>
    public static int LongestWait(SimpleGameItemClass entry) =>
        WaitFor(entry.level, StaticWeaponData.instance.GetItemById(entry.itemId)?.itemRarity ?? RarityType.Heroic, entry.quailty);

    /// <summary>The terms for two pieces, with the discounts of a player's shop.</summary>
    public static StarFuse Of(GameItem first, GameItem second, UserProfile profile)
    {
        var result = first.Copy();
        (result.bagId, result.isLocked, result.quality) = (0, false, Math.Min(MaxStars, (first.quality + second.quality) / 2 + 1));
        result.setItemMainLevel((first.itemMainLevel + second.itemMainLevel) / 2 + 3);
        result.setMaxLevelCap(Math.Max(result.itemMainLevel, Math.Max(first.maxLevelCap, second.maxLevelCap)));
        result.SetBackStaticContent();

        var (power, rarity) = (Math.Pow(result.itemMainLevel, 1.3f), (int)result.itemRarity);
        var coins = (int)((power * 10 * rarity + Math.Floor(Math.Pow(1.05f, result.itemMainLevel - 10)) * 500) * result.quality);
        var seconds = WaitFor(result.itemMainLevel, result.itemRarity, result.quality);
        return new(result, Cost.Coins(Discounted(coins, effect: 2)), Discounted(seconds, effect: 1));

        int Discounted(int amount, int effect)
        {
            var shop = FuseKind.Of(first) == FuseKind.Jewellery ? BasementShopEnum.Accessory : BasementShopEnum.Weapon;
            return (int)((StaticUpgradeBasementData.getEffect(shop, effect, profile) / -100 + 1) * amount);
        }
    }

    private static int WaitFor(int level, RarityType rarity, int stars) => 2 * (int)(Math.Pow(level, 1.3f) * 12 * (int)rarity * stars);
}
