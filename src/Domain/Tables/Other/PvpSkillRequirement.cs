namespace GreyBastion.Domain;

/// <summary>The medal skills of player-versus-player battles.</summary>
public static class PvpSkillRequirement
{
    private const string Medals = """
        medal        timed  area  areaGrowth  power  powerGrowth  lasts  lastsGrowth  wait  waitGrowth  requires
        None         -      -     -           -      -            -      -            -     -           0,0,0,0,0,0,0,0
        Restorehp    -      5     -           15     3            -      -            20    -           2,3,7,13,21,30,37,0
        Arouse       1      5     -           25     -            5      -            20    -1          2,4,8,14,22,30,37,0
        Stomp        -      3     -           50     5            -      -            10    -           2,5,9,15,23,30,37,0
        UnlimitedFP  -      5     -           20     5            -      -            20    -           6,6,10,16,24,31,38,0
        Addrunspeed  -      -     -           -      -            -      -            30    -2          6,6,11,17,25,32,39,0
        ArmorBreak   -      3     -           -      -            -      -            20    -1          12,12,12,18,26,33,40,0
        Outbreak     -      3     0.5         3      0.5          -      -            30    -2          12,12,12,19,27,34,41,0
        Roar         1      -     -           50     5            10     -            20    -           20,20,20,20,28,35,42,0
        Detectenemy  -      1     -           -      -            -      -            30    -2          20,20,20,20,29,36,43,0
        """;

    /// <summary>The skills in the order of the medals.</summary>
    public static IReadOnlyList<PVP_MedalSkillEffectClass> Pvp_MedalSkillList { get; } = [.. Sheet.Read(Medals).Select(Skill)];

    private static PVP_MedalSkillEffectClass Skill(SheetRow row) =>
        new(
            row.Named<MedalType>("medal"),
            Requirement: [.. row.Text("requires").Split(',').Select(int.Parse)],
            IsAffectedByTime: row["timed"] == 1,
            SkillCD: row["wait"],
            SkillCDPerLevel: row["waitGrowth"],
            AffectArea: row["area"],
            AffectAreaPerLevel: row.Number("areaGrowth"),
            Power: row["power"],
            PowerPerLevel: row.Number("powerGrowth"),
            Duration: row["lasts"],
            DurationPerLevel: row["lastsGrowth"]
        );
}
