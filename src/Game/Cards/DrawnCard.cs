namespace GreyBastion.Game;

/// <summary>One result of a draw.</summary>
/// <param name="Card">The card, with the pieces that it is worth.</param>
/// <param name="IsMaxCard">Whether the player held it with all its stars before, so that it paid tickets.</param>
public sealed record DrawnCard(QP_CardData Card, bool IsMaxCard);
