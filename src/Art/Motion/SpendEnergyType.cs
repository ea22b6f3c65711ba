namespace GreyBastion.Art;

/// <summary>What a state costs energy for.</summary>
public enum SpendEnergyType
{
    Weapon,
    Sprint,
    Defense,
    Roll,
    CounterAttack,
    Skill,
    GetHit,
    WeaponHeavyAttack,
    Gun,
    Rifle,
}
