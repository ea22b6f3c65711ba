namespace GreyBastion.Domain;

/// <summary>The stores that draw gear.</summary>
public enum BuyShopType
{
    Weapon = 1,
    Armour = 2,
    Accessory = 3,
}
