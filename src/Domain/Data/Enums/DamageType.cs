namespace GreyBastion.Domain;

/// <summary>Kinds of damage.</summary>
public enum DamageType
{
    Normal = 0,
    Critical = 1,
    Skill = 2,
    Miss = 3,
    Burning = 4,
    Frostbite = 5,
    Electrified = 6,
    Poisoned = 7,
    Bleeding = 8,
    Healing = 9,
    StealHP = 10,
    Burning_Blue = 11,
    Defense = 12,
    Element_Fire = 13,
    Element_Ice = 14,
    Element_Light = 15,
    Shooting = 16,
    ThrowItem = 17,
    Block = 18,
    NormalWithoutElement = 19,
    ShotGun = 20,
    NoDamage = 21,
    AntiCritical = 22,
    SprintAttack = 23,
    Backstab = 24,
    Bounce = 25,
    ShieldBlock = 26,
    Follower = 27,
}
