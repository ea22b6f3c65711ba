namespace GreyBastion.Domain;

/// <content>Equipment slots. Each holds a bag id, or 0 when empty.</content>
public static partial class InventoryDataManager
{
    /// <summary>Equips or unequips an accessory.</summary>
    public static void UpdateTheAccessorySlot(int slotId, int itemSlotId, bool fromMenu)
    {
        Warrior.warriorAccessorySlot[slotId] = itemSlotId;
        ProfileEvents.Current.RaiseEquipmentChanged(fromMenu);
    }

    /// <summary>Whether a warrior has this exact item equipped.</summary>
    public static bool CheckIfEquip(GameItem item, UserWarrior warrior) =>
        item.bagId > 0
        && item switch
        {
            { itemType: ItemType.Weapon } => warrior.warriorWeaponSlot.ContainsValue(item.bagId),
            { itemType: ItemType.Accessory } => warrior.warriorAccessorySlot.ContainsValue(item.bagId),
            GameEquip gear => warrior.warriorEquipSlot.GetValueOrDefault(gear.equipType) == item.bagId,
            _ => false,
        };

    /// <summary>The accessory in a slot.</summary>
    public static GameItem? CheckAccessoryBySlot(int slotId) =>
        Warrior.warriorAccessoryBag.GetValueOrDefault(Warrior.warriorAccessorySlot.GetValueOrDefault(slotId));
}
