namespace GreyBastion.Domain;

/// <summary>One line of a pack's contents: an item id and a count.</summary>
public sealed class ItemDetails
{
    public int itemIDs;
    public int numOfItems;
}
