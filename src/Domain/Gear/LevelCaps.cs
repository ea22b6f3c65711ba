namespace GreyBastion.Domain;

/// <summary>Raises the level cap of a piece that has reached it. Its level rises with the cap.</summary>
public static class LevelCaps
{
    private const int FirstMaterial = 8101,
        Materials = 5,
        LevelsPerMaterial = 15;

    /// <summary>The highest cap that the player's gear may have now.</summary>
    public static int Highest => CommonUtil.HighestLevelOf(StaticHelper.GetCurrentWarrior());

    /// <summary>Whether some step takes a material. The rarest ones have no use.</summary>
    public static bool Takes(int itemId) => itemId is >= FirstMaterial and < FirstMaterial + Materials;

    /// <summary>The price of some steps.</summary>
    public static UpgradePrice PriceOf(GameItem item, int steps)
    {
        var caps = Enumerable.Range(item.maxLevelCap + 1, steps).ToList();
        return new(
            Cost.Coins(caps.Sum(cap => GearLevels.UpgradeCoinCost(item.itemRarity, cap))),
            [.. caps.GroupBy(MaterialFor, CountFor).Select(static counts => Cost.Item(counts.Key, counts.Sum()))],
            Cost.Gems(caps.Sum())
        );
    }

    /// <summary>Why a piece's cap can't rise by some steps at any price; null when it can.</summary>
    public static Refusal? WhyNot(GameItem item, int steps) =>
        !InventoryDataManager.Holds(item) ? new(BagTexts.NotOwned)
        : !item.IsGear || item.IsCosmetic ? Refusal.Failed
        : steps < 1 || item.maxLevelCap + steps > CommonUtil.MaxLevelWarrior ? new(ForgeTexts.MaxLevel)
        : item.maxLevelCap + steps > Highest ? new(ForgeTexts.AboveWarriorLevel)
        : item.itemMainLevel < item.maxLevelCap ? new(ForgeTexts.BelowLevelCap)
        : null;

    /// <summary>Whether the player could raise a piece's cap for coins now.</summary>
    public static bool CanRaise(GameItem item) =>
        WhyNot(item, 1) == null
        && PriceOf(item, 1).Costs(withGems: false).All(static cost => cost.Shortfall(SaveDataManager.GetProfile()) <= 0);

    /// <summary>Takes the price and raises cap and level; a refusal changes nothing.</summary>
    public static Refusal? HandleMaxUpGear(GameItem item, int steps, bool withGems)
    {
        if ((WhyNot(item, steps) ?? Payment.Take(SaveDataManager.GetProfile(), PriceOf(item, steps).Costs(withGems))) is { } refusal)
            return refusal;
        item.setMaxLevelCap(item.maxLevelCap + steps);
        item.setItemMainLevel(item.maxLevelCap);
        item.SetBackStaticContent();
        GearLevels.CountLevels(item, steps);
        return null;
    }

    private static int MaterialFor(int cap) => FirstMaterial + Math.Clamp((cap - 1) / LevelsPerMaterial, 1, Materials) - 1;

    private static int CountFor(int cap) => Math.Clamp(cap - 1, LevelsPerMaterial, CommonUtil.MaxLevelWarrior - 1) % LevelsPerMaterial + 16;
}
