namespace GreyBastion.Domain;

/// <summary>
/// The enemies of the game: by id, by the mission in which they are met, and by the looks of their mini-bosses. Look-ups hand out
/// the running game's own rows; whoever dresses or strengthens one enemy takes a copy.
/// </summary>
public static partial class StaticEnemyData
{
    private const int Human = 10001;

    private static readonly EnemyData[] enemies = [.. Sheet.Read(EnemyRows.Sheet).Select(Enemy)];

    private static readonly EnemyData[] people =
    [
        .. People(EnemyCurveRows.Invasion, 0, 1000, 1),
        new() { id = -1, prefabId = Human, level = 1, maxHp = 500, attack = AfterCut(45), defense = 7 },
        .. People(EnemyCurveRows.Tower, 100000, 100, 1),
        .. People(EnemyCurveRows.Dark, 110000, 100, 16),
    ];

    private static readonly Dictionary<int, float[]> miniBosses = Sheet.Read(MiniBossRows.Sheet)
        .ToDictionary(row => row["model"], row => Factors(row.Number("hp"), row.Number("attack"), row.Number("defence")));

    private static readonly float[] defaultMiniBoss = [1, 1, 1, 1];

    private static readonly WorldLocal<OrderedDictionary<int, EnemyData>> byId = new(() => enemies.ToOrdered(row => row.id, row => row.Clone()));
    private static readonly WorldLocal<OrderedDictionary<int, EnemyData>> byMission = new(() => people.ToOrdered(row => row.id, row => row.Clone()));

    /// <summary>The enemies that have a row of their own.</summary>
    public static IReadOnlyDictionary<int, EnemyData> enemyMap => byId.Value;

    /// <summary>
    /// The people met in a mission, or in a raid on the home base (level × 1000 + wave); those of mission -1 stand in where no mission runs.
    /// </summary>
    public static EnemyData? GetEnemyByMissionId(int missionId) => byMission.Value.GetValueOrDefault(missionId);

    /// <summary>What the looks of a mini-boss or zombie multiply: hit points, attack, defence, and the experience for its death.</summary>
    public static float[] GetEnemyMultipler(int miniBossId) => miniBosses.GetValueOrDefault(miniBossId, defaultMiniBoss);

    /// <summary>Enemies hit with 60 % of the attack that the rows give them.</summary>
    internal static int AfterCut(int attack) => (int)MathF.Round(attack * 0.6f);

    private static EnemyData Enemy(SheetRow row) => new()
    {
        id = row["id"],
        prefabId = row["model"],
        level = row["level"],
        weaponId = row["weapon"] is > 0 and var weapon ? weapon : -1,
        helmetId = -1,
        chestId = -1,
        legsId = -1,
        maxHp = row["hp"],
        attack = AfterCut(row["attack"]),
        defense = row["defence"],
        criticalChange = row["critical"],
        fireDamage = row["fire"],
        iceDamage = row["ice"],
        thunderDamage = row["light"],
        fireResist = row["fireResist"],
        iceResist = row["iceResist"],
        thunderResist = row["lightResist"],
    };

    /// <summary>A sheet of places, five to a line, each one level above the one before.</summary>
    private static IEnumerable<EnemyData> People(string sheet, int firstKey, int keysPerLine, int level)
    {
        foreach (var row in Sheet.Read(sheet))
        {
            for (var place = 1; place <= 5; place++)
            {
                if (row.Text($"{place}").Split('/') is not [var hp, var attack, var defence])
                    continue;
                yield return new()
                {
                    id = firstKey + keysPerLine * row.Key + place,
                    prefabId = Human,
                    level = level++,
                    maxHp = int.Parse(hp),
                    attack = AfterCut(int.Parse(attack)),
                    defense = int.Parse(defence),
                };
            }
        }
    }

    private static float[] Factors(float hp, float attack, float defence) => [hp, attack, defence, hp + attack + 0.5f * defence];
}
