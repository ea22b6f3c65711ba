namespace GreyBastion.Fight;

/// <content>The three victory boxes and the level's locked chests. The mission's seed decides both, so they can be previewed.</content>
public static partial class GameMissionManager
{
    private const int Boxes = 3,
        NextBoxPrice = 10,
        FirstPrize = 11351;

    /// <summary>The chest that the first mission gives away.</summary>
    private static readonly (int Item, int Level)[] freeChest = [(11102, 1), (14007, 6), (19006, 6)];

    /// <summary>The mission that was won last, if its free box is still closed because the game ended before.</summary>
    public static MapMission? MissionWithFreeBox =>
        SaveDataManager.GetProfile().gameTracker is { missionStatus: 1, lastDrawCount: 0, lastMissionId: var won }
            ? StaticMapMissionData.GetMissionById(won)
            : null;

    /// <summary>The gem price of another box, capped at the player's balance. Nobody pays gems for fewer gems.</summary>
    public static int PriceOfNextBox(int missionId)
    {
        var profile = SaveDataManager.GetProfile();
        var left = Enumerable.Range(1, Boxes).Except(profile.gameTracker.drawItem);
        return left.All(box => UsualPrize(missionId, box).itemId == StaticWeaponData.GEM_ITEMID)
            ? 0
            : Math.Min(NextBoxPrice, (int)profile.userGem);
    }

    /// <summary>What the three boxes after a victory hold, in an order that tells nothing. The first victory's first box always holds a sword.</summary>
    public static List<LootItem> VictoryPrizes(int missionId)
    {
        var seed = SaveDataManager.GetProfile().gameTracker.lastSeed;
        var prizes = StaticMissionLoot.Get3on1ForView(missionId, seed);
        if (IsFirstVictory(missionId, seed))
            prizes[0] = new(FirstPrize, MissionLoot.ReturnDropItemLevel(missionId));
        return prizes;
    }

    /// <summary>Opens one of the three boxes after a victory. The first is free and never the one with the gems.</summary>
    /// <param name="box">1, 2 or 3.</param>
    /// <returns>The prize, with its quantity; null when no box can be opened.</returns>
    public static GameItem? OpenVictoryBox(int missionId, int box)
    {
        var profile = SaveDataManager.GetProfile();
        var tracker = profile.gameTracker;
        var seed = tracker.lastSeed;
        if (missionId != tracker.lastMissionId || tracker.lastDrawCount >= Boxes)
        {
            Debug.LogError(
                $"Box {box} of mission {missionId} can't be opened: {tracker.lastDrawCount} boxes of {tracker.lastMissionId} were"
            );
            return null;
        }
        if (tracker.lastDrawCount > 0 && !HasRoom(1))
            return null;
        var price = tracker.lastDrawCount++ > 0 ? PriceOfNextBox(missionId) : 0;
        if (tracker.lastDrawCount == 1 && UsualPrize(missionId, box).itemId == StaticWeaponData.GEM_ITEMID)
            box = box % Boxes + 1;
        while (tracker.drawItem.Contains(box))
            box = (box + 1) % Boxes + 1;
        tracker.drawItem.Add(box);

        var prize = StaticWeaponData.instance.CloneItem(PrizeIn(box))!;
        if (prize.itemId != StaticWeaponData.GEM_ITEMID)
            Payment.Take(profile, Cost.Gems(price));
        prize.carryNumber = NumberInBox(prize);
        if (InventoryDataManager.AddItemToInventory(profile, prize, prize.carryNumber) is { } owned && IsGear(owned))
        {
            RollGear(owned, missionId);
            prize = owned;
        }
        SaveDataManager.SaveInBackground();
        return prize;

        int PrizeIn(int index)
        {
            var usual = UsualPrize(missionId, index);
            if (!IsFirstVictory(missionId, seed))
                return usual.itemId;
            if (tracker.lastDrawCount == 1)
                return FirstPrize;
            // The sword took the place of the first prize shown, wherever that was.
            return usual == StaticMissionLoot.Get3on1ForView(missionId, seed)[0]
                ? UsualPrize(missionId, tracker.drawItem[0]).itemId
                : usual.itemId;
        }
    }

    /// <summary>The quantity of an item in a victory box.</summary>
    public static int NumberInBox(GameItem item) =>
        item.itemId == StaticWeaponData.GEM_ITEMID ? 5
        : !MissionRules.IsMaterial(item) ? 1
        : item.itemRarity switch
        {
            RarityType.Worn or RarityType.Uncommon => 3,
            RarityType.Rare => 2,
            _ => 1,
        };

    /// <summary>The coins in the current mission's locked chests.</summary>
    public static int SpecialChestCoins =>
        ChestMission is { } mission ? MissionItemGenerator.GenerateGold(mission.suggestedLv, mission.floorId, mission.sessionId) : 0;

    private static MapMission? ChestMission =>
        SaveDataManager.GetProfile() is var profile && StaticMapMissionData.GetMissionById(profile.gameTracker.lastMissionId) is { } mission
            ? MissionRules.Raised(profile, mission)
            : null;

    /// <summary>The contents of the current mission's locked chests; empty when it has none.</summary>
    public static List<GameItem> SpecialChestItems(bool isFree)
    {
        var tracker = SaveDataManager.GetProfile().gameTracker;
        var random = new SeededRandom(tracker.lastSeed);
        var items = new List<GameItem>();
        if (isFree)
            items.AddRange(freeChest.Select(gear => Gear(StaticWeaponData.instance.CloneItem(gear.Item)!, gear.Level)));
        else if (ChestMission is { } mission)
        {
            for (var i = 0; i < tracker.preDrawItem; i++)
            {
                var gear = MissionItemGenerator.GenerateGearForSpecialChest(mission.floorId, mission.sessionId, random);
                items.Add(Gear(gear, MissionItemGenerator.GenerateLvForSpecialChest(mission.missionId)));
            }
        }
        return items;

        GameItem Gear(GameItem gear, int level)
        {
            gear.setItemMainLevel(level);
            return MissionItemGenerator.InitBasicAndAddOn(gear, random, isLock: false);
        }
    }

    /// <summary>Whether the running mission gives its chest away: the first one does, once.</summary>
    public static bool HasFreeChest()
    {
        var profile = SaveDataManager.GetProfile();
        return profile.gameTracker.lastMissionId == MissionIds.First && profile.GetOverallCounter(CounterType.OpenRedChest) == 0;
    }

    /// <summary>Sells the contents of the locked chests, once per mission.</summary>
    /// <returns>The items in the bag; null when gems or room are short, which the player is told.</returns>
    public static List<GameItem>? UnlockChests()
    {
        var profile = SaveDataManager.GetProfile();
        var tracker = profile.gameTracker;
        var isFree = HasFreeChest();
        var items = SpecialChestItems(isFree);
        var price = isFree ? 0 : ServerCommon.CostOfUnlockChest(items);
        if ((items.Count == 0 ? Refusal.Failed : Payment.Take(profile, Cost.Gems(price), items.Count)) is { } refusal)
        {
            refusal.Show();
            return null;
        }
        if (!isFree)
        {
            tracker.preDrawItem = 0;
            CloudAnalyticsManager.OpenRedChest(tracker.lastMissionId, price);
        }
        var owned = items.Select(item => InventoryDataManager.AddItemToInventory(profile, item, 1)).OfType<GameItem>().ToList();
        if (isFree)
            BattleManager.instance?.player?.Stats.InitAbilitiesData(isRefilled: false);
        ServerCommon.AddCoin(SpecialChestCoins);
        profile.OverallCounterAdd(CounterType.OpenRedChest, 1);
        SaveDataManager.SaveUserProfile_Locally();
        return owned;
    }

    private static LootItem UsualPrize(int missionId, int box) =>
        StaticMissionLoot.Draw3on1(box - 1, missionId, SaveDataManager.GetProfile().gameTracker.lastSeed);

    private static bool IsFirstVictory(int missionId, int seed) => (missionId, seed) == (MissionIds.First, FirstMissionSeed);

    /// <summary>Checks bag space before a purchase and shows a message when it is full.</summary>
    private static bool HasRoom(int count)
    {
        var hasRoom = InventoryDataManager.HasRoomFor(count);
        if (!hasRoom)
            UIMessageManager.StartMessage(GameLanguageManager.GetStringById(BattleTexts.BagFullMakeRoom));
        return hasRoom;
    }
}
