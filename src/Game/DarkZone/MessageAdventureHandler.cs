using System.Globalization;

namespace GreyBastion.Game;

/// <summary>The requests of a dark-zone run.</summary>
public static class MessageAdventureHandler
{
    private static readonly ReplyCallback<Action<MessageMissionEnd>> ended = new();

    /// <summary>Runs once, after the result of a run has been written to the profile.</summary>
    public static Action<MessageMissionEnd>? onEndAdventure
    {
        get => ended.Value;
        set => ended.Value = value;
    }

    /// <summary>Asks to start a run in an area. The reply takes the energy and leads there.</summary>
    /// <param name="onEnd">Told whether the request was granted.</param>
    public static void SendAdventureStart(int area, Action<bool>? onEnd = null) =>
        MessageManager.GetData(ActionType.RequestAdventureStart, $"{area}", onEnd);

    /// <summary>The report of the running mission as the end of a run.</summary>
    /// <param name="seconds">The oxygen that is left.</param>
    /// <param name="grade">The score of the objectives.</param>
    public static GameActionMultData ReportOf(float seconds, int grade) =>
        new()
        {
            actionType = ActionType.RequestAdventureEnd,
            data = $"{(int)seconds}",
            data2 = $"{BattleBase.rewardGold}",
            data3 = string.Join(
                '#',
                BattleBase.rewardExp,
                BattleBase.instance!.CurrentGainedExp,
                BattleBase.killedEnemyInThisMission,
                BattleBase.killedBossInThisMission,
                BattleBase.OpenedChests
            ),
            data4 = string.Join('#', BattleBase.rewardItems),
            data5 = string.Join('#', BattleBase.rewardItemLevels),
            data6 = $"{grade}",
        };

    [ReplyHandler(ActionType.RequestAdventureStart)]
    private static void HandleAdventureStart(MessageAdventure reply)
    {
        // While another place loads, a second trip would be charged too.
        if (MapManager.onLoading)
            return;
        var area = DarkZoneArea.Of(reply.missionId) ?? throw new InvalidDataException($"There is no dark-zone area {reply.missionId}");
        var profile = SaveDataManager.GetProfile();
        EnergyManager.RestoreProfileEnergy(profile);
        profile.playerEnergy = reply.energyLeft;
        var tracker = profile.gameTracker;
        (tracker.lastMissionId, tracker.lastSeed, tracker.expGain) = (area.Number, reply.randomSeedId, 0);
        DarkZoneRun.Start(area, reply.foodLeft);
    }

    /// <summary>Cards are left to the victory screen, which grants them when it shows them.</summary>
    [ReplyHandler(ActionType.RequestAdventureEnd)]
    private static void HandleAdventureEnd(MessageMissionEnd reply, GameActionMultData report)
    {
        var profile = SaveDataManager.GetProfile();
        (profile.userCoin, profile.userExp, profile.userGem) = (reply.addCoin, reply.addExp, reply.addGem);
        StoryLadder.Reach(profile, reply.latestIntroStep);
        (profile.adventureLastArea, profile.gameTracker.holdItem) = (reply.reachFloor, null);
        (profile.userMissionData[reply.missionId], profile.gameTracker.lastMissionId) = (reply.score, 0);
        GameMissionManager.BattlesOf(profile, reply.missionId).battleTimes = reply.battleTimes;
        foreach (var item in reply.loot)
        {
            item.SetBackStaticContent();
            if (!CommonUtil.IsCheckCard(item))
                InventoryDataManager.AddCompleteItemToInventory(item);
        }
        profile.unpaidWin = new();
        var numbers = Array.ConvertAll(report.data3.Split('#'), int.Parse);
        CountForGoals(profile, numbers);
        SecretStock.NoteMissionEnd();
        if (ended.Take() is { } show)
        {
            show(reply);
            return;
        }
        GameMissionManager.GrantCards(reply.loot);
        PlayEvents.Current.RaisePaidUnseen(int.Parse(report.data2, CultureInfo.InvariantCulture), numbers[0]);
    }

    /// <param name="report">The numbers that <see cref="ReportOf"/> wrote. The run may have been won in an earlier game.</param>
    private static void CountForGoals(UserProfile profile, int[] report)
    {
        var (enemies, bosses, chests) = (report[^3], report[^2], report[^1]);
        Achievements.AddProgress(AchievementType.ExploreOutside_FinishedCount, 1);
        Achievements.AddProgress(AchievementType.ExploreOutside_KilledZombie, enemies + bosses);
        Achievements.AddProgress(AchievementType.ExploreOutside_KillBoss, bosses);
        Achievements.AddProgress(AchievementType.ExploreOutside_OpenedTreasureBox, chests);
        DailyTasks.AddDailyMileStone(profile, DailyMission.FinishZombie, 1);
        MissionGoals.CountFight(profile, enemies, bosses);
    }
}
