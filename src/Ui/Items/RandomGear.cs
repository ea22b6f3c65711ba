namespace GreyBastion.Ui;

/// <summary>Gear that a gift will draw at random, as it is shown until then.</summary>
public sealed class RandomGear : GameItem
{
    /// <summary>What a gift will draw.</summary>
    public RandomGear(GiftID gift, (ItemType Type, int LowestRarity, int HighestRarity) range)
    {
        (itemId, itemType, carryNumber) = ((int)gift, range.Type, 1);
        (Lowest, Highest) = ((RarityType)range.LowestRarity, (RarityType)range.HighestRarity);
        itemRarity = Lowest == Highest ? Highest : 0;
    }

    /// <summary>The range of its rarity.</summary>
    public RarityType Lowest { get; }

    /// <inheritdoc cref="Lowest"/>
    public RarityType Highest { get; }

    /// <summary>Its name and description.</summary>
    public ItemDescriptionClass Texts => GiftStaticData.GetThisGiftDescription((GiftID)itemId);

    /// <summary>Does nothing, as no catalogue has it.</summary>
    public override void SetBackStaticContent() { }
}
