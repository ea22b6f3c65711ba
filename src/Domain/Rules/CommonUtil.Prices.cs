namespace GreyBastion.Domain;

public static partial class CommonUtil
{
    /// <summary>Coins for which an item is sold. Supplies never bring more than half of what they cost.</summary>
    public static int CostOfSell(GameItem item)
    {
        var price = GetRaritySellPower(item.itemRarity);
        if (item.itemType != ItemType.EquipRune)
            price *= item.itemMainLevel * 0.12f + 1;
        if (item.itemType is ItemType.Equipment or ItemType.Weapon or ItemType.Accessory)
            price *= item.quality + 1;
        if (SupplyShop.CoinPriceOf(item.itemId) is { } bought)
            price = Math.Min(price, bought / 2f);
        return Rounding.Nearest(price);
    }

    /// <summary>Coins in a gold box.</summary>
    public static int OpenGoldBox(RarityType rarity) =>
        rarity switch
        {
            RarityType.Uncommon => 100,
            RarityType.Rare => 300,
            RarityType.Superior => 800,
            RarityType.Legendary => 2000,
            RarityType.Heroic => 3000,
            _ => 50,
        };

    /// <summary>Experience in an experience box.</summary>
    public static int OpenExpBox(RarityType rarity) =>
        rarity switch
        {
            RarityType.Uncommon => 80,
            RarityType.Rare => 200,
            RarityType.Superior => 500,
            RarityType.Legendary => 1000,
            RarityType.Heroic => 2000,
            _ => 40,
        };

    /// <summary>The price of one draw in a store: coins for weapons and armour, PvP points for accessories.</summary>
    public static int RandomDrawInflation(UserProfile profile, BuyShopType shop) =>
        shop == BuyShopType.Accessory ? 500 : HighestLevelOf(profile.userWarriorMap[1]) * 50 + 300;

    /// <summary>Whether a profile has cleared a mission.</summary>
    public static bool HasPassMission(UserProfile profile, int missionId) => profile.userMissionData.ContainsKey(missionId);

    private static float GetRaritySellPower(RarityType rarity) =>
        rarity switch
        {
            RarityType.Worn => 40,
            RarityType.Uncommon => 80,
            RarityType.Rare => 160,
            RarityType.Superior => 300,
            RarityType.Legendary => 600,
            RarityType.Heroic => 1500,
            _ => 1,
        };
}
