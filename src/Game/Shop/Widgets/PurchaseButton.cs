using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The button of a real-money pack; it shows the price and leads to the payment sheet.</summary>
public sealed class PurchaseButton : TextButton
{
    /// <summary>A main button for a pack.</summary>
    /// <param name="pack">The pack.</param>
    /// <param name="granted">Runs after the grant.</param>
    public PurchaseButton(PurchasePackByRealMoneyInformation pack, Action? granted = null)
        : base(ShopNotices.PriceOf(pack), Icons.Cart)
    {
        (IsMain, IsCostly, AsksFirst) = (true, true, true);
        Height = 48;
        TextSize = 18;
        Clicked = () => ZN_PurchaseCenter.BuyProductID(pack.productID, granted);
    }
}
