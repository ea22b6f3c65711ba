namespace GreyBastion.Domain;

/// <summary>Families of weapons. The game tells only melee weapons from firearms.</summary>
public enum WeaponMainType
{
    SwordDragger = 0,
    HeavyWeapon = 1,
    Axes = 2,
    MartialArts = 3,
    RangedWeapon = 4,
}
