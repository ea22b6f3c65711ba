namespace GreyBastion.Game;

/// <content>Enemies that are created during loading and spawned later.</content>
public abstract partial class BattleBase
{
    private const int DefaultEnemy = -1;
    private const float CreateInterval = 0.06f;

    /// <summary>The room's enemy spawner.</summary>
    protected static BattleEnemySpawningHandler Spawner => BattleEnemySpawningHandler.instance!;

    /// <summary>Creates the enemies of some waves, inactive, at random spawn points.</summary>
    /// <param name="gunmen">How many of them may carry guns.</param>
    protected static IEnumerator<Wait> InitEnemy(IEnumerable<WaveData> waves, int gunmen)
    {
        if (Room.spawningPoints.Count == 0)
            yield break;
        Spawner.WeaponPicker.ResetGunManLimit(gunmen);
        foreach (var wave in waves)
        {
            wave.enemys.Clear();
            for (var i = 0; i < wave.numberOfEnemies; i++)
            {
                var point = Room.spawningPoints[SeededRandom.Shared.Range(0, Room.spawningPoints.Count)];
                Spawner.CreateEnemy(
                    i < wave.enemyIds.Count ? wave.enemyIds[i] : DefaultEnemy,
                    point.Owner,
                    in_foundTarget: Battle.player,
                    in_isActiveEnemy: false,
                    in_detectorList: wave.enemys
                );
                yield return Wait.Seconds(CreateInterval);
            }
        }
    }

    /// <summary>Activates an enemy that was created inactive.</summary>
    /// <param name="place">Where it appears; null for where it was created.</param>
    protected static void Spawn(DetectorHandler enemy, SceneObject? place = null)
    {
        if (place != null)
            enemy.Owner.Position = place.Position;
        if (!Battle.enemys.Contains(enemy))
            Battle.enemys.Add(enemy);
        enemy.Owner.IsActive = true;
    }
}
