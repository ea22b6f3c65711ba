namespace GreyBastion.Domain;

/// <content>The new and lock marks, and the repair of the gear bag.</content>
public static partial class InventoryDataManager
{
    /// <summary>Whether this very item lies in the warrior's bags.</summary>
    public static bool Holds(GameItem item) => BagOf(Warrior, item.itemType).GetValueOrDefault(KeyOf(item)) == item;

    /// <summary>Whether the player has locked an item against selling and salvaging.</summary>
    public static bool IsLocked(GameItem item) => item.isLocked || SaveDataManager.GetProfile().lockedItem.Contains(KeyOf(item));

    /// <summary>Locks or unlocks an item.</summary>
    public static void ToggleLock(GameItem item)
    {
        var locks = SaveDataManager.GetProfile().lockedItem;
        item.isLocked = !IsLocked(item);
        locks.Remove(KeyOf(item));
        if (item.isLocked)
            locks.Add(KeyOf(item));
    }

    /// <summary>Why an item can't be sold or salvaged; null when it can.</summary>
    public static Refusal? WhyKept(GameItem item) =>
        !Holds(item) ? new(BagTexts.NotOwned)
        : CheckIfEquip(item, Warrior) ? new(BagTexts.IsEquipped)
        : IsLocked(item) ? new(BagTexts.IsLocked)
        : null;

    /// <summary>Whether the player hasn't looked at an item of the bags yet.</summary>
    public static bool IsNew(GameItem item) => Warrior.holdIsNewItem.Contains(KeyOf(item)) && !CheckIfEquip(item, Warrior);

    /// <summary>Clears an item's new mark.</summary>
    public static void MarkAsSeen(GameItem item)
    {
        item.isNewItem = false;
        Warrior.holdIsNewItem.Remove(KeyOf(item));
    }

    /// <summary>Clears the new marks of all bags.</summary>
    public static void MarkAllAsSeen()
    {
        foreach (var item in AllItems(Warrior))
            item.isNewItem = false;
        Warrior.holdIsNewItem.Clear();
    }

    /// <summary>Gives every piece of a damaged gear bag a key of its own that equals its bag id. Slots follow their pieces.</summary>
    public static void RepairGearBag(UserWarrior warrior)
    {
        var bag = warrior.warriorGearSlot;
        var strays = bag.Where(static entry => entry.Key != entry.Value.bagId || entry.Key < 0).ToList();
        if (strays.Count == 0)
            return;
        var worn = GearSlot
            .Weapons.Concat(GearSlot.Armour)
            .Append(new(EquipmentType.Skin))
            .Select(slot => (slot, slot.ItemOf(warrior)))
            .ToList();
        strays.ForEach(stray => bag.Remove(stray.Key));
        strays.RemoveAll(stray => stray.Value.bagId > 0 && bag.TryAdd(stray.Value.bagId, stray.Value));
        warrior.lastMaxItemSlotId = bag.Keys.Append(warrior.lastMaxItemSlotId).Max();
        foreach (var (_, item) in strays)
            bag[item.bagId = ++warrior.lastMaxItemSlotId] = item;
        foreach (var (slot, _) in worn)
            slot.Put(warrior, 0);
        foreach (var (slot, item) in worn)
            slot.Put(warrior, item?.bagId ?? 0);
    }

    private static int KeyOf(GameItem item) => IsUnstackable(item.itemType) ? item.bagId : item.itemId;
}
