namespace GreyBastion.Domain;

/// <summary>The features that new players unlock one at a time.</summary>
public enum NewFunctionType
{
    None = 0,
    Bag = 1,
    SkillTree = 2,
    Archievement = 3,
    CardBag = 4,
    Ranking = 5,
    CombatSkill = 6,
    LeftPanel_MainMission = 7,
    LeftPanel_DailyMission = 8,
    LeftPanel_Pvp = 9,
    LeftPanel_Training = 10,
    SupplyPortal = 11,
    DailyReward = 12,
    DarkMode = 13,
    FreeGetCloak = 101,
    RuneTutor = 102,
    Invasion = 103,
}
