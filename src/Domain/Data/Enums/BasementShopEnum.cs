namespace GreyBastion.Domain;

/// <summary>The upgradable shops of the base.</summary>
public enum BasementShopEnum
{
    Info = 0,
    Accessory = 1,
    Weapon = 2,
    Coop = 3,
}
