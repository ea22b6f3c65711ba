namespace GreyBastion.Domain;

/// <summary>Rankings with a stored value.</summary>
public enum RankingType
{
    PVP_Ranking = 0,
}
