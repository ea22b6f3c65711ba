namespace GreyBastion.Domain;

/// <summary>Converts card pieces into stars.</summary>
public static class CardStars
{
    /// <summary>Turns the pieces of a card into as many stars as they are worth; its rarity sets the limit.</summary>
    public static void UpStar(QP_CardData card)
    {
        while (!card.HasAllStars && card.cardPiece >= getCardNextStarXp(card.cardStar))
            card.cardPiece -= getCardNextStarXp(card.cardStar++);
    }

    /// <summary>The pieces that raise a card from a star to the next.</summary>
    public static int getCardNextStarXp(int star) => 10 << star;

    /// <summary>A copy of a card as it was before it gained some pieces.</summary>
    public static QP_CardData Before(QP_CardData card, int pieces)
    {
        var earlier = card.Copy();
        earlier.cardPiece -= pieces;
        while (earlier is { cardPiece: < 0, cardStar: > 0 })
            earlier.cardPiece += getCardNextStarXp(--earlier.cardStar);
        earlier.cardPiece = Math.Max(0, earlier.cardPiece);
        return earlier;
    }
}
