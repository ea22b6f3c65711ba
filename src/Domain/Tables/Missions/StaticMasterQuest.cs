/*
 * Turns the MasterQuests sheet into quest templates when the class is first used, and hands copies
 * of them to players. ScanMasterQuest picks the templates that a profile qualifies for and passes
 * each to AddMasterQuest, which stores the copy in the profile's masterQuestMap. Progress belongs
 * to that copy, while the templates here are shared by all profiles.
 */
namespace GreyBastion.Domain;

/// <summary>The multi-step quests and their unlock conditions.</summary>
public static class StaticMasterQuest
{
    private const int OfferedFromIntroStep = 12;

    private static readonly OrderedDictionary<int, GameMasterQuest> masterQuestMap = Sheet
        .Load("MasterQuests")
        .Select(Quest)
        .ToOrdered(quest => quest.questId);

    /// <summary>The quest of an id, if there is one.</summary>
    public static GameMasterQuest? GetMasterQuest(int id) => masterQuestMap.GetValueOrDefault(id);

    /// <summary>Gives a player a quest, even one done before; a quest that the player has keeps its progress.</summary>
    public static void AddMasterQuest(UserProfile profile, int id)
    {
        // An unknown id is ignored without an error, just like a quest already held.
        if (profile.masterQuestMap.ContainsKey(id) || GetMasterQuest(id) is not { } quest)
            return;
        var copy = new GameMasterQuest();
        copy.copyFrom(quest);
        // Set after copyFrom, so that the template's value cannot replace it.
        copy.isNewQuest = true;
        profile.masterQuestMap.Add(id, copy);
    }

    /// <summary>Gives a player every quest that is due and not yet done, except fishing, for which the basement has no place.</summary>
    public static void ScanMasterQuest(UserProfile profile)
    {
        // Nothing is recorded for a player below this step, so a later scan still finds every
        // quest that is due.
        if (profile.userIntroStep < OfferedFromIntroStep)
            return;
        foreach (var quest in masterQuestMap.Values)
        {
            // Finished quests must be ruled out here because AddMasterQuest does not check for
            // them. An unlockQuestId of 0 means that no earlier quest is needed.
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

    private static GameMasterQuest Quest(SheetRow row)
    {
        var quest = new GameMasterQuest
        {
            questId = row.Key,
            masterQuestType = row.Named<QuestType>("kind"),
            questPriority = row.Named<QuestPriority>("priority"),
            suggestedLv = row["level"],
            referenceFloor = row["floor"],
            unlockQuestId = row["after"],
        };
        // Rewards are numbered from 1 in the order of the cell.
        foreach (var (kind, amount) in row.Amounts<ItemType>("rewards"))
            quest.questRewardMap.Add(quest.questRewardMap.Count + 1, new GameItem { itemType = kind, itemPurchaseCost = amount });
        // Steps are keyed from 0, but their ids count from 1: a quest with key 7 has step 0 with
        // id 107 and step 1 with id 207.
        foreach (var (index, step) in row.List("steps", '@').Index())
            quest.objectiveMap.Add(index, Step(row.Key + 100 * (index + 1), step.Split(',')));
        return quest;
    }

    /// <summary>
    /// The parts are kind, target, amount and room, in that order. A missing part or an unknown
    /// name throws, and since the templates are built in a static initializer, that makes the whole
    /// class unusable.
    /// </summary>
    private static GameQuest Step(int id, string[] parts)
    {
        var kind = Enum.Parse<QuestType>(parts[0]);
        // The kind decides how the target is read: a Purchase step names an ItemType, and every
        // other kind must name an NPCType.
        var target = kind == QuestType.Purchase ? (int)Enum.Parse<ItemType>(parts[1]) : (int)Enum.Parse<NPCType>(parts[1]);
        return new()
        {
            questId = id,
            questType = kind,
            targetRoomId = int.Parse(parts[3]),
            gameTargetMap =
            {
                [1] = new GameTask { gameTaskReqId = target, gameTaskReqNumber = int.Parse(parts[2]) },
            },
        };
    }
}
