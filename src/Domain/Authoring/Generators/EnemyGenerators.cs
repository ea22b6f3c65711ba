/*
 * Turns two design sheets, one of bosses and one of the floors' enemy groups, into lines of C#
 * source and into rows for the game's own tables. Each generator pairs a source text with a game
 * sheet that reads the same design sheet, so a change to the columns must be followed in the
 * export, the source lines and the cells. Columns go by number alone, as neither sheet names them.
 * Static fields are set from top to bottom, so the sheets must stay above the generators that take
 * them.
 */
namespace GreyBastion.Domain;

/// <summary>The generators of the bosses and the floors' enemy groups.</summary>
internal static class EnemyGenerators
{
    /// <summary>
    /// The export puts the element first and the fourteen listed columns after it, so element is
    /// column 0, boss 1, level 2 and model 14. Bosses counts on these numbers.
    /// </summary>
    private static readonly DesignSheet bossList = new(
        "BossList",
        Export: static () =>
            Sheet
                .Load("Bosses")
                .Select(
                    static object[] (row) =>
                        [
                            row.Named<ElementType>("element"),
                            .. "boss level hp attack defence critical criticalDamage fire ice light fireResist iceResist lightResist model"
                                .Split(' ')
                                .Select(column => (object)row[column]),
                        ]
                )
    )
    {
        // Blank lines and lines that begin with # count as rows too, so a heading line would be
        // read as a boss.
        Rule = RowRule.EveryLine,
    };

    private static readonly DesignSheet groupList = new(
        "FloorEnemyGroupList",
        Export: static () => Sheet.Load("EnemyGroups").Select(static row => row.Cells)
    )
    {
        Rule = RowRule.EveryLine,
    };

    /// <summary>
    /// The source text names columns 0 to 13 in the sheet's order; column 14, the model, goes only
    /// to the game's table.
    /// </summary>
    public static TableGenerator Bosses { get; } =
        new(
            "Tool_BossDataGenerator",
            new SourceText(
                "BossDataOutput.txt",
                bossList,
                static row =>
                    [
                        "",
                        $"#region Boss {row[1]};",
                        "boss = new BossData ();",
                        "",
                        .. row.Assign(
                            "boss",
                            0,
                            "element = ElementType.",
                            "id",
                            "level",
                            "hp",
                            "attack",
                            "defense",
                            "critialChance",
                            "criticalDamage",
                            "fireDamage",
                            "iceDamage",
                            "thunderDamage",
                            "fireResist",
                            "iceResist",
                            "thunderResist"
                        ),
                        "",
                        "bossMap.Add (boss.id, boss);",
                        "#endregion",
                        "",
                    ]
            )
            {
                Head = ["", "bossMap = new Dictionary<int, BossData> ();", "BossData boss = new BossData ();", ""],
                Tail = [""],
            }
        )
        {
            // The column numbers and the cells must keep the same order, because Convert uses the
            // numbers to place errors and to find cells that the design sheet lacks. If the sheet
            // has only 14 columns, column 14 is beyond its width and cell 12 keeps the game's
            // model.
            Sheets =
            [
                GameSheet.Of(
                    "Bosses",
                    bossList,
                    [1, 2, 0, 3, 4, 5, 8, 9, 10, 11, 12, 13, 14, 6, 7],
                    static row =>
                        [
                            row.Int(1),
                            row.Int(2),
                            row.Named<ElementType>(0),
                            .. ((int[])[3, 4, 5, 8, 9, 10, 11, 12, 13, 14, 6, 7]).Select(column => GameSheet.Blank(row.IntOr(column))),
                        ]
                ) with
                {
                    FixedCells = 1,
                },
            ],
        };

    public static TableGenerator Groups { get; } =
        new(
            "Tool_FloorEnemyGroupGenerator",
            new SourceText("FloorEnemyGroupDataOutput.txt", groupList, GroupLines)
            {
                Head =
                [
                    "",
                    "floorEnemyGroupMap = new Dictionary<int, EnemyGroupData> ();",
                    "EnemyGroupData enemyGroup = new EnemyGroupData ();",
                    "",
                ],
                Tail = [""],
            }
        )
        {
            // With two enemies and three rates, the third rate is dropped; with fewer rates than
            // enemies, the rates stay as they are.
            Sheets =
            [
                GameSheet.Of(
                    "EnemyGroups",
                    groupList,
                    [0, 1, 2],
                    // The game would draw an enemy for a rate that has none.
                    static row =>
                        [row.Int(0), string.Join(',', row.Ints(1)), string.Join(',', row.Ints(2).Take(row.Ints(1).Length))]
                ) with
                {
                    FixedCells = 1,
                },
            ],
        };

    private static string[] GroupLines(DesignRow row)
    {
        var (enemies, rates) = (row.Split(1).Length, row.Split(2).Length);
        // Uneven counts are only logged: the lines below are still made, with both lists in full.
        if (enemies != rates)
            Debug.LogError($"FloorEnemyGroup field not same, enemyIdCount: {enemies} spawningRateCount: {rates}");
        return
        [
            "",
            $"#region FloorEnemyGroupMap {row[0]};",
            "enemyGroup = new EnemyGroupData ();",
            "",
            $"enemyGroup.floorId = {row[0]};",
            .. Fill("enemyGroup.enemyIds", 1),
            .. Fill("enemyGroup.spawningRates", 2),
            "",
            "floorEnemyGroupMap.Add (enemyGroup.floorId, enemyGroup);",
            "#endregion",
            "",
        ];

        // Blanks are taken out of the added lines only, since the first line needs the one after
        // "new".
        string[] Fill(string list, int column) =>
            [$"{list} = new List<int>();", .. row.AddEach(list, column).Select(static line => line.Replace(" ", ""))];
    }
}
