namespace GreyBastion.Domain;

/// <summary>The player's facilities; their levels set carry limits.</summary>
public enum FacilityType
{
    None = 0,
    CoinStorage = 1,
    StorageBox = 2,
    AccessoryLevel = 3,
    AmmoCap = 4,
    DrinkCap = 5,
    DrinkLevel = 6,
    ForgeWeapon = 7,
    ForgeArmour = 8,
    RifleAmmoCap = 9,
    ExploreRank = 10,
}
