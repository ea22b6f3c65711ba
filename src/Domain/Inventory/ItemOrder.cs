namespace GreyBastion.Domain;

/// <summary>What comes first in a list of items.</summary>
public enum ItemOrder
{
    Rarity,
    Level,
    Power,
    Stars,
}
