namespace GreyBastion.Ui;

/// <summary>A card whose pieces or experience count up, over a line that says what it gained.</summary>
public sealed class CardGainColumn : Column
{
    /// <summary>The width of a card in a dialog of its own, and among other gains.</summary>
    public const float FullWidth = 150,
        SmallWidth = 100;

    private const float CountDelay = 0.35f,
        CountTime = 1;

    private readonly QP_CardItem cell;
    private readonly Label gain = new("+0", 18)
    {
        IsBold = true,
        Wraps = false,
        Colour = Style.Accent,
    };
    private readonly Label result = new()
    {
        IsBold = true,
        Wraps = false,
        Height = 22,
        Colour = Style.Price,
    };

    /// <summary>Counts from 0 to an amount.</summary>
    /// <param name="amount">The pieces or experience gained.</param>
    /// <param name="cardAfter">The card after a part of the amount.</param>
    /// <param name="bar">A bar for the card's experience, if that is what counts.</param>
    /// <param name="width">The card's width.</param>
    public CardGainColumn(int amount, Func<int, QP_CardData> cardAfter, Bar? bar = null, float width = FullWidth)
        : base(8, across: Align.Centre)
    {
        cell = QP_CardItem.Display(width);
        Children = bar == null ? [cell, gain, result] : [cell, bar, gain, result];
        bar?.Width = width;
        Show(cardAfter(0));
        var counted = 0;
        Tween
            .Value(
                this,
                0,
                amount,
                CountTime,
                value =>
                {
                    if ((int)value == counted)
                        return;
                    gain.Text = $"+{counted = (int)value:n0}";
                    Show(cardAfter(counted));
                }
            )
            .After(CountDelay);

        void Show(QP_CardData card)
        {
            if (cell.cacheData is { } shown && (card.cardStar > shown.cardStar || card.level > shown.level))
            {
                result.Text =
                    card.level > shown.level ? CardTexts.LevelUp
                    : card.cardStar == 1 ? CardTexts.Unlocked
                    : CardTexts.StarUp;
                cell.Punch();
                SoundHandler.Play("MenuEffect/PickLevelUp");
            }
            cell.FillInData(card);
            bar?.Fill = card.IsAtMaxLevel ? 1 : (float)card.cardXP / QP_CardData.CardUpgradeExp(card.level);
        }
    }

    /// <summary>The width of a dialog for some columns.</summary>
    public static float DialogWidth(int columns) => MathF.Max(420, columns * (FullWidth + Style.Gap) + 56);
}
