namespace GreyBastion.Domain;

/// <summary>Mission rules that the device and the server share.</summary>
public static class MissionRules
{
    /// <summary>The score of a mission with both challenges met.</summary>
    public const int ThreeStars = 5;

    /// <summary>The ticket that clears a mission without a fight.</summary>
    public const int RaidTicket = 9011;

    /// <summary>The drop quantity of a material: common ones drop several at once.</summary>
    public static int NumberOfMaterial(GameItem item) =>
        IsMaterial(item)
            ? item.itemRarity switch
            {
                RarityType.Worn => 3,
                RarityType.Uncommon => 2,
                _ => 1,
            }
            : 1;

    /// <summary>Whether an item is an upgrade material.</summary>
    public static bool IsMaterial(GameItem item) => item.itemType is ItemType.WeaponMaterial or ItemType.EquipMaterial;
}
