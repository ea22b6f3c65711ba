namespace GreyBastion.Domain;

/// <summary>The reply to combining card pieces.</summary>
public sealed class ResultCombinePuzzleDataClass
{
    public int result;
    public List<QP_CardData> resultCards = [];
    public Dictionary<int, long> changedCards = [];
}
