namespace GreyBastion.Game;

/// <content>Enemies who are there from the start, but come later.</content>
public abstract partial class BattleBase
{
    private const int Usual = -1;
    private const float Pause = 0.06f;

    /// <summary>What puts enemies into the room.</summary>
    protected static BattleEnemySpawningHandler Spawner => BattleEnemySpawningHandler.instance!;

    /// <summary>Makes all enemies of some waves, hidden, at any of the room's points.</summary>
    /// <param name="gunmen">How many of them may carry guns.</param>
    protected static IEnumerator<Wait> InitEnemy(IEnumerable<WaveData> waves, int gunmen)
    {
        Spawner.Arms.ResetGunManLimit(gunmen);
        foreach (var wave in waves)
        {
            wave.enemys.Clear();
            for (var i = 0; i < wave.numberOfEnemies; i++)
            {
                var point = Room.spawningPoints[Chance.Shared.Range(0, Room.spawningPoints.Count)];
                Spawner.CreateEnemy(i < wave.enemyIds.Count ? wave.enemyIds[i] : Usual, point.Owner, in_foundTarget: Battle.player, in_isActiveEnemy: false, in_detectorList: wave.enemys);
                yield return Wait.Seconds(Pause);
            }
        }
    }

    /// <summary>An enemy who was hidden joins the battle.</summary>
    /// <param name="place">Where; null for where he was made.</param>
    protected static void StepIn(DetectorHandler enemy, SceneObject? place = null)
    {
        if (place != null)
            enemy.Owner.Position = place.Position;
        if (!Battle.enemys.Contains(enemy))
            Battle.enemys.Add(enemy);
        enemy.Owner.IsActive = true;
    }
}
