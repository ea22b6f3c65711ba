namespace GreyBastion.Domain;

/// <summary>A quest of several steps, done one after the other.</summary>
public sealed class GameMasterQuest : AbstractContent
{
    public int questId;
    public QuestType masterQuestType;
    public int suggestedLv;

    /// <summary>The rewards from 1 on; an amount of coins or gems is the item's price.</summary>
    public Dictionary<int, GameItem> questRewardMap = [];

    public QuestPriority questPriority;

    /// <summary>The quest that must be finished first; 0 for none.</summary>
    public int unlockQuestId;

    /// <summary>The floor that must be reached first; 0 for none.</summary>
    public int referenceFloor;

    public int currentObjectiveId;

    /// <summary>The steps, counted from 0.</summary>
    public Dictionary<int, GameQuest> objectiveMap = [];

    public bool isNewQuest;
}
