namespace GreyBastion.Ui;

/// <summary>Shows how gained pieces unlock cards and raise their stars, five cards at a time. It changes nothing.</summary>
public sealed class QP_CardStarUp : DialogPage
{
    private const int CardsPerBatch = 5;

    private readonly Queue<KeyValuePair<int, int>[]> batches;
    private readonly Row cards = new(Style.Gap, Align.Centre);

    private QP_CardStarUp(List<KeyValuePair<int, int>> pieces)
        : base(HudTexts.CardPieces, CardGainColumn.DialogWidth(Math.Min(pieces.Count, CardsPerBatch)))
    {
        (batches, HasCloseButton) = (new(pieces.Chunk(CardsPerBatch)), false);
        Content = [cards];
        Buttons =
        [
            new TextButton(HudTexts.Next)
            {
                IsMain = true,
                Width = 200,
                Clicked = ShowNextBatch,
            },
        ];
    }

    /// <summary>Shows pieces, by card id, that the collection has already received; with none it only runs the action.</summary>
    public static void ShowPage(IEnumerable<KeyValuePair<int, int>> pieces, Action? closeAction = null)
    {
        if (pieces.ToList() is { Count: > 0 } gained)
            new QP_CardStarUp(gained) { Closed = closeAction }.Open();
        else
            closeAction?.Invoke();
    }

    /// <summary>The same cards for another page.</summary>
    public static IReadOnlyList<CardGainColumn> Columns(IEnumerable<KeyValuePair<int, int>> pieces) =>
        [.. pieces.Select(static gain => Column(gain, CardGainColumn.SmallWidth))];

    /// <inheritdoc/>
    protected override void OnOpen() => ShowNextBatch();

    /// <inheritdoc/>
    protected override void OnBack() => ShowNextBatch();

    [PageSample]
    private static void Sample()
    {
        var pieces = new Dictionary<int, int>
        {
            [24003] = 10,
            [24087] = 4,
            [24012] = 30,
            [24019] = 10,
            [24063] = 10,
            [24100] = 1,
        };
        foreach (var (id, count) in pieces)
            InventoryDataManager.AddSkillCardToInventory(id, 0, count);
        ShowPage(pieces);
    }

    private static CardGainColumn Column(KeyValuePair<int, int> gain, float width = CardGainColumn.FullWidth)
    {
        var card = QP_CardInventory.RecordOf(gain.Key);
        return new(gain.Value, counted => CardStars.Before(card, gain.Value - counted), width: width);
    }

    private void ShowNextBatch()
    {
        if (batches.TryDequeue(out var batch))
            cards.SetChildren(batch.Select(static gain => Column(gain)));
        else
            Close();
    }
}
