namespace GreyBastion.Domain;

/// <summary>Where an entry of a fuse queue came from.</summary>
public enum SavePreGameItem
{
    FuseWeapon = 0,
    FuseEquipment = 1,
    FuseAccessory = 2,
    UpgradeStarWeapon = 3,
    UpgradeStarEquipment = 4,
    UpgradeStarAccessory = 5,
}
