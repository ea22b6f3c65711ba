namespace GreyBastion.Domain;

/// <summary>Converts card pieces into stars.</summary>
public static class CardStars
{
    /// <summary>Turns the pieces of a card into as many stars as they are worth; its rarity sets the limit.</summary>
    public static void UpStar(QP_CardData card)
    {
        var rarity = (int)(StaticCardData.GetCardById(card.cardId)?.itemRarity ?? 0);
        while (card.cardStar <= rarity && card.cardPiece >= PiecesForStar(card.cardStar))
            card.cardPiece -= PiecesForStar(card.cardStar++);
    }

    private static int PiecesForStar(int star) => 10 << star;
}
