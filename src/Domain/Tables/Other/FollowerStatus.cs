namespace GreyBastion.Domain;

/// <summary>What a follower does; from 101 on, the skills.</summary>
public enum FollowerStatus
{
    Idle = 0,
    Following = 1,
    GettingItem = 2,
    Attack = 3,
    Shooting = 4,
    Reacting = 5,
    FollowTarget = 6,
    Special = 7,
    ThrowGrenade = 101,
    ThrowMolotov = 102,
    ThrowPoison = 103,
    ThrowFireBombo = 104,
    ThrowIceBomb = 105,
    ThrowThunderBomb = 106,
    ThrowOilTank = 107,
    ThrowTankTurrent = 108,
    SuperShotGun = 109,
    LaserBeam = 110,
    AddMasterHp = 111,
    AddMasterAttack = 112,
    AddMasterDefence = 113,
    Thinking = 999,
}
