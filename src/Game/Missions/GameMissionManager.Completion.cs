namespace GreyBastion.Game;

/// <content>Mission rewards.</content>
public static partial class GameMissionManager
{
    /// <summary>More enemies than a mission has, unless they keep coming. The reported coins are checked against it.</summary>
    private const int MaxEnemies = 78;

    private const int DarkFloorOffset = 100,
        MaxGemReward = 30,
        AdBonusLevels = 10,
        AdBonusLevelCap = 15;

    /// <summary>Settles a won mission. A report with an impossible coin total is rejected.</summary>
    public static void HandleMissionComplete(GameActionMultData gameAction)
    {
        var missionId = ParseNumbers(gameAction.data)[0];
        var found = ParseNumbers(gameAction.data3);
        var (gained, counts) = (ParseNumbers(gameAction.data4), ParseNumbers(gameAction.data5));
        var (coin, xp, held) = (Math.Max(0, gained[0]), Math.Max(0, gained[1]), gained[3]);
        var profile = SaveDataManager.GetProfile();
        var mission = StaticMapMissionData.GetMissionById(missionId)!;

        var tracker = profile.gameTracker;
        tracker.missionStatus = 1;
        tracker.totalDie = tracker.preDrawItem = 0;
        tracker.holdItem = null;
        var reply = new MessageMissionEnd { missionId = missionId, battleTimes = ++BattlesOf(profile, missionId).battleTimes };
        MyDataAnalytics.SendLevelComplete();
        SecretStock.NoteMissionEnd();
        if (missionId > StaticMapMissionData.SIDEQUEST_PREFIX || !IsCoinTotalPlausible(coin, counts[0], mission))
        {
            reply.status = "REJECTED";
            MessageMissionHandler.EndMission(reply, accepted: false);
            return;
        }

        var (missionCoin, missionXp) = RaidMissionHelper.GetMissionCoinAndXP(mission);
        reply.status = "OK";
        reply.addCoin = coin + missionCoin;
        reply.addExp = xp + missionXp;
        for (var index = 0; index < found.Length; index++)
            if (GrantLoot(profile, found[index], missionId, isHeld: index == held) is { } won)
                reply.loot.Add(won);

        var old = profile.userMissionData.GetValueOrDefault(missionId);
        var score = MissionRules.BestScore(old, gameAction.data2 is "2" or "5", gameAction.data2 is "3" or "5");
        if (score == MissionRules.ThreeStars && old < MissionRules.ThreeStars)
            GrantStarReward(profile, reply);
        if (!profile.userMissionData.ContainsKey(missionId))
        {
            CloudAnalyticsManager.FirstTimePassMission(missionId);
            AttributionAgent.SubmitMissionComplete(missionId);
        }
        profile.userMissionData[missionId] = reply.score = score;
        StoryLadder.Advance(profile);
        foreach (var card in CardTeam.Of(profile.userWarriorMap[1]))
            CardLevels.UpgradeCardLevel(
                card,
                CardLevels.ExperienceFor(ServerCommon.EnergyCostOfMission(QuestType.Collect, mission.floorId))
            );
        ServerCommon.AddCoin(reply.addCoin);
        profile.userExp += reply.addExp;
        reply.reachFloor = OpenNextFloor(profile, mission);
        FloorProgressManager.Count(profile, mission.floorId, counts[0] + counts[1], found);
        UpdateCounters(profile, counts[0], counts[1], counts[2]);
        MasterQuestHelper.ReportKills(mission.floorId, counts[0]);
        SaveDataManager.SaveUserProfile_Locally();
        MessageMissionHandler.EndMission(reply, accepted: true);
    }

    /// <summary>Pays for the third star: gems for a negative number, else an item.</summary>
    private static void GrantStarReward(UserProfile profile, MessageMissionEnd reply)
    {
        if (!StaticFloorLootData.threeStarRewardMap.TryGetValue(reply.missionId, out var reward))
            return;
        if (reward < 0)
            ServerCommon.AddGem(Math.Min(MaxGemReward, -reward));
        else
            InventoryDataManager.AddItemToInventory(profile, reward, 1);
        reply.threeStarReward = $"{reward}#0";
    }

    /// <summary>Grants the item that was withheld until the player watched a rewarded ad.</summary>
    /// <returns>The item; null when none was held.</returns>
    public static GameItem? HandGetMissionAdsHoldItem()
    {
        var tracker = SaveDataManager.GetProfile().gameTracker;
        var item = tracker.holdItem is { itemId: > 0 } held ? held : null;
        tracker.holdItem = null;
        if (item != null)
            InventoryDataManager.AddCompleteItemToInventory(item);
        return item;
    }

    private static bool IsCoinTotalPlausible(int coin, int kills, MapMission mission)
    {
        var estimate = (int)(
            (1 + (BattleManager.instance?.player?.coinBonus ?? 0))
            * Math.Max(MaxEnemies, kills)
            * FormulaManagerNew.CalculateDropCoinByMissionEnemy(mission)
        );
        if (coin > estimate)
            Debug.LogError(
                $"[HACK COIN {(coin > 2 * estimate ? "REJ" : "LIKE")}]: Estimate Coin: {coin} vs {estimate} - Mission:{mission.missionId}"
            );
        return coin <= 2 * estimate;
    }

    /// <summary>Puts a loot item into the bag. Cards are granted later, when they are shown.</summary>
    /// <returns>The item to display, with the quantity found.</returns>
    internal static GameItem? GrantLoot(UserProfile profile, int itemId, int missionId, bool isHeld)
    {
        if (StaticWeaponData.instance.CloneItem(itemId) is not { } item)
        {
            Debug.LogError($"Found Loot Not Exist: {itemId}");
            return null;
        }
        if (StaticCardData.HasCardById(itemId))
            return item;
        if (isHeld && IsGear(item))
        {
            RollGear(item, missionId);
            item.setMaxLevelCap(item.itemMainLevel + AdBonusLevelCap);
            item.setItemMainLevel(item.itemMainLevel + AdBonusLevels);
            item.SetBackStaticContent();
            profile.gameTracker.holdItem = item;
            return item;
        }
        item.carryNumber = MissionRules.NumberOfMaterial(item);
        var owned = InventoryDataManager.AddItemToInventory(profile, item, profile.userWarriorMap[1], item.carryNumber);
        if (owned == null || !IsGear(owned))
            return item;
        RollGear(owned, missionId);
        if (random.Range(0, 100) > 70)
            owned.itemResearchLv = 1;
        return owned;
    }

    /// <summary>Killing a boss unlocks the next floor.</summary>
    private static int OpenNextFloor(UserProfile profile, MapMission mission)
    {
        var isDark = mission.floorId >= DarkFloorOffset;
        ref var reached = ref isDark ? ref profile.userDarkReachFloor : ref profile.userReachFloor;
        if (mission.missionType == QuestType.KillBoss)
            reached = Math.Max(reached, (isDark ? mission.floorId - DarkFloorOffset : mission.floorId) + 1);
        return reached;
    }

    internal static void UpdateCounters(UserProfile profile, int kills, int bosses, int boxes)
    {
        Achievements.AddProgress(AchievementType.NormalMission_KilledEnemy, kills);
        Achievements.AddProgress(AchievementType.NormalMission_KilledBoss, bosses);
        Achievements.AddProgress(AchievementType.NormalMission_OpenedTreasureBox, boxes);
        Achievements.AddProgress(AchievementType.NormalMission_FinishedCount, 1);
        profile.battlePassKill += kills + bosses;
        DailyTasks.AddDailyMileStone(profile, DailyMission.FinishMission, 1);
        DailyTasks.AddDailyMileStone(profile, DailyMission.KillEnemy, kills);
        DailyTasks.AddDailyMileStone(profile, DailyMission.KillBoss, bosses);
        profile.AddCounter(CounterType.MinionKilledTotal, kills);
        profile.AddCounter(CounterType.BossKilledTotal, bosses);
        profile.AddCounter(CounterType.MainQuestFinishedTotal, 1);
    }
}
