namespace GreyBastion.Domain;

/// <summary>Item rarity, from grey to red.</summary>
public enum RarityType
{
    Worn = 1,
    Uncommon = 2,
    Rare = 3,
    Superior = 4,
    Legendary = 5,
    Heroic = 6,
}
