using System.Globalization;

namespace GreyBastion.Fight;

/// <summary>Sends the requests about missions and applies their replies to the profile.</summary>
public static class MessageMissionHandler
{
    private static readonly ReplyCallback<Action<RaidResult>> raided = new();

    /// <summary>Runs once, with the rewards of the next raid.</summary>
    public static Action<RaidResult>? onRaidReplyHandler
    {
        get => raided.Value;
        set => raided.Value = value;
    }

    /// <summary>Asks to clear a mission, won before, for a ticket.</summary>
    public static void SendRaidMission(int missionId, Action<bool>? onEnd = null) =>
        MessageManager.GetData(ActionType.RaidMission, $"{missionId}#", onEnd);

    [ReplyHandler(ActionType.RaidMission)]
    private static void HandleRaidResponse(MessageMissionEnd reply)
    {
        if (reply.status != "OK")
            throw new InvalidDataException($"ERROR: {reply.status}");
        var profile = SaveDataManager.GetProfile();
        var warrior = StaticHelper.GetCurrentWarrior();
        var level = warrior.warriorLv;
        // Parsed first, so that a malformed reply changes nothing.
        profile.lastEnergyRechargeTime = long.Parse(reply.threeStarReward, CultureInfo.InvariantCulture);
        profile.userCoin += reply.addCoin;
        profile.userExp = reply.warriorExp;
        profile.playerEnergy = reply.score;
        profile.userSoul = reply.userSoul;
        warrior.warriorLv = reply.warriorLv;
        if (reply.warriorLv > level)
        {
            GameUpgradeCenter.RaiseEnergyCap(profile, reply.warriorLv);
            AttributionAgent.SubmitAchievedLevel(reply.warriorLv);
        }
        GameMissionManager.BattlesOf(profile, reply.missionId).battleTimes = reply.battleTimes;
        InventoryDataManager.ConsumeItem(MissionRules.RaidTicket, 1);
        DailyTasks.AddDailyMileStone(profile, DailyMission.RaidArea, 1);
        PlayEvents.Current.RaiseRaided();
        foreach (var item in reply.loot)
            InventoryDataManager.AddCompleteItemToInventory(item);
        raided.Take()?.Invoke(new(reply.loot, reply.cardLong, reply.addCoin, reply.addExp, reply.warriorLv > level));
    }
}

/// <summary>The rewards of a raid.</summary>
public sealed record RaidResult(List<GameItem> Loot, List<int> Cards, int Coin, int Xp, bool IsLevelUp);
