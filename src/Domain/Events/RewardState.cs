namespace GreyBastion.Domain;

/// <summary>Where a reward stands; lists show them in this order.</summary>
public enum RewardState
{
    Ready,
    Locked,
    Claimed,
}
