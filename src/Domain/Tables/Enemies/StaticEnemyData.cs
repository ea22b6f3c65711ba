namespace GreyBastion.Domain;

/// <summary>
/// The enemies by id and by mission, and the mini-boss multipliers. Look-ups return the shared rows; clone one before changing it.
/// </summary>
public static partial class StaticEnemyData
{
    private const int Human = 10001;

    internal static readonly EnemyData[] missionEnemies =
    [
        .. MissionEnemies(EnemyCurveRows.Invasion, 0, 1000, 1),
        new()
        {
            id = -1,
            prefabId = Human,
            level = 1,
            maxHp = 500,
            attack = ReduceAttack(45),
            defense = 7,
        },
        .. MissionEnemies(EnemyCurveRows.Tower, 100000, 100, 1),
        .. MissionEnemies(EnemyCurveRows.Dark, 110000, 100, 16),
    ];

    internal static readonly Dictionary<int, float[]> miniBosses = Sheet
        .Read(MiniBossRows.Sheet)
        .ToDictionary(row => row["model"], row => Factors(row.Number("hp"), row.Number("attack"), row.Number("defence")));

    private static readonly float[] defaultMiniBoss = [1, 1, 1, 1];

    private static readonly Dictionary<int, EnemyData> byMission = missionEnemies.ToDictionary(row => row.id);

    /// <summary>The enemies that have a row of their own.</summary>
    public static IReadOnlyDictionary<int, EnemyData> enemyMap { get; } =
        Sheet.Read(EnemyRows.Sheet).Select(Enemy).ToOrdered(row => row.id);

    /// <summary>
    /// The normal enemy of a mission or of a base raid (level × 1000 + wave); mission -1 is the fallback outside missions.
    /// </summary>
    public static EnemyData? GetEnemyByMissionId(int missionId) => byMission.GetValueOrDefault(missionId);

    /// <summary>Whether an enemy has exactly the stats of its row: its id is its template's, and the table has that row.</summary>
    public static bool HasFixedStats(EnemyData enemy) => enemy.id == enemy.prefabId && enemyMap.ContainsKey(enemy.id);

    /// <summary>The multipliers of a mini-boss or zombie model: hit points, attack, defence and experience.</summary>
    public static float[] GetEnemyMultipler(int miniBossId) => miniBosses.GetValueOrDefault(miniBossId, defaultMiniBoss);

    /// <summary>Enemies deal 60 % of the attack in the tables.</summary>
    internal static int ReduceAttack(int attack) => (int)MathF.Round(attack * 0.6f);

    private static EnemyData Enemy(SheetRow row) =>
        new()
        {
            id = row["id"],
            prefabId = row["model"],
            level = row["level"],
            weaponId = row["weapon"] is > 0 and var weapon ? weapon : -1,
            helmetId = -1,
            chestId = -1,
            legsId = -1,
            maxHp = row["hp"],
            attack = ReduceAttack(row["attack"]),
            defense = row["defence"],
            criticalChange = row["critical"],
            fireDamage = row["fire"],
            iceDamage = row["ice"],
            thunderDamage = row["light"],
            fireResist = row["fireResist"],
            iceResist = row["iceResist"],
            thunderResist = row["lightResist"],
        };

    /// <summary>Reads a sheet with five missions per line, each one level above the last.</summary>
    private static IEnumerable<EnemyData> MissionEnemies(string sheet, int firstKey, int keysPerLine, int level)
    {
        foreach (var row in Sheet.Read(sheet))
        {
            for (var mission = 1; mission <= 5; mission++)
            {
                if (row.Text($"{mission}").Split('/') is not [var hp, var attack, var defence])
                    continue;
                yield return new()
                {
                    id = firstKey + keysPerLine * row.Key + mission,
                    prefabId = Human,
                    level = level++,
                    maxHp = int.Parse(hp),
                    attack = ReduceAttack(int.Parse(attack)),
                    defense = int.Parse(defence),
                };
            }
        }
    }

    internal static float[] Factors(float hp, float attack, float defence) => [hp, attack, defence, hp + attack + 0.5f * defence];
}
