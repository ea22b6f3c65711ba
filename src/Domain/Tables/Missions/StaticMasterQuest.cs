namespace GreyBastion.Domain;

/// <summary>The multi-step quests and their unlock conditions.</summary>
public static class StaticMasterQuest
{
    private const int OfferedFromIntroStep = 12;

    private static readonly OrderedDictionary<int, GameMasterQuest> masterQuestMap = new[]
    {
        Quest(
            60010000,
            QuestType.Fishing,
            QuestPriority.SideQuest,
            level: 1,
            floor: 0,
            after: 0,
            [(ItemType.Coin, 500), (ItemType.Soul, 1)],
            Step(QuestType.Talk, (int)NPCType.Fishing),
            Step(QuestType.Fishing, (int)NPCType.Fishing)
        ),
        Quest(
            60020000,
            QuestType.Kill,
            QuestPriority.MainQuest,
            level: 10,
            floor: 2,
            after: 0,
            [(ItemType.Coin, 800), (ItemType.Soul, 1)],
            Step(QuestType.Talk, (int)NPCType.IntroNPC),
            Step(QuestType.Kill, 1, 5, StaticFloorPlanData.RoomOf(2, 1))
        ),
        Quest(
            60030000,
            QuestType.Purchase,
            QuestPriority.SideQuest,
            level: 1,
            floor: 0,
            after: 0,
            [(ItemType.Coin, 300), (ItemType.Soul, 1)],
            Step(QuestType.Purchase, (int)ItemType.NormalRune)
        ),
        Quest(
            60040000,
            QuestType.UnlockItem,
            QuestPriority.SideQuest,
            level: 1,
            floor: 0,
            after: 60020000,
            [(ItemType.Soul, 1)],
            Step(QuestType.UnlockItem, (int)ItemType.Equipment)
        ),
        Quest(
            60050000,
            QuestType.Purchase,
            QuestPriority.SideQuest,
            level: 1,
            floor: 0,
            after: 60040000,
            [(ItemType.Soul, 1)],
            Step(QuestType.Purchase, (int)ItemType.Equipment)
        ),
    }.ToOrdered(quest => quest.questId);

    /// <summary>The quest of an id, if there is one.</summary>
    public static GameMasterQuest? GetMasterQuest(int id) => masterQuestMap.GetValueOrDefault(id);

    /// <summary>Gives a player a quest, even one done before; a quest that the player has keeps its progress.</summary>
    public static void AddMasterQuest(UserProfile profile, int id)
    {
        if (profile.masterQuestMap.ContainsKey(id) || GetMasterQuest(id) is not { } quest)
            return;
        var copy = new GameMasterQuest();
        copy.copyFrom(quest);
        copy.isNewQuest = true;
        profile.masterQuestMap.Add(id, copy);
    }

    /// <summary>Gives a player every quest that is due and not yet done, except fishing, for which the basement has no place.</summary>
    public static void ScanMasterQuest(UserProfile profile)
    {
        if (profile.userIntroStep < OfferedFromIntroStep)
            return;
        foreach (var quest in masterQuestMap.Values)
        {
            if (
                quest.masterQuestType != QuestType.Fishing
                && !profile.userFinishQuest.Contains(quest.questId)
                && profile.userReachFloor >= quest.referenceFloor
                && (quest.unlockQuestId == 0 || profile.userFinishQuest.Contains(quest.unlockQuestId))
            )
            {
                AddMasterQuest(profile, quest.questId);
            }
        }
    }

    private static GameMasterQuest Quest(
        int id,
        QuestType kind,
        QuestPriority priority,
        int level,
        int floor,
        int after,
        (ItemType Kind, int Amount)[] rewards,
        params GameQuest[] steps
    )
    {
        var quest = new GameMasterQuest
        {
            questId = id,
            masterQuestType = kind,
            questPriority = priority,
            suggestedLv = level,
            referenceFloor = floor,
            unlockQuestId = after,
        };
        foreach (var reward in rewards)
            quest.questRewardMap.Add(
                quest.questRewardMap.Count + 1,
                new GameItem { itemType = reward.Kind, itemPurchaseCost = reward.Amount }
            );
        foreach (var step in steps)
        {
            step.questId = id + 100 * (quest.objectiveMap.Count + 1);
            quest.objectiveMap.Add(quest.objectiveMap.Count, step);
        }
        return quest;
    }

    /// <summary>A quest step, in the home base by default.</summary>
    private static GameQuest Step(QuestType kind, int target, int count = 1, int room = StaticFloorPlanData.basementRoomId) =>
        new()
        {
            questType = kind,
            targetRoomId = room,
            gameTargetMap =
            {
                [1] = new GameTask { gameTaskReqId = target, gameTaskReqNumber = count },
            },
        };
}
