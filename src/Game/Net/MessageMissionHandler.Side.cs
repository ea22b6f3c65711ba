using System.Globalization;

namespace GreyBastion.Game;

/// <content>Raids, locked chests, victory boxes and revives.</content>
public static partial class MessageMissionHandler
{
    public static Action<RaidResult>? onRaidReplyHandler
    {
        get => state.Value.Raid;
        set => state.Value.Raid = value;
    }

    /// <summary>Called with the contents of the locked chests.</summary>
    public static Action<List<GameItem>>? onUnlockChest
    {
        get => state.Value.Chest;
        set => state.Value.Chest = value;
    }

    /// <summary>Called with a prize and the box that was really opened.</summary>
    public static Action<GameItem?, int>? onMissionDrawHandler
    {
        get => state.Value.Draw;
        set => state.Value.Draw = value;
    }

    /// <summary>Called when the player may revive.</summary>
    public static Action? onReviveOK
    {
        get => state.Value.Revive;
        set => state.Value.Revive = value;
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
        QP_DailyPanel.ALLOW_FRESH_DAILYMISSION = true;
        foreach (var item in reply.loot)
            InventoryDataManager.AddCompleteItemToInventory(item);
        Take(ref state.Value.Raid)?.Invoke(new(reply.loot, reply.cardLong, reply.addCoin, reply.addExp, reply.warriorLv > level));
    }

    /// <summary>Buys the contents of the current mission's locked chests.</summary>
    public static void SendUnlockChest(bool isFree) =>
        GameMissionManager.HandleUnlockChestInMission(
            new GameActionMultData { actionType = ActionType.RequestUnlockChestInMission, data = isFree ? "free" : "" }
        );

    /// <summary>The answer to <see cref="SendUnlockChest"/>.</summary>
    public static void HandleUnlockChest(MessageMissionEnd reply) => Take(ref state.Value.Chest)?.Invoke(reply.loot);

    /// <summary>Opens one of the three boxes after a victory.</summary>
    /// <param name="openBoxId">1, 2 or 3.</param>
    public static void Send3On1Draw(int missionId, int openBoxId) =>
        GameMissionManager.HandleMissionDraw3on1_Server(
            new GameActionWithData { actionType = ActionType.MissionEndDraw, data = Join(missionId, randomSeedForMission, openBoxId) }
        );

    /// <summary>The answer to <see cref="Send3On1Draw"/>.</summary>
    public static void Handle3on1DrawResult(MessageMissionEnd reply)
    {
        var values = reply.status.Split('#');
        var item = reply.loot.FirstOrDefault() ?? StaticWeaponData.instance.CloneItem(Number(values[0]));
        if (item != null && reply.loot.Count == 0)
            item.carryNumber = GameMissionManager.NumberInBox(item);
        Take(ref state.Value.Draw)?.Invoke(item, Number(values[1]));
    }

    /// <summary>Pays for a revive, or says that the gems are short.</summary>
    /// <param name="numberOfDie">Deaths in this mission.</param>
    public static void SendReviveInMissionRequest(int numberOfDie)
    {
        var price = StaticGemData.getRespawnTotalGem(numberOfDie);
        if (Payment.Take(SaveDataManager.GetProfile(), Cost.Gems(price)) is { } refusal)
        {
            refusal.Show();
            return;
        }
        if (BattleManager.instance is { } battle)
            CloudAnalyticsManager.ReviveByGems(battle.missionId);
        SaveDataManager.SaveUserProfile_Locally();
        FollowerHandler.OnPaidRevive();
        Take(ref state.Value.Revive)?.Invoke();
    }
}

/// <summary>The rewards of a raid.</summary>
public sealed record RaidResult(List<GameItem> Loot, List<int> Cards, int Coin, int Xp, bool IsLevelUp);
