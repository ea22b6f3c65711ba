namespace GreyBastion.Domain;

/// <summary>What one hit does. A value: thousands a minute leave no garbage.</summary>
public struct DamageInfo()
{
    public int damage;
    public DamageType type;
    public int followerAttackType;

    /// <summary>The combat skill behind the hit.</summary>
    public SkillTreeType skillType = SkillTreeType.None;

    /// <summary>So much damage of a kind.</summary>
    public DamageInfo(int damage, DamageType type) : this() => (this.damage, this.type) = (damage, type);
}
