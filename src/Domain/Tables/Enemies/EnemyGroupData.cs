namespace GreyBastion.Domain;

/// <summary>The enemies that one floor spawns, each weighted by the rate at the same index.</summary>
public sealed class EnemyGroupData
{
    public int floorId;
    public List<int> enemyIds = [];
    public List<int> spawningRates = [];
}
