namespace GreyBastion.Game;

/// <summary>One card of the collection.</summary>
public sealed class QP_CardData
{
    public int cardId;
    public int level;
    public int cardXP;

    /// <summary>0 while only pieces are held, 1 once unlocked, then one more for each raise.</summary>
    public int cardStar;

    public int cardPiece;
}
