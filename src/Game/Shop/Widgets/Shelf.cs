namespace GreyBastion.Game;

/// <summary>Cards in rows of equal cells that fill it; a shorter last row is centred.</summary>
public sealed class Shelf : Element
{
    private const float HalfGap = 7,
        SingleRowHeight = 0.72f;
    private const int MaxInOneRow = 5;

    /// <summary>An empty shelf that grows into its row or column.</summary>
    public Shelf() => Grow = 1;

    /// <summary>Shows a card for each offer.</summary>
    public void Show(IEnumerable<Offer> offers) => Show([.. offers.Select(static offer => new OfferCard(offer))]);

    /// <summary>Shows cards; unless told otherwise, up to five in one row and more in two.</summary>
    public void Show(IReadOnlyList<OfferCard> cards, int columns = 0)
    {
        if (columns == 0)
            columns = cards.Count <= MaxInOneRow ? Math.Max(1, cards.Count) : (cards.Count + 1) / 2;
        var rows = (cards.Count + columns - 1) / columns;
        var height = rows > 1 ? 1f / rows : SingleRowHeight;
        SetChildren(cards.Select(Cell));

        Group Cell(OfferCard card, int index)
        {
            var (row, column) = Math.DivRem(index, columns);
            var indent = (columns - Math.Min(columns, cards.Count - row * columns)) / 2f;
            card.Left = card.Right = card.Top = card.Bottom = HalfGap;
            return new()
            {
                Area = new((indent + column) / columns, (1 - rows * height) / 2 + row * height, 1f / columns, height),
                Children = [card],
            };
        }
    }
}
