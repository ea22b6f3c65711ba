/*
 * Applies three mission replies to the saved profile: a finished mission, an abandoned one and an
 * energy refill. The finished mission is the long path: the reply is checked and parsed, then
 * loot, totals, progress and counters are written, and EndMission finally runs the page's
 * callback. Some values in a reply are gains to add, while others are new totals that replace the
 * old ones, so the two kinds must not be mixed up.
 */
using System.Globalization;

namespace GreyBastion.Game;

/// <content>Replies that only a remote server sends; offline, the device's own rules settle these.</content>
public static partial class MessageMissionHandler
{
    /// <summary>
    /// Experience and coins are added here, so handling the same reply twice would pay twice.
    /// </summary>
    [ReplyHandler(ActionType.MissionEnd)]
    private static void HandleMissionComplete(MessageMissionEnd reply)
    {
        if (reply.status != "OK")
            throw new InvalidDataException($"ERROR: {reply.status}");
        // Parsed first, so that a malformed reply changes nothing.
        var prize = reply is { score: MissionRules.ThreeStars, threeStarReward: not "" } ? reply.threeStarReward.Split('#') : null;
        (int Reward, int Rage)? threeStars = prize == null ? null : (Number(prize[0]), Number(prize[1]));

        var (profile, battle) = (SaveDataManager.GetProfile(), BattleBase.instance);
        // Skips the item at the battle's ad reward index, empty slots and ids that are cards.
        // Without a battle the index test excludes nothing.
        foreach (var (index, item) in reply.loot.Index())
            if (index != battle?.missionAdsRewardIndex && item is { itemId: > 0 } && !StaticCardData.HasCardById(item.itemId))
                InventoryDataManager.AddCompleteItemToInventory(item);
        profile.userExp += reply.addExp;
        profile.userCoin += reply.addCoin;
        if (TowerProgress.IsHard(MissionIds.ConvertToFloorIdByMissionId(reply.missionId)))
            profile.userDarkReachFloor = reply.reachFloor;
        else
            profile.userReachFloor = reply.reachFloor;
        StoryLadder.Reach(profile, reply.latestIntroStep);
        GameMissionManager.BattlesOf(profile, reply.missionId).battleTimes = reply.battleTimes;
        battle?.ClearXP();
        // A negative reward is a number of gems: "-50#3" sets the rage points to 3 and adds 50
        // gems. Other values are tried as a card id, then as an item id.
        if (threeStars is var (reward, rage))
        {
            profile.ragePoint = rage;
            if (reward < 0)
                profile.userGem -= reward;
            else if (StaticCardData.HasCardById(reward))
                InventoryDataManager.AddSkillCardToInventory(reward, 0, 1);
            else if (StaticWeaponData.instance.GetItemById(reward) != null)
                InventoryDataManager.AddItemToInventory(reward, 1);
        }
        // Must come before the score is stored below, which adds the key and would hide a first
        // pass.
        if (!profile.userMissionData.ContainsKey(reply.missionId))
            CloudAnalyticsManager.FirstTimePassMission(reply.missionId);
        profile.userMissionData[reply.missionId] = reply.score;
        GameMissionManager.UpdateCounters(
            profile,
            BattleBase.killedEnemyInThisMission,
            BattleBase.killedBossInThisMission,
            BattleBase.rewardItems.Count
        );
        SecretStock.NoteMissionEnd();
        // Comes last so that the callback sees the updated profile.
        EndMission(reply, accepted: true);
    }

    [ReplyHandler(ActionType.MissionGiveUp)]
    private static void HandleMissionGiveUpResponse(ReturnString reply)
    {
        SaveDataManager.GetProfile().userExp = int.Parse(reply.s, CultureInfo.InvariantCulture);
        InterfaceManager.instance?.RefreshExpBar(needUpgrade: false);
    }

    [ReplyHandler(ActionType.RestoreEnergyWithGem)]
    private static void HandleRestoreAllEnergy(CommonClassN1N2 reply)
    {
        var profile = SaveDataManager.GetProfile();
        (profile.userGem, profile.playerEnergy) = (reply.n1, reply.n2);
    }
}
