namespace GreyBastion.Domain;

/// <summary>The story quests and the info centre's lessons. Each look-up creates a new instance.</summary>
public static class StaticQuestData
{
    private const int RewardPlaces = 4;

    private static readonly Dictionary<int, SheetRow> contracts = Sheet.Load("Contracts").ToDictionary(row => row.Key);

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
        if (contracts.TryGetValue(id, out var row))
            return Contract(row);
        Debug.LogError($"No contractMission :{id}");
        return null;
    }

    private static GameQuest Contract(SheetRow row)
    {
        var quest = new GameQuest
        {
            questId = row.Key,
            questType = row.Named<QuestType>("kind"),
            questPriority = QuestPriority.ContactQuest,
            suggestedLv = row["level"],
            gameQuestDifficulty = row["difficulty"],
            targetRoomId = row["room"],
        };
        for (var place = 1; place <= RewardPlaces; place++)
            if (Reward(row.Text($"reward{place}")) is { } reward)
                quest.questRewardMap.Add(place, reward);
        foreach (var task in row.Rewards("tasks"))
            quest.gameTargetMap.Add(
                quest.gameTargetMap.Count + 1,
                new GameTask { gameTaskReqId = task.ID, gameTaskReqNumber = task.Value }
            );
        return quest;
    }

    private static GameItem? Reward(string cell) =>
        cell.Split('#') switch
        {
            [""] => null,
            ["GEM"] => new() { itemType = ItemType.GameGem, itemPurchaseCost = 1 },
            [var kind, var amount] => new()
            {
                itemType = kind == "C" ? ItemType.Coin : ItemType.Soul,
                itemPurchaseCost = int.Parse(amount),
            },
            _ => StaticWeaponData.instance.CloneItem(int.Parse(cell)),
        };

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
