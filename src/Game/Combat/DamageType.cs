namespace GreyBastion.Game;

/// <summary>What kind of hit a damage comes from; it decides colour and reaction.</summary>
public enum DamageType
{
    Normal,
    Critical,
    Skill,
    Miss,
    Burning,
    Fristbite,
    Electrified,
    Poisoned,
    Bleeding,
    Healing,
    StealHP,
    Burning_Blue,
    Defense,
    Element_Fire,
    Element_Ice,
    Element_Light,
    Shooting,
    ThrowItem,
    Block,
    NormalWithoutElement,
    ShotGun,
    NoDamage,
    AntiCritical,
    SprintAttack,
    Backstab,
    Bounce,
    ShieldBlock,
    Follower,
}
