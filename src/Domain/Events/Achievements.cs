namespace GreyBastion.Domain;

/// <summary>Tracks achievement progress.</summary>
public static class Achievements
{
    /// <summary>Adds progress to an achievement.</summary>
    public static void AddProgress(AchievementType type, int value)
    {
        var achievements = SaveDataManager.GetProfile().userAchievementMap;
        if (!achievements.TryGetValue(type, out var achievement))
            achievements.Add(type, achievement = new UserAchievement { achievementLevel = 1 });
        achievement.achievementProgress += value;
    }
}
