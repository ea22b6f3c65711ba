namespace GreyBastion.Game;

/// <summary>One result of a draw.</summary>
/// <param name="Card">The card, with the pieces that it is worth.</param>
/// <param name="Tickets">What it paid instead of pieces, because the player held it with all its stars before; else 0.</param>
public sealed record DrawnCard(QP_CardData Card, int Tickets);
