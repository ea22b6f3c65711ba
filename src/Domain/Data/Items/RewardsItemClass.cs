namespace GreyBastion.Domain;

/// <summary>An item id and an amount, as tables, replies and loot boxes name a reward.</summary>
public sealed class RewardsItemClass
{
    public int ID;
    public int Value;
}
