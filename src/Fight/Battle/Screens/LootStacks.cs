namespace GreyBastion.Fight;

/// <summary>Groups loot for a result screen.</summary>
public static class LootStacks
{
    /// <summary>Each piece of gear by itself and one stack for every other item, in the order of their first drop.</summary>
    public static IEnumerable<GameItem> Of(IEnumerable<GameItem> loot) =>
        loot.GroupBy(static item => item.itemType is ItemType.Weapon or ItemType.Equipment ? item : (object)item.itemId)
            .Select(static stack =>
                stack.Key as GameItem ?? DisplayItems.Of((int)stack.Key, stack.Sum(static item => Math.Max(1, item.carryNumber)))
            )
            .OfType<GameItem>();

    /// <summary>What a number of drops of an item bring, since common materials come several at once; null for an unknown item.</summary>
    public static GameItem? OfDrops(int itemId, int drops = 1) =>
        DisplayItems.Of(itemId) is { } item ? DisplayItems.Of(itemId, drops * MissionRules.NumberOfMaterial(item)) : null;
}
