namespace GreyBastion.Domain;

/// <summary>The three goals of each floor in normal mode, and their one-time reward.</summary>
public static class FloorProgressManager
{
    private const int GemFloorInterval = 5,
        Gems = 50,
        CoinsPerFloor = 500;

    /// <summary>A floor's goals; they are stored once something counts towards them.</summary>
    public static FloorPlanData Of(UserProfile profile, int floor) =>
        profile.userFloorData.GetValueOrDefault(KeyOf(floor)) ?? NewGoals(floor);

    /// <summary>Counts the kills of a mission and the items that were kept. Any item that is new to the floor counts, listed or not.</summary>
    public static void Count(UserProfile profile, int floorId, int kills, IEnumerable<int> itemIds)
    {
        if (floorId > TowerProgress.Floors)
            return;
        var goals = profile.userFloorData[KeyOf(floorId)] = Of(profile, floorId);
        goals.defeatedEnemyNumber = Math.Min(goals.requiredEnemyNumber, goals.defeatedEnemyNumber + kills);
        goals.collectedResources = [.. goals.collectedResources.Union(itemIds).Take(goals.availableResources.Count)];
    }

    /// <summary>Which of a floor's goals are met.</summary>
    public static (bool Items, bool Enemies, bool Boss) GoalsMet(UserProfile profile, int floor)
    {
        var goals = Of(profile, floor);
        return (
            goals.collectedResources.Count >= goals.availableResources.Count,
            goals.defeatedEnemyNumber >= goals.requiredEnemyNumber,
            TowerProgress.ScoreOf(profile, TowerProgress.BossMission(floor)) > 0
        );
    }

    /// <summary>A floor's completion in percent; each goal counts all or nothing.</summary>
    public static int Completion(UserProfile profile, int floor)
    {
        var (items, enemies, boss) = GoalsMet(profile, floor);
        return (items ? 40 : 0) + (enemies ? 30 : 0) + (boss ? 30 : 0);
    }

    /// <summary>Whether a floor's reward waits.</summary>
    public static bool CanClaim(UserProfile profile, int floor) =>
        Of(profile, floor).isCollectedReward < 1 && Completion(profile, floor) == 100;

    /// <summary>Pays a floor's reward to the current player; false when it isn't due.</summary>
    public static bool Claim(int floor)
    {
        var profile = SaveDataManager.GetProfile();
        if (!CanClaim(profile, floor))
            return false;
        var goals = Of(profile, floor);
        goals.isCollectedReward = 1;
        if (goals.rewardType == GameValueType.Diamond)
            ServerCommon.AddGem(goals.rewardValue);
        else
            ServerCommon.AddCoin(goals.rewardValue);
        SaveDataManager.SaveUserProfile_Locally();
        return true;
    }

    private static int KeyOf(int floor) => StaticFloorPlanData.RoomOf(floor, 1);

    private static FloorPlanData NewGoals(int floor) =>
        new()
        {
            rewardType = floor % GemFloorInterval == 0 ? GameValueType.Diamond : GameValueType.Coin,
            rewardValue = floor % GemFloorInterval == 0 ? Gems : CoinsPerFloor * floor,
            requiredEnemyNumber = 30 + 10 * floor,
            availableResources =
            [
                .. TowerProgress
                    .MissionsOf(floor)
                    .Select(static mission => StaticMissionLoot.missionLootMap[mission.missionId].dropLoot1)
                    .Where(static id => id > 0)
                    .Distinct(),
            ],
        };
}
