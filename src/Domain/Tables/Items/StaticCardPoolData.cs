namespace GreyBastion.Domain;

/// <summary>Three cards for each mission of the tower.</summary>
public static class StaticCardPoolData
{
    private const int Missions = 5;

    /// <summary>The entries under the ids 1 to 16, one digit a number.</summary>
    private const string Ranks = "000 001 011 012 112 122 123 223 233 234 334 344 345 445 455 555";

    private const string Rows = """
        floor  1                  2                  3                  4                  5
        1      24001,24051,24043  24004,24052,24046  24007,24055,24050  24010,24067,24051  24013,24071,24052
        2      24016,24073,24055  24019,24001,24067  24022,24004,24071  24025,24007,24073  24028,24010,24001
        3      24031,24013,24002  24034,24016,24005  24037,24019,24008  24040,24022,24011  24043,24025,24014
        4      24046,24028,24017  24050,24031,24020  24051,24034,24023  24052,24037,24032  24055,24040,24035
        5      24067,24072,24038  24071,24074,24041  24073,24075,24044  24001,24002,24047  24004,24005,24053
        6      24007,24008,24056  24010,24011,24058  24013,24014,24061  24016,24017,24068  24019,24020,24070
        7      24022,24023,24003  24025,24032,24006  24028,24035,24012  24031,24038,24015  24034,24041,24018
        8      24037,24044,24021  24040,24047,24024  24043,24053,24026  24046,24056,24029  24050,24058,24033
        9      24014,24061,24036  24017,24068,24042  24020,24070,24045  24023,24072,24048  24032,24074,24054
        10     24035,24075,24059  24038,24002,24060  24041,24005,24062  24044,24008,24063  24047,24011,24065
        11     24053,24211,24066  24056,24213,24088  24058,24003,24092  24061,24006,24101  24068,24012,24201
        12     24070,24015,24203  24072,24018,24204  24074,24021,24207  24075,24024,24208  24002,24026,24210
        13     24005,24029,24076  24008,24033,24084  24011,24036,24086  24014,24042,24087  24017,24045,24093
        14     24020,24048,24094  24023,24054,24095  24032,24059,24098  24035,24060,24099  24038,24062,24205
        15     24101,24063,24206  24201,24065,24212  24203,24066,24214  24204,24088,24215  24207,24092,24076
        """;

    private static readonly Dictionary<int, int[]> pools = [];

    static StaticCardPoolData()
    {
        foreach (var floor in Sheet.Read(Rows))
        {
            for (var mission = 1; mission <= Missions; mission++)
                pools.Add(
                    MissionIds.MakeMissionId(1, floor.Key, mission),
                    Array.ConvertAll(floor.Text($"{mission}").Split(','), int.Parse)
                );
        }
        foreach (var (index, digits) in Ranks.Split(' ').Index())
            pools.Add(index + 1, [.. digits.Select(digit => digit - '0')]);
    }

    /// <summary>The pools by mission id. Ids 1 to 16 hold three small rising numbers.</summary>
    public static IReadOnlyDictionary<int, int[]> CardPoolByMissionId => pools;
}
