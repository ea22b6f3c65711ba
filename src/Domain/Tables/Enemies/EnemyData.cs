namespace GreyBastion.Domain;

/// <summary>Stats and gear of one enemy type, or of a mission's normal enemies. A gear id of -1 leaves the slot empty.</summary>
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

    /// <summary>A copy that the caller may change.</summary>
    public EnemyData Clone() => (EnemyData)MemberwiseClone();
}
