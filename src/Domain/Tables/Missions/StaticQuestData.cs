namespace GreyBastion.Domain;

/// <summary>The story quests and the info centre's lessons. Each look-up creates a new instance.</summary>
public static class StaticQuestData
{
    private const int BoxOfArmor = 8506;

    /// <summary>A story quest; null, with a logged error, for an unknown id, in which case the player keeps the current quest.</summary>
    public static GameQuest? GetQuestById(int id)
    {
        var quest = id switch
        {
            90001 => Story(id, QuestType.Kill, 1, 1),
            90004 => Story(id, QuestType.UnlockTeleport, 1, 5),
            90007 => Story(id, QuestType.KillBoss, 2, 5),
            _ => null,
        };
        if (quest == null)
            Debug.LogError($"No Quest :{id}");
        return quest;
    }

    /// <summary>A lesson of the info centre; null, with a logged error, for any other contract.</summary>
    public static GameQuest? GetContractMissionById(int id)
    {
        if (
            StaticMapMissionData.GetMissionById(id) is
            { missionType: QuestType.LearnDodge or QuestType.LearnCounterAttack or QuestType.LearnBackStab } lesson
        )
        {
            return new GameQuest
            {
                questId = id,
                questType = lesson.missionType,
                questPriority = QuestPriority.ContactQuest,
                suggestedLv = 1,
                gameQuestDifficulty = 1,
                targetRoomId = lesson.roomId,
                questRewardMap = { [1] = StaticWeaponData.instance.CloneItem(BoxOfArmor)! },
            };
        }
        Debug.LogError($"No contractMission :{id}");
        return null;
    }

    private static GameQuest Story(int id, QuestType kind, int floor, int session) =>
        new()
        {
            questId = id,
            questType = kind,
            questPriority = QuestPriority.MainQuest,
            suggestedLv = 1,
            targetRoomId = StaticFloorPlanData.RoomOf(floor, session),
        };
}
