namespace GreyBastion.Domain;

/// <summary>A quest or mission with its objectives and rewards.</summary>
public sealed class GameQuest : AbstractContent
{
    public int questId;
    public int questStoryId;
    public QuestType questType;
    public int suggestedLv;
    public int gameQuestDifficulty;
    public int gameQuestCompleteCode;
    public Dictionary<int, GameItem> questRewardMap = [];

    /// <summary>The objectives, numbered from 1.</summary>
    public Dictionary<int, GameTask> gameTargetMap = [];

    public int targetRoomId;
    public QuestPriority questPriority;
}
