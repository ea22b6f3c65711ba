namespace GreyBastion.Game;

/// <summary>What the tables fix for every thing of one id. Owned things take these values again when a profile is loaded.</summary>
public readonly record struct GameItemStaticClass(
    RarityType itemRarity, int itemPurchaseCost, int itemEffect, EffectType effectType, int maxCarryNumber);

/// <summary>The fixed values of everything that can be owned but cards.</summary>
public static class GameItemStaticData
{
    private const int PricePerRarity = 100, RunesInAStack = 99;

    private static readonly Dictionary<int, GameItemStaticClass> fixedValues =
        StaticWeaponData.itemMap.Values
            .Concat(StaticWeaponData.accessoryMap.Values)
            .Concat(StaticWeaponData.weaponMap.Values)
            .Concat(StaticWeaponData.equipMap.Values)
            .Concat(StaticRuneData.stoneMap.Values)
            .ToDictionary(template => template.itemId, FixedValues);

    /// <summary>The fixed values of an id; all of them 0 for an unknown one.</summary>
    public static GameItemStaticClass Of(int itemId) => fixedValues.GetValueOrDefault(itemId);

    public static RarityType GetRarityByItemId(int itemId) => Of(itemId).itemRarity;

    private static GameItemStaticClass FixedValues(GameItem template)
    {
        var (price, stack) = template.itemType switch
        {
            ItemType.Weapon or ItemType.Equipment => ((int)template.itemRarity * PricePerRarity, 1),
            ItemType.EquipRune => (0, RunesInAStack),
            _ => (template.itemPurchaseCost, template.maxCarryNumber),
        };
        return new(template.itemRarity, price, template.itemEffect, template.effectType, stack);
    }
}
