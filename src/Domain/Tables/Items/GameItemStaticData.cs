namespace GreyBastion.Domain;

/// <summary>The table values shared by all items of one id. Owned items are reset to them when a profile is loaded.</summary>
public sealed record GameItemStaticClass(
    RarityType itemRarity,
    int itemPurchaseCost,
    int itemEffect,
    EffectType effectType,
    int maxCarryNumber
);

/// <summary>The fixed values of every item except cards.</summary>
public static class GameItemStaticData
{
    private const int PricePerRarity = 100,
        RunesInAStack = 99;

    private static readonly Dictionary<int, GameItemStaticClass> fixedValues = [];
    private static readonly WorldLocal<Dictionary<int, GameItemStaticClass>> changed = new(static () => []);
    private static readonly GameItemStaticClass nothing = new(default, 0, 0, EffectType.None, 0);

    static GameItemStaticData()
    {
        IEnumerable<GameItem>[] tables =
        [
            StaticWeaponData.itemMap.Values,
            StaticWeaponData.accessoryMap.Values,
            StaticWeaponData.weaponMap.Values,
            StaticWeaponData.equipMap.Values,
            StaticRuneData.stoneMap.Values,
        ];
        foreach (var table in tables)
        {
            foreach (var template in table)
                fixedValues.Add(template.itemId, FixedValues(template));
        }
    }

    /// <summary>The fixed values of an id; all of them 0 for an unknown one.</summary>
    public static GameItemStaticClass Of(int itemId) =>
        (World.IsRunning ? changed.Value.GetValueOrDefault(itemId) : null) ?? fixedValues.GetValueOrDefault(itemId, nothing);

    /// <summary>
    /// Changes an item's rarity until the game ends, for the developers' tools. Otherwise owned items would return to the table's rarity.
    /// </summary>
    public static void ChangeRarity(int itemId, RarityType rarity) => changed.Value[itemId] = Of(itemId) with { itemRarity = rarity };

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
