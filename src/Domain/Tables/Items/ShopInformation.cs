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
public record ShopInformation(
    int productPrice,
    CurrencyType currencyType,
    int itemID,
    int itemQuantity,
    string name,
    string description = ""
)
{
    /// <summary>The pack's name.</summary>
    public virtual string productContent => name;

    public virtual string itemDescription => description;

    /// <summary>Its price, for a pack that costs gems or coins.</summary>
    public Cost Cost => currencyType == CurrencyType.coin ? Cost.Coins(productPrice) : Cost.Gems(productPrice);

    /// <summary>What it gives.</summary>
    public RewardsItemClass Contents => Goods.Of(itemID, itemQuantity);
}

/// <summary>A free shop pack, named after its amount in the current language.</summary>
internal sealed record BonusPack(int itemID, int itemQuantity, int word) : ShopInformation(0, CurrencyType.free, itemID, itemQuantity, "")
{
    /// <inheritdoc/>
    public override string productContent => $"{itemQuantity} {GameLanguageManager.GetStringById(word)}";

    /// <inheritdoc/>
    public override string itemDescription =>
        $"{itemQuantity} {GameLanguageManager.GetStringById(ShopTexts.Free)} {GameLanguageManager.GetStringById(word)}";
}
