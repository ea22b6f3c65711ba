/*
 * Turns the design sheets of the co-op modes into C# statements that fill the game's tables. Each
 * generator joins an output file name, a sheet and a function that returns the lines for one row;
 * DesignRow reads the cells by number, and most malformed ones stop the run with a SheetException.
 * The lines assign to variables such as tempClass, tempList and coopClass without declaring them,
 * so the code that receives the text must do that. Missions also produces a sheet for the game
 * from the same rows.
 */
namespace GreyBastion.Domain;

/// <summary>The generators of the co-operative modes.</summary>
internal static class CoopGenerators
{
    /// <summary>
    /// The variable's name in the generated code. Several templates below spell it out in their
    /// literals, so a change here must be made there too, or fields would be set on a different
    /// variable than the one created and added.
    /// </summary>
    private const string Temp = "tempClass";

    /// <summary>
    /// Must stay above Missions: static initializers run in textual order, and Missions would
    /// otherwise receive null. The 13 names and the 13 values of a row share one order, and their
    /// positions are the numbers used below, such as 9 for enemies and 10 for counts. Waves are
    /// joined with '@' because Waves and WavesCell split there.
    /// </summary>
    private static readonly DesignSheet missions = new(
        "CoopMissionNewList",
        "mission grade map mode cost mapId level power seconds enemies counts drops amounts",
        static () =>
            StaticCoopMissionNewData.coopMission_New.Values.Select(
                static object[] (mission) =>
                    [
                        mission.missionID,
                        mission.missionLevel,
                        mission.mapType,
                        mission.missionType,
                        mission.spend,
                        mission.mapID,
                        mission.preferLevel,
                        mission.preferPower,
                        mission.timeLimitBySec,
                        string.Join('@', mission.enemiesByWave.Select(RewardGenerators.Ids)),
                        string.Join('@', mission.enemiesByWave.Select(RewardGenerators.Amounts)),
                        RewardGenerators.Ids(mission.dropItem),
                        RewardGenerators.Amounts(mission.dropItem),
                    ]
            )
    );

    /// <summary>
    /// Column 0 lists the bosses, separated by '&amp;'; the eight fields take columns 1 to 8, and
    /// the drops of difficulties 0, 1 and 2 come from columns 9, 10 and 11. Each difficulty starts
    /// a new tempList, since otherwise all three would share one list. The table's key is
    /// mapSaveWave, from column 8.
    /// </summary>
    public static TableGenerator Bosses { get; } =
        new(
            "Tool_CoopBossDataGenerator",
            new SourceText(
                "CoopBossDataOutput.txt",
                new("CoopBossDataList"),
                static row =>
                    [
                        "tempClass = new CoopBossDataClass();",
                        .. row.AddEach("tempClass.bossId", 0, '&'),
                        .. row.Assign(
                            Temp,
                            1,
                            "playerLimit",
                            "timeLimit",
                            "preferLevel",
                            "mapType = CoopMapType.",
                            "waveLimit",
                            "spendTicket",
                            "difficultStar",
                            "mapSaveWave"
                        ),
                        .. Enumerable
                            .Range(0, 3)
                            .SelectMany(
                                IEnumerable<string> (difficulty) =>
                                    [
                                        "tempList = new List<int>();",
                                        .. row.AddEach("tempList", 9 + difficulty),
                                        $"tempClass.dropItemsID.Add((Difficulty){difficulty}, tempList);",
                                    ]
                            ),
                        "CoopBossData.Add(tempClass.mapSaveWave, tempClass);",
                    ]
            )
        );

    /// <summary>
    /// Column 0 serves as both Level and key: a 3 there gives "tempClass.Level = 3;" and
    /// "CoopDefData.Add(3, tempClass);". Columns 1 and 2 hold the other numbers, 3 to 6 the lists.
    /// </summary>
    public static TableGenerator Defence { get; } =
        new(
            "Tool_CoopDefenceGenerator",
            new SourceText(
                "CoopDefOutput.txt",
                new("CoopDefList"),
                static row =>
                    [
                        "",
                        "tempClass = new CoopDefClass();",
                        .. row.Assign(Temp, 0, "Level", "spendTicket", "ProtectHP"),
                        .. Lists(row, 3, "bossIds", "enemyIds", "enemyValues", "dropItems"),
                        "",
                        $"CoopDefData.Add({row[0]}, tempClass);",
                    ]
            )
        );

    /// <summary>
    /// In columns 6 to 8 a cell of exactly "0" stands for an empty list and writes no lines. The
    /// lists in columns 9 to 12 have no such rule, so a "0" there becomes "Add(0)". The map and
    /// mission types are checked against their enums, whereas a field with "=" in Assign is only
    /// checked for the form of a name.
    /// </summary>
    public static TableGenerator FirstMissions { get; } =
        new(
            "Tool_CoopMissionGenerator",
            new SourceText(
                "CoopMissionOutput.txt",
                new("CoopMissionList"),
                static row =>
                    [
                        "",
                        "tempClass = new CoopMissionClass();",
                        .. row.Assign(Temp, 0, "mapID"),
                        $"{Temp}.mapType = CoopMissionMap.{row.Named<CoopMissionMap>(1)};",
                        .. row.Assign(Temp, 2, "chapter"),
                        $"{Temp}.missionType = CoopMissionType.{row.Named<CoopMissionType>(3)};",
                        .. row.Assign(Temp, 4, "spendEnergy", "ProtectHP"),
                        .. ((string[])["bossIds", "enemyIds", "enemyValues"]).SelectMany(
                            (list, index) => row[6 + index] == "0" ? [] : Lists(row, 6 + index, list)
                        ),
                        .. Lists(row, 9, "basicItems", "basicValues", "dropItems", "dropValues"),
                        $"coopMission.Add({row[0]}, tempClass);",
                    ]
            )
        );

    /// <summary>
    /// Assign takes columns 0 to 8 in the order of its fields, so moving a field shifts what it
    /// reads. Waves expands the ids and the counts separately, while Pairs(11) joins the drops with
    /// their amounts in column 12.
    /// </summary>
    public static TableGenerator Missions { get; } =
        new(
            "Tool_CoopMission_NewGenerator",
            new SourceText(
                "CoopMissionNewOutput.txt",
                missions,
                static row =>
                    [
                        "",
                        "coopClass = new CoopMissionDataClass_New();",
                        .. row.Assign(
                            "coopClass",
                            0,
                            "missionID",
                            "missionLevel = LevelGrade.",
                            "mapType = CoopMissionMap.",
                            "missionType = CoopMissionType.",
                            "spend",
                            "mapID",
                            "preferLevel",
                            "preferPower",
                            "timeLimitBySec"
                        ),
                        "coopClass.enemyIDByWave = new List<List<int>>();",
                        .. Waves(row, 9, "enemyID"),
                        .. Waves(row, 10, "enemyValue"),
                        .. RewardGenerators.Lines(row.Pairs(11), "itemClass", "coopClass.dropItem"),
                        "coopMission_New.Add(coopClass.missionID, coopClass);",
                    ]
            )
        )
        {
            // The numbers name the design columns behind the cells, so both lists need the same
            // length and order. Column 5 comes before 4 in both. Columns 10 and 12 are absent
            // because their amounts are folded into the cells of 9 and 11: drops "5,6" with
            // amounts "1,2" become "5×1,6×2".
            Sheets =
            [
                GameSheet.Of(
                    "CoopMissions",
                    missions,
                    [0, 1, 2, 3, 5, 4, 6, 7, 8, 9, 11],
                    static row =>
                        [
                            row.Int(0),
                            row.Named<LevelGrade>(1),
                            row.Named<CoopMissionMap>(2),
                            row.Named<CoopMissionType>(3),
                            row.Int(5),
                            row.Int(4),
                            row.Int(6),
                            row.Int(7),
                            row.Int(8),
                            WavesCell(row),
                            row.Rewards(11, row.Pairs(11)),
                        ]
                ) with
                {
                    FixedCells = 1,
                },
            ],
        };

    /// <summary>
    /// The names must follow the order of the columns: from column 3, four names read columns 3 to
    /// 6. The lines only add to lists, so they must come after the one that creates tempClass.
    /// </summary>
    private static IEnumerable<string> Lists(DesignRow row, int firstColumn, params string[] lists) =>
        lists.SelectMany((list, index) => row.AddEach($"{Temp}.{list}", firstColumn + index));

    /// <summary>
    /// For the name "enemyID", a cell "5,6@7" gives a list with 5 and 6, added to
    /// coopClass.enemyIDByWave, then a second list with 7. The name forms both the variable and the
    /// field. A new list per wave keeps the waves from sharing one.
    /// </summary>
    private static IEnumerable<string> Waves(DesignRow row, int column, string name) =>
        row.Split(column, '@')
            .SelectMany(
                IEnumerable<string> (wave) =>
                    [
                        $"{name}_Wave = new List<int>();",
                        .. wave.Split(',').Select(entry => $"{name}_Wave.Add({entry});"),
                        $"coopClass.{name}ByWave.Add({name}_Wave);",
                    ]
            );

    /// <summary>
    /// Merges columns 9 and 10 into one cell: ids "5,6@7" and counts "2,1@4" become "5×2,6×1@7×4".
    /// </summary>
    private static string WavesCell(DesignRow row)
    {
        // The ids are split first because their numbers of waves and entries set the minimum for
        // the counts. Zip stops at the shorter side without a word, so these minimums are what
        // turns a missing count into an error: ids "5,6" with counts "2" throw instead of losing
        // enemy 6. Surplus counts are dropped.
        var waves = Array.ConvertAll(row.Split(9, '@'), static wave => wave.Split(','));
        return string.Join(
            '@',
            waves.Zip(row.Split(10, '@', waves.Length), (ids, counts) => row.Rewards(9, ids.Zip(row.Split(10, counts, ',', ids.Length))))
        );
    }
}
