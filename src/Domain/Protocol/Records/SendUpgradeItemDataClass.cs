namespace GreyBastion.Domain;

/// <summary>A request to raise an item's level.</summary>
public sealed class SendUpgradeItemDataClass
{
    public int itemBagId;
    public int valueType;
    public int totalUpgradeLevel;
}
