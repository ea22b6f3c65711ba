namespace GreyBastion.Domain;

/// <summary>
/// The bags of the player's warrior. Weapons, armour and accessories are single pieces under bag ids of their own; everything else stacks
/// under its item id. The bags keep copies, never what they were given. Nothing here saves the player: the caller does when he is done.
/// </summary>
public static partial class InventoryDataManager
{
    private const int NoRoom = -1;

    private static UserWarrior Warrior => StaticHelper.GetCurrentWarrior();

    /// <summary>Things in all bags.</summary>
    public static int GetWarriorTotalItemNumber(UserWarrior warrior) =>
        warrior.warriorItemSlot.Count + warrior.warriorGearSlot.Count + warrior.warriorAccessoryBag.Count + warrior.warriorPuzzleBag.Count;

    /// <summary>Whether the warrior carries as much as his bags were made for.</summary>
    public static bool CheckIsFull() => GetWarriorTotalItemNumber(Warrior) >= Warrior.warriorMaxItemSlot;

    /// <summary>Whether so much new gear would still find room, as a reward or for gems.</summary>
    public static bool HasRoomFor(int things) => GetWarriorTotalItemNumber(Warrior) + things <= RewardRoom + 1;

    /// <summary>How many of a thing the player holds, whatever its kind.</summary>
    public static int GetNumberOfRequireItem(int targetId)
    {
        if (StaticWeaponData.instance.GetItemById(targetId) is not { } template)
            return 0;
        return IsSingle(template.itemType)
            ? BagOf(Warrior, template.itemType).Values.Count(item => item.itemId == targetId)
            : Warrior.warriorItemSlot.GetValueOrDefault(targetId)?.carryNumber ?? 0;
    }

    /// <summary>Takes some from a stack, and the stack away with its last.</summary>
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
    public static void RemoveItem(GameItem item) => BagOf(Warrior, item.itemType).Remove(IsSingle(item.itemType) ? item.bagId : item.itemId);

    /// <summary>Fills the stack of a kind of ammunition, if the warrior has one.</summary>
    public static void FillAmmoToBag(int ammoid, int maxCarryValue)
    {
        if (Warrior.warriorItemSlot.TryGetValue(ammoid, out var stack))
            stack.carryNumber = maxCarryValue;
    }

    private static bool IsSingle(ItemType kind) => kind is ItemType.Weapon or ItemType.Equipment or ItemType.Accessory;

    private static Dictionary<int, GameItem> BagOf(UserWarrior warrior, ItemType kind) => kind switch
    {
        ItemType.Weapon or ItemType.Equipment => warrior.warriorGearSlot,
        ItemType.Accessory => warrior.warriorAccessoryBag,
        ItemType.Puzzle => warrior.warriorPuzzleBag,
        _ => warrior.warriorItemSlot,
    };
}
