namespace GreyBastion.Game;

/// <summary>A few cards side by side, which scroll in rows when there are more.</summary>
public sealed class QP_LootCardScrollViewController : ScrollView
{
    public const float CardWidth = 124;

    private const float Spacing = 12,
        Margin = 8,
        CardHeight = CardWidth * QP_CardItem.Aspect;
    private const int Columns = 5;

    /// <summary>Shows cards, and takes the size that they need.</summary>
    public QP_LootCardScrollViewController LoadScrollView(IReadOnlyList<QP_CardItem> cards)
    {
        var rows = (cards.Count + Columns - 1) / Columns;
        (HasBar, Padding, Layout) = (rows > 2, Margin, Layout.Grid(CardWidth, CardHeight, Spacing));
        Width = Math.Min(cards.Count, Columns) * (CardWidth + Spacing) - Spacing + 2 * Margin + (HasBar ? 12 : 0);
        Height = MathF.Min(rows, 2.3f) * (CardHeight + Spacing) - Spacing + 2 * Margin;
        SetChildren(cards);
        return this;
    }
}
