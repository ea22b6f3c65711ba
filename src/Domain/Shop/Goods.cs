namespace GreyBastion.Domain;

/// <summary>What all shops share: whether goods fit into the bag, and handing them over.</summary>
public static class Goods
{
    /// <summary>An emote is shown as the item with this id plus its <see cref="EmojiType"/>.</summary>
    public const int FirstEmote = 29000;

    /// <summary>One line of goods.</summary>
    public static RewardsItemClass Of(int itemId, int count = 1) => new() { ID = itemId, Value = count };

    /// <summary>The lines of a table cell such as "7003_800,8503_1".</summary>
    public static List<RewardsItemClass> Parse(string cell) =>
        [.. cell.Split(',').Where(static line => line.Contains('_')).Select(RewardsItemClass.UnpackStaticData)];

    /// <summary>Whether an item id means coins or gems.</summary>
    public static bool IsCurrency(int itemId) => itemId is StaticWeaponData.COIN_ITEMID or StaticWeaponData.GEM_ITEMID;

    /// <summary>Whether an item id means an emote.</summary>
    public static bool IsEmote(int itemId) => itemId / 1000 == FirstEmote / 1000;

    /// <summary>Whether an item id means a ticket that is worth something only where there are other players.</summary>
    public static bool IsMatchTicket(int itemId) =>
        StaticWeaponData.instance.GetItemById(itemId)?.itemType
            is ItemType.PVPTicket
                or ItemType.CoopTicket
                or ItemType.PVPShopRefreshTicket;

    /// <summary>Whether an item id means a weapon, a piece of armour, a cloak or a skin.</summary>
    public static bool IsGear(int itemId) => StaticWeaponData.instance.GetItemById(itemId) is GameWeapon or GameEquip;

    /// <summary>Why the bag can't take these goods; null when it can.</summary>
    /// <param name="goods">The goods.</param>
    /// <param name="spare">How much room each stack must still have afterwards.</param>
    public static Refusal? WhyNoRoom(IReadOnlyCollection<RewardsItemClass> goods, int spare = 0) =>
        goods.Count(static line => IsGear(line.ID)) is > 0 and var pieces && InventoryDataManager.WhyNoRoomFor(pieces) is { } noRoom
            ? noRoom
        : FirstOverflowing(goods, spare) != null ? new Refusal(ShopTexts.StackFull)
        : null;

    /// <summary>The first line that would pass its stack's limit; null when there is none.</summary>
    public static RewardsItemClass? FirstOverflowing(IEnumerable<RewardsItemClass> goods, int spare = 0) =>
        goods.FirstOrDefault(line => IsStack(line.ID) && line.Value + spare > InventoryDataManager.RoomFor(line.ID));

    /// <summary>Hands goods over. Gear gets its stats and add-ons, except cloaks, which have none.</summary>
    public static void Give(UserProfile profile, IEnumerable<RewardsItemClass> goods)
    {
        foreach (var line in goods)
        {
            if (InventoryDataManager.AddItemToInventory(profile, line.ID, line.Value) is { } item && IsRolled(item))
                MissionItemGenerator.InitBasicAndAddOn(item, null, isLock: true);
        }
    }

    /// <summary>A new piece of gear at a level, with its stats and add-ons.</summary>
    public static GameItem MakeGear(int itemId, int level, int quality = 0, IRandom? random = null)
    {
        var item = StaticWeaponData.instance.CloneItem(itemId)!;
        (item.itemMainLevel, item.quality, item.carryNumber) = (level, quality, 1);
        item.setMaxLevelCap(level + 5 * quality + 5);
        return MissionItemGenerator.InitBasicAndAddOn(item, random, isLock: false);
    }

    private static bool IsStack(int itemId) => !IsCurrency(itemId) && !IsEmote(itemId) && StaticWeaponData.itemMap.ContainsKey(itemId);

    private static bool IsRolled(GameItem item) => item is GameWeapon or GameEquip { equipType: not EquipmentType.Cloak };
}
