namespace GreyBastion.Domain;

/// <content>Adding items to the bags.</content>
public static partial class InventoryDataManager
{
    /// <summary>How many items over capacity the bags may hold before gear is refused.</summary>
    private const int OverflowAllowance = 999;

    /// <summary>Reward gear is refused above this item count.</summary>
    private const int MaxItemsForRewards = 998;

    /// <summary>New items go to the storage box once the bags are this many stacks over capacity.</summary>
    private const int SpareStacks = 10;

    /// <summary>The most runes of one kind that the bag holds.</summary>
    public const int MaxRuneStack = 99;

    /// <summary>Gives the warrior a quantity of an item, a currency, experience or runes.</summary>
    /// <returns>The key in its bag; 0 for what needs no bag, -1 when there is no room.</returns>
    public static int AddItemToInventory(int itemId, int quantity)
    {
        var profile = SaveDataManager.GetProfile();
        if (TryAddCurrency(profile, itemId, quantity))
            return 0;
        if (StaticRuneData.stoneMap.ContainsKey(itemId))
            return AddStoneToInventory(itemId, quantity)!.itemId;
        if (StaticWeaponData.instance.GetItemById(itemId) is not { } template)
            return NoRoom;
        if (template.itemType != ItemType.HeadIcon)
            return AddItemToInventory(template, quantity);
        if (!profile.headIconID.Contains(itemId))
            profile.headIconID.Add(itemId);
        return 0;
    }

    /// <summary>
    /// Gives a copy of an item to a warrior, by default the player's. It goes to the storage box when the bags hold too many stacks.
    /// </summary>
    /// <param name="isPuzzle">Whether to give puzzle pieces of the item instead.</param>
    /// <inheritdoc cref="AddItemToInventory(int, int)"/>
    public static int AddItemToInventory(GameItem item, int carryValue, UserWarrior? target = null, bool isPuzzle = false)
    {
        var profile = SaveDataManager.GetProfile();
        if (TryAddCurrency(profile, item.itemId, item.carryNumber))
            return item.itemId;
        target ??= Warrior;
        var key = CheckIfHasOnTopSlot(item, target, out var stack, isPuzzle);
        if (key == NoRoom)
            return NoRoom;
        if (stack != null)
        {
            AddToStack(profile, stack, carryValue, isPuzzle);
            return stack.bagId;
        }
        var copy = Copy(item, carryValue, isPuzzle);
        if (target.warriorItemSlot.Count < target.warriorMaxItemSlot + SpareStacks)
            Put(target, copy, key);
        else
            AddToStorageBox(copy);
        return key;
    }

    /// <summary>Gives the warrior puzzle pieces of an item.</summary>
    /// <inheritdoc cref="AddItemToInventory(int, int)"/>
    public static int AddPuzzleToInventory(GameItem item, int carryValue) => AddItemToInventory(item, carryValue, isPuzzle: true);

    /// <summary>Grants a reward: a quantity of an item or a currency.</summary>
    /// <returns>The item in the bag; null for a currency and when there is no room.</returns>
    public static GameItem? AddItemToInventory(UserProfile profile, int itemId, int quantity) =>
        StaticWeaponData.instance.CloneItem(itemId) is { } item
            ? AddItemToInventory(profile, item, profile.userWarriorMap[1], quantity)
            : null;

    /// <summary>Grants a reward, and marks it as new if the player never owned that item.</summary>
    /// <inheritdoc cref="AddItemToInventory(UserProfile, int, int)"/>
    public static GameItem? AddItemToInventory(
        UserProfile profile,
        GameItem item,
        UserWarrior target,
        int carryValue,
        bool isPuzzle = false
    )
    {
        if (TryAddCurrency(profile, item.itemId, carryValue))
            return null;
        if (IsUnstackable(item.itemType) && !isPuzzle && GetWarriorTotalItemNumber(target) > MaxItemsForRewards)
            return null;
        var key = KeyFor(item, target, out var stack, isPuzzle);
        if (stack != null)
        {
            AddToStack(profile, stack, carryValue, isPuzzle);
            return stack;
        }
        var copy = Copy(item, carryValue, isPuzzle);
        Put(target, copy, key);
        if (!profile.listOfItemOwned.Contains(item.itemId))
        {
            profile.listOfItemOwned.Add(item.itemId);
            copy.isNewItem = profile.hasNewItemNotShow = true;
        }
        return copy;
    }

    /// <summary>Adds a fully built item, with its level and add-ons, from a reply or a rule. Stacks have no limit here.</summary>
    public static void AddCompleteItemToInventory(GameItem item)
    {
        var bag = BagOf(Warrior, item.itemType);
        if (!IsUnstackable(item.itemType) && bag.TryGetValue(item.itemId, out var stack))
        {
            stack.carryNumber += item.carryNumber;
            MarkAsNew(Warrior, item.itemId);
            return;
        }
        var copy = GameItem.OfKind(item.itemType);
        copy.copyFrom(item);
        copy.SetBackStaticContent();
        copy.carryNumber = Math.Max(1, item.carryNumber);
        Put(Warrior, copy, KeyFor(item, Warrior, out _, isPuzzle: false));
    }

    /// <summary>Gives the warrior runes of a kind, and sells those that no longer fit on their stack.</summary>
    /// <returns>The stack; null for a rune that doesn't exist.</returns>
    public static GameItem? AddStoneToInventory(int stone_id, int value)
    {
        if (Warrior.warriorItemSlot.TryGetValue(stone_id, out var stack))
        {
            var left = Math.Max(0, stack.carryNumber + value - MaxRuneStack);
            stack.carryNumber += value - left;
            SaveDataManager.GetProfile().userCoin += (long)CommonUtil.CostOfSell(stack) * left;
            return stack;
        }
        if (StaticRuneData.CloneItem(stone_id) is not { } rune)
            return null;
        rune.carryNumber = value;
        return Warrior.warriorItemSlot[stone_id] = rune;
    }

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
    public static void AddSkillCardToInventory(int in_cardId, int in_numberOfCard, int in_numberOfPieces) =>
        AddSkillCardToInventory(Warrior, in_cardId, in_numberOfCard, in_numberOfPieces);

    /// <summary>Finds the bag key that an item would get.</summary>
    /// <param name="cachItem">The stack it would join.</param>
    /// <returns>The key in its bag; -1 when there is no room.</returns>
    public static int CheckIfHasOnTopSlot(GameItem item, UserWarrior warrior, out GameItem? cachItem, bool isPuzzle = false)
    {
        cachItem = null;
        return
            IsUnstackable(item.itemType)
            && !isPuzzle
            && GetWarriorTotalItemNumber(warrior) >= warrior.warriorMaxItemSlot + OverflowAllowance
            ? NoRoom
            : KeyFor(item, warrior, out cachItem, isPuzzle);
    }

    /// <summary>Puts an item into the storage box, even a full one, so that it is never lost.</summary>
    public static void AddToStorageBox(GameItem newItem)
    {
        var box = SaveDataManager.GetProfile().userItemInBox;
        box.Add(FreeKey(box, 1), newItem);
    }

    private static bool TryAddCurrency(UserProfile profile, int itemId, int amount)
    {
        switch (itemId)
        {
            case StaticWeaponData.COIN_ITEMID:
                profile.userCoin += amount;
                return true;
            case StaticWeaponData.EXP_ITEMID:
                profile.userExp += amount;
                return true;
            case StaticWeaponData.GEM_ITEMID:
                profile.userGem += amount;
                return true;
            case StaticWeaponData.PVPPOINT_ITEMID:
                profile.AddPvpCash(amount);
                return true;
            default:
                return false;
        }
    }

    private static int KeyFor(GameItem item, UserWarrior warrior, out GameItem? stack, bool isPuzzle)
    {
        if (!isPuzzle && IsUnstackable(item.itemType))
        {
            stack = null;
            return FreeKey(BagOf(warrior, item.itemType), warrior.lastMaxItemSlotId + 1);
        }
        BagOf(warrior, isPuzzle ? ItemType.Puzzle : item.itemType).TryGetValue(item.itemId, out stack);
        return item.itemId;
    }

    private static int FreeKey(Dictionary<int, GameItem> bag, int from)
    {
        while (bag.ContainsKey(from))
            from++;
        return from;
    }

    private static void AddToStack(UserProfile profile, GameItem stack, int amount, bool isPuzzle) =>
        stack.carryNumber = Math.Min(stack.carryNumber + Math.Max(1, amount), CommonUtil.GetMaxCarryNumber(profile, stack, isPuzzle));

    private static GameItem Copy(GameItem item, int amount, bool isPuzzle)
    {
        var copy = isPuzzle ? new GameItem() : GameItem.OfKind(item.itemType);
        if (isPuzzle)
            RecordFields.Of(typeof(GameItem)).Copy(item, copy);
        else
            copy.copyFrom(item);
        if (isPuzzle)
            copy.itemType = ItemType.Puzzle;
        if (!IsUnstackable(copy.itemType))
        {
            var limit = copy.itemType == ItemType.Puzzle ? CommonUtil.CalculateRequirePuzzle(copy) : copy.maxCarryNumber;
            copy.carryNumber = Math.Min(limit, Math.Max(amount, Math.Max(1, copy.carryNumber)));
        }
        return copy;
    }

    private static void Put(UserWarrior warrior, GameItem item, int key)
    {
        item.bagId = key;
        BagOf(warrior, item.itemType)[key] = item;
        if (IsUnstackable(item.itemType))
            warrior.lastMaxItemSlotId = key;
        MarkAsNew(warrior, key);
        if (item is GameWeapon or GameEquip)
            CountGear(item);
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

    private static void MarkAsNew(UserWarrior warrior, int key)
    {
        if (!warrior.holdIsNewItem.Contains(key))
            warrior.holdIsNewItem.Add(key);
    }
}
