namespace GreyBastion.Domain;

public static partial class CommonUtil
{
    /// <summary>How many potions a player carries.</summary>
    public static int MapCarryMaxPotion(UserProfile profile) => LevelOf(profile, FacilityType.DrinkCap) + 2;

    /// <summary>How many rounds of one kind a player carries.</summary>
    public static int MapCarryMaxHandGunAmmo(UserProfile profile, bool isRifle) =>
        isRifle ? LevelOf(profile, FacilityType.RifleAmmoCap) * 10 + 30 : LevelOf(profile, FacilityType.AmmoCap) * 5 + 10;

    /// <summary>The share of full health that potion enhancers add to a potion.</summary>
    public static float PotionBoost(UserProfile profile) => 0.03f * (LevelOf(profile, FacilityType.DrinkLevel) - 1);

    /// <summary>The icon of the potion that a player has.</summary>
    public static int GetPotionLevelToImage(UserProfile profile) => 1000 + Math.Clamp(LevelOf(profile, FacilityType.DrinkLevel), 1, 10);

    /// <summary>How many of an item a player may carry.</summary>
    public static int GetMaxCarryNumber(UserProfile profile, GameItem item) =>
        item.itemType switch
        {
            ItemType.Potion => MapCarryMaxPotion(profile),
            ItemType.GunAmmo => MapCarryMaxHandGunAmmo(profile, false),
            ItemType.RifleAmmo => MapCarryMaxHandGunAmmo(profile, true),
            ItemType.Puzzle => CalculateRequirePuzzle(item),
            _ => GameItemStaticData.Of(item.itemId).maxCarryNumber,
        };

    /// <summary>Puzzle pieces that make an item.</summary>
    public static int CalculateRequirePuzzle(GameItem item) => ConvertRarityToInt(item.itemRarity) * 5;

    /// <summary>Accessory slots of a warrior of a rank.</summary>
    public static int MapWarriorRankToAccessoryLimit(int rank) => Math.Clamp(rank + 1, 1, 7);

    /// <summary>The floor that opens a rank.</summary>
    public static int RequireFloorForRank(int rank) => rank * 2 - 1;

    private static int LevelOf(UserProfile profile, FacilityType facility) => profile.userFacilityLevel.GetValueOrDefault(facility, 1);
}
