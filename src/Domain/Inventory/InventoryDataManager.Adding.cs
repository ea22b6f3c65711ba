namespace GreyBastion.Domain;

/// <content>Putting things into the bags.</content>
public static partial class InventoryDataManager
{
    /// <summary>The warrior carries this many things more than he should; then gear finds no room.</summary>
    private const int SpareRoom = 999;

    /// <summary>Rewards find no room for gear beyond so many things.</summary>
    private const int RewardRoom = 998;

    /// <summary>So many stacks above the bags' size, new things go to the storage box.</summary>
    private const int SpareStacks = 10;

    private const int MostRunes = 99;

    /// <summary>Gives the warrior some of a thing, or of money, experience or runes.</summary>
    /// <returns>The key in its bag; 0 for what needs no bag, -1 when there is no room.</returns>
    public static int AddItemToInventory(int itemId, int quantity)
    {
        var profile = SaveDataManager.GetProfile();
        if (TryAddMoney(profile, itemId, quantity))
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

    /// <summary>Gives a warrior, the player's own unless told otherwise, a copy of a thing. When the bags hold too many stacks, it lands in the storage box.</summary>
    /// <param name="isPuzzle">Whether he gets pieces of the thing instead.</param>
    /// <inheritdoc cref="AddItemToInventory(int, int)"/>
    public static int AddItemToInventory(GameItem item, int carryValue, UserWarrior? target = null, bool isPuzzle = false)
    {
        var profile = SaveDataManager.GetProfile();
        if (TryAddMoney(profile, item.itemId, item.carryNumber))
            return item.itemId;
        target ??= Warrior;
        var key = CheckIfHasOnTopSlot(item, target, out var stack, isPuzzle);
        if (key == NoRoom)
            return NoRoom;
        if (stack != null)
        {
            Grow(profile, stack, carryValue, isPuzzle);
            return stack.bagId;
        }
        var copy = Copy(item, carryValue, isPuzzle);
        if (target.warriorItemSlot.Count < target.warriorMaxItemSlot + SpareStacks)
            Put(target, copy, key);
        else
            AddToStorageBox(copy);
        return key;
    }

    /// <summary>Gives the warrior pieces of a thing.</summary>
    /// <inheritdoc cref="AddItemToInventory(int, int)"/>
    public static int AddPuzzleToInventory(GameItem item, int carryValue) => AddItemToInventory(item, carryValue, isPuzzle: true);

    /// <summary>Pays a reward: some of a thing, or money.</summary>
    /// <returns>What lies in the bag now; null for money and when there is no room.</returns>
    public static GameItem? AddItemToInventory(UserProfile profile, int itemId, int quantity) =>
        StaticWeaponData.instance.CloneItem(itemId) is { } item ? AddItemToInventory(profile, item, profile.userWarriorMap[1], quantity) : null;

    /// <summary>Pays a reward and marks it as new to the player if it is his first of the kind.</summary>
    /// <inheritdoc cref="AddItemToInventory(UserProfile, int, int)"/>
    public static GameItem? AddItemToInventory(UserProfile profile, GameItem item, UserWarrior target, int carryValue, bool isPuzzle = false)
    {
        if (TryAddMoney(profile, item.itemId, carryValue))
            return null;
        if (IsSingle(item.itemType) && !isPuzzle && GetWarriorTotalItemNumber(target) > RewardRoom)
            return null;
        var key = KeyFor(item, target, out var stack, isPuzzle);
        if (stack != null)
        {
            Grow(profile, stack, carryValue, isPuzzle);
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

    /// <summary>Takes over a thing that a reply or a rule has built whole, with level and add-ons. Stacks grow without limit here.</summary>
    public static void AddCompleteItemToInventory(GameItem item)
    {
        var bag = BagOf(Warrior, item.itemType);
        if (!IsSingle(item.itemType) && bag.TryGetValue(item.itemId, out var stack))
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
        if (item is { itemRarity: RarityType.Legendary, itemType: ItemType.Weapon or ItemType.Equipment })
        {
            Achievements.AddProgress(
                item.itemType == ItemType.Weapon ? AchievementType.General_CollectedSRankWeapon : AchievementType.General_CollectedSRankEquipment, 1);
        }
    }

    /// <summary>Gives the warrior runes of a kind.</summary>
    /// <returns>The stack; null for a rune that doesn't exist.</returns>
    public static GameItem? AddStoneToInventory(int stone_id, int value)
    {
        if (Warrior.warriorItemSlot.TryGetValue(stone_id, out var stack))
        {
            stack.carryNumber = Math.Min(MostRunes, stack.carryNumber + value);
            return stack;
        }
        if (StaticRuneData.CloneItem(stone_id) is not { } rune)
            return null;
        rune.carryNumber = value;
        return Warrior.warriorItemSlot[stone_id] = rune;
    }

    /// <summary>Gives a warrior cards or pieces of a card; enough pieces raise its stars.</summary>
    public static void AddSkillCardToInventory(UserWarrior in_warrior, int in_cardId, int in_numberOfCard, int in_numberOfPicec)
    {
        if (in_warrior.skillCard.TryGetValue(in_cardId, out var card))
        {
            card.cardStar += in_numberOfCard;
            card.cardPiece += in_numberOfPicec;
            CardStars.UpStar(card);
        }
        else if (StaticCardData.GetCardById(in_cardId) is { } template)
        {
            card = new QP_CardData { cardId = in_cardId, cardPiece = in_numberOfCard };
            CardStars.UpStar(card);
            if (in_numberOfPicec > 0)
            {
                card.level = template.itemMainLevel;
                card.cardXP = template.quality;
                card.cardStar = Math.Max(0, card.cardStar - 1);
            }
            in_warrior.skillCard.Add(in_cardId, card);
        }
    }

    /// <inheritdoc cref="AddSkillCardToInventory(UserWarrior, int, int, int)"/>
    public static void AddSkillCardToInventory(int in_cardId, int in_numberOfCard, int in_numberOfPicec) =>
        AddSkillCardToInventory(Warrior, in_cardId, in_numberOfCard, in_numberOfPicec);

    /// <summary>Where a thing would go.</summary>
    /// <param name="cachItem">The stack it would join.</param>
    /// <returns>The key in its bag; -1 when there is no room.</returns>
    public static int CheckIfHasOnTopSlot(GameItem item, UserWarrior warrior, out GameItem? cachItem, bool isPuzzle = false)
    {
        cachItem = null;
        return IsSingle(item.itemType) && !isPuzzle && GetWarriorTotalItemNumber(warrior) >= warrior.warriorMaxItemSlot + SpareRoom
            ? NoRoom
            : KeyFor(item, warrior, out cachItem, isPuzzle);
    }

    /// <summary>Puts a thing into the storage box. It is never lost: a full box takes it all the same.</summary>
    public static void AddToStorageBox(GameItem newItem)
    {
        var box = SaveDataManager.GetProfile().userItemInBox;
        box.Add(FreeKey(box, 1), newItem);
    }

    /// <summary>Puts a thing into the mail.</summary>
    /// <returns>Its key there; -1 when the mail is full.</returns>
    public static int AddItemToMailBox(GameItem item, bool hasMessage)
    {
        const int size = 100;
        var mail = SaveDataManager.GetProfile().userItemInMail;
        var key = FreeKey(mail, 0);
        if (key >= size)
            return NoRoom;
        mail.Add(key, item);
        if (hasMessage)
            ProfileEvents.Current.RaiseMailReceived();
        return key;
    }

    private static bool TryAddMoney(UserProfile profile, int itemId, int amount)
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
        if (!isPuzzle && IsSingle(item.itemType))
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

    private static void Grow(UserProfile profile, GameItem stack, int amount, bool isPuzzle) =>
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
        if (!IsSingle(copy.itemType))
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
        if (IsSingle(item.itemType))
            warrior.lastMaxItemSlotId = key;
        MarkAsNew(warrior, key);
    }

    private static void MarkAsNew(UserWarrior warrior, int key)
    {
        if (!warrior.holdIsNewItem.Contains(key))
            warrior.holdIsNewItem.Add(key);
    }
}
