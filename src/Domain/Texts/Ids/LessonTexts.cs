namespace GreyBastion.Domain;

/// <summary>Text ids of Lessons.txt: newly unlocked features and the lessons that introduce them.</summary>
public static class LessonTexts
{
    public const int Goals = 2700;
    public const int Unlocked = 5022401;
    public const int NewFeatures = 5022402;
    public const int ShowMe = 5022403;
    public const int AboutSkillTree = 5022411;
    public const int AboutAchievements = 5022412;
    public const int AboutCombatSkills = 5022413;
    public const int AboutMainQuest = 5022414;
    public const int AboutDailyTasks = 5022415;
    public const int AboutGoals = 5022416;
    public const int AboutCards = 5022417;
    public const int AboutSupplies = 5022418;
    public const int AboutDailyReward = 5022419;
    public const int AboutInvasion = 5022420;
    public const int AboutRunes = 5022421;
    public const int AllGoalsReached = 5022431;
    public const int GoalsInOrder = 5022432;

    /// <summary>What a beginner's goal asks.</summary>
    public static int Goal(TutorGoal goal) => Goals + (int)goal;
}
