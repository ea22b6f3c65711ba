namespace GreyBastion.Fight;

/// <summary>Whom a trap hurts.</summary>
public enum AttackTargetType
{
    Player = 0,
    Enemy = 1,
    Both = 2,
}
