namespace GreyBastion.Domain;

/// <summary>The combat items a skill button can hold.</summary>
public enum SubActionButtonMode
{
    HpPotion = 1,
    Grenade = 2,
    Molotov = 3,
    Poison = 4,
    FireBall = 5,
    IceBall = 6,
    LightningBall = 7,
    Turret = 8,
    CounterAttack = 9,
    TotalShield = 10,
    AttackUp = 11,
    DefUp = 12,
    RunAndKick = 13,
    OnePunchHero = 14,
}
