namespace GreyBastion.Domain;

/// <summary>
/// The player's inventory. Weapons, armour and accessories each have their own bag id; everything else stacks under its item id. The bags
/// store copies. Nothing here saves: the caller requests that.
/// </summary>
public static partial class InventoryDataManager
{
    private static UserWarrior Warrior => StaticHelper.GetCurrentWarrior();

    /// <summary>The number of entries in all bags.</summary>
    public static int GetWarriorTotalItemNumber(UserWarrior warrior) =>
        warrior.warriorItemSlot.Count + warrior.warriorGearSlot.Count + warrior.warriorAccessoryBag.Count + warrior.warriorPuzzleBag.Count;

    /// <summary>Everything in the bags.</summary>
    public static IEnumerable<GameItem> AllItems(UserWarrior warrior) =>
        warrior
            .warriorGearSlot.Values.Concat(warrior.warriorItemSlot.Values)
            .Concat(warrior.warriorAccessoryBag.Values)
            .Concat(warrior.warriorPuzzleBag.Values);

    /// <summary>Whether the bags are at capacity.</summary>
    public static bool CheckIsFull() => GetWarriorTotalItemNumber(Warrior) >= BagExpansion.LimitOf(Warrior);

    /// <summary>Whether this many new pieces of gear still fit, as rewards or purchases.</summary>
    public static bool HasRoomFor(int count) => GetWarriorTotalItemNumber(Warrior) + count <= BagExpansion.MaxPlaces;

    /// <summary>Why this many new pieces of gear don't fit; null when they do.</summary>
    public static Refusal? WhyNoRoomFor(int count) =>
        HasRoomFor(count) ? null
        : HasRoomFor(1) ? new(RequestTexts.NoRoomForSoMany)
        : Refusal.BagFull;

    /// <summary>The amount of an item in the warrior's stacks.</summary>
    public static int GetNumberOfCarry(int targetId)
    {
        // The HUD asks in every tick, so nothing may be allocated.
        var count = 0;
        foreach (var item in StaticHelper.GetCurrentWarrior().warriorItemSlot.Values)
            if (item.itemId == targetId)
                count += item.carryNumber;
        return count;
    }

    /// <summary>How many of an item the player owns, whatever its type.</summary>
    public static int GetNumberOfRequireItem(int targetId)
    {
        if (StaticWeaponData.instance.GetItemById(targetId) is not { } template)
            return 0;
        return IsUnstackable(template.itemType)
            ? BagOf(Warrior, template.itemType).Values.Count(item => item.itemId == targetId)
            : Warrior.warriorItemSlot.GetValueOrDefault(targetId)?.carryNumber ?? 0;
    }

    /// <summary>Removes a number of items from a stack, and the stack when it runs out.</summary>
    /// <returns>The stack; null when there is none.</returns>
    public static GameItem? ConsumeItem(int targetId, int number)
    {
        if (!Warrior.warriorItemSlot.TryGetValue(targetId, out var stack))
            return null;
        if (number < stack.carryNumber)
            stack.carryNumber -= number;
        else
            Warrior.warriorItemSlot.Remove(targetId);
        return stack;
    }

    /// <summary>Takes a piece or a whole stack out of its bag.</summary>
    public static void RemoveItem(GameItem item) => BagOf(Warrior, item.itemType).Remove(KeyOf(item));

    private static bool IsUnstackable(ItemType kind) => kind is ItemType.Weapon or ItemType.Equipment or ItemType.Accessory;

    private static Dictionary<int, GameItem> BagOf(UserWarrior warrior, ItemType kind) =>
        kind switch
        {
            ItemType.Weapon or ItemType.Equipment => warrior.warriorGearSlot,
            ItemType.Accessory => warrior.warriorAccessoryBag,
            ItemType.Puzzle => warrior.warriorPuzzleBag,
            _ => warrior.warriorItemSlot,
        };
}
