namespace GreyBastion.Domain;

/// <summary>A follower's stats: a table row or, as a copy, an owned follower's state.</summary>
public sealed class FollowerData
{
    /// <summary>0 for a gunner, else a fighter.</summary>
    public int AttackType;

    /// <summary>The unlock price in gems.</summary>
    public int unlockValue;

    public int baseAttack;

    /// <summary>The effect of the follower's skill; 0 when it has none.</summary>
    public int baseValue;

    /// <summary>The exponent by which attack grows with level.</summary>
    public float upgradeAttackScaler;

    /// <summary>The same for the skill's effect.</summary>
    public float upgradeEffectScaler;

    public int careerType;

    /// <summary>The follower's default style.</summary>
    public int defaultWeapon;

    /// <summary>Skills and behaviours.</summary>
    public IReadOnlyList<FollowerStatus> followerStatuses = [];

    public int level = 1;
    public int exp;
    public int loyalty = 50;
    public int finalAttack;
    public int finalValue;

    /// <summary>A copy for a follower that levels up.</summary>
    public FollowerData Clone() => (FollowerData)MemberwiseClone();
}
