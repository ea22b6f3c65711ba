namespace GreyBastion.Fight;

/// <summary>A spawn point that is used on demand.</summary>
public sealed class EnemySpawningPoint : Behaviour
{
    /// <summary>The enemies that spawned here.</summary>
    public List<DetectorHandler> enemys { get; } = [];

    /// <summary>Whether all enemies that spawned here are dead.</summary>
    public bool IsKilledAllEnemy() => enemys.TrueForAll(static unit => unit.IsDestroyed || unit.IsDead());
}
