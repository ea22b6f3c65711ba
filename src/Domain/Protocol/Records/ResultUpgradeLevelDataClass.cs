namespace GreyBastion.Domain;

/// <summary>The reply to a card level upgrade.</summary>
public sealed class ResultUpgradeLevelDataClass
{
    public int result;
    public double profileCoin;
    public Dictionary<int, QP_CardData> changedCards = [];
}
