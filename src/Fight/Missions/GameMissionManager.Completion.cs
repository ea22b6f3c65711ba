namespace GreyBastion.Fight;

/// <content>Mission rewards.</content>
public static partial class GameMissionManager
{
    /// <summary>More enemies than a mission has, unless they keep coming. The reported coins are checked against it.</summary>
    private const int MaxEnemies = 78;

    private const int DarkMissions = 110000,
        DarkFloorOffset = 100,
        MaxGemReward = 30,
        AdBonusLevels = 10,
        AdBonusLevelCap = 15;

    /// <summary>Pays a won mission.</summary>
    /// <returns>What it paid; null for a report with an impossible coin total, which pays nothing.</returns>
    public static MissionResult? CompleteMission(MissionReport report)
    {
        var missionId = report.MissionId;
        var profile = SaveDataManager.GetProfile();
        var mission = StaticMapMissionData.GetMissionById(missionId)!;

        profile.unpaidWin = new();
        var tracker = profile.gameTracker;
        tracker.totalDie = tracker.preDrawItem = 0;
        tracker.holdItem = null;
        BattlesOf(profile, missionId).battleTimes++;
        MyDataAnalytics.SendLevelComplete();
        SecretStock.NoteMissionEnd();
        CheckExperience(report, profile);
        if (!IsCoinTotalPlausible(report, mission))
            return null;

        tracker.missionStatus = 1;
        LossStreak.Count = 0;
        var (missionCoin, missionXp) = RaidMissionHelper.GetMissionCoinAndXP(MissionRules.Raised(profile, mission));
        var coins = report.Coins + missionCoin;
        var loot = report
            .Loot.Select((id, index) => GrantLoot(profile, id, missionId, index == report.HeldItem, report.Stars.GetValueOrDefault(id)))
            .OfType<GameItem>()
            .ToList();

        var old = profile.userMissionData.GetValueOrDefault(missionId);
        var score = MissionRules.BestScore(old, report.Score is 2 or 5, report.Score is 3 or 5);
        var starReward = score == MissionRules.ThreeStars && old < MissionRules.ThreeStars ? GrantStarReward(profile, missionId) : 0;
        if (!profile.userMissionData.ContainsKey(missionId))
        {
            FirstWinLog.WriteDownTestLog(missionId);
            CloudAnalyticsManager.FirstTimePassMission(missionId);
            AttributionAgent.SubmitMissionComplete(missionId);
        }
        profile.userMissionData[missionId] = score;
        var progress = 10 * mission.floorId + mission.sessionId;
        if (missionId >= DarkMissions)
            profile.darkMissionProgress = Math.Max(profile.darkMissionProgress, progress);
        else
            profile.mainMissionProgress = Math.Max(profile.mainMissionProgress, progress);
        StoryLadder.Advance(profile);
        foreach (var card in CardTeam.Of(profile.userWarriorMap[1]))
            CardLevels.UpgradeCardLevel(
                card,
                CardLevels.ExperienceFor(ServerCommon.EnergyCostOfMission(QuestType.Collect, mission.floorId))
            );
        ServerCommon.AddCoin(coins);
        profile.userExp += report.Experience + missionXp;
        profile.AddResultProgress(BattleResult.TotalCollectExp, missionXp);
        if (mission.missionType == QuestType.KillBoss)
            OpenNextFloor(profile, mission.floorId);
        FloorProgressManager.Count(profile, mission.floorId, report.Kills + report.Bosses, report.Loot);
        UpdateCounters(profile, report);
        PlayEvents.Current.RaiseMissionWon(mission.floorId, report.Kills + report.Bosses);
        SaveDataManager.SaveUserProfile_Locally();
        return new(coins, loot, starReward) { Experience = report.AllExperience + missionXp, IsFirstWin = old == 0 };
    }

    /// <summary>Pays a win that the last game ended before it could. Its victory screen would have granted the cards.</summary>
    public static void PayUnpaidWin()
    {
        var win = SaveDataManager.GetProfile().unpaidWin;
        if (StaticMapMissionData.GetMissionById(win.missionId) != null)
        {
            if (CompleteMission(win.ToReport()) is not { } result)
                return;
            GrantCards(result.Loot);
            PlayEvents.Current.RaisePaidUnseen(result.Coins, result.Experience);
            return;
        }
        // The goals count the enemies of the running fight.
        (BattleBase.killedEnemyInThisMission, BattleBase.killedBossInThisMission) = (win.kills, win.bosses);
        if (win.survivors > 0)
            MessageManager.GetData(ActionType.InvasionBasementEnd, new IntD123 { int1 = win.survivors });
        else if (win.request.data.Length > 0)
            MessageManager.SendAction(win.request);
    }

    /// <summary>Adds the cards among some loot to the collection.</summary>
    public static void GrantCards(IEnumerable<GameItem> loot)
    {
        foreach (var item in loot)
            if (StaticCardData.HasCardById(item.itemId))
                InventoryDataManager.AddSkillCardToInventory(item.itemId, 0, Math.Max(1, item.carryNumber));
    }

    /// <summary>Grants what was found in a mission that the player leaves before its end.</summary>
    /// <param name="stars">The stars of the items that have any, by id.</param>
    public static void KeepFinds(int missionId, IEnumerable<int> loot, IReadOnlyDictionary<int, int> stars, int coins, int experience)
    {
        var profile = SaveDataManager.GetProfile();
        GrantCards([
            .. loot.Select(id => GrantLoot(profile, id, missionId, isHeld: false, stars.GetValueOrDefault(id))).OfType<GameItem>(),
        ]);
        ServerCommon.AddCoin(coins);
        profile.userExp += experience;
        SaveDataManager.SaveUserProfile_Locally();
    }

    /// <summary>Pays for the third star.</summary>
    /// <returns>Below 0 so many gems, else an item; 0 when the mission has no such reward.</returns>
    private static int GrantStarReward(UserProfile profile, int missionId)
    {
        var reward = StaticFloorLootData.threeStarRewardMap.GetValueOrDefault(missionId);
        if (reward < 0)
            ServerCommon.AddGem(Math.Min(MaxGemReward, -reward));
        else if (reward > 0)
            InventoryDataManager.AddItemToInventory(profile, reward, 1);
        return reward;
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

    /// <summary>Logs more experience than a mission should bring. It is paid all the same.</summary>
    private static void CheckExperience(MissionReport report, UserProfile profile)
    {
        var gained = report.Experience + Math.Max(0, profile.gameTracker.expGain);
        var bonus = 1 + Math.Max(0, FormulaManagerNew.CalculatePlayerAbilitiesValue(profile.userWarriorMap[1]).expBonus);
        foreach (
            var (kills, verdict) in (ReadOnlySpan<(int, string)>)
                [(GameUpgradeCenter.MostKills, "REJ"), (GameUpgradeCenter.LikelyKills, "LIKE")]
        )
        {
            var estimate = (int)(bonus * GameUpgradeCenter.ExperienceOf(profile, report.MissionId, kills));
            if (gained <= estimate)
                continue;
            Debug.LogError($"[HACK {verdict}]: Estimate XP: {gained} vs {estimate} - Mission:{report.MissionId}");
            return;
        }
    }

    private static bool IsCoinTotalPlausible(MissionReport report, MapMission mission)
    {
        var estimate = (int)(
            (1 + report.CoinBonus) * Math.Max(MaxEnemies, report.Kills) * FormulaManagerNew.CalculateDropCoinByMissionEnemy(mission)
        );
        if (report.Coins > estimate)
            Debug.LogError(
                $"[HACK COIN {(report.Coins > 2 * estimate ? "REJ" : "LIKE")}]: Estimate Coin: {report.Coins} vs {estimate} - Mission:{mission.missionId}"
            );
        return report.Coins <= 2 * estimate;
    }

    /// <summary>Puts a loot item into the bag. Cards are granted later, when they are shown.</summary>
    /// <returns>The item to display, with the quantity found.</returns>
    public static GameItem? GrantLoot(UserProfile profile, int itemId, int missionId, bool isHeld, int stars = 0)
    {
        if (StaticWeaponData.instance.CloneItem(itemId) is not { } item)
        {
            Debug.LogError($"Found Loot Not Exist: {itemId}");
            return null;
        }
        if (StaticCardData.HasCardById(itemId))
            return item;
        if (IsGear(item))
            item.quality = stars;
        if (isHeld && IsGear(item))
        {
            RollGear(item, missionId);
            item.setMaxLevelCap(Math.Max(item.maxLevelCap, item.itemMainLevel + AdBonusLevelCap));
            item.setItemMainLevel(item.itemMainLevel + AdBonusLevels);
            item.SetBackStaticContent();
            profile.gameTracker.holdItem = item;
            return item;
        }
        item.carryNumber = MissionRules.NumberOfMaterial(item);
        var owned = InventoryDataManager.AddItemToInventory(profile, item, item.carryNumber);
        if (owned == null || !IsGear(owned))
            return item;
        RollGear(owned, missionId);
        if (random.Range(0, 100) > 70)
            owned.itemResearchLv = 1;
        return owned;
    }

    private static void OpenNextFloor(UserProfile profile, int floor)
    {
        if (floor < DarkFloorOffset)
            profile.userReachFloor = Math.Max(profile.userReachFloor, floor + 1);
        else
            profile.userDarkReachFloor = Math.Max(profile.userDarkReachFloor, floor - DarkFloorOffset + 1);
    }

    private static void UpdateCounters(UserProfile profile, MissionReport report)
    {
        Achievements.AddProgress(AchievementType.NormalMission_KilledEnemy, report.Kills + report.Bosses);
        Achievements.AddProgress(AchievementType.NormalMission_KilledBoss, report.Bosses);
        Achievements.AddProgress(AchievementType.NormalMission_OpenedTreasureBox, report.Boxes);
        Achievements.AddProgress(AchievementType.NormalMission_FinishedCount, 1);
        MissionGoals.CountWin(profile);
        MissionGoals.CountFight(profile, report.Kills, report.Bosses);
    }
}
