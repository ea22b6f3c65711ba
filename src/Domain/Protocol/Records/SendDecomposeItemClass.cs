namespace GreyBastion.Domain;

/// <summary>A request to salvage items.</summary>
public sealed class SendDecomposeItemClass
{
    public List<int> itemBagIds = [];
}
