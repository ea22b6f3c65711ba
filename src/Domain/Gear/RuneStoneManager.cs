namespace GreyBastion.Domain;

/// <summary>Opens the rune socket of a piece, and puts runes in and takes them out. A refusal changes nothing.</summary>
public static class RuneStoneManager
{
    private const int SocketStone = 7801,
        COST_OF_ADDSOCKET = 10,
        GemsPerKeptRune = 10,
        FirstMeleeRune = 21126,
        LastMeleeRune = 21130;

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <summary>The price of opening a socket or a locked add-on.</summary>
    public static Cost UnlockPrice(bool useGem) => useGem ? Cost.Gems(COST_OF_ADDSOCKET) : Cost.Item(SocketStone, 1);

    /// <summary>The price of getting runes back out of their sockets.</summary>
    public static Cost KeepPrice(int runes = 1) => Cost.Gems(GemsPerKeptRune * runes);

    /// <summary>Why runes can't go back into the bag; null when their stacks have room.</summary>
    public static Refusal? WhyNotKeep(params IEnumerable<GameStone> runes) =>
        runes.CountBy(static rune => rune.itemId).Any(static kind => kind.Value > InventoryDataManager.RoomFor(kind.Key))
            ? new(ForgeTexts.RuneStackFull)
            : null;

    /// <summary>Why a rune can't go into a piece, even with an open socket; null when it can.</summary>
    public static Refusal? WhyNotInsert(GameItem? item, GameItem rune) =>
        item is not { IsGear: true, IsCosmetic: false } ? new(ForgeTexts.SelectGearFirst)
        : rune.itemId is >= FirstMeleeRune and <= LastMeleeRune
        && item is GameWeapon weapon
        && !FormulaManager.IsMeleeWeapon(weapon.weaponType)
            ? new(ForgeTexts.MeleeRune)
        : item.Rune?.itemId == rune.itemId ? new(ForgeTexts.SameRune)
        : null;

    /// <summary>Opens a closed socket.</summary>
    public static Refusal? HandleAddSocketRequest(GameItem item, bool useGem)
    {
        if (!InventoryDataManager.Holds(item) || item.itemResearchLv >= 1)
            return Refusal.Failed;
        if (Payment.Take(Profile, UnlockPrice(useGem)) is { } refusal)
            return refusal;
        item.itemResearchLv = 1;
        return null;
    }

    /// <summary>Empties a socket: the rune goes back to the bag for gems, or is destroyed for free.</summary>
    public static Refusal? HandleUnSocketRequest(GameItem item, bool keepOldRune)
    {
        if (!InventoryDataManager.Holds(item) || item.Rune is not { } rune)
            return Refusal.Failed;
        if (keepOldRune)
        {
            if ((WhyNotKeep(rune) ?? Payment.Take(Profile, KeepPrice())) is { } refusal)
                return refusal;
            InventoryDataManager.AddItemToInventory(rune.itemId, 1);
        }
        item.Rune = null;
        return null;
    }

    /// <summary>Puts a rune of the bag into an open socket, in place of the one that is there.</summary>
    public static Refusal? HandleChangeRequest(GameItem item, GameItem rune, bool keepOldRune)
    {
        if (!InventoryDataManager.Holds(item) || !InventoryDataManager.Holds(rune) || item.itemResearchLv < 1)
            return Refusal.Failed;
        if ((WhyNotInsert(item, rune) ?? (item.Rune == null ? null : HandleUnSocketRequest(item, keepOldRune))) is { } refusal)
            return refusal;
        InventoryDataManager.ConsumeItem(rune.itemId, 1);
        var inserted = StaticRuneData.CloneItem(rune.itemId)!;
        (inserted.carryNumber, item.Rune) = (1, inserted);
        return null;
    }
}
