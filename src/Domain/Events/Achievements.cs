namespace GreyBastion.Domain;

/// <summary>What the player has achieved so far.</summary>
public static class Achievements
{
    /// <summary>Brings an achievement forward.</summary>
    public static void AddProgress(AchievementType type, int value)
    {
        var achievements = SaveDataManager.GetProfile().userAchievementMap;
        if (!achievements.TryGetValue(type, out var achievement))
            achievements.Add(type, achievement = new UserAchievement { achievementLevel = 1 });
        achievement.achievementProgress += value;
    }
}
