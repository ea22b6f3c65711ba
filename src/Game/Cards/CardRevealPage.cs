namespace GreyBastion.Game;

/// <summary>Deals drawn cards face down and turns them over, one by one or all at once; then their pieces are counted.</summary>
public sealed class CardRevealPage : Page
{
    private const float DealInterval = 0.07f,
        FlipInterval = 0.14f,
        TicketDelay = 1.2f;
    private const int CardsPerRow = 5;

    private readonly IReadOnlyList<DrawnCard> results;
    private readonly QP_CardItem[] drawCards;
    private readonly HashSet<int> turned = [];
    private readonly TextButton stepButton;
    private readonly Label ability = new(default, 18)
    {
        Height = 28,
        Align = Align.Centre,
        Wraps = false,
    };

    /// <summary>The reveal of a draw.</summary>
    public CardRevealPage(IReadOnlyList<DrawnCard> results)
    {
        (this.results, HidesLowerPages) = (results, true);
        drawCards = [.. results.Select((_, index) => Deal(index, results.Count == 1 ? 300 : 178))];
        FirstFocus = stepButton = new(CardTexts.Reveal)
        {
            IsMain = true,
            Width = 240,
            Height = 48,
            Clicked = DrawStepButton,
        };
        Add(new LightRays(Style.Accent.Fade(0.6f), 512) { Scale = 2 });
        Add(
            new Column(20, Align.Centre, Align.Centre)
            {
                Left = 0,
                Right = 0,
                Top = 0,
                Bottom = 0,
                Children = [.. drawCards.Chunk(CardsPerRow).Select(static row => new Row(22) { Children = [.. row] }), ability, stepButton],
            }
        );
    }

    /// <inheritdoc/>
    protected override void OnBack() => DrawStepButton();

    /// <inheritdoc/>
    protected override void Draw(Painter painter) => painter.Fill(new(0, 0, Size.X, Size.Y), Colour.Hex(0x121B2A), Colour.Hex(0x05070B));

    [PageSample]
    private static void Sample() =>
        new CardRevealPage([
            .. Enumerable.Range(0, 10).Select(static index => new DrawnCard(CardDraws.Draw(SeededRandom.Shared), index == 6 ? 3 : 0)),
        ]).Open();

    private QP_CardItem Deal(int index, float width)
    {
        var card = new QP_CardItem(width)
        {
            Bounces = false,
            Sound = null,
            Clicked = () => Inspect(index),
            Components = [new PopIn(0.15f + index * DealInterval)],
        };
        card.TurnDown();
        return card;
    }

    private void Inspect(int index)
    {
        TurnOver(index, 0);
        ability.Text = results[index].Card.Desc(show: false);
    }

    private void DrawStepButton()
    {
        if (turned.Count < results.Count)
        {
            foreach (var (order, index) in Enumerable.Range(0, results.Count).Except(turned).ToList().Index())
                TurnOver(index, order * FlipInterval);
            ability.Text = results.Count == 1 ? results[0].Card.Desc(show: false) : "";
        }
        else if (!drawCards.Any(static card => card.IsFaceDown))
        {
            Close();
            QP_CardStarUp.ShowPage(
                results
                    .Where(static result => result.Tickets == 0)
                    .AggregateBy(static result => result.Card.cardId, 0, static (sum, result) => sum + result.Card.cardPiece)
            );
        }
    }

    private void TurnOver(int index, float delay)
    {
        if (!turned.Add(index))
            return;
        var (cell, (card, tickets)) = (drawCards[index], results[index]);
        Tween.Delay(
            this,
            delay,
            () =>
                cell.Flip(() =>
                {
                    cell.DrawCardData(card.cardId, card.cardPiece);
                    SoundHandler.Play(card.rarity >= RarityType.Superior ? "MenuEffect/WeaponLevelUp" : "MenuEffect/PageFlipClick");
                })
        );
        if (tickets > 0)
            Tween.Delay(this, delay + TicketDelay, () => cell.Flip(() => cell.ShowTickets(tickets)));
        if (turned.Count == results.Count)
            stepButton.Text = CardTexts.Continue;
    }
}
