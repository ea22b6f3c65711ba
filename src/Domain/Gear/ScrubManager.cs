namespace GreyBastion.Domain;

/// <summary>Re-rolls, keeps and unlocks the add-ons of a piece. A set bit of a mask marks a row that stays.</summary>
public static class ScrubManager
{
    /// <summary>The item that pays for re-rolls.</summary>
    public const int RerollStone = 7802;

    private const int BASESPENTGEMPERLOCK = 10;

    /// <summary>Whether a piece has an add-on that can be re-rolled.</summary>
    public static bool CanReroll(GameItem item) => !item.IsCosmetic && item.AddOns.Exists(static addOn => !addOn.locked);

    /// <summary>How many rows of a piece may be marked.</summary>
    public static int MarksAllowed(GameItem item) =>
        Math.Max(0, (int)item.itemRarity - 2 - item.AddOns.Count(static addOn => addOn.locked));

    /// <summary>The price of a re-roll, which doubles with every marked row.</summary>
    public static Cost PriceOf(int lockBit, bool byGem) =>
        byGem ? Cost.Gems(BASESPENTGEMPERLOCK << int.PopCount(lockBit)) : Cost.Item(RerollStone, 1 << int.PopCount(lockBit));

    /// <summary>Takes the price and rolls new add-ons, which the piece gets only when they are kept.</summary>
    public static Refusal? HandleScrubItem(GameItem item, int lockBit, bool byGem, out List<AddonEffectClass> rolled)
    {
        rolled = [];
        if (!InventoryDataManager.Holds(item) || !CanReroll(item) || int.PopCount(lockBit) > MarksAllowed(item))
            return Refusal.Failed;
        if (Payment.Take(SaveDataManager.GetProfile(), PriceOf(lockBit, byGem)) is { } refusal)
            return refusal;
        rolled = MissionItemGenerator.ScrubAddOn(item.Copy(), lockBit | LockedRows(item)).AddOns;
        return null;
    }

    /// <summary>Gives a piece its re-rolled add-ons.</summary>
    public static void HandleKeepAddonItem(GameItem item, IReadOnlyList<AddonEffectClass> rolled)
    {
        foreach (var (row, addOn) in rolled.Index())
            item.AddOns[row] = addOn;
    }

    /// <summary>Opens the locked add-ons of a piece, for the price of a socket.</summary>
    public static Refusal? HandleUnlockAddon(GameItem item, bool isGem)
    {
        if (!InventoryDataManager.Holds(item) || LockedRows(item) == 0)
            return Refusal.Failed;
        if (Payment.Take(SaveDataManager.GetProfile(), RuneStoneManager.UnlockPrice(isGem)) is { } refusal)
            return refusal;
        MissionItemGenerator.ScrubAddOn(item, ~LockedRows(item));
        return null;
    }

    private static int LockedRows(GameItem item) => item.AddOns.Select(static (addOn, row) => addOn.locked ? 1 << row : 0).Sum();
}
