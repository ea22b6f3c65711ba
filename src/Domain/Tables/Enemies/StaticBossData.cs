namespace GreyBastion.Domain;

/// <summary>The bosses of the game.</summary>
public static class StaticBossData
{
    /// <summary>The bosses by id. The rows are shared: clone one before changing it.</summary>
    public static IReadOnlyDictionary<int, BossData> bossMap { get; } = Sheet.Load("Bosses").Select(Boss).ToOrdered(row => row.id);

    /// <summary>The id of the boss of a floor. A floor's further bosses follow it.</summary>
    public static int IdOnFloor(int floorId) => 2400001 + 100 * floorId;

    public static BossData? GetBossById(int bossId) => bossMap.GetValueOrDefault(bossId);

    private static BossData Boss(SheetRow row) =>
        new()
        {
            id = row["boss"],
            level = row["level"],
            element = row.Named<ElementType>("element"),
            hp = row["hp"],
            attack = StaticEnemyData.ReduceAttack(row["attack"]),
            defense = row["defence"],
            critialChance = row["critical"],
            criticalDamage = row["criticalDamage"],
            fireDamage = row["fire"],
            iceDamage = row["ice"],
            thunderDamage = row["light"],
            fireResist = row["fireResist"],
            iceResist = row["iceResist"],
            thunderResist = row["lightResist"],
            alternateModel = row["model"],
        };
}
