namespace GreyBastion.Domain;

/// <summary>The enemies that one floor spawns; the rate at an index weighs the enemy at the same index.</summary>
public sealed class EnemyGroupData
{
    public int floorId;
    public List<int> enemyIds = [];
    public List<int> spawningRates = [];
}
