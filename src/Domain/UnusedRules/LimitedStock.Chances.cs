namespace GreyBastion.Domain;

/// <content>Chances and amounts for a stock of stacks. In the game the limited shop sells gear alone.</content>
public static partial class LimitedStock
{
    /// <summary>A roll from 0 to 100, to compare with a pack's chance.</summary>
    public static int RandomPackChance() => Rounding.Nearest(SeededRandom.Shared.Range(0f, 100f));

    /// <summary>The most of a rarity that a box holds; 0 for an unknown one.</summary>
    public static int ReturnMaxCarryNumber(int rarity) =>
        rarity switch
        {
            1 => 5,
            2 => 10,
            3 => 20,
            4 => 15,
            5 => 25,
            6 => 30,
            _ => 0,
        };
}
