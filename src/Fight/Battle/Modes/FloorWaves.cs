namespace GreyBastion.Fight;

/// <summary>The waves of enemies that each floor of the tower sends.</summary>
internal static class FloorWaves
{
    private const int MiniBossEvery = 3,
        Count = 3,
        MaxSize = 5;

    /// <summary>Whether a floor's last wave is a mini-boss.</summary>
    public static bool HasMiniBoss(int floor) => floor > 0 && floor % MiniBossEvery == 0;

    private static int SizeOf(int floor, int wave) => Math.Min(MaxSize, 2 + wave + floor / 8);

    /// <summary>The enemy ids of a wave; the floor's roster runs on from wave to wave.</summary>
    private static int[] Enemies(int floor, int wave) =>
        FloorRoster.Of(floor) is { } roster
            ?
            [
                .. Enumerable
                    .Range(Enumerable.Range(0, wave).Sum(earlier => SizeOf(floor, earlier)), SizeOf(floor, wave))
                    .Select(roster.EnemyAt),
            ]
            : [];

    /// <summary>Three waves that grow with the floor; on some floors the last one is a mini-boss.</summary>
    public static IEnumerable<WaveData> Of(int floor)
    {
        for (var wave = 0; wave < Count; wave++)
            yield return wave == Count - 1 && HasMiniBoss(floor)
                ? MiniBoss(floor)
                : new() { numberOfEnemies = SizeOf(floor, wave), enemyIds = Enemies(floor, wave) };
    }

    /// <summary>Three growing waves; from the fifth floor on a shield bearer leads the last.</summary>
    public static WaveData[] OfDefence(int floor) =>
        [
            .. Enumerable
                .Range(0, Count)
                .Select(wave => new WaveData
                {
                    numberOfEnemies = SizeOf(floor, wave),
                    enemyIds =
                        wave == Count - 1 && floor >= FloorRoster.FirstShieldFloor
                            ? [StaticEnemyData.ShieldBearer, .. Enemies(floor, wave).Skip(1)]
                            : Enemies(floor, wave),
                }),
        ];

    /// <summary>The floor's mini-boss, from the eighth floor on with a companion.</summary>
    public static WaveData MiniBoss(int floor) =>
        new() { numberOfEnemies = 1 + floor / 8, enemyIds = [FloorRoster.Of(floor)?.MiniBoss ?? FloorRoster.Raider] };
}
