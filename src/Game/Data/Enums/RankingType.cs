namespace GreyBastion.Game;

/// <summary>Rankings with a stored value.</summary>
public enum RankingType
{
    PVP_Ranking = 0,
}
