namespace GreyBastion.Domain;

/// <summary>A request to combine materials.</summary>
public sealed class SendUpgradeMaterialClass
{
    public int itemId;
    public int count;
}
