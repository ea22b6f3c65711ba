namespace GreyBastion.Game;

/// <summary>Asks how many of a stack.</summary>
public abstract class AmountPicker : DialogPage
{
    private readonly Label gain = new Heading(size: 18) { Colour = Style.Price, Wraps = false };
    private readonly AmountStepper stepper;
    private readonly Cost gainEach;

    /// <param name="item">The stack.</param>
    /// <param name="amount">The amount to start with.</param>
    /// <param name="least">The smallest amount.</param>
    /// <param name="yields">What one item gives; an amount of 0 shows nothing.</param>
    /// <param name="verb">The text of the main button.</param>
    /// <param name="confirmed">Receives the chosen amount.</param>
    /// <param name="isCostly">Whether that takes the chosen amount.</param>
    /// <param name="asksFirst">Whether it asks before.</param>
    protected AmountPicker(
        GameItem item,
        int amount,
        int least,
        Cost yields,
        Text verb,
        Action<int> confirmed,
        bool isCostly = true,
        bool asksFirst = false
    )
        : base(ItemLabels.Name(item))
    {
        gainEach = yields;
        stepper = new AmountStepper(least)
        {
            Most = Math.Max(1, item.carryNumber),
            Amount = amount,
            Changed = Refresh,
        };
        stepper.IsActive = stepper.Most > least;
        Content =
        [
            new Row(0, Align.Centre)
            {
                Children =
                [
                    new UICardUpgrade(item, 104)
                    {
                        IsFocusable = false,
                        BlocksTouches = false,
                        IsNew = false,
                    },
                ],
            },
            stepper,
            new Row(8, Align.Centre, Align.Centre)
            {
                IsActive = yields.Amount > 0,
                Children = [new Note(BagTexts.YouGet, Style.Body), new CurrencyIcon(yields.Currency, 20), gain],
            },
        ];
        Buttons =
        [
            new TextButton(verb)
            {
                IsMain = true,
                IsCostly = isCostly,
                AsksFirst = asksFirst,
                Clicked = () =>
                {
                    Close();
                    confirmed(stepper.Amount);
                },
            },
        ];
    }

    /// <inheritdoc/>
    public override void Refresh()
    {
        var total = (long)stepper.Amount * gainEach.Amount;
        gain.Text = $"{(gainEach.Currency == Currency.Coins ? Math.Min(total, InventoryUseManager.RoomForCoins) : total):n0}";
    }
}
