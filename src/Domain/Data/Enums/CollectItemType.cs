namespace GreyBastion.Domain;

/// <summary>What is taken by walking into it.</summary>
public enum CollectItemType
{
    Healing = 0,
    Coin = 1,
    Item = 2,
}
