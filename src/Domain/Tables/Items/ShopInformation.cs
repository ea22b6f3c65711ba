namespace GreyBastion.Domain;

/// <summary>The currency of a shop pack.</summary>
public enum CurrencyType
{
    gem = 1,
    coin = 2,
    point = 3,
    free = 4,
}

/// <summary>A pack of the in-game shop.</summary>
public sealed record ShopInformation(int productPrice, CurrencyType currencyType, int itemID, int itemQuantity)
{
    /// <summary>Its price, for a pack that costs gems or coins.</summary>
    public Cost Cost => currencyType == CurrencyType.coin ? Cost.Coins(productPrice) : Cost.Gems(productPrice);

    /// <summary>What it gives.</summary>
    public RewardsItemClass Contents => Goods.Of(itemID, itemQuantity);
}
