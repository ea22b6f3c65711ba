namespace GreyBastion.Domain;

public sealed partial class UserProfile
{
    /// <summary>
    /// Adds an item to the warrior's bags without copying it. Gear always fits; an existing stack grows by at least one, up to its limit.
    /// Coins and gems go to the balance. False for null.
    /// </summary>
    public bool AddThisGameItem(GameItem? item)
    {
        if (item == null)
            return false;
        var warrior = userWarriorMap[1];
        switch (item)
        {
            case { itemType: ItemType.Equipment or ItemType.Weapon }:
                warrior.warriorGearSlot.Add(item.bagId = ++warrior.lastMaxItemSlotId, item);
                break;
            case { itemType: ItemType.Accessory }:
                warrior.warriorAccessoryBag.Add(item.bagId = ++warrior.lastMaxItemSlotId, item);
                break;
            case { itemType: ItemType.Puzzle }:
                Stack(warrior.warriorPuzzleBag, item, CommonUtil.GetMaxCarryNumber(this, item, isPuzzle: true));
                break;
            case { itemId: StaticWeaponData.COIN_ITEMID }:
                userCoin += item.carryNumber;
                break;
            case { itemId: StaticWeaponData.GEM_ITEMID }:
                userGem += item.carryNumber;
                break;
            default:
                if (!warrior.warriorItemSlot.ContainsKey(item.itemId))
                    warrior.lastMaxItemSlotId++;
                Stack(warrior.warriorItemSlot, item, CommonUtil.GetMaxCarryNumber(this, item));
                break;
        }
        return true;
    }

    private static void Stack(Dictionary<int, GameItem> bag, GameItem item, int limit)
    {
        if (bag.TryGetValue(item.itemId, out var stack))
            stack.carryNumber = Math.Min(stack.carryNumber + Math.Max(1, item.carryNumber), limit);
        else
            bag.Add(item.itemId, item);
    }
}
