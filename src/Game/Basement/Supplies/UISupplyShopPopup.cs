namespace GreyBastion.Game;

/// <summary>Asks how many packs of a supply to buy.</summary>
public sealed class UISupplyShopPopup : DialogPage
{
    private readonly SupplyOffer offer;
    private readonly AmountStepper amount = new(1);
    private readonly QP_LiteIcon icon;
    private readonly PriceButton buy;

    /// <summary>The popup of one row.</summary>
    public UISupplyShopPopup(SupplyOffer offer)
        : base(offer.ItemId)
    {
        (this.offer, Tier) = (offer, Tier.Dialog);
        (amount.Most, amount.IsActive) = (offer.IsSingle ? 1 : offer.CheckMaxBuyValue(Profile), !offer.IsSingle);
        var materials = offer.Costs(Profile, 1).Skip(1).ToList();
        Content =
        [
            new Row(28, Align.Centre, Align.Centre)
            {
                Children = [icon = new(offer.Item, 104), .. materials.Select(static cost => new MaterialCell(cost))],
            },
            new Note(ItemLabels.Description(offer.Item), Style.Body) { Align = Align.Centre },
            amount,
        ];
        Buttons =
        [
            FirstFocus = buy =
                new PriceButton(CommonTexts.Buy)
                {
                    IsMain = true,
                    DisabledReason = () => Shortage.Describe(materials),
                    Clicked = ClickBuy,
                },
        ];
        amount.Changed = Refresh;
    }

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <inheritdoc/>
    public override void Refresh()
    {
        var units = offer.Units(Profile, amount.Amount);
        icon.FillIcon(DisplayItems.Of(offer.ItemId, units)!);
        buy.Cost = offer.Costs(Profile, units)[0];
    }

    [PageSample]
    private static void Sample() => new UISupplyShopPopup(SupplyShop.Pages[1][0]).Open();

    private void ClickBuy()
    {
        UIItemStoreSeller.Buy(offer, amount.Amount);
        Close();
    }
}
