namespace GreyBastion.Domain;

/// <summary>A quest's rank in the log.</summary>
public enum QuestPriority
{
    None = 0,
    MainQuest = 1,
    SideQuest = 2,
    ContactQuest = 3,
    MapMission = 4,
}
