using System.Globalization;

namespace GreyBastion.Domain;

/// <summary>The loot of every mission and dark-zone area, and the contents of the three reward boxes after a victory.</summary>
public static class StaticMissionLoot
{
    private const int EventItem = 2200;
    private const int FirstGear = 11001;

    /// <summary>The six orders of three prizes in the boxes.</summary>
    private static readonly int[][] boxOrders =
    [
        [0, 1, 2],
        [1, 0, 2],
        [0, 2, 1],
        [1, 2, 0],
        [2, 0, 1],
        [2, 1, 0],
    ];

    /// <summary>What each floor adds to the three boxes of all its missions.</summary>
    public static IReadOnlyDictionary<int, int[]> floorRandom3on1Loot { get; } =
        Sheet
            .Read(MissionLootRows.Boxes)
            .ToOrdered(row => row.Key, row => new[] { row["first"], row["second"], row["third"], row["fourth"], row["fifth"] });

    /// <summary>The loot rows by mission id; those of the dark zone by area.</summary>
    public static IReadOnlyDictionary<int, MissionLoot> missionLootMap { get; } = Rows();

    /// <summary>Selects the loot of a mission that is starting. Contracts have none, since they pay only their reward.</summary>
    public static void PrepareMissionLoot(int confirmedMissionId)
    {
        if (missionLootMap.TryGetValue(confirmedMissionId, out var row))
            row.PrepareRandomDrop();
        else
            MissionLoot.PrepareNothing();
    }

    /// <summary>The main prize and two drops shown on a mission's page; the last may be empty.</summary>
    public static List<LootItem> GetPossibleLootForView(int missionId)
    {
        var row = missionLootMap[missionId];
        return AtMissionLevel(missionId, new(row.mainLoot), new(row.dropLoot1), new(row.dropLoot2));
    }

    /// <summary>Whether a mission's enemies, chests or boxes can give an item.</summary>
    public static bool Gives(int missionId, int itemId) =>
        missionLootMap.TryGetValue(missionId, out var row)
        && (
            row.dropLoot1 == itemId
            || row.dropLoot2 == itemId
            || row.treasureBoxItem == itemId
            || FloorDrops.Of(row.floorId).Include(itemId)
            || Boxes(row).Any(prize => prize.itemId == itemId)
        );

    /// <summary>The three prizes for a run's seed, in the order shown before a box is opened.</summary>
    public static List<LootItem> Get3on1ForView(int missionId, int seedNumber)
    {
        var prizes = Boxes(missionLootMap[missionId]);
        var draw = seedNumber % (3 * prizes.Count);
        var step = draw / prizes.Count + 1;
        return AtMissionLevel(missionId, Enumerable.Range(0, 3).Select(index => prizes[(draw + index * step) % prizes.Count]));
    }

    /// <summary>The prize in one of the three boxes, counted from 0.</summary>
    public static LootItem Draw3on1(int numberOfBox, int missionId, int seedNumber) =>
        Get3on1ForView(missionId, seedNumber)[BoxOrder(seedNumber)[numberOfBox]];

    /// <summary>Which prize is in which box.</summary>
    internal static int[] BoxOrder(int seedNumber) => boxOrders[seedNumber % boxOrders.Length];

    /// <summary>Gear is given at its mission's level, whatever its row says.</summary>
    private static List<LootItem> AtMissionLevel(int missionId, params IEnumerable<LootItem> prizes)
    {
        var level = SaveDataManager.HasProfile
            ? MissionLoot.DropLevelFor(SaveDataManager.GetProfile(), missionId)
            : MissionLoot.ReturnDropItemLevel(missionId);
        return [.. prizes.Select(prize => prize.itemId >= FirstGear ? prize with { level = level } : prize)];
    }

    private static List<LootItem> Boxes(MissionLoot row) => row.ThreeBoxPrizes(floorRandom3on1Loot[row.floorId]);

    private static OrderedDictionary<int, MissionLoot> Rows()
    {
        var rows = new OrderedDictionary<int, MissionLoot>();
        foreach (
            var row in Sheet
                .Read(MissionLootRows.DarkZone)
                .Select(Area)
                .Concat(Sheet.Load("MissionLoot").Select(OfTower))
                .Concat(Sheet.Read(MissionLootRows.Dark).Select(row => DarkMission(row, rows[row.Key - 10000])))
        )
        {
            rows.Add(row.missionId, row);
        }
        return rows;
    }

    private static MissionLoot Area(SheetRow row) =>
        new(
            floorId: row.Key,
            mainLoot: row["main"],
            mainLootLv: 0,
            dropLoot1: row["drop1"],
            dropLoot1Lv: 0,
            dropLoot1Chance: 0,
            dropLoot2: row["drop2"],
            dropLoot2Lv: 0,
            dropLoot2Chance: 0,
            other3on1Item1: row["box1"],
            other3on1Item1_Lv: 0,
            other3on1Item2: 0,
            other3on1Item2_Lv: 0,
            treasureBoxItem: row["chest"],
            treasureBoxItemLv: 0,
            treasureBoxItemChance: 0,
            dropCard: row["card"],
            eventDropItem: EventItem
        )
        {
            missionId = row.Key,
        };

    /// <summary>The loot of a tower mission. What its cells leave out follows from its floor and its place there.</summary>
    public static MissionLoot OfTower(SheetRow row)
    {
        var floor = MapMissionHelper.ConvertMissionIdToFloorId(row.Key);
        var bossMission = MapMissionHelper.ConvertMissionIdToSessionId(row.Key) == 5;
        var level = row["level"];
        var main = Prize.Read(row.Text("main"), level + 1);
        var drop1 = Prize.Read(
            row.Text("drop1"),
            level,
            bossMission
                ? (
                    floor <= 2 ? 50
                    : floor <= 6 ? 30
                    : 25
                )
                : Math.Max(5, 11 - floor)
        );
        var drop2 = Prize.Read(
            row.Text("drop2"),
            level,
            !bossMission ? 10
                : floor == 3 ? 50
                : 30
        );
        var box1 = Prize.Read(row.Text("box1"), level);
        var box2 = Prize.Read(row.Text("box2"), level);
        var chest = Prize.Read(row.Text("chest"), level, 30);
        return new(
            floor,
            main.Item,
            main.Level,
            drop1.Item,
            drop1.Level,
            drop1.Chance,
            drop2.Item,
            drop2.Level,
            drop2.Chance,
            box1.Item,
            box1.Level,
            box2.Item,
            box2.Level,
            chest.Item,
            chest.Level,
            chest.Chance,
            row["card"],
            EventItem
        )
        {
            missionId = row.Key,
        };
    }

    private static MissionLoot DarkMission(SheetRow row, MissionLoot tower)
    {
        var drop2 = Prize.Read(row.Text("drop2"), 0, 20);
        return tower with
        {
            missionId = row.Key,
            mainLoot = row["main"],
            mainLootLv = 0,
            dropLoot1 = row["drop1"] is > 0 and var other ? other : row["main"],
            dropLoot1Chance = 20,
            dropLoot2 = drop2.Item,
            dropLoot2Lv = drop2.Level,
            dropLoot2Chance = drop2.Chance,
            other3on1Item1 = row["box1"],
            other3on1Item1_Lv = 0,
            other3on1Item2 = row["box2"],
            other3on1Item2_Lv = 0,
            treasureBoxItemLv = 0,
            treasureBoxItemChance = tower.treasureBoxItemChance == 0 ? 0 : 50,
        };
    }

    /// <summary>One loot cell. Only gear gets the default level; an empty cell has no drop chance.</summary>
    private readonly record struct Prize(int Item, int Level, int Chance)
    {
        public static Prize Read(string cell, int defaultLevel, int defaultChance = 0)
        {
            if (cell.Length == 0)
                return default;
            var chance = cell.Split('%');
            var level = chance[0].Split('@');
            var item = Number(level[0]);
            return new(
                item,
                level.Length > 1 ? Number(level[1])
                    : item >= FirstGear ? defaultLevel
                    : 0,
                chance.Length > 1 ? Number(chance[1]) : defaultChance
            );
        }

        private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
    }
}
