namespace GreyBastion.Game;

/// <summary>Moves the player's multi-step quests on as he plays.</summary>
public static class MasterQuestHelper
{
    /// <summary>The quest on the side panel: the one that the player chose, or else the most important.</summary>
    public static GameMasterQuest? Tracked =>
        Profile.masterQuestMap.GetValueOrDefault(Profile.targetedMasterQuest) ?? Held.FirstOrDefault();

    /// <summary>The player's quests, the main ones first.</summary>
    public static IEnumerable<GameMasterQuest> Held =>
        Profile.masterQuestMap.Values.OrderBy(static quest => quest.questPriority).ThenBy(static quest => quest.questId);

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <summary>The sentence of an objective.</summary>
    public static string CreateCurrentObjective(QuestType type, int floor, int targetId, int number)
    {
        var text = type switch
        {
            QuestType.Talk => QuestTexts.ObjectiveTalk,
            QuestType.Kill => QuestTexts.ObjectiveKill,
            QuestType.Purchase => targetId == (int)ItemType.NormalRune ? QuestTexts.ObjectiveBuyRune : QuestTexts.ObjectiveBuyArmour,
            _ => QuestTexts.ObjectiveImproveArmour,
        };
        return GameLanguageManager.Format(text, ("<FLOOR>", floor), ("<NUMBER>", number), ("<TARGET>", (Text)QuestTexts.Guide));
    }

    /// <summary>The sentence of a quest's step.</summary>
    public static string Describe(GameMasterQuest quest, int index)
    {
        var (step, task) = (quest.objectiveMap[index], quest.objectiveMap[index].gameTargetMap[1]);
        return CreateCurrentObjective(
            step.questType,
            StaticFloorPlanData.getFloorNumberByRoomId(step.targetRoomId),
            task.gameTaskReqId,
            task.gameTaskReqNumber
        );
    }

    /// <summary>Reports a talk with a person, or a purchase or upgrade of a type of item.</summary>
    public static void Report(QuestType type, int targetId) =>
        Progress(step => step.questType == type && step.gameTargetMap[1].gameTaskReqId == targetId);

    /// <summary>Reports the kills of a won mission.</summary>
    public static void ReportKills(int floor, int kills) =>
        Progress(step =>
            step.questType == QuestType.Kill
            && StaticFloorPlanData.getFloorNumberByRoomId(step.targetRoomId) == floor
            && kills >= step.gameTargetMap[1].gameTaskReqNumber
        );

    private static void Progress(Func<GameQuest, bool> isDone)
    {
        // A quest that has just become due counts, though the panel that hands quests out may be hidden.
        StaticMasterQuest.ScanMasterQuest(Profile);
        foreach (var quest in Held.Where(quest => isDone(quest.objectiveMap[quest.currentObjectiveId])).ToList())
            OnProgressTheObjective(quest);
    }

    private static void OnProgressTheObjective(GameMasterQuest quest)
    {
        if (++quest.currentObjectiveId >= quest.objectiveMap.Count)
        {
            Profile.userFinishQuest.Add(quest.questId);
            Profile.masterQuestMap.Remove(quest.questId);
            if (Profile.targetedMasterQuest == quest.questId)
                Profile.targetedMasterQuest = 0;
            UIQuestResultHandler.instance.AddQuestResult(new GameQuest { questId = quest.questId, questRewardMap = quest.questRewardMap });
        }
        SaveDataManager.SaveUserProfile_Locally();
    }
}
