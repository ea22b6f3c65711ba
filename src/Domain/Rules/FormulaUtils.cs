namespace GreyBastion.Domain;

/// <summary>Coins of kills and boxes, and the power of the player's warrior.</summary>
public static partial class FormulaUtils
{
    /// <summary>The most coins that a kill may drop.</summary>
    /// <param name="coinBonus">The local player's bonus; it counts even if another fighter made the kill.</param>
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

    /// <summary>The total power of the player's warrior, as the bag page shows it.</summary>
    public static int CalCurrentCharacterTotalPower()
    {
        var warrior = StaticHelper.GetCurrentWarrior();
        var sheet = FormulaManagerNew.CalculatePlayerAbilitiesValue(warrior);
        FormulaManagerNew.CalculateTotalPower(ref sheet, warrior);
        return (int)Math.Round(sheet.power);
    }
}
