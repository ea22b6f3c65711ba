namespace GreyBastion.Domain;

/// <content>
/// Gear that gains experience from merged items. In the game it gains levels for coins and stones: <see cref="GearLevels"/>.
/// </content>
public static partial class FormulaUtils
{
    private const int FirstLevelExp = 80,
        ExpPerStep = 95;

    /// <summary>The experience that a player needs for the next level; the game uses <see cref="CommonUtil.CalNextExp"/>.</summary>
    public static double GetUserNextLevelExp(int level) => level * 100.0;

    /// <summary>Coins for one puzzle piece of an item; the game sells them in packs: <see cref="PuzzlePacks"/>.</summary>
    public static int CalOnePiecePrice(GameItem item) =>
        item.itemRarity switch
        {
            RarityType.Worn => 100,
            RarityType.Uncommon => 300,
            RarityType.Rare => 500,
            RarityType.Superior => 1000,
            _ => 2000,
        };

    /// <summary>Puzzle pieces that make an item; the game uses <see cref="CommonUtil.CalculateRequirePuzzle"/>.</summary>
    public static int RequirePieceOfFregment(GameItem item) =>
        item.itemRarity switch
        {
            RarityType.Worn => 5,
            RarityType.Uncommon => 10,
            RarityType.Rare => 15,
            RarityType.Superior => 20,
            _ => 30,
        };

    /// <summary>The level cap of a rarity; in the game each item has its own: <see cref="LevelCaps"/>.</summary>
    public static int DetermineMaxLevel(RarityType rarity) =>
        rarity switch
        {
            RarityType.Uncommon => 50,
            RarityType.Rare => 70,
            RarityType.Superior => 100,
            RarityType.Legendary => 120,
            _ => 30,
        };

    /// <summary>Coins for raising an item to a rank; in the game items gain stars: <see cref="StarFuse"/>.</summary>
    public static int CalRankUpCost(RarityType rarity, int newRank) =>
        Rounding.Nearest((float)CommonUtil.ConvertRarityToInt(rarity) * (newRank * 1000) * Math.Max(newRank, 1.5f) / 100);

    /// <summary>The level that an item reaches with all its experience, without a cap.</summary>
    public static int CheckNewLevel(RarityType rarity, int experience)
    {
        if (experience < FirstLevelExp)
            return 1;
        var steps = (float)(experience - FirstLevelExp) / CommonUtil.ConvertRarityToInt(rarity) / ExpPerStep;
        return Rounding.Up(Rounding.Power(10, MathF.Log10(steps) / 2.1f) + 1);
    }

    /// <summary>Coins for giving an item experience.</summary>
    public static int CalTotalCostOfUpgrade(float experience) => Rounding.Nearest(experience / 10 / 100);

    /// <summary>The experience that an item needs for its next level.</summary>
    public static float DetermineNextLevelExp(int level, RarityType rarity) =>
        level < 1 ? 0 : RarityFactor(rarity) * Rounding.Power(1.1f, level - 1) * (level - 1) * ExpPerStep + FirstLevelExp;

    /// <summary>
    /// The experience that an item gives when it is merged into another; the game fuses three: <see cref="GearFuseCenter"/>.
    /// </summary>
    public static int CalExpByMergeEquipment(GameItem item)
    {
        var factor = RarityFactor(item.itemRarity);
        return item.itemType switch
        {
            ItemType.Equipment or ItemType.Weapon => Rounding.Nearest(
                Rounding.Power(2, factor) * 200 + factor * (item.itemMainLevel * 20 + item.itemResearchLv * 200)
            ),
            ItemType.WeaponMaterial or ItemType.EquipMaterial => item.carryNumber * item.itemEffect,
            _ => 0,
        };
    }

    private static float RarityFactor(RarityType rarity) => Rounding.Power(1.4f, CommonUtil.ConvertRarityToInt(rarity) - 1);
}
