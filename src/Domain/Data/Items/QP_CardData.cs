namespace GreyBastion.Domain;

/// <summary>One card of the collection.</summary>
public sealed class QP_CardData
{
    public int cardId;
    public int level;
    public int cardXP;

    /// <summary>0 while only pieces are held, 1 once unlocked, then one more for each raise.</summary>
    public int cardStar;

    public int cardPiece;

    /// <summary>The experience that a card needs for its next level.</summary>
    public static int CardUpgradeExp(int level) => level is >= 1 and <= 10 ? upgradeExp[level - 1] : 4;

    private static readonly int[] upgradeExp = [20, 40, 60, 120, 160, 200, 260, 320, 380, 440];
}
