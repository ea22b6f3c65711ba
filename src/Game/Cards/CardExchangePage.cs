namespace GreyBastion.Game;

/// <summary>Exchanges spare card pieces for tickets.</summary>
public sealed class CardExchangePage : DialogPage
{
    private readonly QP_LootCardScrollViewController list = new();

    public CardExchangePage()
        : base(CardTexts.Exchange, 770)
    {
        Content = [new Note(About, Style.Body) { Align = Align.Centre }, new Row(0, Align.Centre) { Children = [list] }];
        Buttons =
        [
            new TextButton(CardTexts.ExchangeAll)
            {
                IsMain = true,
                Width = 240,
                Clicked = () =>
                    QP_PopupConfirmBox.ShowConfirmBox(
                        CardTexts.ExchangeAll,
                        About,
                        PressCost.Goods,
                        () => MessageCardBagManager.SendCombineAllPuzzle(WhileOpen())
                    ),
            },
        ];
    }

    private static Text About => GameLanguageManager.Format(CardTexts.AboutExchange, ("<VALUE>", StaticCardData.PUZZLE_COMBINECARD));

    /// <inheritdoc/>
    public override void Refresh()
    {
        var cells = StaticHelper.GetCurrentWarrior().skillCard.Values.Where(static card => card.CanCombine).Select(Cell).ToList();
        if (cells.Count == 0)
            Close();
        else
            list.LoadScrollView(cells);
    }

    [PageSample]
    private static void Sample()
    {
        InventoryDataManager.AddSkillCardToInventory(24001, 2, 70);
        InventoryDataManager.AddSkillCardToInventory(24005, 3, 130);
        new CardExchangePage().Open();
    }

    private QP_CardItem Cell(QP_CardData card) =>
        new QP_CardItem(QP_LootCardScrollViewController.CardWidth)
        {
            IsCostly = true,
            Clicked = () => MessageCardBagManager.SendCombinePuzzle(card.cardId, WhileOpen()),
        }.FillInData(card);
}
