namespace GreyBastion.Domain;

/// <content>Equipment slots. Each holds a bag id, or 0 when empty.</content>
public static partial class InventoryDataManager
{
    /// <summary>Puts a weapon of the gear bag into a hand slot, or empties it.</summary>
    public static void UpdateTheWeaponSlot(int handSlotId, int itemSlotId) => Warrior.warriorWeaponSlot[handSlotId] = itemSlotId;

    /// <summary>Equips an item from the gear bag, or empties the slot.</summary>
    public static void UpdateTheEquipslot(EquipmentType equipType, int itemSlotId, bool fromMenu)
    {
        Warrior.warriorEquipSlot[equipType] = itemSlotId;
        ProfileEvents.Current.RaiseEquipmentChanged(fromMenu);
    }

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

    /// <summary>The weapon in a hand slot.</summary>
    public static GameWeapon? CheckTheWeaponBySlot(int slotId) =>
        Warrior.warriorGearSlot.GetValueOrDefault(Warrior.warriorWeaponSlot.GetValueOrDefault(slotId)) as GameWeapon;

    /// <summary>The piece worn in a slot.</summary>
    public static GameEquip? CheckTheArmorBySlot(EquipmentType equipmentType) =>
        Warrior.warriorGearSlot.GetValueOrDefault(Warrior.warriorEquipSlot.GetValueOrDefault(equipmentType)) as GameEquip;

    /// <summary>The accessory in a slot.</summary>
    public static GameItem? CheckAccessoryBySlot(int slotId) =>
        Warrior.warriorAccessoryBag.GetValueOrDefault(Warrior.warriorAccessorySlot.GetValueOrDefault(slotId));
}
