namespace GreyBastion.Game;

/// <summary>A place of a floor where enemies come in when something calls them.</summary>
public sealed class EnemySpawningPoint : Behaviour
{
    public EnemyType enemyType { get; set; } = EnemyType.Active;

    public EnemySpawnType spawnType { get; set; }

    /// <summary>Whether the floor already filled it.</summary>
    public bool hasSpawned { get; set; }

    /// <summary>Everybody who came in here.</summary>
    public List<DetectorHandler> enemys { get; } = [];

    /// <summary>Whether nobody who came in here is left.</summary>
    public bool IsKilledAllEnemy() => enemys.TrueForAll(static unit => unit.IsDestroyed || unit.IsDead());

    public int CountEnemy() => enemys.Count;
}
