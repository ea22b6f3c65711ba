namespace GreyBastion.Domain;

/// <summary>Text ids of Lessons.txt: newly unlocked features and the lessons that introduce them.</summary>
public static class LessonTexts
{
    public const int Goals = 2700;
    public const int Unlocked = 5022401;
    public const int NewFeatures = 5022402;
    public const int AboutSkillTree = 5022411;
    public const int AboutAchievements = 5022412;
    public const int AboutCombatSkills = 5022413;
    public const int AboutMainQuest = 5022414;
    public const int AboutDailyTasks = 5022415;
    public const int AboutGoals = 5022416;
    public const int AboutCards = 5022417;
    public const int SupplyChest = 5022422;
    public const int AboutSupplies = 5022418;
    public const int AboutDailyReward = 5022419;
    public const int AboutInvasion = 5022420;
    public const int AboutRunes = 5022421;
    public const int WeaponInHand = 5022441;
    public const int BetterWeapon = 5022442;
    public const int TakeIt = 5022443;
    public const int ChooseWeapon = 5022444;
    public const int OpenUpgrade = 5022445;
    public const int PayUpgrade = 5022446;
    public const int StonesAreHere = 5022447;
    public const int ChooseStone = 5022448;
    public const int CombineTwo = 5022449;
    public const int PayCombine = 5022450;
    public const int OpenSalvage = 5022451;
    public const int PickScrap = 5022452;
    public const int SalvageIt = 5022453;
    public const int GoalsInOrder = 5022432;

    /// <summary>What a beginner's goal asks.</summary>
    public static int Goal(TutorGoal goal) => Goals + (int)goal;
}
