/*
 * Turns three design sheets into the source text that registers achievement rewards, contract
 * quests and master quests; master quests also get a game sheet. Contracts go through InputReward,
 * TaskCells and InputTask, which log a cell that matches no known form and carry on. Master quests
 * go through Amounts and Steps, shared by text and sheet; AddObjective then writes a step as code,
 * while StepCell writes it as part of a cell. Contracts and master quests find columns by name,
 * achievements by position.
 */
namespace GreyBastion.Domain;

/// <summary>The generators of achievements, contract quests and master quests.</summary>
internal static class QuestGenerators
{
    /// <summary>
    /// BOSS in an amount cell stands for -1, and GEM in a reward cell stands for one game gem.
    /// </summary>
    private const string Boss = "BOSS",
        Gem = "GEM";
    private const int Tasks = 5;

    /// <summary>
    /// The export writes one amount per entry in this order, so the entries must stand as coins,
    /// souls and gems do in masters. Amounts reads them back by column name.
    /// </summary>
    private static readonly (ItemType Kind, Column Column)[] currencies =
    [
        (ItemType.Coin, "coins"),
        (ItemType.Soul, "souls"),
        (ItemType.GameGem, "gems"),
    ];

    /// <summary>A reward's number is its key in the quest. The targets of the tasks follow, each with its amount.</summary>
    private static readonly DesignSheet contracts = new("QuestList", "quest kind level difficulty room reward2 reward3 reward4 targets");

    /// <summary>
    /// The steps column is the last named one, and a quest's steps run on from there, one to a
    /// cell, to the end of the row. A currency the quest does not give is exported as 0, which
    /// Amounts leaves out again.
    /// </summary>
    private static readonly DesignSheet masters = new(
        "MasterQuest",
        "quest after floor level kind priority coins souls gems steps",
        static () =>
            Sheet
                .Load("MasterQuests")
                .Select(
                    static object[] (row) =>
                        [
                            row.Key,
                            row["after"],
                            row["floor"],
                            row["level"],
                            row.Text("kind"),
                            row.Text("priority"),
                            .. currencies.Select(currency =>
                                (object)row.Amounts<ItemType>("rewards").FirstOrDefault(reward => reward.Kind == currency.Kind).Amount
                            ),
                            .. row.List("steps", '@'),
                        ]
                )
    )
    {
        Rule = RowRule.TrimmedRow,
    };

    public static TableGenerator Achievements { get; } =
        new(
            "Tool_AchievementGenerator",
            new SourceText(
                "AchievementOutput.txt",
                new("AchievementList") { Rule = RowRule.EveryLine },
                static row =>
                    [
                        "",
                        $"#region Achievement {(AchievementType)row.Line};",
                        "",
                        "reward = new UserAchievementReward ();",
                        "reward.rewardMap = new Dictionary<int, GameItem> ();",
                        "",
                        .. Enumerable
                            .Range(0, row.Count)
                            .Select(column =>
                                $"item = new GameItem ();\titem.itemId = {row.Entry(column, row[column])};\treward.rewardMap.Add ({column}, item);\t"
                            ),
                        "",
                        $"achievementMap.Add (AchievementType.{(AchievementType)row.Line}, reward);",
                        "",
                        "#endregion",
                        "",
                    ]
            )
            {
                // The row statements assign to reward and item without declaring them, so the
                // declarations have to come first, and once.
                Head =
                [
                    "",
                    "achievementMap = new Dictionary<AchievementType, UserAchievementReward> ();",
                    "UserAchievementReward reward = new UserAchievementReward ();",
                    "GameItem item = new GameItem ();",
                    "",
                ],
                Tail = [""],
            }
        );

    /// <summary>
    /// Rewards use keys 2 to 4, the numbers in their column names. Tasks are numbered before
    /// unreadable pairs drop out, so with an empty first pair the second still gets key 2.
    /// </summary>
    public static TableGenerator Contracts { get; } =
        new(
            "Tool_QuestGenerator",
            new SourceText(
                "QuestListOutput.txt",
                contracts,
                static row =>
                    [
                        "quest = new GameQuest();",
                        .. row.Assign("quest", "quest", "questId"),
                        $"quest.questType = QuestType.{row.Named<QuestType>("kind")};",
                        .. row.Assign("quest", "level", "suggestedLv", "gameQuestDifficulty", "targetRoomId"),
                        "quest.questPriority = QuestPriority.ContactQuest;",
                        .. Enumerable.Range(2, 3).SelectMany(position => InputReward(row, position)),
                        .. TaskCells(row).SelectMany(static (task, index) => InputTask(task.Target, task.Amount, index + 1)),
                        "contractMissionMap.Add(quest.questId, quest);",
                    ]
            )
        );

    /// <summary>
    /// The AddReward and AddObjective statements name no quest; their place after GenQuest ties
    /// them to it.
    /// </summary>
    public static TableGenerator MasterQuests { get; } =
        new(
            "Tool_MasterQuestGenerator",
            new SourceText(
                "MasterQuestOutput.txt",
                masters,
                static row =>
                    [
                        $"GenQuest({row["quest"]}, {row["after"]}, {row["floor"]}, {row["level"]}, QuestType.{row["kind"]}, QuestPriority.{row["priority"]});",
                        .. Amounts(row).Select(static reward => $"AddReward({reward.Amount}, ItemType.{reward.Kind});"),
                        .. Steps(row).Select(static step => AddObjective(step.Parts)),
                    ]
            )
        )
        {
            // Amounts from three columns share one cell, which is traced back to coins. Each step
            // carries its own column into StepCell, so a bad step can be told by its exact cell.
            Sheets =
            [
                GameSheet.Of(
                    "MasterQuests",
                    masters,
                    ["quest", "after", "floor", "level", "kind", "priority", "coins", "steps"],
                    static row =>
                        [
                            row.Int("quest"),
                            GameSheet.Blank(row.Int("after")),
                            GameSheet.Blank(row.Int("floor")),
                            row.Int("level"),
                            row.Named<QuestType>("kind"),
                            row.Named<QuestPriority>("priority"),
                            string.Join(',', Amounts(row).Select(static reward => $"{reward.Kind}×{reward.Amount}")),
                            string.Join('@', Steps(row).Select(step => StepCell(row, step.Column, step.Parts))),
                        ]
                ) with
                {
                    FixedCells = 1,
                },
            ],
        };

    /// <summary>
    /// A blank cell writes nothing. C#500 gives 500 coins, S#20 gives 20 souls, GEM gives one gem,
    /// and a whole number is an item id whose type comes from KindOf. The position is both part of
    /// the column name and the key in the quest.
    /// </summary>
    private static string[] InputReward(DesignRow row, int position)
    {
        Column column = $"reward{position}";
        if (string.IsNullOrWhiteSpace(row[column]))
            return [];
        var fields = row[column] switch
        {
            ['C', ..] => Amount(ItemType.Coin, row.Whole(column, row.Split(column, '#', 2)[1])),
            ['S', ..] => Amount(ItemType.Soul, row.Whole(column, row.Split(column, '#', 2)[1])),
            var cell when cell.Trim() == Gem => Amount(ItemType.GameGem, "1"),
            var cell when int.TryParse(cell, out var id) => [$"reward.itemId = {id};", $"reward.itemType = ItemType.{KindOf(id)};"],
            _ => [],
        };
        // No fields means that no pattern matched the cell. It is then logged, generation goes on,
        // and the map gets no entry at this position.
        if (fields.Length > 0)
            return ["reward = new GameItem();", .. fields, $"quest.questRewardMap.Add({position}, reward);"];
        Debug.LogError("stop:" + row[column]);
        return ["reward = new GameItem();"];

        static string[] Amount(ItemType kind, string amount) =>
            [$"reward.itemType = ItemType.{kind};", $"reward.itemPurchaseCost = {amount};"];
    }

    /// <summary>
    /// The bounds are inclusive: 8999 is Material, 9001 is Consumable and 11999 is Weapon. An id
    /// outside the three ranges, such as 12000, is Equipment.
    /// </summary>
    private static ItemType KindOf(int itemId) =>
        itemId switch
        {
            >= 8000 and <= 8999 => ItemType.Material,
            >= 9001 and <= 9999 => ItemType.Consumable,
            >= 10000 and <= 11999 => ItemType.Weapon,
            _ => ItemType.Equipment,
        };

    /// <summary>
    /// Targets start at column 8 and each task takes two cells, so the fifth pair sits in columns
    /// 16 and 17. A row of 12 cells gives the pairs at 8 and 10; a pair cut off by the end of the
    /// row is left out.
    /// </summary>
    private static IEnumerable<(string Target, string Amount)> TaskCells(DesignRow row) =>
        Enumerable
            .Range(0, Tasks)
            .Select(task => row.NumberOf("targets") + 2 * task)
            .Where(column => column + 1 < row.Count)
            .Select(column => (row[column], row[column + 1]));

    /// <summary>
    /// The result is null unless both cells are whole numbers, with BOSS read as -1. InputTask uses
    /// that to tell a task from a bad pair.
    /// </summary>
    private static RewardsItemClass? ReadTask(string target, string amount) =>
        int.TryParse(target, out var id) && int.TryParse(amount == Boss ? "-1" : amount, out var count)
            ? new() { ID = id, Value = count }
            : null;

    private static string[] InputTask(string target, string amount, int position)
    {
        if (ReadTask(target, amount) is { } task)
            return
            [
                "task = new GameTask();",
                $"task.gameTaskReqId = {task.ID};",
                $"task.gameTaskReqNumber = {task.Value};",
                $"quest.gameTargetMap.Add({position}, task);",
            ];
        // An empty pair passes silently, as an unused task. A half-filled pair is logged with
        // warn, a full but unreadable one with error task.
        if (target.Length + amount.Length > 0)
            Debug.LogError($"{(target.Length == 0 || amount.Length == 0 ? "warn" : "error task")}:{target},{amount},{position}");
        return [];
    }

    /// <summary>
    /// A blank cell counts as 0, and 0 drops out, so neither output mentions a currency the quest
    /// does not give.
    /// </summary>
    private static IEnumerable<(ItemType Kind, int Amount)> Amounts(DesignRow row) =>
        currencies
            .Select(currency => (currency.Kind, Amount: string.IsNullOrWhiteSpace(row[currency.Column]) ? 0 : row.Int(currency.Column)))
            .Where(static reward => reward.Amount != 0);

    /// <summary>
    /// Empty cells between steps are skipped, but each step keeps its real column. AddObjective and
    /// StepCell read parts 0 to 3.
    /// </summary>
    private static IEnumerable<(int Column, string[] Parts)> Steps(DesignRow row) =>
        Enumerable
            .Range(0, row.Count)
            .Skip(row.NumberOf("steps"))
            .Where(column => row.Optional(column).Length > 0)
            .Select(column => (column, Array.ConvertAll(row.Split(column, ',', 4), static part => part.Trim())));

    /// <summary>
    /// Purchase,Coin,5,1 gives AddObjective(QuestType.Purchase,(int) ItemType.Coin,5,1);. A numeric
    /// target needs no cast, and a name under another kind is taken as an NPCType.
    /// </summary>
    private static string AddObjective(string[] step)
    {
        var cast =
            int.TryParse(step[1], out _) ? ""
            : step[0] == nameof(QuestType.Purchase) ? "(int) ItemType."
            : "(int) NPCType.";
        return $"AddObjective(QuestType.{step[0]},{cast}{step[1]},{step[2]},{step[3]});";
    }

    /// <summary>
    /// The target is chosen as in AddObjective, so a new kind of named target has to be added to
    /// both. Here the names are also read as enum values and the last two parts as integers.
    /// </summary>
    private static string StepCell(DesignRow row, int column, string[] step)
    {
        var kind = row.Named<QuestType>(column, step[0]);
        object target =
            int.TryParse(step[1], out var id) ? id
            : kind == QuestType.Purchase ? row.Named<ItemType>(column, step[1])
            : row.Named<NPCType>(column, step[1]);
        return $"{kind},{target},{row.Int(column, step[2])},{row.Int(column, step[3])}";
    }
}
