namespace GreyBastion.Domain;

/// <summary>What a beginner's goal measures. Its value leads to its text.</summary>
public enum TutorGoal
{
    WinMissions = 1,
    SpendPoints = 2,
    UpgradeGear = 3,
    LearnSkill = 4,
    OpenChests = 5,
    Salvage = 6,
    CombineStones = 7,
    DefeatBosses = 8,

    /// <summary>Asks for nothing more: the prize for all the others.</summary>
    Finish = 9,
}
