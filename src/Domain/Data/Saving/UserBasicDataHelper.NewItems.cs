namespace GreyBastion.Domain;

/// <content>The "new" marks of the bag pages.</content>
public static partial class UserBasicDataHelper
{
    /// <summary>Whether an item still carries the "new" mark: the warrior lists it as new, and this device doesn't list it as seen.</summary>
    public static bool IsNewItem(GameItem item)
    {
        var seen = item.itemType switch
        {
            ItemType.Equipment or ItemType.Weapon => Data.warriorGearBag,
            ItemType.Accessory => Data.warriorAccessoryBag,
            _ => Data.warriorItemBag,
        };
        return !seen.ContainsKey(item.bagId) && StaticHelper.GetCurrentWarrior().holdIsNewItem.Contains(item.bagId);
    }

    /// <summary>Whether the gear bag holds a new item of a type, other than <paramref name="avoidRef"/>.</summary>
    public static bool CheckIfHasWeaponNewItem(ItemType itemType, GameItem? avoidRef) => NewGear(itemType, avoidRef).Any();

    /// <summary>Whether the gear bag holds a new item for an equipment slot, other than <paramref name="avoidRef"/>.</summary>
    public static bool CheckIfHasEquipNewItem(ItemType itemType, EquipmentType equipType, GameItem? avoidRef) =>
        NewGear(itemType, avoidRef).OfType<GameEquip>().Any(gear => gear.equipType == equipType);

    private static IEnumerable<GameItem> NewGear(ItemType itemType, GameItem? except) =>
        StaticHelper
            .GetCurrentWarrior()
            .warriorGearSlot.Values.Where(item => item != except && item.itemType == itemType && IsNewItem(item));
}
