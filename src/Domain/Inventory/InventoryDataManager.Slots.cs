namespace GreyBastion.Domain;

/// <content>What the warrior wears and holds: slots that name bag ids, 0 for an empty one.</content>
public static partial class InventoryDataManager
{
    /// <summary>Puts a weapon of the gear bag into a hand slot, or empties it.</summary>
    public static void UpdateTheWeaponSlot(int handSlotId, int itemSlotId) => Warrior.warriorWeaponSlot[handSlotId] = itemSlotId;

    /// <summary>Puts on a piece of the gear bag, or takes off what is worn there.</summary>
    public static void UpdateTheEquipslot(EquipmentType equipType, int itemSlotId, bool fromMenu)
    {
        Warrior.warriorEquipSlot[equipType] = itemSlotId;
        ProfileEvents.Current.RaiseEquipmentChanged(fromMenu);
    }

    /// <summary>Puts on an accessory, or takes it off.</summary>
    public static void UpdateTheAccessorySlot(int slotId, int itemSlotId, bool fromMenu)
    {
        Warrior.warriorAccessorySlot[slotId] = itemSlotId;
        ProfileEvents.Current.RaiseEquipmentChanged(fromMenu);
    }

    /// <summary>Whether a warrior wears or holds this very piece.</summary>
    public static bool CheckIfEquip(GameItem item, UserWarrior warrior) => item.bagId > 0 && item switch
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
