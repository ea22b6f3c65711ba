/*
 * Builds the generators for guild contribution, guild missions and two ranking tables, each
 * writing source text and a game sheet from a design sheet. Guild sheets hold rewards in three
 * cells of id,amount: Cells writes them on export, and Rewards reads them back without the
 * padding. Ranking sheets hold two parallel lists instead, written by Ids and Amounts and read by
 * the row's Pairs. Lines turns the pairs of both into statements. Contribution, GuildMissions and
 * Ranks are the templates behind the public properties, and PvpGenerators uses Cell and Lines too.
 */
namespace GreyBastion.Domain;

/// <summary>The generators of the guild lists and the ranking rewards.</summary>
internal static class RewardGenerators
{
    private const int RewardCells = 3;

    public static TableGenerator GuildContribution { get; } =
        Contribution(
            new(
                "GuildContributionList",
                "contribution reward reward reward more",
                static () =>
                    StaticGuildContributionRewardsData.contributionRewards.Select(
                        static object[] (tier) => [tier.requirement, .. Cells(tier.rewards)]
                    )
            )
        );

    public static TableGenerator GuildDaily { get; } = GuildMissions<GuildDailyMissionEnum>("Daily", "dailyMissionData");

    public static TableGenerator GuildTeam { get; } = GuildMissions<GuildTeamMissionEnum>("Team", "teamMissionData");

    public static TableGenerator Ranking { get; } =
        Ranks("Tool_RankingRewardGenerator", "RankingReward", "RankingRewards", "tempItem", "tempItemList", "RankingReward");

    public static TableGenerator Season { get; } =
        Ranks("Tool_PvpRankingRewardGenerattor", "PvpRankingReward", "SeasonRewards", "itemClass", "tempList", "SeasonRankReward");

    /// <summary>
    /// Ids and Amounts must keep the same order, as entry n of one belongs to entry n of the other:
    /// 8001,5 and 8002,1 become 8001,8002 and 5,1.
    /// </summary>
    public static string Ids(IEnumerable<RewardsItemClass> rewards) => string.Join(',', rewards.Select(static reward => reward.ID));

    public static string Amounts(IEnumerable<RewardsItemClass> rewards) => string.Join(',', rewards.Select(static reward => reward.Value));

    public static string Cell(RewardsItemClass reward) => $"{reward.ID},{reward.Value}";

    /// <summary>The statements that add rewards to a list.</summary>
    public static IEnumerable<string> Lines(IEnumerable<(string Id, string Amount)> rewards, string variable, string list) =>
        rewards.SelectMany(
            IEnumerable<string> (reward) =>
                [
                    $"{variable} = new RewardsItemClass();",
                    $"{variable}.ID = {reward.Id};",
                    $"{variable}.Value = {reward.Amount};",
                    $"{list}.Add({variable});",
                ]
        );

    /// <summary>
    /// Fewer than three rewards are filled up with 0, which Rewards passes over because it parses
    /// as a plain number: one reward gives 8001,5 then 0 and 0. Beyond three nothing is cut, and
    /// the extra cells follow. Math.Max keeps Repeat from a negative count, which would throw.
    /// </summary>
    private static IEnumerable<string> Cells(IReadOnlyList<RewardsItemClass> rewards) =>
        rewards.Select(Cell).Concat(Enumerable.Repeat("0", Math.Max(0, RewardCells - rewards.Count)));

    /// <summary>The rewards of a row's three reward cells.</summary>
    private static IEnumerable<(string, string)> Rewards(DesignRow row, int firstColumn) =>
        Enumerable
            .Range(firstColumn, RewardCells)
            .Where(column => !int.TryParse(row[column], out _))
            .Select(column => row.Pair(column, row[column]));

    /// <summary>
    /// The same for the game's sheet, with further rewards behind them: from the row, where anything else is a note, or from the game if
    /// the design sheet ends before.
    /// </summary>
    private static string AllRewards(DesignRow row, int firstColumn, string gameSheet)
    {
        // The width of the whole sheet decides, not that of this row: in a sheet with more
        // columns, a short row simply has no further rewards. In a sheet without them, the fourth
        // and later rewards come from the game's row with the same key, so they survive a new run.
        var further =
            row.SheetWidth > firstColumn + RewardCells
                ? Enumerable.Range(0, row.Count).Skip(firstColumn + RewardCells).Select(column => row[column].Split(','))
                : Sheet
                    .Load(gameSheet)
                    .Where(old => old.Key == row.Int(0))
                    .SelectMany(static old => Cells(old.Rewards("rewards")).Skip(RewardCells))
                    .Select(static cell => cell.Split(','));
        // The filter keeps cells of exactly two whole numbers, so notes and the 0 padding fall
        // away.
        return row.Rewards(
            firstColumn,
            Rewards(row, firstColumn)
                .Concat(
                    further
                        .Where(static parts => parts is [var id, var amount] && int.TryParse(id, out _) && int.TryParse(amount, out _))
                        .Select(static parts => (parts[0], parts[1]))
                )
        );
    }

    /// <summary>
    /// An empty line opens the text, and one more stands before each row's lines.
    /// </summary>
    private static SourceText GuildText(DesignSheet sheet, Func<DesignRow, string[]> lines) =>
        new(sheet.Name + ".txt", sheet, row => ["", .. lines(row)]) { Head = [""], HasFinalLineEnd = false };

    private static TableGenerator Contribution(DesignSheet sheet) =>
        new(
            "Tool_GuildContributionGenerator",
            GuildText(
                sheet,
                static row =>
                    [
                        "dataClass = new GuildContributionRewardsDataClass();",
                        $"dataClass.requirement = {row[0]};",
                        .. Lines(Rewards(row, 1), "tempReward", "dataClass.rewards"),
                        " contributionRewards.Add(dataClass);",
                    ]
            )
        )
        {
            // The sheet takes further rewards through AllRewards, while the text has those of the
            // three cells.
            Sheets =
            [
                GameSheet.Of("GuildContribution", sheet, [0, 1], static row => [row.Int(0), AllRewards(row, 1, "GuildContribution")]),
            ],
        };

    /// <summary>
    /// Names are built from the period: Daily gives the design sheet GuildDailyMissionList, the
    /// class GuildDailyMissionClass and the game sheet GuildDailyMissions. The text writes the enum
    /// as that name with Enum behind it and the sheet reads the kind as TKind, so the two must be
    /// the same enum.
    /// </summary>
    private static TableGenerator GuildMissions<TKind>(string period, string table)
        where TKind : struct, Enum
    {
        var name = $"Guild{period}Mission";
        var sheet = new DesignSheet(
            name + "List",
            "mission kind target reward reward reward",
            () => Sheet.Load(name + "s").Select(static object[] (row) => [.. row.Cells.Take(3), .. Cells(row.Rewards("rewards"))])
        );
        return new(
            $"Tool_{name}Generator",
            GuildText(
                sheet,
                row =>
                    [
                        $"tempClass = new {name}Class();",
                        .. row.Assign("tempClass", 0, "missionID", $"missionType = {name}Enum.", "TargetValue"),
                        .. Lines(Rewards(row, 3), "tempReward", "tempClass.rewards"),
                        $"{table}.Add(tempClass.missionID, tempClass);",
                    ]
            )
        )
        {
            Sheets =
            [
                GameSheet.Of(
                    name + "s",
                    sheet,
                    [0, 1, 2, 3],
                    row => [row.Int(0), row.Named<TKind>(1), row.Int(2), AllRewards(row, 3, name + "s")]
                ),
            ],
        };
    }

    /// <summary>
    /// The item and list arguments are variable names in the written statements, and table is what
    /// each finished list is added to.
    /// </summary>
    private static TableGenerator Ranks(string generator, string file, string gameSheet, string item, string list, string table)
    {
        var sheet = new DesignSheet(
            file + "List",
            "place items amounts",
            () =>
                Sheet
                    .Load(gameSheet)
                    .Select(static object[] (row) => [row.Key, Ids(row.Rewards("rewards")), Amounts(row.Rewards("rewards"))])
        );
        return new(
            generator,
            new SourceText(
                file + ".txt",
                sheet,
                row => ["", $"{list} = new List<RewardsItemClass>();", .. Lines(row.Pairs(1), item, list), $"{table}.Add({list});"]
            )
        )
        {
            // The key is the row's position from 0, not its place cell, which neither output
            // reads; moving a row therefore changes the rank it stands for.
            Sheets =
            [
                new(
                    gameSheet,
                    sheet,
                    static rows => rows.Select(static (row, place) => new GameSheetRow(row, [0, 1], [place, row.Rewards(1, row.Pairs(1))]))
                ),
            ],
        };
    }
}
