namespace GreyBastion.Domain;

/// <summary>Combines two upgrade stones into one of the next tier.</summary>
public static class UpgradeMaterialManager
{
    /// <summary>The tiers that have a next one.</summary>
    public const int Tiers = 5;

    /// <summary>The stones that make one of the next tier.</summary>
    public const int StonesPerProduct = 2;

    private const int FirstTierCoins = 50,
        HasCombinedBit = 2;

    /// <summary>The tier of a stone, from 0.</summary>
    public static int TierOf(int stone) =>
        stone - (stone >= StaticWeaponData.ARMORSTONE_RARITY1 ? StaticWeaponData.ARMORSTONE_RARITY1 : StaticWeaponData.WEAPONSTONE_RARITY1);

    /// <summary>Whether an item is a stone with a next tier.</summary>
    public static bool CanCombine(int stone) => TierOf(stone) is >= 0 and < Tiers;

    /// <summary>The coins for some products.</summary>
    public static Cost getCostOfCombineMaterial(int stone, int count) => Cost.Coins((FirstTierCoins << TierOf(stone)) * count);

    /// <summary>How many products the player's stones make and their stack has room for.</summary>
    public static int MostProducts(int stone) =>
        Math.Min(InventoryDataManager.GetNumberOfCarry(stone) / StonesPerProduct, InventoryDataManager.RoomFor(stone + 1));

    /// <summary>Takes stones and coins and adds the products; a refusal changes nothing.</summary>
    public static Refusal? HandleUpgradeMaterial(int stone, int count)
    {
        var profile = SaveDataManager.GetProfile();
        if (!CanCombine(stone) || count < 1)
            return Refusal.Failed;
        if (count > InventoryDataManager.RoomFor(stone + 1))
            return new(ForgeTexts.StackFull);
        if (Payment.Take(profile, [Cost.Item(stone, StonesPerProduct * count), getCostOfCombineMaterial(stone, count)]) is { } refusal)
            return refusal;
        InventoryDataManager.AddItemToInventory(profile, stone + 1, count);
        profile.simpleIntro |= HasCombinedBit;
        profile.AddCounter(CounterType.UpgradeMaterial_Rarity_2 + TierOf(stone), count);
        return null;
    }
}
