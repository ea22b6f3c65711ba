namespace GreyBastion.Fight;

/// <summary>The fighters that a trap hurts.</summary>
public enum AttackTargetType
{
    Player = 0,
    Enemy = 1,
    Both = 2,
}
