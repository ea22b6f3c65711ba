namespace GreyBastion.Domain;

/// <summary>Families of weapon kinds.</summary>
public enum WeaponMainType
{
    SwordDragger = 0,
    HeavyWeapon = 1,
    Axes = 2,
    MartialArts = 3,
    RangedWeapon = 4,
}
