namespace GreyBastion.Ui;

/// <summary>A button with a price. <c>Clicked</c> runs only when the player can afford it; otherwise the button says what is missing.</summary>
public sealed class PriceButton : TextButton
{
    private readonly Price price;

    /// <summary>A button with a text and a cost. It takes no payment: that is its request's task.</summary>
    public PriceButton(Text text, Cost cost = default)
        : base(text) => price = Add(new Price(cost));

    /// <summary>What it costs.</summary>
    public Cost Cost
    {
        get => price.Cost;
        set => price.Cost = value;
    }

    /// <summary>Whether the price is shown; hide it while there is nothing to buy.</summary>
    public bool ShowsPrice
    {
        get => price.IsActive;
        set => price.IsActive = value;
    }

    /// <summary>Energy comes back by itself, so that missions answer a tap.</summary>
    public override bool IsCostly
    {
        get => field || ShowsPrice && Cost is { Amount: > 0 } cost && cost.Currency != Currency.Energy;
        set;
    }

    /// <inheritdoc/>
    public override Text PriceText => PressHints.Describe(Cost);

    /// <inheritdoc/>
    protected override bool CanPay => Shortage.Of(Cost) == 0;

    /// <inheritdoc/>
    protected override int Meaning => HashCode.Combine(base.Meaning, ShowsPrice, Cost.Currency);

    /// <inheritdoc/>
    protected override bool Refuse() => base.Refuse() || Shortage.Report(Cost, Retry);

    /// <summary>Does what the player asked for before something was missing, even if the page has made new buttons since.</summary>
    private void Retry()
    {
        if (!Refuse())
            Clicked?.Invoke();
    }
}
