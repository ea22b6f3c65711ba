namespace GreyBastion.Domain;

/// <content>Adding items. Whatever the player receives comes this way, and what doesn't fit goes to the mail, so nothing is lost.</content>
public static partial class InventoryDataManager
{
    /// <summary>How many more pieces of an item the player's bags can take; for gear, how many pieces of any gear.</summary>
    public static int RoomFor(UserProfile profile, GameItem item)
    {
        var warrior = profile.userWarriorMap[1];
        if (IsUnstackable(item.itemType))
            return Math.Max(0, BagExpansion.MaxPlaces - GetWarriorTotalItemNumber(warrior));
        var held = BagOf(warrior, item.itemType).GetValueOrDefault(item.itemId)?.carryNumber ?? 0;
        return Math.Max(0, CommonUtil.GetMaxCarryNumber(profile, item) - held);
    }

    /// <inheritdoc cref="RoomFor(UserProfile, GameItem)"/>
    public static int RoomFor(int itemId) => RoomFor(SaveDataManager.GetProfile(), StaticWeaponData.instance.GetItemById(itemId)!);

    /// <summary>Gives the player a quantity of an item, a currency, experience, runes, pieces of a card, a portrait or an emote.</summary>
    /// <returns>The piece or stack, in the bag or the mail; null for what needs no bag, and for an unknown id.</returns>
    public static GameItem? AddItemToInventory(int itemId, int quantity) =>
        AddItemToInventory(SaveDataManager.GetProfile(), itemId, quantity);

    /// <inheritdoc cref="AddItemToInventory(int, int)"/>
    public static GameItem? AddItemToInventory(UserProfile profile, int itemId, int quantity) =>
        StaticWeaponData.instance.GetItemById(itemId) is { } template ? AddItemToInventory(profile, template, quantity) : null;

    /// <summary>Gives the player a quantity of an item. Gear is copied with its level, stars and add-ons, and comes one at a time.</summary>
    /// <inheritdoc cref="AddItemToInventory(int, int)"/>
    public static GameItem? AddItemToInventory(UserProfile profile, GameItem item, int quantity)
    {
        var copy = Copy(item);
        copy.SetBackStaticContent();
        if (Store(profile, copy, quantity) is not { } stored)
            return null;
        if (!profile.listOfItemOwned.Contains(stored.itemId))
        {
            profile.listOfItemOwned.Add(stored.itemId);
            stored.isNewItem = profile.hasNewItemNotShow = true;
        }
        // A stack that only grows is known.
        if (stored == copy)
            MarkAsNew(profile, stored);
        if (stored is GameWeapon or GameEquip)
            CountGear(stored);
        return stored;
    }

    /// <summary>Gives the player puzzle pieces of an item.</summary>
    public static void AddPuzzleToInventory(GameItem item, int quantity) =>
        AddCompleteItemToInventory(PuzzlePacks.PiecesOf(item, quantity));

    /// <summary>Gives the player a finished item or a stack, from a reply or a rule.</summary>
    public static void AddCompleteItemToInventory(GameItem item) =>
        AddItemToInventory(SaveDataManager.GetProfile(), item, Math.Max(1, item.carryNumber));

    /// <summary>Gives a warrior cards or pieces of a card; enough pieces raise its stars.</summary>
    public static void AddSkillCardToInventory(UserWarrior in_warrior, int in_cardId, int in_numberOfCard, int in_numberOfPieces)
    {
        if (StaticCardData.GetCardById(in_cardId) is not { } template)
            return;
        if (!in_warrior.skillCard.TryGetValue(in_cardId, out var card))
            in_warrior.skillCard.Add(in_cardId, card = new() { cardId = in_cardId, level = template.itemMainLevel });
        card.cardStar = Math.Min(card.cardStar + in_numberOfCard, (int)template.itemRarity + 1);
        card.cardPiece += in_numberOfPieces;
        CardStars.UpStar(card);
    }

    /// <inheritdoc cref="AddSkillCardToInventory(UserWarrior, int, int, int)"/>
    public static void AddSkillCardToInventory(int in_cardId, int in_numberOfCard, int in_numberOfPieces)
    {
        AddSkillCardToInventory(Warrior, in_cardId, in_numberOfCard, in_numberOfPieces);
        Achievements.CountCard(in_cardId, in_numberOfPieces);
    }

    /// <summary>Moves an item from the mail into the bags, or as many as fit.</summary>
    /// <returns>How many were moved.</returns>
    public static int TakeFromMail(UserProfile profile, int key)
    {
        if (!profile.userItemInMail.TryGetValue(key, out var item))
            return 0;
        item.SetBackStaticContent();
        var count = Math.Min(Math.Max(1, item.carryNumber), RoomFor(profile, item));
        if (count > 0 && count < item.carryNumber)
        {
            item.carryNumber -= count;
            item = Copy(item);
        }
        else if (count > 0)
            profile.userItemInMail.Remove(key);
        if (count > 0 && Store(profile, item, count) == item)
            MarkAsNew(profile, item);
        return count;
    }

    /// <summary>Puts an item itself into the bags, as many as fit, and leaves the others in the mail. It doesn't count as found.</summary>
    /// <returns>The piece or stack, in the bag or the mail; null for what needs no bag.</returns>
    internal static GameItem? Store(UserProfile profile, GameItem item, int quantity)
    {
        if (TryAddToAccount(profile, item, quantity))
            return null;
        var warrior = profile.userWarriorMap[1];
        var (bag, isStack) = (BagOf(warrior, item.itemType), !IsUnstackable(item.itemType));
        quantity = isStack ? Math.Max(1, quantity) : 1;
        var fits = Math.Min(quantity, RoomFor(profile, item));
        if (fits == quantity)
            return PutIntoBag(item);
        Mail(profile, fits > 0 ? Copy(item) : item, quantity - fits);
        return fits > 0 ? PutIntoBag(item) : item;

        GameItem PutIntoBag(GameItem added)
        {
            if (isStack && bag.TryGetValue(added.itemId, out var stack))
            {
                stack.carryNumber += fits;
                return stack;
            }
            // The lock on a stack outlasts it, so the next one shows it too.
            if (isStack)
                added.isLocked = profile.lockedItem.Contains(added.itemId);
            else
                warrior.lastMaxItemSlotId = FreeBagId(bag, warrior.lastMaxItemSlotId + 1);
            (added.bagId, added.carryNumber) = (isStack ? added.itemId : warrior.lastMaxItemSlotId, fits);
            return bag[added.bagId] = added;
        }
    }

    private static void Mail(UserProfile profile, GameItem item, int count)
    {
        var mail = profile.userItemInMail;
        (item.bagId, item.carryNumber) = (0, count);
        if (
            !IsUnstackable(item.itemType)
            && mail.Values.FirstOrDefault(other => (other.itemId, other.itemType) == (item.itemId, item.itemType)) is { } waiting
        )
            waiting.carryNumber += count;
        else
            mail.Add(FreeKey(mail, 0), item);
        ProfileEvents.Current.RaiseSentToMail();
    }

    private static void MarkAsNew(UserProfile profile, GameItem item)
    {
        var marks = profile.userWarriorMap[1].holdIsNewItem;
        if (item.bagId > 0 && !marks.Contains(item.bagId))
            marks.Add(item.bagId);
    }

    private static bool TryAddToAccount(UserProfile profile, GameItem item, int amount)
    {
        switch (item)
        {
            case { itemType: ItemType.Puzzle }:
                return false;
            case { itemId: StaticWeaponData.COIN_ITEMID }:
                profile.userCoin += amount;
                return true;
            case { itemId: StaticWeaponData.EXP_ITEMID }:
                profile.userExp += amount;
                return true;
            case { itemId: StaticWeaponData.GEM_ITEMID }:
                profile.userGem += amount;
                return true;
            case { itemId: StaticWeaponData.PVPPOINT_ITEMID }:
                profile.AddPvpCash(amount);
                return true;
            case { itemType: ItemType.Card }:
                AddSkillCardToInventory(profile.userWarriorMap[1], item.itemId, 0, amount);
                Achievements.CountCard(item.itemId, amount);
                return true;
            case { itemType: ItemType.Emoji }:
                profile.userPVPEmoji[(EmojiType)(item.itemId - Goods.FirstEmote)] = 1;
                return true;
            case { itemType: ItemType.HeadIcon }:
                if (!profile.headIconID.Contains(item.itemId))
                    profile.headIconID.Add(item.itemId);
                return true;
            default:
                return false;
        }
    }

    /// <summary>Locks and new marks name pieces by bag id and stacks by item id, so the two must differ.</summary>
    private static int FreeBagId(Dictionary<int, GameItem> bag, int from)
    {
        while (bag.ContainsKey(from) || StaticWeaponData.itemMap.ContainsKey(from))
            from++;
        return from;
    }

    private static int FreeKey(Dictionary<int, GameItem> bag, int from)
    {
        while (bag.ContainsKey(from))
            from++;
        return from;
    }

    private static GameItem Copy(GameItem item)
    {
        if (item.itemType == ItemType.EquipRune)
            return StaticRuneData.CloneItem(item.itemId) ?? StaticWeaponData.Copy(item);
        return StaticWeaponData.Copy(item);
    }

    /// <summary>A piece counts for its achievement, and for the event goals of its rarity and of the lower ones.</summary>
    private static void CountGear(GameItem item)
    {
        if (item.itemRarity == RarityType.Legendary)
            Achievements.AddProgress(
                item is GameWeapon ? AchievementType.General_CollectedSRankWeapon : AchievementType.General_CollectedSRankEquipment,
                1
            );
        for (var counter = CounterType.GetRarity2GearTotal; counter <= CounterType.GetRarity5GearTotal; counter++)
            if ((int)item.itemRarity >= counter - CounterType.GetRarity2GearTotal + 2)
                SaveDataManager.GetProfile().AddCounter(counter, 1);
    }
}
