namespace GreyBastion.Domain;

/// <content>Research that the player starts himself. The game has none.</content>
public static partial class ResearchFormula
{
    private const int MaxLevel = 10;

    /// <summary>Whether the player can start on an item's next main level.</summary>
    public static bool CheckIfAvailableForUpgrade(GameItem item) =>
        item.itemMainLevel < MaxLevel && SaveDataManager.GetProfile().userCoin >= CostOfResearchNextMainLevel(item);

    /// <summary>The rare material that research on a piece of armour needs.</summary>
    public static MaterialType MapEquipToRareMaterial(EquipmentType slot) =>
        slot switch
        {
            EquipmentType.Helmet => MaterialType.Badge,
            EquipmentType.Chest => MaterialType.RareMaterial,
            EquipmentType.Legs => MaterialType.Engine,
            _ => MaterialType.None,
        };
}
