namespace GreyBastion.Domain;

/// <summary>What it takes to buy, unlock and research weapons in the store.</summary>
public static class ResearchFormula
{
    /// <summary>Coins for a weapon at a level.</summary>
    public static int CostOfPurchaseWeapon(int purchaseCost, int level) => FloorToHundreds((level * 0.5f + 1) * purchaseCost);

    /// <summary>Coins for unlocking an item.</summary>
    public static int CostOfUnlockItem(GameItem item) => FloorToHundreds(Of(item.itemRarity).Cost * (2 * item.itemPurchaseCost));

    /// <summary>Coins for an item's next level.</summary>
    public static int CostOfResearchNextMainLevel(GameItem item) => (int)(((item.itemMainLevel - 1) / 3f + 1) * CostOfUnlockItem(item));

    /// <summary>Seconds of one research step.</summary>
    public static int CalculateTimeToUpgrade(GameItem item) =>
        Rounding.Nearest((item.itemMainLevel * 0.5f + 1) * Of(item.itemRarity).Seconds);

    /// <summary>Seconds until an item is unlocked.</summary>
    public static int GetUnlockTime(GameItem item) => 5 * CalculateTimeToUpgrade(item);

    /// <summary>Blueprints that an unlock needs.</summary>
    public static int GetBlueprintRequiredNumber(RarityType rarity) => Of(rarity).Blueprints;

    /// <summary>Gems for the time that is left.</summary>
    public static int GetGemFromTimeLeft(double seconds) => (int)Math.Max(1, seconds / 600);

    /// <summary>Gems for unlocking an item at once; blueprints that are missing cost extra.</summary>
    public static int CostOfBuyNowGem(GameItem item)
    {
        var row = Of(item.itemRarity);
        return row.Gems + 5 * Math.Max(0, row.Blueprints - item.carryNumber) + GetGemFromTimeLeft(GetUnlockTime(item));
    }

    /// <summary>Whether a research step can start now.</summary>
    public static bool CheckIfAvailableForUpgrade(UserProfile profile, GameItem item) =>
        item.itemMainLevel < 10 && profile.userCoin >= CostOfResearchNextMainLevel(item);

    /// <summary>The rarity of the items that a research step consumes.</summary>
    public static RarityType MapLowerRarity(RarityType rarity) =>
        rarity is RarityType.Rare or RarityType.Superior or RarityType.Legendary ? rarity - 1 : RarityType.Worn;

    /// <summary>The rare material of an armour slot.</summary>
    public static MaterialType MapEquipToRareMaterial(EquipmentType slot) =>
        slot switch
        {
            EquipmentType.Helmet => MaterialType.Badge,
            EquipmentType.Chest => MaterialType.RareMaterial,
            EquipmentType.Legs => MaterialType.Engine,
            _ => MaterialType.None,
        };

    /// <summary>The rare material of a weapon kind.</summary>
    public static MaterialType MapWeaponToRareMaterial(WeaponType type) =>
        type switch
        {
            WeaponType.Gun => MaterialType.Engine,
            WeaponType.DaggerWeapon => MaterialType.Crystal,
            WeaponType.SingleHandWeapon => MaterialType.RareMaterial,
            _ => MaterialType.None,
        };

    /// <summary>The material of an add-on.</summary>
    public static MaterialType MapAbilityToMaterial(EffectType effect) =>
        effect switch
        {
            EffectType.HpUp => MaterialType.Wood,
            EffectType.AttackUp => MaterialType.Metal,
            EffectType.CriticalChance => MaterialType.Cell,
            EffectType.CriticalDamage => MaterialType.Gear,
            EffectType.DefUp => MaterialType.Cloth,
            EffectType.ApUp => MaterialType.Fiber,
            _ => MaterialType.None,
        };

    /// <summary>How many items of the lower rarity a research step consumes.</summary>
    public static int NumberOfLowerLevelRequire(RarityType rarity, int level) =>
        Math.Max(
            0,
            Of(rarity).LowerItems
                - (
                    level < 4 ? 0
                    : level < 10 ? 1
                    : 2
                )
        );

    /// <summary>How much material a research step consumes.</summary>
    public static int NumberOfMaterialRequire(RarityType rarity, int level, EffectType addOn)
    {
        var needed = rarity is >= RarityType.Worn and <= RarityType.Legendary ? (int)rarity : 0;
        if (rarity == RarityType.Worn && addOn != EffectType.None)
            needed = 2;
        return needed + Math.Clamp(level / 2, 0, 5);
    }

    private static Row Of(RarityType rarity) =>
        rarity switch
        {
            RarityType.Worn => new(1, 60, 1, 5, 0),
            RarityType.Uncommon => new(1.5f, 600, 3, 10, 2),
            RarityType.Rare => new(2, 3600, 4, 20, 3),
            RarityType.Superior => new(2.5f, 14400, 5, 35, 3),
            RarityType.Legendary => new(3, 28800, 6, 50, 4),
            _ => new(1, 30, 5, 5, 0),
        };

    private static int FloorToHundreds(float amount) => (int)(amount - amount % 100);

    private readonly record struct Row(float Cost, int Seconds, int Blueprints, int Gems, int LowerItems);
}
