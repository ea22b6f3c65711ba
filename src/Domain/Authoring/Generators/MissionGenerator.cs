/*
 * Turns the mission design sheet into the source text that registers missions and their loot, and
 * into game sheets for missions, mission loot and rare loot. The row functions in Missions read
 * cells by position, so the column names of list, the column numbers and Export must keep one
 * order. Id joins floor and area into the key that mission and loot rows share, while RareLoot
 * gathers rows by floor instead. General loot is written from a design sheet of its own. Export
 * goes the other way and rebuilds the design rows from the game's data.
 */
using System.Text.RegularExpressions;

namespace GreyBastion.Domain;

/// <summary>The generator of the tower's missions and their loot.</summary>
internal static partial class MissionGenerator
{
    private const string LootFile = "Mission3on1List.txt";
    /// <summary>
    /// Rare is the position of the rare column in list. Sessions fixes how many mission cells a
    /// RareLoot row has after its floor.
    /// </summary>
    private const int Sessions = 5,
        Rare = 10;

    /// <summary>The columns of the main prize, the drops, the boxes and the chest.</summary>
    private static readonly int[] prizes = [7, 14, 15, 8, 9, 16];

    /// <summary>
    /// Positions count from 0: floor is 0, main is 7, rare is 10 and card is 17. A column put in
    /// the middle shifts the numbers used in Missions, prizes, Rare and the order of values in
    /// Export.
    /// </summary>
    private static readonly DesignSheet list = new(
        "MapMissionList",
        "floor area kind target needed challenge another main box1 box2 rare room battles lootLevel drop1 drop2 chest card",
        Export
    );

    public static TableGenerator Missions { get; } =
        new(
            "Tool_MapMissionGenerator",
            new SourceText(
                "MissionMapList.txt",
                list,
                static row =>
                    [
                        $"AddNewMission({row[0]},{row[1]}, QuestType.{row[2]}, {row[11]}, {row[3]}, {row[4]}, QuestCounterType.{row[5]}, QuestCounterType.{row[6]});",
                    ]
            ),
            new SourceText(LootFile, list, static row => [$"mainLootMap.Add({Id(row)}, {row[7]});"]),
            new SourceText(LootFile, list, static row => [$"AddMission3on1Box({Id(row)},{row[8]},{row[9]});"]),
            new SourceText(
                LootFile,
                list,
                static row => int.TryParse(row[Rare], out var rare) ? [$"rare3on1Map.Add({Id(row)}, {rare});"] : []
            )
        )
        {
            First = new("GenerateGeneralLoot", new SourceText("GeneralLoot.txt", new("FloorLoot"), GeneralLoot)),
            Sheets =
            [
                GameSheet.Of(
                    "Missions",
                    list,
                    [1, 2, 5, 6, 12, 3, 4, 11],
                    static row =>
                        [
                            Id(row),
                            row.Named<QuestType>(2),
                            row.Named<QuestCounterType>(5),
                            row.Named<QuestCounterType>(6),
                            row.IntOr(12, 10),
                            GameSheet.Blank(row.Int(3)),
                            GameSheet.Blank(row.Int(4)),
                            row.Int(11) == StaticFloorPlanData.RoomOf(row.Int(0), row.Int(1)) ? "" : row.Int(11),
                        ]
                ) with
                {
                    FixedCells = 1,
                },
                GameSheet.Of(
                    "MissionLoot",
                    list,
                    [1, 13, .. prizes, 17],
                    static row =>
                        [Id(row), row.IntOr(13, 1), .. prizes.Select(column => Prize(row, column)), GameSheet.Blank(row.IntOr(17))]
                ) with
                {
                    FixedCells = 1,
                },
                new("RareLoot", list, static rows => rows.GroupBy(static row => row.Int(0)).Select(RareLoot)) { FixedCells = 1 },
            ],
        };

    private static int Id(DesignRow row) => MissionIds.MakeMissionId(1, row.Int(0), row.Int(1));

    /// <summary>
    /// An empty cell passes, because the whole pattern is optional. 8001@3%50 passes too, while
    /// 8001%50@3 throws, since the level has to come before the chance.
    /// </summary>
    private static string Prize(DesignRow row, int column) =>
        PrizeCell().IsMatch(row.Optional(column))
            ? row.Optional(column)
            : throw row.Error(column, "a prize is written as item, item@level or item%chance");

    /// <summary>
    /// Areas 1 to 5 get a cell each, in order, and a missing one counts as 0. If a floor repeats an
    /// area, its first row counts. The second list pairs each cell with the design cell it came
    /// from; a missing mission borrows the floor's first row, so that a problem there can still be
    /// located.
    /// </summary>
    private static GameSheetRow RareLoot(IGrouping<int, DesignRow> floor)
    {
        var missions = Enumerable.Range(1, Sessions).Select(session => floor.FirstOrDefault(row => row.Int(1) == session)).ToArray();
        return new(
            [floor.Key, .. missions.Select(static row => GameSheet.Blank(row?.IntOr(Rare) ?? 0))],
            [(floor.First(), 0), .. missions.Select(row => (row ?? floor.First(), Rare))]
        );
    }

    /// <summary>
    /// Loot rows drive the loop, so a mission without a row in MissionLoot is not exported. A
    /// mission absent from rareLootMap gives 0 for its rare loot.
    /// </summary>
    private static IEnumerable<object[]> Export()
    {
        foreach (var loot in Sheet.Load("MissionLoot"))
        {
            var mission = StaticMapMissionData.mapMission[loot.Key];
            yield return
            [
                mission.floorId,
                mission.sessionId,
                mission.missionType,
                mission.reqTargetId,
                mission.reqNumber,
                mission.objective2,
                mission.objective3,
                loot.Text("main"),
                loot.Text("box1"),
                loot.Text("box2"),
                GameSheet.Blank(StaticFloorLootDataNew.rareLootMap.GetValueOrDefault(loot.Key)),
                mission.roomId,
                mission.battleTimes,
                loot["level"],
                loot.Text("drop1"),
                loot.Text("drop2"),
                loot.Text("chest"),
                loot.Text("card"),
            ];
        }
    }

    /// <summary>
    /// The start of the first cell picks the statements, and a row of another kind gives none. A
    /// DropItem row with 3, then 8001 and 8002, then 9001 gives AddMaterialDropItem(3,8001,8002);
    /// and AddCommonityDropItem(3,9001);.
    /// </summary>
    private static string[] GeneralLoot(DesignRow row)
    {
        return Is("DropItem") ? [$"AddMaterialDropItem({row.Whole(1)},{Joined(2)});", $"AddCommonityDropItem({row[1]},{Joined(3)});"]
            : Is("TreasureBox")
                ?
                [
                    $"AddDropTreasureItem({row.Whole(1)},{string.Join(',', row.Split(2).Select(entry => row.Whole(2, entry)))},{Joined(3)});",
                ]
            : Is("Random3") ? [$"AddCommon3on1Box({row.Whole(1)},{Joined(2)});"]
            : [];

        bool Is(string kind) => row[0].StartsWith(kind, StringComparison.Ordinal);
        string Joined(int column) => string.Join(',', row.Split(column).Select(entry => row.Whole(column, entry.Trim())));
    }

    /// <summary>
    /// Nine digits at most keep each number below the int limit of 2147483647.
    /// </summary>
    [GeneratedRegex(@"^([0-9]{1,9}(@[0-9]{1,9})?(%[0-9]{1,9})?)?$")]
    private static partial Regex PrizeCell();
}
