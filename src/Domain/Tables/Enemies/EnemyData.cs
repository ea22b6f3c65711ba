namespace GreyBastion.Domain;

/// <summary>Stats and gear of one kind of enemy, or of the people met in one mission. A gear id of -1 leaves the slot empty.</summary>
public sealed class EnemyData
{
    public int id;
    public int prefabId;
    public int level;
    public int weaponId;
    public int helmetId;
    public int chestId;
    public int legsId;
    public int maxHp = 1;
    public int attack;
    public int defense;
    public int criticalChange;
    public int criticalDamage;
    public int fireDamage;
    public int iceDamage;
    public int thunderDamage;
    public int fireResist;
    public int iceResist;
    public int thunderResist;

    /// <summary>A record of its own, for whoever dresses or strengthens one enemy.</summary>
    public EnemyData Clone() => (EnemyData)MemberwiseClone();
}
