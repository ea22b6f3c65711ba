namespace GreyBastion.Domain;

/// <summary>What follows from a card's record and its table row.</summary>
public static class CardExtensions
{
    extension(QP_CardData card)
    {
        /// <summary>The card's rarity.</summary>
        public RarityType rarity => StaticCardData.GetCardById(card.cardId)?.itemRarity ?? 0;

        /// <summary>Whether it has reached its highest star.</summary>
        public bool HasAllStars => card.cardStar > (int)card.rarity;

        /// <summary>Whether it has reached the highest level.</summary>
        public bool IsAtMaxLevel => card.level >= StaticCardData.CARD_MAXLEVEL;

        /// <summary>Whether it has enough pieces to exchange them for tickets. Until it has all its stars, it needs them itself.</summary>
        public bool CanCombine => card.HasAllStars && card.cardPiece >= StaticCardData.PUZZLE_COMBINECARD;

        /// <summary>A copy, for previews.</summary>
        public QP_CardData Copy() =>
            new()
            {
                cardId = card.cardId,
                level = card.level,
                cardXP = card.cardXP,
                cardStar = card.cardStar,
                cardPiece = card.cardPiece,
            };
    }
}
