namespace GreyBastion.Domain;

/// <summary>The PvP season rewards by rank band.</summary>
public static class StaticPvpRankingRewardsData
{
    private const string Bands = """
        band  coins  points  gems  stones  tickets  box
        0     -      -       -     -       -        8515
        1     500    50      10    1       -        8512
        2     1000   100     20    1       5        8512
        3     1500   150     30    1       5        8512
        4     2000   200     40    1       5        8512
        5     2500   250     50    1       10       8512
        6     3000   300     60    1       10       8512
        7     3500   350     70    1       10       8512
        8     4000   400     80    2       15       8512
        9     4500   450     90    2       15       8512
        10    5000   500     100   2       15       8512
        11    5500   550     110   2       20       8512
        12    6000   600     120   2       20       8512
        13    6500   650     140   2       20       8512
        14    7000   700     160   3       25       8512
        15    7500   750     180   3       25       8512
        16    8000   800     200   3       25       8512
        17    8500   1000    225   3       30       8512
        18    9000   1100    250   3       30       8512
        19    9500   1200    275   4       30       8512
        20    10000  1300    300   4       35       8512
        21    11000  1400    325   5       35       8512
        22    12000  1500    350   5       35       8512
        23    13000  1600    375   6       40       8513
        24    14000  1700    400   6       40       8513
        25    15000  1800    450   7       40       8513
        26    16000  1900    500   8       45       8514
        27    17000  2000    600   10      45       8514
        28    18000  2250    800   12      45       8514
        29    20000  2500    1000  16      50       8515
        """;

    /// <summary>The rewards of each band, the lowest first. The box at their end is shown, not paid: its amount is 0.</summary>
    public static IReadOnlyList<IReadOnlyList<RewardsItemClass>> SeasonRankReward { get; } =
    [
        .. Sheet
            .Read(Bands)
            .Select(row =>
                new RewardsItemClass[]
                {
                    new() { ID = 7001, Value = row["coins"] },
                    new() { ID = 7004, Value = row["points"] },
                    new() { ID = 7003, Value = row["gems"] },
                    new() { ID = 7802, Value = row["stones"] },
                    new() { ID = 8704, Value = row["tickets"] },
                    new() { ID = row["box"] },
                }
            ),
    ];
}
