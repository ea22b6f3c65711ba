namespace GreyBastion.Fight;

/// <summary>
/// The mission rules: the cost of starting and the rewards for winning. The profile's tracker stores a mission from its start to its
/// last prize, so that a restart loses nothing.
/// </summary>
public static partial class GameMissionManager
{
    /// <summary>Until it is won, the first mission always has the same prizes.</summary>
    private const int FirstMissionSeed = 11199;

    private static IRandom random => MissionItemGenerator.random;

    /// <summary>How often a mission was fought.</summary>
    public static MissionBattleTimes BattlesOf(UserProfile profile, int missionId)
    {
        if (!profile.userMissionBattleTimes.TryGetValue(missionId, out var battles))
            profile.userMissionBattleTimes.Add(missionId, battles = new());
        return battles;
    }

    /// <summary>Starts a mission: charges its energy and rolls its seed.</summary>
    public static void StartMission(MapMission mission)
    {
        var profile = SaveDataManager.GetProfile();
        var cost = ServerCommon.EnergyCostOfMission(mission.missionType, mission.floorId);
        EnergyManager.RestoreProfileEnergy(profile);
        profile.playerEnergy = Math.Max(0, profile.playerEnergy - cost);
        PlayEvents.Current.RaiseMissionStarted();
        FollowerHelper.CheckDefaultFollow(profile);
        if (!QP_FollowerIntro.CheckIfNeedFollowerIntro())
            foreach (var follower in profile.followerUsings)
                if (profile.followerData.TryGetValue(follower, out var companion))
                    companion.loy = Math.Max(0, companion.loy - cost);

        var seed = random.Range(10000, 99999);
        var tracker = profile.gameTracker;
        tracker.lastMissionId = mission.missionId;
        var isScripted = mission.missionId == MissionIds.First && !profile.userMissionData.ContainsKey(MissionIds.First);
        tracker.lastSeed = isScripted ? FirstMissionSeed : seed;
        tracker.drawItem.Clear();
        tracker.missionStatus = tracker.lastDrawCount = tracker.coinGain = tracker.expGain = tracker.totalDie = 0;
        tracker.preDrawItem = random.Range(0, 100) > 50 ? 3 : 2;
        SaveDataManager.SaveUserProfile_Locally();
    }

    /// <summary>The price in gems of fighting a mission beyond its number of battles.</summary>
    public static int getResetMissionGem(int missionID) => MissionRules.ResetPrice(BattlesOf(SaveDataManager.GetProfile(), missionID));

    private static bool IsGear(GameItem item) => item.itemType is ItemType.Weapon or ItemType.Equipment;

    /// <summary>Sets a piece of gear to its mission's level and rolls its stats and add-ons.</summary>
    private static void RollGear(GameItem gear, int missionId)
    {
        gear.setItemMainLevel(MissionLoot.DropLevelFor(SaveDataManager.GetProfile(), missionId));
        MissionItemGenerator.InitBasicAndAddOn(gear, random, isLock: true);
    }
}
