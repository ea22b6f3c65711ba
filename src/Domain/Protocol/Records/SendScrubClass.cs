namespace GreyBastion.Domain;

/// <summary>A request to reroll an item's add-ons, except those whose bit is set.</summary>
public sealed class SendScrubClass
{
    public int itemBagID;
    public int lockBit;
    public bool byGem;
}
