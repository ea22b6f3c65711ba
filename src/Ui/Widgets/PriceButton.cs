namespace GreyBastion.Ui;

/// <summary>A button with a price. <c>Clicked</c> runs only when the player can afford it; otherwise the button says what is missing.</summary>
public sealed class PriceButton : TextButton, IPriced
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

    /// <inheritdoc/>
    public PressCost PressCost => Cost;

    /// <summary>Whether the price is shown; hide it while there is nothing to buy.</summary>
    public bool ShowsPrice
    {
        get => price.IsActive;
        set => price.IsActive = value;
    }

    /// <summary>
    /// Pays, in place of <c>Clicked</c>. Keys and gamepad may start on the button and come back to it, so their press asks whether to pay.
    /// </summary>
    public Action Confirmed
    {
        init => (AsksFirst, Clicked) = (true, () => Confirm(value));
    }

    /// <summary>Whether it answers a question, which knows by itself who may start on it.</summary>
    internal bool IsAsked { get; init; }

    /// <inheritdoc/>
    public override bool IsAnswer
    {
        get => field && !PressCost.IsPrecious(Cost);
        init;
    }

    /// <summary>Energy is neither money nor lasting.</summary>
    protected override bool HasPrice =>
        ShowsPrice && !AsksFirst && !IsAsked && Cost is { Amount: > 0 } cost && cost.Currency != Currency.Energy;

    /// <summary>Only missions cost energy.</summary>
    public override bool StartsMission => ShowsPrice && !IsAsked && Cost is { Amount: > 0 } cost && cost.Currency == Currency.Energy;

    /// <inheritdoc/>
    public override bool AsksFirst
    {
        get => field && Cost.Amount > 0;
        set;
    }

    /// <inheritdoc/>
    protected override int Meaning => HashCode.Combine(base.Meaning, ShowsPrice, Cost.Currency);

    /// <inheritdoc/>
    protected override bool Refuse() => base.Refuse() || Shortage.Report(Cost, Retry);

    private void Confirm(Action pay)
    {
        if (AsksFirst && World.Current.Input.UsesKeys)
            QP_PopupConfirmBox.ShowConfirmBox(Label.Text, default, Cost, pay);
        else
            pay();
    }

    /// <summary>Does what the player asked for before something was missing, even if the page has made new buttons since.</summary>
    private void Retry()
    {
        if (!Refuse())
            Clicked?.Invoke();
    }
}
