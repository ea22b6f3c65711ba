namespace GreyBastion.Domain;

/// <summary>Coins of kills and boxes, and the growth of items that gain experience.</summary>
public static class FormulaUtils
{
    /// <summary>The most coins that a kill may drop.</summary>
    /// <param name="coinBonus">The local player's bonus; it counts whoever made the kill.</param>
    public static int CalculateMaxAmountOfDropCoinByEnemy(RoleType role, int level, float coinBonus)
    {
        float coins = CoinsAtLevel(level);
        if (role is RoleType.Enemy_Boss or RoleType.Enemy_MiniBoss)
            coins = Rounding.Nearest(coins * (role == RoleType.Enemy_Boss ? 1.2f : 1.1f));
        return Rounding.Up(coins + coins * coinBonus);
    }

    /// <summary>The coin curve: nothing at level 0, 48 at level 66, never more than 96.</summary>
    internal static int CoinsAtLevel(int level) => Rounding.Up(96 - 96 / (Rounding.Power(level / 66f, 1.27f) + 1));

    /// <summary>The coin level of treasure boxes in a mission.</summary>
    /// <param name="floor">The tower's floor, or that of an adventure.</param>
    public static float GetCoinByFloorOnly(MissionAreaType area, int floor, int session) =>
        area switch
        {
            MissionAreaType.MainMission => (Math.Max(1, floor) - 1) * 5 + session,
            MissionAreaType.ZombieMission => Math.Max(1, floor) * 5 + 10,
            _ => 1,
        };

    /// <summary>The coins in a box on a floor: as many as its number, or up to two more.</summary>
    public static int CalculateMaxAmountOfDropCoinByFloorFromBox(int floor) => SeededRandom.Shared.Range(floor, floor + 3);

    /// <summary>Coins for one puzzle piece of an item.</summary>
    public static int CalOnePiecePrice(GameItem item) =>
        item.itemRarity switch
        {
            RarityType.Worn => 100,
            RarityType.Uncommon => 300,
            RarityType.Rare => 500,
            RarityType.Superior => 1000,
            _ => 2000,
        };

    /// <summary>Puzzle pieces that make an item.</summary>
    public static int RequirePieceOfFregment(GameItem item) =>
        item.itemRarity switch
        {
            RarityType.Worn => 5,
            RarityType.Uncommon => 10,
            RarityType.Rare => 15,
            RarityType.Superior => 20,
            _ => 30,
        };

    /// <summary>The highest level that experience can bring an item to.</summary>
    public static int DetermineMaxLevel(RarityType rarity) =>
        rarity switch
        {
            RarityType.Uncommon => 50,
            RarityType.Rare => 70,
            RarityType.Superior => 100,
            RarityType.Legendary => 120,
            _ => 30,
        };

    /// <summary>Coins for raising an item to a rank.</summary>
    public static int CalRankUpCost(RarityType rarity, int newRank) =>
        Rounding.Nearest(CommonUtil.ConvertRarityToInt(rarity) * (newRank * 1000) * Math.Max(newRank, 1.5f) / 100);

    /// <summary>The level that an item has reached with all its experience.</summary>
    public static int CheckNewLevel(RarityType rarity, int experience)
    {
        if (experience < 80)
            return 1;
        var steps = MathF.Log10((experience - 80f) / CommonUtil.ConvertRarityToInt(rarity) / 95) / 2.1f;
        return Math.Min(Rounding.Up(Rounding.Power(10, steps) + 1), DetermineMaxLevel(rarity));
    }

    /// <summary>Coins for giving an item experience.</summary>
    public static int CalTotalCostOfUpgrade(float experience) => Rounding.Nearest(experience / 10 / 100);

    /// <summary>The experience that an item needs for its next level.</summary>
    public static float DetermineNextLevelExp(int level, RarityType rarity) =>
        level < 1
            ? 0
            : Rounding.Power(1.4f, CommonUtil.ConvertRarityToInt(rarity) - 1) * Rounding.Power(1.1f, level - 1) * (level - 1) * 95 + 80;

    /// <summary>The experience that an item gives when it is merged into another.</summary>
    public static int CalExpByMergeEquipment(GameItem item)
    {
        var rarityFactor = Rounding.Power(1.4f, CommonUtil.ConvertRarityToInt(item.itemRarity) - 1);
        return item.itemType switch
        {
            ItemType.Equipment or ItemType.Weapon => Rounding.Nearest(
                Rounding.Power(2, rarityFactor) * 200 + rarityFactor * (item.itemMainLevel * 20 + item.itemResearchLv * 200)
            ),
            ItemType.WeaponMaterial or ItemType.EquipMaterial => item.carryNumber * item.itemEffect,
            _ => 0,
        };
    }

    /// <summary>The total power of the player's warrior, as the bag page shows it.</summary>
    public static int CalCurrentCharacterTotalPower()
    {
        var warrior = StaticHelper.GetCurrentWarrior();
        var sheet = FormulaManagerNew.CalculatePlayerAbilitiesValue(warrior);
        FormulaManagerNew.CalculateTotalPower(ref sheet, warrior);
        return (int)Math.Round(sheet.power);
    }
}
