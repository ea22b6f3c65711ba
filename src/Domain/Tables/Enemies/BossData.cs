namespace GreyBastion.Domain;

/// <summary>Stats of one boss.</summary>
public sealed class BossData
{
    public int id;
    public int hp;
    public ElementType element;
    public int level;
    public int attack;
    public int defense;
    public int critialChance;
    public int criticalDamage;
    public int fireDamage;
    public int iceDamage;
    public int thunderDamage;
    public int fireResist;
    public int iceResist;
    public int thunderResist;

    /// <summary>When above 0, the boss uses the model with this id instead of its own.</summary>
    public int alternateModel;

    /// <summary>A copy that the caller may change.</summary>
    public BossData Clone() => (BossData)MemberwiseClone();
}
