namespace GreyBastion.Domain;

/// <summary>The levels of the basement's four shops, and what the next one takes.</summary>
public static class BaseUpgrades
{
    /// <summary>The highest level that a shop can be raised to.</summary>
    public const int MaxLevel = 20;

    /// <summary>Whether some level takes an item. The rarer sewing gear is for levels that no shop reaches.</summary>
    public static bool Takes(int itemId) =>
        StaticUpgradeBasementData.GetLevel(BasementShopEnum.Info, MaxLevel).needItem.Any(need => need.ID == itemId);

    /// <summary>A shop's level; 1 if it was never upgraded.</summary>
    public static int LevelOf(UserProfile profile, BasementShopEnum shop) => Math.Max(1, profile.basementLevel.GetValueOrDefault(shop));

    /// <summary>The table row of a shop's level, or of one so many levels above it.</summary>
    public static BasementLevelData RowOf(UserProfile profile, BasementShopEnum shop, int ahead = 0) =>
        StaticUpgradeBasementData.GetLevel(shop, LevelOf(profile, shop) + ahead);

    /// <summary>The coins that the next level costs, after the information desk's discount.</summary>
    public static Cost Price(UserProfile profile, BasementShopEnum shop) =>
        Cost.Coins((int)(RowOf(profile, shop, 1).needItem[0].Value * (1 + RowOf(profile, BasementShopEnum.Info).effect1 / -100)));

    /// <summary>The materials that the next level uses up.</summary>
    public static IReadOnlyList<Cost> Materials(UserProfile profile, BasementShopEnum shop) =>
        [
            .. from need in RowOf(profile, shop, 1).needItem.Skip(1)
            where need is { ID: > 0, Value: > 0 }
            select Cost.Item(need.ID, need.Value),
        ];

    /// <summary>Why a shop can't be upgraded, coins aside; null when it can.</summary>
    public static Refusal? WhyNot(UserProfile profile, BasementShopEnum shop) =>
        LevelOf(profile, shop) >= MaxLevel ? new(HomeBaseTexts.MaxLevel)
        : profile.basementReputation < RowOf(profile, shop, 1).needReputaion ? new(HomeBaseTexts.LowReputation)
        : Materials(profile, shop).Any(cost => cost.Shortfall(profile) > 0) ? new(RequestTexts.NotEnoughItems)
        : null;
}
