namespace GreyBastion.Game;

/// <summary>The five schools of fighting that the weapon kinds belong to.</summary>
public enum WeaponMainType
{
    SwordDragger,
    HeavyWeapon,
    Axes,
    MartialArts,
    RangedWeapon,
}
