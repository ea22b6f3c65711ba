namespace GreyBastion.Domain;

/// <summary>What research at the weapon store costs: buying and unlocking an item, and raising its main level.</summary>
public static partial class ResearchFormula
{
    private const int GemsPerBlueprint = 5,
        SecondsPerGem = 600;

    /// <summary>The coins of a weapon at a level.</summary>
    public static int CostOfPurchaseWeapon(int purchaseCost, int level) => DownToHundreds((level * 0.5f + 1) * purchaseCost);

    /// <summary>The coins of unlocking an item.</summary>
    public static int CostOfUnlockItem(GameItem item) =>
        DownToHundreds(
            item.itemRarity switch
            {
                RarityType.Uncommon => 1.5f,
                RarityType.Rare => 2,
                RarityType.Superior => 2.5f,
                RarityType.Legendary => 3,
                _ => 1,
            }
                * 2
                * item.itemPurchaseCost
        );

    /// <summary>The coins of an item's next main level.</summary>
    public static int CostOfResearchNextMainLevel(GameItem item) => (int)(((item.itemMainLevel - 1) / 3f + 1) * CostOfUnlockItem(item));

    /// <summary>The seconds that the next main level takes.</summary>
    public static int CalculateTimeToUpgrade(GameItem item) =>
        Rounding.Nearest(
            (item.itemMainLevel * 0.5f + 1)
                * item.itemRarity switch
                {
                    RarityType.Worn => 60,
                    RarityType.Uncommon => 600,
                    RarityType.Rare => 3600,
                    RarityType.Superior => 14400,
                    RarityType.Legendary => 28800,
                    _ => 30,
                }
        );

    /// <summary>The seconds that unlocking an item takes.</summary>
    public static int GetUnlockTime(GameItem item) => 5 * CalculateTimeToUpgrade(item);

    /// <summary>The blueprints that unlocking an item needs.</summary>
    public static int GetBlueprintRequiredNumber(RarityType rarity) =>
        rarity switch
        {
            RarityType.Worn => 1,
            RarityType.Uncommon => 3,
            RarityType.Rare => 4,
            RarityType.Legendary => 6,
            _ => 5,
        };

    /// <summary>The gems of unlocking an item at once, apart from missing blueprints and the time.</summary>
    public static int CalculateUnlockGem(RarityType rarity) =>
        rarity switch
        {
            RarityType.Uncommon => 10,
            RarityType.Rare => 20,
            RarityType.Superior => 35,
            RarityType.Legendary => 50,
            _ => 5,
        };

    /// <summary>The gems that skip a time.</summary>
    public static int GetGemFromTimeLeft(double seconds) => (int)Math.Max(1, seconds / SecondsPerGem);

    /// <summary>The gems of unlocking an item at once. Spare blueprints make it cheaper, but never earn gems.</summary>
    public static int CostOfBuyNowGem(GameItem item) =>
        Math.Max(
            0,
            CalculateUnlockGem(item.itemRarity)
                + GemsPerBlueprint * (GetBlueprintRequiredNumber(item.itemRarity) - item.carryNumber)
                + GetGemFromTimeLeft(GetUnlockTime(item))
        );

    /// <summary>The rarity one step below.</summary>
    public static RarityType MapLowerRarity(RarityType rarity) =>
        rarity is RarityType.Rare or RarityType.Superior or RarityType.Legendary ? rarity - 1 : RarityType.Worn;

    /// <summary>The material that research on a weapon needs.</summary>
    public static MaterialType MapWeaponToRareMaterial(WeaponType weapon) =>
        weapon switch
        {
            WeaponType.Gun => MaterialType.Engine,
            WeaponType.DaggerWeapon => MaterialType.Crystal,
            WeaponType.SingleHandWeapon => MaterialType.RareMaterial,
            _ => MaterialType.None,
        };

    /// <summary>The material that an add-on needs.</summary>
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

    /// <summary>How many items of the rarity below a step needs.</summary>
    public static int NumberOfLowerLevelRequire(RarityType rarity, int level)
    {
        var number = rarity switch
        {
            RarityType.Uncommon => 2,
            RarityType.Rare or RarityType.Superior => 3,
            RarityType.Legendary => 4,
            _ => 0,
        };
        return Math.Max(
            0,
            number
                - level switch
                {
                    < 4 => 0,
                    < 10 => 1,
                    _ => 2,
                }
        );
    }

    /// <summary>How many pieces of its material a step needs.</summary>
    public static int NumberOfMaterialRequire(RarityType rarity, int level, EffectType effect) =>
        Math.Clamp(level / 2, 0, 5)
        + rarity switch
        {
            RarityType.Worn => effect == EffectType.None ? 1 : 2,
            RarityType.Uncommon => 2,
            RarityType.Rare => 3,
            RarityType.Superior => 4,
            RarityType.Legendary => 5,
            _ => 0,
        };

    private static int DownToHundreds(float price) => (int)(price - price % 100);
}
