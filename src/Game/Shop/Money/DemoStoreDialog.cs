namespace GreyBastion.Game;

/// <summary>The demo store's payment sheet.</summary>
public sealed class DemoStoreDialog : PromptDialog
{
    private readonly Action<string?> finished;
    private string? transaction;

    /// <summary>The sheet for a pack. However it closes, it reports once.</summary>
    public DemoStoreDialog(PurchasePackByRealMoneyInformation pack, Action<string?> finished)
        : base(ShopTexts.DemoStore, default)
    {
        this.finished = finished;
        var offer = StoreOffers.Of(pack);
        Content =
        [
            new Row(Style.Gap, across: Align.Centre)
            {
                Children =
                [
                    new OfferPicture(offer) { Width = 110, Height = 96 },
                    new Heading(offer.Name, 18) { Grow = 1 },
                    new Heading(offer.Terms) { Colour = Style.Price, Wraps = false },
                ],
            },
            new Label(ShopTexts.NoMoneyTaken) { Align = Align.Centre, Colour = Style.Gain },
        ];
        Buttons =
        [
            FirstFocus = CancelButton(CommonTexts.Cancel),
            new TextButton(CommonTexts.Confirm)
            {
                IsMain = true,
                IsCostly = true,
                Clicked = Pay,
            },
        ];
    }

    /// <inheritdoc/>
    protected override void OnClose() => finished(transaction);

    [PageSample]
    private static void Sample() => ZN_PurchaseCenter.BuyProductID(PurchasePackData.PACKAGE_SPECIAL_HUNTER);

    private void Pay()
    {
        transaction = Guid.NewGuid().ToString("N");
        Close();
    }
}
