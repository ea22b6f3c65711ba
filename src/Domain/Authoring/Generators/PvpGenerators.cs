/*
 * Writes the source text and the game sheets for medal skills, daily win rewards and
 * player-versus-player missions. Each generator joins a design sheet, which can be exported from
 * the game's own data, with row functions for the text and for the sheet. Both outputs of the win
 * rewards read their cells through Victories and StepRewards. The mission sheet is turned on its
 * side: its columns are missions and its rows are targets or rewards, which IsReward tells apart
 * by their line. Column c therefore stands for mission c - 1 in MissionLines and Mission.
 */
namespace GreyBastion.Domain;

/// <summary>The generators of the player-versus-player tables.</summary>
internal static class PvpGenerators
{
    private const string Medal = "tempMedalSkill";
    /// <summary>
    /// Steps counts the reward tiers of a mode, RewardLines the lines at the end of the mission
    /// sheet that hold rewards, and Requirements is the position of the requires column in medals.
    /// </summary>
    private const int Steps = 3,
        RewardLines = 3,
        Requirements = 15;

    /// <summary>The fields of a medal from its sixth column on.</summary>
    private static readonly string[] decimals =
    [
        "AffectArea",
        "AffectAreaPerLevel",
        "Power",
        "PowerPerLevel",
        "Duration",
        "DurationPerLevel",
        "SkillCD",
        "SkillCDPerLevel",
        "CaptureSpeedByPerent",
    ];

    /// <summary>
    /// The export writes true, 0, 0 and 0 for active, cost, captureSpeed and killBonus instead of
    /// reading them from the skill. These columns and id go into the source text but have no cell
    /// in the game sheet.
    /// </summary>
    private static readonly DesignSheet medals = new(
        "MedalSkillList",
        "medal id active cost timed area areaGrowth power powerGrowth lasts lastsGrowth wait waitGrowth captureSpeed killBonus requires",
        static () =>
            PvpSkillRequirement.Pvp_MedalSkillList.Select(
                static object[] (skill) =>
                    [
                        skill.Medal,
                        (int)skill.Medal,
                        "true",
                        0,
                        skill.IsAffectedByTime ? "true" : "false",
                        skill.AffectArea,
                        skill.AffectAreaPerLevel,
                        skill.Power,
                        skill.PowerPerLevel,
                        skill.Duration,
                        skill.DurationPerLevel,
                        skill.SkillCD,
                        skill.SkillCDPerLevel,
                        0,
                        0,
                        string.Join(',', skill.Requirement),
                    ]
            )
    );

    /// <summary>
    /// The steps spread over step1 to step3, so a mode needs exactly three of them, or victories
    /// would leave column 4. Rewards inside a step are joined by @ and their id and amount by a
    /// comma, as in 8001,5@8002,1.
    /// </summary>
    private static readonly DesignSheet wins = new(
        "PvpDailyRewardList",
        "mode step1 step2 step3 victories",
        static () =>
            StaticPvpRewardsData.WinReward.Select(
                static object[] (mode) =>
                    [
                        mode.Key,
                        .. mode.Value.Select(static step => string.Join('@', step.Reward.Select(RewardGenerators.Cell))),
                        string.Join(',', mode.Value.Select(static step => step.GainRequirement)),
                    ]
            )
    );

    private static readonly DesignSheet missions = new("PvpMissionDataList", Export: ExportMissions)
    {
        Hint = " The last three lines are the rewards, so a final line feed turns the first of them into a target row.",
    };

    public static TableGenerator Medals { get; } =
        new(
            "Tool_MedalSkillGenerator",
            new SourceText(
                "PvpMedalSkillOutput.txt",
                medals,
                static row =>
                    [
                        "tempMedalSkill = new PVP_MedalSkillEffectClass();",
                        .. row.Assign(Medal, 0, "_medel = MedalType.", "MedalID", "isActive = ", "SP", "IsAffectedByTime = "),
                        .. decimals.Select((field, index) => $"{Medal}.{field} = {row.Decimal(5 + index)}f;"),
                        .. row.Assign(Medal, 14, "KillPeopleBounesPoint"),
                        "Pvp_MedalSkillList.Add(tempMedalSkill._medel, tempMedalSkill);",
                    ]
            )
        )
        {
            // The column list has to follow the order of the cells, because Locate in NewSheet
            // finds the design cell by the position of the game column. The eight numbers come
            // from columns 5 to 12, so captureSpeed in column 13 stays out.
            Sheets =
            [
                GameSheet.Of(
                    "Medals",
                    medals,
                    [0, 4, 5, 6, 7, 8, 9, 10, 11, 12, Requirements],
                    static row =>
                        [
                            row.Named<MedalType>(0),
                            bool.TryParse(row[4], out var isTimed)
                                ? GameSheet.Blank(isTimed ? 1 : 0)
                                : throw row.Error(4, "it must be true or false"),
                            .. Enumerable.Range(5, 8).Select(column => (object)row.Number(column)),
                            row.Optional(Requirements).Length == 0 ? "" : string.Join(',', row.Ints(Requirements)),
                        ]
                ),
            ],
        };

    public static TableGenerator WinRewards { get; } =
        new(
            "Tool_PvpDailyRewardGenerator",
            new SourceText(
                "PvpDailyReward.txt",
                wins,
                static row =>
                    [
                        "",
                        "tempRewardList = new List<RewardDetail>();",
                        .. Enumerable.Range(1, Steps).SelectMany(step => StepLines(row, step)),
                        $"_GetWinReward.Add(MultiPlayMode.{row[0]}, tempRewardList);",
                    ]
            )
        )
        {
            // One design row becomes three game rows, one for each step. Step 2 of a row with
            // 5,10,20 in victories gives the mode, 10 and the rewards of step2.
            Sheets =
            [
                new(
                    "WinRewards",
                    wins,
                    static rows =>
                        rows.SelectMany(static row =>
                            Enumerable
                                .Range(1, Steps)
                                .Select(step => new GameSheetRow(
                                    row,
                                    [0, 4, step],
                                    [
                                        row.Named<MultiPlayMode>(0),
                                        row.Int(4, Victories(row, step)),
                                        row.Rewards(step, StepRewards(row, step)),
                                    ]
                                ))
                        )
                )
                {
                    // The mode stands in the first cell of three rows, so that cell does not tell
                    // rows apart.
                    KeyCells = 0,
                },
            ],
        };

    public static TableGenerator Missions { get; } =
        new("Tool_PvpMissionDataGenerator", new SourceText("PvpMissionDataOutput.txt", missions, static row => ["", .. MissionLines(row)]))
        {
            // The head row alone decides which columns are missions. Take(1) lets an empty sheet
            // give no rows, where reading rows[0] would throw.
            Sheets =
            [
                new(
                    "PvpMissions",
                    missions,
                    static rows => rows.Take(1).SelectMany(head => Filled(head).Select(column => Mission(rows, column)))
                ),
            ],
        };

    private static string Victories(DesignRow row, int step) => row.Split(4, ',', Steps)[step - 1];

    private static IEnumerable<(string Id, string Amount)> StepRewards(DesignRow row, int step) =>
        row.Split(step, '@').Select(reward => row.Pair(step, reward));

    private static string[] StepLines(DesignRow row, int step) =>
        [
            "tempRewardDetail = new RewardDetail();",
            .. StepRewards(row, step)
                .SelectMany(
                    static IEnumerable<string> (reward) =>
                        [
                            "tempReward = new AddReward();",
                            $"tempReward.RewardID = {reward.Id};",
                            $"tempReward.RewardQuantity = {reward.Amount};",
                            "tempRewardDetail.Reward.Add(tempReward);",
                        ]
                ),
            $"tempRewardDetail.GainRequirement = {Victories(row, step)};",
            "tempRewardList.Add(tempRewardDetail); ",
        ];

    private static bool IsReward(DesignRow row) => row.Line > 1 && row.LinesAfter < RewardLines;

    private static IEnumerable<int> Filled(DesignRow row) =>
        Enumerable.Range(1, row.Count - 1).Where(column => row.Optional(column).Length > 0);

    /// <summary>
    /// The first line creates the missions and the later lines address them by index, so the head
    /// must be written before the others. A target of 0 below the head writes nothing.
    /// </summary>
    private static IEnumerable<string> MissionLines(DesignRow row)
    {
        if (IsReward(row))
            return Filled(row)
                .SelectMany(column =>
                    RewardGenerators.Lines([row.Pair(column, row[column])], "rewardClass", $"pvpMission[{column - 1}].reward")
                );
        if (row.Line > 1)
            return Enumerable
                .Range(1, row.Count - 1)
                .Where(column => row.Int(column) != 0)
                .Select(column => Target($"pvpMission[{column - 1}]", column));
        // Missions get their index from the order of the Add calls. With column 2 empty between 1
        // and 3, the mission of column 3 would land at index 1 while later lines address it as 2,
        // so a gap throws. Empty cells after the last filled one are ignored.
        return Enumerable
            .Range(1, Filled(row).LastOrDefault())
            .SelectMany(
                IEnumerable<string> (column) =>
                    row.Optional(column).Length == 0
                        ? throw row.Error(column, "an empty head cell would shift the later missions")
                        : ["tempClass = new PvpMissionClass();", Target("tempClass", column), " pvpMission.Add(tempClass);"]
            );

        string Target(string mission, int column) => $"{mission}.missionRequirement.Add(PvpMissionType.{row[0]},{row[column]});";
    }

    /// <summary>
    /// Column 3 becomes the row numbered 2, with its rewards and its non-zero targets each joined
    /// by commas. The second list says where a problem is reported: the reward cell points to the
    /// first reward line, or to the head if there is none.
    /// </summary>
    private static GameSheetRow Mission(List<DesignRow> rows, int column) =>
        new(
            [
                column - 1,
                string.Join(
                    ',',
                    rows.Where(row => IsReward(row) && row.Optional(column).Length > 0)
                        .Select(row => row.Rewards(column, [row.Pair(column, row[column])]))
                ),
                string.Join(
                    ',',
                    rows.Where(row => !IsReward(row) && row.IntOr(column) != 0)
                        .Select(row => $"{row.Named<PvpMissionType>(0)}×{row.Int(column)}")
                ),
            ],
            [(rows[0], column), (rows.Find(IsReward) ?? rows[0], column), (rows[0], column)]
        );

    /// <summary>
    /// Rows follow the enum, and its first value becomes the head line. A mission without a target
    /// of some kind gets 0 rather than an empty cell, which keeps the head free of gaps.
    /// </summary>
    private static IEnumerable<object[]> ExportMissions()
    {
        var all = StaticPvpMissionData.pvpMission;
        foreach (var kind in Enum.GetValues<PvpMissionType>())
            yield return
            [
                kind,
                .. all.Select(mission => (object)(mission.missionRequirement.FirstOrDefault(target => target.Kind == kind)?.Count ?? 0)),
            ];
        // Three reward rows are written even when they are empty, because IsReward counts lines
        // from the end.
        foreach (var place in Enumerable.Range(0, RewardLines))
            yield return
            [
                "Reward",
                .. all.Select(mission => place < mission.reward.Count ? RewardGenerators.Cell(mission.reward[place]) : ""),
            ];
    }
}
