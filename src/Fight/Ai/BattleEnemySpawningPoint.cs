namespace GreyBastion.Fight;

/// <summary>A spawn point for one of the first enemies of a mission.</summary>
public sealed class BattleEnemySpawningPoint : Behaviour
{
    private DetectorHandler? _enemy;

    public EnemyType enemyType { get; set; } = EnemyType.Active;

    /// <summary>Whether the point names its own enemy, one for each difficulty.</summary>
    public bool hasSpecialEnemy { get; set; }

    public int easyEnemyId { get; set; } = -1;

    public int normalEnemyId { get; set; } = -1;

    public int hardEnemyId { get; set; } = -1;

    public int veryHardEnemyId { get; set; } = -1;

    /// <summary>The enemy that last spawned here.</summary>
    public DetectorHandler? enemy => _enemy.Alive();

    /// <summary>The enemy id for a difficulty from 0 to 3; -1 for one of the mission's default enemies.</summary>
    public int EnemyAt(int difficulty) =>
        difficulty switch
        {
            0 => easyEnemyId,
            1 => normalEnemyId,
            2 => hardEnemyId,
            3 => veryHardEnemyId,
            _ => -1,
        };

    /// <summary>Records the spawned enemy, also for an area whose gate it guards.</summary>
    public void SetEnemy(DetectorHandler unit)
    {
        _enemy = unit;
        Get<EnemySpawningPoint>()?.enemys.Add(unit);
    }

    /// <summary>Has the point spawn one particular enemy on every difficulty.</summary>
    public void SetSpecialEnemy(int enemyId)
    {
        hasSpecialEnemy = true;
        easyEnemyId = enemyId;
        normalEnemyId = enemyId;
        hardEnemyId = enemyId;
        veryHardEnemyId = enemyId;
    }
}
