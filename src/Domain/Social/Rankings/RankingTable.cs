namespace GreyBastion.Domain;

/// <summary>A ranking and when it was made.</summary>
public sealed class RankingTable : AbstractContent
{
    public List<RankingClass> ranking = [];
    public double genDateTime;
}
