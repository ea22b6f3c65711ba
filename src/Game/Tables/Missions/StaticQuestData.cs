namespace GreyBastion.Game;

/// <summary>The quests that the story sets, and the lessons of the info centre. Whoever keeps one takes a copy.</summary>
public static class StaticQuestData
{
    private const int BoxOfArmor = 8506;

    private static readonly Dictionary<int, GameQuest> questMap = new[]
    {
        Story(90001, QuestType.Kill, 1, 1),
        Story(90004, QuestType.UnlockTeleport, 1, 5),
        Story(90007, QuestType.KillBoss, 2, 5),
    }.ToDictionary(quest => quest.questId);

    private static readonly Dictionary<int, GameQuest> contractMissionMap =
        new[] { QuestType.LearnDodge, QuestType.LearnCounterAttack, QuestType.LearnBackStab }
            .Select((lesson, place) => new GameQuest
            {
                questId = StaticMapMissionData.SIDEQUEST_PREFIX + place + 1,
                questType = lesson,
                questPriority = QuestPriority.ContactQuest,
                suggestedLv = 1,
                gameQuestDifficulty = 1,
                targetRoomId = StaticFloorPlanData.contractMissionRoomId,
                questRewardMap = { [1] = StaticWeaponData.instance.CloneItem(BoxOfArmor)! },
            })
            .ToDictionary(quest => quest.questId);

    /// <summary>A quest of the story; none, with a line in the log, for an id that has none.</summary>
    public static GameQuest? GetQuestById(int id) => Find(questMap, id, "No Quest :");

    /// <summary>A lesson of the info centre.</summary>
    /// <inheritdoc cref="GetQuestById"/>
    public static GameQuest? GetContractMissionById(int id) => Find(contractMissionMap, id, "No contractMission :");

    /// <summary>A quest of the story for a player to keep; without one the player keeps the present quest.</summary>
    public static GameQuest? CloneQuestById(int id)
    {
        if (GetQuestById(id) is not { } quest)
            return null;
        var clone = new GameQuest();
        clone.copyFrom(quest);
        return clone;
    }

    private static GameQuest? Find(Dictionary<int, GameQuest> quests, int id, string complaint)
    {
        var quest = quests.GetValueOrDefault(id);
        if (quest == null)
            Debug.LogError($"{complaint}{id}");
        return quest;
    }

    private static GameQuest Story(int id, QuestType kind, int floor, int place) => new()
    {
        questId = id,
        questType = kind,
        questPriority = QuestPriority.MainQuest,
        suggestedLv = 1,
        targetRoomId = StaticFloorPlanData.RoomOf(floor, place),
    };
}
