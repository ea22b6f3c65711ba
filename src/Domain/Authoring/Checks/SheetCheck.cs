/*
 * Checks the text of the game's sheets cell by cell and gathers what is wrong as a list of
 * problems. Find makes a SheetCheck, whose constructor reads each sheet named in Rules and
 * collects the known item and enemy ids; CheckRows then applies the rules to each row. A rule
 * returns null for a good cell and a message for a bad one, and Try turns the exceptions of bad
 * text into messages too, so that one run reports many problems. The sheets must be loaded before
 * a rule runs, because some rules look at other rows or at the collected ids.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace GreyBastion.Domain;

/// <summary>Finds what the game can't live with in its sheets, without building a table from them.</summary>
public sealed partial class SheetCheck
{
    /// <summary>
    /// Most is the largest amount allowed, well inside the range of an int. Rarities counts both
    /// the amounts of an accessory and the consecutive ids that one row of Accessories or Runes
    /// stands for.
    /// </summary>
    private const int Most = 100_000_000,
        AreasPerFloor = 5,
        Rarities = 5,
        MedalRanks = 8,
        WinSteps = 3;

    /// <summary>What the rooms of the tower can be played as.</summary>
    private static readonly QuestType[] towerKinds =
    [
        QuestType.Kill,
        QuestType.Wave,
        QuestType.TreasureBox,
        QuestType.DefendNpc,
        QuestType.ProtectNpc,
        QuestType.DefendItem,
        QuestType.DestroyItem,
        QuestType.DestroyItemByWave,
        QuestType.TargetEnemy,
        QuestType.DeathRun,
        QuestType.KillBoss,
    ];

    /// <summary>
    /// Holds an entry for each name in Rules once the constructor is done, an empty one if the
    /// sheet couldn't be read, so lookups by those names don't throw.
    /// </summary>
    private readonly Dictionary<string, List<SheetRow>> sheets = [];
    private readonly List<SheetProblem> problems = [];
    /// <summary>
    /// The ids that rewards and prizes may name.
    /// </summary>
    private readonly HashSet<int> items;
    /// <summary>
    /// The ids that waves and enemy groups may name.
    /// </summary>
    private readonly HashSet<int> enemies;

    private SheetCheck(Func<string, string> textOf)
    {
        foreach (var name in Rules.Keys)
        {
            try
            {
                // The spread reads the sheet to its end inside the try, so an error in a late row
                // is caught here too.
                sheets[name] = [.. Sheet.Read(textOf(name))];
            }
            catch (Exception error)
            {
                // The check goes on with an empty sheet. If the sheet is one of those in Needed,
                // CheckRows then also reports each of its keys as missing.
                sheets[name] = [];
                problems.Add(new(name, 0, 0, "", error.Message));
            }
        }
        // Accessories and runes have one row for five rarities: a first id of 500 stands for 500
        // to 504. Cards come from CardRows and not from textOf, so they have no rules here and
        // only serve as known ids.
        items =
        [
            .. ((string[])["Materials", "Supplies", "Weapons", "Gear"]).SelectMany(Keys),
            .. ((string[])["Accessories", "Runes"]).SelectMany(Keys).SelectMany(static first => Enumerable.Range(first, Rarities)),
            .. Sheet.Read(CardRows.Sheet).Select(static card => card.Key),
        ];
        // FloorEnemies adds 1000001 to 1000120, so a floor's own enemy can be named without a row
        // in the enemy sheet.
        enemies = [.. Sheet.Read(EnemyRows.Sheet).Select(static enemy => enemy["id"]), .. FloorEnemies];
    }

    /// <summary>A cell's rule: what is wrong with it, or null.</summary>
    private delegate string? Rule(SheetRow row, string column);

    private static IEnumerable<int> Floors => Enumerable.Range(1, TowerProgress.Floors);

    /// <summary>
    /// Five missions for each floor, which Missions and MissionLoot must both cover in full.
    /// </summary>
    private static IEnumerable<int> Missions =>
        Floors.SelectMany(static floor => Enumerable.Range(1, AreasPerFloor).Select(area => MissionIds.MakeMissionId(1, floor, area)));

    /// <summary>The ids that the floors' own enemies have, whether or not they have a row.</summary>
    private static IEnumerable<int> FloorEnemies => Enumerable.Range(1_000_001, 120);

    /// <summary>The rows that a sheet can't do without.</summary>
    private static Dictionary<string, IEnumerable<int>> Needed =>
        new()
        {
            ["Missions"] = Missions,
            ["MissionLoot"] = Missions,
            ["RareLoot"] = Floors,
            ["EnemyGroups"] = Floors.Concat(Floors.Select(static floor => TowerProgress.FloorId(floor, isHard: true))),
            ["Bosses"] = Floors.Select(StaticBossData.IdOnFloor),
        };

    /// <summary>
    /// The keys decide which sheets are read, and each entry pairs column names, parted by spaces,
    /// with the rule for them. The dictionary is built anew at each read, and belongs to the
    /// instance because rules such as Rewards and Room need the loaded sheets or ids. The
    /// constructor can use its keys before the ids are there, since no rule is called until
    /// CheckRows.
    /// </summary>
    private Dictionary<string, (string Columns, Rule Rule)[]> Rules =>
        new()
        {
            ["Accessories"] = [("first", Above0), ("acts", OneOf<EffectType>), ("amounts", FiveAmounts), ("name", Filled)],
            ["Bosses"] =
            [
                ("boss level hp attack", Above0),
                ("element", NoneOr<ElementType>),
                ("defence fire ice light fireResist iceResist lightResist model critical criticalDamage", From0),
            ],
            ["CoopMissions"] =
            [
                ("mission map level seconds", Above0),
                ("grade", OneOf<LevelGrade>),
                ("kind", OneOf<CoopMissionMap>),
                ("mode", OneOf<CoopMissionType>),
                ("cost power", From0),
                ("waves", Waves),
                ("drops", Rewards),
            ],
            ["EnemyGroups"] = [("floor", Above0), ("enemies", ThreeEnemies), ("rates", RateEach)],
            ["Gear"] =
            [
                ("id", Above0),
                ("slot", OneOf<EquipmentType>),
                ("rarity", OneOf<RarityType>),
                ("element", NoneOr<ElementType>),
                ("defense look", From0),
                ("name", Filled),
            ],
            ["GuildContribution"] = [("contribution", From0), ("rewards", Rewards)],
            ["GuildDailyMissions"] = [("mission", From0), ("does", OneOf<GuildDailyMissionEnum>), ("target", Above0), ("rewards", Rewards)],
            ["GuildTeamMissions"] = [("mission", From0), ("does", OneOf<GuildTeamMissionEnum>), ("target", Above0), ("rewards", Rewards)],
            ["MasterQuests"] =
            [
                ("quest level", Above0),
                ("after", QuestBefore),
                ("floor", From0),
                ("kind", OneOf<QuestType>),
                ("priority", OneOf<QuestPriority>),
                (
                    "rewards",
                    static (row, column) =>
                        row.Amounts<ItemType>(column).Any(static pay => pay.Amount is < 1 or > Most) ? "a reward is at least 1" : null
                ),
                ("steps", Steps),
            ],
            ["Materials"] = item,
            ["Medals"] =
            [
                ("medal", OneOf<MedalType>),
                ("timed", From0),
                ("area areaGrowth power powerGrowth lasts lastsGrowth wait waitGrowth", Decimal),
                ("requires", static (row, column) => row.Numbers(column).Count == MedalRanks ? null : $"a medal needs {MedalRanks} levels"),
            ],
            ["MissionLoot"] = [("level", Above0), ("main", FilledPrize), ("drop1 drop2 box1 box2 chest", Prize), ("card", Prize)],
            ["Missions"] =
            [
                ("kind", MissionKind),
                ("challenge another", Challenge),
                ("battles", Above0),
                ("target needed", From0),
                ("room", Room),
            ],
            ["PvpMissions"] =
            [
                ("rewards", Rewards),
                (
                    "targets",
                    static (row, column) =>
                        row.Amounts<PvpMissionType>(column).Any(static goal => goal.Amount < 1) ? "a target is at least 1" : null
                ),
            ],
            ["RankingRewards"] = [("rewards", Rewards)],
            ["RareLoot"] = [("floor", Above0), ("1 2 3 4 5", FilledPrize)],
            ["Runes"] =
            [
                ("first", Above0),
                ("fits", OneOf<StoneType>),
                ("acts", OneOf<EffectType>),
                ("step", static (row, column) => SkillRange.Read(row.Text(column)).From is < 1 or > Most ? "a step is at least 1" : null),
                ("name", Filled),
            ],
            ["SeasonRewards"] = [("rewards", Rewards)],
            ["Supplies"] = item,
            ["Weapons"] =
            [
                ("id", Above0),
                ("kind", OneOf<WeaponType>),
                ("rarity", OneOf<RarityType>),
                ("element", NoneOr<ElementType>),
                ("attack", From0),
                ("name", Filled),
            ],
            ["WinRewards"] = [("mode", WinMode), ("victories", Above0), ("rewards", Rewards)],
        };

    /// <summary>
    /// Shared by Materials and Supplies, which have the same columns.
    /// </summary>
    private static readonly (string, Rule)[] item =
    [
        ("id", Above0),
        ("type", OneOf<ItemType>),
        ("rarity", OneOf<RarityType>),
        ("price amount stack", From0),
        ("acts", NoneOr<EffectType>),
        ("name", Filled),
    ];

    /// <summary>The problems of a set of sheets, given as text by name.</summary>
    public static List<SheetProblem> Find(Func<string, string> textOf)
    {
        // The constructor must have finished before the first rule runs: a rule on one sheet may
        // need the ids of another that comes later in Rules.
        var check = new SheetCheck(textOf);
        foreach (var (name, columns) in check.Rules)
            check.CheckRows(name, columns);
        return check.problems;
    }

    private void CheckRows(string name, (string Columns, Rule Rule)[] columns)
    {
        // Gathers the keys that could be read, to find doubles and, after the loop, gaps.
        var keys = new HashSet<int>();
        foreach (var (index, row) in sheets[name].Index())
        {
            // An entry such as "defense look" becomes two checks with the same rule.
            foreach (var (column, rule) in columns.SelectMany(static rule => rule.Columns.Split(' ').Select(column => (column, rule.Rule))))
            {
                // A bad cell doesn't end the row; its other columns are still checked, with at
                // most one problem for each.
                if (Try(() => rule(row, column)) is { } problem)
                    problems.Add(new(name, index, row.Line, column, problem));
            }
            // Add returns false for a key that is already there, so the second row is reported and
            // not the first. The key is read inside Try, so one that can't be read becomes a
            // problem of its row. Sheets outside Needed may repeat their keys.
            if (Needed.ContainsKey(name) && Try(() => keys.Add(row.Key) ? null : $"{row.Key} is there twice") is { } twice)
                problems.Add(new(name, index, row.Line, "", twice));
        }
        foreach (var key in Needed.GetValueOrDefault(name, []).Except(keys))
            problems.Add(new(name, sheets[name].Count, 0, "", $"{key} is missing"));
    }

    /// <summary>
    /// Only exceptions that bad text can cause become messages; others leave Find, so that a
    /// mistake in the program doesn't pass for one in a sheet. The full stop is cut to match the
    /// messages that the rules write themselves.
    /// </summary>
    private static string? Try(Func<string?> rule)
    {
        try
        {
            return rule();
        }
        catch (Exception error)
            when (error is FormatException or OverflowException or ArgumentException or KeyNotFoundException or IndexOutOfRangeException)
        {
            return error.Message.TrimEnd('.');
        }
    }

    /// <summary>
    /// A first cell that is no whole number gives 0 instead of an exception, since the constructor
    /// calls this outside Try and its catch.
    /// </summary>
    private IEnumerable<int> Keys(string sheet) =>
        sheets[sheet].Select(static row => int.TryParse(row.Cells.First(), CultureInfo.InvariantCulture, out var key) ? key : 0);

    private static string? Filled(SheetRow row, string column) => row.Text(column).Length > 0 ? null : "the cell is empty";

    /// <summary>
    /// Both ends are allowed: 0 and 100000000 pass, -1 and 100000001 don't.
    /// </summary>
    private static string? From0(SheetRow row, string column) =>
        row[column] is < 0 or > Most ? $"{row[column]} is not from 0 to {Most}" : null;

    /// <summary>
    /// Tests the lower end itself and leaves the upper one to From0, so 0 gets its own message.
    /// </summary>
    private static string? Above0(SheetRow row, string column) => row[column] < 1 ? $"{row[column]} is not above 0" : From0(row, column);

    private static string? Decimal(SheetRow row, string column) => Math.Abs(row.Number(column)) <= Most ? null : "the number is too great";

    /// <summary>
    /// IsDefined compares a text with the exact names, case included, so a number in the cell is
    /// refused even if a member has that value.
    /// </summary>
    private static string? OneOf<T>(SheetRow row, string column)
        where T : struct, Enum => Enum.IsDefined(typeof(T), row.Text(column)) ? null : $"'{row.Text(column)}' is not a {typeof(T).Name}";

    private static string? NoneOr<T>(SheetRow row, string column)
        where T : struct, Enum => row.Text(column).Length == 0 ? null : OneOf<T>(row, column);

    /// <summary>
    /// Needs one amount for each rarity: four or six fail, and so does a single 0 among five.
    /// </summary>
    private static string? FiveAmounts(SheetRow row, string column) =>
        row.Numbers(column) is { Count: Rarities } amounts && amounts.TrueForAll(static amount => amount is > 0 and < Most)
            ? null
            : $"an accessory needs {Rarities} amounts above 0";

    private string? Item(int id) => items.Contains(id) ? null : $"there is no item {id}";

    /// <summary>
    /// For prizes that a mission can do without; FilledPrize fails on an empty cell, because
    /// int.Parse throws and Try reports it.
    /// </summary>
    private string? Prize(SheetRow row, string column) => row.Text(column).Length == 0 ? null : FilledPrize(row, column);

    /// <summary>
    /// The id is what stands before the first @ or %, so 14024%50 is looked up as 14024.
    /// </summary>
    private string? FilledPrize(SheetRow row, string column) =>
        Item(int.Parse(row.Text(column).Split('@', '%')[0], CultureInfo.InvariantCulture));

    private string? Rewards(SheetRow row, string column) => Amounts(row.Text(column), Item);

    /// <summary>
    /// Waves are parted by @, and each is a list of enemies with amounts: 1000001×3@1000002×1 is
    /// two waves. The search stops at the first wave with a problem.
    /// </summary>
    private string? Waves(SheetRow row, string column) =>
        row.Text(column)
            .Split('@')
            .Select(wave => Amounts(wave, id => enemies.Contains(id) ? null : $"there is no enemy {id}"))
            .FirstOrDefault(static problem => problem != null);

    /// <summary>
    /// The pattern comes first, so that ReadRewards gets only well-formed text. It lets nine digits
    /// through, which is why the amount is still compared with Most. What an id has to be is left
    /// to problemOf: an item for rewards, an enemy for waves.
    /// </summary>
    private static string? Amounts(string cell, Func<int, string?> problemOf) =>
        !AmountList().IsMatch(cell)
            ? $"'{cell}' is not a list of ids with amounts"
            : SheetRow
                .ReadRewards(cell)
                .Select(entry => entry.Value > Most ? $"{entry.Value} is too many" : problemOf(entry.ID))
                .FirstOrDefault(static problem => problem != null);

    /// <summary>The third of a floor's enemies is its mini-boss.</summary>
    private string? ThreeEnemies(SheetRow row, string column) =>
        row.Numbers(column) is not { Count: >= 3 } ids ? "a floor needs three enemies"
        : ids.Find(id => !enemies.Contains(id)) is > 0 and var unknown ? $"there is no enemy {unknown}"
        : null;

    /// <summary>
    /// Rates belong to the enemies in the same row by position, so the two lists must be equally
    /// long. Three enemies with two rates fail, as does a rate of 0 or of 100000 and more.
    /// </summary>
    private static string? RateEach(SheetRow row, string column) =>
        row.Numbers(column) is var rates
        && rates.Count == row.Numbers("enemies").Count
        && rates.TrueForAll(static rate => rate is > 0 and < Most / 1000)
            ? null
            : "each enemy needs a rate above 0";

    /// <summary>
    /// 0 stands for a quest without a predecessor. Any other value must be the key of a different
    /// row, so a quest can't wait for itself.
    /// </summary>
    private string? QuestBefore(SheetRow row, string column) =>
        row[column] == 0 || sheets["MasterQuests"].Exists(other => other.Key == row[column] && other.Key != row.Key)
            ? null
            : $"there is no other quest {row[column]}";

    private static string? Steps(SheetRow row, string column)
    {
        if (row.Text(column).Length == 0)
            return "a quest needs a step";
        // Steps are parted by @, and the first bad one is returned with its own text, as the cell
        // may hold several.
        foreach (var step in row.List(column, '@'))
        {
            if (step.Split(',') is not [var kind, var target, var amount, var room])
                return $"'{step}' is not kind,target,amount,room";
            // The kind decides what the target is: an item type for a purchase, an NPC type for
            // any other kind.
            var known = kind == nameof(QuestType.Purchase) ? Enum.TryParse<ItemType>(target, out _) : Enum.TryParse<NPCType>(target, out _);
            if (!Enum.IsDefined(typeof(QuestType), kind) || !known)
                return $"'{kind},{target}' is nothing that a quest can ask for";
            // A number that can't be parsed throws and is reported by Try. A negative floor number
            // means that the room isn't in the tower.
            if (
                int.Parse(amount, CultureInfo.InvariantCulture) is < 1 or > Most
                || StaticFloorPlanData.getFloorNumberByRoomId(int.Parse(room, CultureInfo.InvariantCulture)) < 0
            )
                return $"'{step}' needs an amount above 0 and a room of the tower";
        }
        return null;
    }

    /// <summary>
    /// Counts the rows with this row's mode, itself included. A mode with two rows is therefore
    /// reported at both of them.
    /// </summary>
    private string? WinMode(SheetRow row, string column) =>
        OneOf<MultiPlayMode>(row, column)
        ?? (
            sheets["WinRewards"].Count(other => other.Text(column) == row.Text(column)) == WinSteps
                ? null
                : $"{row.Text(column)} needs {WinSteps} steps"
        );

    private static string? MissionKind(SheetRow row, string column)
    {
        // A floor's fifth mission is its last.
        var isLast = MapMissionHelper.ConvertMissionIdToSessionId(row.Key) == AreasPerFloor;
        // The name is tested first, because Named needs one that exists. The last comparison works
        // both ways: it refuses a boss in area 3 as well as an ordinary fight in area 5.
        return OneOf<QuestType>(row, column) is { } unknown ? unknown
            : !towerKinds.Contains(row.Named<QuestType>(column)) ? $"the tower has no {row.Text(column)} rooms"
            : isLast != (row.Named<QuestType>(column) == QuestType.KillBoss) ? "the boss waits in a floor's last room, and only there"
            : null;
    }

    /// <summary>
    /// A valid name isn't enough: the challenge must also have an entry in the Main texts, since
    /// the player has to be told what to do.
    /// </summary>
    private static string? Challenge(SheetRow row, string column) =>
        OneOf<QuestCounterType>(row, column)
        ?? (
            GameLanguageManager.Find("Main", MissionTexts.Challenge(row.Named<QuestCounterType>(column))) != null
                ? null
                : $"the challenge {row.Text(column)} has no text"
        );

    private string? Room(SheetRow row, string column)
    {
        // 0 leaves the choice to the floor plan, as RoomOf does below.
        if (row[column] == 0)
            return null;
        // Compares with the room that each other mission really ends up in, chosen or planned. A
        // mission can't take the planned room of one whose cell is 0, but two missions can swap
        // rooms if both name the other's.
        var isTaken = sheets["Missions"].Exists(other => other.Key != row.Key && RoomOf(other) == row[column]);
        return isTaken || StaticFloorPlanData.getFloorNumberByRoomId(row[column]) != MissionIds.ConvertToFloorIdByMissionId(row.Key)
            ? $"{row[column]} is not a free room of the mission's floor"
            : null;

        static int RoomOf(SheetRow other) =>
            other["room"] > 0
                ? other["room"]
                : StaticFloorPlanData.RoomOf(
                    MissionIds.ConvertToFloorIdByMissionId(other.Key),
                    MapMissionHelper.ConvertMissionIdToSessionId(other.Key)
                );
    }

    /// <summary>
    /// Nine digits fit an int. The lookahead wants something after each comma, so 1×2,3×4 matches
    /// while 1×2, with a trailing comma doesn't, nor does 1×23×4, which lacks one. An empty cell
    /// matches, which lets a row go without rewards.
    /// </summary>
    [GeneratedRegex(@"^([0-9]{1,9}×[0-9]{1,9}(,(?=.)|$))*$")]
    private static partial Regex AmountList();
}
