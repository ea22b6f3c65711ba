namespace GreyBastion.Fight;

/// <summary>The health at which a boss transforms.</summary>
public enum BossTransfromerType
{
    None = 0,
    HpUnder75 = 1,
    HpUnder50 = 2,
    HpUnder30 = 3,
}
