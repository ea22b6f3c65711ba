namespace GreyBastion.Domain;

/// <summary>What a follower is like: a row of the table, and in a copy also what became of it.</summary>
public sealed class FollowerData
{
    /// <summary>0 for a gunner, else a fighter.</summary>
    public int AttackType;

    /// <summary>The gems that win the follower over.</summary>
    public int unlockValue;

    public int baseAttack;

    /// <summary>The effect of the follower's skill; 0 when it has none.</summary>
    public int baseValue;

    /// <summary>The power of the level by which the attack grows.</summary>
    public float upgradeAttackScaler;

    /// <summary>The same for the skill's effect.</summary>
    public float upgradeEffectScaler;

    public int careerType;

    /// <summary>The style that the follower comes in.</summary>
    public int defaultWeapon;

    /// <summary>Skills and habits.</summary>
    public IReadOnlyList<FollowerStatus> followerStatuses = [];

    public int level = 1;
    public int exp;
    public int loyalty = 50;
    public int finalAttack;
    public int finalValue;

    /// <summary>A record of its own, for a follower that levels up.</summary>
    public FollowerData Clone() => (FollowerData)MemberwiseClone();
}
