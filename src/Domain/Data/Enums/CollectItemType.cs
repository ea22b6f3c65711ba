namespace GreyBastion.Domain;

/// <summary>Pickups that are collected on touch.</summary>
public enum CollectItemType
{
    Healing = 0,
    Coin = 1,
    Item = 2,
}
