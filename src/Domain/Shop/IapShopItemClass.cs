namespace GreyBastion.Domain;

/// <summary>A piece of gear in the limited shop, and its price in gems.</summary>
public sealed record IapShopItemClass(GameItem Item, int price);
