namespace GreyBastion.Domain;

/// <summary>The gifts that mails, calendars and events hand out.</summary>
public static class GiftStaticData
{
    private const string NameTable = "GiftName",
        DescriptionTable = "GiftDescription";

    private static readonly Dictionary<int, PackData> giftPackDictionary = [];

    static GiftStaticData()
    {
        foreach (var row in Sheet.Read(GiftPackRows.Items))
        {
            var gift = (int)row.Named<GiftID>("gift");
            foreach (var amount in row.Text("amounts").Split(','))
                giftPackDictionary.Add(gift++, new(row["item"], int.Parse(amount)));
        }
        foreach (var row in Sheet.Read(GiftPackRows.Gifts))
            giftPackDictionary.Add((int)row.Named<GiftID>("gift"), new(0, 0, [.. row.Text("holds").Split(',').Select(Enum.Parse<GiftID>)]));
    }

    /// <summary>The ids of all gifts with fixed contents.</summary>
    public static IEnumerable<GiftID> Gifts => giftPackDictionary.Keys.Select(gift => (GiftID)gift);

    /// <summary>A gift's contents. A random gift contains only itself.</summary>
    public static PackData? GetGiftById(GiftID giftId)
    {
        if (giftPackDictionary.TryGetValue((int)giftId, out var pack))
            return pack;
        if (giftId is > GiftID.StartOfUndeterminedGifts and < GiftID.EndOfUndeterminedGifts)
            return new(0, 0, giftId);
        Debug.LogError($"giftId: {giftId} not found");
        return null;
    }

    /// <summary>
    /// Unpacks a gift: its own item first, then nested gifts in order. Only random gifts roll, so the same seed gives the same items.
    /// Returns false when an item is unavailable; the caller must then discard the list and keep the gift.
    /// </summary>
    public static bool GetThisGiftGameItems(GiftID giftID, List<GameItem> resultingGiftItems, int warriorLv, IRandom? random)
    {
        if (RandomGiftRange(giftID) is { } kind)
            return Draw(kind, resultingGiftItems, warriorLv, random);
        if (GetGiftById(giftID) is not { } pack || pack.more.Contains(giftID))
            return false;
        if (pack.itemId > 0)
        {
            if (StaticWeaponData.instance.GetThisAllDeterminedGameItem(pack.itemId, pack.quantity) is not { } item)
                return false;
            resultingGiftItems.Add(item);
        }
        return pack.more.All(gift => GetThisGiftGameItems(gift, resultingGiftItems, warriorLv, random));
    }

    /// <summary>A gift's name and description: those of its item, or its own.</summary>
    public static ItemDescriptionClass GetThisGiftDescription(GiftID gid)
    {
        if (gid > 0 && GetGiftById(gid) is { itemId: > 0 } pack && StaticWeaponData.instance.GetItemById(pack.itemId) is { } item)
            return new(ItemNames.Name(item), ItemNames.Describe(item));
        var id = (int)gid;
        return GameLanguageManager.Find(NameTable, id) is { } name && GameLanguageManager.Find(DescriptionTable, id) is { } description
            ? new(name, description)
            : new(GameLanguageManager.Find(NameTable, 0) ?? "", GameLanguageManager.Find(DescriptionTable, 0) ?? "");
    }

    /// <summary>What a random gift can give; null for other gifts.</summary>
    public static (ItemType Type, int LowestRarity, int HighestRarity)? RandomGiftRange(GiftID gift) =>
        gift switch
        {
            GiftID.Rarity1To3Weapon => (ItemType.Weapon, 1, 3),
            GiftID.Rarity3To5Weapon => (ItemType.Weapon, 3, 5),
            GiftID.Rarity4Weapon => (ItemType.Weapon, 4, 4),
            GiftID.Rarity5Weapon => (ItemType.Weapon, 5, 5),
            GiftID.Rarity1To3Armor => (ItemType.Equipment, 1, 3),
            GiftID.Rarity3To5Armor => (ItemType.Equipment, 3, 5),
            GiftID.Rarity4Armor => (ItemType.Equipment, 4, 4),
            GiftID.Rarity5Armor => (ItemType.Equipment, 5, 5),
            _ => null,
        };

    private static bool Draw(
        (ItemType Type, int LowestRarity, int HighestRarity) kind,
        List<GameItem> items,
        int warriorLv,
        IRandom? random
    )
    {
        if (random == null || warriorLv < 1)
        {
            Debug.LogError("A drawn gift needs a seed and a warrior");
            return false;
        }
        var item = StaticWeaponData.instance.DrawGameItemWithRandom(
            random,
            warriorLv,
            kind.LowestRarity,
            kind.HighestRarity,
            kind.Type,
            EquipmentType.NotDefined,
            -1,
            1
        );
        if (item != null)
            items.Add(item);
        return item != null;
    }
}
