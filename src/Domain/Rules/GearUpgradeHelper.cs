namespace GreyBastion.Domain;

/// <summary>What a facility's next level costs.</summary>
public static class GearUpgradeHelper
{
    /// <summary>The material that a facility needs for its next level; 0 for none. Its tier rises every three levels, and never more is needed than a bag holds.</summary>
    public static int CalculateRequireItemForFacility(
        UserProfile profile,
        FacilityType facility,
        out int requireNumber,
        out int requireCost
    )
    {
        var level = profile.userFacilityLevel.GetValueOrDefault(facility);
        var (material, coins) = facility switch
        {
            FacilityType.AmmoCap or FacilityType.RifleAmmoCap => (8051, 500),
            FacilityType.DrinkCap => (8026, 1200),
            FacilityType.DrinkLevel => (8046, 1000),
            _ => (0, 0),
        };
        requireCost = level * coins;
        if (material == 0)
        {
            requireNumber = 0;
            return 0;
        }
        var tier = Math.Clamp((level - 1) / 3, 0, 4);
        requireNumber = Math.Min(3 * level - 9 * tier, GameItemStaticData.Of(material + tier).maxCarryNumber);
        return material + tier;
    }
}
