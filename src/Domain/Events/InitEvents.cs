/*
 * Turns a month or a fixed table into event definitions, which hold the rules and prizes but no
 * player's progress. The monthly login is computed from the calendar alone. The newcomer event is
 * read from the text table: each row becomes a goal through Goal, and the goals are grouped by
 * day. Its thresholds in pgg are measured against the points that claimed goals bring, so the
 * table and the thresholds have to be changed together. Each call builds new objects, and nothing
 * is stored or granted here.
 */
namespace GreyBastion.Domain;

/// <summary>Builds the definitions of the monthly login events and of the newcomer event.</summary>
public static class InitEvents
{
    /// <summary>
    /// Used only to look up month lengths. It must not be a leap year, or February would get 29
    /// gifts.
    /// </summary>
    private const int CommonYear = 2023;

    /// <summary>
    /// The goal number becomes egid, which EventGoals uses as the bit that marks a goal as claimed,
    /// so numbers must stay unique and keep their goals. Days run from 0 without gaps, because
    /// EventGoals works out the unlocked day from the number of days. A name under "counts" must
    /// exist in EventGoalType, and one that EventGoals.Progress doesn't handle itself must also be
    /// a CounterType name, or its progress stays 0. The points add up to 1000, exactly what the
    /// last gift takes when all goals are offered; a lower total would put that gift out of reach.
    /// </summary>
    private const string NewcomerGoals = """
        goal  day  points  counts                  target  gifts
        1     0    10      CharacterLevel          5       Coin3000,Gem50,Rarity1To3Weapon,Rarity1ExpBook10
        2     0    20      PVPOneVsOneTotal        10      Gem50,Coin3000
        3     0    10      PVPLevel                5       Gem50,Coin5000
        4     0    5       MainQuestFinishedTotal  10      Gem50,Coin3000
        5     0    5       MinionKilledTotal       20      Gem50,Coin3000
        6     0    5       UpgradeGearTotal        10      Rarity2ArmorStone10,Rarity2WeaponStone10,Coin10000
        7     1    10      CoinUsedTotal           10000   Rarity1ExpBook10,Gem50
        8     1    10      GemUsedTotal            300     Rarity1ExpBook10,Coin10000
        9     1    10      PVPRank                 5       Gem50,Coin1000
        10    1    10      BossKilledTotal         4       Gem100,Coin3000
        11    1    10      MinionKilledTotal       40      Gem100,Coin3000
        12    1    15      ThreeToOneFusionTotal   3       Gem50,Coin5000
        13    1    10      GetRarity2GearTotal     60      Gem100,Rarity2WeaponStone40,Rarity2ArmorStone40
        14    2    15      WarriorPower            800     Gem100,Coin10000,HPElixir1
        15    2    15      CharacterLevel          10      Gem100,Coin10000,Rarity3ArmorStone15,Rarity3WeaponStone15
        16    2    20      PVPWarTotal             10      Gem100,Coin5000
        17    2    20      PVPLevel                10      Gem100,Coin5000
        18    2    20      MainQuestFinishedTotal  20      Gem100,Coin3000
        19    2    20      MinionKilledTotal       70      Gem100,Coin3000
        20    2    20      MainQuestFloor          2       Gem100,Coin3000,StaElixir1
        21    2    20      UpgradeGearTotal        30      Coin10000,Rarity3ArmorStone15,Rarity3WeaponStone15
        22    3    20      CoinUsedTotal           30000   Gem100,Rarity2ExpBook10
        23    3    20      GemUsedTotal            800     Coin30000,Rarity2ExpBook10
        24    3    25      PVPRank                 10      Gem100,Coin10000
        25    3    20      BossKilledTotal         6       Gem100,Coin3000
        26    3    25      MinionKilledTotal       100     Gem100,Coin3000
        27    3    20      ThreeToOneFusionTotal   6       Gem100,Coin3000
        28    3    20      GetRarity3GearTotal     40      Gem100,Gem50,Rarity3ArmorStone20,Rarity3WeaponStone20
        29    4    20      WarriorPower            2000    Gem100,Gem100,Rarity3ExpBook10,HPElixir1
        30    4    20      PVPDeathMatchTotal      5       Gem100,Coin3000,ResElixir1
        31    4    20      PVPLevel                15      Gem100,Coin3000
        32    4    20      MainQuestFinishedTotal  30      Gem100,Gem100
        33    4    20      MinionKilledTotal       140     Gem100,Gem100,Coin3000
        34    4    20      MainQuestFloor          4       Gem100,Gem50,StaElixir1
        35    4    25      UpgradeGearTotal        60      Coin30000,Rarity4ArmorStone10,Rarity4WeaponStone5,Rarity3WeaponStone10
        36    5    20      CharacterLevel          15      Gem100,Gem100,HPElixir1
        37    5    20      CoinUsedTotal           80000   Gem100,Coin30000,Rarity3ExpBook10
        38    5    20      PVPRank                 15      Gem100,Coin30000
        39    5    20      BossKilledTotal         8       Gem100,Coin3000
        40    5    20      MinionKilledTotal       200     Gem100,Coin3000,HPElixir1
        41    5    30      ThreeToOneFusionTotal   10      Gem100,Gem100,Coin3000
        42    5    40      GetRarity4GearTotal     20      Gem100,Gem100,Rarity4ArmorStone10,Rarity4WeaponStone10
        43    6    25      WarriorPower            4000    Gem500,Rarity4ArmorStone10,Rarity4WeaponStone10,HPElixir1
        44    6    40      GemUsedTotal            2000    Coin30000,HPElixir3,Rarity4ArmorStone20,Rarity4WeaponStone30
        45    6    20      PVPSurvivalTotal        5       Gem100,Coin3000,ResElixir1
        46    6    20      PVPLevel                20      Gem100,Coin3000,ResElixir1
        47    6    25      MainQuestFinishedTotal  50      Gem500,Coin30000
        48    6    20      BossKilledTotal         10      Gem100,Coin3000,HPElixir1,StaElixir1
        49    6    25      MainQuestFloor          6       Gem100,Gem50,StaElixir1
        50    6    35      UpgradeGearTotal        80      Rarity5WeaponStone5,Rarity5ArmorStone5,Rarity4WeaponStone10,Rarity4ArmorStone10
        51    6    45      GetRarity5GearTotal     10      Gem500,Rarity5WeaponStone10,Rarity5ArmorStone10,HPElixir3
        """;

    /// <summary>
    /// The login event of a month: coins and gems on alternate days. February always has 28, and a day more to claim them in a leap year.
    /// </summary>
    public static ServerLoginEvent Create_MonthlyLogin(int year, int month)
    {
        // A month outside 1 to 12 throws here, before anything is built.
        var days = DateTime.DaysInMonth(CommonYear, month);
        // The id is an offset from MonthlyLogin1, so the twelve monthly ids must be consecutive
        // and in calendar order. The end is the last tick of the real month: adding a month before
        // taking one tick off also carries December into the next year. For February 2024 that is
        // the end of the 29th, though c has 28 gifts. Index 0 is the first day and pays coins, so
        // a month of 31 days has 16 coin gifts and 15 gem gifts.
        return new()
        {
            evid = EventId.MonthlyLogin1 + (month - 1),
            ab = new DateTime(year, month, 1).AddMonths(1).Ticks - 1,
            c = [.. Enumerable.Range(0, days).Select(static day => day % 2 == 0 ? GiftID.Coin10000 : GiftID.Gem30)],
        };
    }

    /// <summary>The newcomer event: goals for seven days, and gifts for their points.</summary>
    public static ServerSpecialEvent Create_NewComer7Days() =>
        new()
        {
            evid = EventId.NewComer7Days,
            pgg =
            {
                [0] = new() { cta = 200, gid = GiftID.Gem30 },
                [1] = new() { cta = 400, gid = GiftID.Gem50 },
                [2] = new() { cta = 800, gid = GiftID.First7Days80Percent },
                [3] = new() { cta = 1000, gid = GiftID.Gem100 },
            },
            c = Sheet
                .Read(NewcomerGoals)
                .GroupBy(static row => row["day"], Goal)
                .ToDictionary(static day => day.Key, static day => new EventDayContent { edid = day.Key, evg = [.. day] }),
        };

    /// <summary>
    /// Converts one row; the day isn't copied, since the grouping already uses it as the key. Gifts
    /// are split at commas and parsed by name, so a misspelt one throws while the event is being
    /// built. Repeats are kept: "Gem100,Gem100" gives two entries.
    /// </summary>
    private static EventGoal Goal(SheetRow row) =>
        new()
        {
            egid = row.Key,
            rwp = row["points"],
            egt = row.Named<EventGoalType>("counts"),
            cta = row["target"],
            rw = [.. row.Text("gifts").Split(',').Select(Enum.Parse<GiftID>)],
        };
}
