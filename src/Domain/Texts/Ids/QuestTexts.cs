namespace GreyBastion.Domain;

/// <summary>Text ids of Quests.txt: the main quest, daily tasks, achievements and events.</summary>
public static class QuestTexts { }
